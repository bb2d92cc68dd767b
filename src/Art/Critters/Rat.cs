/*
 * Builds a running rat with its load on its back. Moving layers shadow, tail, legs, load and body
 * from back to front, so the body covers the lower part of the load. Tail, load and body subtract
 * the same Bob and rise together, while the legs keep their height.
 */
namespace BrakmorTolvin.Art;

/// <summary>Runs with its loot tied to the back.</summary>
public sealed class Rat : Critter
{
    private const uint Fur = 0x9A8AC8;
    private const uint Skin = 0xFF9AB8;

    public override string Name => "char_present_rat";
    public override Box Body => new(-48, -62, 66, 2);

    protected override Stance HatPlace => Stance.Sized(31, -46, .62f, 14);

    protected override Joint Moving(Joint? load, Joint hat)
    {
        Picture tail = Picture("rat.tail", new(-72, -42, 8, 12), brush => brush.Tube("M0 0 Q-24 6 -36 -10 T-62 -26", Skin, 6));
        Picture leg = Picture("rat.leg", new(-10, -8, 20, 24), brush => brush.Tube("M0 0 L2 12 H10", Skin, 6));
        Picture body = Picture("rat.body", new(-48, -54, 66, 20), PaintBody);
        // The four legs hang at x -24, -9, 6 and 21, each 2.4 further in phase than the last,
        // which makes a scurry instead of a march. The hat's 12 cancels the body's -12, so
        // HatPlace counts from the feet while the hat tilts with the body.
        return Joint.Group(
        [
            Lights.Shadow(0, 0, 46, 8, .5f),
            new(tail, time => new(-32, -16 - Bob(time), Wave(time, 8, 10))),
            .. Enumerable.Range(0, 4).Select(i => new Joint(leg, time => new(-24 + i * 15, -13, Wave(time, 12, 30, i * 2.4f)))),
            new(null, time => new(-12, -38 - Bob(time), Wave(time, 12, 4)), load ?? Joint.Group()),
            new(null, time => new(0, -12 - Bob(time), Wave(time, 12, 2)), new Joint(body, Stance.Origin),
                new Joint(null, new Stance(0, 12), hat)),
        ]);

        static float Bob(double time) => MathF.Abs(Wave(time, 12, 3));
    }

    private static void PaintBody(Brush brush)
    {
        // The far ear is painted before the body, which covers its foot; the near ear follows
        // after it.
        brush.Solid(Oval(12, -30, 13, 14), Fur, 2.4f);
        brush.Flat(Oval(12, -29, 8, 9), Skin);
        brush.Solid("M-40 2 C-48 -24 -10 -34 10 -30 C30 -36 50 -20 56 -6 Q58 2 46 4 Q0 14 -40 2Z", Fur, 2.6f, .8f);
        brush.Flat("M-30 3 Q0 10 38 4 Q0 -4 -30 3Z", Light(Fur, .6f), .7f);
        brush.Solid(Oval(27, -33, 14, 15), Fur, 2.4f);
        brush.Flat(Oval(28, -32, 9, 10), Skin);
        brush.Eye(36, -16, 6.6f, .4f);
        brush.Solid(Circle(56, -5, 5), 0xFF6B8A, 1.8f);
        brush.Solid("M44 2 H52 V12 H44Z", White, 1.6f);
        brush.Line("M48 3 V11", 0xA8A0C0, 1.2f);
        brush.Line("M42 -3 L30 -8 M42 0 L30 1", 0x4A3A70, 1.6f);
        // The strap belongs to the body picture, so it shows with or without a load.
        brush.Line("M-16 -28 Q-14 -8 -18 6", 0xF0414E, 5);
    }
}
