/*
 * Gives this world its look by overriding what Scenery asks for. Horizon and ground are handed on
 * to BurrowHorizon and BurrowGround, and plants come from BurrowPlants, while the smaller pieces
 * are painted here. Paint methods draw still art on the brush they get; the Life methods, Air and
 * Gait describe movement as a function of time, so no frame depends on the one before. Variety
 * comes from Scatter, seeded by an index.
 */
namespace BrakmorTolvin.Art;

/// <summary>The first world: warm earth under a sunset, with grass, roots, lanterns and buried things.</summary>
public sealed class Burrow : Scenery
{
    public override string Name => "burrow";
    public override Icon Icon => Icon.Burrow;

    public override WorldPalette Palette { get; } = new()
    {
        SkyTop = 0x5B3F9E,
        SkyMiddle = 0xF0708A,
        SkyLow = 0xFFC46B,
        GroundTop = 0xB8642E,
        GroundDeep = 0x6A2F3C,
        Sign = 0x8A5A3A,
        Floor = 0xC98A52,
        Trim = 0xE8B070,
    };

    public override People People { get; } = new();

    /// <summary>
    /// Asks the same class that paints the horizon, so that things set on the ground agree with the
    /// ground that is seen.
    /// </summary>
    public override float GroundAt(float x) => BurrowHorizon.GroundAt(x);

    /// <summary>
    /// The 538 by 98 is the back wall of Theme.Room: 584 - 46 wide and 122 - 24 tall. If the wall
    /// changes, these numbers must follow. The bushes have their middles at 104, 6 below the lower
    /// edge, so just their upper parts, 24 to 48 tall, rise into view.
    /// </summary>
    public override void PaintVista(Brush brush)
    {
        brush.Fade(Block(0, 0, 538, 98, 0), 0, 98, 0xFFD98A, 0xF59A5A, 0xB8642E);
        for (int i = 0; i < 8; i++)
        {
            brush.Flat(Oval(30 + i * 72, 104, 50, Scatter.Between(i, 30, 54)), i % 2 == 0 ? 0x8CC050u : 0x6FA046u, .9f);
        }
    }

    protected override void PaintSkyline(Brush brush) => BurrowHorizon.PaintRuins(brush);

    protected override void PaintHorizon(Brush brush) => BurrowHorizon.Paint(brush);

    protected override void PaintLayers(Brush brush) => BurrowGround.PaintLayers(brush);

    protected override void PaintFinds(Brush brush) => BurrowGround.PaintFinds(brush);

    protected override void PaintWilds(Brush brush, int row) => BurrowGround.PaintWilds(brush, row);

    /// <summary>
    /// Growth keeps to the two ends, up to 206 on the left and from 520 on the right, and leaves
    /// the middle bare. Mushrooms come after the grass to stand in front of it.
    /// </summary>
    protected override void PaintGrowth(Brush brush)
    {
        brush.Solid("M-8 6 Q40 -12 116 -2 Q146 -10 176 2 Q196 6 206 6 Q160 14 130 8 Q60 20 -8 8Z", BurrowPlants.Green, 2.2f, .8f);
        for (int i = 0; i < 10; i++)
        {
            BurrowPlants.PaintGrass(brush, 14 + i * 16, -4);
        }
        BurrowPlants.PaintMushroom(brush, 34, 0, 1.15f, 0xFF6B57);
        BurrowPlants.PaintMushroom(brush, 60, 0, .75f, 0xFF9A4A);
        BurrowPlants.PaintMushroom(brush, 152, 0, .7f, 0x58D8E8);
        brush.Solid("M520 7 Q560 -6 636 -1 Q640 6 634 10 Q580 14 520 7Z", BurrowPlants.Green, 2.2f, .8f);
        for (int i = 0; i < 5; i++)
        {
            BurrowPlants.PaintGrass(brush, 556 + i * 15, -3);
        }
    }

    protected override void PaintFringe(Brush brush)
    {
        for (int i = 0; i < 9; i++)
        {
            // Roots are 66 apart with up to 20 of scatter, so they keep at least 46 between them
            // and cannot swap places; the last starts between 568 and 588, within the room's width
            // of 630.
            float x = 40 + i * 66 + Scatter.Of(i) * 20;
            float length = Scatter.Between(i + 3, 8, 22);
            brush.Tube($"M{x} 0 q{Scatter.Between(i, -4, 4)} {length * .5f} {Scatter.Between(i + 5, -3, 3)} {length}", 0xB9793F, 3.4f, 3);
        }
    }

    /// <summary>An underground lake with glowing mushrooms.</summary>
    protected override void PaintFoundation(Brush brush)
    {
        // The cave's upper edge rolls around 44 and the lake's around 96, so a strip of dark wall
        // stays visible between them. The lake is painted over the cave, and the mushrooms at 98
        // stand along its shore.
        brush.Solid(Landscape.Band(x => 44 + Landscape.Roll(x, 3, 16), _ => 320), 0x4A2238, 3, .15f);
        brush.Fade(Landscape.Band(x => 96 + Landscape.Roll(x, 4, 5), _ => 320), 84, 180, 0x58E0E8, 0x2A6AB0);
        Landscape.Row(14, (i, x) =>
        {
            brush.Line($"M{x + 20} {Scatter.Between(i, 112, 150)} h{Scatter.Between(i + 5, 34, 70)}", White, 3, .5f);
            BurrowPlants.PaintMushroom(brush, x + Scatter.Of(i) * 30, 98, Scatter.Between(i, 1, 1.9f), i % 2 == 0 ? 0x58D8E8u : 0xB77BFFu);
        });
    }

    /// <summary>
    /// Halo and sun are separate pictures at one place, so move both together. Clouds come last to
    /// pass in front: the lowest, at -170 and size 1.1, can reach down to -148, over the top of the
    /// sun at -158.
    /// </summary>
    protected override Joint SkyLife(int neighbours)
    {
        Picture halo = Picture("sunhalo", new(-250, -250, 250, 250), brush => brush.Halo(0, 0, 250, 0xFFF3B0, .85f, 0xFFB060), .2f);
        Picture sun = Picture("sun", new(-40, -40, 40, 40), brush => brush.Flat(Circle(0, 0, 38), 0xFFF8D8));
        Picture cloud = Picture("cloud", new(-66, -40, 66, 20), brush => Clouds.Paint(brush, 0xFFD8CC));
        return Joint.Group(
            new Joint(halo, new Stance(560, -120)),
            new Joint(sun, new Stance(560, -120)),
            Panorama.Crossing(neighbours, 6, 3, _ => cloud, (i, _) =>
                Stance.Sized(0, -170 - Scatter.Of(i + 9) * 90, Scatter.Between(i, .6f, 1.1f), 0, .5f)));
    }

    /// <summary>Somebody is cooking below the hatch.</summary>
    protected override Joint HorizonLife(int neighbours) => Effects.Steam(664, -104, 5, White, .55f, 44);

    protected override Joint GroundLife(int row)
    {
        // Even rows hang their lantern 20 from the left edge and odd rows 20 from the right, at
        // 700 of 720.
        bool left = row % 2 == 0;
        Picture lantern = Picture("lantern", new(-14, -8, 14, 42), PaintLantern, 1.4f);
        // The wide glow flickers while the small one holds steady. The row is passed to both
        // waves, so that lanterns of different rows do not flicker and swing in step. The swing
        // turns around 0, 0, which is why PaintLantern starts its cord there and draws downward.
        return new(null, new Stance(left ? 20 : 700, 2),
            Lights.Glow(0, 20, 104, 104, 0xFF9A2E, time => .85f + Wave(time, 5, .1f, row)),
            Lights.Glow(0, 20, 34, 0xFFE08A, .6f),
            new Joint(lantern, time => Stance.Sized(0, 0, 1.15f, Wave(time, 1.4f, 4, row))));
    }

    private static void PaintLantern(Brush brush)
    {
        brush.Line("M0 -4 V8", Outline, 3);
        brush.Solid(Block(-9, 6, 18, 6, 3), 0x8A6A4A);
        brush.Solid(Block(-10, 11, 20, 20, 7), 0xFFE08A, 2.2f, .9f);
        brush.Line("M-3 11 V31 M4 11 V31", 0x7A4A2A, 1.6f);
        brush.Solid(Block(-9, 30, 18, 6, 3), 0x8A6A4A);
    }

    /// <summary>Golden dust that sinks through the lantern light.</summary>
    public override Joint Air(int neighbours) => Panorama.BesideRooms(neighbours, 18, (i, x) =>
    {
        float seconds = Scatter.Between(i, 14, 26);
        return Lights.Glow(Scatter.Between(i + 4, 4, 8), 0xFFD88A, time =>
        {
            // Each mote has its own duration and its own offset into the loop, so they do not fall
            // as one sheet. Heights run from 320, just under the top of the first room at 308, to
            // 1160, a little past the dock's top at 1138; half a fall is 740.
            float fall = Loop(time, seconds, Scatter.Of(i * 3));
            return (x + Wave(time, .6f, 9, i), 320 + fall * 840, .75f * Swell(fall));
        });
    });

    /// <summary>A snail.</summary>
    protected override Picture Animal => Picture("snail", new(-24, -26, 28, 8), PaintSnail, 1.4f);

    /// <summary>
    /// Only the height changes, and it scales from 0, where the snail's foot is, so it stretches
    /// and sinks without leaving the ground.
    /// </summary>
    protected override Stance Gait(double time) => new(0, 0, 0, 1 + Wave(time, 3, .05f));

    private static void PaintSnail(Brush brush)
    {
        brush.Solid("M-18 2 Q-10 -6 6 -5 Q12 -14 18 -14 Q24 -10 20 -2 Q16 4 8 4 H-14Z", 0xF8D06A, 1.8f);
        brush.Line("M17 -13 l-2 -7 M20 -13 l4 -6", 0x7A4A2A, 1.8f);
        // The shell goes over the body, and its spiral and the eye go on top of that.
        brush.Solid(Circle(-2, -10, 11), 0xFF7AA0);
        brush.Line("M-2 -10 q4 -4 5 1 q-2 6 -8 3 q-5 -7 3 -11", 0xA83A68, 2);
        brush.Flat(Circle(18, -8, 1.7f), Pupil);
    }
}
