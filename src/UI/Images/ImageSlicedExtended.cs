using System.Numerics;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>A sliced image whose middle can keep its own size, so that the borders take all the room there is.</summary>
public sealed class ImageSlicedExtended : AImageSliced
{
    /// <summary>How the picture fills the rectangle.</summary>
    public enum Type
    {
        Simple,
        Sliced,
    }

    /// <summary>The axes along which the middle keeps its size.</summary>
    [Flags]
    public enum SlicedKeepCenterSize
    {
        None = 0,
        KeepHorizontal = 1,
        KeepVertical = 2,
    }

    public Type ImageType { get; set; } = Type.Sliced;

    /// <summary>For simple images: shows the picture as large as fits without pulling it out of shape.</summary>
    public bool PreserveAspect { get; set; }

    public SlicedKeepCenterSize KeepCenterSize { get; set; }

    /// <summary>The share of the free room that goes to the left border.</summary>
    public float KeepCenterPositionX { get; set; } = 0.5f;

    /// <summary>The same for the bottom border.</summary>
    public float KeepCenterPositionY { get; set; } = 0.5f;

    public override float PreferredWidth => ImageType == Type.Simple ? Picture?.Bounds.Width ?? 0 : base.PreferredWidth;

    public override float PreferredHeight => ImageType == Type.Simple ? Picture?.Bounds.Height ?? 0 : base.PreferredHeight;

    protected override Box Area
    {
        get
        {
            Box area = base.Area;
            if (ImageType != Type.Simple || !PreserveAspect || Picture is null || area.IsEmpty)
            {
                return area;
            }

            Vector2 size = Picture.Bounds.Size;
            size *= MathF.Min(area.Width / size.X, area.Height / size.Y);
            Vector2 corner = new Vector2(area.Left, area.Top) + (area.Size - size) * Object.Rect!.Pivot;
            return Box.Of(corner, size);
        }
    }

    /// <summary>Makes the rectangle as large as the picture.</summary>
    public void SetNativeSize()
    {
        if (Picture is not null)
        {
            Object.Rect!.AnchorMax = Object.Rect.AnchorMin;
            Object.Rect.SizeDelta = Picture.Bounds.Size;
        }
    }

    protected override Box FitBorders(Vector2 size)
    {
        Box borders = base.FitBorders(size);
        if (ImageType == Type.Simple || Picture is null)
        {
            // Sliced in proportion, the picture looks whole.
            Vector2 scale = size / (Picture?.Bounds.Size ?? size);
            return new Box(Border.Left * scale.X, Border.Top * scale.Y, Border.Right * scale.X, Border.Bottom * scale.Y);
        }

        if (KeepCenterSize.HasFlag(SlicedKeepCenterSize.KeepHorizontal))
        {
            float free = size.X - (Picture.Bounds.Width - Border.Left - Border.Right);
            borders = borders with { Left = free * KeepCenterPositionX, Right = free * (1 - KeepCenterPositionX) };
        }

        if (KeepCenterSize.HasFlag(SlicedKeepCenterSize.KeepVertical))
        {
            float free = size.Y - (Picture.Bounds.Height - Border.Top - Border.Bottom);
            borders = borders with { Top = free * (1 - KeepCenterPositionY), Bottom = free * KeepCenterPositionY };
        }

        return borders;
    }
}
