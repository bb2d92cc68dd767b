/*
 * Builds a flying vulture with its load below the claws. Moving draws one wing picture twice,
 * behind and in front of the body, and drives both wings and the rise of the whole bird from Flap,
 * so they keep time. PaintWing and PaintBody draw around the joints' own origins.
 */
namespace BrakmorTolvin.Art;

/// <summary>Flies with its loot in the claws. 0, 0 is its belly.</summary>
public sealed class Vulture : Critter
{
    private const uint Feathers = 0x6A4A9A;
    private const uint Skin = 0xFF9AA8;

    public override string Name => "char_present_vulture";
    /// <summary>
    /// The middle of this height is -13, the point around which Critter.Dying turns the bird.
    /// </summary>
    public override Box Body => new(-70, -66, 72, 40);

    protected override Stance HatPlace => Stance.Sized(30, -55, .72f, 4);

    protected override Joint Moving(Joint? load, Joint hat)
    {
        Picture wing = Picture("vulture.wing", new(-124, -40, 18, 68), PaintWing);
        Picture body = Picture("vulture.body", new(-52, -70, 68, 42), PaintBody);
        Picture claws = Picture("vulture.claws", new(-22, -8, 22, 26), brush =>
            brush.Tube("M-8 0 V12 M8 0 V12 M-13 17 Q-8 9 -3 17 M3 17 Q8 9 13 17", 0xFFB52E, 4, 3.4f));
        // The far wing is mirrored by its negative scale, so its turn needs the opposite sign for
        // both wings to beat together. The load lies behind the claws, which seem to grip it. The
        // hat shares the body's joint at 0, 0 and needs no offset.
        return new(null, time => new(0, -Flap(time) * 6),
            new Joint(wing, time => new(18, -8, Flap(time) * 26 + 6, -.92f)),
            new Joint(null, time => new(0, 72, Wave(time, 3, 7)), load ?? Joint.Group()),
            new Joint(claws, new Stance(0, 22)),
            new Joint(null, time => new(0, 0, Wave(time, 3.5f, 2)), new Joint(body, Stance.Origin), hat),
            new Joint(wing, time => new(-14, -6, -Flap(time) * 26 - 4)));

        static float Flap(double time) => Wave(time, 7);
    }

    private static void PaintWing(Brush brush)
    {
        // Five feathers fan out from x -38 to -74, turned from 14 to 74 degrees and darker toward
        // the tip. They come first so that the wing covers their roots.
        for (int i = 0; i < 5; i++)
        {
            uint feather = Dark(Feathers, .1f + i * .04f);
            brush.At(-38 - i * 9, 2, () => brush.Solid(Oval(0, 22, 9, 25), feather, 2.2f, .8f), 1, 14 + i * 15);
        }
        brush.Solid("M6 10 Q-10 -26 -54 -20 Q-84 -14 -90 6 Q-50 6 -34 22 Q-10 30 6 10Z", Feathers, 2.6f, .8f);
    }

    private static void PaintBody(Brush brush)
    {
        brush.Solid("M-20 8 L-46 16 L-42 26 L-30 24 L-34 34 L-12 24Z", Dark(Feathers, .15f), 2.2f);
        brush.Solid(Oval(0, 4, 29, 23), Feathers, 2.6f, .8f);
        brush.Tube("M16 -8 Q34 -14 28 -32", Skin, 11, 4.4f);
        Shape ruff = Oval(17, -12, 14, 8);
        // Seven circles from x 2 to 32, with the odd ones 6 lower, give the ruff its ragged edge.
        // They are gathered in one shape because Solid shades by the bounds of what it gets, so
        // the light runs over the whole ruff.
        for (int i = 0; i < 7; i++)
        {
            ruff = ruff.With(Circle(2 + i * 5, -14 + MathF.Abs(i - 3) * 1.4f + i % 2 * 6, 6.5f));
        }
        // Painted after the neck and before the head, to cover the foot of the neck.
        brush.Solid(ruff, 0xFFF4F0, 2, .5f);
        brush.Solid(Oval(32, -42, 17, 16), Skin, 2.6f, .9f);
        brush.Solid("M44 -48 Q66 -46 60 -26 Q56 -32 44 -32Z", 0xFFB52E, 2.4f, .9f);
        brush.Eye(38, -46, 7.4f, .4f);
        brush.Line("M28 -56 L46 -52", 0x5A2040, 4.4f);
        brush.Line("M24 -56 l-4 -8 M30 -58 l0 -7", 0x5A2040, 2.6f);
    }
}
