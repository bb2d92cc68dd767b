/*
 * Builds the backdrop for the red button out of layers, from the sky at the back to the striped
 * floor edge in front. Figure places still pictures and moving joints for the middle page and for
 * as many neighbours on each side as asked; the Paint methods draw the pictures in their own
 * coordinates. Sky and floor are strips only 8 wide that get stretched, since their colours change
 * only downwards. AlarmLight and Siren are separate joints for the caller to add.
 */
namespace BrakmorTolvin.Art;

/// <summary>The place with the red button: a burning evening over the old city, and the hall's floor with its hazard edge.</summary>
public static class BrakmorScenery
{
    private const string Page = "brakmor";
    private const float PageWidth = Theme.Page.Width;
    /// <summary>
    /// The ruins are 290 high and so reach down to 760, below FloorTop at 728. Edge and floor come
    /// later in the group and hide their feet.
    /// </summary>
    private const float RuinsTop = 470;

    /// <summary>Top of the floor.</summary>
    public const float FloorTop = 728;

    /// <summary>The whole background on a page of 720 x 1280; the sun stands behind the button.</summary>
    public static Joint Figure(int neighbours = 0) => Joint.Group(
        Panorama.Stretched(Picture("sky", new(0, 0, 8, 900), brush =>
            brush.Fade(Block(-2, -2, 12, 904, 0), 0, 860, 0x2A1150, 0x8A1F5A, 0xF0503A, 0xFFB04A)), 0, neighbours),
        Panorama.Repeated(Picture("stars", new(0, 0, PageWidth, 364), PaintStars), 0, neighbours),
        Lights.Glow(BrakmorConsole.Place.X, BrakmorConsole.Place.Y, 560, 0xFFC06A, .8f),
        new Joint(null, new Stance(BrakmorConsole.Place.X, BrakmorConsole.Place.Y - 40), Effects.Rays(900, 0xFFE0A0, .85f)),
        Lights.Glow(618, 256, 170, 0xFF7A5A, .5f),
        new Joint(Picture("moon", new(-94, -94, 94, 94), PaintMoon), time => new(618, 256, 12 + Wave(time, .4f, 2))),
        Effects.Group(6 * (neighbours * 2 + 1), i => Falling(i, neighbours)),
        Panorama.Repeated(Picture("ruins", new(0, 0, PageWidth, 290), PaintRuins), RuinsTop, neighbours),
        Panorama.Stretched(Picture("floor", new(0, 18, 8, 580), brush =>
            brush.Fade(Block(-2, 16, 12, 566, 0), 18, 520, 0x5A3A8A, 0x2A1648)), FloorTop, neighbours),
        Panorama.Pages(neighbours, page =>
            new(Picture("planks", new(0, 0, PageWidth, 330), PaintEdge), new Stance(page * PageWidth, FloorTop))));

    /// <summary>Red light all over the window while the alarm rings.</summary>
    public static Joint AlarmLight(int neighbours = 0) =>
        Screens.Veil(0xFF1A30, time => .1f + MathF.Max(0, Wave(time, 5, .16f)), neighbours);

    /// <summary>A turning warning light; it stands on 0, 0.</summary>
    public static Joint Siren(bool rings)
    {
        Picture lamp = Picture("siren", new(-26, -48, 26, 8), brush =>
        {
            brush.Solid("M-17 -8 C-19 -50 19 -50 17 -8Z", 0xFF3A4A, 2.8f, 1);
            brush.Line("M-9 -14 C-10 -28 -6 -34 -1 -36", White, 4, .7f);
            brush.Solid(Block(-22, -10, 44, 13, 5), 0x5A5090, 2.8f);
        });
        // The cone is turned by 90 and its last scale follows a wave, so the beam shrinks, flips
        // to the other side and seems to go round.
        return rings
            ? Joint.Group(
                new Joint(lamp, Stance.Origin),
                Lights.Glow(0, -24, 90, 90, 0xFF3A3A, time => .6f + Wave(time, 9, .3f)),
                new Joint(null, time => new(0, -24, 90, 1, Wave(time, 6)), Lights.Cone(0, 0, 150, 210, 0xFF5A4A, _ => .8f)))
            : new Joint(lamp, Stance.Origin);
    }

    private static Joint Falling(int i, int neighbours)
    {
        // Six meteors belong to each page, and the whole-number division finds the page. With one
        // neighbour i runs from 0 to 17: i = 13 gives 13 / 6 - 1 = 1, the page to the right.
        float home = Scatter.Of(i * 3) * 700 + 60 + (i / 6 - neighbours) * PageWidth;
        float size = Scatter.Between(i + 2, .5f, 1.2f);
        return new(null, time =>
        {
            float fall = Loop(time, 3.2f, Scatter.Of(i * 7));
            // Moves left by 170 on the way down. The two Min factors grow the meteor over the
            // first fifth of its way and shrink it over the last, so the jump back to the start
            // isn't seen: at a fall of .1 or .9 it has half its size, at .5 all of it.
            return Stance.Sized(home - fall * 170, 120 + fall * 430 * Scatter.Between(i, .5f, 1.2f),
                size * MathF.Min(1, fall * 5) * MathF.Min(1, (1 - fall) * 5));
        }, Meteors.Small());
    }

    private static void PaintStars(Brush brush)
    {
        for (int i = 0; i < 70; i++)
        {
            // Across and down use different scatter indices, i and i + 90. With the same one the
            // stars would stand in a single slanted line.
            brush.Flat(Circle(Scatter.Of(i) * 720, Scatter.Of(i + 90) * 360, Scatter.Between(i + 7, .8f, 2.4f)), White,
                Scatter.Between(i, .3f, .9f));
        }
    }

    private static void PaintMoon(Brush brush)
    {
        Shape disc = Circle(0, 0, 84);
        const string crack = "M-10 -90 L6 -50 L-12 -24 L14 10 L0 44 L16 90";
        brush.Solid(disc, 0xF2703F, 0, .7f, .8f, 12);
        brush.Solid(Oval(-30, -20, 17, 14), 0xB8402E, 0, .2f, .7f);
        brush.Solid(Oval(34, 22, 22, 18), 0xB8402E, 0, .2f, .7f);
        brush.Solid(Oval(-22, 42, 11, 9), 0xB8402E, 0, .2f, .7f);
        // The crack runs from -90 to 90 but the disc's radius is 84, so it is clipped to the disc.
        brush.Inside(disc, () =>
        {
            // The dark line goes first and is wider: 9 against 4 leaves a rim of 2.5 on both sides
            // of the yellow one.
            brush.Line(crack, 0x5A1030, 9);
            brush.Line(crack, 0xFFD23F, 4);
        });
    }

    private static void PaintRuins(Brush brush)
    {
        for (int i = 0; i < 16; i++)
        {
            float x = i * 48 - 20;
            float height = Scatter.Between(i + 5, 70, 220);
            float width = Scatter.Between(i, 40, 56);
            // The jagged top is three pieces of .3, .3 and .4 of the width. The walls go down to
            // 340, past the picture's lower edge at 290, so no bottom edge shows.
            brush.Fade($"M{x} 340 V{290 - height} l{width * .3f} {Scatter.Of(i + 3) * 20} l{width * .3f} -12 l{width * .4f} 18 V340Z", 80,
                330, 0x8A2450, 0xC23A4A);
            for (int window = 0; window < 10; window++)
            {
                // The index i * 10 + window is different for each window of all 16 houses, so the
                // lit ones don't repeat from house to house.
                if (Scatter.Of(i * 10 + window) > .62f)
                {
                    // Two columns and five rows: window 7 is in column 7 % 2 = 1 and row 7 / 2 =
                    // 3, so it sits 24 to the right of x and 78 below the first row.
                    brush.Flat(Block(x + 8 + window % 2 * 16, 320 - height + window / 2 * 26, 7, 10, 1), 0xFFD070, .9f);
                }
            }
        }
    }

    private static void PaintEdge(Brush brush)
    {
        PaintStripes(brush, 720);
        brush.Flat(Block(0, 18, 720, 4, 0), 0x1A0C30);
        for (int i = -4; i < 12; i++)
        {
            // The joints between the planks fan out from the middle at 360 to look like depth. For
            // i = 4 the line is upright; for i = 0 it goes from 0 at the top to 360 - 360 * 1.9 =
            // -324 at the bottom.
            brush.Line($"M{i * 90} 22 L{360 + (i * 90 - 360) * 1.9f} 300", 0x1A0C30, 3, .4f);
        }
        // A shadow under the edge that fades from half strength at 22 to nothing at 60.
        brush.Veil(Block(0, 22, 720, 40, 0), new(0, 22), new(0, 60), Night, .5f, 0);
    }

    private static void PaintStripes(Brush brush, float width)
    {
        brush.Flat(Block(-2, 0, width + 4, 18, 0), Honey);
        // The step of 40 goes into the page width of 720 exactly 18 times, so the pattern runs on
        // without a break from page to page. Another step or width has to keep that.
        for (int i = -1; i <= width / 40; i++)
        {
            // Each stripe is 18 wide and leans 14 to the right: for i = 2 it spans 80 to 98 at the
            // bottom and 94 to 112 at the top.
            brush.Flat(Quad(i * 40, 18, i * 40 + 18, 18, i * 40 + 32, 0, i * 40 + 14, 0), Outline);
        }
    }

    /// <summary>
    /// The page's name in front keeps these pictures apart from those of NewWorld, which has a
    /// "sky" as well. Within this class each drawing needs its own part name.
    /// </summary>
    private static Picture Picture(string part, Box bounds, Action<Brush> paint) =>
        Recipes.Picture($"{Page}.{part}", bounds, paint, 1, Page);
}
