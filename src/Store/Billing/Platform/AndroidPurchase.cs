/*
 * Reads the fields of a purchase out of its parsed JSON once, in the constructor, and can't be
 * changed afterwards. The untouched JSON is kept beside them. Missing or unreadable fields don't
 * throw: texts become null, numbers 0 and the acknowledgement false.
 */
namespace BrakmorTolvin.Store;

/// <summary>A purchase as the platform tells it.</summary>
public sealed class AndroidPurchase
{
    public AndroidPurchase(ValueMap purchase, string json, string signature)
    {
        Json = json;
        PackageName = Text("packageName");
        OrderId = Text("orderId");
        ProductId = Text("productId");
        DeveloperPayload = Text("developerPayload");
        Type = purchase.GetValueOrDefault("type") as string;
        // Text that isn't a number gives 0, which is Purchased. A number outside the enum is kept
        // as it is, so a switch over the state needs a default.
        PurchaseState = (AndroidPurchaseState)(int.TryParse(Text("purchaseState"), out int state) ? state : 0);
        PurchaseTime = long.TryParse(Text("purchaseTime"), out long time) ? time : 0;
        PurchaseToken = Text("purchaseToken");
        IsAcknowledged = bool.TryParse(Text("acknowledged"), out bool isAcknowledged) && isAcknowledged;
        // A signature within the data goes before the one that was handed over separately.
        Signature = Text("signature") ?? signature;

        string? Text(string key) => purchase.TryGetValue(key, out object? value) ? ProductDefinition.ToText(value) : null;
    }

    public enum AndroidPurchaseState
    {
        Purchased = 0,
        Canceled = 1,
        Refunded = 2,
    }

    /// <summary>The platform knows that the player has got what was bought.</summary>
    public bool IsAcknowledged { get; }

    public string? PackageName { get; }

    /// <summary>Missing for some purchases, such as those with a voucher.</summary>
    public string? OrderId { get; }

    public string? ProductId { get; }

    public string? DeveloperPayload { get; }

    public string? Type { get; }

    public long PurchaseTime { get; }

    public AndroidPurchaseState PurchaseState { get; }

    public string? PurchaseToken { get; }

    public string? Signature { get; }

    public string Json { get; }
}
