namespace BrakmorTolvin.Store;

/// <summary>Fetches the catalogue from the server's configuration, whenever the server becomes ready.</summary>
public sealed class ProductCatalogueConfig : Singleton<ProductCatalogueConfig>, IProductCatalogueDownloader
{
    private const double SecondsBetweenTries = 60;

    public static string ProductCatalogueResourceName { get; set; } = "ProductCatalogue";

    public IStoreServer Server { get; set; } = null!;

    /// <summary>Asks the server first, and doesn't take what is left from an earlier start.</summary>
    public bool UpdateRemoteConfigs { get; set; } = true;

    public async Task Download(ProductCatalogue catalogue)
    {
        if (UpdateRemoteConfigs)
        {
            bool isForced = !Server.HasLatestConfig || Server.GetConfigValue(ProductCatalogueResourceName, "catalogue") is null;
            while (!Server.IsReady || !await Server.RequestLatestConfig(isForced))
            {
                // When the server is back it asks for a new download.
                if (!Server.IsReady)
                {
                    return;
                }

                await Wait.Seconds(SecondsBetweenTries);
            }
        }

        catalogue.Load(Parse(Server.GetConfigValue(ProductCatalogueResourceName, "catalogue")));
    }

    protected override void OnStarted()
    {
        Server.ReadyStateChanged += OnReadyStateChanged;
        OnReadyStateChanged(Server.IsReady);
    }

    protected override void OnDestroyed()
    {
        Server.ReadyStateChanged -= OnReadyStateChanged;
        base.OnDestroyed();
    }

    private static ValueMap? Parse(string? text)
    {
        try
        {
            return string.IsNullOrEmpty(text) ? null : JSON.Deserialise(text) as ValueMap;
        }
        catch (FormatException)
        {
            return null;
        }
    }

    private void OnReadyStateChanged(bool isReady)
    {
        if (isReady)
        {
            StoreManager.Instance.Catalogue.Downloader = this;
        }
    }
}
