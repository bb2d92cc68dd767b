/*
 * Follows a press from frame to frame and raises one of two events once it has gone far enough
 * sideways. OnFrame starts measuring at the press, then hands each position to PerformSwipe, which
 * waits, measures afresh or ends the swipe. Nothing is tracked unless both events have a
 * subscriber.
 */
using System.Numerics;

namespace BrakmorTolvin.Game;

/// <summary>Watches the pointer for quick sideways swipes.</summary>
public sealed class SwipeController : Singleton<SwipeController>
{
    private const float LeastShareOfScreen = .2f;
    private const float LeastPixels = 32;
    private const float MostSeconds = 3;
    private const float MostSteepness = .75f;

    private Vector2 m_initialTouchPos;
    private double m_initialTime;
    private bool m_doSwipe;

    /// <summary>The finger went to the right.</summary>
    public event Action? ShiftLeft;

    /// <summary>The finger went to the left.</summary>
    public event Action? ShiftRight;

    /// <summary>Off while something lies over the game.</summary>
    public static bool GlobalSwipeEnabled { get; set; } = true;

    protected override void OnFrame()
    {
        if (ShiftLeft is null || ShiftRight is null || !GlobalSwipeEnabled)
        {
            // Drops a swipe under way; the next one needs a new press.
            m_doSwipe = false;
        }
        else if (Pointer.WasPressed)
        {
            m_doSwipe = true;
            Restart(Pointer.PressPosition);
        }
        else if (m_doSwipe && (Pointer.IsDown || Pointer.WasReleased))
        {
            PerformSwipe(Pointer.Position);
        }
    }

    private void PerformSwipe(Vector2 position)
    {
        Vector2 way = position - m_initialTouchPos;
        float across = MathF.Abs(way.X);
        if (Time.SinceStart - m_initialTime > MostSeconds)
        {
            // Measures afresh from here, so a finger that rested for long can still swipe.
            Restart(position);
        }
        else if (across <= MathF.Max(Screen.Size.X * LeastShareOfScreen, LeastPixels))
        {
            // Too short yet: a screen 1000 wide needs more than 200. A release here ends the try.
            m_doSwipe = Pointer.IsDown;
        }
        else if (MathF.Abs(way.Y) > across * MostSteepness)
        {
            // Too steep: 100 across allows 75 up or down.
            Restart(position);
        }
        else
        {
            m_doSwipe = false;
            Pointer.CancelClick();
            (way.X > 0 ? ShiftLeft : ShiftRight)?.Invoke();
        }
    }

    private void Restart(Vector2 position)
    {
        m_initialTouchPos = position;
        m_initialTime = Time.SinceStart;
    }
}
