namespace BrakmorTolvin.Adverts;

/// <summary>
/// Strips at the edge of the screen, for a <see cref="IronSourceProvider.Service"/> that has them. The game itself doesn't use it.
/// </summary>
public interface IBannerAdverts
{
    /// <summary>Begins to fetch a banner, which shows itself as soon as it is there; none where there is nothing to fetch.</summary>
    /// <param name="shown">Called with whether it can be seen, or has failed.</param>
    IBannerAdvert? Load(Banner.AdPosition position, Banner.AdSize size, string placement, Action<bool> shown);
}

/// <summary>A banner of the service.</summary>
public interface IBannerAdvert
{
    /// <summary>Whose advert it shows.</summary>
    string AdNetwork => "";

    void Show();

    void Hide();

    void Destroy();
}
