namespace BrakmorTolvin.Art;

/// <summary>What gold is carried home in, from a handful to a mine cart. Each stands on 0, 0 and is up to 200 wide and 150 high.</summary>
public static class GoldPacks
{
    private const uint Wood = 0xB4683A;

    /// <param name="pack">The name of the pack's size; for any other the present for beginners.</param>
    public static Picture Of(string pack) => Recipes.Picture($"goldpack.{pack}", new(-116, -170, 116, 24), pack switch
    {
        "XSmall" => static brush => Ingots.Paint(brush, 0, -4, 1.5f, -6),
        "Small" => static brush => Ingots.PaintStack(brush, 0, -2, 2, 1.05f),
        "Medium" => PaintBucket,
        "Large" => PaintChest,
        "XLarge" => PaintMineCart,
        _ => PaintPresent,
    }, 1.5f);

    private static void PaintBucket(Brush brush)
    {
        const string Handle = "M-54 -62 C-60 -132 60 -132 54 -62";
        brush.Line(Handle, 0x3A3354, 8);
        brush.Line(Handle, 0xE8ECFA, 4);
        Ingots.PaintLoose(brush, 0, -54, 36, 32, .8f, 3);
        brush.Solid("M-58 -62 H58 L44 2 Q0 12 -44 2Z", 0x4FA8F0, 3);
        brush.Solid(Block(-63, -70, 126, 15, 7), 0x8ACBFF, 3);
        brush.Solid(Star(0, -26, 17, 8), 0xFFE35A, 2.2f);
    }

    private static void PaintChest(Brush brush)
    {
        brush.Solid("M-78 -60 C-82 -122 -62 -128 -46 -128 H46 C62 -128 82 -122 78 -60Z", Dark(Wood, .15f), 3);
        brush.Flat("M-64 -58 C-66 -108 -52 -114 -40 -114 H40 C52 -114 66 -108 64 -58Z", 0x4A2230);
        Ingots.PaintLoose(brush, 0, -52, 42, 38, .85f, 8);
        brush.Solid(Block(-80, -60, 160, 62, 10), Wood, 3);
        brush.Line("M-76 -30 H76", 0x5A2A20, 2.4f, .6f);
        foreach (int x in (ReadOnlySpan<int>)[-66, 50])
        {
            brush.Solid(Block(x, -62, 17, 65), Honey, 2.4f);
        }

        brush.Solid(Block(-82, -66, 164, 13, 5), Honey, 2.6f);
        brush.Solid(Block(-15, -70, 30, 34, 8), 0xFFE784, 2.8f);
        brush.Flat(Circle(0, -55, 5), 0x5A2B10);
        brush.Line("M0 -54 V-46", 0x5A2B10, 4);
    }

    private static void PaintMineCart(Brush brush)
    {
        Ingots.PaintLoose(brush, 0, -86, 66, 48, .95f, 21);
        brush.Solid("M-98 -84 H98 L80 -14 H-80Z", 0x8A78C8, 3.2f);
        brush.Solid(Block(-104, -92, 208, 16, 7), 0xB9A8F0, 3);
        for (int i = 0; i < 6; i++)
        {
            brush.Solid(Circle(-70 + i * 28, -26, 3.6f), 0xD8CCFF, 1.4f);
        }

        brush.Solid(Star(0, -51, 20, 9.5f), Honey, 2.6f);
        foreach (int x in (ReadOnlySpan<int>)[-50, 50])
        {
            brush.Solid(Circle(x, -6, 20), 0x4A4468, 3);
            brush.Solid(Circle(x, -6, 9), Steel, 2.4f);
        }
    }

    private static void PaintPresent(Brush brush)
    {
        Ingots.PaintLoose(brush, 0, -66, 40, 30, .85f, 5);
        brush.Solid(Block(-58, -66, 116, 68, 8), 0xF0509A, 3);
        brush.Solid(Block(-12, -66, 24, 68, 2), 0xFFE35A, 2.4f);
        brush.Solid(Block(-66, -78, 132, 20, 7), 0xFF7AB8, 3);
        brush.Solid(Block(-13, -78, 26, 20, 2), 0xFFF0A0, 2.4f);
        brush.Twice(() => brush.Solid("M4 -58 C16 -78 46 -76 42 -58 C40 -46 16 -48 4 -58Z", 0xFFE35A, 2.6f));
        brush.Solid(Circle(0, -58, 8), 0xFFF0A0, 2.4f);
    }
}
