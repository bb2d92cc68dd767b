using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>Stretches a picture over the object's rectangle and leaves its borders as wide as they were drawn.</summary>
public sealed class NineSlice : Component, IVisual
{
    public Picture? Picture { get; set; }

    /// <summary>The widths of the four borders, in design units.</summary>
    public Box Border { get; set; }

    /// <summary>How far the picture reaches beyond the rectangle at each side, for shadows and ornaments.</summary>
    public Box Overhang { get; set; }

    public Colour Colour { get; set; } = Colour.White;

    public void Draw(DrawList list)
    {
        Matrix3x2 world = Object.World;
        Box area = Object.Rect?.Box ?? default;
        if (Picture is null || area.IsEmpty)
        {
            return;
        }

        area = new Box(area.Left - Overhang.Left, area.Top - Overhang.Top, area.Right + Overhang.Right, area.Bottom + Overhang.Bottom);
        if (!list.IsVisible(area, world) || Atlas.Find(Picture) is not { } baked)
        {
            return;
        }

        Box bounds = Picture.Bounds;
        Span<float> columnsFrom = stackalloc float[4];
        Span<float> columnsTo = stackalloc float[4];
        Span<float> rowsFrom = stackalloc float[4];
        Span<float> rowsTo = stackalloc float[4];
        bool isUpright = world.M12 == 0 && world.M21 == 0;
        Cut(baked.Area.Left, baked.Area.Right, bounds.Left, bounds.Right, Border.Left, Border.Right, area.Left, area.Right,
            isUpright ? world.M11 : 0, world.M31, columnsFrom, columnsTo);
        Cut(baked.Area.Top, baked.Area.Bottom, bounds.Top, bounds.Bottom, Border.Top, Border.Bottom, area.Top, area.Bottom,
            isUpright ? world.M22 : 0, world.M32, rowsFrom, rowsTo);

        Box uv = baked.Region!.Uv;
        for (int row = 0; row < 3; row++)
        {
            for (int column = 0; column < 3; column++)
            {
                var to = new Box(columnsTo[column], rowsTo[row], columnsTo[column + 1], rowsTo[row + 1]);
                var share = new Box(columnsFrom[column], rowsFrom[row], columnsFrom[column + 1], rowsFrom[row + 1]);
                if (!to.IsEmpty)
                {
                    list.AddQuad(baked.Region, to, uv.Part(share), world, Colour);
                }
            }
        }
    }

    /// <summary>
    /// Finds the four cuts along one axis: as shares of the painted extent, and where they come to lie in the object. Edges of an
    /// upright rectangle are moved to whole pixels.
    /// </summary>
    private static void Cut(
        float paintedStart, float paintedEnd, float start, float end, float borderStart, float borderEnd, float areaStart, float areaEnd,
        float scale, float shift, Span<float> from, Span<float> to)
    {
        float extent = paintedEnd - paintedStart;
        float first = start + borderStart - paintedStart;
        float last = paintedEnd - end + borderEnd;
        from[0] = 0;
        from[1] = first / extent;
        from[2] = 1 - last / extent;
        from[3] = 1;

        to[0] = ToPixel(areaStart - (start - paintedStart), scale, shift);
        to[3] = ToPixel(areaEnd + (paintedEnd - end), scale, shift);
        float narrowing = MathF.Min(1, (to[3] - to[0]) / (first + last));
        to[1] = to[0] + first * narrowing;
        to[2] = to[3] - last * narrowing;
    }

    private static float ToPixel(float value, float scale, float shift) =>
        scale == 0 ? value : (MathF.Round(value * scale + shift) - shift) / scale;
}
