/*
 * Builds the fireworks scene as joints that Ending asks for through the overridden members.
 * Rockets climb and burst in the background while guests hop and a crate starts to shake; at
 * Impact the crate gives way to nine large bursts and confetti. Rocket and the finale both end in
 * Burst, which runs on a clock of its own, set by StartingAt. Places and delays are worked out
 * from an index and Scatter, so no state is kept between frames.
 */
namespace BrakmorTolvin.Art;

/// <summary>If the world has to end, then with a party. Somebody lights all the rockets together.</summary>
public sealed class LastFireworks : Ending
{
    private static readonly uint[] s_colours = [0xFF5A7A, 0xFFD23F, 0x58E0F0, 0x8FF05A, 0xC88AFF, 0xFF9A3A];

    public override string Name => "fireworks";

    protected override (uint Top, uint Middle, uint Low) Sky => (0x14104A, 0x3A2A80, 0xC05A9A);
    protected override float Blow => 18;

    protected override Joint People() => Joint.Group(
        [.. Enumerable.Range(0, 6).Select(Guest), Extras.Waving(6, 388, this)]);

    protected override Joint Air(int neighbours) => Joint.Group();

    /// <summary>
    /// Fourteen rockets a page, started .27 apart, the last of them at 3.71. With one neighbour, i
    /// / 14 % 3 - 1 gives -1, 0 and 1, which moves each fourteen by whole pages of 720.
    /// </summary>
    protected override Joint Behind(int neighbours) =>
        Effects.Group(14 * (neighbours * 2 + 1), i =>
        Rocket(i, 60 + Scatter.Of(i * 3) * 600 + (i / 14 % 3 - neighbours) * (neighbours > 0 ? 720 : 0), i % 14 * .27f + .2f, 1));

    /// <summary>
    /// Crate and spark both stop at Impact, when the bursts take over in three columns (130, 360,
    /// 590) and three rows (230, 420, 610). The crate's shaking grows from 2.6 until then.
    /// </summary>
    protected override Joint Front(int neighbours) => Joint.Group(
        new Joint(Crate(), time =>
            new(196 + Wave(time, 50, 3) * Ramp(time, 2.6f, Impact), Ground + 24, 0, 1,
            1 + Wave(time, 30, .06f) * Ramp(time, 2.6f, Impact))).Between(0, Impact),
        Lights.Glint(0xFFF0A0, time =>
            Stance.Sized(238 - Rush(time, 1.6f, Impact) * 40, Ground - 40 - Rush(time, 1.6f, Impact) * 14, time > 1.6 && time < Impact
            ? 1.4f + Wave(time, 40, .5f) : 0, (float)time * 300)),
        Effects.Group(9, i => Burst(130 + i % 3 * 230, 230 + i / 3 * 190, s_colours[i % 6], 1.7f).StartingAt(Impact + .1f + i * .16f)),
        Effects.Confetti(new(0, -40, 720, 1000), 50).Between(Impact, double.MaxValue));

    private Joint Guest(int who)
    {
        float x = 70 + who * 108;
        float side = who % 2 * 2 - 1;
        // The absolute value makes every hop go up, since y grows downward, and who shifts the
        // wave so that the guests don't jump together.
        return new(null, time => new(x, Ground + who % 3 * 13 - MathF.Abs(Wave(time, 6, 16, who)), 0, side * 1.08f, 1.08f),
            Extras.Actor(who, Mood.Cheering, FolkGesture.Cheer(who)));
    }

    private static Joint Rocket(int i, float x, float start, float size)
    {
        float height = Scatter.Between(i * 5 + 1, 130, 520);
        // The stick disappears at start + .8, the moment the burst begins at the height it has
        // reached. Change these times together.
        return Joint.Group(
            new Joint(null, time => new(x + Wave(time, 30, 2), 830 - Ramp(time, start, start + .8f) * (830 - height)),
                Lights.Glow(0, 30, 30, 60, 0xFFC04A, .9f),
                new Joint(Stick(), Stance.Origin)).Between(start, start + .8f),
            Burst(x, height, s_colours[i % 6], size).StartingAt(start + .8f));
    }

    /// <summary>A ball of sparks that hangs in the air and goes out.</summary>
    internal static Joint Burst(float x, float y, uint colour, float size) => new(null, Stance.Sized(x, y, size),
        Lights.Glow(0, 0, 180, 180, colour, time => time < 0 ? 0 : .9f * (1 - Rush(time, 0, .8f))),
        Effects.Group(22, i =>
        {
            (float sin, float cos) = MathF.SinCos(i * 2.4f);
            // Twelve sparks make the outer ball and ten the inner one. Steps of 2.4 radians, close
            // to the golden angle, spread them without visible spokes.
            float reach = i < 12 ? 120 : 66;
            return Lights.Glow(i < 12 ? 17 : 13, i % 5 == 0 ? White : colour, time =>
            {
                float age = Rush(time, 0, 1.5f);
                // Fast at first, then nearly still: age .5 already gives 1 - .125 = .875 of the
                // reach.
                float spread = 1 - MathF.Pow(1 - age, 3);
                // Sparks sink by up to 60, keep their full size until age .5 and then shrink to
                // nothing. Before the burst's own zero the size is 0, which hides them.
                return (cos * reach * spread, sin * reach * spread + age * age * 60, time < 0 ? 0 : MathF.Min(1, (1 - age) * 2));
            });
        }));

    private static Picture Stick() => Recipes.Picture("fireworks.rocket", new(-15, -33, 15, 45), brush =>
    {
        brush.Line("M5 0 V38", 0xB9793F, 4);
        brush.Solid(Block(-7, -12, 14, 30, 3), 0xF0414E, 2.4f, .8f);
        brush.Solid("M-10 -11 L0 -27 L10 -11Z", 0xFFD23F, 2.4f, .8f);
    }, 1.2f);

    private static Picture Crate() => Recipes.Picture("fireworks.crate", new(-64, -96, 64, 8), brush =>
    {
        for (int i = 0; i < 5; i++)
        {
            brush.At(-38 + i * 19, -56, () =>
            {
                brush.Solid(Block(-7, -12, 14, 40, 3), s_colours[i], 2.4f, .8f);
                brush.Solid("M-10 -11 L0 -27 L10 -11Z", s_colours[(i + 2) % 6], 2.4f, .8f);
            });
        }
        // Painted after the rockets, so that the box hides their lower ends.
        brush.Solid(Block(-54, -50, 108, 52, 5), 0xC98A4E, 3.2f, .8f);
        brush.Line("M-50 -33 H50 M-50 -16 H50", 0x7A4A2A, 3, .7f);
        Icons.PaintAt(brush, Icon.Star, 0, -24, .5f);
    }, 1.2f);
}
