namespace BrakmorTolvin.Telemetry;

/// <summary>Knows which advert has brought the player.</summary>
public interface IAttributionService
{
    /// <summary>Empty when the service has none for this device.</summary>
    string DeviceId { get; }

    /// <summary>Starts the service, which then tells the receiver what it knows. That may take long, or never come.</summary>
    void Start(AppsFlyerConfig config, AppsFlyerInit.InitSettings consent, IAttributionReceiver receiver);

    void SendEvent(string name, IReadOnlyDictionary<string, string> values);
}

/// <summary>What an attribution service answers.</summary>
public interface IAttributionReceiver
{
    /// <param name="conversionDataRaw">A JSON object.</param>
    void onConversionDataSuccess(string conversionDataRaw);

    void onConversionDataFail(string error);

    void onAppOpenAttribution(string data);

    void onAppOpenAttributionFailure(string error);
}

/// <summary>The answer without any service: players came on their own, and nobody is told what they do.</summary>
public sealed class LocalAttribution : IAttributionService
{
    public string DeviceId => "";

    public void Start(AppsFlyerConfig config, AppsFlyerInit.InitSettings consent, IAttributionReceiver receiver) =>
        receiver.onConversionDataSuccess("""{"media_source":"organic"}""");

    public void SendEvent(string name, IReadOnlyDictionary<string, string> values) { }
}
