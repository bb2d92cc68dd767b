namespace BrakmorTolvin.Store;

/// <summary>A platform's billing service. It answers later, by the operations of an <see cref="AndroidStoreInterface"/>.</summary>
public interface IAndroidStore
{
    /// <summary>It is elsewhere, and can't be asked while the machine is offline.</summary>
    bool NeedsNetwork => true;

    void Init(AndroidStoreInterface answers);

    void RequestProductInfo(IReadOnlyList<string> productIds, IReadOnlyList<string> subscriptionIds);

    /// <summary>How long the player has to wait for a product. Only presents take time.</summary>
    double SecondsUntil(StoreProduct product) => 0;

    void Purchase(string productId, bool isSubscription);

    /// <summary>Lists what the player owns.</summary>
    void QueryPurchases();

    /// <summary>The player has got what was bought, and can buy it again.</summary>
    void Consume(string purchaseToken, string productId, string transactionId);

    /// <summary>The player has got what was bought, and keeps it.</summary>
    void Acknowledge(string purchaseToken, string productId, string transactionId);
}

/// <summary>A purchase as the platform describes it: a JSON text and its signature.</summary>
public readonly record struct PurchaseData(string Json, string Signature);

/// <summary>Names the purchase that was finished, or not.</summary>
public readonly record struct FinishedPurchase(string PurchaseToken, string ProductId, string TransactionId);
