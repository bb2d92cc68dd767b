/*
 * Counts down unscaled time while the button stays pressed and clicks it whenever the wait runs
 * out.
 */
namespace BrakmorTolvin.Game;

/// <summary>Clicks its button again and again while it is held.</summary>
public sealed class HoldToRepeat : Component
{
    private const float SecondsUntilFirst = .45f;
    private const float SecondsBetween = .1f;

    private float m_wait;

    public QVButton Button { get; set; } = null!;

    protected override void OnFrame()
    {
        if (Button.CurrentState != SelectionState.Pressed)
        {
            // Refilled in each frame without a press, so a new hold waits the full .45 s again.
            m_wait = SecondsUntilFirst;
            return;
        }

        m_wait -= Time.UnscaledDelta;
        if (m_wait <= 0)
        {
            m_wait = SecondsBetween;
            Pointer.CancelClick();
            Button.OnPointerClick();
        }
    }
}
