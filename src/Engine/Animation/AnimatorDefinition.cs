namespace BrakmorTolvin.Engine;

/// <summary>
/// The states that an <see cref="Animator"/> can be in and the ways between them. One definition serves any number of animators:
/// <code>
/// new AnimatorDefinition(
///     [new("Idle1", s_idle), new("Attack", s_attack)],
///     [new("Attack", Trigger: "Attack"), new("Idle1", From: "Attack", AtEnd: true)])
/// </code>
/// </summary>
public sealed record AnimatorDefinition(params AnimatorLayer[] Layers)
{
    /// <summary>A definition with a single layer.</summary>
    public AnimatorDefinition(AnimatorState[] states, AnimatorTransition[] transitions)
        : this(new AnimatorLayer(states, transitions))
    {
    }
}

/// <summary>States of which one holds at any time, the first one to begin with. Layers run side by side.</summary>
public sealed record AnimatorLayer(AnimatorState[] States, AnimatorTransition[] Transitions);

/// <summary>A state, and the clip that plays in it.</summary>
public sealed record AnimatorState(string Name, Clip? Clip = null, float Speed = 1);

/// <summary>
/// A way to a state, taken when all that it names holds; of several the first. Without <paramref name="From"/> it starts in any
/// state, and its trigger also starts the state anew.
/// </summary>
/// <param name="Trigger">Used up by the transition.</param>
/// <param name="When">A question to the animator's parameters.</param>
/// <param name="AtEnd">Waits until the state's clip is over.</param>
/// <param name="Fade">Seconds of blending into the new state's clip.</param>
public sealed record AnimatorTransition(
    string To, string? From = null, string? Trigger = null, Func<Animator, bool>? When = null, bool AtEnd = false, float Fade = 0);
