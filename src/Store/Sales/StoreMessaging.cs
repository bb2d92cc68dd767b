/*
 * Keeps the store's sales in step with the messages on the server. Signing in and coming back from
 * a pause both lead to Refresh, which fetches the messages and, if that succeeds, has
 * ProcessStoreMessages compare them with Sales. That dictionary records what was handed to
 * StoreManager, so only differences cause calls there. Server has to be set before OnStarted runs,
 * since it subscribes at once.
 */
namespace BrakmorTolvin.Store;

/// <summary>Turns messages of the player's inbox into sales. A message that can't be read is passed over, and the others count.</summary>
public sealed class StoreMessaging : Singleton<StoreMessaging>
{
    public const string SaleDataKey = "sale";
    public const string MessageNameKey = "name";
    public const string PriorityKey = "priority";
    public const string ProductIdentifiersKey = "productsIdentifiers";
    public const string PayloadKey = "payload";

    private const int SaleMessage = 10;

    /// <summary>The last second of the calendar, counted from 1970.</summary>
    private const long LastSecond = 253402300799;

    public IStoreServer Server { get; set; } = null!;

    public bool RefreshMessagesOnLogin { get; set; } = true;

    public bool RefreshMessagesOnResume { get; set; } = true;

    /// <summary>The sales of the messages as they were last read, by their names.</summary>
    public Dictionary<string, SaleInformation> Sales { get; } = [];

    /// <summary>Ends the sales whose messages are gone, and begins those that are new. The others go on as they are.</summary>
    public void ProcessStoreMessages()
    {
        StoreManager store = StoreManager.Instance;
        Dictionary<string, SaleInformation> sales = [];
        foreach (StoreMessage message in Server.Messages)
        {
            if (message.Type == SaleMessage && ProcessSaleMessage(message) is { } sale)
            {
                // When two messages name the same sale, the later one wins.
                sales[sale.Name] = sale;
            }
        }

        foreach (SaleInformation old in Sales.Values.ToArray())
        {
            if (!sales.TryGetValue(old.Name, out SaleInformation? sale) || !IsSame(old, sale))
            {
                // A changed sale is taken out here as well, so that TryAdd below finds its name
                // free and begins it anew.
                store.DisableSale(old);
                Sales.Remove(old.Name);
            }
        }

        foreach (SaleInformation sale in sales.Values)
        {
            // An unchanged sale is still listed and isn't enabled again. This also holds for one
            // that StoreManager ended on expiry.
            if (Sales.TryAdd(sale.Name, sale))
            {
                store.EnableSale(sale);
            }
        }
    }

    /// <summary>The sale that a message tells of, or null.</summary>
    public static SaleInformation? ProcessSaleMessage(StoreMessage saleMessage)
    {
        ValueMap? sale = null;
        try
        {
            sale = JSON.Deserialise(saleMessage.Data?.GetValueOrDefault(SaleDataKey) as string) as ValueMap;
        }
        catch (FormatException)
        {
            // Told below.
        }

        // A missing priority counts as 0, but one that is there and isn't a long rejects the sale.
        // The expiry is checked because AddSeconds throws beyond the year 9999.
        if (sale?.GetValueOrDefault(MessageNameKey) is not string { Length: > 0 } name
            || saleMessage.ExpiryTime is < 0 or > LastSecond
            || sale.GetValueOrDefault(PriorityKey, 0L) is not long priority)
        {
            Log.Error(LogID.STORE, "StoreMessaging: a sale can't be read and is left out.");
            return null;
        }

        // A missing product list becomes an empty one, and entries that aren't strings are
        // dropped; neither rejects the sale.
        return new SaleInformation
        {
            Name = name,
            Priority = priority,
            Expires = DateTime.UnixEpoch.AddSeconds(saleMessage.ExpiryTime),
            Payload = saleMessage.Data!.GetValueOrDefault(PayloadKey) as ValueMap,
            ProductsIdentifiers = [.. (sale.GetValueOrDefault(ProductIdentifiersKey) as List<object?> ?? []).OfType<string>()],
            Data = saleMessage.Data!,
        };
    }

    protected override void OnStarted()
    {
        Server.SignedIn += OnSignedIn;
        // The player may have signed in before the line above subscribed; Refresh does nothing if
        // not.
        OnSignedIn();
    }

    protected override void OnDestroyed()
    {
        Server.SignedIn -= OnSignedIn;
        base.OnDestroyed();
    }

    protected override void OnPauseChanged(bool paused)
    {
        if (!paused && RefreshMessagesOnResume)
        {
            Refresh().Forget();
        }
    }

    /// <summary>
    /// Each reading makes new objects, so the contents are compared as text. The expiry comes from
    /// the message and not from its data, and needs its own comparison.
    /// </summary>
    private static bool IsSame(SaleInformation one, SaleInformation other) =>
        one.Expires == other.Expires && JSON.Serialise(one.Data) == JSON.Serialise(other.Data);

    private void OnSignedIn()
    {
        if (RefreshMessagesOnLogin)
        {
            Refresh().Forget();
        }
    }

    private async Task Refresh()
    {
        // If this fails, Sales stays as it was, so being signed out or a failed fetch ends no
        // sale.
        if (Server.IsSignedIn && await Server.RefreshMessages())
        {
            ProcessStoreMessages();
        }
    }
}
