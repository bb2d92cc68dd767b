/*
 * Draws a laboratory whose painted glass tubes, monitor and coil are empty until Life fills them.
 * Specimen, Heartbeat and Lightning each build a joint that has to land exactly on its painted
 * counterpart, and only repeated coordinates tie them together. The colours in s_fluids are
 * shared: PaintFurniture uses them for the liquid and Specimen for the glow around the figure.
 */
namespace BrakmorTolvin.Art;

using static Theme.Room;

/// <summary>Three specimens in tubes, a heartbeat on the wall and a coil that sparks.</summary>
public sealed class Laboratory : RoomArt
{
    private static readonly uint[] s_fluids = [0x7CF0A0, 0x8AE8FF, 0xFFB0E0];

    public override string Name => "laboratory";
    public override Icon Icon => Icon.Flask;
    protected override uint Wall => 0x8A6BE0;
    protected override uint Floor => 0xB8A8E8;
    protected override SKPoint TrophySpot => new(112, 167);

    protected override void PaintWall(Brush brush, Scenery world, Metal metal)
    {
        RoomBox.PaintTiles(brush, 0x5A3FB0, 33, .5f);
        brush.Flat(Block(WallLeft, 86, WallWidth, 6, 0), 0x6BF0C8, .8f);
    }

    protected override void PaintFurniture(Brush brush)
    {
        PaintMonitor(brush);
        // The tubes are counted by the array, whereas Life asks for 3 specimens by number; change
        // both together.
        for (int i = 0; i < s_fluids.Length; i++)
        {
            PaintTube(brush, 270 + i * 66, s_fluids[i]);
        }
        brush.Solid(Block(58, 112, 138, 10), 0xF4F2FF, 2.2f);
        brush.Solid(Block(66, 120, 122, 32), 0x9A8AD8, 2.2f);
        // The two flasks leave room for the microscope between them, and Life lets steam rise from
        // 20 above each of their centres.
        Icons.PaintAt(brush, Icon.Flask, 88, 96, .55f);
        Icons.PaintAt(brush, Icon.Flask, 178, 98, .5f);
        PaintMicroscope(brush);
        PaintCoil(brush);
        Furniture.PaintLamp(brush, 236, 28, 0xFFD23F);
    }

    private static void PaintMonitor(Brush brush)
    {
        brush.Solid(Block(62, 34, 140, 52, 7), 0x3A3468, 2.6f);
        brush.Fade(Block(68, 40, 128, 40), 40, 80, 0x123A4A, 0x1A6A68);
        for (int i = 0; i < 7; i++)
        {
            brush.Line($"M{78 + i * 18} 40 v40", 0x3FB8A0, 1, .4f);
        }
    }

    /// <summary>
    /// Here x is the left edge of the glass, not its middle. The liquid is 52 wide and runs from 46
    /// to 134, overlapping each cap by 2 so that no gap shows.
    /// </summary>
    private static void PaintTube(Brush brush, float x, uint fluid)
    {
        brush.Solid(Block(x - 5, 132, 62, 20, 5), 0x5A5A88, 2.4f);
        brush.Solid(Block(x - 5, 34, 62, 14, 5), 0x5A5A88, 2.4f);
        brush.Solid(Block(x, 46, 52, 88, 6), fluid, 2.4f, .9f, .4f);
    }

    private static void PaintMicroscope(Brush brush)
    {
        brush.Solid(Block(124, 102, 38, 11), 0xE8574A);
        brush.Solid("M136 102 L146 72 L158 77 L150 102Z", 0x6A6498);
        brush.Solid(Block(144, 62, 14, 16), 0x8FD8F0);
    }

    private static void PaintCoil(Brush brush)
    {
        brush.Solid(Block(534, 136, 44, 18, 5), 0x5A5A88, 2.2f);
        brush.Solid(Block(550, 70, 12, 68), 0xE08A50);
        for (int i = 0; i < 7; i++)
        {
            brush.Line($"M548 {78 + i * 9} h16", 0x7A3A20, 2.6f);
        }
        brush.Solid(Oval(556, 62, 19, 11), Steel, 2.4f, .9f);
    }

    protected override IReadOnlyList<Joint> Life(Scenery world) =>
    [
        Effects.LampLight(236, 30, 0xFFE08A),
        Heartbeat(),
        Effects.Group(3, Specimen),
        Lightning(),
        Crew.Worker(world, 228, 168, White, -1, time => -58 + Wave(time, 3, 4), _ => 14),
        Crew.Worker(world, 496, 169, White, 1, time => -44 + Wave(time, 2, 8), _ => 14, Hat.Headphones, Clipboard()),
        Effects.Steam(88, 76, 5, 0x9FFF7A, .6f, 30),
        Effects.Steam(178, 78, 4, 0xFF9AE0, .6f, 30),
    ];

    private static Joint Heartbeat()
    {
        // Relative steps that return to the baseline at 22 after every beat. The line runs from x
        // 2 to 126 and so fits the screen, which is 128 wide.
        const string beat = "M2 22 h22 l4 -5 l4 5 h6 l4 -16 l6 28 l5 -16 l3 4 h22 l4 -5 l4 5 h6 l4 -16 l6 28 l5 -16 l3 4 h16";
        Picture trace = Recipes.Picture("heartbeat", new(-6, -4, 134, 46), brush =>
        {
            brush.SoftLine(beat, 0x3FFFA0, 6, 3, .5f);
            brush.Line(beat, 0x9FFFC0, 2.4f);
        });
        // The trace stands still at the screen's corner, 68, 40, and only the spot travels. Its y
        // of 62 is 40 + 22, the baseline, so it passes straight through the peaks without
        // following them.
        return Joint.Group(
            new Joint(trace, new Stance(68, 40)),
            Lights.Glow(20, 0xC8FFD8, time => (72 + Loop(time, 2) * 120, 62, .9f)));
    }

    private static Joint Specimen(int i)
    {
        // The index gives each specimen one oddity: antennae for 0, a mask for 1, a second nose
        // for 2.
        FolkLook look = new(0x9B6BE8) { Skin = 0x8FDB5A, Antennae = i == 0, Mask = i == 1, SecondNose = i == 2 };
        Joint figure = Folk.Figure(look, new(10, 10, i));
        Picture shine = Recipes.Picture("tubeshine", new(-24, -42, -6, 40), brush =>
            brush.Line("M-19 -36 V34 M-12 -36 V20", White, 4, .45f));
        float size = .62f;
        // The middle of a tube: 270 + 26 = 296 across, and 90 halfway between 46 and 134. Number 1
        // gets a negative width and so looks the other way.
        return new(null, new Stance(296 + i * 66, 90),
            Lights.Glow(0, 0, 60, 60, s_fluids[i], time => .45f + Wave(time, 2, .12f, i)),
            new Joint(null, time => new(0, 36 + Wave(time, 1.5f, 3, i), 0, i == 1 ? -size : size, size), figure),
            Effects.Group(5, j => Lights.Dot(White, time =>
            {
                // The seed i * 5 + j differs for all fifteen bubbles, so no two tubes bubble
                // alike. A bubble rises from 40 below the middle to 40 above it, which stays
                // within the glass, and fades out on the way.
                float rise = Loop(time, 2.4f, Scatter.Of(i * 5 + j));
                return Stance.Sized(Scatter.Between(j + i * 9, -20, 20), 40 - rise * 80, Scatter.Between(j, 1.6f, 3.2f), 0,
                    .7f * (1 - rise));
            })),
            new Joint(shine, Stance.Origin));
    }

    private static Joint Lightning()
    {
        string[] bolts = ["M0 0 L8 -12 L13 -5 L22 -16 L30 -10", "M0 0 L10 -4 L12 6 L24 2 L30 12"];
        // The joint starts on the coil's ball, and each bolt begins at its zero. Adding i to the
        // counter gives the two bolts opposite parity, so one always points right and the other
        // left, and they swap with each step: at time 1 the counter is 12 and bolt 0 points right,
        // at 1.1 it is 13 and points left.
        return new(null, new Stance(556, 56),
            Lights.Glow(0, 0, 40, 40, 0x7A9AFF, time => .22f + .14f * Flash(time)),
            Effects.Group(2, i => new Joint(Recipes.Picture($"lightning.{i}", new(-4, -20, 34, 16), brush =>
            {
                brush.Line(bolts[i], 0x7A8AFF, 4, .5f);
                brush.Line(bolts[i], White, 1.6f);
            }), time => new(0, 0, 0, ((long)(time * 12) + i) % 2 == 0 ? .8f : -.8f, .8f, Flash(time)))));

        // Jumps between two levels with nothing in between, which makes it flicker rather than
        // pulse; the glow is .36 at the high level and .283 at the low one.
        static float Flash(double time) => Wave(time, 23) > 0 ? 1 : .45f;
    }

    private static Joint Clipboard() => new(Recipes.Picture("clipboard", new(-12, -16, 12, 13), brush =>
    {
        brush.Solid(Block(-9, -13, 18, 23, 3), 0xB9723A, 1.8f);
        brush.Flat(Block(-7, -9, 14, 17, 1), 0xFFF6E0);
        brush.Line("M-4 -5 H4 M-4 -1 H4 M-4 3 H2", 0x8A7A94, 1.6f);
    }, 1.4f), new Stance(0, 0, 8));
}
