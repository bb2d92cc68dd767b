using static BrakmorTolvin.Store.Transaction;

namespace BrakmorTolvin.Store;

/// <content>Purchases that aren't finished: to be paid, to be collected, or unknown to the platform as collected.</content>
public sealed partial class PurchaseManager
{
    private const double SecondsBetweenChecks = 30;
    private const double MostSecondsToRestore = 30;

    private readonly List<Transaction> m_pendingTransactions = [];

    /// <summary>The ids of transactions that are being granted.</summary>
    private readonly HashSet<string> m_collecting = [];

    /// <summary>The ids that the platform has reported since it last told everything.</summary>
    private readonly HashSet<string> m_reported = [];

    private bool m_isRestoring;
    private bool m_hasRestored;
    private bool m_isCheckingCollected;

    public IReadOnlyList<Transaction> PendingTransactions => m_pendingTransactions;

    public int PendingTransactionCount => m_pendingTransactions.Count;

    public bool TransactionsPending => m_pendingTransactions.Count > 0;

    public IEnumerable<Transaction> PendingPaymentTransactions => InState(TransactionState.PendingPayment);

    public int PendingPaymentCount => PendingPaymentTransactions.Count();

    public bool PaymentsPending => PendingPaymentTransactions.Any();

    public IEnumerable<Transaction> PendingConsumeTransactions => InState(TransactionState.PendingConsume, TransactionState.Collected);

    /// <summary>Asked for all the time, and so without a delegate.</summary>
    public Transaction? FindTransaction(StoreProduct? product)
    {
        foreach (Transaction item in m_pendingTransactions)
        {
            if (product is not null && item.Product == product)
            {
                return item;
            }
        }

        return null;
    }

    public Transaction? FindPendingTransactionForProduct(StoreProduct? product) =>
        m_pendingTransactions.Find(item => item.Product == product && item.State == TransactionState.PendingConsume);

    public Transaction? FindPendingPaymentForProduct(StoreProduct? product) =>
        m_pendingTransactions.Find(item => item.Product == product && item.State == TransactionState.PendingPayment);

    public TransactionState FindTransactionState(StoreProduct? product, bool useCatalogForPurchasedState) =>
        FindTransaction(product)?.State
        ?? (useCatalogForPurchasedState && product?.Purchased == true ? TransactionState.Consumed : TransactionState.None);

    /// <summary>Writes down what has become of a transaction. One that is paid is never to be paid again.</summary>
    public void CreateOrUpdateTransaction(Transaction transaction, TransactionState state)
    {
        int known = m_pendingTransactions.FindIndex(item => item.TransactionId == transaction.TransactionId);
        if (known >= 0 && state == TransactionState.PendingPayment && m_pendingTransactions[known].State > state)
        {
            return;
        }

        if (known >= 0)
        {
            m_pendingTransactions.RemoveAt(known);
        }

        transaction.State = state;
        if (state is TransactionState.PendingPayment or TransactionState.PendingConsume or TransactionState.Collected)
        {
            m_pendingTransactions.Add(transaction);
        }

        OnTransactionChange?.Invoke(transaction);
    }

    /// <summary>
    /// For what the platform still waits for, when it tells everything. A payment that it no longer names has lapsed, or was made and
    /// has another number since.
    /// </summary>
    public void ReportPendingPayment(Transaction transaction)
    {
        m_reported.Add(transaction.TransactionId ?? "");
        CreateOrUpdateTransaction(transaction, TransactionState.PendingPayment);
    }

    /// <summary>Forgets all of them, and the running purchase; the platform still knows what is paid.</summary>
    public void ClearTransactions(bool includingNonConsumables)
    {
        m_pendingTransactions.Clear();
        m_currentPurchase.Reset();
    }

    /// <summary>Grants a paid transaction, and has it finished.</summary>
    public async Task<PurchaseResponse> ProcessPendingTransaction(Transaction transaction, bool isRestoring)
    {
        if (!m_collecting.Add(transaction.TransactionId ?? ""))
        {
            return Fail(IsBusy);
        }

        PurchaseResponse response;
        try
        {
            response = await PurchaseFlowHandler!.PurchaseCompleteFlow(transaction, isRestoring);
        }
        catch (Exception exception)
        {
            Log.Error(LogID.PURCHASE_FLOW, "[Store] {0} can't be granted and waits to be collected: {1}", transaction, exception);
            response = new PurchaseResponse(PurchaseState.Failed, exception.Message);
        }
        finally
        {
            m_collecting.Remove(transaction.TransactionId ?? "");
        }

        HandlePurchaseResponse(response, transaction, isRestoring);
        return response;
    }

    /// <returns>Whether the transaction was granted.</returns>
    public bool HandlePurchaseResponse(PurchaseResponse response, Transaction transaction, bool wasRestored)
    {
        if (response.State == PurchaseState.Failed)
        {
            CreateOrUpdateTransaction(transaction, TransactionState.PendingConsume);
            OnPendingTransactions?.Invoke();
            return false;
        }

        CreateOrUpdateTransaction(transaction, TransactionState.Collected);
        Finish(transaction);
        return true;
    }

    /// <summary>Grants everything that is paid, the newest first.</summary>
    /// <param name="pendingTransactions">By default all that the manager knows.</param>
    public async Task ProcessAnyPendingTransactions(bool isRestoring, IReadOnlyList<Transaction>? pendingTransactions = null)
    {
        await Wait.Until(() => !m_iapManager.RestoringPurchases);
        foreach (Transaction transaction in (pendingTransactions ?? m_pendingTransactions).Reverse().ToArray())
        {
            if (transaction.State == TransactionState.PendingConsume)
            {
                await ProcessPendingTransaction(transaction, isRestoring);
            }
        }

        Log.Info(LogID.PURCHASE_FLOW, "[Store] Finished processing restored transactions");
    }

    /// <summary>Asks the platform for everything that the player owns.</summary>
    /// <param name="autoProcessTransaction">Grants it as well.</param>
    /// <returns>Whether the platform has answered.</returns>
    public async Task<bool> RestorePurchases(bool autoProcessTransaction)
    {
        if (PurchaseFlowHandler is null || Busy)
        {
            Fail(Busy ? IsBusy : "Purchases cannot be restored as the system has not been initialised.");
            return false;
        }

        (m_isRestoring, m_hasRestored) = (true, false);
        try
        {
            m_iapManager.RestorePurchases();
            double end = Time.UnscaledNow + MostSecondsToRestore;
            await Wait.Until(() => !m_iapManager.RestoringPurchases || Time.UnscaledNow >= end);
            if (m_iapManager.RestoringPurchases)
            {
                m_iapManager.AbandonRestore();
            }
        }
        finally
        {
            m_isRestoring = false;
        }

        if (autoProcessTransaction)
        {
            await ProcessAnyPendingTransactions(true);
        }

        return m_hasRestored;
    }

    /// <summary>
    /// Looks again which purchases the player has got: to be called when another progress was loaded, which may remember some.
    /// </summary>
    public void RecheckGrants()
    {
        foreach (Transaction transaction in InState(TransactionState.PendingConsume).ToArray())
        {
            if (!IsCollecting(transaction) && PurchaseFlowHandler?.GetGrantState(transaction) is GrantState.Saved or GrantState.Unsaved)
            {
                CreateOrUpdateTransaction(transaction, TransactionState.Collected);
                Finish(transaction);
            }
        }
    }

    private bool IsCollecting(Transaction transaction) => m_collecting.Contains(transaction.TransactionId ?? "");

    private IEnumerable<Transaction> InState(params TransactionState[] states) =>
        m_pendingTransactions.Where(item => states.Contains(item.State));

    /// <summary>Tells the platform, if the progress that holds the purchase is safe.</summary>
    private void Finish(Transaction transaction)
    {
        if (PurchaseFlowHandler?.GetGrantState(transaction) != GrantState.Unsaved)
        {
            Log.Info(LogID.PURCHASE_FLOW, "[Store] Finishing pending transaction: {0}", transaction.TransactionId);
            m_iapManager.FinishTransaction(transaction);
        }

        if (!m_isCheckingCollected)
        {
            CheckCollected().Forget();
        }
    }

    /// <summary>
    /// As long as something is collected and not finished, the platform is asked what it knows: what it still reports is finished again.
    /// </summary>
    private async Task CheckCollected()
    {
        m_isCheckingCollected = true;
        while (m_pendingTransactions.Exists(static item => item.State == TransactionState.Collected))
        {
            await Wait.RealSeconds(SecondsBetweenChecks);
            m_iapManager.QueryPurchases();
        }

        m_isCheckingCollected = false;
    }

    private void PurchaseFinished(Transaction transaction)
    {
        Log.Info(LogID.PURCHASE_FLOW, "[Store] Purchase Finished: {0}:{1}", transaction.TransactionId, transaction.Product);
        CreateOrUpdateTransaction(transaction, TransactionState.Consumed);
    }

    private void PurchaseFinishFailed(Transaction transaction) =>
        Log.Info(LogID.PURCHASE_FLOW, "[Store] {0} couldn't be finished.", transaction.TransactionId);

    /// <summary>
    /// The platform has told everything that isn't finished, and after a restore all that is owned. What it doesn't know is over.
    /// </summary>
    private void RestorePurchasesFinished()
    {
        foreach (Transaction item in m_pendingTransactions.ToArray())
        {
            if (m_reported.Contains(item.TransactionId ?? "") || IsCollecting(item))
            {
                continue;
            }

            if (item.State == TransactionState.Collected)
            {
                CreateOrUpdateTransaction(item, TransactionState.Consumed);
            }
            else if (item.State == TransactionState.PendingPayment || (m_isRestoring && item.State == TransactionState.PendingConsume))
            {
                CreateOrUpdateTransaction(item, TransactionState.None);
            }
        }

        m_reported.Clear();
        m_hasRestored = true;
    }

    private void RestorePurchaseFailed(string reason) =>
        Log.Info(LogID.PURCHASE_FLOW, "[Store] Restore purchases failed on plugin side. {0}", reason);
}
