namespace BrakmorTolvin.Store;

/// <summary>One purchase, from its payment until the player has got what was bought and the platform knows.</summary>
public class Transaction
{
    protected Transaction(Builder builder)
    {
        Product = builder.Product;
        Receipt = builder.Receipt;
        TransactionId = builder.TransactionIdentifier;
        ProductIdentifier = builder.ProductIdentifier;
        State = builder.State;
    }

    public enum TransactionState
    {
        None = 0,

        /// <summary>To be paid later.</summary>
        PendingPayment = 1,

        /// <summary>Paid, and the player hasn't got it yet.</summary>
        PendingConsume = 2,

        /// <summary>The player has got it, and the platform doesn't know.</summary>
        Collected = 3,

        Consumed = 4,
    }

    public StoreProduct? Product { get; }

    public string? Receipt { get; }

    /// <summary>No other purchase has it.</summary>
    public string? TransactionId { get; }

    /// <summary>The platform's id of the way in which the product was bought.</summary>
    public string? ProductIdentifier { get; }

    public TransactionState State { get; set; }

    public IPurchaseInformation? FindPurchaseInformation() =>
        Product?.ProductPurchasing.Find(entry => entry.GooglePlay == ProductIdentifier)?.Pricing;

    public virtual ValueMap ToDictionary() => new()
    {
        ["Product"] = Product,
        ["Receipt"] = Receipt,
        ["TransactionId"] = TransactionId,
        ["ProductIdentifier"] = ProductIdentifier,
        ["TransactionState"] = State,
    };

    public override string ToString() => $"{ProductIdentifier} ({TransactionId}, {State})";

    public class Builder
    {
        public StoreProduct? Product { get; private set; }

        public string? Receipt { get; private set; }

        public string? TransactionIdentifier { get; private set; }

        public string? ProductIdentifier { get; private set; }

        public TransactionState State { get; private set; }

        public Builder SetProduct(StoreProduct? product)
        {
            Product = product;
            return this;
        }

        public Builder SetReceipt(string? receipt)
        {
            Receipt = receipt;
            return this;
        }

        public Builder SetTransactionId(string? transactionId)
        {
            TransactionIdentifier = transactionId;
            return this;
        }

        public Builder SetProductIdentifier(string? productIdentifier)
        {
            ProductIdentifier = productIdentifier;
            return this;
        }

        public Builder SetPurchaseState(TransactionState state)
        {
            State = state;
            return this;
        }

        public virtual Transaction Build() => new(this);
    }
}
