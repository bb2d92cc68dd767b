/*
 * Draws and animates a room full of spiders. Spider builds an animal from one leg and one body
 * picture; Hanging puts it on a thread, for the ringleader and the gang, and Crawler lets it walk
 * to and fro on the floor or the frame. PaintWeb draws the webs of both the air and the spill. The
 * thread's length must agree with the height at which its spider hangs, or it no longer starts at
 * Top. No state is kept; poses follow from the time.
 */
namespace BrakmorTolvin.Art;

using static Theme.Room;

/// <summary>A big woolly spider on a thread, with a family of many colours.</summary>
public sealed class SpiderIncident : IncidentArt
{
    /// <summary>
    /// Used as the spot's y, as the thread's length and as the way up in Leave. These must stay
    /// equal: the thread then starts at Top, and the spider leaves by climbing to the room's upper
    /// edge.
    /// </summary>
    private const float RingleaderHeight = 92;

    /// <summary>Threads begin behind the frame.</summary>
    private const float Top = 6;

    public override string Name => "spiders";
    public override uint Colour => 0xA06BF0;
    public override Stance Spot => new(332, RingleaderHeight);

    public override void PaintSign(Brush brush)
    {
        brush.Line("M-12 -6 L-28 -16 M-12 2 H-30 M-12 8 L-26 20 M12 -6 L28 -16 M12 2 H30 M12 8 L26 20", 0xD8B8FF, 5);
        brush.Solid(Circle(0, 2, 18), 0xB77BFF, 3, .9f);
        brush.Eye(-6, 0, 6);
        brush.Eye(7, 0, 6);
    }

    public override Joint Ringleader() => Hanging(0, 0, RingleaderHeight, 1.15f, 0x9A5AE8, 0, 5);

    /// <summary>Pulls itself up and out.</summary>
    public override Stance Leave(double time) => new(0, -Way(time) * RingleaderHeight, 0, 1 - Way(time) * .4f, 1 - Way(time));

    /// <summary>
    /// Stays at 0 for the first tenth of a second, so the spider hesitates before it climbs. Leave
    /// takes the height to zero with it, but the width only to .6.
    /// </summary>
    private static float Way(double time) => Ramp(time, .1f, ExitSeconds);

    public override Joint Spill()
    {
        // Painted for the left corner and reused on the right with width -1. The sweep starts at
        // -8 degrees, slightly above the horizontal, so the web lies across the frame.
        Picture web = Picture("spill", new(-18, -26, 84, 66), brush => PaintWeb(brush, -6, -4, -8, 60, 66));
        return Joint.Group(
            new Joint(web, Stance.Origin),
            new Joint(web, new Stance(Width, 0, 0, -1)),
            Crawler(584, -5, 0xFF6B8A, 0, 6),
            Crawler(104, -4, 0x58C8F0, 1, 12));
    }

    protected override void PaintAir(Brush brush)
    {
        brush.Flat(Block(0, 0, Width, Height + 10, 0), 0x2A1450, .4f);
        // Angles run clockwise from the right, as y grows downwards: 0 to 90 fills a top left
        // corner, 90 to 180 a top right one, 180 to 270 a bottom right one. The third web hangs
        // from the ceiling.
        PaintWeb(brush, 8, 8, 0, 90, 150);
        PaintWeb(brush, Width - 8, 8, 90, 90, 150);
        PaintWeb(brush, 330, 0, 20, 140, 96);
        PaintWeb(brush, Width - 8, Height, 180, 90, 90);
    }

    /// <summary>
    /// In the calls to Hanging, y and length are the same number, because y is measured from the
    /// room's top and the thread has to reach up to Top.
    /// </summary>
    protected override Joint Gang() => Joint.Group(
        Lights.Glow(330, 90, 190, 90, 0xC08AFF, .35f),
        Cocoon(508),
        Hanging(130, 52, 52, .42f, 0x58C8F0, 0, 14),
        Hanging(230, 34, 34, .32f, 0xFF8A4A, 1, 10),
        Hanging(440, 44, 44, .36f, 0x8FE04A, 2, 16));

    public override Joint People() => Joint.Group(
        Person(192, 0x5CC24A, 1, new(time => -56 + Wave(time, 6, 14), _ => 20), Mood.Calm, Broom()),
        Crawler(90, 171, 0xFF6B8A, 2, 30),
        Crawler(570, 171, 0xFF8A4A, 3, 24));

    /// <summary>A fan of threads from one corner, joined by sagging arcs.</summary>
    private static void PaintWeb(Brush brush, float x, float y, float from, float sweep, float size)
    {
        const int threads = 6;
        for (int i = 0; i < threads; i++)
        {
            SKPoint end = End(i, size);
            brush.Line($"M{x} {y} L{end.X} {end.Y}", White, 2, .85f);
        }
        // Four rings at size * ring / 4.6: a size of 150 gives radii of about 33, 65, 98 and 130,
        // so the threads stick out beyond the last ring.
        for (int ring = 1; ring < 5; ring++)
        {
            float radius = size * ring / 4.6f;
            for (int i = 0; i < threads - 1; i++)
            {
                SKPoint start = End(i, radius);
                SKPoint end = End(i + 1, radius);
                // Halfway between two threads and at .8 of the radius, which bends the arc towards
                // the corner.
                SKPoint sag = End(i + .5f, radius * .8f);
                brush.Line($"M{start.X} {start.Y} Q{sag.X} {sag.Y} {end.X} {end.Y}", White, 1.6f, .8f);
            }
        }

        // Takes fractions of a thread as well. Dividing by threads - 1 puts the last thread
        // exactly at from + sweep; with 0 and 90, thread 2.5 lies at 45 degrees.
        SKPoint End(float thread, float radius)
        {
            (float sin, float cos) = MathF.SinCos((from + sweep * thread / (threads - 1)) * MathF.PI / 180);
            return new(x + cos * radius, y + sin * radius);
        }
    }

    private Joint Hanging(float x, float y, float length, float size, uint colour, float phase, float swing)
    {
        // Visible for 10 units below its origin, hence the division by 10 where it is stretched.
        // The block is larger than the bounds, so no rounded or open end shows.
        Picture thread = Picture("thread", new(-2, -1, 2, 11), brush => brush.Flat(Block(-1, -2, 2, 14, 0), White, .9f), 1);
        // The spider moves down by Swing, so the thread's start moves up by the same amount and
        // its length grows by it. With y and length 52 and a swing of 14, the body is at 66, the
        // thread starts at 66 - 60 = 6, and its stretch of 6 gives 60 units.
        return new(null, time => new(x, y + Swing(time)),
            new Joint(thread, time => new(0, Top - length - Swing(time), 0, 1, (length - Top + Swing(time)) / 10)),
            Spider(size, colour, phase));

        float Swing(double time) => Wave(time, 1.5f, swing, phase);
    }

    /// <summary>
    /// y is the ground line; the 12 units lift the body so that legs at size .3 stand about on it.
    /// </summary>
    private Joint Crawler(float x, float y, uint colour, float phase, float reach) =>
        new(null, time => new(x + Wave(time, .8f, reach, phase * 2), y - 12), Spider(.3f, colour, phase));

    private Joint Spider(float size, uint colour, float phase)
    {
        Picture leg = Picture($"leg.{colour:x}", new(-52, -32, 8, 34), brush =>
            brush.Tube("M0 0 Q-22 -30 -32 -10 Q-38 8 -44 26", Dark(colour, .25f), 6));
        Picture body = Picture($"body.{colour:x}", new(-44, -44, 44, 44), brush => PaintBody(brush, colour));
        return new(null, Stance.Sized(0, 0, size),
        [
            .. Enumerable.Range(0, 4).SelectMany(i => new[] { -1, 1 }, (i, side) => new Joint(leg, time =>
            {
                // The four pairs rest at -34, -10, 14 and 38, and i * 1.6 sends the step through
                // them one after another. Phase keeps several spiders apart.
                float turn = -34 + i * 24 + Wave(time, 6, 7, i * 1.6f + phase);
                // The leg is drawn pointing left, so side 1 mirrors it with width -1, and the turn
                // changes sign with the side to keep both halves symmetrical.
                return new(18 * side, i * 6 - 8, turn * .7f * side, -side);
            })),
            new Joint(body, time => new(0, 0, Wave(time, 2, 3, phase), 1, 1 + Wave(time, 3, .02f))),
        ]);
    }

    private static void PaintBody(Brush brush, uint colour)
    {
        brush.Solid(Star(0, 0, 37, 32, 22), colour, 2.6f, .9f);
        brush.Flat(Oval(-12, -24, 8, 4), White, .5f);
        brush.Eye(-11, -7, 10, .3f);
        brush.Eye(12, -7, 10, -.3f);
        brush.Eye(-24, -16, 5);
        brush.Eye(25, -16, 5);
        brush.Eye(0, -22, 5.6f);
        brush.Flat("M-15 9 Q0 17 15 9 Q11 24 0 24 Q-11 24 -15 9Z", 0x4A1040);
        brush.Solid("M-9 11 l3 11 l4 -10Z M9 11 l-3 11 l-4 -10Z", White, 1.4f);
    }

    /// <summary>Somebody was too slow.</summary>
    private Joint Cocoon(float x)
    {
        Picture cocoon = Picture("cocoon", new(-36, -90, 36, 8), brush =>
        {
            Shape wrap = "M-22 0 C-34 -30 -30 -82 0 -84 C30 -82 34 -30 22 0 Q0 8 -22 0Z";
            brush.Solid(wrap, 0xF4F2FF, 2.6f, .5f, .5f);
            // The strips run from -34 to 34, wider than the body, and the clip trims them to the
            // outline. The brown gap covers the strips, and the eyes are painted after it so that
            // they look out.
            brush.Inside(wrap, () =>
            {
                for (int i = 0; i < 8; i++)
                {
                    brush.Line($"M-34 {-78 + i * 11} Q0 {-66 + i * 11} 34 {-80 + i * 11}", 0xA8A0D0, 2.4f, .8f);
                }
                brush.Flat(Block(-19, -60, 38, 17, 8), 0x7A4A3A);
            });
            brush.Eye(-8, -52, 6.5f, .5f);
            brush.Eye(9, -52, 6.5f, .5f);
        });
        // The product of a fast and a slow wave, with the slow one's lower half cut to zero, gives
        // bursts of wriggling with rests between. The shadow stays still.
        return Joint.Group(
            Lights.Shadow(x, 171, 28, 7, .7f),
            new Joint(cocoon, time => new(x, 170, Wave(time, 9, 3) * MathF.Max(0, Wave(time, 1.4f)))));
    }

    private Joint Broom()
    {
        Picture broom = Picture("broom", new(-14, -32, 14, 52), brush =>
        {
            brush.Tube("M0 -26 V28", 0xB9793F, 3.4f, 3);
            brush.Solid("M-5 26 H5 L10 48 H-10Z", 0xF2C14E);
            brush.Line("M-3 32 L-5 46 M0 32 V46 M3 32 L5 46", 0x8A5A1E, 1.4f);
        });
        // Sweeps between 32 and 84 degrees at rate 6, the same as the holder's arm, so broom and
        // arm keep time.
        return new(broom, time => new(0, 0, 58 - Wave(time, 6, 26)));
    }
}
