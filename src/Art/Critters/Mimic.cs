/*
 * Builds a walking chest whose lid claps open and shut over a tongue and two rows of teeth. Moving
 * hangs chest, glow, tongue, lid and load on one bouncing joint, while the two legs stay outside
 * it and step on their own. PaintChest and PaintLid each draw one row of teeth, and these meet
 * when the lid is low.
 */
namespace BrakmorTolvin.Art;

/// <summary>A treasure chest on short legs, with teeth. Takes several taps.</summary>
public sealed class Mimic : Critter
{
    private const uint Wood = 0xB9683A;

    public override string Name => "char_visitor_mimic";
    /// <summary>
    /// Critter.Dying turns the body around the middle of this height, here (-110 + 2) / 2 = -54, so
    /// a change moves that pivot as well as the tap target.
    /// </summary>
    public override Box Body => new(-62, -110, 62, 2);

    protected override Stance HatPlace => Stance.Sized(0, -102, 1.2f);

    protected override Joint Moving(Joint? load, Joint hat)
    {
        Picture leg = Picture("mimic.leg", new(-18, -30, 24, 12), brush =>
        {
            brush.Tube("M0 -20 V-2", 0xE0904A, 8);
            brush.Solid("M-10 4 C-12 -8 12 -8 18 4 Q18 8 14 8 H-8 Q-12 8 -10 4Z", 0x6A4AB0, 2.6f);
        });
        Picture chest = Picture("mimic.chest", new(-62, -54, 62, 12), PaintChest);
        Picture lid = Picture("mimic.lid", new(-62, -58, 62, 22), PaintLid);
        Picture tongue = Picture("mimic.tongue", new(-18, -6, 18, 44), brush =>
        {
            brush.Solid("M-13 -2 H13 L11 28 Q0 42 -11 28Z", 0xFF6B8A, 2.6f, .8f);
            brush.Line("M0 4 V26", 0xB02A58, 2.6f);
        });
        // The hat is a child of the lid so that it claps along. Its offset of 68 cancels the lid's
        // -48 and the bouncing joint's -20, so HatPlace still counts from the feet. The load comes
        // last and is drawn in front of the chest.
        return Joint.Group(
            Lights.Shadow(0, 0, 60, 10, .6f),
            Leg(-26, 0),
            Leg(24, MathF.PI),
            new Joint(null, time => new(0, -20 - MathF.Abs(Wave(time, 7, 6)), Wave(time, 7, 3)),
                new Joint(chest, Stance.Origin),
                Lights.Glow(0, -46, 56, 26, 0xFFD95A, time => .7f + Wave(time, 5, .15f)),
                new Joint(tongue, time => new(12, -40, Wave(time, 7, 10), 1, 1 + Wave(time, 14, .1f))),
                new Joint(lid, time => new(0, -48 - MathF.Abs(Wave(time, 3.5f, 8)), -4 - MathF.Abs(Wave(time, 3.5f, 9))),
                    new Joint(null, new Stance(0, 68), hat)),
                load ?? Joint.Group()));

        // Max cuts off the lower half of the wave: the foot rests at -4 for one half of a step and
        // lifts in the other. A phase of π gives the second leg the opposite half.
        Joint Leg(float x, float phase) =>
            new(leg, time => new(x, -4 - MathF.Max(0, Wave(time, 7, 9, phase)), Wave(time, 7, 16, phase + 1)));
    }

    private static void PaintChest(Brush brush)
    {
        brush.Solid(Block(-52, -44, 104, 48, 9), Wood, 3, .8f, .5f, 6);
        brush.Flat(Block(-46, -46, 92, 14, 6), 0x5A1A38);
        // Six teeth, each 15 wide, stand side by side from -45 to 45. The band painted last covers
        // their roots at -32.
        for (int i = 0; i < 6; i++)
        {
            brush.Solid($"M{-45 + i * 15} -32 l7.5 -15 l7.5 15Z", White, 1.8f);
        }
        brush.Solid(Block(-40, -32, 11, 36, 3), Honey, 2.4f);
        brush.Solid(Block(29, -32, 11, 36, 3), Honey, 2.4f);
        brush.Solid(Block(-52, -33, 104, 9, 3), Honey, 2.4f);
    }

    private static void PaintLid(Brush brush)
    {
        // The upper teeth come first, so that the lid hides their roots and only the points hang
        // out.
        for (int i = 0; i < 6; i++)
        {
            brush.Solid($"M{-45 + i * 15} 2 l7.5 15 l7.5 -15Z", White, 1.8f);
        }
        brush.Solid("M-54 4 C-56 -44 -34 -52 0 -52 C34 -52 56 -44 54 4 Q0 10 -54 4Z", Wood, 3, .9f, .5f, 6);
        brush.Solid("M-42 4 C-42 -34 -38 -44 -33 -48 L-23 -50 C-30 -34 -30 -10 -30 5Z M42 4 C42 -34 38 -44 33 -48 L23 -50 C30 -34 30 -10 30 5Z", Honey, 2.4f);
        brush.Eye(-13, -22, 11, .3f);
        brush.Eye(14, -22, 11, .3f);
        brush.Line("M-28 -40 L-4 -34 M30 -40 L6 -34", 0x5A2A18, 5);
    }
}
