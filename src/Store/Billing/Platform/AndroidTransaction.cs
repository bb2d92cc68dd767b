namespace BrakmorTolvin.Store;

/// <summary>A purchase that the platform can be told to finish.</summary>
public sealed class AndroidTransaction(AndroidTransaction.AndroidBuilder builder) : Transaction(builder)
{
    public string Signature { get; } = builder.Signature;

    public string PurchaseData { get; } = builder.PurchaseData;

    public string PurchaseToken { get; } = builder.PurchaseToken;

    public override ValueMap ToDictionary()
    {
        var data = base.ToDictionary();
        data.Add("Signature", Signature);
        data.Add("PurchaseData", PurchaseData);
        data.Add("PurchaseToken", PurchaseToken);
        return data;
    }

    public sealed class AndroidBuilder : Builder
    {
        public string Signature { get; private set; } = "";

        public string PurchaseData { get; private set; } = "";

        public string PurchaseToken { get; private set; } = "";

        public AndroidBuilder SetSignature(string? signature)
        {
            Signature = signature ?? "";
            return this;
        }

        public AndroidBuilder SetPurchaseData(string? purchaseData)
        {
            PurchaseData = purchaseData ?? "";
            return this;
        }

        public AndroidBuilder SetPurchaseToken(string? purchaseToken)
        {
            PurchaseToken = purchaseToken ?? "";
            return this;
        }

        public override Transaction Build() => new AndroidTransaction(this);
    }
}
