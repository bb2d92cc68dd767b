/*
 * Fills the store page from the catalogue and keeps it in step with purchases, sales, language and
 * downloaded pictures. Refresh is the centre: StorePage arranges the products, each place gets its
 * own, and ShowSale then sets the banners and restarts the countdown. Events that can arrive while
 * the store is closed go through RefreshIfOpen, which drops them then, and OnEnabled makes up for
 * it with a full Refresh. Transaction, language and picture events are held only while the store
 * is enabled.
 */
using BrakmorTolvin.Localisation;
using BrakmorTolvin.Store;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>The store: a page with gold and friends, and a page with what gold buys.</summary>
public sealed class IAPStoreController : SingletonInstance<IAPStoreController>
{
    private SaleInformation? m_sale;
    /// <summary>
    /// The seconds last written to SalesTime. ShowSale sets it to -1, which no countdown reaches,
    /// so the next frame writes the time anew.
    /// </summary>
    private int m_shownSeconds;
    private bool m_hasUpdatedProductVisibility;

    public Popup Popup { get; set; } = null!;

    public QVToggle IAPStoreToggle { get; set; } = null!;

    public QVToggle BoostsStoreToggle { get; set; } = null!;

    public IAPPurchaseObjectController HeroItem { get; set; } = null!;

    /// <summary>The places side by side, in their order.</summary>
    public IReadOnlyList<IAPPurchaseObjectController> StoreItems { get; set; } = [];

    /// <summary>The place for an odd one, below the others.</summary>
    public IAPPurchaseObjectController LastItem { get; set; } = null!;

    /// <summary>Holds the small buttons below all products.</summary>
    public SceneObject Foot { get; set; } = null!;

    public SceneObject RestoreButton { get; set; } = null!;

    /// <summary>Shown while somebody has offers that earn gold.</summary>
    public SceneObject OfferwallButton { get; set; } = null!;

    public SceneObject RegularBanner { get; set; } = null!;

    public SceneObject SalesBanner { get; set; } = null!;

    public Label SalesTitle { get; set; } = null!;

    /// <summary>In place of the title, when the sale has a picture.</summary>
    public Sprite SalesPicture { get; set; } = null!;

    /// <summary>How long the sale lasts.</summary>
    public Label SalesTime { get; set; } = null!;

    public void SwitchToIAPStore() => IAPStoreToggle.IsOn = true;

    public void SwitchToBoostsStore() => BoostsStoreToggle.IsOn = true;

    public static void OpenOfferwall()
    {
        // ShowErrorIfOffine both tells the player and answers, so the offers open only when it had
        // no error to show.
        if (!ViewHelpers.ShowErrorIfOffine())
        {
            Advertising.ShowOfferwall();
        }
    }

    public void Refresh()
    {
        StoreManager store = StoreManager.Instance;
        var page = StorePage.Arrange(store.Catalogue, EventModeManager.Instance.ActiveEvent?.HasStoreOffer == true);
        HeroItem.Object.Active = page.Hero is not null;
        if (page.Hero is { } hero)
        {
            HeroItem.SetData(hero);
        }

        // Counts places, not pairs, rounded down to an even number. With five products and at
        // least four StoreItems it is 4: indexes 0 to 3 stand side by side and index 4 goes to
        // LastItem. With four products LastItem is hidden.
        int pairs = Math.Min(page.Places.Count / 2 * 2, StoreItems.Count);
        for (int index = 0; index < StoreItems.Count; index++)
        {
            StoreItems[index].Object.Active = index < pairs;
            if (index < pairs)
            {
                StoreItems[index].SetData(page.Places[index]);
            }
        }

        LastItem.Object.Active = page.Places.Count > pairs;
        if (page.Places.Count > pairs)
        {
            LastItem.SetData(page.Places[pairs]);
        }

        // Presents come again by themselves.
        RestoreButton.Active = store.Catalogue.StoreIdentifiers.Exists(static entry => entry.Pricing?.GetPrice(true) > 0);
        OfferwallButton.Active = Advertising.IsOfferwallAvailable();
        // Half of the filled places gives the number of full pairs above the last item, so 4
        // places give 2.
        StoreLayout.PlaceLast(LastItem.Object, Foot, pairs / 2);

        ShowSale(StoreManagerSalesExtension.GetHighestPrioritySale(store.ActiveSales()));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Popup.OnEnterAnimationStart += OnOpening;
        PurchaseRewards.Instance.Rewarded += _ => RefreshIfOpen();
        StoreManagerSalesExtension.SaleEnabledEvent += OnSaleChanged;
        StoreManagerSalesExtension.SaleDisabledEvent += OnSaleChanged;
        StoreManager.StoreUpdated += RefreshIfOpen;
        // Unlike the handler before it, this one works while the store is closed too.
        StoreManager.StoreUpdated += MakeProductsVisibleInStore;
    }

    protected override void OnDestroyed()
    {
        StoreManagerSalesExtension.SaleEnabledEvent -= OnSaleChanged;
        StoreManagerSalesExtension.SaleDisabledEvent -= OnSaleChanged;
        StoreManager.StoreUpdated -= RefreshIfOpen;
        StoreManager.StoreUpdated -= MakeProductsVisibleInStore;
    }

    protected override void OnEnabled()
    {
        PurchaseManager.Instance.OnTransactionChange += OnTransactionChange;
        LocalisationManager.OnLanguageChangedEvent += WriteSale;
        IAPStoreCustomisationDownloader.Instance.StoreUIDownloaded += ShowPictures;
        Refresh();
        PurchaseRewards.Instance.Offerwall.AwardOfferwallCredit();
    }

    protected override void OnDisabled()
    {
        if (PurchaseManager.Exists)
        {
            PurchaseManager.Instance.OnTransactionChange -= OnTransactionChange;
        }

        LocalisationManager.OnLanguageChangedEvent -= WriteSale;
        IAPStoreCustomisationDownloader.Instance.StoreUIDownloaded -= ShowPictures;
    }

    protected override void OnFrame()
    {
        if (m_sale is not { } sale)
        {
            return;
        }

        // The fraction is cut off and the value stops at 0, so 59.9 seconds show as 59. The text
        // and the check of the sales follow only when the whole number changes, not on each frame.
        int seconds = (int)Math.Max((sale.Expires - Time.UtcDate).TotalSeconds, 0);
        if (seconds != m_shownSeconds)
        {
            m_shownSeconds = seconds;
            SalesTime.Text = TolvinHelpers.DoubleToTime(seconds);

            // Tells when the sale is over.
            StoreManager.Instance.ActiveSales();
        }
    }

    /// <summary>The store opens with its gold. During a sale a newcomer is offered a first pack as well.</summary>
    private void OnOpening()
    {
        SwitchToIAPStore();
        if (StoreManager.Instance.ActiveSales().Count > 0)
        {
            // A sale alone doesn't open the popup: FirstTimeOffer.TryUse still has to agree.
            FTOPopup.Instance.AttemptShowFTOPopup();
        }
    }

    /// <summary>Lets a platform's own store promote every product, where it does such a thing.</summary>
    private void MakeProductsVisibleInStore()
    {
        // The flag is set only once promotion is supported, so earlier store updates leave the
        // work to a later one, and after that it isn't repeated.
        if (m_hasUpdatedProductVisibility || !StoreManager.Instance.SupportsAppStorePromotion)
        {
            return;
        }

        m_hasUpdatedProductVisibility = true;
        foreach (StoreProduct product in StoreManager.Instance.Catalogue.Products)
        {
            // Only the first purchasing entry is looked at, and a product without an identifier
            // there is passed over.
            if (product.ProductPurchasing.FirstOrDefault()?.iTunesConnect is { Length: > 0 } id)
            {
                StoreManager.Instance.UpdatePromotedProductVisibility(new(id, PromotedProductVisibility.PRODUCT_VISIBLE_VISIBILITY));
            }
        }
    }

    /// <summary>
    /// Needs no check for an open store, as this handler is attached only while the store is
    /// enabled.
    /// </summary>
    private void OnTransactionChange(Transaction transaction) => Refresh();

    private void OnSaleChanged(SaleInformation sale) => RefreshIfOpen();

    private void RefreshIfOpen()
    {
        if (IsActiveAndEnabled)
        {
            Refresh();
        }
    }

    private void ShowSale(SaleInformation? sale)
    {
        // Has to be set before WriteSale, which reads the sale from this field because it also
        // runs by itself on a change of language.
        m_sale = sale;
        m_shownSeconds = -1;
        RegularBanner.Active = sale is null;
        SalesBanner.Active = sale is not null;
        SalesTime.Object.Parent!.Active = sale is not null;
        WriteSale();
        ShowPictures();
    }

    private void ShowPictures()
    {
        IAPStoreCustomisationDownloader pictures = IAPStoreCustomisationDownloader.Instance;
        // Runs again when pictures arrive or are dropped. Without one, a null Poster brings back
        // the product's own figure, and the written title returns in place of the banner.
        HeroItem.Poster = pictures.HeroItem;
        SalesTitle.Object.Active = pictures.Banner is null;
        ForeignPicture.Spread(SalesPicture, pictures.Banner);
    }

    private void WriteSale()
    {
        if (m_sale is { } sale)
        {
            // The sale's own banner text comes first, then its title, then the general one. TextOf
            // gives null for a missing or empty entry and for one that isn't a string, so each of
            // these falls through to the next.
            string key = IAPStoreCustomisationDownloader.TextOf(sale, "BannerString")
                ?? IAPStoreCustomisationDownloader.TextOf(sale, "Title")
                ?? "Store_Sale_Banner";
            SalesTitle.Text = LocalisationManager.Instance.Translate(key);
        }
    }
}
