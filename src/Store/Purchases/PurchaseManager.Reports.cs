/*
 * Builds the reports that APurchaseFlowHandler lets the game modify and then sends. Both public
 * methods go through Report, which takes the pricing from the transaction and gives null without
 * it; the handler then sends nothing.
 */
namespace BrakmorTolvin.Store;

/// <content>Reports of purchases.</content>
public sealed partial class PurchaseManager
{
    /// <summary>Null for a purchase whose price isn't known.</summary>
    public static PurchaseReport? AnalyticEventForTransaction(Transaction transaction, PurchaseVariables? purchaseVariables) =>
        Report(transaction, purchaseVariables?.Price, false);

    public static PurchaseReport? AnalyticEventForPaymentPending(Transaction transaction) => Report(transaction, null, true);

    /// <summary>
    /// A given price replaces only the number: the localised price and the currency still come from
    /// the pricing. Only null falls back to GetPrice, so a given 0 stays 0.
    /// </summary>
    private static PurchaseReport? Report(Transaction transaction, float? price, bool isPaymentPending)
    {
        if (transaction.FindPurchaseInformation() is not { } pricing)
        {
            Log.Info(LogID.PURCHASE_FLOW, "[Store] AnalyticEventForTransaction purchasingInfo == null. No analytics sent. {0}, {1}",
                transaction.Product?.Identifier, transaction.ProductIdentifier);
            return null;
        }

        return new PurchaseReport(
            transaction.ProductIdentifier!,
            transaction.Product!.Category,
            price ?? (float)pricing.GetPrice(true),
            pricing.GetLocalisedPrice(true),
            pricing.GetCurrencyCode() ?? "",
            transaction.TransactionId ?? "",
            isPaymentPending);
    }
}
