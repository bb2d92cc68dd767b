using System.Numerics;

namespace BrakmorTolvin.Game;

/// <summary>
/// Darkens the whole window but for one thing, which can be pressed as if nothing lay over it. A press anywhere else is a click on this.
/// </summary>
public sealed class Spotlight : Button
{
    private const float Margin = 6;

    /// <summary>From the middle of the hand to what it touches.</summary>
    private const float HandReach = 34;

    /// <summary>Lays the hand, which leans already, on its side.</summary>
    private const float QuarterTurn = -62;

    private Box m_shown;

    /// <summary>What stays bright, wherever it goes; nothing when there is none.</summary>
    public SceneObject? Target { get; set; }

    internal ShadeWithHole Shade { get; set; } = null!;

    /// <summary>Around the target.</summary>
    public CanvasRect Frame { get; set; } = null!;

    public SceneObject Hand { get; set; } = null!;

    private bool HasTarget => Target.IsAlive() && Target.ActiveInHierarchy;

    /// <summary>The player has pressed and released the target just now.</summary>
    public bool IsTargetClicked => Pointer.WasReleased && IsOnTarget(Pointer.PressPosition) && IsOnTarget(Pointer.Position);

    public override bool Raycast(Vector2 point) => !IsOnTarget(point);

    public void Refresh()
    {
        Box all = Object.Rect!.Box;
        Box target = HasTarget ? Target!.Rect!.BoxIn(Object).Grown(Margin) : new Box(all.Right, all.Bottom, all.Right, all.Bottom);
        if (target == m_shown)
        {
            return;
        }

        m_shown = target;
        Frame.Object.Active = Hand.Active = HasTarget;
        Box hole = target.Intersect(all);
        Shade.Distances = new Box(hole.Left - all.Left, hole.Top - all.Top, all.Right - hole.Right, all.Bottom - hole.Bottom);
        Frame.Place(target.Left - all.Left, target.Top - all.Top, target.Width, target.Height);

        PlaceHand(target, all);
    }

    protected override void OnFrame() => Refresh();

    /// <summary>It comes from the right, unless the window ends there, and from below to what is as wide as the window.</summary>
    private void PlaceHand(Box target, Box all)
    {
        bool fitsRight = target.Right + HandReach * 2 < all.Right;
        bool fitsLeft = target.Left - HandReach * 2 >= all.Left;
        float side = fitsRight || !fitsLeft ? 1 : -1;
        (float x, float y, float angle) = fitsRight || fitsLeft
            ? ((side > 0 ? target.Right : target.Left) + HandReach * side, target.Centre.Y, QuarterTurn * side)
            : (target.Right - HandReach * 2, target.Bottom + HandReach, 0);
        Hand.Rect!.Place(x - all.Left, y - all.Top, 0, 0);
        Hand.Scale = new Vector2(side, 1);
        Hand.Angle = angle;
    }

    private bool IsOnTarget(Vector2 point) => HasTarget && Target!.Rect!.Contains(point);
}
