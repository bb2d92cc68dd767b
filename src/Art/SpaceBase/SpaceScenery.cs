/*
 * Assembles the moon scene from back to front in Figure, where each layer covers those listed
 * before it. Sky and soil are strips 8 wide that get stretched sideways, while stars and moon are
 * pictures as wide as the page that get repeated; all of them receive the same neighbours, so they
 * reach equally far. Planet and pad appear once. The Paint methods draw in the coordinates of
 * their own picture, and Figure sets that picture on the page.
 */
namespace BrakmorTolvin.Art;

/// <summary>The moon with the space base, under a sky in which the player's world hangs.</summary>
public static class SpaceScenery
{
    /// <summary>Where people and machines stand.</summary>
    public const float Ground = 790;

    /// <summary>
    /// Page height of the moon picture's top edge. Ground is therefore 790 - 560 = 230 down in that
    /// picture, below the crest of the front hill.
    /// </summary>
    private const float MoonTop = 560;
    private const float PlanetX = 392;
    private const float PlanetY = 296;

    /// <summary>
    /// The moon picture is 760 tall and the soil starts 756 below MoonTop, so they overlap by 4 and
    /// no gap opens. The soil repeats the front hill's colour, 0xB9A4F0; change both together.
    /// </summary>
    public static Joint Figure(int neighbours = 0) => Joint.Group(
        Panorama.Stretched(Recipes.Picture("space.sky", new(0, 0, 8, 1300), brush =>
            brush.Fade(Block(-2, -2, 12, 1304, 0), 300, 1160, 0x150E48, 0x2A1E80, 0x5A38A8, 0x9A4AC0, 0xF08AB8)), -400, neighbours),
        Panorama.Repeated(Recipes.Picture("space.stars", new(0, 0, Theme.Page.Width, 700), PaintStars), -180, neighbours),
        Twinkling(neighbours),
        Lights.Glow(PlanetX, PlanetY, 200, 0xFFC88A, .45f),
        new Joint(
            Recipes.Picture("space.planet", new(-104, -104, 104, 104), PaintPlanet),
            static time => new(PlanetX, PlanetY, Wave(time, .15f, 4))),
        Lights.Glow(PlanetX, PlanetY, 118, 0xFFD8A0, .16f),
        Panorama.Repeated(Recipes.Picture("space.moon", new(0, 0, Theme.Page.Width, 760), PaintMoon), MoonTop, neighbours),
        Panorama.Stretched(Recipes.Picture("space.soil", new(0, 0, 8, 900), brush =>
            brush.Flat(Block(-2, -2, 12, 904, 0), 0xB9A4F0)), MoonTop + 756, neighbours),
        new Joint(Recipes.Picture("space.pad", new(-164, -40, 164, 50), PaintPad), new Stance(MoonRocket.X, Ground + 6)));

    /// <summary>
    /// The two areas, 20 to 260 and 510 to 700, leave out the middle of the page, where the planet
    /// hangs.
    /// </summary>
    private static Joint Twinkling(int neighbours) => Panorama.Pages(neighbours, page => new(null, new Stance(page * Theme.Page.Width, 0),
        Effects.Sparkles(new(20, 160, 260, 380), 6, 0xD8E8FF, 1.1f),
        Effects.Sparkles(new(510, 160, 700, 360), 5, 0xD8E8FF, 1.1f)));

    private static void PaintStars(Brush brush)
    {
        for (int i = 0; i < 90; i++)
        {
            brush.Flat(Circle(Scatter.Of(i * 3) * 720, Scatter.Of(i * 5 + 1) * 690, Scatter.Between(i + 7, .8f, 2.3f)), White,
                Scatter.Between(i, .3f, .9f));
        }
    }

    /// <summary>
    /// Painted at .9, the radius of 108 becomes 97.2 and the outline adds about 1.4, which fits the
    /// picture's 104. The land runs out to 116 and relies on the clip to end at the planet's edge.
    /// </summary>
    internal static void PaintPlanet(Brush brush) => brush.At(0, 0, () =>
    {
        Shape planet = Circle(0, 0, 108);
        brush.Solid(planet, 0xC9703A, 0, .5f, .3f);
        brush.Inside(planet, () =>
        {
            brush.Flat("M-116 -20 Q-100 -116 0 -114 Q100 -112 116 -20 Q90 10 62 -14 Q36 22 0 -10 Q-34 26 -62 -14 Q-90 10 -116 -20Z",
                0x8CD94F);
            brush.Flat(Oval(-40, -58, 30, 12), 0xC4F07A, .7f);
            brush.Flat("M-66 -30 q4 -14 20 -10 q10 -14 26 -2 q20 -2 18 12 Z M30 12 q4 -12 18 -8 q10 -10 22 0 q14 0 12 8 Z", 0xFFF4E8, .85f);
            brush.Flat(Oval(-34, 52, 14, 10), 0x7A3A2E, .6f);
            brush.Flat(Oval(32, 70, 20, 12), 0x7A3A2E, .6f);
        });
        brush.Reshade(planet, 18);
        brush.Line(planet, 0x4A2250, 3);
    }, .9f);

    // Mirrored copies follow at both sides, so hills are level at the edges.
    private static void PaintMoon(Brush brush)
    {
        // The back hill comes first, then the domes that stand on it, then the front hill. Both
        // hills run 20 past the picture at each side, so that the outline's upright ends fall
        // outside it.
        brush.Solid("M-20 70 H0 Q150 24 300 62 T720 62 H740 V400 H-20Z", 0x9A80DC, 3, .6f, .3f, 7);
        PaintDome(brush, 404, 80, .9f, 0xFFD88A);
        PaintDome(brush, 62, 84, .7f, 0xFFB0C8);
        brush.Solid("M-20 150 H0 Q200 112 420 148 T720 142 H740 V900 H-20Z", 0xB9A4F0, 3, .8f, .3f, 8);
        PaintCrater(brush, 366, 196, 46);
        PaintCrater(brush, 40, 214, 34);
        PaintCrater(brush, 250, 330, 40);
        PaintCrater(brush, 600, 420, 60);
    }

    /// <summary>
    /// The pale oval lies 3 lower than the dark one, so just a thin crescent of it shows as a lit
    /// lower lip.
    /// </summary>
    private static void PaintCrater(Brush brush, float x, float y, float radius)
    {
        brush.Flat(Oval(x, y + 3, radius, radius * .3f), White, .45f);
        brush.Flat(Oval(x, y, radius, radius * .3f), 0x7A62C0);
        brush.Flat(Oval(x + 3, y + 3, radius * .8f, radius * .2f), 0x9A80DC);
    }

    private static void PaintPad(Brush brush)
    {
        brush.Solid(Oval(0, 10, 158, 34), 0x5A4A98, 3.2f);
        brush.Solid(Oval(0, 0, 158, 34), 0x8A7AC8, 3.2f);
        // Round caps add half the stroke, 3.5, to each end: dashes of 26 with gaps of 20 look
        // about 33 long and 13 apart. The paint uses this effect, and is disposed before it
        // because using declarations end in reverse order.
        using var dashes = SKPathEffect.CreateDash([26, 20], 0);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = Skia(Honey),
            Style = SKPaintStyle.Stroke,
            StrokeWidth = 7,
            StrokeCap = SKStrokeCap.Round,
            PathEffect = dashes
        };
        brush.Canvas.DrawPath(Oval(0, 0, 132, 25).Path, paint);
    }

    /// <summary>
    /// The point x, y is the middle of the dome's foot. The curve peaks at three quarters of 104,
    /// so the glass is 78 tall; at 80 with size .9 its top is near 10, and a much larger dome would
    /// be cut off by the picture's top.
    /// </summary>
    private static void PaintDome(Brush brush, float x, float y, float size, uint light) => brush.At(x, y, () =>
    {
        Shape glass = "M-80 0 C-80 -104 80 -104 80 0Z";
        brush.Fade(glass, -80, 0, 0x8AE0F8, light);
        brush.Flat("M-52 0 V-34 H-26 V0Z M-14 0 V-50 H14 V0Z M28 0 V-30 H54 V0Z", 0x5A3F9A, .7f);
        brush.Line("M-40 -70 Q-62 -50 -64 -20", White, 7, .7f);
        brush.Line(glass, 0x2A3A7A, 3.4f);
        brush.Solid(Block(-90, -6, 180, 16, 7), 0xC9C4F0, 3);
    }, size);
}
