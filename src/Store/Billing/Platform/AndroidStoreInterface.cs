namespace BrakmorTolvin.Store;

/// <summary>
/// Takes the answers of the platform's billing service on the main thread, and reads the records in them. A record that can't be read
/// is left out.
/// </summary>
public sealed class AndroidStoreInterface
{
    private const string UnknownError = "Unknown error";

    public event Action? iapSupportedEvent;

    public event Action? subsSupportedEvent;

    public event Action? iapNotSupportedEvent;

    public event Action? subsNotSupportedEvent;

    public event Action<IReadOnlyList<AndroidSkuInfo>>? queryIapSuccess;

    public event Action<string>? queryIapFail;

    public event Action<AndroidPurchase>? purchaseIapSuccess;

    public event Action<AndroidPurchase>? purchaseIapPending;

    public event Action<string, PurchaseFailReason>? purchaseIapFailed;

    /// <summary>Gives what is paid, and what will be paid later.</summary>
    public event Action<IReadOnlyList<AndroidPurchase>, IReadOnlyList<AndroidPurchase>>? queryPurchaseSuccess;

    public event Action<string>? queryPurchaseFailed;

    public event Action<FinishedPurchase>? consumeFailed;

    public event Action<FinishedPurchase>? consumeSuccess;

    public event Action<FinishedPurchase>? acknowledgeFailed;

    public event Action<FinishedPurchase>? acknowledgeSuccess;

    public void RequestOnIAPSupported() => iapSupportedEvent?.Invoke();

    public void RequestOnIAPNotSupported() => iapNotSupportedEvent?.Invoke();

    public void RequestOnSubsSupported() => subsSupportedEvent?.Invoke();

    public void RequestOnSubsNotSupported() => subsNotSupportedEvent?.Invoke();

    public void RequestProductInfoReceived(IEnumerable<string> products) =>
        queryIapSuccess?.Invoke([.. products.Select(Parse).OfType<ValueMap>().Select(static product => new AndroidSkuInfo(product))]);

    public void RequestProductInfoFailed(string message) => queryIapFail?.Invoke(message);

    public void RequestPurchaseSuccess(PurchaseData purchase) => Pass(purchase, purchaseIapSuccess);

    public void RequestPurchasePending(PurchaseData purchase) => Pass(purchase, purchaseIapPending);

    /// <param name="failure">A JSON text.</param>
    /// <param name="userCancelledCode">The number by which the platform says that the player has changed his mind.</param>
    public void RequestPurchaseFailed(string failure, int userCancelledCode)
    {
        ValueMap data = Parse(failure) ?? [];
        long response = data.GetValueOrDefault("billingResponse") as long? ?? 0;
        string message = data.GetValueOrDefault("message") as string ?? UnknownError;
        Log.Error(LogID.IAP_MANAGER, "The purchase failed with response {0}: {1}", response, message);
        purchaseIapFailed?.Invoke(message, response == userCancelledCode ? PurchaseFailReason.Cancelled : PurchaseFailReason.Other);
    }

    public void RequestPurchaseInfoReceived(IEnumerable<PurchaseData> owned, IEnumerable<PurchaseData> pending) =>
        queryPurchaseSuccess?.Invoke(
            [.. owned.Select(Read).OfType<AndroidPurchase>()],
            [.. pending.Select(Read).OfType<AndroidPurchase>()]);

    public void RequestPurchaseInfoFailed(string message) => queryPurchaseFailed?.Invoke(message);

    public void RequestConsumeSuccess(FinishedPurchase purchase) => consumeSuccess?.Invoke(purchase);

    public void RequestConsumeFailed(FinishedPurchase purchase) => consumeFailed?.Invoke(purchase);

    public void RequestAcknowledgeSuccess(FinishedPurchase purchase) => acknowledgeSuccess?.Invoke(purchase);

    public void RequestAcknowledgeFailed(FinishedPurchase purchase) => acknowledgeFailed?.Invoke(purchase);

    private static void Pass(PurchaseData data, Action<AndroidPurchase>? listener)
    {
        if (Read(data) is { } purchase)
        {
            listener?.Invoke(purchase);
        }
    }

    private static AndroidPurchase? Read(PurchaseData data)
    {
        AndroidPurchase? purchase = Parse(data.Json) is { } record ? new AndroidPurchase(record, data.Json, data.Signature) : null;
        if (purchase is null || !string.IsNullOrEmpty(purchase.OrderId) || !string.IsNullOrEmpty(purchase.PurchaseToken))
        {
            return purchase;
        }

        // Nobody could tell whether the player has got it.
        Log.Error(LogID.IAP_MANAGER, "A purchase has neither a number nor a token and is left out.");
        return null;
    }

    private static ValueMap? Parse(string json)
    {
        try
        {
            if (JSON.Deserialise(json) is ValueMap record)
            {
                return record;
            }
        }
        catch (FormatException)
        {
            // Told below.
        }

        Log.Error(LogID.IAP_MANAGER, "A record of the platform can't be read and is left out.");
        return null;
    }
}
