/*
 * Holds one layer's current state as an index into the definition's states, with one ClipState per
 * state, built once for the animator's object. The animator calls Start when it is switched on,
 * Advance in its frame step, then TakeTransition if something may have opened a way, and Stop when
 * it is switched off. Changes of state pass through Enter and Leave, whose listeners may call back
 * into Play, so both keep the fields consistent before they raise anything.
 */
namespace BrakmorTolvin.Engine;

/// <summary>Where one animator stands in one layer of its definition.</summary>
internal sealed class AnimatorLayerRun
{
    private readonly Animator m_animator;
    private readonly AnimatorLayer m_layer;
    private readonly ClipState[] m_clips;
    private int m_start;
    /// <summary>
    /// -1 while no state holds, also during the Exited listeners.
    /// </summary>
    private int m_current = -1;
    private int m_changes;

    public AnimatorLayerRun(Animator animator, AnimatorLayer layer)
    {
        m_animator = animator;
        m_layer = layer;
        m_clips = [.. layer.States.Select(state => new ClipState(state.Clip ?? Clip.Empty, animator.Object) { Speed = state.Speed })];
    }

    public string State => m_current < 0 ? "" : m_layer.States[m_current].Name;

    public float NormalisedTime => m_current < 0 ? 0 : m_clips[m_current].NormalisedTime;

    public bool IsAtEnd { get; private set; }

    public bool Play(string state)
    {
        int index = Array.FindIndex(m_layer.States, item => item.Name == state);
        if (index < 0)
        {
            return false;
        }

        if (m_animator.IsActiveAndEnabled)
        {
            Enter(index, 0);
        }
        else
        {
            m_start = index;
        }

        return true;
    }

    public void Start()
    {
        // A listener of another layer may have put this one into a state already.
        if (m_current < 0)
        {
            Enter(m_start, 0);
        }
    }

    public void Stop()
    {
        // Reset before Leave, so that a state which an Exited listener plays while the animator is
        // off is kept for the next Start.
        m_start = 0;
        Leave();
    }

    /// <summary>True when the state's clip has just ended.</summary>
    public bool Advance(float seconds)
    {
        if (m_current < 0 || IsAtEnd || !m_clips[m_current].Advance(seconds, m_animator.Events, m_animator))
        {
            return false;
        }

        IsAtEnd = true;
        return true;
    }

    /// <summary>Takes the first open way and gives the trigger that it used.</summary>
    public string? TakeTransition()
    {
        foreach (AnimatorTransition transition in m_layer.Transitions)
        {
            if (IsOpen(transition))
            {
                Enter(Array.FindIndex(m_layer.States, state => state.Name == transition.To), transition.Fade);
                return transition.Trigger;
            }
        }

        return null;
    }

    /// <summary>
    /// Without From and trigger, a way to the current state stays shut, or it would restart that
    /// state again and again.
    /// </summary>
    private bool IsOpen(AnimatorTransition transition) =>
        (transition.From is null ? transition.Trigger is not null || transition.To != State : transition.From == State)
        && (!transition.AtEnd || IsAtEnd)
        && (transition.Trigger is null || m_animator.IsTriggered(transition.Trigger))
        && (transition.When is null || transition.When(m_animator));

    private void Enter(int index, float fade)
    {
        // Leave adds exactly one. From 4 this expects 5; a listener that plays another state makes
        // it 6, and this call gives up.
        int changes = m_changes + 1;
        Leave();
        if (changes != m_changes || !m_animator.IsActiveAndEnabled)
        {
            // The listener of the old state's end has chosen another way.
            return;
        }

        m_current = index;
        m_clips[index].Begin(fade);
        m_animator.Entered.Raise(State, m_animator);
    }

    private void Leave()
    {
        // Counted even when no state holds, since a Play from within an Exited listener finds
        // m_current at -1.
        m_changes++;
        IsAtEnd = false;
        if (m_current < 0)
        {
            return;
        }

        string left = State;
        m_clips[m_current].End();
        m_current = -1;
        m_animator.Exited.Raise(left, m_animator);
    }
}
