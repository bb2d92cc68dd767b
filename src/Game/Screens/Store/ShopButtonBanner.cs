using BrakmorTolvin.Store;

namespace BrakmorTolvin.Game;

/// <summary>Hangs a banner on the store's launcher while there is a sale.</summary>
public sealed class ShopButtonBanner : Component
{
    private const float SecondsBetweenRefreshes = 1;

    private float m_timer;

    public SceneObject OfferBanner { get; set; } = null!;

    public void Refresh()
    {
        bool isShown = StoreManager.Instance.ActiveSales().Count > 0 && Get<QVToggle>()!.Interactable;
        if (isShown && !OfferBanner.Active)
        {
            OfferBanner.Beckon();
        }

        OfferBanner.Active = isShown;
    }

    protected override void OnFrame()
    {
        m_timer -= Time.Delta;
        if (m_timer <= 0)
        {
            m_timer = SecondsBetweenRefreshes;
            Refresh();
        }
    }
}
