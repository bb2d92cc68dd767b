/*
 * Supplies the parts that later stages add to the head. Behind turns a RaccoonStage into joints in
 * drawing order, back to front, and its tests are independent of one another, so the first stage
 * yields nothing and the last yields glow, antennae and brain together. The pictures have their
 * origin at their foot, which the stances set on the crown at about y -74.
 */
namespace BrakmorTolvin.Art;

/// <summary>What grows on the raccoon's head: antennae, and a brain that needed more room. Places are those of the head.</summary>
internal static class RaccoonGrowth
{
    public static readonly Picture BrainMatter = Recipes.Picture("raccoon.brain", new(-62, -68, 62, 20), PaintBrain, 1.4f);
    public static readonly Picture BrainGlass = Recipes.Picture("raccoon.glass", new(-80, -92, 80, 28), PaintGlass, 1.4f);

    /// <summary>Thoughts that shine through the glass.</summary>
    public static readonly Picture BrainGlow = Recipes.Light("raccoon.brainglow", new(-70, -84, 70, 24), brush =>
        brush.Halo(0, -30, 52, 0xFF8AC8, .9f), .5f);

    /// <summary>The left or the right one; both lean outward.</summary>
    public static Picture Antenna(bool left) =>
        Recipes.Picture($"raccoon.antenna.{(left ? "left" : "right")}", new(-40, -92, 40, 10), brush => brush.At(0, 0, () =>
    {
        // Drawn leaning right; mirroring flips the left one, glint included. The side is part of
        // the picture's name because the colour of the ball differs too.
        brush.Tube("M0 4 Q2 -40 20 -66", 0x8FE04A, 6);
        brush.Solid(Circle(21, -70, 13), left ? 0xFFE14Du : 0xFF6FB5u, 3, .9f);
        brush.Flat(Oval(17, -75, 4, 3), White, .9f);
    }, mirrored: left), 1.4f);

    public static IEnumerable<Joint> Behind(RaccoonStage stage)
    {
        if (stage.Glows)
        {
            yield return Lights.Glow(0, -40, 190, 170, 0xFF8AF0, time => .5f + Wave(time, 2.4f, .15f));
        }
        if (stage.Antennae > 0)
        {
            // The offsets of -8 and +8 make the antennae lean apart, and the unequal speeds keep
            // them from swaying in step. The stage's value is used directly as their size.
            yield return new(Antenna(true), time => Stance.Sized(-44, -74, stage.Antennae, Wave(time, 3.1f, 7) - 8));
            yield return new(Antenna(false), time => Stance.Sized(44, -74, stage.Antennae, Wave(time, 2.7f, 7, 1) + 8));
        }
        if (stage.HasOpenBrain)
        {
            // Width and height pulse with different phases, so the brain wobbles instead of merely
            // growing and shrinking.
            yield return new(BrainMatter, time => new(0, -74, 0, 1 + Wave(time, 4, .03f), 1 + Wave(time, 4, .05f, 1)));
            yield return new(BrainGlow, time => new(0, -74, 0, 1, 1, .35f + Wave(time, 4, .2f)));
            // Three glints at x -30, 0 and 30, the middle one 18 lower, with shifted loops so that
            // they do not flash together.
            yield return Effects.Group(3, i =>
                Lights.Glint(White, time => Stance.Sized(i * 30 - 30, -112 + i % 2 * 18, .7f * Swell(Loop(time, 1.1f, i * .37f)))));
            // Comes last so that the brain, its glow and the glints lie under the glass.
            yield return new(BrainGlass, new Stance(0, -74));
        }
    }

    private static void PaintBrain(Brush brush)
    {
        Shape brain = "M-46 6 C-58 -10 -50 -34 -36 -38 C-32 -54 -10 -58 0 -50 C10 -58 32 -54 36 -38 C50 -34 58 -10 46 6 Q0 16 -46 6Z";
        brush.Solid(brain, 0xFF9AB8, 3, .8f, .5f, 6);
        brush.Line("M0 -48 Q-4 -30 2 -18 T0 6 M-34 -34 Q-18 -38 -18 -24 T-36 -12 M-26 -2 Q-14 -10 -12 2 M34 -34 Q18 -38 18 -24 T36 -12 M26 -2 Q14 -10 12 2", 0xB04078, 3.4f, .8f);
    }

    private static void PaintGlass(Brush brush)
    {
        Shape dome = "M-64 8 C-72 -58 -40 -84 0 -84 C40 -84 72 -58 64 8 Q0 24 -64 8Z";
        brush.Glass(dome, 0, -34, 66, .6f);
        brush.Line(dome, White, 3.4f, .9f);
        brush.Line("M-48 -18 C-48 -46 -36 -62 -20 -68", White, 8, .75f);
        // The rim is a dark line with a narrower, paler one laid over it one unit higher, which
        // leaves the thicker dark edge below.
        brush.Line("M-66 8 Q0 26 66 8", 0x5A4A80, 10);
        brush.Line("M-66 7 Q0 25 66 7", 0xC9D2E8, 5.5f);
    }
}
