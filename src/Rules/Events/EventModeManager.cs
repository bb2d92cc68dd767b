namespace BrakmorTolvin.Rules;

/// <summary>Knows the running event. So far none ever runs.</summary>
public sealed class EventModeManager : SingletonInstance<EventModeManager>
{
    public EventData? ActiveEvent { get; set; }

    /// <summary>Every reward of the running event was collected.</summary>
    public bool IsCompleted { get; set; }
}
