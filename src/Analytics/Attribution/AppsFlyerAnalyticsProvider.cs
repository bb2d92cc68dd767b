/*
 * Passes game events on to the attribution service in two steps: the event handler turns one event
 * into any number of attribution events, and each of these is then sent under its own name. Events
 * that the handler doesn't count end there, and those that come before the service is ready are
 * dropped, not queued. Pending payments go a separate way, straight from the sale, when the
 * configuration asks for them.
 */
using System.Globalization;

namespace BrakmorTolvin.Telemetry;

/// <summary>Tells the attribution service of the few events that it counts.</summary>
public sealed class AppsFlyerAnalyticsProvider : AnalyticsProvider
{
    private readonly List<UAAnalyticEvent> m_eventsCache = [];

    /// <summary>Knows which events count. The configured one is taken when none is set.</summary>
    public UAAppEventHandler? EventHandler { get; set; }

    public override void Send(AnalyticEvent analyticEvent)
    {
        // The handler appends to this shared list, so what the last event left would be sent
        // again.
        m_eventsCache.Clear();
        EventHandler ??= ConfigManager.Instance.GetConfig<UAAppEventHandler>();
        if (EventHandler is null || !EventHandler.ProcessAppEvent(analyticEvent, m_eventsCache))
        {
            return;
        }

        if (!AppsFlyerManager.IsReady)
        {
            Log.Warning(LogID.APPSFLYER, "AppsFlyerManager not yet initialised. Discarding {0}.", analyticEvent.Name);
            return;
        }

        // The invariant culture keeps 1.5 from becoming "1,5" on some machines. All converted
        // events that copy values share this one dictionary.
        var values = analyticEvent.Attributes.ToDictionary(
            static item => item.Key, static item => item.Value.ToString(CultureInfo.InvariantCulture));
        foreach (UAAnalyticEvent converted in m_eventsCache)
        {
            AppsFlyerManager.Instance.Service.SendEvent(converted.Name, converted.ShouldCopyAttributes ? values : []);
            Log.Info(LogID.APPSFLYER, "Send {0} | Values copied: {1}", converted.Name, converted.ShouldCopyAttributes);
        }
    }

    public override void PaymentPendingEvent(Sale sale)
    {
        if (!AppsFlyerConfig.Current.ReportPaymentPending)
        {
            return;
        }

        // The price has at most two decimals and no trailing zeros: 4.50 goes as "4.5" and 5 as
        // "5".
        AppsFlyerManager.Instance.Service.SendEvent("af_purchase_pending", new Dictionary<string, string>
        {
            ["af_content_id"] = sale.ProductId,
            ["af_currency"] = sale.CurrencyCode,
            ["af_revenue"] = sale.Price.ToString("0.##", CultureInfo.InvariantCulture),
            ["af_quantity"] = sale.Quantity.ToString(CultureInfo.InvariantCulture),
        });
    }
}
