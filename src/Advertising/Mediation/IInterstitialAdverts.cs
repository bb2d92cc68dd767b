namespace BrakmorTolvin.Adverts;

/// <summary>
/// Adverts between two screens, for a <see cref="IronSourceProvider.Service"/> that has them. The game itself doesn't use it.
/// </summary>
public interface IInterstitialAdverts
{
    /// <summary>Whose advert was shown last.</summary>
    string AdNetwork => "";

    bool IsReady(string placement);

    /// <summary>Begins to fetch an advert, unless one is on its way.</summary>
    void Load(string placement, Action ready);

    /// <param name="ended">Called when the advert is gone, however that came.</param>
    /// <returns>Whether it has started.</returns>
    bool Show(string placement, Action clicked, Action ended);
}
