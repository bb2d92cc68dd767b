namespace BrakmorTolvin.Art;

/// <summary>The scenes above the rewards of an event, 652 x 384 from 0, 0, with a flat place in the middle for whoever feasts there.</summary>
public static class EventStages
{
    public const float Width = 652;
    public const float Height = 384;

    /// <summary>How far down the ground is, for feet.</summary>
    public const float Ground = 366;

    public static Picture Of(Season season) => season == Season.Halloween ? Graveyard : SnowyNight;

    private static Picture SnowyNight { get; } = Stage("snow", static brush =>
    {
        brush.Fade(Block(0, 0, Width, Height, 0), 0, Height, 0x0E1C5A, 0x2450A8, 0x5AA8E0);
        PaintStars(brush, 40);
        brush.Soft("M-20 120 C120 30 260 150 420 70 S640 60 680 20 V70 C560 120 470 110 380 140 S140 110 -20 180Z", 0x7AF8C8, 16, .5f);
        brush.Solid("M-20 250 L70 150 L140 226 L230 130 L330 250 L430 160 L520 236 L600 140 L680 240 V400 H-20Z", 0x5A86D0, 3, .4f, .5f);
        brush.Flat("M70 150 L102 185 L84 196 L70 184 L54 198 L38 186Z M230 130 L270 178 L248 194 L230 176 L208 196 L188 178Z "
            + "M600 140 L634 186 L614 196 L600 180 L582 198 L566 182Z", White, .9f);
        brush.Solid("M-20 300 Q160 250 330 292 T680 280 V420 H-20Z", 0xC8E4FF, 3, .8f, .3f);
        PaintFir(brush, 62, 330, 1.12f);
        PaintFir(brush, 590, 326, 1.2f);
        PaintFir(brush, 140, 306, .62f);
        PaintFir(brush, 508, 304, .66f);
        brush.Solid("M-20 340 Q200 312 360 338 T680 334 V420 H-20Z", 0xF2FAFF, 3, .9f, .3f);
    });

    private static Picture Graveyard { get; } = Stage("graves", static brush =>
    {
        brush.Fade(Block(0, 0, Width, Height, 0), 0, Height, 0x1A0E3A, 0x4A2380, 0xC85A9A);
        PaintStars(brush, 24);
        brush.Halo(500, 108, 150, 0xFFE8A0, .5f);
        brush.Solid(Circle(500, 108, 58), 0xFFF0B8, 3, .5f, .3f);
        brush.Flat(Circle(482, 92, 11), 0xE8CF90);
        brush.Flat(Circle(520, 124, 15), 0xE8CF90);
        brush.Solid("M-20 260 Q120 190 290 250 T680 230 V400 H-20Z", 0x3A2068, 3, .4f, .4f);

        // A house that nobody wants to rent.
        brush.Solid("M84 262 L78 158 H190 L196 262Z", 0x4A2C78, 3);
        brush.Solid("M62 164 L112 84 L132 116 L150 92 L208 162Z", 0x2A1850, 3);
        brush.Solid("M164 96 V60 H182 V124Z", 0x3A2264, 3);
        brush.Solid("M102 180 h24 v30 h-24Z M148 176 h26 v34 h-26Z M120 262 v-38 q14 -14 28 0 v38Z", 0xFFC84A, 2.6f);
        brush.Line("M114 180 v30 M102 195 h24 M161 176 v34 M148 193 h26", 0x2A1850, 3);
        brush.Tube("M586 330 Q574 250 600 190 M590 262 Q560 240 548 200 M594 236 Q622 216 632 176", 0x4A2C50, 15);
        PaintGrave(brush, 254, 296, -4);
        PaintGrave(brush, 438, 294, 6);
        brush.Solid("M-20 330 Q200 296 360 326 T680 318 V420 H-20Z", 0x5A9A4A, 3, .6f, .5f);
        foreach ((float x, float y, float size) in (ReadOnlySpan<(float, float, float)>)[(54, 336, 1.3f), (108, 350, .9f), (606, 344, 1.25f)])
        {
            brush.Halo(x, y, 52 * size, 0xFFB040, .45f);
            Icons.PaintAt(brush, Icon.Lantern, x, y, size);
        }
    });

    internal static void PaintFir(Brush brush, float x, float foot, float size) => brush.At(x, foot, () =>
    {
        brush.Solid(Block(-7, -14, 14, 18, 3), 0x8A5230, 2.6f);
        foreach ((float top, float half) in (ReadOnlySpan<(float, float)>)[(-66, 46), (-100, 36), (-130, 25)])
        {
            brush.Solid(Symmetric(string.Create(System.Globalization.CultureInfo.InvariantCulture,
                $"M-1 {top} L{half} {top + 54} Q{half * .6f} {top + 62} {half * .45f} {top + 54} Q{half * .2f} {top + 64} -1 {top + 57}Z")),
                0x2E9A6A, 2.6f, .8f);
            brush.Flat(Symmetric(string.Create(System.Globalization.CultureInfo.InvariantCulture,
                $"M-1 {top} L{half * .46f} {top + 25} Q{half * .2f} {top + 19} -1 {top + 27}Z")), White, .92f);
        }

        uint[] lights = [0xFFD23F, 0xFF5A78, 0x6AE8FF];
        for (int i = 0; i < 9; i++)
        {
            float row = -22 - i / 3 * 34;
            brush.Solid(Circle((i % 3 - 1) * (26 - i / 3 * 7), row + (i % 3 == 1 ? 4 : 0), 4.4f), lights[i % 3], 1.6f);
        }

        brush.Solid(Star(0, -132, 13, 6), 0xFFE05A, 2.2f);
    }, size);

    private static void PaintGrave(Brush brush, float x, float y, float turn) => brush.At(x, y, () =>
    {
        brush.Solid("M-24 40 V-14 Q-24 -40 0 -40 Q24 -40 24 -14 V40Z", 0x9A90B8, 3);
        brush.Line("M-10 -18 H10 M-12 -6 H12 M-8 6 H8", 0x5A5078, 3.4f);
    }, 1, turn);

    private static void PaintStars(Brush brush, int count)
    {
        for (int i = 0; i < count; i++)
        {
            brush.Flat(Circle(Scatter.Of(i * 3 + 1) * Width, Scatter.Of(i * 5 + 2) * 190, Scatter.Between(i, .8f, 2.4f)), White, .85f);
        }
    }

    private static Picture Stage(string name, Action<Brush> paint) => Recipes.Picture($"event.stage.{name}",
        new(-2, -2, Width + 2, Height + 2), brush =>
        {
            // The upper corners are those of the window.
            Shape frame = "M0 34 Q0 0 34 0 H618 Q652 0 652 34 V384 H0Z";
            brush.Inside(frame, () => paint(brush));
            brush.Line("M0 384 V34 Q0 0 34 0 H618 Q652 0 652 34 V384", 0x2A1648, 4);
        });
}
