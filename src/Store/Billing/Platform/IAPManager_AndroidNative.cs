namespace BrakmorTolvin.Store;

/// <summary>Buys by a platform's own billing service.</summary>
public sealed class IAPManager_AndroidNative : IAPManager
{
    private readonly IAndroidStore m_storeObject;
    private readonly AndroidStoreInterface m_answers = new();
    private bool m_iapBillingSupported;
    private bool m_subsBillingSupported;

    public IAPManager_AndroidNative(ProductCatalogue products, IAndroidStore storeObject)
        : base(products)
    {
        m_storeObject = storeObject;
        m_answers.iapSupportedEvent += () => m_iapBillingSupported = true;
        m_answers.iapNotSupportedEvent += () => m_iapBillingSupported = false;
        m_answers.subsSupportedEvent += () => m_subsBillingSupported = true;
        m_answers.subsNotSupportedEvent += () => m_subsBillingSupported = false;
        m_answers.purchaseIapSuccess += OnPurchaseSucceeded;
        m_answers.purchaseIapPending += purchase => OnPaymentPending(TransactionForAndroidPurchase(purchase));
        m_answers.purchaseIapFailed += OnPurchaseFailed;
        m_answers.consumeSuccess += purchase => OnPurchaseFinished(TransactionFor(purchase));
        m_answers.acknowledgeSuccess += purchase => OnPurchaseFinished(TransactionFor(purchase));
        m_answers.consumeFailed += purchase => OnPurchaseFinishFailed(TransactionFor(purchase));
        m_answers.acknowledgeFailed += purchase => OnPurchaseFinishFailed(TransactionFor(purchase));
        m_answers.queryIapSuccess += OnProductInfoReceived;
        m_answers.queryIapFail += OnProductInformationRequestFailed;
        m_answers.queryPurchaseSuccess += OnIapPurchaseInfoReceived;
        m_answers.queryPurchaseFailed += OnRestorePurchasesFailed;
    }

    public override bool StoreReady => m_iapBillingSupported || m_subsBillingSupported;

    public override bool NeedsNetwork => m_storeObject.NeedsNetwork;

    public override void Init() => m_storeObject.Init(m_answers);

    public override void RequestInfoForProducts()
    {
        if (!StoreReady)
        {
            OnProductInformationRequestFailed(Unavailable);
            return;
        }

        m_storeObject.RequestProductInfo(Ids(false), Ids(true));

        List<string> Ids(bool isSubscription) => [.. Catalogue.Products
            .Where(product => product.Subscription == isSubscription)
            .SelectMany(static product => product.ProductPurchasing)
            .Select(static entry => entry.GooglePlay)];
    }

    public override double SecondsUntil(StoreProduct product) => m_storeObject.SecondsUntil(product);

    public override bool PurchaseProduct(StoreProduct product, Purchasing purchasing)
    {
        Log.Info(LogID.IAP_MANAGER, "[Store]: PurchaseProduct | product {0}", product);
        if (product.Subscription ? m_subsBillingSupported : m_iapBillingSupported)
        {
            m_storeObject.Purchase(purchasing.GooglePlay, product.Subscription);
        }
        else
        {
            OnPurchaseFailed(Unavailable, PurchaseFailReason.StoreUnavailable);
        }

        return StoreReady;
    }

    public override void QueryPurchases() => m_storeObject.QueryPurchases();

    public override void RestorePurchases()
    {
        if (!StoreReady)
        {
            OnRestorePurchasesFailed(Unavailable);
            return;
        }

        RestoringPurchases = true;
        m_storeObject.QueryPurchases();
    }

    public override void FinishTransaction(Transaction transaction)
    {
        Log.Info(LogID.IAP_MANAGER, "[Store]: FinishTransaction | product {0}", transaction.ProductIdentifier);
        if (transaction is not AndroidTransaction purchase)
        {
            // A present of the game's own, of which the platform knows nothing.
            OnPurchaseFinished(transaction);
        }
        else if (purchase.Product is { } product)
        {
            Action<string, string, string> finish = product.Consumable ? m_storeObject.Consume : m_storeObject.Acknowledge;
            finish(purchase.PurchaseToken, purchase.ProductIdentifier ?? "", purchase.TransactionId ?? "");
        }
    }

    private void OnProductInfoReceived(IReadOnlyList<AndroidSkuInfo> products)
    {
        List<Purchasing> entries = Catalogue.StoreIdentifiers;
        foreach (AndroidSkuInfo product in products)
        {
            foreach (Purchasing entry in entries.Where(entry => entry.GooglePlay == product.ProductId))
            {
                entry.Pricing = product;
            }
        }

        OnProductInformationRequestSucceeded();
        m_storeObject.QueryPurchases();
    }

    private void OnPurchaseSucceeded(AndroidPurchase purchase)
    {
        Transaction transaction = TransactionForAndroidPurchase(purchase);
        if (transaction.Product is not null)
        {
            OnPurchaseSucceeded(transaction);
            return;
        }

        // It stays unfinished, so that the platform reports it again when a catalogue knows what it is.
        string error = $"Purchase succeeded but product {purchase.ProductId} not found in dictionary!";
        Log.Error(LogID.IAP_MANAGER, "IAPManager: {0}", error);
        OnPurchaseFailed(error, PurchaseFailReason.UnknownProduct);
    }

    private void OnIapPurchaseInfoReceived(IReadOnlyList<AndroidPurchase> purchases, IReadOnlyList<AndroidPurchase> pending)
    {
        Log.Info(LogID.IAP_MANAGER, "[Store]: OnIapPurchaseInfoReceived | purchases count {0} | pending count {1} | isRestoring {2}",
            purchases.Count, pending.Count, RestoringPurchases);
        foreach (AndroidPurchase purchase in purchases.Where(purchase => RestoringPurchases || !purchase.IsAcknowledged))
        {
            if (TransactionForAndroidPurchase(purchase) is { Product: not null } transaction)
            {
                OnPurchaseSucceeded(transaction);
            }
        }

        foreach (AndroidPurchase purchase in pending)
        {
            if (TransactionForAndroidPurchase(purchase) is { Product: not null } transaction)
            {
                PurchaseManager.Instance.ReportPendingPayment(transaction);
            }
        }

        OnRestorePurchasesFinished();
    }

    private Transaction TransactionForAndroidPurchase(AndroidPurchase purchase) => new AndroidTransaction.AndroidBuilder()
        .SetSignature(purchase.Signature)
        .SetPurchaseData(purchase.Json)
        .SetPurchaseToken(purchase.PurchaseToken)
        .SetProduct(Catalogue.GetProductFromPurchaseProductIdentifier(purchase.ProductId))
        .SetTransactionId(string.IsNullOrEmpty(purchase.OrderId) ? purchase.PurchaseToken : purchase.OrderId)
        .SetReceipt(purchase.Json)
        .SetProductIdentifier(purchase.ProductId)
        .Build();

    private Transaction TransactionFor(FinishedPurchase purchase) => new Transaction.Builder()
        .SetProduct(Catalogue.GetProductFromPurchaseProductIdentifier(purchase.ProductId))
        .SetProductIdentifier(purchase.ProductId)
        .SetReceipt(purchase.PurchaseToken)
        .SetTransactionId(purchase.TransactionId)
        .Build();
}
