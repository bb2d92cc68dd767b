namespace BrakmorTolvin.Engine;

/// <summary>
/// Leads its object through the states of a definition, by parameters that the game sets. It begins anew whenever the object is
/// switched on; parameters and states that were set while it was off count from then on.
/// </summary>
[ExecutionOrder(ClipPlayer.AnimationOrder)]
public sealed class Animator : Component
{
    [NotStored]
    private readonly Dictionary<string, double> m_parameters = [];

    [NotStored]
    private readonly HashSet<string> m_triggers = [];

    [NotStored]
    private readonly List<string> m_usedTriggers = [];

    [NotStored]
    private AnimatorLayerRun[]? m_layers;

    [NotStored]
    private bool m_mayMove;

    private AnimatorDefinition m_definition = new();

    public AnimatorDefinition Definition
    {
        get => m_definition;
        set
        {
            if (m_definition == value)
            {
                return;
            }

            StopLayers();
            m_definition = value;
            m_layers = null;
            if (IsActiveAndEnabled)
            {
                StartLayers();
            }
        }
    }

    /// <summary>0 holds every layer where it is.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Follows real time instead of game time.</summary>
    public bool IsUnscaled { get; set; }

    /// <summary>Hears the events of the states' clips.</summary>
    [field: NotStored]
    public Listeners Events { get; } = new();

    /// <summary>Hears, by a state's name, that the state has begun.</summary>
    [field: NotStored]
    public Listeners Entered { get; } = new();

    /// <summary>
    /// Hears that a state is over, whatever ended it: a transition, another state being played, or the object being switched off.
    /// </summary>
    [field: NotStored]
    public Listeners Exited { get; } = new();

    private AnimatorLayerRun[] Layers => m_layers ??= [.. Definition.Layers.Select(layer => new AnimatorLayerRun(this, layer))];

    /// <summary>The name of the state that holds, or "" while the animator is off.</summary>
    public string CurrentState(int layer = 0) => Layers[layer].State;

    /// <summary>How far the state's clip is, from 0 to 1.</summary>
    public float NormalisedTime(int layer = 0) => Layers[layer].NormalisedTime;

    /// <summary>Goes to a state at once, from its beginning. False when the layer doesn't have it.</summary>
    public bool Play(string state, int layer = 0)
    {
        m_mayMove = true;
        return Layers[layer].Play(state);
    }

    /// <summary>Until a state holds.</summary>
    public Task Reached(string state, int layer = 0) => Wait.Until(() => IsDestroyed || CurrentState(layer) == state);

    /// <summary>Until a state's clip is over or the state doesn't hold any more.</summary>
    public Task Finished(string state, int layer = 0) => Wait.Until(() => CurrentState(layer) != state || Layers[layer].IsAtEnd);

    /// <summary>Stays set until a transition uses it.</summary>
    public void SetTrigger(string name) => m_mayMove |= m_triggers.Add(name);

    public void ResetTrigger(string name) => m_triggers.Remove(name);

    public bool IsTriggered(string name) => m_triggers.Contains(name);

    public void Set(string parameter, double value)
    {
        if (Get(parameter) != value)
        {
            m_parameters[parameter] = value;
            m_mayMove = true;
        }
    }

    public void Set(string parameter, bool value) => Set(parameter, value ? 1 : 0);

    /// <summary>A parameter's value, 0 until it is set.</summary>
    public double Get(string parameter) => m_parameters.GetValueOrDefault(parameter);

    public bool Is(string parameter) => Get(parameter) != 0;

    protected internal override void OnEnabled() => StartLayers();

    protected internal override void OnFrame()
    {
        float seconds = (IsUnscaled ? Time.UnscaledDelta : Time.Delta) * Speed;
        foreach (AnimatorLayerRun layer in Layers)
        {
            m_mayMove |= layer.Advance(seconds);
        }

        if (m_mayMove && Speed > 0 && IsActiveAndEnabled)
        {
            m_mayMove = false;
            TakeTransitions();
        }
    }

    protected internal override void OnDisabled()
    {
        StopLayers();
        m_triggers.Clear();
        m_parameters.Clear();
    }

    private void TakeTransitions()
    {
        // A trigger serves all layers of one frame.
        foreach (AnimatorLayerRun layer in Layers)
        {
            if (layer.TakeTransition() is { } trigger)
            {
                m_usedTriggers.Add(trigger);
            }
        }

        foreach (string trigger in m_usedTriggers)
        {
            m_triggers.Remove(trigger);
        }

        m_usedTriggers.Clear();
    }

    private void StartLayers()
    {
        m_mayMove = true;
        foreach (AnimatorLayerRun layer in Layers)
        {
            layer.Start();
        }
    }

    private void StopLayers()
    {
        foreach (AnimatorLayerRun layer in m_layers ?? [])
        {
            layer.Stop();
        }
    }
}
