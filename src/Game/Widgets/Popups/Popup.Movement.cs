/*
 * Runs the popup's movements one at a time. Begin blocks input, tells the listener and plays the
 * animation; the callback from ListenFor, or Begin itself when nothing plays, calls Complete,
 * which unblocks input and raises the event for that movement.
 */
namespace BrakmorTolvin.Game;

public sealed partial class Popup
{
    // A popup called back on its way out comes from wherever it was.
    private const float ReopenFade = .1f;

    private Movement m_movement;

    private bool m_isStarting;

    private bool m_isBlocking;

    private enum Movement
    {
        None,
        Enter,
        Reopen,
        Exit,
    }

    private void Begin(Movement movement, Action? started, string animation)
    {
        m_movement = movement;
        m_isBlocking = true;
        Controller?.BlockInput();
        // Even if the listener throws, the movement still plays or completes, so input doesn't
        // stay blocked.
        try
        {
            started?.Invoke();
        }
        finally
        {
            // A listener may have opened or closed the popup itself.
            if (m_movement == movement && !Play(animation))
            {
                Complete();
            }
        }
    }

    private bool Play(string animation)
    {
        if (animation.Length == 0)
        {
            return false;
        }

        // What is cut short now reports its end as well.
        m_isStarting = true;
        Animation?.Stop();
        // The Animation is asked only when there is no Animator; with neither, the result is false
        // and Begin completes at once.
        bool plays = Animator?.Play(animation) ?? Animation?.CrossFade(animation, m_movement == Movement.Reopen ? ReopenFade : 0) ?? false;
        m_isStarting = false;
        return plays;
    }

    private void ListenFor(string animation, Movement movement)
    {
        if (animation.Length > 0)
        {
            (Animator?.Exited ?? Animation?.Finished)?.Add(animation, () =>
            {
                // Ignores the end of an animation that belongs to another movement, or that Play
                // is just cutting short.
                if (m_movement == movement && !m_isStarting)
                {
                    Complete();
                }
            });
        }
    }

    /// <summary>Brings the running movement, if any, to its end.</summary>
    private void Complete()
    {
        // Kept before End clears it. The events come last, so a listener that begins a new
        // movement doesn't have it wiped out here.
        Movement movement = m_movement;
        End();
        if (movement is Movement.Enter or Movement.Reopen)
        {
            Freeze();
            AllowSwipes();
        }

        switch (movement)
        {
            case Movement.Enter:
                OnEnterAnimationEnd?.Invoke();
                break;
            case Movement.Reopen:
                OnReopenAnimationEnd?.Invoke();
                break;
            case Movement.Exit:
                m_isOpen = false;
                Object.Active = false;
                OnExitAnimationEnd?.Invoke();
                break;
        }
    }

    private void End()
    {
        m_movement = Movement.None;
        if (m_isBlocking)
        {
            m_isBlocking = false;
            Controller?.UnblockInput();
        }
    }
}
