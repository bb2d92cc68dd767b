namespace BrakmorTolvin.Art;

/// <summary>The raccoon's tail: a fat curve with dark rings.</summary>
internal static class RaccoonTail
{
    private const string Middle = "M0 4 C60 26 122 4 118 -56 C116 -92 92 -104 96 -140";

    public static readonly Picture Picture = Recipes.Picture("raccoon.tail", new(-30, -175, 170, 50), Paint, 1.4f);

    private static void Paint(Brush brush)
    {
        Shape tail = Bushy();
        brush.Solid(tail, Raccoon.Fur, 0);
        brush.Inside(tail, () => PaintRings(brush));
        brush.Reshade(tail, 9);
        brush.Line(tail, Dark(Raccoon.Fur, .62f), 3.2f);
    }

    private static Shape Bushy()
    {
        using var measure = new SKPathMeasure(((Shape)Middle).Path);
        using var balls = new SKPathBuilder { FillType = SKPathFillType.Winding };
        for (int i = 0; i <= 40; i++)
        {
            float along = i / 40f;
            SKPoint point = measure.GetPosition(measure.Length * along);
            balls.AddCircle(point.X, point.Y, 11 + 21 * MathF.Sin(MathF.Pow(along, .8f) * 2.75f), SKPathDirection.Clockwise);
        }
        using SKPath tail = balls.Detach();
        return tail.Simplify();
    }

    private static void PaintRings(Brush brush)
    {
        // The last ring runs on past the tip, or its straight end would show.
        using var measure = new SKPathMeasure(((Shape)(Middle + " L104 -190")).Path);
        using var paint = new SKPaint { IsAntialias = true, Color = Skia(Raccoon.DarkFur), Style = SKPaintStyle.Stroke, StrokeWidth = 84 };
        foreach (var (start, length) in (ReadOnlySpan<(float, float)>)[(.1f, .085f), (.27f, .085f), (.44f, .085f), (.61f, .085f), (.79f, .21f)])
        {
            using SKPath? ring = measure.GetSegment(measure.Length * start, measure.Length * (start + length), true);
            brush.Canvas.DrawPath(ring, paint);
        }
    }
}
