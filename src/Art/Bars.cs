namespace BrakmorTolvin.Art;

/// <summary>Progress bars: a sunk trough, and a full bar of which the reached share is shown.</summary>
public static class Bars
{
    /// <summary>The trough; its top left corner is at 0, 0.</summary>
    public static Picture Trough(float width, float height, uint colour = 0x3A2750) => Recipes.Picture($"bar.trough.{width}.{height}.{colour:x}", new(-4, -4, width + 4, height + 4), brush =>
    {
        Shape trough = Block(0, 0, width, height, height / 2);
        brush.Flat(trough, colour);
        brush.Inside(trough, () => brush.At(0, 2, () => brush.SoftLine(trough, 0x140620, 5, 2, .5f)));
        brush.Line(trough, White, 1.2f, .22f);
    });

    /// <summary>A full bar that fits into a trough of this size when placed at the inset.</summary>
    public static Picture Filling(float width, float height, uint colour)
    {
        float inset = Inset(height);
        float innerWidth = width - inset * 2;
        float innerHeight = height - inset * 2;
        return Recipes.Picture($"bar.filling.{width}.{height}.{colour:x}", new(0, 0, innerWidth, innerHeight), brush => brush.Inside(Block(0, 0, innerWidth, innerHeight, innerHeight / 2), () =>
        {
            brush.Fade(Block(0, 0, innerWidth, innerHeight, 0), 0, height, Light(colour, .35f), colour, Dark(colour, .18f));
            if (IsTall(height))
            {
                PaintStripes(brush, innerWidth, innerHeight);
            }
            brush.Flat(Block(3, 2, innerWidth - 6, innerHeight * .34f, height * .2f), White, .36f);
        }));
    }

    public static float Inset(float height) => IsTall(height) ? 3 : 2;

    private static bool IsTall(float height) => height > 20;

    private static void PaintStripes(Brush brush, float width, float height)
    {
        for (float x = 0; x < width + 22; x += 22)
        {
            brush.Flat(Quad(x - 6, height, x + 6, height, x + 20, 0, x + 8, 0), White, .09f);
        }
    }
}
