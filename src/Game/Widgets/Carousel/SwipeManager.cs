using System.Numerics;

namespace BrakmorTolvin.Game;

/// <summary>
/// A simpler way to swipe, which looks only at where a press began and ended. Here the content goes the way of the arrows: a finger to the
/// left shifts left. The game itself doesn't use it.
/// </summary>
public sealed class SwipeManager : SingletonInstance<SwipeManager>
{
    /// <summary>In pixels.</summary>
    public float minSwipeLength { get; set; } = 50;

    public Action? ShiftLeft { get; set; }

    public Action? ShiftRight { get; set; }

    protected override void OnFrame()
    {
        if (!Pointer.WasReleased)
        {
            return;
        }

        Vector2 currentSwipe = Pointer.Position - Pointer.PressPosition;
        if (currentSwipe.Length() >= minSwipeLength && MathF.Abs(currentSwipe.X) > MathF.Abs(currentSwipe.Y))
        {
            (currentSwipe.X < 0 ? ShiftLeft : ShiftRight)?.Invoke();
        }
    }
}
