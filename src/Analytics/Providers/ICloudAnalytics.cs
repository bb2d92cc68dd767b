namespace BrakmorTolvin.Telemetry;

/// <summary>Where the cloud provider's events end up.</summary>
public interface ICloudAnalytics
{
    /// <summary>The player is here again.</summary>
    void Resume() { }

    /// <summary>The player has left, and may not come back.</summary>
    void Pause() { }

    void Record(CloudEvent cloudEvent);

    /// <summary>Returns when all that was recorded has arrived, or after a short while.</summary>
    void Stop();
}

/// <summary>An event as texts and numbers.</summary>
public sealed record CloudEvent(string Type)
{
    public Dictionary<string, string> Attributes { get; } = [];

    public Dictionary<string, double> Metrics { get; } = [];
}
