namespace BrakmorTolvin.Art;

/// <summary>What contents lie on: raised cards, sunk wells, and edges that mark them.</summary>
public static class Panels
{
    /// <summary>A sheet with a lower lip. Cards inside a window throw no shadow.</summary>
    public static Plate Card(uint colour, float radius = Theme.Radius.Card, float lip = 5, bool throwsShadow = false) =>
        Plate.Of($"card.{colour:x}.{radius}.{lip}.{throwsShadow}", radius + lip + 4, throwsShadow ? new(16, 10, 16, 26) : new(2, 2, 2, 2),
            (brush, width, height) =>
        {
            Shape body = Block(0, 0, width, height, radius);
            Shape face = Block(0, 0, width, height - lip, radius);
            if (throwsShadow)
            {
                brush.Shadow(body, 8, 7, .42f);
            }
            brush.Flat(body, Dark(colour, .5f));
            brush.Fade(face, 0, height - lip, Light(colour, .16f), colour);
            brush.Inside(face, () => brush.At(0, 2.2f, () => brush.Line(face, White, 3, .5f)));
            brush.Line(body, Dark(colour, .78f), 2.4f);
        });

    /// <summary>Sunk into its card: details, and what is not open.</summary>
    public static Plate Well(uint colour, float radius = Theme.Radius.Card) =>
        Plate.Of($"well.{colour:x}.{radius}", radius + 6, new(2, 2, 2, 2), (brush, width, height) =>
            PaintWell(brush, Block(0, 0, width, height, radius), colour));

    /// <summary>A golden line around a card that is ready, or a button that the player shall press.</summary>
    public static Plate GoldenEdge(float radius = Theme.Radius.Card) =>
        Plate.Of($"goldenedge.{radius}", radius + 6, new(6, 6, 6, 6), (brush, width, height) =>
    {
        Shape edge = Block(0, 0, width, height, radius);
        brush.Line(edge, 0xB5650A, 7);
        brush.Line(edge, Theme.ReadyEdge, 4.4f);
        brush.Line(edge, 0xFFF6C8, 1.2f, .8f);
    });

    /// <summary>The dashed line in a card that waits. Dashes don't stretch, so it is painted for one size.</summary>
    public static Picture DashedEdge(float width, float height) =>
        Recipes.Picture($"dashes.{width}.{height}", new(0, 0, width, height), brush =>
    {
        using var dashes = SKPathEffect.CreateDash([14, 12], 0);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = Skia(0x9A86A8),
            Style = SKPaintStyle.Stroke,
            StrokeWidth = 3,
            StrokeCap = SKStrokeCap.Round,
            PathEffect = dashes
        };
        brush.Canvas.DrawPath(Block(2, 2, width - 4, height - 4, 16).Path, paint);
    });

    internal static void PaintWell(Brush brush, Shape shape, uint colour)
    {
        brush.Flat(shape, colour);
        brush.Inside(shape, () => brush.At(0, 2, () => brush.SoftLine(shape, 0x140620, 5, 2, .5f)));
        brush.Line(shape, White, 1.2f, .22f);
    }
}
