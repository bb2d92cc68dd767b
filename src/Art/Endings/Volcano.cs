/*
 * Pushes a mountain with a face up behind the hill, shakes it from Alarm on and lets it erupt
 * around Impact. Behind holds glow, smoke, mountain and the fountain of sparks; Front adds the
 * lava and the stones that come down afterwards. CraterX and CraterY tie these parts together, as
 * each is placed by itself and not as a child of the mountain. Motion follows from time and index
 * alone.
 */
namespace BrakmorTolvin.Art;

/// <summary>A mountain that nobody had noticed clears its throat.</summary>
public sealed class Volcano : Ending
{
    private const float CraterX = 372;
    /// <summary>
    /// The mountain comes to rest at 1130 - 300 = 830, and its rim is drawn about 356 above its
    /// origin, which gives 474. Glow, smoke and fountain start from here, so it has to follow a
    /// change to either.
    /// </summary>
    private const float CraterY = 474;

    public override string Name => "volcano";

    protected override (uint Top, uint Middle, uint Low) Sky => (0x3A1450, 0xA83A58, 0xFF9A4A);
    protected override uint Flash => 0xFFD890;
    protected override uint Scorched => 0x8A4A50;
    protected override float Blow => 34;

    /// <summary>
    /// Left empty, because Front brings the embers and puts them over stones and lava.
    /// </summary>
    protected override Joint Air(int neighbours) => Joint.Group();

    /// <summary>
    /// The smoke comes before the mountain, so that it rises from behind the rim, and the fountain
    /// after it. The shaking grows from Alarm to Impact and dies down within 1.
    /// </summary>
    protected override Joint Behind(int neighbours) => Joint.Group(
        Lights.Glow(CraterX, CraterY - 40, 420, 420, 0xFF6A2E, time => Ramp(time, Alarm, Impact) * (.7f + Wave(time, 9, .1f))),
        new Joint(null, Stance.Sized(CraterX, CraterY + 10, 6), Effects.Steam(0, 0, 12, 0x5A3A60, .95f, 70)),
        new Joint(null, time => new(CraterX + Wave(time, 43, 4) * Ramp(time, Alarm, Impact) * (1 - Ramp(time, Impact, Impact + 1)),
            1130 - Ramp(time, .1f, 2) * 300), new Joint(Mountain(), Stance.Origin)),
        Fountain());

    /// <summary>
    /// With one neighbour there are 27 stones, and i % 3 - 1 spreads them over three pages, nine to
    /// each. The lava's height grows from nothing, so it runs down from its upper edge.
    /// </summary>
    protected override Joint Front(int neighbours) => Joint.Group(
        Effects.Group(9 + neighbours * 18, i => Bomb(i, Scatter.Between(i * 3, -40, 760) + (i % 3 - 1) * neighbours * 720)),
        new Joint(Lava(), time => new(CraterX, 784, 0, 1.1f, Ramp(time, Impact + .1f, Impact + 1.6f) * 1.1f)).Between(Impact,
            double.MaxValue),
        Screens.Embers(neighbours));

    private Joint Fountain() => Effects.Group(26, i =>
    {
        float across = Scatter.Between(i * 7, -200, 200);
        float up = Scatter.Between(i * 3, 240, 460);
        return Lights.Dot(i % 3 == 0 ? 0xFFE14Du : 0xFF6A2Eu, time =>
        {
            // Each spark repeats its flight every 1.1, and i / 26 spreads the sparks evenly over
            // that time, which makes a steady stream.
            float flight = Loop(time, 1.1f, i / 26f) * 1.5f;
            // Works on the size, so the fountain swells just before Impact and dries up around
            // Silence while the flights go on unseen.
            float power = Ramp(time, Impact - .5f, Impact) * (1 - Ramp(time, Silence - .4f, Silence + .6f));
            // A throw as a parabola: highest at flight .64 with .58 of up, level with the crater
            // again at 1.29, and .45 of up below it at 1.5. With up at 460 that is 266 above and
            // 207 below.
            return Stance.Sized(CraterX + across * flight, CraterY + (flight * flight * 1.4f - flight * 1.8f) * up,
                Scatter.Between(i, 8, 20) * power);
        });
    });

    private Joint Bomb(int i, float x)
    {
        float start = Impact + .15f + i % 9 * .17f;
        // Stones enter above the page at .3 of their distance from the crater and drift outward.
        // One for x 672 starts at 372 + 90 = 462.
        float from = (x - CraterX) * .3f;
        return Joint.Group(
            new Joint(null, time =>
            {
                float fall = Rush(time, start, start + .8f);
                // The square speeds up the fall, which goes from -60 to exactly Ground, where the
                // poof waits for start + .8.
                return Stance.Sized(CraterX + from + (x - CraterX - from) * fall, -60 + fall * fall * (Ground + 60), 1.1f);
            }, Meteors.Small()).Between(start, start + .8f),
            new Joint(null, new Stance(x, Ground), Blasts.Poof(1.6f, 0xFF8A3A).StartingAt(start + .8f)));
    }

    internal static Picture Mountain() => Recipes.Picture("volcano.mountain", new(-330, -380, 330, 20), brush =>
    {
        Shape mountain = "M-330 20 C-220 -40 -140 -220 -84 -350 Q-60 -366 -40 -352 Q0 -336 36 -354 Q64 -366 84 -348 C140 -220 220 -50 330 20Z";
        brush.Solid(mountain, 0x7A4080, 4, .7f, .5f, 9);
        // Keeps the glowing streams and the creases on the slopes.
        brush.Inside(mountain, () =>
        {
            brush.Fade("M-90 -370 H92 L84 -300 Q70 -250 60 -300 Q46 -200 24 -280 Q4 -120 -20 -270 Q-36 -220 -50 -296 Q-66 -250 -84 -310Z",
                -370, -180, 0xFFF0A0, 0xFF8A2E, 0xE83A3A);
            brush.Line("M-150 -60 Q-130 -130 -110 -170 M140 -60 Q130 -120 108 -180 M-40 -40 L-20 -110 M60 -20 L50 -100", 0x4A2058, 7, .5f);
        });
        brush.Eye(-38, -196, 17, .2f);
        brush.Eye(38, -196, 17, -.2f);
        brush.Line("M-64 -226 L-20 -210 M64 -226 L20 -210", 0x3A1040, 8);
        brush.Solid(Oval(0, -146, 27, 16), 0x4A1030, 3.4f);
        brush.Flat("M-18 -156 h36 v7 h-36z", White);
    });

    private static Picture Lava() => Recipes.Picture("volcano.lava", new(-340, -10, 340, 160), brush =>
    {
        Shape lava = "M-40 6 Q0 -10 44 6 C80 40 260 24 310 70 C330 100 300 130 280 104 C250 70 220 90 206 120 C190 150 164 140 160 110 C150 84 110 90 96 130 C84 156 54 150 52 116 C46 86 6 90 -6 124 C-20 152 -52 146 -52 112 C-58 84 -96 84 -104 112 C-116 146 -150 136 -152 106 C-160 80 -210 84 -226 106 C-250 128 -290 112 -276 84 C-250 44 -70 50 -40 6Z";
        brush.Solid(lava, 0xFF5A2E, 4, 1, .4f, 8);
        // The brighter stream stays within the lava's outline, so its shape may be rough at the
        // edges.
        brush.Inside(lava, () => brush.Fade("M-28 8 Q0 0 32 8 C60 60 250 46 280 84 Q180 70 150 96 Q90 70 60 104 Q10 70 -30 100 Q-80 70 -120 94 Q-180 70 -250 84 C-230 54 -50 60 -28 8Z", 0, 100, 0xFFF0A0, 0xFFB03A));
    });
}
