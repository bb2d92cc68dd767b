using BrakmorTolvin.Store;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Hangs a banner on the store's launcher while there is a sale.</summary>
public sealed class ShopButtonBanner : Component
{
    private const float SecondsBetweenRefreshes = 1;

    private float m_timer;

    public SceneObject OfferBanner { get; set; } = null!;

    public Label OfferText { get; set; } = null!;

    /// <summary>In place of the text, when the sale has a picture.</summary>
    public Sprite OfferPicture { get; set; } = null!;

    public void Refresh()
    {
        bool isShown = StoreManager.Instance.ActiveSales().Count > 0 && Get<QVToggle>()!.Interactable;
        if (isShown && !OfferBanner.Active)
        {
            OfferBanner.Beckon();
        }

        OfferBanner.Active = isShown;
    }

    /// <summary>Shows what the sale itself has brought along.</summary>
    public void UpdateStoreApperance()
    {
        IAPStoreCustomisationDownloader sale = IAPStoreCustomisationDownloader.Instance;
        OfferText.SetText(sale.BannerString ?? "Store_Sale_Title");
        OfferText.Object.Active = sale.Banner is null;
        ForeignPicture.Spread(OfferPicture, sale.Banner);
    }

    protected override void OnStarted() => IAPStoreCustomisationDownloader.Instance.StoreUIDownloaded += UpdateStoreApperance;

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
