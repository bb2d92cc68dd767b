using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>Stretches a picture over the object's rectangle and leaves its borders as wide as they were drawn.</summary>
public class NineSlice : Component, IVisual, IColoured
{
    public Picture? Picture { get; set; }

    /// <summary>The widths of the four borders, in design units.</summary>
    public Box Border { get; set; }

    /// <summary>How far the picture reaches beyond the rectangle at each side, for shadows and ornaments.</summary>
    public Box Overhang { get; set; }

    public Colour Colour { get; set; } = Colour.White;

    /// <summary>False for a frame that shows what is behind it.</summary>
    public bool FillCenter { get; set; } = true;

    /// <summary>What the picture is drawn over.</summary>
    protected virtual Box Area => Object.Rect?.Box ?? default;

    public void Draw(DrawList list)
    {
        Matrix3x2 world = Object.World;
        Box area = Area;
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
        Box used = FitBorders(area.Size);
        Span<float> columnsFrom = stackalloc float[4];
        Span<float> columnsTo = stackalloc float[4];
        Span<float> rowsFrom = stackalloc float[4];
        Span<float> rowsTo = stackalloc float[4];
        bool isUpright = world.M12 == 0 && world.M21 == 0;
        Cut(baked.Area.Left, baked.Area.Right, bounds.Left, bounds.Right, (Border.Left, Border.Right),
            (used.Left, used.Right), area.Left, area.Right, isUpright ? world.M11 : 0, world.M31, columnsFrom, columnsTo);
        Cut(baked.Area.Top, baked.Area.Bottom, bounds.Top, bounds.Bottom, (Border.Top, Border.Bottom),
            (used.Top, used.Bottom), area.Top, area.Bottom, isUpright ? world.M22 : 0, world.M32, rowsFrom, rowsTo);

        BeginCells(new Box(columnsTo[0], rowsTo[0], columnsTo[3], rowsTo[3]));
        for (int row = 0; row < 3; row++)
        {
            for (int column = 0; column < 3; column++)
            {
                var to = new Box(columnsTo[column], rowsTo[row], columnsTo[column + 1], rowsTo[row + 1]);
                var share = new Box(columnsFrom[column], rowsFrom[row], columnsFrom[column + 1], rowsFrom[row + 1]);
                if (!to.IsEmpty && (row != 1 || column != 1 || FillCenter))
                {
                    AddCell(list, baked.Region!, to, share, world);
                }
            }
        }
    }

    /// <summary>The widths that the borders get; where there is too little room for them they share it.</summary>
    protected virtual Box FitBorders(Vector2 size)
    {
        float across = Share(size.X, Border.Left + Border.Right);
        float down = Share(size.Y, Border.Top + Border.Bottom);
        return new Box(Border.Left * across, Border.Top * down, Border.Right * across, Border.Bottom * down);

        static float Share(float room, float wanted) => wanted > room && wanted > 0 ? room / wanted : 1;
    }

    /// <param name="whole">The box around all cells that follow.</param>
    protected virtual void BeginCells(in Box whole) { }

    protected virtual void AddCell(DrawList list, Region region, in Box cell, in Box share, in Matrix3x2 world) =>
        list.Add(region, cell, share, world, Colour);

    /// <summary>
    /// Finds the four cuts along one axis: as shares of the painted extent, and where they come to lie in the object. Edges of an
    /// upright rectangle are moved to whole pixels.
    /// </summary>
    private static void Cut(
        float paintedStart, float paintedEnd, float start, float end, (float Start, float End) border, (float Start, float End) used,
        float areaStart, float areaEnd, float scale, float shift, Span<float> from, Span<float> to)
    {
        float extent = paintedEnd - paintedStart;
        float first = start + border.Start - paintedStart;
        float last = paintedEnd - end + border.End;
        from[0] = 0;
        from[1] = first / extent;
        from[2] = 1 - last / extent;
        from[3] = 1;

        to[0] = ToPixel(areaStart - (start - paintedStart), scale, shift);
        to[3] = ToPixel(areaEnd + (paintedEnd - end), scale, shift);
        to[1] = to[0] + first - border.Start + used.Start;
        to[2] = to[3] - last + border.End - used.End;
    }

    private static float ToPixel(float value, float scale, float shift) =>
        scale == 0 ? value : (MathF.Round(value * scale + shift) - shift) / scale;
}
