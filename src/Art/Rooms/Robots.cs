/*
 * Builds three machines as trees of joints. Each method names its pictures, drawn around the point
 * they turn on, then hangs them under a root at the given x, y, so a movement higher in the tree
 * carries what is below it. The machines hold no state: poses are worked out from the time alone.
 */
namespace BrakmorTolvin.Art;

/// <summary>The moving machines of the Robot Workshop. They stand at x, y.</summary>
internal static class Robots
{
    private const uint Screen = 0x2A3A6A;

    /// <summary>It nods, blinks and waves with the one arm it has.</summary>
    public static Joint Giant(float x, float y)
    {
        Picture body = Recipes.Picture("giant.body", new(-48, -62, 48, 6), PaintBody, 1.4f);
        Picture head = Recipes.Picture("giant.head", new(-36, -52, 36, 8), PaintHead, 1.4f);
        Picture eye = Recipes.Picture("giant.eye", new(-8, -8, 8, 8), brush => brush.Flat(Oval(0, 0, 5, 6.4f), 0x8FFFB0), 1.4f);
        Picture arm = Recipes.Picture("giant.arm", new(-12, -8, 12, 42), brush =>
        {
            brush.Tube("M0 0 V24", 0x8A9AC8, 7);
            brush.Solid("M-8 22 H8 V32 L3 37 V30 H-3 V37 L-8 32Z", 0xFFB52E);
        }, 1.4f);
        // The arm comes before the body so that the shoulder disc, which PaintBody draws at the
        // same -38, -44, covers its upper end. The eyes are children of the head and nod with it.
        return new(null, new Stance(x, y),
            new Joint(arm, time => new(-38, -44, 24 + Wave(time, 2.2f, 14))),
            new Joint(body, Stance.Origin),
            new Joint(head, time => new(Nod(time) * .4f, -54, Nod(time)),
                new Joint(eye, time => new(-10, -18, 0, 1, Lid(time))),
                new Joint(eye, time => new(11, -18, 0, 1, Lid(time)))));

        // Serves as both tilt and sideways shift: at 4 the head leans 4 degrees and moves 1.6.
        static float Nod(double time) => Wave(time, 1.6f, 4);
        // The lid squashes the eye to .15 of its height for the last 5 percent of a cycle of 3,
        // about .15. Both eyes read the same function and blink together.
        static float Lid(double time) => Loop(time, 3) > .95f ? .15f : 1;
    }

    private static void PaintBody(Brush brush)
    {
        brush.Solid(Block(-24, -16, 17, 18), 0x6A7AA8, 2.2f);
        brush.Solid(Block(7, -16, 17, 18), 0x6A7AA8, 2.2f);
        brush.Solid("M-32 -52 H32 Q36 -30 26 -12 H-26 Q-36 -30 -32 -52Z", 0x58C8F0, 2.6f, .9f);
        brush.Solid(Circle(0, -32, 11), 0xFFF0A8, 2.2f);
        Icons.PaintAt(brush, Icon.Bolt, 0, -32, .22f);
        brush.Solid(Circle(-38, -44, 8), 0xFFB52E);
    }

    private static void PaintHead(Brush brush)
    {
        brush.Line("M0 -36 V-44", Outline, 4);
        brush.Solid(Circle(0, -45, 4.4f), 0xFF5A6B, 1.8f);
        // Covers the foot of the antenna, which reaches down to -36 while this box begins at -38.
        brush.Solid(Block(-30, -38, 60, 42, 15), 0x8FE0F8, 2.6f, .9f);
        brush.Solid(Block(-23, -30, 46, 23, 11), Screen);
    }

    /// <summary>An arm of two parts that reaches to the left.</summary>
    public static Joint Welder(float x, float y)
    {
        Picture lower = Recipes.Picture("welder.lower", new(-13, -58, 13, 12), brush =>
        {
            brush.Solid(Block(-7, -52, 14, 56, 6), 0xFF9A2E, 2.4f, .9f);
            brush.Solid(Circle(0, 0, 9), Steel);
        }, 1.4f);
        Picture upper = Recipes.Picture("welder.upper", new(-62, -12, 12, 12), brush =>
        {
            brush.Solid(Block(-46, -6, 46, 12, 5), 0xFFB52E, 2.4f, .9f);
            brush.Solid("M-46 -4 L-58 0 L-46 4Z", Steel, 1.8f);
            brush.Solid(Circle(0, 0, 8), Steel);
        }, 1.4f);
        // The chain runs from base to elbow to tip. The upper part turns on the lower one's top at
        // -50, and the sparks sit at -60, just beyond the nozzle's point at -58, so swaying the
        // base moves them all.
        return new(lower, time => new(x, y, Wave(time, 1.4f, 4)),
            new Joint(upper, new Stance(0, -50, -8), new Joint(null, new Stance(-60, 0), Effects.Sparks())));
    }

    /// <summary>A small one that drives to and fro.</summary>
    public static Joint Rover(float x, float y)
    {
        Picture rover = Recipes.Picture("rover", new(-22, -48, 22, 6), brush =>
        {
            brush.Line("M0 -34 V-42", Outline, 3);
            brush.Solid(Circle(0, -42, 3.6f), 0xFF5A6B, 1.4f);
            brush.Solid(Block(-15, -34, 30, 25, 9), 0xFFF0DC, 2.2f, .9f);
            brush.Solid(Block(-10, -29, 22, 13, 6), Screen, 1.6f);
            brush.Flat(Oval(-2, -23, 2.4f, 3.2f), 0x8FFFB0);
            brush.Flat(Oval(6, -23, 2.4f, 3.2f), 0x8FFFB0);
            brush.Solid(Block(-17, -9, 34, 11, 5), 0x5A6A98);
            for (int i = -1; i <= 1; i++)
            {
                brush.Flat(Circle(i * 10, -3, 3), Steel);
            }
        }, 1.4f);
        // The mirror flips the whole machine when the cosine changes sign; its .9 has to equal the
        // speed given to Wave, or the rover would turn at the wrong moment. The shadow hangs on
        // the root and stays on the floor, while the body alone hops, only upward because of the
        // negative Abs.
        return new(null, time => new(x + Wave(time, .9f, 22), y, 0, Math.Cos(time * .9f) > 0 ? 1 : -1),
            Lights.Shadow(0, 1, 22, 5, .6f),
            new Joint(rover, time => new(0, -MathF.Abs(Wave(time, 9)))));
    }
}
