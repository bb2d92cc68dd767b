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

    [NotStored]
    private Box m_shown;

    /// <summary>What stays bright, wherever it goes; nothing when there is none.</summary>
    [field: NotStored]
    public SceneObject? Target { get; set; }

    /// <summary>Above, below, left and right of the target.</summary>
    public CanvasRect[] Shades { get; set; } = [];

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
        Place(Shades[0], all with { Bottom = target.Top });
        Place(Shades[1], all with { Top = target.Bottom });
        Place(Shades[2], new Box(all.Left, target.Top, target.Left, target.Bottom));
        Place(Shades[3], new Box(target.Right, target.Top, all.Right, target.Bottom));
        Place(Frame, target);

        // From the right, unless the window ends there. What fills the window is touched within.
        float side = target.Right + HandReach * 2 < all.Right || target.Left - HandReach * 2 < all.Left ? 1 : -1;
        float x = MathF.Min((side > 0 ? target.Right : target.Left) + HandReach * side, all.Right - HandReach * 2);
        Hand.Rect!.Place(x - all.Left, target.Centre.Y - all.Top, 0, 0);
        Hand.Scale = new Vector2(side, 1);
        Hand.Angle = QuarterTurn * side;

        void Place(CanvasRect rect, Box box) => rect.Place(box.Left - all.Left, box.Top - all.Top, box.Width, box.Height);
    }

    protected override void OnFrame() => Refresh();

    private bool IsOnTarget(Vector2 point) => HasTarget && Target!.Rect!.Contains(point);
}
