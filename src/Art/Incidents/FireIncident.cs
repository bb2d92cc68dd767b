/*
 * Supplies the pictures and motion for a fire: a sign, a big flame with a face, flames that spill
 * at both sides, a burning background and two people. Flame is the shared building block, placed
 * many times with its own size and phase. The class keeps no state; poses are worked out from the
 * time passed in, and the index given to Scatter sets the copies apart. In the groups, later
 * joints are meant to lie over earlier ones.
 */
namespace BrakmorTolvin.Art;

using static Theme.Room;

/// <summary>A grinning flame and its children.</summary>
public sealed class FireIncident : IncidentArt
{
    public override string Name => "fire";
    public override uint Colour => 0xFF7A2E;

    public override void PaintSign(Brush brush)
    {
        brush.Solid("M0 30 C-30 30 -28 0 -14 -12 Q-12 -4 -6 -4 Q-8 -22 6 -34 Q6 -16 16 -6 C32 10 24 30 0 30Z", 0xFF6B2E, 3, .9f);
        brush.Flat("M0 26 C-15 26 -14 10 -5 2 Q0 6 2 -6 C16 8 14 26 0 26Z", 0xFFE14D);
    }

    public override Joint Ringleader()
    {
        // The face is a picture of its own, so it can drift and tilt by its own waves while the
        // flame behind it stretches. It has to follow the flame in the group to stay visible.
        Picture face = Picture("face", new(-40, -40, 40, 36), PaintFace);
        return Joint.Group(
            Lights.Glow(0, -60, 130, 0xFFB03A, .6f),
            Flame(0, 0, 1.9f, 0),
            new Joint(face, time => new(Wave(time, 3, 2), -44 + Wave(time, 5, 2), Wave(time, 3, 4))));
    }

    /// <summary>
    /// The left flames stand at x 34 to 130 and the right ones at 486 to 606, which leaves the
    /// middle free.
    /// </summary>
    public override Joint Spill() => Joint.Group(
        Effects.Group(5, i => Flame(34 + i * 24, 5, Scatter.Between(i, .34f, .56f), i)),
        Effects.Group(6, i => Flame(486 + i * 24, 5, Scatter.Between(i + 3, .3f, .56f), i * 2)));

    protected override void PaintAir(Brush brush) => brush.Flat(Block(0, 0, Width, Height + 10, 0), 0x3A0A28, .58f);

    /// <summary>
    /// Fifteen flames stand 40 apart, from x 36 to 596. Their feet alternate between y 142 and 148,
    /// and the phase grows by 1.3 from one to the next, so the row neither lines up nor sways in
    /// step.
    /// </summary>
    protected override Joint Gang() => Joint.Group(
        Lights.Glow(315, 150, 330, 110, 0xFF4A1E, .8f),
        Effects.Group(5, i => Effects.Steam(80 + i * 116, 70, 3, 0x5A3A58, .6f, 50)),
        Effects.Group(15, i => Flame(36 + i * 40, 142 + i % 2 * 6, Scatter.Between(i, .55f, 1.05f), i * 1.3f)));

    /// <summary>
    /// The front flames form two clusters, x 230 to 290 and 380 to 458, between the two people at
    /// 118 and 528.
    /// </summary>
    public override Joint People() => Joint.Group(
        Effects.Group(8, i => Flame(i < 4 ? 230 + i * 20 : 380 + (i - 4) * 26, 176, Scatter.Between(i + 5, .4f, .7f), i * 2.1f)),
        Person(118, 0xFFC42B, 1, new(-60, 15), Mood.Calm, Extinguisher()),
        Person(528, 0x4FA8F0, -1, Panic()),
        Effects.Group(18, i => Lights.Glow(Scatter.Between(i, 4, 8), 0xFFD05A, time =>
        {
            // Goes from 0 to 1 in 1.6 seconds and starts over. The spark climbs from y 160 to 20
            // while its strength falls to 0, so it is gone when it jumps back down. At .5 it is at
            // y 90 with strength .5.
            float rise = Loop(time, 1.6f, Scatter.Of(i * 3));
            return (40 + Scatter.Of(i) * 550 + Wave(time, 4, 8, i), 160 - rise * 140, 1 - rise);
        })));

    /// <summary>It dies down.</summary>
    public override Stance Leave(double time)
    {
        // Reaches 1 at 70% of the exit time. Height falls evenly and width by the square, so the
        // fire sinks before it narrows: halfway it is still .75 wide but only .5 tall.
        float way = Ramp(time, 0, ExitSeconds * .7f);
        return new(0, 0, 0, 1 - way * way, 1 - way);
    }

    private Joint Flame(float x, float y, float size, float phase)
    {
        // The flame's foot is at the origin of its picture, so scaling and turning leave it
        // standing on x, y. Height varies by .14 and width by only .06, with the phase shifted by
        // 1 so that the two do not peak together.
        Picture flame = Picture("flame", new(-34, -86, 32, 12), PaintFlame, 2);
        return new(flame, time =>
            new(x, y, Wave(time, 7, 5, phase), size * (1 + Wave(time, 9, .06f, phase)), size * (1 + Wave(time, 11, .14f, phase + 1))));
    }

    private static void PaintFlame(Brush brush)
    {
        brush.Solid("M0 6 C-32 6 -30 -24 -16 -38 Q-14 -28 -8 -28 Q-12 -58 6 -78 Q4 -54 16 -42 Q20 -48 18 -54 C34 -30 30 6 0 6Z", 0xFF5A2E,
            2.4f, .9f);
        brush.Solid("M0 4 C-20 4 -20 -16 -10 -26 Q-6 -20 -2 -22 Q-4 -42 5 -54 Q4 -36 13 -28 C22 -16 18 4 0 4Z", 0xFFB02E, 0, .9f, .2f);
        brush.Flat("M0 2 C-11 2 -11 -10 -4 -17 Q0 -14 2 -24 C12 -12 11 2 0 2Z", 0xFFF6B0);
    }

    private static void PaintFace(Brush brush)
    {
        brush.Line("M-26 -24 L-8 -16 M26 -24 L8 -16", 0x7A1A20, 5.4f);
        brush.Eye(-12, -6, 9, .3f);
        brush.Eye(12, -6, 9, -.3f);
        brush.Flat("M-20 9 Q0 17 20 9 Q16 31 0 31 Q-16 31 -20 9Z", 0x7A1A20);
        brush.Flat("M-16 11 l6 8 l5 -6 l5 7 l5 -7 l5 6 l6 -8 Q0 18 -16 11Z", White);
    }

    private Joint Extinguisher()
    {
        Picture bottle = Picture("extinguisher", new(-14, -26, 32, 24), brush =>
        {
            brush.Solid("M2 -14 L26 -20 L28 -12 L4 -8Z", 0x4A4468);
            brush.Solid(Block(-9, -12, 18, 32, 7), 0xF0414E, 2.2f, .9f);
            brush.Solid(Block(-6, -20, 12, 10, 3), 0x6A6498);
            brush.Flat(Block(-5, -2, 10, 9, 2), White);
        });
        return Joint.Group(
            new Joint(bottle, Stance.Origin),
            Effects.Group(12, i => Lights.Dot(White, time =>
            {
                // Twelve puffs share a loop of .6 seconds and start a twelfth apart, which gives a
                // steady jet. They leave the nozzle at 28, -16, travel 74 units and fan out as way
                // grows. Size goes from 3 to 10 and opacity from .85 to .17.
                float way = Loop(time, .6f, i / 12f);
                return Stance.Sized(28 + way * 74, -16 + (Scatter.Of(i) - .5f) * 40 * way, 3 + way * 7, 0, .85f * (1 - way * .8f));
            })));
    }
}
