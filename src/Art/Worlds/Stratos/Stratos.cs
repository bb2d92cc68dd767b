/*
 * Describes one world to Scenery, which calls the Paint methods to bake pictures and the Life
 * methods and Air to build what moves. The larger landscapes are passed on to StratosHorizon and
 * StratosTower, single things to StratosThings; only the vista, the growth and the propeller
 * mounts are put together here. Movement is a function of time alone, with an index mixed in so
 * that neighbours do not move in step. Balloon serves both the horizon and the air.
 */
namespace BrakmorTolvin.Art;

/// <summary>The sixth world, a tower in the sky: clouds, balloons, bunting and propellers.</summary>
public sealed class Stratos : Scenery
{
    /// <summary>
    /// Picked with a remainder of 4 in HorizonLife and Air, so a colour added here stays unused
    /// until both are changed, and removing one would run past the end.
    /// </summary>
    private static readonly uint[] s_balloons = [0xFF7A9A, 0x58C8F0, 0x8FD94F, 0xFFB52E];

    public override string Name => "stratos";
    public override Icon Icon => Icon.Stratos;

    public override WorldPalette Palette { get; } = new()
    {
        SkyTop = 0x3F6FE0,
        SkyMiddle = 0x7FC0FF,
        SkyLow = 0xFFD8E8,
        GroundTop = 0x86C4FF,
        GroundDeep = 0xFFBEDC,
        Sign = 0x6A7FE8,
        Floor = 0xC8C0F0,
        Trim = 0xFFE08A,
    };

    public override People People { get; } = new()
    {
        Mutants = .5f,
        Fate = 1997,
        Hat = Hat.Goggles,
        Antennae = true,
        SecondNose = true,
        ExtraArms = true
    };

    public override float GroundAt(float x) => StratosHorizon.GroundAt(x);

    public override void PaintVista(Brush brush)
    {
        brush.Fade(Block(0, 0, 538, 98, 0), 0, 98, 0x5A9AF8, 0xA8DCFF, 0xFFE4F0);
        // The clouds go from x 20 to 20 + 7 * 74 = 538, the right edge of the view, and step
        // through the heights 84, 60 and 36.
        for (int i = 0; i < 8; i++)
        {
            brush.At(20 + i * 74, 84 - i % 3 * 24, () => Clouds.Paint(brush, i % 2 == 0 ? White : 0xFFE8F4), .7f);
        }
    }

    protected override void PaintSkyline(Brush brush) => StratosHorizon.PaintIslands(brush);

    protected override void PaintHorizon(Brush brush) => StratosHorizon.Paint(brush);

    protected override void PaintLayers(Brush brush) => StratosTower.PaintLayers(brush);

    protected override void PaintFinds(Brush brush) => StratosTower.PaintFinds(brush);

    protected override void PaintWilds(Brush brush, int row) => StratosTower.PaintWilds(brush, row);

    protected override void PaintGrowth(Brush brush)
    {
        StratosThings.PaintNest(brush, 118, 4);
        brush.At(0, 0, () => StratosThings.PaintPuffs(brush));
        brush.At(562, 0, () => StratosThings.PaintPuffs(brush), .8f);
    }

    /// <summary>The mounts of the propellers.</summary>
    protected override void PaintFringe(Brush brush)
    {
        // The mounts sit at x 80, 236, 392 and 548, the same steps as the propellers in
        // GroundLife; change both together. Even rooms show the fringe mirrored, which works
        // because the row is nearly symmetrical: in a width of 630 the mounts then fall on 550,
        // 394, 238 and 82.
        for (int i = 0; i < 4; i++)
        {
            brush.At(80 + i * 156, 0, () =>
            {
                brush.Solid("M-20 0 H20 L11 12 H-11Z", Steel);
                brush.Solid(Oval(0, 14, 6, 4), 0xFF8AA0, 1.6f);
            });
        }
    }

    protected override void PaintFoundation(Brush brush) => StratosTower.PaintFoundation(brush);

    protected override Joint SkyLife(int neighbours)
    {
        // The halo is only a soft gradient, so a sharpness of .2 is enough for a picture 520 wide.
        Picture halo = Picture("sunhalo", new(-260, -260, 260, 260), brush => brush.Halo(0, 0, 260, 0xFFFBE0, .9f, 0xFFE0C0), .2f);
        Picture cloud = Picture("cloud", new(-66, -40, 66, 20), brush => Clouds.Paint(brush, White));
        return Joint.Group(
            new Joint(halo, new Stance(600, -210)),
            Panorama.Crossing(neighbours, 9, 7, _ => cloud, (i, _) =>
                Stance.Sized(0, -70 - Scatter.Of(i) * 190, Scatter.Between(i + 4, .6f, 1.2f), 0, .7f)));
    }

    /// <summary>An airship and balloons.</summary>
    protected override Joint HorizonLife(int neighbours)
    {
        // Airships fly at -118 or -148, by turns. Pages to the left have negative numbers, and
        // Math.Abs keeps the balloon's colour index from going negative: page 0 takes colour 3,
        // page -4 takes colour 1.
        Picture ship = Picture("airship", new(-64, -40, 66, 46), StratosThings.PaintAirship);
        return Joint.Group(
            Panorama.Crossing(neighbours, 1, 6, _ => ship, (i, time) =>
                Stance.Sized(0, -118 - i % 2 * 30 + Wave(time, 1, 4, i), .74f, Wave(time, .8f, 2, i))),
            Panorama.Pages(neighbours, page =>
                Balloon(196 + page * Theme.Page.Width, s_balloons[Math.Abs(page + 3) % 4], page, _ => -104)));
    }

    /// <summary>
    /// The colour is in the picture's name, so balloons of one colour share a picture. The height
    /// is asked for at each moment, which lets the same balloon hover at -104 or rise through the
    /// window; bobbing and swaying are added on top.
    /// </summary>
    private Joint Balloon(float x, uint colour, int number, Func<double, float> height) =>
        new(Picture($"balloon.{colour:x}", new(-34, -62, 34, 40), brush => StratosThings.PaintBalloon(brush, colour)),
            time => Stance.Sized(x, height(time) + Wave(time, 1.2f, 5, number), .6f, Wave(time, .9f, 4, number)));

    /// <summary>The propellers that hold the room in the air.</summary>
    protected override Joint GroundLife(int row)
    {
        const float y = Theme.Room.CardTop + Theme.Room.CardHeight + 10;
        Picture blades = Picture("propeller", new(-36, -8, 36, 8), StratosThings.PaintPropeller);
        // The width swings between .3 and 1 of the full blade, which looks like spinning seen from
        // the side. Without the .3 the blades would vanish at every turn.
        return Effects.Group(4, i =>
            new Joint(blades, time => new(Theme.Room.Left + 80 + i * 156, y, 0, .3f + .7f * MathF.Abs(Wave(time, 21, 1, i + row)))));
    }

    /// <summary>Balloons on their way up, and white seeds in the wind.</summary>
    public override Joint Air(int neighbours) => Joint.Group(
        Panorama.BesideRooms(neighbours, 4, (i, x) =>
        {
            // In the narrow margins they keep to the middle.
            float lane = x is >= 0 and < 60 ? 20 : x is > 660 and <= 720 ? 700 : x;
            // One trip goes from 1260 up to -60. At .6 of its size a balloon reaches 24 below its
            // point, so it has left the window at the top before it starts again. The steps of .24
            // spread the four starts over the loop.
            float seconds = Scatter.Between(i, 50, 80);
            return Balloon(lane, s_balloons[i % 4], i, time => 1260 - Loop(time, seconds, .2f + i * .24f) * 1320);
        }),
        Panorama.BesideRooms(neighbours, 12, (i, x) =>
        {
            // Size, duration and start use different seeds, so that they vary independently. The
            // last value of the stance reaches its cap of .9 as soon as Swell is .18.
            float size = Scatter.Between(i, 1.6f, 3);
            float seconds = Scatter.Between(i + 5, 12, 20);
            return Lights.Dot(White, time =>
            {
                float rise = Loop(time, seconds, Scatter.Of(i * 3));
                return Stance.Sized(x + Wave(time, .9f, 12, i), 1160 - rise * 900, size, 0, MathF.Min(.9f, Swell(rise) * 5));
            });
        }));

    protected override Picture Animal => Picture("bird", new(-24, -30, 24, 8), StratosThings.PaintBird, 1.4f);

    /// <summary>
    /// The absolute value turns each wave into two hops between 0 and 5 up, so the bird does not
    /// sink into the frame.
    /// </summary>
    protected override Stance Gait(double time) => new(0, -MathF.Abs(Wave(time, 5, 5)));
}
