namespace BrakmorTolvin.Store;

/// <summary>The purchase that is being made.</summary>
internal sealed class Purchase
{
    public enum TransactionState
    {
        Ready,
        Purchasing,
        PaymentPending,
        Complete,
    }

    public TransactionState PurchaseTransactionState { get; private set; }

    public StoreProduct? Product { get; private set; }

    /// <summary>None before the platform has answered, and after a failure.</summary>
    public Transaction? Transaction { get; private set; }

    public string FailReason { get; private set; } = "";

    public PurchaseFailReason PurchaseFailReason { get; private set; }

    public bool CompleteOrPending => PurchaseTransactionState is TransactionState.PaymentPending or TransactionState.Complete;

    private string? ProductId { get; set; }

    /// <param name="productId">The platform's id of the way to buy it.</param>
    public void SetProduct(StoreProduct? product, string? productId) =>
        (Product, ProductId, PurchaseTransactionState) = (product, productId, TransactionState.Purchasing);

    /// <summary>Whether a report of the platform is the answer to this purchase.</summary>
    public bool IsAnsweredBy(Transaction transaction) =>
        PurchaseTransactionState == TransactionState.Purchasing && transaction.ProductIdentifier == ProductId;

    public void PurchaseSuccess(Transaction transaction) =>
        (Transaction, PurchaseFailReason, PurchaseTransactionState) = (transaction, PurchaseFailReason.Success, TransactionState.Complete);

    public void PaymentPending(Transaction transaction) =>
        (Transaction, PurchaseTransactionState) = (transaction, TransactionState.PaymentPending);

    public void PurchaseFailed(string reason, PurchaseFailReason failReason) =>
        (Transaction, FailReason, PurchaseFailReason, PurchaseTransactionState) = (null, reason, failReason, TransactionState.Complete);

    public void Reset() =>
        (Product, ProductId, Transaction, PurchaseTransactionState) = (null, null, null, TransactionState.Ready);
}
