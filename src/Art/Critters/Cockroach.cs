/*
 * Builds the cockroach from leg, feeler and body pictures and moves them with functions of time.
 * Critter reaches Moving through Walking, which passes the load and the hat as ready joints. The
 * group runs from back to front, so the legs lie behind the load and the load behind the body, and
 * load and body share Bob.
 */
namespace BrakmorTolvin.Art;

/// <summary>Survives everything but a tap.</summary>
public sealed class Cockroach : Critter
{
    private const uint Shell = 0xB9562E;

    public override string Name => "char_present_cockroach";
    public override Box Body => new(-48, -58, 56, 2);

    protected override Stance HatPlace => Stance.Sized(37, -43, .62f, 8);

    protected override Joint Moving(Joint? load, Joint hat)
    {
        Picture leg = Picture("roach.leg", new(-12, -6, 8, 24), brush => brush.Tube("M0 0 L-7 8 L-2 18", 0x8A3A20, 4, 3));
        Picture feeler = Picture("roach.feeler", new(-6, -40, 34, 6), brush => brush.Tube("M0 0 Q6 -28 28 -34", 0x8A3A20, 3, 2.6f));
        Picture body = Picture("roach.body", new(-50, -34, 56, 14), PaintBody);
        // The legs hang at x -22, -4 and 14 with phases 0, 2 and 4, so they do not swing together.
        // The hat's offset of 16 cancels the body's -16, which lets HatPlace count from the feet.
        return Joint.Group(
        [
            Lights.Shadow(0, 0, 46, 7, .5f),
            .. Enumerable.Range(0, 3).Select(i => new Joint(leg, time => new(-22 + i * 18, -17, Wave(time, 16, 24, i * 2)))),
            new(null, time => new(-12, -38 - Bob(time), Wave(time, 16, 3)), load ?? Joint.Group()),
            new(null, time => new(0, -16 - Bob(time)),
                new Joint(feeler, time => new(36, -22, Wave(time, 9, 10))),
                new Joint(feeler, time => new(28, -24, Wave(time, 9, 10, 1) - 16)),
                new Joint(body, Stance.Origin),
                new Joint(null, new Stance(0, 16), hat)),
        ]);

        // Never negative, and callers subtract it, so the body only rises from its rest height.
        static float Bob(double time) => MathF.Abs(Wave(time, 16, 2));
    }

    private static void PaintBody(Brush brush)
    {
        brush.Solid("M-44 4 C-44 -26 0 -34 24 -24 Q34 -14 28 4 Q-10 12 -44 4Z", Shell, 2.6f, 1.1f);
        brush.Line("M-36 -4 Q-6 -16 26 -10 M-20 -22 Q-24 -8 -22 6 M2 -27 Q0 -12 2 7", 0x6A2A20, 2.2f, .7f);
        brush.Flat(Oval(-14, -20, 12, 3.4f), White, .5f);
        brush.Solid(Oval(34, -12, 17, 16), 0xD87A3A, 2.4f, .9f);
        brush.Eye(32, -18, 6.4f, .4f);
        brush.Eye(44, -17, 6, .4f);
        brush.Flat("M30 -6 Q40 0 48 -7 Q44 4 37 3 Q31 2 30 -6Z", 0x5A1A20);
        brush.Flat("M35 -4 h4 v3 h-4z", White);
    }
}
