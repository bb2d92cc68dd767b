namespace BrakmorTolvin.Art;

/// <summary>What timed events pay, and their tokens.</summary>
internal static class EventIcons
{
    public static void PaintSnowflake(Brush brush)
    {
        const string arm = "M0 0 V-27 M0 -17 L-8 -24 M0 -17 L8 -24";
        brush.Solid(Circle(0, 0, 5), 0x2A8AD0, 2);
        foreach ((uint colour, float width) in (ReadOnlySpan<(uint, float)>)[(0x1F5FA8, 10), (0x9CECFF, 5.5f), (White, 2)])
        {
            for (int turn = 0; turn < 360; turn += 60)
            {
                brush.At(0, 0, () => brush.Line(arm, colour, width), 1, turn);
            }
        }

        brush.Solid(Polygon(new(0, -8), new(7, -4), new(7, 4), new(0, 8), new(-7, 4), new(-7, -4)), 0xD8F8FF, 2);
    }

    public static void PaintBauble(Brush brush)
    {
        brush.Line("M0 -24 C-7 -32 7 -34 5 -26", 0x8A4A0A, 4);
        brush.Solid(Block(-7, -24, 14, 9, 3), Honey, 2.4f);
        brush.Solid(Circle(0, 6, 22), 0xE8304A, 3, .9f);
        brush.Inside(Circle(0, 6, 20.5f), () =>
        {
            brush.Flat("M-24 0 L-16 8 L-8 0 L0 8 L8 0 L16 8 L24 0 V10 L16 18 L8 10 L0 18 L-8 10 L-16 18 L-24 10Z", 0xFFE784);
            brush.Flat(Oval(-8, -6, 6, 4), White, .7f);
        });
    }

    public static void PaintSweet(Brush brush)
    {
        brush.Solid("M-12 0 L-30 -13 Q-26 0 -30 13Z M12 0 L30 -13 Q26 0 30 13Z", 0xFFB04A, 2.6f);
        brush.Solid(Circle(0, 0, 17), 0x9A5AE8, 3, .8f);
        brush.Inside(Circle(0, 0, 15.5f), () =>
        {
            brush.Line("M-20 -10 Q-4 -14 2 -22 M-20 4 Q4 0 12 -18 M-12 16 Q12 12 20 -6 M4 20 Q16 16 22 8", 0xC8FF6A, 5);
            brush.Flat(Oval(-7, -8, 5, 3.4f), White, .7f);
        });
    }

    public static void PaintLantern(Brush brush)
    {
        brush.Solid("M-4 -18 Q-4 -30 8 -31 L9 -24 Q3 -24 5 -17Z", 0x5CA23A, 2.4f);
        brush.Solid(Oval(-14, 5, 15, 20), 0xFF8A2E, 3, .8f);
        brush.Solid(Oval(14, 5, 15, 20), 0xFF8A2E, 3, .8f);
        brush.Solid(Oval(0, 5, 15, 22), 0xFF9E40, 3, .8f);
        const string face = "M-18 0 L-11 -9 L-5 0Z M18 0 L11 -9 L5 0Z M-19 9 L-11 12 L-7 8 L0 13 L7 8 L11 12 L19 9 Q12 23 0 23 Q-12 23 -19 9Z";
        brush.Flat(face, 0x6A2410);
        brush.At(0, 1.4f, () => brush.Flat(face, 0xFFE66A), .86f);
    }
}
