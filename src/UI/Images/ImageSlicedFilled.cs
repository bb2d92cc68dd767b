using System.Numerics;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>
/// A sliced image that shows a share of itself, as for a bar whose ends keep their shape while it fills. The game itself doesn't use it:
/// its bars are <c>ProgressBar</c>.
/// </summary>
public sealed class ImageSlicedFilled : AImageSliced
{
    private const float LeastAmount = 0.001f;

    [NotStored]
    private Box m_filled;

    /// <summary>Where the bar grows to.</summary>
    public enum FillDirection
    {
        Right,
        Left,
        Up,
        Down,
    }

    public FillDirection Direction { get; set; }

    /// <summary>From 0 to 1.</summary>
    public float FillAmount { get; set => field = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1); } = 1;

    protected override bool IsShown(Vector2 share) => CutOff(new Box(0, 0, 1, 1)).Contains(share);

    protected override void BeginCells(in Box whole) => m_filled = FillAmount < LeastAmount ? default : CutOff(whole);

    protected override void AddCell(DrawList list, Region region, in Box cell, in Box share, in Matrix3x2 world)
    {
        Box shown = cell.Intersect(m_filled);
        if (shown.IsEmpty)
        {
            return;
        }

        var part = new Box(
            (shown.Left - cell.Left) / cell.Width, (shown.Top - cell.Top) / cell.Height,
            (shown.Right - cell.Left) / cell.Width, (shown.Bottom - cell.Top) / cell.Height);
        base.AddCell(list, region, shown, share.Part(part), world);
    }

    private Box CutOff(in Box whole) => Direction switch
    {
        FillDirection.Right => whole with { Right = whole.Left + whole.Width * FillAmount },
        FillDirection.Left => whole with { Left = whole.Right - whole.Width * FillAmount },
        FillDirection.Up => whole with { Top = whole.Bottom - whole.Height * FillAmount },
        _ => whole with { Bottom = whole.Top + whole.Height * FillAmount },
    };
}
