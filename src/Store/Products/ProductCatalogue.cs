namespace BrakmorTolvin.Store;

/// <summary>How new a catalogue is.</summary>
public enum CatalogueState
{
    Defaults = 0,
    Cached = 1,
    OutOfDate = 2,
    Latest = 3,
}

/// <summary>
/// All that the store sells. It comes with the program; over that go the descriptions that the last catalogue from the server left on
/// this machine, and over those a new catalogue from there.
/// </summary>
public sealed partial class ProductCatalogue
{
    private bool m_isUpdating;
    private bool m_isLoaded;

    /// <summary>A catalogue from the server was taken over.</summary>
    public event Action? CatalogueUpdated;

    /// <summary>There was none, or it was bad; nothing has changed.</summary>
    public event Action? CatalogueUpdateFailed;

    public List<StoreProduct> Products { get; } = [];

    public CatalogueState State { get; private set; }

    /// <summary>Setting one begins a download.</summary>
    public IProductCatalogueDownloader? Downloader
    {
        get;
        set
        {
            field = value;
            Download();
        }
    }

    /// <summary>The ways to buy each product, for which the platform has prices.</summary>
    public List<Purchasing> StoreIdentifiers => [.. Products.SelectMany(static product => product.ProductPurchasing)];

    public StoreProduct? this[string identifier] => Products.Find(product => product.Identifier == identifier);

    public StoreProduct? this[int index] => Products[index];

    public bool TryGetProduct(string? identifier, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out StoreProduct? product) =>
        (product = Products.Find(item => item.Identifier == identifier)) is not null;

    public bool ContainsProduct(string? identifier) => TryGetProduct(identifier, out _);

    public StoreProduct? GetProductFromPurchaseProductIdentifier(string? productId) =>
        Products.Find(product => product.ProductPurchasing.Exists(entry => entry.GooglePlay == productId));

    /// <summary>Takes what is kept on this machine, and asks for what is new.</summary>
    public void Start()
    {
        Application.ApplicationPaused += OnPaused;
        NetworkState.NetworkStateChanged += OnNetworkStateChanged;
        LoadCatalogue();
        Products.ForEach(static product => product.Initialise());
        Log.Info(LogID.STORE, "ProductCatalogue: Loaded");
        if (NetworkState.CurrentState == NetworkState.Status.Online)
        {
            UpdateCatalogue(false);
        }

        if (!m_isUpdating)
        {
            CatalogueUpdateFailed?.Invoke();
        }
    }

    /// <summary>Asks for the newest catalogue, unless it was loaded since the start.</summary>
    public void UpdateCatalogue(bool forceUpdate)
    {
        m_isLoaded &= !forceUpdate;
        if (!m_isLoaded)
        {
            Download();
        }
    }

    private void Download()
    {
        if (Downloader is { } downloader && !m_isUpdating)
        {
            Run(downloader).Forget();
        }
    }

    private async Task Run(IProductCatalogueDownloader downloader)
    {
        m_isUpdating = true;
        try
        {
            await downloader.Download(this);
        }
        finally
        {
            m_isUpdating = false;
        }
    }

    private void OnPaused(bool paused)
    {
        if (!paused)
        {
            UpdateCatalogue(false);
        }
    }

    private void OnNetworkStateChanged(NetworkState.Status state)
    {
        if (state == NetworkState.Status.Online && State != CatalogueState.Latest)
        {
            UpdateCatalogue(false);
        }
    }
}
