namespace BrakmorTolvin.Store;

/// <summary>One way to buy a product: the usual one, or that of a sale, which has the sale's name and ids of its own.</summary>
public sealed class Purchasing
{
    public string Name { get; init; } = "";

    public string GooglePlay { get; set; } = "";

    public string iTunesConnect { get; set; } = "";

    public string Amazon { get; set; } = "";

    /// <summary>None until the platform has told the price.</summary>
    public IPurchaseInformation? Pricing { get; set; }

    public string ProductIdentifier => GooglePlay;

    public string? this[StoreType store]
    {
        get => store switch
        {
            StoreType.iTunesConnect => iTunesConnect,
            StoreType.GooglePlay => GooglePlay,
            StoreType.Amazon => Amazon,
            _ => null,
        };

        set
        {
            switch (store)
            {
                case StoreType.iTunesConnect:
                    iTunesConnect = value ?? "";
                    break;
                case StoreType.GooglePlay:
                    GooglePlay = value ?? "";
                    break;
                case StoreType.Amazon:
                    Amazon = value ?? "";
                    break;
            }
        }
    }
}
