/*
 * Sends a sleigh across the sky behind the hill, then drops a present from above that hits the
 * ground at Impact. Behind holds the flight; Front holds the fall, the snow and the white hills
 * that cover the scorched ones. Ending.Figure puts these parts together and adds flash, shake and
 * darkness. Nothing is stored between frames: each pose is worked out from film time, and Scatter
 * gives a flake the same values for the same index.
 */
namespace BrakmorTolvin.Art;

/// <summary>Everybody has wished for something big.</summary>
public sealed class ChristmasDelivery : Ending
{
    private const float PresentX = 380;

    public override string Name => "christmas";

    public override float Impact => 4.7f;

    protected override (uint Top, uint Middle, uint Low) Sky => (0x182A78, 0x4A6AC8, 0xC8D8FF);
    protected override uint Flash => 0xFFFFFF;
    protected override uint Scorched => 0xE8F0FF;
    protected override float Blow => 34;

    /// <summary>
    /// An empty group drops the default dust; the snow in Front is falling already.
    /// </summary>
    protected override Joint Air(int neighbours) => Joint.Group();

    protected override Joint Behind(int neighbours) => new Joint(null, time =>
    {
        // As way runs from 0 to 1, x goes from -260 to 980, past both edges of the 720 wide page.
        // Neighbours push both ends outwards in the same time, so the sleigh flies faster in a
        // wide window.
        float way = Rush(time, .4f, 3.6f);
        float outside = neighbours * Theme.Page.Width;
        return Stance.Sized(-260 - outside + way * (1240 + outside * 2), 300 - Swell(way) * 90, 1.25f, -10 + way * 20);
    }, Sleigh()).Between(0, 3.6);

    /// <summary>
    /// The white hills must stand at the same 720 as HillTop in EndingSet, or scorched ground shows
    /// beside them.
    /// </summary>
    protected override Joint Front(int neighbours) => Joint.Group(
        new Joint(null, new Stance(0, 720), Hillside.Hills(Page, neighbours, 0xC8D8FF, 0xF4F8FF)).Between(Impact, double.MaxValue),
        new Joint(null, time =>
        {
            // Squaring the fall makes it start slowly and gather speed, from y = -420 to 882
            // exactly at Impact. The swing fades with 1 - fall, so the box lands upright.
            float fall = Rush(time, 2.2f, Impact);
            float squash = time > Impact ? Screens.Shake(time - Impact, .16f).Y : 0;
            return new(PresentX, -420 + fall * fall * (Ground + 430), Wave(time, 3, 7) * (1 - fall), 1 + squash, 1 - squash);
        },
            new Joint(Box(), Stance.Origin),
            new Joint(Eyes(), time => new(0, -262, 0, 1, Loop(time, 1.3f) < .1f ? .1f : 1)).Between(Impact + .9f, double.MaxValue),
            new Joint(Lid(), time =>
                new(0, -Ramp(time, Impact + .9f, Impact + 1.2f) * 52, Ramp(time, Impact + .9f, Impact + 1.2f) * -7))).Between(2.2f,
                double.MaxValue),
        Effects.Group(60 * (neighbours * 2 + 1), i => Flake(i, neighbours)));

    private Joint Flake(int i, int neighbours)
    {
        // With one neighbour x runs from -720 to 1440, three pages, which is why Front then makes
        // 180 flakes instead of 60.
        float x = Scatter.Of(i * 3) * 720 * (neighbours * 2 + 1) - neighbours * 720;
        float seconds = Scatter.Between(i, 3, 7);
        return Lights.Dot(White, time =>
        {
            // Flakes begin at scattered heights; growing from nothing over 2 to 4 seconds keeps
            // them from hanging there all at once.
            float fall = Loop(time, seconds, Scatter.Of(i * 7));
            return Stance.Sized(x + Wave(time, 1.4f, 20, i), -20 + fall * 1000,
                Scatter.Between(i + 5, 2.5f, 7) * Ramp(time, 0, 2 + i % 5 * .5f), 0, .9f);
        });
    }

    /// <summary>A sleigh full of presents, drawn by two rats with antlers.</summary>
    private static Joint Sleigh()
    {
        Picture sleigh = Recipes.Picture("christmas.sleigh", new(-120, -120, 70, 34), brush =>
        {
            foreach ((float x, float y, uint colour) in (ReadOnlySpan<(float, float, uint)>)[(-70, -58, 0x58C8F0), (-36, -64, 0xFFC52E),
                (-54, -88, 0xB77BFF)])
            {
                brush.Solid(Block(x - 17, y - 14, 34, 32, 4), colour, 2.6f, .8f);
                brush.Line($"M{x} {y - 14} v32 M{x - 17} {y} h34", White, 5);
            }
            brush.Solid("M-106 -62 C-90 -40 -84 -34 -50 -34 H-8 C10 -34 14 -50 30 -52 C26 -20 10 6 -20 8 H-78 C-104 4 -112 -30 -106 -62Z",
                0xE8344A, 3.4f, .9f);
            brush.Line("M-104 22 H28 Q52 20 46 -2 M-72 8 V22 M-8 8 V22", 0x8A4A0A, 8);
            brush.Line("M-104 22 H28 Q52 20 46 -2 M-72 8 V22 M-8 8 V22", Honey, 4);
        }, 1.3f);
        Picture runner = Recipes.Picture("christmas.runner", new(-54, -62, 70, 28), brush =>
        {
            brush.Line("M14 -30 L8 -50 M10 -42 L0 -46 M22 -30 L28 -50 M26 -42 L36 -46", 0x8A5638, 4.4f);
            brush.Solid("M-40 2 C-48 -24 -10 -34 10 -30 C30 -36 50 -20 56 -6 Q58 2 46 4 Q0 14 -40 2Z", 0xB98A68, 2.8f, .8f);
            brush.Solid(Circle(18, -27, 9), 0xB98A68, 2.2f);
            brush.Eye(34, -16, 6.4f, .4f);
            brush.Solid(Circle(57, -5, 7), 0xFF3A4A, 2.2f, 1);
            brush.Line("M-24 4 L-34 18 M-10 6 L-16 21 M18 6 L28 19 M32 4 L44 14", 0x7A5040, 5);
        }, 1.3f);
        return Joint.Group(
            new Joint(sleigh, time => new(-40, Wave(time, 5, 3))),
            Runner(70, 0),
            Runner(170, 1),
            Effects.Group(14, i => Lights.Glint(0xFFF0A0, time =>
            {
                float age = Loop(time, 1.1f, i / 14f);
                return Stance.Sized(-150 - age * 190, 10 + Scatter.Of(i) * 40 - 20, 1.1f * (1 - age), age * 200);
            })));

        // The glow lies on the nose at (57, -5) in the runner's picture and has to move with it.
        // Different phases keep the two from galloping in step.
        Joint Runner(float x, float phase) =>
            new(null, time => new(x, Wave(time, 9, 7, phase), Wave(time, 9, 6, phase + 1)), new Joint(runner, Stance.Origin),
            Lights.Glow(57, -5, 34, 0xFF3A4A, .8f));
    }

    private static Picture Box() => Recipes.Picture("christmas.box", new(-180, -290, 180, 12), brush =>
    {
        brush.Solid(Block(-160, -284, 320, 90, 14), 0x3A1030, 5);
        brush.Solid(Block(-170, -232, 340, 238, 14), 0xE8344A, 6, .9f, .5f, 14);
        brush.Solid(Block(-34, -232, 68, 236, 4), 0xFFF0D8, 4.4f);
    }, 1.1f);

    /// <summary>
    /// Closed, the band ends at -216 and hides the dark strip above the box's red front, which
    /// begins at -232. Raised by 52 it ends at -268, so a gap of about 36 units is left for the
    /// eyes at -262.
    /// </summary>
    private static Picture Lid() => Recipes.Picture("christmas.lid", new(-210, -400, 210, -200), brush =>
    {
        brush.Solid(Block(-190, -286, 380, 70, 12), 0xFF4A5A, 6, .9f, .4f, 10);
        brush.Solid(Block(-34, -284, 68, 66, 4), 0xFFF0D8, 4.4f);
        brush.Twice(() => brush.Solid("M0 -284 C30 -390 170 -410 160 -330 C150 -284 60 -280 0 -284Z", 0xFFF0D8, 5, .7f, .5f, 10));
        brush.Solid(Oval(0, -290, 34, 26), 0xFFF8E8, 5);
    }, 1.1f);

    /// <summary>Whoever is in there looks out once.</summary>
    private static Picture Eyes() =>
        Recipes.Picture("christmas.eyes", new(-50, -24, 50, 24), brush => brush.Twice(() => brush.Eye(22, 0, 17)));
}
