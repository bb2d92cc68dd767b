namespace BrakmorTolvin.Adverts;

/// <summary>An advert between two screens, without a reward. This base shows nothing.</summary>
public class Interstitial
{
    public event Action<Interstitial>? Finished;

    public enum AdState
    {
        Invalid = 0,
        Loading = 1,
        Ready = 2,
        Showing = 3,
        Shown = 4,
        Finished = 5,
    }

    public string PlacementId { get; init; } = "";

    public bool Clicked { get; private set; }

    public AdState State
    {
        get;
        set
        {
            field = value;
            if (value == AdState.Finished)
            {
                Finished?.Invoke(this);
            }
        }
    }

    /// <returns>Whether it has started.</returns>
    public virtual bool Show() => false;

    public virtual void OnClicked() => Clicked = true;

    public virtual void Destroy() { }
}
