namespace BrakmorTolvin.Telemetry;

/// <summary>The attributes that tell who plays, on which device, or how something was paid. No event carries them.</summary>
public static class PrivateAttributes
{
    private static readonly HashSet<string> s_names = new(StringComparer.OrdinalIgnoreCase)
    {
        ParameterIDs.TALVEX_ID, ParameterIDs.ADVERTIZING_ID, "AdvertisingID", ParameterIDs.PUBLISHER_ID, "UDID", "AppsflyerID",
        ParameterIDs.RECEIPT, ParameterIDs.TRANSACTION_ID, "PurchaseData", "PurchaseToken", "Signature", "PushToken",
    };

    public static bool Contains(string name) => s_names.Contains(name);
}
