/*
 * Spreads each running component over one CallbackList per callback it overrides, and queues it
 * for OnStarted if that is still due. Each Run method first empties the start queue and then walks
 * its list, so OnStarted comes before any repeated callback. The Started and StartQueued bits in
 * the component's state keep it from being started or queued twice.
 */
namespace BrakmorTolvin.Engine;

/// <summary>Calls the repeated callbacks of all running components, each after the component has started.</summary>
internal sealed class Callbacks
{
    /// <summary>
    /// Indexed by the value of Callback. The list for Started stays empty, because the loops below
    /// begin at FixedStep and starting goes through the queue.
    /// </summary>
    private readonly CallbackList[] m_lists = [.. Enum.GetValues<Callback>().Select(static _ => new CallbackList())];
    private List<Component> m_starting = [];
    private List<Component> m_spare = [];

    public void Add(Component component)
    {
        var kind = ComponentKind.Of(component);
        for (Callback callback = Callback.FixedStep; callback <= Callback.Quitting; callback++)
        {
            if (kind.Has(callback))
            {
                m_lists[(int)callback].Add(component);
            }
        }

        // A component switched off and on again before its start still carries StartQueued and is
        // not queued a second time.
        if (kind.Has(Callback.Started) && (component.State & (ComponentState.Started | ComponentState.StartQueued)) == 0)
        {
            component.State |= ComponentState.StartQueued;
            m_starting.Add(component);
        }
    }

    /// <summary>
    /// Leaves the start queue alone; Start passes over a component that is not running when its
    /// turn comes.
    /// </summary>
    public void Remove(Component component)
    {
        var kind = ComponentKind.Of(component);
        for (Callback callback = Callback.FixedStep; callback <= Callback.Quitting; callback++)
        {
            if (kind.Has(callback))
            {
                m_lists[(int)callback].Remove(component);
            }
        }
    }

    /// <summary>
    /// The callback takes no argument, so the false is ignored.
    /// </summary>
    public void RunFixedStep() => Run(Callback.FixedStep, static (component, _) => component.OnFixedStep(), false);

    public void RunFrame() => Run(Callback.Frame, static (component, _) => component.OnFrame(), false);

    public void RunLateFrame() => Run(Callback.LateFrame, static (component, _) => component.OnLateFrame(), false);

    public void RunPauseChanged(bool paused) =>
        Run(Callback.PauseChanged, static (component, value) => component.OnPauseChanged(value), paused);

    public void RunFocusChanged(bool focused) =>
        Run(Callback.FocusChanged, static (component, value) => component.OnFocusChanged(value), focused);

    public void RunQuitting() => Run(Callback.Quitting, static (component, _) => component.OnQuitting(), false);

    private void Run(Callback callback, Action<Component, bool> call, bool argument)
    {
        StartWaiting();
        m_lists[(int)callback].Run(call, argument);
    }

    private void StartWaiting()
    {
        // OnStarted may add components that need starting too, so this repeats until a round
        // brings no more.
        while (m_starting.Count > 0)
        {
            List<Component> starting = m_starting;
            // Swapping the two lists sends newcomers to the other one, so the list being walked
            // does not change.
            m_starting = m_spare;
            m_spare = starting;
            foreach (Component component in starting.Count == 1 ? starting
                : [.. starting.OrderBy(static component => ComponentKind.Of(component).Order)])
            {
                Start(component);
            }

            starting.Clear();
        }
    }

    private static void Start(Component component)
    {
        // Cleared even if the component is not running now, so that Add can queue it again once it
        // is switched on.
        component.State &= ~ComponentState.StartQueued;
        if (!component.IsActiveAndEnabled)
        {
            return;
        }

        // Set before the call, so an OnStarted that throws is not repeated.
        component.State |= ComponentState.Started;
        try
        {
            component.OnStarted();
        }
        catch (Exception exception)
        {
            Faults.Report(exception, component);
        }
    }
}
