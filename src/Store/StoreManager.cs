using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.Store;

/// <summary>
/// The heart of the store: it brings the catalogue and the platform's billing together, keeps the prices known, and applies sales.
/// </summary>
public sealed partial class StoreManager : Singleton<StoreManager>
{
    private const int LongestRetryDelay = 600;

    /// <summary>The platform may lose a request or its answer.</summary>
    private const double MostSecondsForPrices = 60;

    private bool m_isWaitingForCatalogue;
    private bool m_isRequesting;
    private bool m_isRequestOutdated;
    private int m_request;
    private int m_retryDelay;

    /// <summary>Prices have come; whoever shows them reads them anew.</summary>
    public static event Action? StoreUpdated;

    /// <summary>Makes the way to the platform's billing; tests and developers have their own.</summary>
    public static Func<ProductCatalogue, IAPManager> CreateIAPManager { get; set; } =
        static catalogue => new IAPManager_AndroidNative(catalogue, new LocalStore());

    public static StoreType Store => StoreType.GooglePlay;

    public ProductCatalogue Catalogue { get; set; } = null!;

    public IAPManager IAPManager { get; private set; } = null!;

    /// <summary>The platform has answered at least once, be it with a failure.</summary>
    public bool Ready { get; private set; }

    public void UpdateCatalogue(bool forceUpdate) => Catalogue.UpdateCatalogue(forceUpdate);

    /// <summary>Asks for all prices again.</summary>
    public void UpdateProductInfo() => RequestInfoForProducts().Forget();

    /// <summary>Asks the platform for prices, one request at a time; when one is under way, another follows it.</summary>
    public async Task RequestInfoForProducts()
    {
        if (m_isRequesting)
        {
            m_isRequestOutdated = true;
            return;
        }

        m_isRequesting = true;
        m_isRequestOutdated = false;
        int request = ++m_request;
        await Wait.Until(() => IAPManager.StoreReady);
        IAPManager.RequestInfoForProducts();
        await Wait.RealSeconds(MostSecondsForPrices);
        if (m_isRequesting && m_request == request)
        {
            OnProductInfoRequestFailed("No answer.");
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Catalogue ??= ProductCatalogue.LoadPacked();
        IAPManager = CreateIAPManager(Catalogue);
        IAPManager.ProductInformationRequestSucceeded += OnProductInfoReceived;
        IAPManager.ProductInformationRequestFailed += OnProductInfoRequestFailed;
        m_isWaitingForCatalogue = true;
        Catalogue.CatalogueUpdated += OnCatalogueUpdated;
        Catalogue.CatalogueUpdateFailed += OnCatalogueUpdateFailed;
        Catalogue.Start();
        IAPManager.Init();

        // Prices are written in the player's language.
        LocalisationManager.OnLanguageChangedEvent += UpdateProductInfo;
    }

    protected override void OnDestroyed()
    {
        LocalisationManager.OnLanguageChangedEvent -= UpdateProductInfo;
        StopSaleChecker();
        base.OnDestroyed();
    }

    private void OnCatalogueUpdated()
    {
        m_isWaitingForCatalogue = false;

        // Products that were described anew have lost their sales and prices.
        foreach (SaleInformation sale in m_activeSales.Values.ToArray())
        {
            EnableSale(sale);
        }

        UpdateProductInfo();
    }

    /// <summary>The store starts with what it has.</summary>
    private void OnCatalogueUpdateFailed()
    {
        if (m_isWaitingForCatalogue)
        {
            OnCatalogueUpdated();
        }
    }

    private void OnProductInfoReceived()
    {
        m_retryDelay = 0;
        Ready = true;
        m_isRequesting = false;
        StoreUpdated?.Invoke();
        if (m_isRequestOutdated)
        {
            UpdateProductInfo();
        }
    }

    private void OnProductInfoRequestFailed(string error)
    {
        m_isRequesting = false;
        Ready = true;
        Log.Error(LogID.STORE, "StoreManager: OnProductInfoRequestFailed() error: {0}", error);
        RetryProductInfoOnFail().Forget();
    }

    private async Task RetryProductInfoOnFail()
    {
        Log.Info(LogID.STORE, "StoreManager: RetryProductInfoOnFail()");
        int delay = m_retryDelay;
        m_retryDelay = delay <= 0 ? 30 : delay < LongestRetryDelay ? delay * 2 : LongestRetryDelay;
        await Wait.Seconds(delay);
        await RequestInfoForProducts();
    }
}
