namespace BrakmorTolvin.Telemetry;

/// <summary>Knows which of the game's events count for attribution, and what they are called there.</summary>
public abstract class UAAppEventHandler : DataAsset
{
    /// <summary>Appends what the event stands for, and tells whether that was anything.</summary>
    public abstract bool ProcessAppEvent(AnalyticEvent appEvent, List<UAAnalyticEvent> convertedEvents);
}

/// <summary>An event as attribution knows it.</summary>
/// <param name="ShouldCopyAttributes">It takes the values of the game's event with it.</param>
public sealed record UAAnalyticEvent(string Name, bool ShouldCopyAttributes);
