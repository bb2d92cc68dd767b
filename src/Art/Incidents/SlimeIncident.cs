/*
 * Draws and animates a room flooded with slime. The blob is the ringleader, and the gang is no
 * more than a glow behind it; PaintAir hangs slime from the ceiling, Spill lets it drip over the
 * frame, and People adds the pool in which the helpers stand. Drips, drops and bubbles are placed
 * by matching numbers in separate methods, so moving one means moving its partner. No state is
 * kept; poses follow from the time.
 */
namespace BrakmorTolvin.Art;

using static Theme.Room;

/// <summary>Last month's soup has come to life and fills the room to the knees.</summary>
public sealed class SlimeIncident : IncidentArt
{
    /// <summary>
    /// Shared by the blob, pool, drips, drops and sign, so that they look like one substance.
    /// </summary>
    private const uint Slime = 0x7EE03A;

    public override string Name => "slime";
    public override uint Colour => 0x58C8F0;

    public override void PaintSign(Brush brush)
    {
        brush.Solid("M-28 22 C-30 -4 -20 -28 0 -28 C20 -28 30 -4 28 22 Q20 30 13 21 Q6 32 -1 22 Q-9 32 -15 21 Q-22 30 -28 22Z", Slime, 3,
            .9f);
        brush.Eye(-8, -6, 7);
        brush.Eye(9, -6, 7);
        brush.Flat("M-9 7 Q0 16 10 7 Q6 15 0 15 Q-6 15 -9 7Z", 0x2A6A1E);
    }

    public override Joint Ringleader()
    {
        Picture blob = Picture("blob", new(-84, -130, 84, 12), PaintBlob);
        // One eye for three joints, at sizes 1, .8 and .55.
        Picture eye = Picture("eye", new(-18, -20, 18, 20), brush => brush.Eye(0, 0, 14));
        // Width and height change in opposite directions, so the blob seems to keep its volume.
        // The eyes are children and get squashed along; their growing phases make them trail
        // behind the body.
        return new(null, time => new(0, 0, 0, 1 + Wave(time, 3.4f, .05f), 1 - Wave(time, 3.4f, .06f)),
            new Joint(blob, Stance.Origin),
            new Joint(eye, time => new(-24, -84 + Wave(time, 3.4f, 3, .6f))),
            new Joint(eye, time => new(20, -88 + Wave(time, 3.4f, 4, 1.2f), 0, .8f, .8f)),
            new Joint(eye, time => new(2, -112 + Wave(time, 3.4f, 4, 1.8f), 0, .55f, .55f)));
    }

    /// <summary>Melts.</summary>
    public override Stance Leave(double time)
    {
        float way = Ramp(time, 0, ExitSeconds * .8f);
        // Spreads before it vanishes: at way .5 it is 1.5 * .875 = 1.31 wide and half as tall, at
        // way 1 both are zero. The ramp's .8 lets this happen before ExitSeconds is over.
        return new(0, 0, 0, (1 + way) * (1 - way * way * way), 1 - way);
    }

    public override Joint Spill()
    {
        Picture drip = Picture("spill", new(-14, -18, 172, 84), brush =>
            brush.Solid("M-6 10 C-8 -10 20 -14 60 -10 C110 -16 156 -12 158 4 C152 14 146 12 140 8 C134 14 136 34 127 34 C118 34 122 14 114 10 C104 8 104 20 96 20 C88 20 90 8 80 10 C66 12 72 62 60 62 C46 62 56 16 42 12 C30 10 32 34 22 34 C10 34 16 14 6 14 Q-4 18 -6 10Z", Slime, 2.6f, 1));
        // The right drip is the left one mirrored, and only the height is stretched, so drips
        // lengthen from the top edge. The longest ends at x = 60, y = 62 in the picture, thus near
        // 70 on the left and Width - 68 on the right, which is where the drops let go.
        return Joint.Group(
            new Joint(drip, time => new(10, 0, 0, 1, 1 + Wave(time, 1.6f, .08f))),
            new Joint(drip, time => new(Width - 8, 0, 0, -1, 1 + Wave(time, 1.9f, .1f, 1))),
            Drops(72, 60, 0),
            Drops(Width - 70, 60, 1));
    }

    protected override void PaintAir(Brush brush)
    {
        brush.Flat(Block(0, 0, Width, Height + 10, 0), 0x123A4A, .46f);
        brush.Solid("M-10 -10 H640 V10 C600 14 612 54 596 54 C580 54 590 16 560 14 C520 12 530 36 516 36 C502 36 508 12 470 12 C420 10 436 46 420 46 C404 46 414 14 380 12 H250 C230 14 236 40 222 40 C208 40 214 14 190 12 C150 10 160 70 144 70 C126 70 140 16 110 14 C80 12 86 34 74 34 C60 34 66 12 -10 16Z", Slime, 2.6f, .9f);
    }

    protected override Joint Gang() => Lights.Glow(318, 120, 240, 110, 0xA8FF6A, .4f);

    /// <summary>
    /// The pool comes after the people so that it covers their legs: its surface is near y = 150,
    /// their feet are at 171. The bubbles follow the pool, or it would hide them.
    /// </summary>
    public override Joint People() => Joint.Group(
        Person(140, 0xFFC42B, 1, new(time => -50 + Wave(time, 8, 12), _ => 30), Mood.Calm, Plunger()),
        Person(500, 0xF25F4C, -1, Panic()),
        new Joint(Picture("pool", new(0, -20, Width, 46), PaintPool, 1), time => new(0, 150 + Wave(time, 1.3f, 2))),
        Effects.Group(12, i => Lights.Bubble(time =>
        {
            float age = Loop(time, 1.8f, Scatter.Of(i * 5));
            // A bubble grows from nothing while it rises from 168 to 150, the pool's surface. Past
            // age .92 its last value is 0, so it pops at nearly full size instead of fading.
            return Stance.Sized(40 + Scatter.Of(i * 3) * 550, 168 - age * 18, age * Scatter.Between(i, .5f, 1.1f), 0, age > .92f ? 0 : 1);
        })));

    private static Joint Drops(float x, float y, float phase) => Lights.Dot(Slime, time =>
    {
        float fall = Loop(time, 1.5f, phase * .4f);
        // Squaring makes the drop speed up: halfway through it has fallen 27.5 of 110 units. It
        // swells to full size in the first fifth and fades towards the floor at 60 + 110 = 170.
        return Stance.Sized(x, y + fall * fall * 110, 4.4f * MathF.Min(1, fall * 5), 0, 1 - fall * fall);
    });

    private static void PaintBlob(Brush brush)
    {
        brush.Solid("M-78 6 C-90 -30 -62 -44 -58 -78 C-54 -112 -26 -126 2 -126 C34 -126 54 -108 58 -76 C62 -44 90 -28 78 6 Q40 12 0 8 Q-40 12 -78 6Z", Slime, 3.4f, 1, .5f, 9);
        brush.Flat(Oval(-34, -96, 9, 14), White, .6f);
        brush.Flat("M-34 -56 Q0 -42 36 -58 Q30 -18 2 -18 Q-28 -18 -34 -56Z", 0x1F5A1E);
        brush.Solid("M-20 -52 l5 14 l7 -12Z M12 -52 l6 13 l6 -16Z", White, 1.8f);
        brush.Line("M-44 -104 L-14 -100 M40 -110 L12 -104", 0x1F5A1E, 5);
        // The shirt and the cup come last, small and tilted, to lie on top of the body as things
        // it has swallowed.
        Icons.PaintAt(brush, Icon.Shirt, 46, -22, .34f, 24);
        Icons.PaintAt(brush, Icon.Cup, -52, -18, .34f, -30);
    }

    /// <summary>
    /// The wavy outline runs beyond both walls on purpose; the clip cuts off its ends and their
    /// contour.
    /// </summary>
    private static void PaintPool(Brush brush) => brush.Inside(Block(10, -20, Width - 20, 80, 0), () =>
    {
        brush.Solid("M-10 4 Q40 -12 90 2 T190 0 T290 4 T390 0 T490 4 T590 0 T690 4 V60 H-10Z", Slime, 2.8f, 1, .3f, 6);
        brush.Line("M40 14 h60 M180 20 h40 M420 15 h70 M540 22 h30", White, 3.4f, .5f);
    });

    private Joint Plunger()
    {
        Picture plunger = Picture("plunger", new(-20, -38, 20, 40), brush =>
        {
            brush.Tube("M0 -30 V14", 0xD9A05A, 4, 3);
            brush.Solid("M-14 32 C-14 8 14 8 14 32 Q0 36 -14 32Z", 0xF0414E, 2.4f, .8f);
        });
        // Drawn upright with the cup below; the turn of about -70 degrees points the cup forward.
        // Rate 8 is also that of the holder's arm, so both pump in step.
        return new(plunger, time => new(0, 0, -70 + Wave(time, 8, 10)));
    }
}
