/*
 * Supplies the Fourth of July scene: a beach at dusk as a still backdrop, fireworks and steam for
 * its air, and a group for the horizon. Bather and grill are painted by methods with a position
 * and a size, used both in the backdrop and for pictures of their own. Fireworks is the involved
 * part: a rocket is a joint that picks a place, with a streak, a ring of rays and a glow as its
 * children, all timed by the same loop. No state is kept, so the look of a frame depends only on
 * its time.
 */
namespace BrakmorTolvin.Art;

/// <summary>Fireworks, a barbecue, and more sun than moles can bear.</summary>
internal static class SummerFeast
{
    private const uint Coral = 0xFF7A5A;

    private static readonly uint[] s_sparks = [0xFF5AA8, 0x4AE8E8, 0xB87AFF, 0xFFE04A, 0xA8F04A];

    // The lowest are behind the sea.
    private static readonly uint[] s_dusk = [0x15206E, 0x2A3EB8, 0x5A5AE0, 0xD87AC0, 0xFFB07A, 0xFFB07A, 0xFFB07A];

    private static readonly Picture s_bather = Recipes.Picture("event.mole.summer", new(-58, -122, 76, 10), static brush =>
        PaintBather(brush, 0, 0, 1), 1.5f);

    private static readonly Picture s_grill = Recipes.Picture("event.grill", new(-34, -66, 34, 8), static brush =>
        PaintGrill(brush, 0, 0, 1), 1.5f);

    // The rim is grey, so that it becomes a darker tone of the tint.
    private static readonly Picture s_streak = Recipes.Picture("event.streak", new(-16, -8, 16, 8), static brush =>
    {
        Shape drop = "M-13 0 Q2 -6 9 -4 Q14 0 9 4 Q2 6 -13 0Z";
        // The rim is drawn first, and the white drop then covers its inner half, so 1.4 of the 2.8
        // remains visible.
        brush.Line(drop, 0x6A5A80, 2.8f);
        brush.Flat(drop, White);
    }, 1.5f);

    /// <summary>
    /// Must stay below s_dusk. Static initialisers run in the order of the text, so further up Make
    /// would be given null as its sky.
    /// </summary>
    public static Picture Stage { get; } = EventStages.Make("beach", s_dusk, static brush =>
    {
        EventStages.PaintStars(brush, 30);
        // The sun has to precede the sea, which hides its lowest rays: they reach 214 + 72 = 286,
        // and the water begins at 262.
        PaintSun(brush, 570, 214);
        brush.Solid("M-20 262 H680 V400 H-20Z", 0x22A8D0, 3, .5f, .3f);
        brush.Solid("M-20 262 Q40 196 120 232 T250 262Z", 0x3A9A6A, 3, .7f);
        PaintPalm(brush, 182, 250);
        brush.Line("M530 274 H606 M546 285 H596 M470 290 H506 M240 280 H300 M180 294 H220 M372 286 H410", 0xFFF0B0, 4, .8f);
        brush.Solid("M-20 318 Q160 292 330 312 T680 300 V420 H-20Z", 0xFFDC9A, 3, .8f, .3f);
        PaintBather(brush, 70, 350, 1.3f);
        PaintGrill(brush, 596, 356, 1.4f);
    });

    /// <summary>
    /// The steam has no link to the grill in Stage. It starts at y 280, just over the food at 356 -
    /// 50 * 1.4 = 286, and has to be moved along with the grill.
    /// </summary>
    public static Joint Air() => Joint.Group(
        Fireworks(new Box(90, 130, 225, 176), 0, 2, .9f),
        Fireworks(new Box(420, 124, 500, 170), 2, 1, .9f),
        Effects.Steam(622, 280, 5, White, .5f, 60));

    public static Joint OnHorizon() => Joint.Group(
        Fireworks(new Box(-380, -104, 40, -60), 0, 1, .72f),
        Fireworks(new Box(260, -104, 1120, -60), 1, 5, .72f),
        new Joint(s_bather, Stance.Sized(122, 8, .8f)),
        new Joint(s_grill, new Stance(196, 4)),
        Effects.Steam(196, -48, 5, White, .6f, 60));

    public static void PaintPennant(Brush brush, uint colour) => brush.Solid("M-9 -5 H9 L0 15Z", colour, 2, .8f);

    private static void PaintPalm(Brush brush, float x, float foot) => brush.At(x, foot, () =>
    {
        brush.Tube("M0 0 Q2 -30 14 -54", 0xB06A4A, 7, 4);
        // All the leaves start and end at 14, -54, the upper end of the trunk.
        brush.Solid("M14 -54 Q-2 -78 -24 -64 Q-6 -64 14 -54Z M14 -54 Q-10 -58 -20 -36 Q-4 -48 14 -54Z M14 -54 Q26 -80 50 -68 Q30 -66 14 -54Z "
            + "M14 -54 Q38 -60 48 -36 Q32 -50 14 -54Z M14 -54 Q10 -78 22 -90 Q26 -72 14 -54Z", 0x3AB86A, 2.6f, .8f);
    });

    private static void PaintSun(Brush brush, float x, float y) => brush.At(x, y, () =>
    {
        brush.Halo(0, 0, 170, 0xFFD87A, .8f);
        brush.Solid(Star(0, 0, 72, 54, 14), 0xFFA02E, 3, .8f);
        brush.Solid(Circle(0, 0, 48), 0xFFD83A, 3, .9f);
        brush.Solid(Block(-30, -14, 27, 18, 7), 0x2A1A4A, 2, 1.2f);
        brush.Solid(Block(3, -14, 27, 18, 7), 0x2A1A4A, 2, 1.2f);
        brush.Line("M-4 -8 H4 M-30 -10 L-40 -13 M30 -10 L40 -13", 0x2A1A4A, 4);
        brush.Line("M-14 14 Q0 26 14 14", 0x9A4A1A, 4);
    });

    private static void PaintBather(Brush brush, float x, float foot, float size) => brush.At(x, foot, () =>
    {
        brush.Tube("M30 2 L14 -84", 0xFFF0D8, 5);
        // The origin of the canopy lies on the upper part of the pole. The pole leans 16 over a
        // height of 86, about 10 degrees, and the canopy is turned by the same amount.
        brush.At(14, -76, () =>
        {
            Shape canopy = "M-52 8 C-46 -42 46 -42 52 8 Q39 -2 26 8 Q13 -2 0 8 Q-13 -2 -26 8 Q-39 -2 -52 8Z";
            brush.Solid(canopy, Coral, 0, .8f);
            brush.Inside(canopy, () => brush.Flat("M-26 10 Q-24 -20 0 -34 Q-8 -10 0 10Z M26 10 Q24 -20 0 -34 Q40 -30 54 10Z",
                0xFFF4DC));
            brush.Line(canopy, Dark(Coral, .62f), 2.6f);
        }, 1, -10);
        Mole.Paint(brush, () =>
        {
            // The glasses span y -50 to -38, so their middle is at the mole's eye height of -44.
            brush.Solid(Block(-20, -50, 18, 12, 5), 0x2A1A4A, 1.8f, 1.2f);
            brush.Solid(Block(2, -50, 18, 12, 5), 0x2A1A4A, 1.8f, 1.2f);
            brush.Line("M-3 -46 H3", 0x2A1A4A, 3);
            brush.Line("M-15 -46 L-11 -49 M7 -46 L11 -49", 0x9AE8FF, 2);
            Icons.PaintAt(brush, Icon.IceLolly, -25, -24, .5f, -20);
        });
    }, size);

    private static void PaintGrill(Brush brush, float x, float foot, float size) => brush.At(x, foot, () =>
    {
        brush.Tube("M-10 -22 L-18 0 M10 -22 L18 0", Steel, 4, 3);
        brush.Solid("M-26 -40 H26 C26 -12 -26 -12 -26 -40Z", 0xE8405A, 2.6f, .8f);
        brush.Solid(Block(-30, -44, 60, 7, 3), 0x5A4A80, 2.2f);
        brush.Tube("M-20 -50 Q-12 -47 -4 -50", 0xE0603A, 8, 3.4f);
        brush.Line("M3 -50 H32", 0x8A5A3A, 2.6f);
        // The pieces of food have a radius of 4.6, so they end at y -45.4, just above the grill's
        // rim at -44.
        brush.Solid(Circle(7, -50, 4.6f), 0xFF4A5A, 1.6f);
        brush.Solid(Circle(15, -50, 4.6f), 0xFFD23F, 1.6f);
        brush.Solid(Circle(23, -50, 4.6f), 0x5CC24A, 1.6f);
    }, size);

    /// <summary>Rockets that rise and burst, each time in another place.</summary>
    /// <param name="first">Areas side by side that count from different numbers differ in rhythm and colour.</param>
    private static Joint Fireworks(Box area, int first, int count, float size) => Effects.Group(count, place =>
    {
        int i = first + place;
        const int Rays = 14;
        const float Bang = .2f;
        float seconds = Scatter.Between(i * 3, 2.6f, 3.8f);
        // Rockets that follow one another are .37 of a cycle apart, so they do not start together
        // even if their durations are close.
        float offset = i * .37f;
        uint colour = s_sparks[i % s_sparks.Length];
        return new Joint(null, time =>
            {
                // Counts the cycles from the same duration and offset as the loops below, so the
                // number changes when a loop begins anew. The place may then jump, as the old
                // burst has faded. With other values here a rocket would leap in mid-flight. For a
                // duration of 3 and an offset of .37, the first change comes at 3 * .63 = 1.89
                // seconds.
                int shot = (int)Math.Floor(time / seconds + offset);
                return Stance.Sized(area.Left + (place + Scatter.Of(shot * 7 + i)) / count * area.Width,
                    area.Top + Scatter.Of(shot * 5 + i * 3) * area.Height, size);
            },
            new Joint(s_streak, time =>
            {
                float rise = Rush(Loop(time, seconds, offset), 0, Bang);
                // The streak climbs from 90 below the place of the burst and slows down on the
                // way: at half of the rise it is 90 * .25 = 22.5 below. It shows only strictly
                // between 0 and 1, so it is gone when the rays appear.
                return new(Wave(time, 26, 1.5f), 90 * (1 - rise) * (1 - rise), -90, 1.5f, .8f, rise is > 0 and < 1 ? 1 : 0);
            })
            { Tint = 0xFFE04A },
            Effects.Group(Rays, ray =>
            {
                bool isOuter = ray % 2 == 0;
                float angle = ray * MathF.Tau / Rays;
                (float sin, float cos) = MathF.SinCos(angle);
                return new Joint(s_streak, time =>
                {
                    float age = Age(time);
                    // Rays shoot out fast and then slow down. At age .5 the cube leaves .125, so
                    // an outer ray is at 8 + 58 * .875 = 58.75 of its final 66, and an inner one
                    // at 36 of 40.
                    float reach = 8 + (isOuter ? 58 : 32) * (1 - MathF.Pow(1 - age, 3));
                    // Full until age .6, then fading evenly to 0. It also scales length and width
                    // below, so a ray shrinks as it fades. Before the burst the age is 0, which
                    // would give 1, hence the test.
                    float left = age > 0 ? MathF.Min(1, (1 - age) * 2.5f) : 0;
                    // Rays stretch quickly from .3 to about 1.59 at age .14, where the two terms
                    // meet, and then shorten slowly to .9.
                    float length = MathF.Min(1.7f - age * .8f, .3f + age * 9);
                    return new(cos * reach, sin * reach + age * age * 16, angle * 180 / MathF.PI, left * length, left * .78f, left);
                })
                { Tint = isOuter ? colour : 0xFFF4C0 };
            }),
            Lights.Glow(0, 0, 100, 100, colour, time =>
            {
                float age = Age(time);
                // Without the test the glow would shine at .9 during the whole climb, while the
                // age is still 0.
                return age > 0 ? .9f * (1 - age) * (1 - age) : 0;
            }));

        // Stays at 0 until the loop reaches Bang, the point at which the climb ends, and then runs
        // to 1.
        float Age(double time) => Rush(Loop(time, seconds, offset), Bang, .8f);
    });
}
