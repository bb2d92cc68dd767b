/*
 * Runs a short light show on a fixed-step timer. DoLightShow checks the objects, shows the parent
 * and starts the count. From then on OnFixedStep calls BlinkLights whenever blinkTimer has passed,
 * and EndLightShow once totalBlinks is reached.
 */
namespace BrakmorTolvin.Game;

/// <summary>Lets two groups of lights on the top bar blink by turns for a moment. The game itself doesn't use it.</summary>
public sealed class TolvinTopBarLights : SingletonInstance<TolvinTopBarLights>
{
    private float m_currentTimer;
    private int m_currentBlinks;
    private bool m_isShowing;

    public SceneObject? lightGroupObject { get; set; }

    public SceneObject? firstGroup { get; set; }

    public SceneObject? secondGroup { get; set; }

    public int totalBlinks { get; set; } = 3;

    /// <summary>Seconds between two blinks.</summary>
    public float blinkTimer { get; set; } = .5f;

    public void DoLightShow()
    {
        // A call during a running show changes nothing, so it can't restart the count.
        if (m_isShowing || lightGroupObject is null || firstGroup is null || secondGroup is null)
        {
            return;
        }

        lightGroupObject.Active = firstGroup.Active = true;
        secondGroup.Active = false;
        (m_currentTimer, m_currentBlinks, m_isShowing) = (0, 1, true);
    }

    public void BlinkLights()
    {
        secondGroup!.Active = !secondGroup.Active;
        m_currentBlinks++;
    }

    public void EndLightShow()
    {
        lightGroupObject!.Active = false;
        m_isShowing = false;
    }

    protected override void OnFixedStep()
    {
        if (!m_isShowing)
        {
            return;
        }

        m_currentTimer += Time.FixedDelta;
        if (m_currentTimer < blinkTimer)
        {
            return;
        }

        // The start counts as the first blink: with 3 blinks of .5 seconds, the steps near .5 and
        // 1 second blink, and the one near 1.5 ends the show.
        if (m_currentBlinks < totalBlinks)
        {
            m_currentTimer = 0;
            BlinkLights();
        }
        else
        {
            EndLightShow();
        }
    }
}
