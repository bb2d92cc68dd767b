/*
 * Runs the start of attribution as a wait with an end. Init starts the service with this object as
 * its receiver, waits the initial delay, and then waits for conversion data or the time limit,
 * whichever comes first. The service's callbacks store the answer, set the same two flags that
 * Init sets at its end, and then raise the matching event. An answer that comes after the limit is
 * still stored and told, so listeners can hear of it after Init has returned.
 */
using ValueMap = System.Collections.Generic.Dictionary<string, object?>;

namespace BrakmorTolvin.Telemetry;

/// <summary>Starts the attribution service and keeps what it tells of how the player came. Every wait for it ends.</summary>
public sealed class AppsFlyerManager : Singleton<AppsFlyerManager>, IAttributionReceiver
{
    public const string DEFAULT_UNKNOWN = "Unknown";

    private bool m_isReady;
    private bool m_isInitialised;

    public event Action<string>? ReceivedConversionData;

    public event Action<string>? ReceivedConversionDataWithError;

    public event Action<string>? AppOpenedAttribution;

    public event Action<string>? AppOpenedAttributionFailure;

    /// <summary>The service has been started.</summary>
    public static bool IsReady => Exists && Instance.m_isReady;

    /// <summary>The service has told what it knows, or has had its time.</summary>
    public static bool IsInitialised => Exists && Instance.m_isInitialised;

    /// <summary>The service's own name for this device. It belongs into no event and no log.</summary>
    public static string AppsFlyerID => Instance.Service.DeviceId is { Length: > 0 } id ? id : DEFAULT_UNKNOWN;

    /// <summary>Set while the component is added.</summary>
    public IAttributionService Service { get; set; } = new LocalAttribution();

    public bool HasConversionData { get; private set; }

    public string? ConversionError { get; private set; }

    public string? AttributionLink { get; private set; }

    public string? AttributionError { get; private set; }

    public string? MediaSource { get; private set; } = DEFAULT_UNKNOWN;

    public string SiteID { get; private set; } = DEFAULT_UNKNOWN;

    public string Campaign { get; private set; } = DEFAULT_UNKNOWN;

    public string AdsetID { get; private set; } = DEFAULT_UNKNOWN;

    public string AdsetName { get; private set; } = DEFAULT_UNKNOWN;

    /// <summary>The first value that is there and of the wanted kind.</summary>
    public static bool TryGetTypedValue<T>(ValueMap? values, IEnumerable<string> keys, T defaultValue, out T value)
    {
        foreach (string key in keys)
        {
            // The order of the keys is the order of preference. A missing key, a null and a value
            // of another type are passed over alike: with a number under "campaign" and a text
            // under "campaign_id", a search for text gives the second.
            if (values?.GetValueOrDefault(key) is T found)
            {
                value = found;
                return true;
            }
        }

        value = defaultValue;
        return false;
    }

    /// <summary>Answers whether the service has started. It ends in any case, and with it <see cref="IsInitialised"/> holds.</summary>
    public async Task<bool> Init(AppsFlyerInit.InitSettings settings)
    {
        Log.Info(LogID.APPSFLYER, settings.DebugOutput());
        bool isStarted = TryStart(settings);
        if (isStarted && settings.initDelaySecs > 0)
        {
            await Wait.RealSeconds(settings.initDelaySecs);
        }

        // From here on AppsFlyerAnalyticsProvider lets events through; during the delay it drops
        // them unless a callback has set the flag already.
        m_isReady = true;
        // The answer may have come during the start or the delay, and then there is nothing left
        // to wait for. With the default settings Init takes about 2 seconds at least and 12 at
        // most once the service has started.
        if (isStarted && !m_isInitialised && settings.conversionWaitSecs > 0)
        {
            double end = Time.UnscaledNow + settings.conversionWaitSecs;
            await Wait.Until(() => m_isInitialised || Time.UnscaledNow >= end);
        }

        // Set after an answer, a timeout and a failed start alike, so that whoever waits for
        // IsInitialised gets on; the return value tells whether the start worked.
        m_isInitialised = true;
        return isStarted;
    }

    public void onConversionDataSuccess(string conversionDataRaw)
    {
        // Unreadable text takes the way of a failure, which also sets the flags and so ends the
        // wait in Init.
        if (ReadObject(conversionDataRaw) is not { } data)
        {
            onConversionDataFail("The conversion data can't be read.");
            return;
        }

        // Unlike the other values, the media source becomes null when the answer has none;
        // "Unknown" then means that no readable answer has come yet.
        MediaSource = Find(data, null, "media_source", "af_media_source");
        SiteID = Find(data, DEFAULT_UNKNOWN, "siteid", "af_siteid")!;
        Campaign = Find(data, DEFAULT_UNKNOWN, "campaign", "campaign_id", "af_campaign", "af_campaign_id")!;
        AdsetID = Find(data, DEFAULT_UNKNOWN, "adset_id", "af_adset_id")!;
        AdsetName = Find(data, DEFAULT_UNKNOWN, "adset", "af_adset")!;
        HasConversionData = true;
        // Flags and values are set before the event is raised, so listeners find them complete.
        m_isReady = m_isInitialised = true;
        ReceivedConversionData?.Invoke(conversionDataRaw);
    }

    public void onConversionDataFail(string error)
    {
        Log.Info(LogID.APPSFLYER, "CALLBACK didReceiveConversionDataWithError");
        ConversionError = error;
        m_isReady = m_isInitialised = true;
        ReceivedConversionDataWithError?.Invoke(error);
    }

    public void onAppOpenAttribution(string data)
    {
        AttributionLink = data;
        AppOpenedAttribution?.Invoke(data);
    }

    public void onAppOpenAttributionFailure(string error)
    {
        AttributionError = error;
        AppOpenedAttributionFailure?.Invoke(error);
    }

    private static string? Find(ValueMap data, string? otherwise, params string[] keys) =>
        TryGetTypedValue(data, keys, otherwise, out string? value) ? value : otherwise;

    /// <summary>
    /// Gives null for text that is no JSON and also for JSON that is no object, such as a list or a
    /// number.
    /// </summary>
    private static ValueMap? ReadObject(string text)
    {
        try
        {
            return JSON.Deserialise(text) as ValueMap;
        }
        catch (FormatException)
        {
            return null;
        }
    }

    private bool TryStart(AppsFlyerInit.InitSettings settings)
    {
        try
        {
            // The service may call back before Start returns, as LocalAttribution does. What a
            // listener throws during such a call is caught below too and makes the start count as
            // failed.
            Service.Start(AppsFlyerConfig.Current, settings, this);
            return true;
        }
        catch (Exception exception)
        {
            Log.Error(LogID.APPSFLYER, "Attribution doesn't start: {0}", exception.GetType().Name);
            return false;
        }
    }
}
