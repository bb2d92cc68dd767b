/*
 * Builds the tail from one centre line, Middle, which serves both the outline and the rings. Bushy
 * strings circles along it and merges them, and PaintRings strokes pieces of it across the fur.
 */
namespace BrakmorTolvin.Art;

/// <summary>The raccoon's tail: a fat curve with dark rings.</summary>
internal static class RaccoonTail
{
    private const string Middle = "M0 4 C60 26 122 4 118 -56 C116 -92 92 -104 96 -140";

    public static Picture Picture(RaccoonStage stage) =>
        Recipes.Picture($"raccoon.tail.{stage.Resets}", new(-30, -175, 170, 50), brush => Paint(brush, stage), 1.4f);

    private static void Paint(Brush brush, RaccoonStage stage)
    {
        Shape tail = Bushy();
        brush.Solid(tail, stage.Fur, 0);
        brush.Inside(tail, () => PaintRings(brush, stage));
        // The flat rings cover the first fill, so this follows them and takes in fur and rings
        // together.
        brush.Reshade(tail, 9);
        brush.Line(tail, Dark(stage.Fur, .62f), 3.2f);
    }

    private static Shape Bushy()
    {
        using var measure = new SKPathMeasure(((Shape)Middle).Path);
        // Winding fill and one direction for the circles keep overlaps filled; with even-odd they
        // would cancel out into holes.
        using var balls = new SKPathBuilder { FillType = SKPathFillType.Winding };
        for (int i = 0; i <= 40; i++)
        {
            float along = i / 40f;
            SKPoint point = measure.GetPosition(measure.Length * along);
            // The radius is 11 at the root, about 32 halfway and about 19 at the tip.
            balls.AddCircle(point.X, point.Y, 11 + 21 * MathF.Sin(MathF.Pow(along, .8f) * 2.75f), SKPathDirection.Clockwise);
        }
        using SKPath tail = balls.Detach();
        return tail.Simplify();
    }

    private static void PaintRings(Brush brush, RaccoonStage stage)
    {
        // The last ring runs on past the tip, or its straight end would show.
        using var measure = new SKPathMeasure(((Shape)(Middle + " L104 -190")).Path);
        // At 84 wide the stroke reaches 42 to either side, more than the largest radius, and the
        // clip set in Paint trims it to the tail.
        using var paint = new SKPaint { IsAntialias = true, Color = Skia(stage.DarkFur), Style = SKPaintStyle.Stroke, StrokeWidth = 84 };
        foreach ((float start, float length) in (ReadOnlySpan<(float, float)>)[(.1f, .085f), (.27f, .085f), (.44f, .085f), (.61f, .085f),
            (.79f, .21f)])
        {
            using SKPath? ring = measure.GetSegment(measure.Length * start, measure.Length * (start + length), true);
            brush.Canvas.DrawPath(ring, paint);
        }
    }
}
