namespace BrakmorTolvin.Telemetry;

/// <summary>The studio's own service. It takes no events from this game.</summary>
public sealed class CorvaneAnalyticsProvider : AnalyticsProvider;
