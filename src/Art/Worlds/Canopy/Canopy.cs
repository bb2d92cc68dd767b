/*
 * Defines the canopy world by filling in what Scenery asks of a world: colours, people, still
 * paintings and moving parts. The larger paintings are passed on to CanopyHorizon and CanopyBark,
 * and small plants and animals come from CanopyPlants. Methods that return a Joint pair pictures
 * with functions of time, so a pose is worked out from the time and an item number and no movement
 * is stored. GroundLife must agree with CanopyBark.PaintFinds, because its eyelids are laid over
 * eyes painted there.
 */
namespace BrakmorTolvin.Art;

/// <summary>The fourth world, inside a giant tree: bark and leaves, eyes in knotholes, butterflies and fireflies.</summary>
public sealed class Canopy : Scenery
{
    private static readonly uint[] s_wings = [0xFF8A4A, 0xB77BFF, 0x58C8F0];

    public override string Name => "canopy";
    public override Icon Icon => Icon.Canopy;

    public override WorldPalette Palette { get; } = new()
    {
        SkyTop = 0x2FA88A,
        SkyMiddle = 0x9FE07A,
        SkyLow = 0xFFF4A8,
        GroundTop = 0xB0703C,
        GroundDeep = 0x6A3A34,
        Sign = 0x5A9A3A,
        Floor = 0xB98A5A,
        Trim = 0xC9E86A,
    };

    public override People People { get; } = new() { Mutants = .4f, Fate = 2608, Hat = Hat.Sprout, Antennae = true };

    public override float GroundAt(float x) => CanopyHorizon.GroundAt(x);

    public override void PaintVista(Brush brush)
    {
        brush.Fade(Block(0, 0, 538, 98, 0), 0, 98, 0xFFF8B8, 0xC0EE8A, 0x6FCB78);
        for (int i = 0; i < 6; i++)
        {
            brush.Flat(Block(30 + i * 98, -4, Scatter.Between(i, 20, 36), 110), 0x8FB060, .5f);
        }
        for (int i = 0; i < 16; i++)
        {
            brush.Flat(Oval(i * 36, 96 - Scatter.Of(i) * 10, 30, 20), i % 2 == 0 ? 0x4CB060u : 0x6CCB5Au, .9f);
            brush.Flat(Oval(i * 36, 0, 30, Scatter.Between(i, 8, 20)), 0x4CB060, .85f);
        }
    }

    protected override void PaintSkyline(Brush brush) => CanopyHorizon.PaintForest(brush);

    protected override void PaintHorizon(Brush brush) => CanopyHorizon.Paint(brush);

    protected override void PaintLayers(Brush brush) => CanopyBark.PaintLayers(brush);

    protected override void PaintFinds(Brush brush) => CanopyBark.PaintFinds(brush);

    protected override void PaintWilds(Brush brush, int row) => CanopyBark.PaintWilds(brush, row);

    protected override void PaintGrowth(Brush brush)
    {
        for (int i = 0; i < 11; i++)
        {
            // Leaves shrink from .95 to .6 as they leave the left corner, and the first four sit 4
            // higher. The later loop does the like from x = 634 towards the left.
            CanopyPlants.PaintLeaf(brush, -2 + i * 14, (i < 4 ? -2 : 2) + Scatter.Of(i) * 4, .95f - i * .035f, i);
        }
        CanopyPlants.PaintFlower(brush, 24, -6, 1, 0xFF7AB0);
        CanopyPlants.PaintFlower(brush, 62, -2, .8f, White);
        brush.Tube("M4 8 Q-10 30 2 36", 0x4CB84A, 4, 3);
        for (int i = 0; i < 6; i++)
        {
            CanopyPlants.PaintLeaf(brush, 634 - i * 14, 2 + Scatter.Of(i) * 4, .9f - i * .05f, i + 2);
        }
        CanopyPlants.PaintFlower(brush, 612, -5, .9f, 0xFFD23F);
    }

    protected override void PaintFringe(Brush brush)
    {
        for (int i = 0; i < 8; i++)
        {
            float x = 34 + i * 76 + Scatter.Of(i) * 20;
            float length = Scatter.Between(i + 3, 12, 22);
            brush.Tube($"M{x} 0 q4 {length * .5f} 0 {length}", 0x4CB84A, 3, 2.6f);
            // The tendril's curve comes back to x at y = length, so the leaf sits just below its
            // tip.
            CanopyPlants.PaintLeaf(brush, x, length + 2, .5f, i);
        }
    }

    /// <summary>The tree's roots in a meadow.</summary>
    protected override void PaintFoundation(Brush brush) => CanopyBark.PaintFoundation(brush);

    protected override Joint SkyLife(int neighbours)
    {
        Picture halo = Picture("sunhalo", new(-300, -300, 300, 300), brush => brush.Halo(0, 0, 300, 0xFFFBD0, .9f, 0xFFF4A8), .2f);
        return new(halo, new Stance(180, -150));
    }

    /// <summary>Sun shafts between the trees, and butterflies.</summary>
    protected override Joint HorizonLife(int neighbours)
    {
        Picture shaft = Recipes.Light("canopy.shaft", new(-140, -SkyHeight, 120, -20), static brush =>
            brush.LightShaft(Quad(72, -SkyHeight, 101, -SkyHeight, -20, -40, -110, -40), -330, -40, 0xFFF8C0, .3f), .25f, Name);
        // The page also enters the phase, so shafts on neighbouring pages do not brighten in step.
        // Butterflies are numbered i + page * 4, which gives each page four numbers of its own.
        return Joint.Group(
            Panorama.Pages(neighbours, page => Effects.Group(4, i => new Joint(shaft, time =>
                new(190 + i * 170 + page * Theme.Page.Width + Wave(time, .3f, 14, i), 0, 0, 1, 1,
                    .6f + Wave(time, .7f, .3f, i * 2 + page))))),
            Panorama.Pages(neighbours, page => Effects.Group(4, i => Butterfly(page * Theme.Page.Width + 120 + i * 160, i + page * 4))));
    }

    private Joint Butterfly(float home, int number)
    {
        // The number is negative when page is, and C# keeps the sign in %. Number -4 gives -1,
        // then 2 after adding 3, a valid index; the final % 3 brings sums of 3 to 5 back to 0 to
        // 2.
        uint colour = s_wings[(number % 3 + 3) % 3];
        Picture wing = Picture($"wing.{colour:x}", new(-4, -18, 20, 14), brush => CanopyPlants.PaintWing(brush, colour), 1.4f);
        Picture body = Picture("butterfly", new(-6, -16, 6, 12), CanopyPlants.PaintButterflyBody, 1.4f);
        return new(null, time =>
            new(home + Wave(time, .7f, 46, number * 2), -104 + Wave(time, 1.3f, 18, number), Wave(time, 1, 14, number)),
            new Joint(wing, time => new(0, 0, 0, Beat(time))),
            new Joint(wing, time => new(0, 0, 0, -Beat(time))),
            new Joint(body, Stance.Origin));

        // Stays between .25 and 1, so a wing never shrinks to nothing. The second wing uses the
        // negative value, which mirrors the same picture, and both share one phase so they close
        // together.
        float Beat(double time) => .25f + .75f * MathF.Abs(Wave(time, 8, 1, number));
    }

    /// <summary>Somebody who lives in a knothole, and blinks.</summary>
    protected override Joint GroundLife(int row)
    {
        Picture lids = Picture("lids", new(-12, -6, 12, 6), brush =>
        {
            brush.Solid(Circle(-5.5f, 0, 4.8f), 0x8A5A3A, 1);
            brush.Solid(Circle(5.5f, 0, 4.8f), 0x8A5A3A, 1);
        }, 1.4f);
        // Matches the knotholes of CanopyBark.PaintFinds: x is 22 on even rows and 698 on odd
        // ones, y is 150. The eyes there lie at -5 and 6 across and 2 up, so lids drawn at -5.5
        // and 5.5 need a centre .5 to the right, at y = 148.
        float x = row % 2 == 0 ? 22 : 698;
        return Joint.Group(
            Lights.Glow(x, 150, 46, 56, 0xFFB04A, time => .2f + Wave(time, 2, .06f, row)),
            new Joint(lids, time => new(x + .5f, 148, 0, 1, 1, Loop(time, 4.3f, Scatter.Of(row)) < .04f ? 1 : 0)));
    }

    /// <summary>Fireflies.</summary>
    public override Joint Air(int neighbours) => Panorama.BesideRooms(neighbours, 24, (i, x) =>
    {
        float y = Scatter.Between(i + 7, 250, 1130);
        // Brightness swings by .5 around .5, so a firefly fades out fully before it returns. The
        // different factors on i keep neighbours out of step.
        return Lights.Glow(13, 0xE8FF6A, time =>
            (x + Wave(time, 1, 10, i * 2), y + Wave(time, .8f, 18, i), .5f + Wave(time, 2.4f, .5f, i * 1.9f)));
    });

    protected override Picture Animal => Picture("caterpillar", new(-28, -28, 28, 8), CanopyPlants.PaintCaterpillar, 1.4f);

    /// <summary>
    /// Width and height follow the same wave in opposite directions, such as 1.08 against .92, so
    /// the caterpillar flattens as it stretches.
    /// </summary>
    protected override Stance Gait(double time) => new(0, 0, 0, 1 + Wave(time, 5, .08f), 1 - Wave(time, 5, .08f));
}
