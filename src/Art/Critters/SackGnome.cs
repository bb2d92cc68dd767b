/*
 * Builds a marching gnome with a sack of treasure behind him. Moving puts sack, load, body and hat
 * on one joint that bounces and sways, and the two boots step outside it. The sack swings a little
 * on its own, so it is a separate picture from the body.
 */
namespace BrakmorTolvin.Art;

/// <summary>A garden gnome who has had enough of gardens. His sack is full.</summary>
public sealed class SackGnome : Critter
{
    public override string Name => "char_visitor_gnome";
    /// <summary>
    /// Reaches further left than right to take in the sack; the middle of its height, -55, is where
    /// Critter.Dying turns him.
    /// </summary>
    public override Box Body => new(-62, -112, 44, 2);

    protected override Stance HatPlace => Stance.Sized(8, -110, .6f);

    protected override Joint Moving(Joint? load, Joint hat)
    {
        Picture boot = Picture("gnome.boot", new(-14, -22, 22, 10), brush =>
        {
            brush.Solid(Block(-6, -18, 12, 16, 4), 0x3A5AA8, 2.4f);
            brush.Solid("M-9 4 C-10 -6 8 -8 18 2 Q18 7 14 7 H-6 Q-10 7 -9 4Z", 0x7A4A2A, 2.6f);
        });
        Picture sack = Picture("gnome.sack", new(-54, -72, 34, 34), PaintSack);
        Picture body = Picture("gnome.body", new(-36, -110, 46, 10), PaintBody);
        // The load sits above the sack's mouth, in front of the sack and behind the gnome. It is
        // the sack's sibling, so it follows the bounce but not the sack's own swing. The hat's 12
        // cancels the joint's -12 and brings HatPlace back to the feet.
        return Joint.Group(
            Lights.Shadow(-6, 0, 46, 8, .6f),
            Leg(-6, 0),
            Leg(14, MathF.PI),
            new Joint(null, time => new(0, -12 - MathF.Abs(Wave(time, 9, 4)), Wave(time, 9, 3)),
                new Joint(sack, time => new(-22, -30, Wave(time, 9, 5, 1))),
                new Joint(null, new Stance(-26, -84), load ?? Joint.Group()),
                new Joint(body, Stance.Origin),
                new Joint(null, new Stance(0, 12), hat)));

        // Max keeps the boot from sinking below -6, so it lifts only in one half of the wave; π
        // puts the other boot in the opposite half.
        Joint Leg(float x, float phase) =>
            new(boot, time => new(x, -6 - MathF.Max(0, Wave(time, 9, 7, phase)), Wave(time, 9, 18, phase + 1)));
    }

    private static void PaintSack(Brush brush)
    {
        // Gold and gem come first, so the sack covers their lower parts and they seem to stick out
        // of it.
        Icons.PaintAt(brush, Icon.GoldBars, -24, -46, .5f, -20);
        Icons.PaintAt(brush, Icon.Gem, 2, -52, .42f, 14);
        brush.Solid("M-34 -36 Q-12 -28 12 -40 C34 -10 30 26 -8 28 C-50 28 -52 -8 -34 -36Z", 0xD9A86A, 3, .8f, .5f, 7);
        brush.Line("M-30 -28 Q-10 -20 12 -32", 0x8A5A2E, 5);
        brush.Solid("M-22 -4 L-8 -10 L2 0 L-6 14 L-20 10Z", 0x8FD14F, 2, .6f);
        brush.Line("M-24 -8 l4 4 M-4 -12 l-2 5 M4 2 l-5 0", 0x5A3A20, 2);
    }

    private static void PaintBody(Brush brush)
    {
        brush.Solid("M-18 0 C-24 -30 -14 -46 8 -46 C30 -46 38 -24 30 0 Q6 8 -18 0Z", 0x3FA0E8, 2.8f, .8f);
        brush.Line("M-19 -10 Q6 0 32 -10", 0x5A3418, 6);
        brush.Solid(Block(3, -13, 11, 10, 2), Honey, 2);
        brush.Solid(Circle(10, -52, 19), 0xFFC9A0, 2.8f, .7f);
        brush.Solid("M-10 -50 C-14 -20 0 -8 14 -14 C30 -8 36 -30 30 -52 C24 -40 16 -44 10 -42 C2 -44 -4 -40 -10 -50Z", 0xF8F4FF, 2.8f, .4f,
            .4f);
        brush.Solid(Oval(14, -49, 8, 6.6f), 0xFF8A7A, 2, .8f);
        brush.Eye(5, -58, 4.6f, .4f);
        brush.Eye(21, -58, 4.6f, .4f);
        // The cap goes on last to cover the top of the head. A season's hat is drawn over it, not
        // in its place.
        brush.Solid("M-14 -60 C-6 -92 4 -100 20 -104 C16 -92 26 -78 34 -62 Q10 -72 -14 -60Z", 0xF0344A, 2.8f, .8f);
    }
}
