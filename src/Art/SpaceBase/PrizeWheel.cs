namespace BrakmorTolvin.Art;

/// <summary>The little wheel that chooses the reward for a duplicate, around 0, 0.</summary>
public static class PrizeWheel
{
    public const float Radius = 150;

    /// <summary>By turns from the top; a fifth of the wheel each.</summary>
    private static readonly Icon[] s_fields = [Icon.Coin, Icon.Mutant, Icon.Coin, Icon.GoldBars, Icon.Mutant];

    private static readonly uint[] s_colours = [0xFF8A4A, 0x7A5FC0, 0xFF6FB5, 0xFFC52E, 0x3FA0F0];

    public static Picture Disc { get; } = Recipes.Picture("prizewheel.disc", new(-164, -164, 164, 164), static brush =>
    {
        Shape disc = Circle(0, 0, Radius);
        brush.Solid(Circle(0, 0, Radius + 10), Honey, 3.4f, .9f);
        brush.Inside(disc, () =>
        {
            for (int field = 0; field < s_fields.Length; field++)
            {
                brush.At(0, 0, () =>
                {
                    (float sin, float cos) = MathF.SinCos(MathF.PI / s_fields.Length);
                    brush.Solid(Polygon(new(0, 0), new(-sin * 190, -cos * 190), new(sin * 190, -cos * 190)), s_colours[field], 3, .5f, .3f);
                    Icons.PaintAt(brush, s_fields[field], 0, -96, 1.05f);
                }, 1, field * 360f / s_fields.Length);
            }
        });
        brush.Reshade(disc, 8);
        brush.Line(disc, 0x5A2A10, 3);
        brush.Solid(Circle(0, 0, 26), 0xF4F4FF, 3, .9f);
        brush.Solid(Star(0, 0, 15, 7), Honey, 2);
    });

    /// <summary>Shows what was won; its tip is at 0, 0.</summary>
    public static Picture Pointer { get; } = Recipes.Picture("prizewheel.pointer", new(-26, -52, 26, 6), static brush =>
    {
        brush.Shadow("M-20 -46 H20 L0 0Z", 4, 3);
        brush.Solid("M-20 -46 Q0 -54 20 -46 L0 0Z", 0xF0506A, 3, .9f);
    });

    /// <summary>The wheel's angle with a field under the pointer.</summary>
    /// <param name="prize">0 for cash, 1 for mutants, 2 for gold.</param>
    /// <param name="variant">0 or 1: cash and mutants have two fields each.</param>
    public static float AngleOf(int prize, int variant) => -360f / s_fields.Length * (prize, variant) switch
    {
        (0, 0) => 0,
        (0, _) => 2,
        (1, 0) => 1,
        (1, _) => 4,
        _ => 3,
    };
}
