namespace BrakmorTolvin.Game;

/// <summary>Does what the scene has written down for the events of the clips that play on its object.</summary>
public sealed class AnimEvent : Component
{
    public IReadOnlyList<Entry> Events { get; set; } = [];

    /// <summary>Runs all entries of a name, each after its delay, even if the component is off by then.</summary>
    public void TriggerAnimationEvent(string key)
    {
        if (!Enabled)
        {
            return;
        }

        foreach (Entry entry in Events)
        {
            if (entry.Name != key)
            {
                continue;
            }

            if (entry.Delay <= 0)
            {
                entry.Event();
            }
            else
            {
                RunLater(entry).Forget();
            }
        }
    }

    public void DestroySelf() => Object.Destroy();

    public void HideSelf() => Object.Active = false;

    protected override void OnCreated()
    {
        Listeners? listeners = Get<ClipPlayer>()?.Events ?? Get<Animator>()?.Events;
        foreach (string name in Events.Select(static entry => entry.Name).Distinct())
        {
            listeners?.Add(name, () => TriggerAnimationEvent(name));
        }
    }

    private static async Task RunLater(Entry entry)
    {
        await Wait.Seconds(entry.Delay);
        entry.Event();
    }

    /// <param name="Delay">Seconds.</param>
    public sealed record Entry(string Name, Action Event, float Delay = 0);
}
