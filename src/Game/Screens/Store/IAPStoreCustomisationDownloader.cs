using BrakmorTolvin.Store;
using SkiaSharp;

namespace BrakmorTolvin.Game;

/// <summary>Fetches the pictures that a sale brings along. Without them, or with bad ones, the store looks as always.</summary>
public sealed class IAPStoreCustomisationDownloader : SingletonInstance<IAPStoreCustomisationDownloader>
{
    private const int MostBytes = 2 << 20;

    private static readonly Lazy<HttpClient> s_client = new(static () =>
        new HttpClient { Timeout = TimeSpan.FromSeconds(20), MaxResponseContentBufferSize = MostBytes });

    /// <summary>New pictures are there.</summary>
    public event Action? StoreUIDownloaded;

    /// <summary>Fetches what is at an address; tests have their own.</summary>
    public static Func<Uri, Task<byte[]>> Fetch { get; set; } = static address => s_client.Value.GetByteArrayAsync(address);

    /// <summary>The sale whose pictures are here.</summary>
    public SaleInformation? Sale { get; private set; }

    /// <summary>The key of the sale's own text, if it has one.</summary>
    public string? BannerString => Sale is { } sale ? TextOf(sale, "BannerString") : null;

    /// <summary>For the banner of the sale.</summary>
    public Picture? Banner { get; private set; }

    /// <summary>For the offer at the top.</summary>
    public Picture? HeroItem { get; private set; }

    public static string? TextOf(SaleInformation sale, string key) =>
        sale.Data.GetValueOrDefault(key) is string { Length: > 0 } text ? text : null;

    public async Task DownloadStoreCustomisation(SaleInformation sale)
    {
        Sale = sale;
        Picture? hero = await Download(TextOf(sale, "HeroItemImage"));
        Picture? banner = await Download(TextOf(sale, "BannerImage"));
        if (Sale == sale)
        {
            (HeroItem, Banner) = (hero, banner);
            StoreUIDownloaded?.Invoke();
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        StoreManagerSalesExtension.SaleEnabledEvent += OnSaleChanged;
        StoreManagerSalesExtension.SaleDisabledEvent += OnSaleChanged;
    }

    protected override void OnDestroyed()
    {
        StoreManagerSalesExtension.SaleEnabledEvent -= OnSaleChanged;
        StoreManagerSalesExtension.SaleDisabledEvent -= OnSaleChanged;
    }

    private void OnSaleChanged(SaleInformation changed)
    {
        SaleInformation? sale = StoreManagerSalesExtension.GetHighestPrioritySale(StoreManager.Instance.ActiveSales());
        if (sale == Sale)
        {
            return;
        }

        (Sale, Banner, HeroItem) = (null, null, null);
        StoreUIDownloaded?.Invoke();
        if (sale is not null)
        {
            DownloadStoreCustomisation(sale).Forget();
        }
    }

    /// <summary>Only from an address that proves who it is.</summary>
    private static async Task<Picture?> Download(string? address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out Uri? uri) || uri.Scheme != Uri.UriSchemeHttps)
        {
            return null;
        }

        try
        {
            byte[] bytes = await Fetch(uri);
            SKImage? image = await ForeignPicture.Read(bytes);
            return image is null ? null : new Picture("sale." + address, new Box(0, 0, image.Width, image.Height),
                canvas => canvas.DrawImage(image, 0, 0, SKSamplingOptions.Default));
        }
        catch (Exception exception) when (exception is HttpRequestException or OperationCanceledException or IOException)
        {
            Log.Error(GameLog.STORE, "A sale's picture can't be fetched: {0}", exception.Message);
            return null;
        }
    }
}
