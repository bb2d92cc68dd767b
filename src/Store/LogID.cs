namespace BrakmorTolvin.Store;

/// <summary>The log categories of the store. No receipt, signature or purchase token goes to any of them.</summary>
[LogCategoryHolder]
public static class LogID
{
    [LogCategory]
    public static readonly int PURCHASE_FLOW = ConsoleLog.CreateCategory("PurchaseFlow");

    [LogCategory]
    public static readonly int STORE = ConsoleLog.CreateCategory("Store");

    [LogCategory]
    public static readonly int IAP_MANAGER = ConsoleLog.CreateCategory("IAPManager");
}
