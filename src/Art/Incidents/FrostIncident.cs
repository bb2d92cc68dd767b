/*
 * Supplies the pictures and motion for a freeze: a waving snowman, icicles and snow drifts, a
 * figure caught in a block of ice, and a person with a hair dryer amid falling snow. Still parts
 * are painted into named pictures, and joints then move them by functions of time, so no state is
 * kept between frames. Icicles appear both in the background and in the spill, in the same colour
 * and finish.
 */
namespace BrakmorTolvin.Art;

using static Theme.Room;

/// <summary>Somebody left the fridge open. A snowman runs the place now.</summary>
public sealed class FrostIncident : IncidentArt
{
    private const uint Ice = 0x8FE0FF;

    public override string Name => "frost";
    public override uint Colour => 0x4FB0F5;
    public override Stance Spot => Stance.Sized(318, 172, .88f);

    public override void PaintSign(Brush brush)
    {
        // A stroke with barbs at both ends, turned by 0, 60 and 120 degrees, gives six arms. The
        // widths 9 and 4.6 leave a dark rim of 2.2.
        for (int i = 0; i < 3; i++)
        {
            brush.At(0, 0, () =>
            {
                brush.Line("M0 -28 V28 M-8 -22 L0 -14 L8 -22 M-8 22 L0 14 L8 22", 0x2A6AB0, 9);
                brush.Line("M0 -28 V28 M-8 -22 L0 -14 L8 -22 M-8 22 L0 14 L8 22", 0xE8FCFF, 4.6f);
            }, 1, i * 60);
        }
    }

    public override Joint Ringleader()
    {
        Picture body = Picture("body", new(-60, -84, 60, 8), PaintBody);
        Picture head = Picture("head", new(-44, -74, 52, 46), PaintHead);
        // One picture serves both arms: the left one is mirrored by a scale of -1, and its phase
        // of 1 keeps the two from waving in step.
        Picture arm = Picture("arm", new(-8, -52, 44, 8), brush => brush.Tube("M0 0 L24 -26 M24 -26 L38 -28 M24 -26 L26 -42", 0x8A5638, 5));
        // The arms come before the body, which hides their shoulders at 38, -50. Body and head
        // share the wave speed 2.6 and must keep it. When the body gets .02 shorter, its top at
        // -74 drops by about 1.5 units, and the head sinks by 1.6 along with it, so it stays
        // seated.
        return Joint.Group(
            Lights.Shadow(0, 1, 56, 9, .7f),
            new Joint(arm, time => new(38, -50, Wave(time, 5, 16))),
            new Joint(arm, time => new(-38, -50, -Wave(time, 5, 16, 1), -1)),
            new Joint(body, time => new(0, 0, 0, 1 + Wave(time, 2.6f, .02f), 1 - Wave(time, 2.6f, .02f))),
            new Joint(head, time => new(Wave(time, 1.7f, 3), -92 + Wave(time, 2.6f, 1.6f), Wave(time, 1.7f, 6))));
    }

    public override Joint Spill()
    {
        // Drawn for the left corner only. The right corner shows the same picture at x Width with
        // a scale of -1, so a change here appears on both sides.
        Picture icicles = Picture("spill", new(-14, -22, 190, 60), brush =>
        {
            for (int i = 0; i < 9; i++)
            {
                // The icicles start 18 apart and are 15 wide, so 3 units stay free between them.
                // The longest reaches y 46, within the picture's lower bound of 60.
                float length = Scatter.Between(i + 2, 18, 46);
                brush.Solid($"M{2 + i * 18} 2 h15 L{9 + i * 18} {length}Z", Ice, 1.8f, 1.2f, .3f);
            }
            // The snow comes after the icicles to hide their flat tops at y 2.
            brush.Solid("M-8 6 C-10 -12 20 -16 50 -11 C84 -20 116 -16 134 -9 C160 -12 180 -4 172 6 Q90 14 -8 6Z", 0xF4FBFF, 2.4f, .4f,
                .35f);
        });
        return Joint.Group(
            new Joint(icicles, Stance.Origin),
            new Joint(icicles, new Stance(Width, 0, 0, -1)),
            Effects.Sparkles(new(0, -10, 170, 40), 4, White, 1),
            Effects.Sparkles(new(460, -10, Width, 40), 4, White, 1));
    }

    protected override void PaintAir(Brush brush)
    {
        brush.Flat(Block(0, 0, Width, Height + 10, 0), 0x1A4A9A, .46f);
        // The icicles are 25 apart and 22 wide. The first starts at x -4 and the last ends at 643,
        // so the row begins outside the left edge.
        for (int i = 0; i < 26; i++)
        {
            float length = Scatter.Between(i, 16, 52);
            brush.Solid($"M{i * 25 - 4} 4 h22 L{i * 25 + 8} {length}Z", Ice, 1.8f, 1.2f, .3f);
        }
        brush.Solid("M-10 150 Q80 132 170 146 T340 140 T500 148 T640 140 V200 H-10Z", 0xF0F8FF, 2.4f, .4f, .3f, 6);
    }

    protected override Joint Gang() => Joint.Group(
        Lights.Glow(318, 90, 220, 100, 0xB8E8FF, .45f),
        Frozen(504));

    public override Joint People() => Joint.Group(
        Person(150, 0xF25F4C, 1, new(time => -56 + Wave(time, 3, 4), _ => 20), Mood.Calm, Dryer()),
        Effects.Group(30, i => Lights.Dot(White, time =>
        {
            // The fall takes 1.6 to 3 seconds and the sideways drift 5, with different seeds for
            // their starts, so flakes do not follow one shared path. Opacity depends on the fall
            // through Swell.
            float fall = Loop(time, Scatter.Between(i, 1.6f, 3), Scatter.Of(i * 7));
            return Stance.Sized(20 + Loop(time, 5, Scatter.Of(i * 3)) * 590, 16 + fall * 150, Scatter.Between(i + 4, 1.6f, 3.6f), 0,
                Swell(fall));
        })));

    /// <summary>Melts into a puddle.</summary>
    public override Stance Leave(double time)
    {
        // Reaches 1 at 80% of the exit time. Height shrinks evenly, while width first grows and
        // then collapses through the cube: halfway it is about 1.18 wide and .5 tall, and at the
        // end both are 0.
        float way = Ramp(time, 0, ExitSeconds * .8f);
        return new(0, 0, 0, (1 + way * .7f) * (1 - way * way * way), 1 - way);
    }

    private Joint Frozen(float x)
    {
        Picture block = Picture("block", new(-48, -112, 48, 10), brush =>
        {
            Shape ice = "M-38 4 L-42 -84 L-28 -104 H30 L42 -88 L40 4 Q0 8 -38 4Z";
            // The veil is see-through and goes over the figure, so the person stays visible in the
            // ice. Outline and glints are added on top.
            brush.Veil(ice, new(0, -104), new(0, 4), 0xA8ECFF, .5f, .75f);
            brush.Line(ice, 0x2A7AC0, 3);
            brush.Line("M-30 -80 V-30 M-22 -88 V-66 M28 -20 V-50", White, 6, .8f);
        });
        // The slow wave acts as a gate: while it is below 0, Max holds the turn at 0 and the block
        // stands still; above 0 it lets the fast shiver of up to 1.6 degrees swell and fade. The
        // turn sits on the outer joint, so figure and ice shake as one.
        return new(null, time => new(x, 170, MathF.Max(0, Wave(time, 1.3f)) * Wave(time, 34, 1.6f)),
            new Joint(null, new Stance(0, -2, 0, -.97f, .97f),
                Folk.Figure(new(0x5CC24A) { Mood = Mood.Scared, Skin = 0xB8D8F0 }, new(-58, 60))),
            new Joint(block, Stance.Origin));
    }

    private static void PaintBody(Brush brush)
    {
        brush.Solid(Oval(0, -34, 50, 40), 0xF8FCFF, 3, .4f, .5f, 7);
        foreach (int y in (ReadOnlySpan<int>)[-52, -36, -20])
        {
            brush.Solid(Circle(2, y, 4.4f), 0x3A3468, 1.6f);
        }
    }

    private static void PaintHead(Brush brush)
    {
        brush.Solid(Circle(0, 0, 30), 0xF8FCFF, 3, .4f, .5f, 6);
        // The scarf is stroked 13 wide in dark red and then 9 in bright red, for a rim of 2. It
        // follows the ball of the head, so it lies across the chin.
        brush.Line("M-22 24 Q0 36 24 22", 0x8A1A30, 13);
        brush.Line("M-22 24 Q0 36 24 22", 0xF0414E, 9);
        brush.Eye(-9, -6, 6.4f, .3f);
        brush.Eye(12, -6, 6.4f, -.3f);
        brush.Line("M-19 -18 L-4 -13 M22 -18 L7 -13", 0x2A2058, 4.4f);
        brush.Solid("M0 2 L34 8 L2 12Z", 0xFF8A2E, 2.2f, .8f);
        brush.Line("M-14 13 Q-4 21 8 18", 0x2A2058, 3);
        brush.Solid(Block(-28, -34, 56, 10, 5), 0x4A3A78, 2.6f);
        // The crown ends at -32, just inside the brim that starts at -34, so it must be painted
        // after the brim; the band then goes over the crown.
        brush.Solid("M-18 -32 L-21 -66 H21 L18 -32Z", 0x5A4A90, 2.8f, .8f);
        brush.Line("M-18 -38 H18", 0x4FB0F5, 7);
    }

    private Joint Dryer()
    {
        Picture dryer = Picture("dryer", new(-19, -20, 40, 23), brush =>
        {
            brush.Solid(Block(-6, -4, 11, 22, 4), 0xE85FA8, 2.2f);
            brush.Solid("M-12 -14 Q-14 2 -2 3 L32 0 V-12Z", 0xFF8AC8, 2.4f, .9f);
        });
        return Joint.Group(
            new Joint(dryer, Stance.Origin),
            Effects.Group(8, i => Lights.Glow(9, 0xFF8A4A, time =>
            {
                // Eight puffs, an eighth of the .6 second loop apart, leave the nozzle, whose
                // mouth is centred at 32, -6. They fly 70 units, spread as they go and fade from
                // .9 to 0, so the jump back to the start cannot be seen.
                float way = Loop(time, .6f, i / 8f);
                return (34 + way * 70, -6 + (Scatter.Of(i) - .5f) * 36 * way, .9f * (1 - way));
            })));
    }
}
