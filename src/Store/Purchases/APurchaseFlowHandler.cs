namespace BrakmorTolvin.Store;

/// <summary>Gives the player what was bought, and reports purchases.</summary>
public abstract class APurchaseFlowHandler : Component, IPurchaseFlowHandler
{
    public abstract Task<PurchaseResponse> PurchaseCompleteFlow(Transaction transaction, bool restoredPurchase);

    public abstract Task<PurchaseResponse> PaymentPendingFlow(Transaction transaction);

    public virtual GrantState GetGrantState(Transaction transaction) => GrantState.Unknown;

    protected virtual void ModifyPurchaseAnalyticsEvent(Transaction transaction, PurchaseReport purchaseEvent) { }

    protected virtual void ModifyPaymentPendingAnalyticsEvent(Transaction transaction, PurchaseReport purchaseEvent) { }

    /// <summary>Reports a purchase, but for one that the player owned before. No failure of it reaches the purchase.</summary>
    protected void PurchaseAnalyticsFlow(Transaction transaction, bool restoredPurchase, PurchaseVariables purchaseVariables)
    {
        if (!restoredPurchase)
        {
            Send(transaction, PurchaseManager.AnalyticEventForTransaction(transaction, purchaseVariables), ModifyPurchaseAnalyticsEvent);
        }
    }

    protected void PaymentPendingAnalyticsFlow(Transaction transaction) =>
        Send(transaction, PurchaseManager.AnalyticEventForPaymentPending(transaction), ModifyPaymentPendingAnalyticsEvent);

    private static void Send(Transaction transaction, PurchaseReport? report, Action<Transaction, PurchaseReport> modify)
    {
        if (report is null)
        {
            return;
        }

        try
        {
            modify(transaction, report);
            report.Send();
        }
        catch (Exception exception)
        {
            Log.Error(LogID.PURCHASE_FLOW, "A purchase can't be reported: {0}", exception.Message);
        }
    }
}

/// <summary>The usual answers, for a game that only has to say what a purchase brings.</summary>
public abstract class DefaultCorvaneFlowHandler : APurchaseFlowHandler
{
    public override Task<PurchaseResponse> PurchaseCompleteFlow(Transaction transaction, bool restoredPurchase) =>
        Task.FromResult(new PurchaseResponse(PurchaseState.Success));

    public override Task<PurchaseResponse> PaymentPendingFlow(Transaction transaction) =>
        Task.FromResult(new PurchaseResponse(PurchaseState.PaymentPending));

    /// <summary>Grants what the transaction has bought.</summary>
    public abstract Task RewardFlow(Transaction transaction);
}
