namespace BrakmorTolvin.Art;

/// <summary>Small round-ended plates for numbers, names and marks.</summary>
public static class Pills
{
    public static Plate Pill(uint colour, float height) =>
        Plate.Wide($"pill.{colour:x}.{height}", MathF.Min(height / 2, 22), height, new(8, 6, 8, 12), (brush, width, _) =>
    {
        Shape body = Block(0, 0, width, height, MathF.Min(height / 2, 22));
        brush.Shadow(body, 4, 4, .35f);
        brush.Fade(body, 0, height, Light(colour, .12f), colour, Dark(colour, .25f));
        brush.Inside(body, () => brush.At(0, 1.6f, () => brush.Line(body, White, 2.4f, .32f)));
        brush.Line(body, 0x180A2C, 2.4f);
    });

    /// <summary>Holds the number of new things on a button's corner; 27 high.</summary>
    public static Plate Badge { get; } = Plate.Wide("badge", 13, 27, new(3, 3, 3, 6), (brush, width, height) =>
    {
        Shape body = Block(0, 0, width, height, height / 2);
        brush.Shadow(body, 2, 1.5f, .35f);
        brush.Solid(body, Theme.Red, 2.4f, .8f);
    });

    /// <summary>A green disc with a tick.</summary>
    public static Picture Done(float radius) =>
        Recipes.Picture($"done.{radius}", new(-radius - 4, -radius - 4, radius + 4, radius + 7), brush =>
    {
        brush.Shadow(Circle(0, 0, radius), 3, 2, .4f);
        brush.Solid(Circle(0, 0, radius), Theme.Green, 2.6f, .9f);
        Icons.PaintAt(brush, Icon.Check, 0, 0, radius * 1.5f / 64);
    });

    /// <summary>One of several steps in a row.</summary>
    public static Picture Step(uint colour) =>
        Recipes.Picture($"step.{colour:x}", new(-12, -12, 12, 12), brush => brush.Solid(Circle(0, 0, 9), colour, 2.2f, .7f, .3f));
}
