using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>An upright rectangle; y grows downwards.</summary>
public readonly record struct Box(float Left, float Top, float Right, float Bottom)
{
    public float Width => Right - Left;

    public float Height => Bottom - Top;

    public Vector2 Size => new(Width, Height);

    public Vector2 Centre => new((Left + Right) / 2, (Top + Bottom) / 2);

    public bool IsEmpty => Right <= Left || Bottom <= Top;

    public static Box Of(Vector2 corner, Vector2 size) => new(corner.X, corner.Y, corner.X + size.X, corner.Y + size.Y);

    public bool Contains(Vector2 point) => point.X >= Left && point.X < Right && point.Y >= Top && point.Y < Bottom;

    public bool Overlaps(in Box other) => Left < other.Right && other.Left < Right && Top < other.Bottom && other.Top < Bottom;

    public Box Intersect(in Box other) =>
        new(MathF.Max(Left, other.Left), MathF.Max(Top, other.Top), MathF.Min(Right, other.Right), MathF.Min(Bottom, other.Bottom));

    /// <summary>The smallest box around this one and another.</summary>
    public Box Around(in Box other) =>
        new(MathF.Min(Left, other.Left), MathF.Min(Top, other.Top), MathF.Max(Right, other.Right), MathF.Max(Bottom, other.Bottom));

    /// <summary>With edges between two pixels.</summary>
    public Box Rounded() => new(MathF.Round(Left), MathF.Round(Top), MathF.Round(Right), MathF.Round(Bottom));

    /// <summary>
    /// The pixels that a graphics card fills in the window: those whose centres lie within. Of centres right on an edge it takes those at
    /// the left and at the bottom.
    /// </summary>
    internal Box Filled()
    {
        return new Box(MathF.Ceiling(Snap(Left) - 0.5f), MathF.Floor(Snap(Top) + 0.5f),
            MathF.Ceiling(Snap(Right) - 0.5f), MathF.Floor(Snap(Bottom) + 0.5f));

        // Cards count in steps of this size.
        static float Snap(float edge) => MathF.Round(edge * 256) / 256;
    }

    public Box Moved(Vector2 by) => new(Left + by.X, Top + by.Y, Right + by.X, Bottom + by.Y);

    public Box Scaled(float by) => new(Left * by, Top * by, Right * by, Bottom * by);

    /// <summary>A part, given in fractions of the width and height.</summary>
    public Box Part(in Box share) =>
        new(Left + Width * share.Left, Top + Height * share.Top, Left + Width * share.Right, Top + Height * share.Bottom);

    /// <summary>Larger by a margin at every side.</summary>
    public Box Grown(float margin) => new(Left - margin, Top - margin, Right + margin, Bottom + margin);

    /// <summary>The smallest upright box around this one after a transformation.</summary>
    public Box Transformed(in Matrix3x2 matrix)
    {
        var centre = Vector2.Transform(Centre, matrix);
        float halfWidth = (MathF.Abs(matrix.M11) * Width + MathF.Abs(matrix.M21) * Height) / 2;
        float halfHeight = (MathF.Abs(matrix.M12) * Width + MathF.Abs(matrix.M22) * Height) / 2;
        return new Box(centre.X - halfWidth, centre.Y - halfHeight, centre.X + halfWidth, centre.Y + halfHeight);
    }
}
