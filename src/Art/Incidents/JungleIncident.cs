/*
 * Draws and animates a room overgrown by a biting plant. Biter builds a whole flower from a neck
 * and two jaws and serves both the ringleader and the two smaller plants of the gang. PaintLeaf is
 * shared by the air and by the vines on the frame, where its index alone settles a leaf's colour,
 * size and angle. No state is kept, and motion is a function of time, with phases that keep the
 * parts out of step.
 */
namespace BrakmorTolvin.Art;

using static Theme.Room;

/// <summary>A plant that was watered too well, with three mouths.</summary>
public sealed class JungleIncident : IncidentArt
{
    private const uint Vine = 0x3FA848;

    public override string Name => "jungle";
    public override uint Colour => 0x5CC24A;

    public override void PaintSign(Brush brush)
    {
        brush.Solid("M-28 4 C-28 -30 20 -34 28 -4 Q0 -6 -28 4Z", 0xE0489A, 3, .9f);
        brush.Solid("M-28 8 Q0 0 28 2 C24 30 -20 32 -28 8Z", 0xE0489A, 3, .7f);
        for (int i = 0; i < 5; i++)
        {
            // Teeth start at x = -20, -11, -2, 7 and 16, and hang 9 units down from the upper lip.
            brush.Solid($"M{-20 + i * 9} 2 l4 9 l4 -10Z", White, 1.6f);
        }
        brush.Eye(6, -14, 6);
    }

    /// <summary>
    /// Uses the inherited Spot, so the neck's foot at 0, 0 lands at 318, 172. Phase 0 differs from
    /// the gang's 1 and 2, so the three mouths do not snap together.
    /// </summary>
    public override Joint Ringleader() => Biter(0, 0, 1.02f, 1, 0);

    public override Joint Spill()
    {
        // Both pictures are painted in room coordinates and turn about the room's top left corner.
        // At x = 640 a turn of .3 degrees already moves the right vines some 3 units up or down,
        // so keep these angles tiny.
        Picture left = Picture("spill.left", new(-56, -48, 220, 186), PaintLeftVines);
        Picture right = Picture("spill.right", new(570, -56, Width + 56, 186), PaintRightVines);
        return Joint.Group(new Joint(left, time => new(0, 0, Wave(time, 1.2f, .4f))),
            new Joint(right, time => new(0, 0, Wave(time, 1.4f, .3f, 1))));
    }

    protected override void PaintAir(Brush brush)
    {
        brush.Flat(Block(0, 0, Width, Height + 10, 0), 0x0F3A20, .42f);
        foreach (string vine in (ReadOnlySpan<string>)[
            "M0 60 Q90 20 170 50 T330 30 T480 56 T640 20", "M0 150 Q60 90 40 40 Q36 16 70 0", "M640 130 Q570 100 590 50 Q600 20 560 0",
            "M120 0 Q140 50 110 86 Q96 110 124 126", "M450 0 Q430 40 460 70 Q480 92 452 108"])
        {
            brush.Tube(vine, Vine, 11, 4.4f);
        }
        for (int i = 0; i < 44; i++)
        {
            // The first 28 leaves crowd under the ceiling at y 16 to 66, the other 16 may hang
            // down to 140. The seed i + 60 keeps the height from following the x position.
            PaintLeaf(brush, Scatter.Of(i) * 630, i < 28 ? Scatter.Between(i + 60, 16, 66) : Scatter.Between(i + 60, 20, 140), i);
        }
    }

    protected override Joint Gang() => Joint.Group(
        Lights.Glow(330, 80, 200, 90, 0xB8FF5A, .3f),
        Biter(92, 150, .62f, 1, 1),
        Biter(566, 150, .7f, -1, 2));

    public override Joint People() => Joint.Group(
        Person(196, 0xF25F4C, 1, new(time => -58 + Wave(time, 7, 8), _ => 20), Mood.Calm, Shears()),
        Person(470, 0xB07BF0, -1, Panic(1)),
        Effects.Group(14, i => Lights.Glow(6, 0xF0FF7A, time =>
        {
            // Sparks differ in both duration, 4 to 6 seconds, and starting point, so they do not
            // fall as one row. Swell in the next line hides the jump from y = 160 back to 30.
            float fall = Loop(time, Scatter.Between(i, 4, 6), Scatter.Of(i * 5));
            return (40 + Scatter.Of(i * 3) * 550 + Wave(time, 1, 10, i), 30 + fall * 130, Swell(fall));
        })));

    /// <summary>A flower with a thick neck that snaps its jaws.</summary>
    private Joint Biter(float x, float y, float size, int facing, float phase)
    {
        Picture neck = Picture("neck", new(-34, -88, 34, 16), brush =>
        {
            brush.Tube("M0 4 C-30 -20 26 -40 4 -76", 0x4CB84A, 15, 5);
            for (int i = 0; i < 4; i++)
            {
                brush.Solid($"M{-12 + i * 5} {-14 - i * 15} l-9 -4 l7 -6Z", 0xFFE0B0, 1.6f);
            }
        });
        Picture upper = Picture("jaw.upper", new(-84, -70, 56, 20), PaintUpperJaw);
        Picture lower = Picture("jaw.lower", new(-52, -18, 52, 40), PaintLowerJaw);
        // The head is not a child of the neck, so its movement must match by numbers. A sway of 6
        // turns the neck by 3.6 degrees, which shifts its tip, about 80 units up, by 5 units; the
        // head moves 6. Change the factor .6 or the -84 only together with the neck's drawing.
        return new(null, new Stance(x, y, 0, facing * size, size),
            new Joint(neck, time => new(0, 0, Sway(time) * .6f)),
            new Joint(null, time => new(4 + Sway(time), -84, Sway(time)),
                new Joint(lower, time => new(0, 0, Bite(time))),
                new Joint(upper, time => new(0, 0, -Bite(time)))));

        float Sway(double time) => Wave(time, 1.8f, 6, phase);
        // Runs from 0 to 18 degrees and does not go below zero, so the jaws never turn through
        // each other. They turn in opposite directions, which makes the widest gap 36 degrees.
        float Bite(double time) => 9 + Wave(time, 5, 9, phase);
    }

    private static void PaintUpperJaw(Brush brush)
    {
        // Petals fan out behind the head from -110 to 2 degrees in steps of 28. They come before
        // the jaw so that it covers their roots.
        for (int i = 0; i < 5; i++)
        {
            uint petal = i % 2 == 0 ? 0xFFB52Eu : 0xFFD95Au;
            brush.At(-24, -12, () => brush.Solid(Oval(0, -26, 10, 14), petal), 1, -110 + i * 28);
        }
        brush.Solid("M-34 6 C-46 -34 0 -52 30 -28 Q46 -14 44 2 Q10 -4 -34 6Z", 0xE0489A, 2.6f, .9f);
        for (int i = 0; i < 6; i++)
        {
            brush.Solid($"M{-20 + i * 11} 0 l4 13 l6 -13Z", White, 1.6f);
        }
        brush.Flat(Oval(-14, -26, 5, 4), 0xFFB0DC, .9f);
        brush.Flat(Oval(2, -36, 3.6f, 3), 0xFFB0DC, .9f);
        brush.Eye(14, -28, 9, .5f);
        brush.Line("M4 -42 L24 -36", 0x6A1048, 5);
    }

    private static void PaintLowerJaw(Brush brush)
    {
        brush.Solid("M-34 -2 Q10 4 42 -2 Q40 26 4 28 Q-34 26 -34 -2Z", 0xC23A88, 2.6f, .7f);
        brush.Flat("M-20 2 Q10 6 34 2 Q20 15 4 14 Q-12 14 -20 2Z", 0x6A1048);
        for (int i = 0; i < 5; i++)
        {
            // Tips point up at x = -9, 2, 13 and so on, between the upper jaw's tips at -16, -5,
            // 6, so the teeth interlock when the mouth shuts.
            brush.Solid($"M{-14 + i * 11} 3 l5 -12 l5 12Z", White, 1.6f);
        }
    }

    private static void PaintLeftVines(Brush brush)
    {
        brush.Tube("M-14 150 Q-24 90 -6 60 Q10 20 -4 -2 Q-12 -22 14 -24", Vine, 10, 4.4f);
        brush.Tube("M-6 10 Q60 -16 120 2 T200 -2", Vine, 8);
        for (int i = 0; i < 13; i++)
        {
            // Leaves 0 to 6 climb the side from y = 140 to 8, alternating between x = -10 and 4;
            // leaves 7 to 12 follow the upper edge from x = 20 to 160.
            PaintLeaf(brush, i < 7 ? -10 + i % 2 * 14 : 20 + (i - 7) * 28, i < 7 ? 140 - i * 22 : 0, i);
        }
    }

    private static void PaintRightVines(Brush brush)
    {
        brush.Tube("M644 140 Q654 80 636 50 Q622 10 640 -6 Q650 -24 622 -24", Vine, 10, 4.4f);
        for (int i = 0; i < 7; i++)
        {
            PaintLeaf(brush, 640 - i % 2 * 14, 130 - i * 22, i + 4);
        }
    }

    private static void PaintLeaf(Brush brush, float x, float y, int i)
    {
        uint green = (i % 3) switch { 0 => 0x5CC24A, 1 => 0x3FA848, _ => 0x7ED94F };
        // The stem is at 0, 0, so x and y give the point where the leaf is attached, and it turns
        // around that.
        brush.At(x, y, () =>
        {
            brush.Solid("M0 0 C-16 -6 -16 -22 0 -32 C16 -22 16 -6 0 0Z", green, 2, .8f);
            brush.Line("M0 -3 V-24", 0x2F7A2C, 1.6f, .7f);
        }, Scatter.Between(i + 9, .8f, 1.5f), Scatter.Of(i + 30) * 360);
    }

    private Joint Shears()
    {
        Picture blade = Picture("shears", new(-14, -20, 42, 20), brush =>
        {
            brush.Solid("M8 2 L36 12 L38 7 L10 -4Z", PaleSteel, 1.8f);
            brush.Line("M8 0 L-8 -8", 0x7A1426, 8);
            brush.Line("M8 0 L-8 -8", 0xF0414E, 4.6f);
        });
        // One blade drawn twice, the second flipped upside down. The opposite signs of the wave
        // open and close them, while the shared 12 degrees tilts the whole tool.
        return Joint.Group(
            new Joint(blade, time => new(0, 0, 12 + Wave(time, 14, 9))),
            new Joint(blade, time => new(0, 0, 12 - Wave(time, 14, 9), 1, -1)));
    }
}
