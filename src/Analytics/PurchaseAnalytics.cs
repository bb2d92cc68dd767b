/*
 * Reports purchases and pending payments to the providers and keeps running totals in the
 * analytics storage. Both static methods turn their arguments into a Sale, pass it to the
 * providers and return an event from Describe, which the caller still has to send. A pending
 * payment leaves the count and the amount alone. AttachCommonSegmentationParams reads the stored
 * totals back and puts them on the event it is given.
 */
namespace BrakmorTolvin.Telemetry;

/// <summary>Tells the providers of purchases, and every event how many there have been.</summary>
public sealed class PurchaseAnalytics(Analytics analytics) : ICommonSegmentationProvider
{
    private IAnalyticsStorage Storage => analytics.Storage;

    /// <summary>Counts a purchase and gives the event that tells of it, not yet sent. None for a purchase of nothing.</summary>
    public static AnalyticEvent? ProductPurchasedEvent(string? productId, float price, string localisedPrice, string currencyCode)
    {
        if (string.IsNullOrEmpty(productId))
        {
            return null;
        }

        var sale = new Sale(productId, price, currencyCode, localisedPrice);
        Analytics analytics = Analytics.Instance;
        analytics.ForEachProvider("report a purchase", provider => provider.MonetisationEvent(sale));
        // Neither total is flushed here: Describe does that after setting the currency, so all
        // three go out together. Prices are summed as they come: 4.99 and then 1.99 give a count
        // of 2 and an amount of about 6.98.
        analytics.Storage.IncrementFloat(ParameterIDs.OverallIDs.OV_PURCHASE_AMOUNT, price);
        analytics.Storage.IncrementInt(ParameterIDs.OverallIDs.OV_PURCHASE_COUNT, 1);
        return Describe(EventIDs.REAL_PURCHASE_SUCCESS, sale);
    }

    /// <summary>Like <see cref="ProductPurchasedEvent"/>, for what will be paid later and counts only then.</summary>
    public static AnalyticEvent? PaymentPendingEvent(string? productId, float price, string localisedPrice, string currencyCode)
    {
        if (string.IsNullOrEmpty(productId))
        {
            return null;
        }

        var sale = new Sale(productId, price, currencyCode, localisedPrice);
        Analytics.Instance.ForEachProvider("report a pending payment", provider => provider.PaymentPendingEvent(sale));
        return Describe(EventIDs.PAYMENT_PENDING, sale);
    }

    public void AttachCommonSegmentationParams(AnalyticEvent e)
    {
        e.AddInt(ParameterIDs.OverallIDs.OV_PURCHASE_COUNT, Storage.GetInt(ParameterIDs.OverallIDs.OV_PURCHASE_COUNT, 0));
        e.AddFloat(ParameterIDs.OverallIDs.OV_PURCHASE_AMOUNT, Storage.GetFloat(ParameterIDs.OverallIDs.OV_PURCHASE_AMOUNT, 0));
        // An absent or empty currency comes back as null, so the parameter is left out until a
        // sale has stored one.
        if (Storage.GetString(ParameterIDs.OverallIDs.OV_PURCHASE_CURRENCY, null) is { Length: > 0 } currency)
        {
            e.AddString(ParameterIDs.OverallIDs.OV_PURCHASE_CURRENCY, currency);
        }
    }

    private static AnalyticEvent Describe(string name, Sale sale)
    {
        IAnalyticsStorage storage = Analytics.Instance.Storage;
        // Pending payments pass here too, so the stored currency is that of the latest sale of
        // either kind.
        storage.SetString(ParameterIDs.OverallIDs.OV_PURCHASE_CURRENCY, sale.CurrencyCode);
        storage.Flush();
        return new AnalyticEvent(name, true)
            .Add(ParameterIDs.IAP_NAME, sale.ProductId)
            .AddFloat(ParameterIDs.PRICE, sale.Price)
            .Add(ParameterIDs.CURRENCY_CODE, sale.CurrencyCode);
    }
}
