/*
 * Draws the burning stones and the crater that other endings place in their scenes. The pictures
 * are static fields, and Small and Big combine them into joints: a glow, a flickering tail and the
 * stone on top. Position, size and fall are left to the caller, while both stones share one tail
 * picture.
 */
namespace BrakmorTolvin.Art;

/// <summary>Burning stones from the upper right. 0, 0 is the middle of the stone.</summary>
internal static class Meteors
{
    public static readonly Picture Crater = Recipes.Picture("meteor.crater", new(-150, -40, 150, 50), brush =>
    {
        brush.Solid("M-140 8 Q-120 -28 -70 -20 Q0 -34 70 -20 Q124 -26 140 8 Q100 44 0 42 Q-104 44 -140 8Z", 0x7A4A58, 3, .6f, .5f);
        brush.Fade(Oval(0, 6, 104, 22), -16, 28, 0x2A1030, 0x8A2A30, 0xFF8A3A);
    });

    private static readonly Picture s_tail = Recipes.Picture("meteor.tail", new(-40, -170, 110, 30), brush =>
    {
        // The tip lies about 185 from the middle, beyond the radius of 170 where the last colour
        // has no opacity left, so the tail fades out without a hard end.
        brush.Radial("M-25 -4 Q16 -86 92 -160 Q46 -66 25 8 Q0 34 -25 -4Z", 0, 0, 170,
            [Skia(0xFFF0A0), Skia(0xFF8A2E, .85f), Skia(0xFF3A5A, 0)], [0, .35f, 1]);
    });

    private static readonly Picture s_small = Recipes.Picture("meteor.small", new(-26, -26, 26, 26), brush =>
    {
        brush.Solid("M-21 -4 L-11 -20 L9 -21 L21 -4 L16 14 L-2 22 L-17 14Z", 0x8A4A70, 2.6f, .8f);
        brush.Flat(Oval(-5, -6, 5, 3.6f), 0x5A2A50);
        brush.Flat(Oval(8, 5, 4, 3), 0x5A2A50);
    });

    private static readonly Picture s_big = Recipes.Picture("meteor.big", new(-90, -90, 90, 90), brush =>
    {
        Shape stone = "M-78 -12 L-52 -60 L-8 -80 L44 -66 L80 -20 L70 36 L28 76 L-32 72 L-70 38Z";
        brush.Solid(stone, 0x9A5078, 4, .8f, .5f, 9);
        // Keeps dents and glowing cracks within the outline, which the cracks touch at the sides.
        brush.Inside(stone, () =>
        {
            brush.Solid(Oval(-46, -34, 15, 11), 0x6A3058, 0, .2f, .7f);
            brush.Solid(Oval(46, -42, 11, 8), 0x6A3058, 0, .2f, .7f);
            brush.Solid(Oval(-44, 46, 13, 10), 0x6A3058, 0, .2f, .7f);
            brush.Line("M80 30 L50 22 L40 40 M-80 10 L-60 8 L-52 20", 0xFFB03A, 4);
        });
        brush.Eye(-17, -4, 14, -.3f);
        brush.Eye(20, -4, 14, -.3f);
        brush.Line("M-36 -26 L-6 -16 M40 -26 L10 -16", 0x3A1030, 7);
        // The mouth has to come before the teeth, which lie on top of it.
        brush.Flat("M-28 24 Q2 36 32 24 Q24 54 2 54 Q-20 54 -28 24Z", 0x4A1030);
        brush.Flat("M-23 27 l9 10 l8 -8 l8 9 l8 -9 l8 8 l9 -10 Q2 36 -23 27Z", White);
    }, 1.8f);

    /// <summary>
    /// Only the stone spins, in a joint of its own, so the tail keeps pointing to the upper right.
    /// The remainder is taken in double before the cast, which keeps the angle small however long
    /// the time runs.
    /// </summary>
    public static Joint Small() => Joint.Group(
        Lights.Glow(0, 0, 60, 60, 0xFFA03A, .7f),
        new Joint(s_tail, time => new(0, 0, 0, 1 + Wave(time, 31, .06f), 1 + Wave(time, 23, .07f))),
        new Joint(s_small, time => new(0, 0, (float)(time * 200 % 360))));

    /// <summary>
    /// The tail fits the small stone, 42 wide, and is stretched about 3.5 times for this one, 158
    /// wide. The stone doesn't spin, so its face stays upright.
    /// </summary>
    public static Joint Big() => Joint.Group(
        Lights.Glow(0, 0, 260, 260, 0xFF8A3A, .8f),
        new Joint(s_tail, time => new(0, 0, 0, 3.6f + Wave(time, 27, .2f), 3.4f + Wave(time, 19, .2f))),
        new Joint(s_big, Stance.Origin));
}
