namespace BrakmorTolvin.Art;

/// <summary>
/// The wheel in pieces, of which the disc and the needle turn; 0, 0 is the middle of each. The rim lies over the disc and holds the hub.
/// </summary>
public static class LuckyWheel
{
    public const float Radius = 214;
    public const int Bulbs = 20;

    /// <summary>From the middle to the bulbs.</summary>
    public const float BulbRadius = Radius + 1;

    /// <summary>Where the needle hangs, above the middle of the wheel.</summary>
    public const float NeedleHeight = Radius + 12;

    private const float Face = Radius - 10;
    private const float PegRadius = 186;

    public static Picture Stand { get; } = Recipes.Picture("wheel.stand", new(-150, 100, 150, 250), static brush =>
        brush.Twice(() => brush.Solid("M70 110 L122 236 H78 L20 140Z", 0xE09A35, 3)));

    public static Picture Rim { get; } = Recipes.Picture("wheel.rim", new(-Radius - 22, -Radius - 22, Radius + 22, Radius + 30),
        static brush =>
        {
            brush.Solid(Circle(0, 0, Radius + 15).Without(Circle(0, 0, Radius - 13)), 0xFFB52E, 3, .9f, .45f, 6);
            for (int bulb = 0; bulb < Bulbs; bulb++)
            {
                (float sin, float cos) = MathF.SinCos(bulb * MathF.Tau / Bulbs);
                brush.Flat(Circle(BulbRadius * sin, -BulbRadius * cos, 7.5f), 0x8A4A0A);
                brush.Flat(Circle(BulbRadius * sin, -BulbRadius * cos, 5.6f), 0xD88A3A);
            }

            brush.Shadow(Circle(0, 0, 50), 6, 6, .5f);
            brush.Solid(Circle(0, 0, 50), 0xFFB52E, 3, .9f);
            brush.Solid(Circle(0, 0, 38), 0x5A3FA8, 2.6f, .6f);
            brush.Solid(Star(0, 1, 25, 12), 0xFFE35A, 2.4f, .9f);
        });

    /// <summary>A bulb of the rim that is lit.</summary>
    public static Picture Bulb { get; } = Recipes.Picture("wheel.bulb", new(-22, -22, 22, 22), static brush =>
    {
        brush.Halo(0, 0, 20, 0xFFE08A, .8f);
        brush.Flat(Circle(0, 0, 6.4f), 0xFFFBE0);
    });

    /// <summary>It turns around 0, 0 and its tip reaches down to the pegs.</summary>
    public static Picture Needle { get; } = Recipes.Picture("wheel.needle", new(-40, -36, 40, 70), static brush =>
    {
        Shape drop = "M0 56 C-7 32 -29 20 -29 -4 C-29 -21 -16 -31 0 -31 C16 -31 29 -21 29 -4 C29 20 7 32 0 56Z";
        brush.Shadow(drop, 6, 4, .5f);
        brush.Solid(drop, Theme.Red, 3, .9f);
        brush.Solid(Circle(0, -4, 11), White, 2.4f, .4f, .3f);
    }, 1.4f);

    /// <summary>The colour that goes with a multiplier, on the wheel and wherever else a boost is shown.</summary>
    public static uint ColourOf(int multiplier) => multiplier switch
    {
        <= 1 => Theme.Grey,
        2 => 0x3FA0F0,
        3 => 0xA85FF0,
        4 => 0xFFB52E,
        5 => 0xF2555F,
        _ => Theme.Pink,
    };

    /// <param name="fields">They go all the way round.</param>
    public static Picture Disc(IReadOnlyList<WheelField> fields) => Recipes.Picture(
        $"wheel.disc.{string.Join(".", fields.Select(static field => field.Multiplier))}", new(-Radius, -Radius, Radius, Radius), brush =>
        {
            foreach (WheelField field in fields)
            {
                PaintField(brush, field);
            }

            brush.Reshade(Circle(0, 0, Face), 9);
            foreach (WheelField field in fields)
            {
                brush.At(0, 0, () => brush.Solid(Circle(0, -PegRadius, 5), 0xFFE9A0, 2, .8f), 1, field.From);
            }
        }, 1.2f);

    /// <summary>Light over one field, for the one that has won. The middle of the field points up.</summary>
    public static Picture Beam(float width) => Recipes.Light($"wheel.beam.{width}", new(-Radius, -Radius, Radius, Radius), brush =>
        brush.Radial(Slice(-width / 2, width / 2), 0, 0, Face, [Skia(White, .05f), Skia(0xFFF4C0, .3f)], [.2f, 1]));

    private static void PaintField(Brush brush, WheelField field)
    {
        uint colour = ColourOf(field.Multiplier);
        Shape slice = Slice(field.From, field.To);
        brush.Radial(slice, 0, 0, Face, [Skia(Light(colour, .5f)), Skia(Dark(colour, .08f))], null);
        brush.Line(slice, 0xFFF4D8, 4);
        brush.At(0, 0, () => PaintName(brush, field, colour), 1, (field.From + field.To) / 2);
    }

    private static void PaintName(Brush brush, WheelField field, uint colour)
    {
        (float size, float height) = field.IsBest ? (34, 146) : (46, 132);
        Shape letters = Lettering.Outline($"x{field.Multiplier}", 0, -height, field.Multiplier < 10 ? size : size * .72f);
        brush.Line(letters, Dark(colour, .6f), size * .24f);
        brush.Line(letters, White, size * .06f);
        brush.Flat(letters, White);
        if (field.IsBest)
        {
            brush.Flat(Star(0, -height + 24, 12, 5.6f), 0xFFF6C8);
        }
    }

    private static Shape Slice(float from, float to)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(0, 0);
        path.ArcTo(new SKRect(-Face, -Face, Face, Face), from - 90, to - from, false);
        path.Close();
        return path.Detach();
    }
}
