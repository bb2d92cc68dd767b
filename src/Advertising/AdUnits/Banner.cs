/*
 * The common face of a banner: a fixed position and size, a state, and events that tell what
 * became of it. The methods for showing, hiding, refreshing and destroying do nothing here and are
 * there to be overridden.
 */
namespace BrakmorTolvin.Adverts;

/// <summary>A strip at the edge of the screen. This base shows nothing.</summary>
public class Banner(Banner.AdPosition position, Banner.AdSize size)
{
    public event Action<Banner>? OnShown;

    public event Action<Banner>? OnFailedToShow;

    public event Action<Banner>? OnDestroyed;

    public enum AdState
    {
        Invalid = 0,
        Loading = 1,
        Ready = 2,
        Showing = 3,
        Hidden = 4,
    }

    /// <summary>Width and height in units that are as large on every screen.</summary>
    public enum AdSize
    {
        Size_320x50 = 0,
        Size_300x250 = 1,
        Size_320x90 = 2,
    }

    public enum AdPosition
    {
        Top = 0,
        Bottom = 1,
    }

    /// <summary>
    /// Starts as Invalid, the zero value, and is moved on by derived classes alone.
    /// </summary>
    public AdState State { get; protected set; }

    public AdSize Size { get; } = size;

    public AdPosition Position { get; } = position;

    public bool Clicked { get; private set; }

    public virtual void Show() { }

    public virtual void Hide() { }

    public virtual void Refresh() { }

    /// <summary>
    /// Nothing takes the mark back. An override has to call this one, as Clicked can't be set from
    /// outside this class.
    /// </summary>
    public virtual void OnClicked() => Clicked = true;

    public virtual void Destroy() { }

    /// <summary>
    /// C# lets only the declaring class raise an event, so derived classes go through these three
    /// methods.
    /// </summary>
    protected void InvokeShown() => OnShown?.Invoke(this);

    protected void InvokeFailedToShow() => OnFailedToShow?.Invoke(this);

    protected void InvokeDestroyed() => OnDestroyed?.Invoke(this);
}
