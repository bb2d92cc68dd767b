namespace BrakmorTolvin.Store;

/// <summary>What is counted of a purchase. The platform's receipt, token and signature are no part of it.</summary>
public sealed record PurchaseReport(
    string ProductId, string Category, float Price, string LocalisedPrice, string CurrencyCode, string TransactionId,
        bool IsPaymentPending)
{
    /// <summary>Counts purchases; nobody does by default.</summary>
    public static Action<PurchaseReport>? Sent { get; set; }

    /// <summary>Further values that the game adds.</summary>
    public ValueMap Attributes { get; } = [];

    public void Send() => Sent?.Invoke(this);
}

/// <summary>What a game may say of a purchase for the report.</summary>
public sealed class PurchaseVariables
{
    /// <summary>Set, it takes the place of the platform's price, also when it is 0.</summary>
    public float? Price { get; set; }
}
