namespace BrakmorTolvin.Engine;

/// <summary>
/// A piece of behaviour on a scene object. The engine calls the methods below, each only when a class overrides it;
/// an exception in one of them is reported and the frame goes on.
/// </summary>
public abstract class Component : EngineObject
{
    private bool m_enabled = true;

    [field: NotStored]
    public SceneObject Object { get; internal set; } = null!;

    [field: NotStored]
    internal ComponentState State { get; set; }

    /// <summary>The component's own switch; it works only while its object is active as well.</summary>
    public bool Enabled
    {
        get => m_enabled;
        set
        {
            if (m_enabled == value)
            {
                return;
            }

            m_enabled = value;
            Object?.RefreshComponent(this);
        }
    }

    public bool IsActiveAndEnabled => (State & ComponentState.Running) != 0;

    public T? Get<T>() where T : class => Object.Get<T>();

    /// <summary>Removes the component at the end of the frame.</summary>
    public void Destroy() => Scenes.DestroyLater(this);

    /// <summary>The component wakes: once, when its object is active for the first time, before its first frame.</summary>
    protected internal virtual void OnCreated() { }

    protected internal virtual void OnEnabled() { }

    /// <summary>Once, just before the first frame step in which the component takes part.</summary>
    protected internal virtual void OnStarted() { }

    /// <summary>Zero or more times a frame, at the fixed pace of <see cref="Time.FixedDelta"/>.</summary>
    protected internal virtual void OnFixedStep() { }

    protected internal virtual void OnFrame() { }

    /// <summary>After every component's frame step.</summary>
    protected internal virtual void OnLateFrame() { }

    protected internal virtual void OnDisabled() { }

    protected internal virtual void OnDestroyed() { }

    /// <summary>The program was minimised or the machine slept (true), or is back (false).</summary>
    protected internal virtual void OnPauseChanged(bool paused) { }

    protected internal virtual void OnFocusChanged(bool focused) { }

    protected internal virtual void OnQuitting() { }

    internal void MarkDestroyed() => IsDestroyed = true;
}

[Flags]
internal enum ComponentState : byte
{
    None = 0,
    Created = 1,
    Running = 2,
    Started = 4,
    StartQueued = 8,
}
