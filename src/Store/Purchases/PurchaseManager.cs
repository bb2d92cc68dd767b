using static BrakmorTolvin.Store.Transaction;

namespace BrakmorTolvin.Store;

/// <summary>
/// Runs purchases, one at a time. Whatever the platform answers late, twice, in the wrong order or not at all: each paid purchase is
/// granted once, and the next one can always be made.
/// </summary>
public sealed partial class PurchaseManager : Singleton<PurchaseManager>
{
    private const string NotInitialised = "Purchases cannot be made as the system has not been initialised.";
    private const string IsBusy = "IAP service is busy right now.";
    private const string Refused = "Couldn't purchase product";

    /// <summary>After each of these the platform is asked whether its answer was lost.</summary>
    private const double SecondsBetweenQueries = 20;

    /// <summary>Long enough for a player who looks for a purse.</summary>
    private const int MostQueries = 15;

    private readonly Purchase m_currentPurchase = new();
    private IAPManager m_iapManager = null!;

    /// <summary>Paid purchases wait to be collected, because one couldn't be granted.</summary>
    public event Action? OnPendingTransactions;

    /// <summary>A purchase is paid for which nobody waits.</summary>
    public event Action<Transaction>? OnPendingTransaction;

    /// <summary>A transaction has come to another state.</summary>
    public event Action<Transaction>? OnTransactionChange;

    public IPurchaseFlowHandler? PurchaseFlowHandler { get; private set; }

    public ProductCatalogue ProductCatalogue => StoreManager.Instance.Catalogue;

    public bool Ready => m_iapManager is { StoreReady: true } && ProductCatalogue.Products.Count > 0;

    public bool Busy => m_currentPurchase.PurchaseTransactionState != Purchase.TransactionState.Ready
        || m_iapManager is { RestoringPurchases: true } || m_collecting.Count > 0;

    /// <summary>
    /// Buys a product, and ends when the player has got it or won't. What was paid earlier and not collected is collected instead.
    /// </summary>
    /// <param name="purchasing">The way to buy it; by default the one that applies now.</param>
    public async Task<PurchaseResponse> PurchaseProduct(StoreProduct? product, Purchasing? purchasing = null)
    {
        if (PurchaseFlowHandler is null)
        {
            return Fail(NotInitialised);
        }

        if (Busy)
        {
            return Fail(IsBusy);
        }

        if (FindTransaction(product) is { } pending)
        {
            switch (pending.State)
            {
                case TransactionState.PendingConsume:
                    Log.Info(LogID.PURCHASE_FLOW, "[Store] A pending transaction already exists for {0}, attempting to process.", product);
                    return await ProcessPendingTransaction(pending, false);
                case TransactionState.PendingPayment:
                    Log.Info(LogID.PURCHASE_FLOW, "[Store] A pending payment already exists for {0} {1}", product, purchasing?.GooglePlay);
                    return new PurchaseResponse(PurchaseState.PaymentPending);
                case TransactionState.Collected when PurchaseFlowHandler.GetGrantState(pending) == GrantState.Unsaved:
                    return Fail("The last one isn't saved yet.");
                case TransactionState.Collected:
                    // The platform sells it again only when this is finished.
                    Finish(pending);
                    break;
            }
        }

        purchasing ??= product?.PurchaseInformation ?? product?.DefaultPurchaseInformation;
        m_currentPurchase.SetProduct(product, purchasing?.GooglePlay);
        try
        {
            return product is { Enabled: true } && purchasing is not null && m_iapManager.PurchaseProduct(product, purchasing)
                ? await WaitForPurchaseOperation()
                : Fail(Refused);
        }
        finally
        {
            m_currentPurchase.Reset();
        }
    }

    protected override void OnStarted()
    {
        m_iapManager = StoreManager.Instance.IAPManager;
        m_iapManager.PurchaseSucceeded += PurchaseSucceeded;
        m_iapManager.PurchaseFinished += PurchaseFinished;
        m_iapManager.PurchaseFinishFailed += PurchaseFinishFailed;
        m_iapManager.PaymentPending += PaymentPending;
        m_iapManager.PurchaseFailed += PurchaseFailed;
        m_iapManager.RestorePurchasesFinished += RestorePurchasesFinished;
        m_iapManager.RestorePurchasesFailed += RestorePurchaseFailed;
        PurchaseFlowHandler = Get<IPurchaseFlowHandler>();
    }

    private static PurchaseResponse Fail(string reason)
    {
        Log.Info(LogID.PURCHASE_FLOW, "[Store] {0}", reason);
        return new PurchaseResponse(PurchaseState.Failed, reason);
    }

    private async Task<PurchaseResponse> WaitForPurchaseOperation()
    {
        Log.Info(LogID.PURCHASE_FLOW, "[Store] Attempting purchase: waiting for platform to complete.");
        await WaitForAnswer();
        Log.Info(LogID.PURCHASE_FLOW, "[Store] Native store pop-up complete");
        if (m_currentPurchase.Transaction is not { } transaction)
        {
            return new PurchaseResponse(
                m_currentPurchase.PurchaseFailReason == PurchaseFailReason.Cancelled ? PurchaseState.Cancelled : PurchaseState.Failed,
                m_currentPurchase.FailReason);
        }

        return m_currentPurchase.PurchaseTransactionState == Purchase.TransactionState.PaymentPending
            ? await PurchaseFlowHandler!.PaymentPendingFlow(transaction)
            : await ProcessPendingTransaction(transaction, false);
    }

    private async Task WaitForAnswer()
    {
        for (int query = 0; !m_currentPurchase.CompleteOrPending; query++)
        {
            // What is on this machine always answers, as soon as the player does.
            if (query > MostQueries && m_iapManager.NeedsNetwork)
            {
                // Should it be paid after all, it waits to be collected.
                m_currentPurchase.PurchaseFailed("No answer.", PurchaseFailReason.Other);
                return;
            }

            if (query > 0)
            {
                m_iapManager.QueryPurchases();
            }

            double end = Time.UnscaledNow + SecondsBetweenQueries;
            await Wait.Until(() => m_currentPurchase.CompleteOrPending || Time.UnscaledNow >= end);
        }
    }

    private void PurchaseSucceeded(Transaction transaction)
    {
        m_reported.Add(transaction.TransactionId ?? "");
        if (IsCollecting(transaction))
        {
            return;
        }

        if (PurchaseFlowHandler?.GetGrantState(transaction) is GrantState.Saved or GrantState.Unsaved)
        {
            CreateOrUpdateTransaction(transaction, TransactionState.Collected);
            Finish(transaction);
            return;
        }

        transaction.Product?.OnPurchased(transaction);
        CreateOrUpdateTransaction(transaction, TransactionState.PendingConsume);
        if (m_currentPurchase.IsAnsweredBy(transaction))
        {
            m_currentPurchase.PurchaseSuccess(transaction);
        }
        else if (m_currentPurchase.Transaction?.TransactionId != transaction.TransactionId || transaction.TransactionId is null)
        {
            OnPendingTransaction?.Invoke(transaction);
        }
    }

    private void PaymentPending(Transaction transaction)
    {
        CreateOrUpdateTransaction(transaction, TransactionState.PendingPayment);
        if (m_currentPurchase.IsAnsweredBy(transaction))
        {
            m_currentPurchase.PaymentPending(transaction);
        }
    }

    private void PurchaseFailed(string reason, PurchaseFailReason failReason)
    {
        Log.Info(LogID.PURCHASE_FLOW, "[Store] Purchase IAP failed for reason {0}.", reason);
        if (m_currentPurchase.PurchaseTransactionState == Purchase.TransactionState.Purchasing)
        {
            m_currentPurchase.PurchaseFailed(reason, failReason);
        }
    }
}
