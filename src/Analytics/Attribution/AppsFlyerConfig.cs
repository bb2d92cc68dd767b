namespace BrakmorTolvin.Telemetry;

/// <summary>How a build uses its attribution service. The defaults serve the one that needs no key.</summary>
public sealed class AppsFlyerConfig : DataAsset
{
    public string m_devKey = "";
    public bool m_reportPaymentPending;
    public bool m_enableDebugLogging;

    static AppsFlyerConfig() => DataAssetReader.Register<AppsFlyerConfig>();

    /// <summary>The build's own, or the defaults: nothing may wait for ever for a service that was never set up.</summary>
    public static AppsFlyerConfig Current => ConfigManager.Instance.GetConfig<AppsFlyerConfig>() ?? new();

    public string DevKey => m_devKey;

    public bool ReportPaymentPending => m_reportPaymentPending;

    public bool EnableDebugLogging => m_enableDebugLogging;
}
