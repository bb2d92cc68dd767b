namespace BrakmorTolvin.Art;

/// <summary>Progress bars: a sunk trough, and a full bar of which a CroppedSprite shows the reached share.</summary>
public static class Bars
{
    private const float StripePitch = 22;

    /// <summary>The trough, lying or standing; thickness is its shorter side.</summary>
    public static Plate Trough(float thickness, uint colour = Theme.Trough) =>
        Plate.Of($"trough.{colour:x}.{thickness}", thickness / 2, new(2, 2, 2, 2), (brush, width, height) =>
        Panels.PaintWell(brush, Block(0, 0, width, height, thickness / 2), colour));

    /// <summary>A full bar for a trough of this size; place it at the inset.</summary>
    public static Picture Filling(float width, float height, uint colour)
    {
        float inset = Inset(height);
        float innerWidth = width - inset * 2;
        float innerHeight = height - inset * 2;
        return Recipes.Picture($"bar.{colour:x}.{width}.{height}", new(0, 0, innerWidth, innerHeight), brush =>
            brush.Inside(Block(0, 0, innerWidth, innerHeight, innerHeight / 2), () =>
        {
            brush.Fade(Block(0, 0, innerWidth, innerHeight, 0), 0, height, Light(colour, .35f), colour, Dark(colour, .18f));
            if (IsThick(height))
            {
                PaintStripes(brush, innerWidth, innerHeight);
            }
            if (!IsThin(height))
            {
                brush.Flat(Block(3, 2, innerWidth - 6, innerHeight * .34f, height * .2f), White, .36f);
            }
        }));
    }

    public static float Inset(float height) => IsThick(height) ? 3 : IsThin(height) ? 1 : 2;

    /// <summary>A light at the end of the filling, around 0, 0.</summary>
    public static Joint Tip(float height) => Lights.Glow(0, 0, height * .7f, height * .62f, White, .55f);

    /// <summary>A bar that fills from the bottom up.</summary>
    public static Picture Column(float width, float height, uint colour)
    {
        float innerWidth = width - Inset(width) * 2;
        float innerHeight = height - Inset(width) * 2;
        return Recipes.Picture($"column.{colour:x}.{width}.{height}", new(0, 0, innerWidth, innerHeight), brush =>
            brush.Inside(Block(0, 0, innerWidth, innerHeight, innerWidth / 2), () =>
        {
            brush.Across(Block(0, 0, innerWidth, innerHeight, 0), 0, innerWidth, Light(colour, .35f), Dark(colour, .12f));
            brush.Flat(Block(2, 3, innerWidth * .34f, innerHeight - 6, width * .2f), White, .36f);
        }));
    }

    private static bool IsThick(float height) => height > 20;

    private static bool IsThin(float height) => height < 9;

    private static void PaintStripes(Brush brush, float width, float height)
    {
        for (float x = 0; x < width + StripePitch; x += StripePitch)
        {
            brush.Flat(Quad(x - 6, height, x + 6, height, x + 20, 0, x + 8, 0), White, .09f);
        }
    }
}
