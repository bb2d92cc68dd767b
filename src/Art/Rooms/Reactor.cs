/*
 * Splits a reactor hall between a still picture and what moves over it. PaintFurniture lays down
 * pipes, core, consoles and lamps, and Life adds light, rods, bubbles and graphs at matching
 * coordinates, so the two are edited together. The positions in s_consoles feed both sides: an x
 * added there gets a painted console and a running graph.
 */
namespace BrakmorTolvin.Art;

using static Theme.Room;

/// <summary>Glowing rods in a tank, two consoles, and nobody who knows what the red key does.</summary>
public sealed class Reactor : RoomArt
{
    private const uint Pipe = 0xFF9A2E;
    private const uint Shell = 0x8A9AD0;
    private static readonly uint[] s_lamps = [0xFF5A5A, 0xFFD23F, 0x7ED94F];
    private static readonly float[] s_consoles = [60, 464];

    public override string Name => "reactor";
    public override Icon Icon => Icon.Bolt;
    protected override uint Wall => 0x4A62A8;
    protected override uint Floor => 0x8A9AC0;
    protected override SKPoint TrophySpot => new(586, 164);

    protected override void PaintWall(Brush brush, Scenery world, Metal metal)
    {
        RoomBox.FillWall(brush, 0x6A86D0, 0x3F5498);
        RoomBox.PaintTiles(brush, 0x2A3A78, 49, .6f);
        RoomBox.PaintHazardStripes(brush, 108);
    }

    protected override void PaintFurniture(Brush brush)
    {
        // Pipes go first so that the core and the consoles hide their ends: the drop at x 80 stops
        // at y 80, just behind a console top at 78.
        brush.Tube("M46 46 H250 M380 46 H584 M80 46 V80 M548 46 V80", Pipe, 9);
        brush.Tube("M160 140 H240 M392 140 H468", Pipe, 9);
        PaintCore(brush);
        foreach (float x in s_consoles)
        {
            brush.At(x, 0, () => PaintConsole(brush));
        }
        Furniture.PaintLamp(brush, 200, 26, 0xFF5A5A);
        Furniture.PaintLamp(brush, 430, 26, 0xFF5A5A);
    }

    private static void PaintCore(Brush brush)
    {
        brush.Solid(Block(238, 22, 154, 18, 6), Shell, 2.6f);
        brush.Solid(Block(250, 38, 130, 106, 20), 0x1FA878, 3, .6f, .6f);
        brush.Radial(Block(256, 44, 118, 94, 16), 315, 92, 74, [Skia(0xE8FFB0, .95f), Skia(0x1FA878, 0)], null);
        brush.Line("M264 58 V126", White, 6, .5f);
        brush.Solid(Block(232, 140, 166, 18, 6), Shell, 2.6f);
        for (int i = 0; i < 5; i++)
        {
            brush.Solid(Circle(252 + i * 32, 149, 4), Honey, 1.4f);
        }
    }

    private static void PaintConsole(Brush brush)
    {
        brush.Solid(Block(0, 78, 102, 74, 8), 0xD8E0F8, 2.6f);
        brush.Solid(Block(8, 86, 54, 30), 0x1A3A4A);
        for (int i = 0; i < 6; i++)
        {
            // Whole-number division makes i / 2 the row, so both lamps of a row share a colour.
            // Lamp 5 lands at 89, 117 with s_lamps[2]; a fourth row would need a fourth colour.
            brush.Solid(Circle(73 + i % 2 * 16, 91 + i / 2 * 13, 5), s_lamps[i / 2], 1.4f);
        }
        brush.Solid(Block(8, 124, 86, 20), 0x8A9AC8, 1.8f);
        for (int i = 0; i < 6; i++)
        {
            brush.Solid(Block(13 + i * 13, 128, 8, 5, 2), i == 3 ? 0xFF5A5Au : 0xF4F7FFu, 1.1f);
            brush.Solid(Block(13 + i * 13, 136, 8, 5, 2), i == 1 ? 0xFFD23Fu : 0xF4F7FFu, 1.1f);
        }
    }

    /// <summary>A drum that should be elsewhere.</summary>
    protected override void PaintSpare(Brush brush) => brush.At(588, 164, () =>
    {
        brush.Solid("M-18 -42 H18 V-4 Q0 5 -18 -4Z", 0xFFC52E, 2.4f, .8f);
        brush.Line("M-18 -30 Q0 -22 18 -30 M-18 -12 Q0 -4 18 -12", 0x8A5010, 2.4f, .7f);
        // Follows the body so that the oval covers its straight upper edge and reads as an open
        // top.
        brush.Solid(Oval(0, -42, 18, 6), 0x8FFF5A, 2.2f, .9f);
        brush.Solid("M10 -40 Q17 -38 15 -24 Q12 -18 10 -25Z", 0x8FFF5A, 1.4f, .9f);
        Icons.PaintAt(brush, Icon.Bolt, -3, -18, .2f);
    });

    protected override IReadOnlyList<Joint> Life(Scenery world) =>
    [
        Lights.Glow(315, 92, 190, 100, 0x5AFFA0, time => .36f + Wave(time, 4, .1f)),
        Effects.LampLight(200, 28, 0xFF7A5A, 150),
        Effects.LampLight(430, 28, 0xFF7A5A, 150),
        Effects.Group(3, Rod),
        Effects.Group(12, i => Lights.Glow(12, 0xE8FFB0, time =>
        {
            // The f makes this a fraction; whole-number division would start all the bubbles at
            // once. The 12 matches the group's count, which spaces the starts evenly.
            float rise = Loop(time, 1.6f, i / 12f);
            // Climbs from y 138 to 46 while the strength falls from .8 to 0, so the return to the
            // bottom is not seen.
            return (262 + Scatter.Of(i) * 106, 138 - rise * 92, .8f * (1 - rise));
        })),
        Effects.Group(s_consoles.Length, Graph),
        Crew.Worker(world, 198, 170, 0xFFC42B, -1, time => -56 + Wave(time, 5, 6), _ => 14, Hat.HardHat),
        Crew.Worker(world, 430, 170, 0x6BBF4A, 1, time => -56 + Wave(time, 4, 5, 1), _ => 14, Hat.HardHat),
    ];

    /// <summary>
    /// Rods stand at 285, 315 and 345, around the tank's middle of 250 + 65 = 315. They look alike
    /// and share one picture name; only the phase of i * 1.2 keeps them from moving in step.
    /// </summary>
    private static Joint Rod(int i) => new(Recipes.Picture("rod", new(-9, -2, 9, 74), brush =>
    {
        brush.Solid(Block(-6, 0, 12, 70, 5), 0x8FFFC0, 2, 1);
        brush.Solid(Block(-7, 0, 14, 14), 0x5A6A98);
        brush.Line("M0 20 V64", White, 3, .9f);
    }, 1.4f), time => new(285 + i * 30, 42 + Wave(time, 1.3f, 9, i * 1.2f)));

    /// <summary>
    /// The sine factor is 0 at dot 0 and nearly 0 at dot 9 (9 * .35 = 3.15), so the trace is pinned
    /// there and swings in between. Adding console * 8 to the phase makes the two screens differ.
    /// </summary>
    private static Joint Graph(int console) => Effects.Group(16, i => Lights.Dot(0x7CFFB0, time =>
        Stance.Sized(s_consoles[console] + 12 + i * 3.1f, 101 + Wave(time, 4, 7, i * .6f + console * 8) * MathF.Sin(i * .35f), 1.6f)));
}
