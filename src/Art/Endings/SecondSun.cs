/*
 * Raises a second sun with a face, drops a pair of glasses onto it and replaces it at Impact with
 * a growing toadstool cloud. Behind holds the whole sequence as two joints, whose times overlap
 * briefly. The pictures are drawn around their own origin and placed by the stances. Face offers
 * the finished sun with its glasses as a still figure.
 */
namespace BrakmorTolvin.Art;

/// <summary>A second sun rises next to the first one. It is not a sun, but it has brought its glasses.</summary>
public sealed class SecondSun : Ending
{
    public override string Name => "sunrise";

    /// <summary>
    /// The glow grows from 2 and the sun from 2.4, both until this moment, so it has to stay later
    /// than these. The toadstool's times are counted from it.
    /// </summary>
    public override float Impact => 4.8f;

    protected override (uint Top, uint Middle, uint Low) Sky => (0x4A5AC0, 0xFF9AB0, 0xFFE08A);
    protected override uint Flash => 0xFFFFFF;
    protected override uint Scorched => 0x9A5A5A;

    /// <summary>
    /// The sun stays until Impact + .1, so that no gap shows before the toadstool, which starts
    /// small at Impact. Sun and glasses use the same formulas for size and turn; change both, or
    /// the glasses slip. The toadstool's width and height sway with opposite signs, so it gets
    /// wider as it gets lower.
    /// </summary>
    protected override Joint Behind(int neighbours) => Joint.Group(
        new Joint(null, time => new(372, SunHeight(time)),
            Lights.Glow(0, 0, 620, 620, 0xFFC04A, time => .4f + Ramp(time, 2, Impact) * .6f),
            Effects.Rays(1000, 0xFFF0A0, .9f),
            new Joint(Sun(), time => Stance.Sized(0, 0, .9f + Ramp(time, 2.4f, Impact) * .9f, Wave(time, 3, 2))),
            new Joint(Glasses(), time =>
                Stance.Sized(0, -34 - (1 - Ramp(time, 2.6f, 3.1f)) * 700, .9f + Ramp(time, 2.4f, Impact) * .9f,
                Wave(time, 3, 2))).Between(2.6, double.MaxValue)).Between(0, Impact + .1f),
        new Joint(null, time => Stance.Sized(372, 850, .4f + Ramp(time, Impact, Impact + 2.6f)),
            Lights.Glow(0, -330, 420, 420, 0xFF7A3A, time => 1 - Ramp(time, Impact + .5f, Silence)),
            new Joint(Toadstool(), time => new(0, 0, 0, 1 + Wave(time, 2, .02f), 1 + Wave(time, 2, -.02f)))).Between(Impact,
                double.MaxValue));

    /// <summary>
    /// Goes from 960 up to 520 between .2 and 3; y grows downward, so the smaller value is the
    /// higher place.
    /// </summary>
    private float SunHeight(double time) => 960 - Ramp(time, .2f, 3) * 440;

    /// <summary>
    /// -34 is also where the glasses come to rest in Behind.
    /// </summary>
    internal static Joint Face() => Joint.Group(new Joint(Sun(), Stance.Origin), new Joint(Glasses(), new Stance(0, -34)));

    private static Picture Sun() => Recipes.Picture("sunrise.sun", new(-150, -150, 150, 150), brush =>
    {
        brush.Solid(Star(0, 0, 146, 116, 16), 0xFFB52E, 4, .9f, .3f, 6);
        brush.Solid(Circle(0, 0, 108), 0xFFD94A, 4, 1, .4f, 10);
        // The eyes are seen until the glasses drop in after 2.6.
        brush.Eye(-36, -26, 17, .2f);
        brush.Eye(36, -26, 17, -.2f);
        brush.Flat(Oval(-62, 12, 17, 11), 0xFF8A5A, .6f);
        brush.Flat(Oval(62, 12, 17, 11), 0xFF8A5A, .6f);
        brush.Solid("M-42 24 Q0 44 42 24 Q34 74 0 74 Q-34 74 -42 24Z", 0x8A2A30, 4, .3f, .4f);
        brush.Flat("M-36 30 Q0 47 36 30 L32 42 Q0 56 -32 42Z", White);
    }, 1.3f);

    private static Picture Glasses() => Recipes.Picture("sunrise.glasses", new(-116, -36, 116, 50), brush =>
    {
        brush.Line("M-108 -12 Q0 -30 108 -12", 0x1A1030, 11);
        // Only the lens at positive x is given here; Twice supplies the other one.
        brush.Twice(() =>
        {
            brush.Solid("M6 -20 H84 Q88 36 46 38 Q8 36 6 -20Z", 0x3A2A68, 5, .9f, .5f, 7);
            brush.Line("M24 -6 L42 22 M38 -8 L52 14", White, 6, .6f);
        });
    }, 1.3f);

    /// <summary>The cloud that everybody expects, and its spots.</summary>
    internal static Picture Toadstool() => Recipes.Picture("sunrise.toadstool", new(-270, -520, 270, 30), brush =>
    {
        // Stem, ring and cap follow in this order, because the cap has to cover the top of the
        // stem, which ends at -280.
        brush.Solid("M-130 20 C-60 -20 -66 -140 -56 -280 H56 C66 -140 60 -20 130 20Z", 0xF0B08A, 5, .6f, .5f, 12);
        brush.Solid("M-100 -190 C-130 -220 -60 -236 0 -234 C60 -236 130 -220 100 -190 C60 -170 -60 -170 -100 -190Z", 0xE88A6A, 5, .6f, .5f,
            8);
        Shape cap = "M-256 -310 C-280 -390 -200 -430 -170 -440 C-150 -500 -50 -530 0 -506 C60 -534 150 -500 172 -438 C220 -426 280 -380 254 -308 C230 -250 150 -270 120 -262 C60 -230 -50 -236 -110 -262 C-160 -262 -236 -258 -256 -310Z";
        brush.Solid(cap, 0xFF5A3A, 5, 1, .5f, 14);
        // Confines the spots to the cap, whatever their place and size.
        brush.Inside(cap, () =>
        {
            foreach ((float x, float y, float size) in (ReadOnlySpan<(float, float, float)>)[(-150, -370, 40), (-30, -440, 46),
                (110, -410, 34), (190, -340, 32), (20, -330, 30), (-80, -290, 20)])
            {
                // Flattened to .8 of the width; a spot of 40 is 32 high.
                brush.Solid(Oval(x, y, size, size * .8f), 0xFFF0C8, 0, .4f, .4f);
            }
        });
    }, 1.2f);
}
