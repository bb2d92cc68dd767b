/*
 * Puts the dog together from pictures that are each painted around their own pivot, so that a
 * joint can turn or squash them there. Figure builds the same tree of joints for each mood, and
 * its local functions turn mood and time into angles, heights and scales. Idle, Running and
 * Leaping are built once, when the class is initialised. Static initialisers run from top to
 * bottom, so the pictures must stay above these three.
 */
namespace BrakmorTolvin.Art;

/// <summary>
/// The colony's dog, with the goggles that his master has grown out of. He looks to the right, is about 80 high, and his feet are at
/// 0, 0.
/// </summary>
public static class Dog
{
    private const uint Fur = 0xF2A04A;
    private const uint Patch = 0x8A4A2E;
    private const uint Pale = 0xFFEBD2;
    private const uint Collar = 0xE8364A;

    private static readonly Picture s_tail = Piece("tail", new(-40, -34, 10, 12), static brush =>
    {
        const string Curve = "M0 2 C-14 2 -28 -6 -26 -22";
        brush.Tube(Curve, Fur, 13);
        brush.Solid(Circle(-26, -22, 7.5f), Pale, 2.2f);
    });

    /// <summary>
    /// One picture serves all four legs. The hip is at 0, 0 and the sole at 25, so a leg hung at y
    /// -24 reaches the ground.
    /// </summary>
    private static readonly Picture s_leg = Piece("leg", new(-10, -8, 18, 30), static brush =>
    {
        brush.Solid("M-8 -4 H8 L7 14 Q15 15 15 21 Q15 25 10 25 H-5 Q-8 24 -8 20Z", Fur, 2.4f);
        brush.Flat("M-5 18 H12 Q14 21 11 23 H-4Z", Pale);
    });

    private static readonly Picture s_body = Piece("body", new(-42, -36, 44, 18), static brush =>
    {
        brush.Solid("M-36 0 C-42 -26 -18 -30 2 -28 C26 -32 40 -22 36 -4 C34 12 -30 14 -36 0Z", Fur, 2.8f, .8f);
        brush.Flat("M-26 6 C-10 13 20 12 32 3 C32 -2 26 -2 20 1 C4 6 -16 2 -26 6Z", Pale, .95f);
        brush.Flat("M-30 -14 C-26 -27 -10 -27 -5 -22 C-4 -12 -22 -6 -30 -14Z", Patch, .9f);
    });

    private static readonly Picture s_ear = Piece("ear", new(-20, -8, 14, 36), static brush =>
        brush.Solid("M4 -4 C-10 -6 -18 12 -13 26 C-9 33 2 30 5 20 C9 12 11 0 4 -4Z", Patch, 2.6f));

    /// <summary>
    /// Darker than the near ear and placed before the head, which hides its root.
    /// </summary>
    private static readonly Picture s_farEar = Piece("farear", new(-14, -8, 20, 32), static brush =>
        brush.Solid("M-4 -4 C10 -6 17 8 12 22 C8 28 0 26 -3 17 C-8 8 -10 0 -4 -4Z", Dark(Fur, .25f), 2.6f));

    /// <summary>
    /// The hinge is near y 0. Stretching the height from there lowers the chin and leaves the upper
    /// edge almost in place.
    /// </summary>
    private static readonly Picture s_jaw = Piece("jaw", new(-5, -9, 24, 24), static brush =>
    {
        brush.Solid("M-1 0 C2 13 17 12 19 -5 C13 1 6 2 -1 0Z", 0x8A2A48, 2.2f);
        brush.Solid("M4 5 C4 20 15 19 14 3 C11 5 7 6 4 5Z", 0xFF7A9A, 1.8f);
    });

    private static readonly Picture s_head = Piece("head", new(-36, -50, 50, 26), static brush =>
    {
        brush.Solid("M-26 2 C-32 -28 -8 -40 10 -36 C24 -33 29 -22 30 -13 C44 -13 48 2 38 8 C26 20 -20 22 -26 2Z", Fur, 2.8f, .8f);
        brush.Flat("M12 -6 C22 -14 42 -12 43 -2 C42 8 24 14 8 12 C0 8 4 -1 12 -6Z", Pale);
        brush.Flat("M-2 -33 C6 -37 16 -33 18 -27 C10 -22 4 -18 1 -22Z", Pale, .9f);
        brush.Solid(Oval(41, -8, 7.5f, 6), 0x3A2244, 2);
        brush.Flat(Oval(39, -10, 2.6f, 1.7f), White, .8f);
        brush.Line("M40 -2 Q36 7 24 6", 0x6A3428, 2.4f);
    });

    /// <summary>
    /// Painted around its middle, so that a blink squashes it towards its own centre line.
    /// </summary>
    private static readonly Picture s_eye = Piece("eye", new(-10, -11, 10, 11), static brush =>
    {
        brush.Flat(Oval(0, 0, 6.4f, 7.8f), Pupil);
        brush.Flat(Circle(-1.6f, -3, 2.6f), White);
        brush.Flat(Circle(2.2f, 2.8f, 1.3f), White, .8f);
    });

    private static readonly Picture s_goggles = Piece("goggles", new(-32, -20, 32, 18), static brush =>
    {
        brush.Line("M-26 8 Q-4 -8 22 4", 0x4A3468, 7);
        // The rims are 20 across but only 18 apart, so the second overlaps the first a little.
        foreach (float x in (ReadOnlySpan<float>)[-3, 15])
        {
            brush.Solid(Circle(x, -1, 10), Honey, 2.6f);
            brush.Solid(Circle(x, -1, 6), 0x3FD0F0, 1.6f, 1);
            brush.Flat(Oval(x - 2, -3, 2, 1.4f), White);
        }
    });

    private static readonly Picture s_collar = Piece("collar", new(-16, -16, 22, 26), static brush =>
    {
        // The same curve twice: the dark line is 4 wider and leaves a rim of 2 on either side.
        brush.Line("M-8 -10 Q-2 8 14 8", Dark(Collar, .6f), 10);
        brush.Line("M-8 -10 Q-2 8 14 8", Collar, 6);
        brush.Solid(Circle(8, 14, 6.5f), Honey, 2.2f, .9f);
    });

    private enum Mood
    {
        Resting,
        Running,
        Leaping,
    }

    /// <summary>Waits, pants and wags his tail; now and then he tilts his head.</summary>
    public static Joint Idle { get; } = Figure(Mood.Resting);

    public static Joint Running { get; } = Figure(Mood.Running);

    /// <summary>Stretched out in the air.</summary>
    public static Joint Leaping { get; } = Figure(Mood.Leaping);

    private static Picture Piece(string name, Box bounds, Action<Brush> paint) => Recipes.Picture($"dog.{name}", bounds, paint, 2);

    private static Joint Figure(Mood mood)
    {
        // The shadow stays outside the moving joint, so it lies still while the dog bounces and
        // leans. Parts are listed from back to front: far legs, near legs, body, head. Ears, jaw,
        // eye, goggles and collar are children of the head's joint and follow its tilt.
        return Joint.Group(
            Lights.Shadow(2, 0, 44, 8, mood == Mood.Leaping ? .25f : .5f),
            new Joint(null, time => new(0, -Bounce(time), Lean(time)),
                new Joint(s_tail, time => new(-31, -42, Tail(time))),
                Leg(-20, 0, .55f),
                Leg(22, 1, .55f),
                Leg(-27, 2, 0),
                Leg(15, 3, 0),
                new Joint(s_body, static time => new(0, -32, 0, 1, 1 + Wave(time, 5, .014f))),
                new Joint(null, time => new(26, -62 + Wave(time, 5, 1), Head(time)),
                    new Joint(s_farEar, time => new(14, -30, Ear(time) * -.6f)),
                    new Joint(s_head, Stance.Origin),
                    new Joint(s_jaw, time => new(19, 6, 0, 1, Jaw(time))),
                    new Joint(s_eye, static time => new(14, -15, 0, 1, Loop(time, 3.7f) > .965f ? .12f : 1)),
                    new Joint(s_goggles, new Stance(4, -30, -10)),
                    new Joint(s_ear, time => new(-13, -24, Ear(time))),
                    new Joint(s_collar, new Stance(-15, 15)))));

        // Legs 0 and 1 are the far pair, 2 and 3 the near one. Running gives them the phases .7,
        // 3.7, 6 and 9, so the hind and front leg of a pair are 3 apart. In a leap, front legs (x
        // above 0) stretch forward and hind legs back: 62 for the near ones, 62 + .55 * 18 = 71.9
        // for the far ones. For the tint it only counts whether shade is above 0.
        Joint Leg(float x, int index, float shade) => new(s_leg, time => new(x, -24, mood switch
        {
            Mood.Running => Wave(time, 17, 44, index < 2 ? index * 3 + .7f : index * 3),
            Mood.Leaping => x > 0 ? -62 - shade * 18 : 62 + shade * 18,
            _ => 0,
        }))
        { Tint = shade > 0 ? 0xD8C0D0u : White };

        // Without its sign the wave hops twice in each cycle, so half of the legs' speed of 17
        // gives one hop per stride. The result is not negative, so the feet never sink below the
        // ground.
        float Bounce(double time) => mood == Mood.Running ? MathF.Abs(Wave(time, 8.5f, 8)) : 0;

        float Lean(double time) => mood switch
        {
            Mood.Running => Wave(time, 17, 4),
            Mood.Leaping => -8,
            _ => 0,
        };

        float Tail(double time) => mood == Mood.Resting ? Wave(time, 15, 17) : 16 + Wave(time, 17, 10);

        // At rest the tilt repeats every 6.5 seconds and is timed by the span from 3.6 to 5.2
        // within each round. The other moods hold the head at -5.
        float Head(double time) => mood == Mood.Resting ? Wave(time, 2, 2) + 13 * Swell(Rush(time % 6.5, 3.6f, 5.2f)) : -5;

        // The far ear takes this angle times -.6, so the 62 of a leap becomes -37.2 there.
        float Ear(double time) => mood switch
        {
            Mood.Running => 34 + Wave(time, 17, 18),
            Mood.Leaping => 62,
            _ => Wave(time, 5, 3),
        };

        // A factor for the jaw's height: above 1 it gapes, and panting moves it around .75, faster
        // while running.
        float Jaw(double time) => mood == Mood.Leaping ? 1.25f : .75f + Wave(time, mood == Mood.Running ? 17 : 9, .2f);
    }
}
