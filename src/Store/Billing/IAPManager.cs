namespace BrakmorTolvin.Store;

/// <summary>
/// The way to a platform's billing. Each platform has its own; all answer by events, and none by an exception. One does nothing by
/// itself: what a platform doesn't have, it needn't override.
/// </summary>
public abstract class IAPManager(ProductCatalogue products)
{
    protected const string Unavailable = "Store is currently unavailable.";

    public event Action? ProductInformationRequestSucceeded;

    public event Action<string>? ProductInformationRequestFailed;

    /// <summary>A purchase is paid: a new one, or one that was found unfinished.</summary>
    public event Action<Transaction>? PurchaseSucceeded;

    /// <summary>The platform knows that the player has got what was bought, and won't report it again.</summary>
    public event Action<Transaction>? PurchaseFinished;

    /// <summary>The platform couldn't be told so.</summary>
    public event Action<Transaction>? PurchaseFinishFailed;

    public event Action<string, PurchaseFailReason>? PurchaseFailed;

    /// <summary>A purchase was accepted and will be paid later, such as in a shop.</summary>
    public event Action<Transaction>? PaymentPending;

    public event Action? RestorePurchasesFinished;

    public event Action<string>? RestorePurchasesFailed;

    public virtual bool StoreReady { get; protected set; }

    public virtual StoreType Store => StoreType.GooglePlay;

    /// <summary>Nothing can be bought while the machine is offline.</summary>
    public virtual bool NeedsNetwork => true;

    public ProductCatalogue Catalogue { get; set; } = products;

    public bool RestoringPurchases { get; protected set; }

    /// <summary>Buys a product in the way that applies now.</summary>
    /// <returns>Whether an answer follows.</returns>
    public bool PurchaseProduct(StoreProduct product) =>
        (product.PurchaseInformation ?? product.DefaultPurchaseInformation) is { } purchasing && PurchaseProduct(product, purchasing);

    /// <summary>Connects to the platform.</summary>
    public virtual void Init() { }

    /// <summary>Asks for the prices of all products.</summary>
    public virtual void RequestInfoForProducts() { }

    /// <summary>How long the player has to wait for a product, where it is a present and not sold.</summary>
    public virtual double SecondsUntil(StoreProduct product) => 0;

    /// <returns>Whether an answer follows.</returns>
    public virtual bool PurchaseProduct(StoreProduct product, Purchasing purchasing) => true;

    /// <summary>Has purchases reported again that were paid and not finished: an answer may have been lost.</summary>
    public virtual void QueryPurchases() { }

    /// <summary>Has everything reported that the player owns.</summary>
    public virtual void RestorePurchases() { }

    /// <summary>Tells the platform that the player has got what was bought.</summary>
    public virtual void FinishTransaction(Transaction transaction) { }

    /// <summary>Has a simulated store forget all purchases.</summary>
    public virtual void ClearPurchases() { }

    public virtual void FetchPromotedProductVisibility(string productId) { }

    public virtual void UpdatePromotedProductVisibility(PromotedProductVisibility visibility) { }

    public virtual void FetchPromotedProductOrder() { }

    public virtual void UpdatePromotedProductOrder(List<string> productIds) { }

    public virtual void ContinueAppStorePurchase() { }

    public virtual bool CanContinueAppStorePurchase() => false;

    public virtual bool SupportsAppStorePromotion() => false;

    /// <summary>The platform doesn't answer.</summary>
    internal void AbandonRestore() => OnRestorePurchasesFailed("No answer.");

    protected virtual void OnProductInformationRequestSucceeded() => ProductInformationRequestSucceeded?.Invoke();

    protected virtual void OnProductInformationRequestFailed(string error) => ProductInformationRequestFailed?.Invoke(error);

    protected virtual void OnPurchaseSucceeded(Transaction transaction) => PurchaseSucceeded?.Invoke(transaction);

    protected virtual void OnPaymentPending(Transaction transaction) => PaymentPending?.Invoke(transaction);

    protected virtual void OnPurchaseFinished(Transaction transaction) => PurchaseFinished?.Invoke(transaction);

    protected virtual void OnPurchaseFinishFailed(Transaction transaction) => PurchaseFinishFailed?.Invoke(transaction);

    protected virtual void OnPurchaseFailed(string error, PurchaseFailReason reason) => PurchaseFailed?.Invoke(error, reason);

    protected virtual void OnRestorePurchasesFinished()
    {
        RestoringPurchases = false;
        RestorePurchasesFinished?.Invoke();
    }

    protected virtual void OnRestorePurchasesFailed(string error)
    {
        RestoringPurchases = false;
        RestorePurchasesFailed?.Invoke(error);
    }
}
