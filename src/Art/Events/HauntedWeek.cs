/*
 * Supplies the Halloween scene: a still backdrop, the bats that fly in front of it, and a separate
 * group of figures for the horizon. EventStages picks Stage and Air by season. The pictures are
 * static and shared, while Air and OnHorizon build new joints on every call. Movement comes from
 * functions of time alone, with no state kept between frames.
 */
namespace BrakmorTolvin.Art;

/// <summary>Pumpkins with a light inside, bats, and a house that nobody wants to rent.</summary>
internal static class HauntedWeek
{
    private static readonly Picture s_bat = Recipes.Picture("event.bat", new(-31, -18, 31, 18), static brush =>
        brush.Solid(Symmetric("M-1 -6 L4 -13 L6 -5 Q14 -15 27 -9 Q20 -4 20 4 Q14 0 11 6 Q5 4 -1 12Z"), 0x3A2264, 2), 1.5f);

    private static readonly Picture s_lantern = Icons.Picture(Icon.Lantern, 58);

    private static readonly Picture s_ghost = Recipes.Picture("event.mole.haunted", new(-42, -70, 42, 10), static brush =>
        Mole.Paint(brush, () =>
        {
            // The sheet covers the mole's own face, so eyes and nose are painted again on top,
            // with the eyes at the same y of -44. Its hem at y 2 needs no care, since Mole.Paint
            // lays the hill over it afterwards.
            brush.Solid("M-29 2 C-33 -44 -21 -64 0 -64 C21 -64 33 -44 29 2Z", 0xF4EEFF, 2.6f, .5f, .4f);
            brush.Flat(Oval(-10, -44, 5, 7), 0x3A2264);
            brush.Flat(Oval(10, -44, 5, 7), 0x3A2264);
            brush.Flat(Circle(-9, -43, 2), 0xFFE66A);
            brush.Flat(Circle(11, -43, 2), 0xFFE66A);
            brush.Solid(Oval(0, -33, 6.4f, 4.8f), 0xFF4A6A, 1.6f, 1.2f);
        }), 1.5f);

    public static Picture Stage { get; } = EventStages.Make("graves", [0x1A0E3A, 0x4A2380, 0xC85A9A], static brush =>
    {
        EventStages.PaintStars(brush, 24);
        brush.Halo(500, 108, 150, 0xFFE8A0, .5f);
        brush.Solid(Circle(500, 108, 58), 0xFFF0B8, 3, .5f, .3f);
        brush.Flat(Circle(482, 92, 11), 0xE8CF90);
        brush.Flat(Circle(520, 124, 15), 0xE8CF90);
        brush.Solid("M-20 260 Q120 190 290 250 T680 230 V400 H-20Z", 0x3A2068, 3, .4f, .4f);

        brush.Solid("M84 262 L78 158 H190 L196 262Z", 0x4A2C78, 3);
        brush.Solid("M62 164 L112 84 L132 116 L150 92 L208 162Z", 0x2A1850, 3);
        brush.Solid("M164 96 V60 H182 V124Z", 0x3A2264, 3);
        brush.Solid("M102 180 h24 v30 h-24Z M148 176 h26 v34 h-26Z M120 262 v-38 q14 -14 28 0 v38Z", 0xFFC84A, 2.6f);
        brush.Line("M114 180 v30 M102 195 h24 M161 176 v34 M148 193 h26", 0x2A1850, 3);
        brush.Tube("M586 330 Q574 250 600 190 M590 262 Q560 240 548 200 M594 236 Q622 216 632 176", 0x4A2C50, 15);
        PaintGrave(brush, 254, 296, -4);
        PaintGrave(brush, 438, 294, 6);
        // The ground has to follow the graves, because it buries the foot of the left one: that
        // stone ends at 296 + 40 = 336, and the grass there begins near 314.
        brush.Solid("M-20 330 Q200 296 360 326 T680 318 V420 H-20Z", 0x5A9A4A, 3, .6f, .5f);
        foreach ((float x, float y, float size) in (ReadOnlySpan<(float, float, float)>)[(54, 336, 1.3f), (108, 350, .9f),
            (606, 344, 1.25f)])
        {
            brush.Halo(x, y, 52 * size, 0xFFB040, .45f);
            Icons.PaintAt(brush, Icon.Lantern, x, y, size);
        }
    });

    /// <summary>
    /// The area is 60 wider than the scene on both sides. A bat reaches about 31 * .8 = 25 from its
    /// middle, so it is out of sight when its loop starts again.
    /// </summary>
    public static Joint Air() => Bats(new Box(-60, 140, EventStages.Width + 60, 226), 4, .8f);

    public static Joint OnHorizon() => Joint.Group(
        Lights.Glow(186, -22, 58, 46, 0xFFB040, Flicker),
        new Joint(s_lantern, new Stance(186, -24)),
        new Joint(s_ghost, Stance.Sized(122, 8, .8f)),
        Bats(new Box(-60, -118, 780, -53), 5, .62f));

    /// <summary>They flutter from the area's left to its right, over and over.</summary>
    public static Joint Bats(Box area, int count, float size) => Effects.Group(count, i => new Joint(s_bat, time =>
    {
        float way = Loop(time, 13 + i * 2, Scatter.Of(i * 7));
        // Every bat has its own lane: with a height of 86 and 4 bats they lie 21.5 apart, before
        // the wave of 16 is added. The height is multiplied by i before the division, which keeps
        // the sum in floats. The last value squeezes the picture vertically between .62 and 1 of
        // its size, which looks like beating wings.
        return new(area.Left + way * area.Width, area.Top + area.Height * i / count + Wave(time, 1.7f, 16, i), Wave(time, 3, 8, i), size,
            size * (.62f + .38f * MathF.Abs(Wave(time, 11, 1, i))));
    }));

    private static void PaintGrave(Brush brush, float x, float y, float turn) => brush.At(x, y, () =>
    {
        brush.Solid("M-24 40 V-14 Q-24 -40 0 -40 Q24 -40 24 -14 V40Z", 0x9A90B8, 3);
        brush.Line("M-10 -18 H10 M-12 -6 H12 M-8 6 H8", 0x5A5078, 3.4f);
    }, 1, turn);

    /// <summary>
    /// Two waves of different speed make the light seem irregular. It stays between .55 - .22 = .33
    /// and .55 + .22 = .77.
    /// </summary>
    private static float Flicker(double time) => .55f + Wave(time, 7, .12f) + Wave(time, 3.1f, .1f);
}
