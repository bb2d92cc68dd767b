/*
 * Puts together the volcano world for the Scenery base class: its colours, its people, its still
 * layers and its moving ones. Most still layers are handed on to ForgeHorizon and ForgeGround,
 * while the vista, the growth and the fringe are painted here. The moving layers are Joints whose
 * lambdas work out place and brightness from the time alone, so nothing is stored between frames.
 * Glows and sparks take their place from ForgeHorizon.CraterAt, as the painted volcanoes do, and
 * that keeps them together.
 */
namespace BrakmorTolvin.Art;

/// <summary>The fifth world, inside a volcano: basalt, falls of lava, chains and embers.</summary>
public sealed class Forge : Scenery
{
    public override string Name => "forge";
    public override Icon Icon => Icon.Forge;

    public override WorldPalette Palette { get; } = new()
    {
        SkyTop = 0x3A1450,
        SkyMiddle = 0xB82A50,
        SkyLow = 0xFF9A3A,
        GroundTop = 0x6A3058,
        GroundDeep = 0x3A1848,
        Sign = 0x9A3A3A,
        Floor = 0xA86A5A,
        Trim = 0xFF9A3A,
    };

    public override People People { get; } = new()
    {
        Mutants = .5f,
        Fate = 1997,
        Hat = Hat.HardHat,
        Antennae = true,
        SecondNose = true,
        Glow = true
    };

    public override float GroundAt(float x) => ForgeHorizon.GroundAt(x);

    public override void PaintVista(Brush brush)
    {
        brush.Fade(Block(0, 0, 538, 98, 0), 0, 98, 0x6A2050, 0xE0503A, 0xFFC04A);
        for (int i = 0; i < 6; i++)
        {
            // Peaks stand 104 apart, from 6 to 526, and each is 180 wide at its foot, so
            // neighbours overlap and leave no gap along the bottom of the 538 wide view.
            float x = i * 104 + 6;
            float top = Scatter.Between(i, 30, 54);
            brush.Flat($"M{x - 76} 98 L{x} {top} h24 L{x + 104} 98Z", 0x7A2450, .85f);
            brush.Flat($"M{x} {top} h24 l4 12 l-12 18 l-10 -14 l-10 6Z", 0xFFB03A);
        }
    }

    protected override void PaintSkyline(Brush brush) => ForgeHorizon.PaintVolcanoes(brush);

    protected override void PaintHorizon(Brush brush) => ForgeHorizon.Paint(brush);

    protected override void PaintLayers(Brush brush) => ForgeGround.PaintLayers(brush);

    protected override void PaintFinds(Brush brush) => ForgeGround.PaintFinds(brush);

    protected override void PaintWilds(Brush brush, int row) => ForgeGround.PaintWilds(brush, row);

    protected override void PaintGrowth(Brush brush)
    {
        brush.Solid("M-10 8 L-2 -10 L16 -16 L30 -6 L48 -12 L62 0 L92 -6 L120 2 L160 7 L100 13 L40 11Z", ForgeThings.Rock, 2.2f, .8f);
        brush.Line("M6 -6 L18 0 L28 -2 M56 2 L84 2", ForgeThings.Lava, 3);
        // The drips are painted after the rock they hang from; x 24 and 88 lie under the left
        // crust and 606 under the right one, so they must move along with those outlines.
        ForgeThings.PaintDrip(brush, 24, 7, 19);
        ForgeThings.PaintDrip(brush, 88, 6, 11);
        brush.Solid("M520 8 L552 -2 L580 2 L600 -12 L622 -8 L638 2 L636 10 L580 13Z", ForgeThings.Rock, 2.2f, .8f);
        ForgeThings.PaintDrip(brush, 606, 7, 15);
    }

    protected override void PaintFringe(Brush brush)
    {
        for (int i = 0; i < 8; i++)
        {
            // The even step of 76 keeps the drips spread out, and the scatter on top breaks the
            // regular spacing. Length uses seed i + 3, so it does not follow the sideways shift of
            // the same drip.
            ForgeThings.PaintDrip(brush, 44 + i * 76 + Scatter.Of(i) * 20, 3, Scatter.Between(i + 3, 9, 20));
        }
    }

    protected override void PaintFoundation(Brush brush) => ForgeGround.PaintFoundation(brush);

    /// <summary>Smoke that drifts over the glow of the craters.</summary>
    protected override Joint SkyLife(int neighbours)
    {
        Picture smoke = Picture("smoke", new(-66, -40, 66, 20), brush => Clouds.Paint(brush, 0x6A2460));
        return Joint.Group(
            Panorama.Pages(neighbours, page =>
                Lights.Glow(ForgeHorizon.CraterAt(page) + page * Theme.Page.Width, -130, 250, 0xFF8A3A, .8f)),
            Panorama.Crossing(neighbours, 9, 5, _ => smoke, (i, _) =>
                Stance.Sized(0, -150 - Scatter.Of(i) * 110, Scatter.Between(i + 3, .9f, 1.6f), 0, .6f)));
    }

    /// <summary>Every page's volcano throws sparks.</summary>
    protected override Joint HorizonLife(int neighbours) => Panorama.Pages(neighbours, page =>
    {
        // CraterAt answers within one page, so the page's own offset is added to get a place in
        // the whole panorama.
        float crater = ForgeHorizon.CraterAt(page) + page * Theme.Page.Width;
        return Joint.Group(
            Lights.Glow(crater, -130, 80, 60, 0xFF8A2E, time => .6f + Wave(time, 4, .15f, page)),
            Effects.Group(12, i => Lights.Glow(11, 0xFFB03A, time =>
            {
                // Twelve sparks share a cycle of 1.8 seconds and start a twelfth of it apart, so a
                // new one leaves every .15 seconds.
                float flight = Loop(time, 1.8f, i / 12f);
                // The second term grows with the flight and takes up to 30 off the height, so a
                // spark comes down lower than it would by the swell alone.
                float height = Swell(flight) * Scatter.Between(i + 4, 40, 90) - flight * 30;
                // The sideways drift is multiplied by flight, so all sparks start at the crater
                // and fan out. Brightness falls slowly at first: .75 halfway and 0 at the end,
                // which hides the jump back to the start.
                return (crater + (Scatter.Of(i) - .5f) * 190 * flight, -130 - height, 1 - flight * flight);
            })));
    });

    /// <summary>A fall of lava with bright drops in it.</summary>
    protected override Joint GroundLife(int row)
    {
        // Sets the picture's bounds and how far the drops travel, but not the painted fall, whose
        // length is fixed in ForgeThings.PaintFall. Change both together or the fall is cut off or
        // the drops miss its foot.
        const float height = 250;
        Picture fall = Picture("fall", new(-12, -2, 12, height + 2), ForgeThings.PaintFall);
        // Even rows have the fall on the left and odd rows on the right, the same side as the
        // cracks in ForgeGround.PaintFinds and opposite its chain.
        float x = row % 2 == 0 ? 26 : 694;
        return new(null, new Stance(x, -24),
            Lights.Glow(0, 120, 60, 170, 0xFF6A1E, time => .5f + Wave(time, 3, .06f, row)),
            new Joint(fall, Stance.Origin),
            Effects.Group(4, i => new Joint(ForgeThings.Drop, time =>
            {
                // Four drops, a quarter of the cycle apart, run from y 8 to 236, which is where
                // the bright streak in the painted fall ends.
                float way = Loop(time, 2.2f, i / 4f);
                return new(0, 8 + way * (height - 22), Alpha: MathF.Min(1, Swell(way) * 6));
            })));
    }

    /// <summary>Bubbles that rise and burst in the lava lake.</summary>
    protected override Joint FoundationLife(int neighbours)
    {
        Picture bubble = Picture("bubble", new(-15, -15, 15, 7), ForgeThings.PaintBubble);
        return Panorama.Pages(neighbours, page => Effects.Group(9, i =>
        {
            float x = page * Theme.Page.Width + 60 + i * 76;
            float y = Scatter.Between(i, 76, 130);
            // Place and period depend on i only, so each page has the same bubbles. The phase also
            // uses page * 9, and with nine bubbles a page that gives every page its own seeds.
            return new Joint(bubble, time =>
                Stance.Sized(x, y, 1.3f * Swell(Loop(time, Scatter.Between(i, 2, 3), Scatter.Of(i + 3 + page * 9)))));
        }));
    }

    /// <summary>Embers.</summary>
    public override Joint Air(int neighbours) => Panorama.BesideRooms(neighbours, 36, (i, x) =>
    {
        float size = Scatter.Between(i + 8, 5, 11);
        float seconds = Scatter.Between(i, 5, 9);
        return Lights.Glow(size, 0xFFA03A, time =>
        {
            float rise = Loop(time, seconds, Scatter.Of(i * 3));
            // An ember climbs from y 1180 to 240 and fades as it goes, reaching 0 at the top so
            // that its return to the bottom is not seen.
            return (x + Wave(time, 2, 10, i), 1180 - rise * 940, 1 - rise);
        });
    });

    /// <summary>Heat that glows in from both sides.</summary>
    public override Joint RoomLight(int room) => Joint.Group(
        Lights.Glow(30, 130, 90, 70, 0xFF5A1E, time => .3f + Wave(time, 3, .06f, room)),
        Lights.Glow(Theme.Room.Width - 30, 130, 90, 70, 0xFF5A1E, time => .3f + Wave(time, 3, .06f, room + 2)));

    protected override Picture Animal => Picture("salamander", new(-34, -26, 28, 8), ForgeThings.PaintSalamander, 1.4f);

    protected override Stance Gait(double time) => new(0, 0, Wave(time, 7, 3));
}
