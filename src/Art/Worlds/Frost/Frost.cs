/*
 * Puts together the ice world for the Scenery base class: its colours, its people, its still
 * layers and its moving ones. FrostHorizon and FrostGround paint most of the still layers and
 * FrostThings the separate objects, while the vista, the snow on the signs' growth and the icicles
 * are arranged here. Stars, northern lights, glints and snowfall are Joints that work out their
 * stance from the time, so no state is kept between frames. Scatter gives each item fixed values
 * from its number, and different seeds keep those values from moving together.
 */
namespace BrakmorTolvin.Art;

/// <summary>The third world, an ice vault under northern lights: snow, pines, frozen finds and icicles.</summary>
public sealed class Frost : Scenery
{
    /// <summary>
    /// SkyLife takes one tint for each of its four curtains by index, so there must be at least
    /// four entries here.
    /// </summary>
    private static readonly uint[] s_lights = [0x5AFFC0, 0x6AD8FF, 0xC08AFF, 0x5AFFC0];

    public override string Name => "frost";
    public override Icon Icon => Icon.Frost;

    public override WorldPalette Palette { get; } = new()
    {
        SkyTop = 0x2A2F8A,
        SkyMiddle = 0x5A6BD8,
        SkyLow = 0xB8D8FF,
        GroundTop = 0x8FD0F8,
        GroundDeep = 0x3A5FC0,
        Sign = 0x5A8FD8,
        Floor = 0xA8D0F0,
        Trim = 0xF4FAFF,
    };

    public override People People { get; } = new() { Mutants = .3f, Fate = 933, Masks = .25f, Hat = Hat.Beanie };

    public override float GroundAt(float x) => FrostHorizon.GroundAt(x);

    public override void PaintVista(Brush brush)
    {
        brush.Fade(Block(0, 0, 538, 98, 0), 0, 98, 0x5A7AE0, 0x9FC8FF, 0xE4F2FF);
        for (int i = 0; i < 6; i++)
        {
            // Each mountain is 170 wide at its foot and they stand 100 apart, so they overlap into
            // one range.
            brush.Flat($"M{i * 100 - 60} 98 L{i * 100 + 20} {Scatter.Between(i, 24, 50)} L{i * 100 + 110} 98Z", 0x7FA8F0, .8f);
        }
        for (int i = 0; i < 5; i++)
        {
            FrostThings.PaintPine(brush, 40 + i * 116, 92, .62f);
        }
        // Painted after the pines, which stand at y 92, so that the snow covers their feet
        // wherever its edge lies higher than that.
        brush.Fade("M0 98 V88 Q120 74 260 88 T538 84 V98Z", 78, 98, White, 0xC8DEFA);
        for (int i = 0; i < 26; i++)
        {
            // The seeds for x are 0 to 25 and those for y 40 to 65; as they do not overlap, the
            // flakes do not fall into a line.
            brush.Flat(Circle(Scatter.Of(i) * 538, Scatter.Of(i + 40) * 90, 1.6f), White, .9f);
        }
    }

    protected override void PaintSkyline(Brush brush) => FrostHorizon.PaintMountains(brush);

    protected override void PaintHorizon(Brush brush) => FrostHorizon.Paint(brush);

    protected override void PaintLayers(Brush brush) => FrostGround.PaintLayers(brush);

    protected override void PaintFinds(Brush brush) => FrostGround.PaintFinds(brush);

    protected override void PaintWilds(Brush brush, int row) => FrostGround.PaintWilds(brush, row);

    protected override void PaintGrowth(Brush brush)
    {
        const string left = "M-10 8 C-12 -10 20 -16 44 -10 C62 -22 100 -20 112 -9 C140 -16 168 -8 180 4 Q186 8 176 9 Q160 8 154 10 L150 22 L145 10 L112 10 L106 27 L100 10 L84 11 L79 19 L74 11 L40 11 L34 30 L27 11 Q6 16 -10 8Z";
        const string right = "M470 8 C480 -6 516 -10 536 -4 C560 -16 612 -16 638 -2 Q642 8 634 9 L606 10 L601 23 L595 10 L552 10 L547 20 L542 10 Q490 13 470 8Z";
        FrostThings.PaintTwig(brush, 128, -8, .8f);
        // The snow goes on after the twig, so the twig seems to stick out from under it, and the
        // blue creases come last to lie on top of the snow.
        FrostThings.PaintSnow(brush, left, -18, 14);
        FrostThings.PaintSnow(brush, right, -14, 14);
        brush.Line("M20 -4 q14 -5 26 0 M74 -9 q14 -5 28 2 M560 -4 q18 -6 34 0", 0x9CC2F2, 2.4f, .8f);
    }

    protected override void PaintFringe(Brush brush)
    {
        for (int i = 0; i < 21; i++)
        {
            float x = 20 + i * 29 + Scatter.Of(i) * 10;
            // An icicle is 14 wide at the top and 8 to 27 long. With 29 between them, plus a
            // little scatter, they stay apart.
            brush.Solid($"M{x - 7} 0 H{x + 7} L{x} {Scatter.Between(i + 3, 8, 27)}Z", 0xE4F8FF, 1.4f, .9f);
        }
    }

    protected override void PaintFoundation(Brush brush) => FrostGround.PaintFoundation(brush);

    protected override Joint SkyLife(int neighbours)
    {
        // The 90 stars are painted once into a picture one page wide, which is then repeated
        // instead of moving each star by itself.
        Picture stars = Picture("stars", new(0, -480, Theme.Page.Width, -60), brush =>
        {
            for (int i = 0; i < 90; i++)
            {
                brush.Flat(Circle(Scatter.Of(i) * 720, Scatter.Between(i + 60, -470, -80), Scatter.Between(i + 9, .8f, 2.1f)), White,
                    Scatter.Between(i, .4f, 1));
            }
        });
        Picture curtain = Recipes.Light("frost.aurora", new(-20, -10, 320, 160), FrostThings.PaintAurora, .5f, Name);
        return Joint.Group(
            Panorama.Repeated(stars, 0, neighbours),
            Panorama.Pages(neighbours, page => Effects.Group(4, i =>
            {
                // Curtains start at -70, 110, 290 and 470 on each page. The picture is 340 wide
                // but the step only 180, so neighbours overlap and the light has no gaps.
                float home = page * Theme.Page.Width + i * 180 - 70;
                // Shifts the sway from curtain to curtain and from page to page: the first curtain
                // is at phase 0 on page 0 and at 2 on page 1.
                float phase = i + page * 2;
                return new Joint(curtain, time =>
                    new(home + Wave(time, .3f, 30, phase), -296 + i % 2 * 40, 0, 1, 1.1f + Wave(time, .7f, .15f, phase * 2),
                    .8f + Wave(time, 1, .2f, phase)))
                { Tint = s_lights[i] };
            })));
    }

    /// <summary>Smoke from the igloo.</summary>
    protected override Joint HorizonLife(int neighbours) => Effects.Steam(643, -82, 5, White, .7f, 40);

    /// <summary>Glints that wander over the ice.</summary>
    protected override Joint GroundLife(int row) => Effects.Group(4, i =>
    {
        // Even glints stay between 4 and 40 from the left edge and odd ones as far from the right,
        // clear of the middle. Four seeds a row means that no two rows share one.
        float x = i % 2 == 0 ? Scatter.Between(i + row * 4, 4, 40) : 720 - Scatter.Between(i + row * 4, 4, 40);
        float y = Scatter.Between(i + row * 9 + 3, 20, 260);
        return Lights.Glint(White, time => Stance.Sized(x, y, .9f * Swell(Loop(time, 3.4f, Scatter.Of(i * 5 + row)))));
    });

    /// <summary>Snowfall beside the rooms, and a little of it in front of the horizon.</summary>
    public override Joint Air(int neighbours)
    {
        // The first group falls the whole way down beside the rooms, from 100 to 1180; the second
        // only to 216. Adding 500 to its numbers gives it flakes with other sizes and speeds.
        return Joint.Group(
            Panorama.BesideRooms(neighbours, 46, (i, x) => Flake(i, x, 100, 1180)),
            Effects.Group(18, i => Flake(i + 500, 45 + Scatter.Of(i + 70) * 630, 100, 216)));

        static Joint Flake(int i, float x, float top, float bottom)
        {
            // Derives the time from the distance, so that flakes on a short path fall no faster
            // than those on a long one. At 50 units a second, 1080 takes 21.6 seconds and 116
            // takes 2.3.
            float seconds = (bottom - top) / Scatter.Between(i, 50, 110);
            float size = Scatter.Between(i + 8, 1.6f, 4.2f);
            return Lights.Dot(White, time =>
            {
                float fall = Loop(time, seconds, Scatter.Of(i * 3));
                // The swell is raised five times and then capped at .95, so a flake keeps an even
                // brightness for most of its fall and changes only near the ends.
                return Stance.Sized(x + Wave(time, .8f, 9, i), top + fall * (bottom - top), size, 0, MathF.Min(.95f, Swell(fall) * 5));
            });
        }
    }

    /// <summary>Frost in the room's upper corners.</summary>
    public override Joint RoomLight(int room)
    {
        Picture frost = Picture("corner", new(-2, -2, 130, 100), FrostThings.PaintFrostedCorner);
        // One picture serves both corners: the second is set in from the right wall by the same 10
        // and mirrored by its -1.
        return Joint.Group(
            new Joint(frost, new Stance(10, 10)),
            new Joint(frost, new Stance(Theme.Room.Width - 10, 10, 0, -1)));
    }

    protected override Picture Animal => Picture("penguin", new(-18, -40, 22, 8), FrostThings.PaintPenguin, 1.4f);

    protected override Stance Gait(double time) => new(0, 0, Wave(time, 6, 7));
}
