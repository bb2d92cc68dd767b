/*
 * Describes the undersea world to Scenery through overrides: colours, survivors, painted scenery
 * and things that move. Most still painting is handed on to ReefHorizon, ReefGround and ReefLife,
 * while the view, the growth and the hanging weeds are put together here. The moving parts reuse
 * pictures and compute just a stance from the time, so they keep no state between frames. Row,
 * page or room numbers shift their phase so that copies do not move in step.
 */
namespace BrakmorTolvin.Art;

/// <summary>The second world, under the sea: sand and coral, light from above, bubbles and fish.</summary>
public sealed class Reef : Scenery
{
    private static readonly uint[] s_fish = [0xFFB52E, 0xFF6F9A, 0x8FE35C];

    public override string Name => "reef";
    public override Icon Icon => Icon.Reef;

    public override WorldPalette Palette { get; } = new()
    {
        SkyTop = 0x0E5FA8,
        SkyMiddle = 0x1597C9,
        SkyLow = 0x35D0D8,
        GroundTop = 0x1A92C8,
        GroundDeep = 0x1A3478,
        Sign = 0x2E8FA8,
        Floor = 0x5FB7C0,
        Trim = 0xE8D08A,
    };

    /// <summary>
    /// People.Member compares one number with both shares: below .18 is mutated and above .7 wears
    /// a mask. As the two ranges do not meet, nobody here is both.
    /// </summary>
    public override People People { get; } = new() { Mutants = .18f, Fate = 3, Masks = .3f };

    public override float GroundAt(float x) => ReefHorizon.GroundAt(x);

    public override void PaintVista(Brush brush)
    {
        brush.Fade(Block(0, 0, 538, 98, 0), 0, 98, 0x8FF0FF, 0x2FB4E8, 0x1568B8);
        for (int i = 0; i < 8; i++)
        {
            // Hills are 100 wide and 72 apart, so they overlap into one ridge. Their centres at
            // 104 lie below the view, which ends at 98, so just the domes show.
            brush.Flat(Oval(30 + i * 72, 104, 50, Scatter.Between(i, 24, 48)), i % 2 == 0 ? 0x1F7FC0u : 0x1A6AB0u, .75f);
            brush.Line(Circle(Scatter.Of(i) * 520, Scatter.Between(i + 4, 16, 76), Scatter.Between(i + 2, 2, 6)), White, 1.4f, .7f);
        }
        ReefLife.PaintCoral(brush, 70, 100, .9f, 0xFFB04A);
        ReefLife.PaintCoral(brush, 300, 100, 1.1f, 0xFF6F9A);
        ReefLife.PaintCoral(brush, 450, 100, 1.2f, 0xB77BFF);
    }

    protected override void PaintSkyline(Brush brush) => ReefHorizon.PaintFar(brush);

    protected override void PaintHorizon(Brush brush) => ReefHorizon.Paint(brush);

    protected override void PaintLayers(Brush brush) => ReefGround.PaintLayers(brush);

    protected override void PaintFinds(Brush brush) => ReefGround.PaintFinds(brush);

    protected override void PaintWilds(Brush brush, int row) => ReefGround.PaintWilds(brush, row);

    protected override void PaintGrowth(Brush brush)
    {
        // Sand comes before what grows on it, so that the feet of the corals stand in front of the
        // mound. The stretch between 180 and 550 stays free.
        brush.Solid("M-8 8 Q30 -10 90 0 Q140 -6 180 8 Q90 18 -8 8Z", ReefLife.Sand);
        ReefLife.PaintCoral(brush, 24, 4, .72f, 0xFF6F9A);
        ReefLife.PaintCoral(brush, 68, 4, .48f, 0xFFB04A);
        ReefLife.PaintShell(brush, 112, 2, 0xB77BFF);
        ReefLife.PaintStarfish(brush, 150, -1, 11);
        brush.Solid("M550 8 Q590 -4 636 2 V10 Q590 15 550 8Z", ReefLife.Sand);
        ReefLife.PaintCoral(brush, 612, 4, .6f, 0x6BE0A0);
    }

    /// <summary>Weeds.</summary>
    protected override void PaintFringe(Brush brush)
    {
        for (int i = 0; i < 13; i++)
        {
            float length = Scatter.Between(i + 3, 8, 22);
            // The random shift is smaller than 18 and the step is 46, so the weeds stay in order
            // and at least 28 apart at the top. The last one starts at 576 at the earliest.
            brush.Tube($"M{24 + i * 46 + Scatter.Of(i) * 18} 0 q5 {length * .5f} 0 {length}", ReefLife.Weed, 4, 3);
        }
    }

    protected override void PaintFoundation(Brush brush) => ReefGround.PaintFoundation(brush);

    /// <summary>Light shafts. Some stand still, so that they are drawn only once, and the others sway with the waves.</summary>
    protected override Joint SkyLife(int neighbours)
    {
        const float top = -SkyHeight;
        const float brightest = -330;
        Picture still = Recipes.Light("reef.skyshafts", new(0, top, 780, 0), static brush =>
        {
            brush.LightShaft(Quad(140, top, 162, top, 76, 0, 13, 0), brightest, 0, 0xB8F8FF, .4f);
            brush.LightShaft(Quad(714, top, 755, top, 604, 0, 487, 0), brightest, 0, 0xB8F8FF, .4f);
        }, .25f, Name);
        Picture shaft = Recipes.Light("reef.skyshaft", new(-130, top, 130, 10), static brush =>
            brush.LightShaft(Quad(65, top, 96, top, -20, 0, -110, 0), brightest, 0, 0xB8F8FF, .5f), .25f, Name);
        // Each page gets the still shafts and two moving ones, shifted by whole page widths. The
        // sway depends on the shaft alone, while the brightness also depends on the page, so
        // neighbouring pages do not pulse together.
        return Panorama.Pages(neighbours, page => Joint.Group(
            new Joint(still, new Stance(page * Theme.Page.Width, 0)),
            Effects.Group(2, i => new Joint(shaft, time =>
                new(270 + i * 180 + page * Theme.Page.Width + Wave(time, .4f, 24, i * 1.7f), 0, 0, 1.1f - i * .2f, 1,
                .7f + Wave(time, .9f, .3f, i * 2 + page))))));
    }

    /// <summary>
    /// Six fish swim between heights -150 and -66, plus a small wave. The colours repeat after
    /// three.
    /// </summary>
    protected override Joint HorizonLife(int neighbours) => Panorama.Crossing(neighbours, 6, 30,
        i => ReefLife.Fish(s_fish[i % s_fish.Length]),
        (i, time) => Stance.Sized(0, -150 + Scatter.Of(i + 5) * 84 + Wave(time, 2, 4, i), Scatter.Between(i, .55f, .95f),
            Wave(time, 6, 3, i)));

    /// <summary>A fish in the water below the room, and weeds that sway.</summary>
    protected override Joint GroundLife(int row)
    {
        const float gap = Theme.Room.Pitch - 20;
        Picture weed = Picture("weed", new(-14, -72, 14, 6), ReefLife.PaintWeed);
        // The weeds change walls from row to row; 684 is 36 from the right edge of 720.
        float side = row % 2 == 0 ? 36 : 684;
        return Joint.Group(
        [
            .. Enumerable.Range(0, 3).Select(i =>
                new Joint(weed, time => new(side - 18 + i * 10, 104 + i % 2 * 6, Wave(time, 1.3f, 7, i + row), 1, .7f + i % 2 * .3f))),
            new Joint(ReefLife.Fish(s_fish[(row + 3) % s_fish.Length]), time =>
            {
                // One crossing takes 34 seconds and goes from 780 to -60. The width of -.5 turns
                // the fish to face left. It fades near both ends, which hides the jump back, and
                // the shift of .37 per row keeps the rows from crossing together.
                float way = Loop(time, 34, row * .37f);
                return new(780 - way * 840, gap + Wave(time, 2, 4, row), Wave(time, 6, 3), -.5f, .5f, MathF.Min(1, Swell(way) * 7));
            }),
        ]);
    }

    public override Joint Air(int neighbours) => Panorama.BesideRooms(neighbours, 30, (i, x) =>
    {
        float size = Scatter.Between(i + 8, .22f, .67f);
        float seconds = Scatter.Between(i, 7, 12);
        return Lights.Bubble(time =>
        {
            float rise = Loop(time, seconds, Scatter.Of(i * 3));
            // A bubble climbs from 1180 to 280. The product with 9 stays above 1 until the last
            // ninth of the way, so it is fully visible up to 380 and then fades instead of
            // vanishing at once.
            return Stance.Sized(x + Wave(time, 1, 5, i), 1180 - rise * 900, size, 0, MathF.Min(1, (1 - rise) * 9));
        });
    });

    public override Joint RoomLight(int room)
    {
        // The still shafts stand at 40 and 424 and the swaying one moves around 232, halfway
        // between them. Its picture is separate because it has to move and change brightness by
        // itself.
        Picture still = Recipes.Light("reef.shafts", new(0, 0, 576, 166), static brush =>
        {
            PaintShaft(brush, 40);
            PaintShaft(brush, 424);
        }, .5f, Name);
        Picture shaft = Recipes.Light("reef.shaft", new(-10, -10, 160, 176), static brush => PaintShaft(brush, 0), .5f, Name);
        return Joint.Group(
            new Joint(still, new Stance(0, 10)),
            new Joint(shaft, time => new(232 + Wave(time, .5f, 24, room), 10, 0, 1, 1, .7f + Wave(time, .9f, .3f, room))));

        // The beam is 46 wide at the top and 60 at the bottom, and it leans left: from 92 to 138
        // above, down to 6 to 66 below.
        static void PaintShaft(Brush brush, float x) =>
            brush.LightShaft(Quad(x + 92, 0, x + 138, 0, x + 66, 166, x + 6, 166), 0, 166, 0xB8F8FF, .22f);
    }

    protected override Picture Animal => Picture("crab", new(-28, -28, 28, 8), ReefLife.PaintCrab, 1.4f);

    /// <summary>
    /// The absolute value with a minus keeps the crab on or above the ground. It makes two hops for
    /// one full sway from side to side, one for each step.
    /// </summary>
    protected override Stance Gait(double time) => new(0, -MathF.Abs(Wave(time, 8, 1.5f)), Wave(time, 8, 3));
}
