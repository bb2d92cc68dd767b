/*
 * Wraps a banner of the service and keeps its state. The constructor starts the loading, OnLoaded
 * receives the result, and the provider keeps the object only if Exists is true, on which Show,
 * Hide and Destroy rely.
 */
namespace BrakmorTolvin.Adverts;

/// <summary>The banner of the <see cref="IronSourceProvider"/>. The game itself doesn't use it.</summary>
public sealed class IronSourceBanner : Banner
{
    private readonly string m_placement;
    private readonly IBannerAdvert? m_advert;

    internal IronSourceBanner(IBannerAdverts service, AdPosition position, AdSize size, string placement) : base(position, size)
    {
        m_placement = placement;
        State = AdState.Loading;
        // The state is set first, because OnLoaded may be called during Load; m_advert is still
        // null then, which OnLoaded allows for.
        m_advert = service.Load(position, size, placement, OnLoaded);
    }

    internal bool Exists => m_advert is not null;

    public override void Show()
    {
        State = AdState.Showing;
        m_advert!.Show();
    }

    public override void Hide()
    {
        State = AdState.Hidden;
        m_advert!.Hide();
    }

    public override void Destroy()
    {
        State = AdState.Invalid;
        m_advert!.Destroy();
        InvokeDestroyed();
    }

    private void OnLoaded(bool isShown)
    {
        // A result that comes after Destroy must not bring the banner back.
        if (State == AdState.Invalid)
        {
            return;
        }

        State = isShown ? AdState.Showing : AdState.Invalid;
        IronSourceProvider.Report(AdUnit.Banner, m_placement, State, m_advert?.AdNetwork ?? "");
        if (isShown)
        {
            InvokeShown();
        }
        else
        {
            InvokeFailedToShow();
        }
    }
}
