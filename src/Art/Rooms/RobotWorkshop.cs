/*
 * Sets the workshop's still furniture under the machines that Robots builds. PaintFurniture works
 * from the wall forward, and Life places the giant and the welder on the stands that PaintStand
 * draws, so those numbers belong together. Nothing replaces the trophy in plain rooms, because
 * PaintSpare is not overridden here.
 */
namespace BrakmorTolvin.Art;

using static Theme.Room;

/// <summary>A big robot gets its second arm welded on, watched by three heads on a shelf.</summary>
public sealed class RobotWorkshop : RoomArt
{
    private const uint Iron = 0x4A5A90;
    private static readonly uint[] s_heads = [0xFF8AC0, 0xFFC52E, 0x8FE04A];

    public override string Name => "robots";
    public override Icon Icon => Icon.Robot;
    protected override uint Wall => 0x6A86C8;
    protected override uint Floor => 0x9AA8C8;
    protected override SKPoint TrophySpot => new(112, 167);

    /// <summary>
    /// A worker stands at 574, only 18 from the default place of 592, so the oddball goes to the
    /// other end.
    /// </summary>
    public override float OddballPlace => 48;

    protected override void PaintWall(Brush brush, Scenery world, Metal metal)
    {
        RoomBox.FillWall(brush, 0x9FB8F0, 0x6A86C8);
        brush.Solid(Block(58, 34, 150, 58, 6), 0xF0B070, 2.4f);
        for (int i = 0; i < 60; i++)
        {
            // Twelve holes to a row and five rows: i % 12 is the column and the whole-number i /
            // 12 the row, so hole 59 sits at 200, 83, inside the board.
            brush.Flat(Circle(68 + i % 12 * 12, 43 + i / 12 * 10, 1.3f), 0x8A5020, .6f);
        }
        RoomBox.PaintHazardStripes(brush, 110);
    }

    protected override void PaintFurniture(Brush brush)
    {
        PaintTools(brush);
        PaintWorkbench(brush);
        PaintStand(brush);
        PaintShelfOfHeads(brush);
        Furniture.PaintLamp(brush, 236, 27, 0xFF6B57);
        Furniture.PaintLamp(brush, 440, 27, 0xFF6B57);
    }

    private static void PaintTools(Brush brush)
    {
        brush.Tube("M78 46 V72", 0xB9793F, 4, 3);
        brush.Solid(Block(68, 42, 20, 10, 3), Steel, 1.8f);
        brush.Tube("M108 50 V78", 0xFF5A5A, 5, 3);
        brush.Tube("M108 44 V50", Steel, 3, 3);
        brush.Solid("M134 42 q-9 6 -3 14 v22 h8 v-22 q6 -8 -3 -14 v8 h-2z", PaleSteel, 1.8f);
        brush.Solid("M158 44 L186 44 L190 52 L158 56Z", PaleSteel, 1.8f);
        brush.Solid(Block(184, 42, 13, 16), 0x58C84A, 1.8f);
        Icons.PaintAt(brush, Icon.Gear, 176, 74, .3f);
    }

    private static void PaintWorkbench(Brush brush)
    {
        brush.Solid(Block(64, 120, 112, 34, 5), 0xE0574A, 2.4f);
        for (int i = 0; i < 2; i++)
        {
            brush.Solid(Block(72 + i * 50, 127, 44, 20, 3), 0xF27A6A, 1.8f);
            brush.Solid(Block(86 + i * 50, 135, 16, 4, 2), 0xFFF0DC, 1.4f);
        }
        // Overlaps the cabinet's upper edge and so comes after it. Its top at y 112 is where the
        // things on the bench end, as in 100 + 12 and 104 + 8.
        brush.Solid(Block(56, 112, 128, 10), 0xF0C890, 2.2f);
        Icons.PaintAt(brush, Icon.Gear, 78, 100, .36f);
        brush.Solid(Block(134, 100, 22, 12, 3), 0x58C8F0, 1.8f);
        brush.Solid(Circle(168, 104, 8), 0x8FE04A, 1.8f);
    }

    private static void PaintStand(Brush brush)
    {
        // The giant's base at 332, 142 falls on these two plates, and the welder's pivot at 420,
        // 134 on the block to their right.
        brush.Solid(Block(276, 146, 112, 16, 6), Iron, 2.6f);
        brush.Solid(Block(284, 140, 96, 9), Honey, 2.2f);
        brush.Solid(Block(400, 132, 40, 24, 5), Iron, 2.4f);
    }

    private static void PaintShelfOfHeads(Brush brush)
    {
        brush.Solid(Block(462, 76, 108, 7, 3), Iron);
        for (int i = 0; i < s_heads.Length; i++)
        {
            uint colour = s_heads[i];
            // Heads stand on the shelf's top at y 76, centred on 482, 516 and 550. The loop
            // follows the list's length but the shelf does not: a fourth would be centred on 584,
            // past the shelf's end at 570.
            brush.At(482 + i * 34, 76, () =>
            {
                brush.Line("M0 -26 V-34", Outline, 3);
                brush.Solid(Circle(0, -36, 3.4f), 0xFF5A6B, 1.4f);
                brush.Solid(Block(-14, -27, 28, 27, 8), colour, 2.2f, .9f);
                brush.Solid(Block(-10, -22, 20, 12, 5), 0x2A3A6A, 1.6f);
                brush.Line("M-5 -16 h3 M2 -16 h3", 0x8AA0D8, 2.4f);
            });
        }
    }

    /// <summary>
    /// Joints run from back to front, so the welder's arm passes over the giant. Before its tilts
    /// the arm ends at 420 - 60 and 134 - 50, which is 360, 84, close to the giant's armless
    /// shoulder at 364, 90.
    /// </summary>
    protected override IReadOnlyList<Joint> Life(Scenery world) =>
    [
        Effects.LampLight(236, 29, 0xFFF0B0),
        Effects.LampLight(440, 29, 0xFFF0B0),
        Robots.Giant(332, 142),
        Robots.Welder(420, 134),
        Crew.Worker(world, 228, 170, 0x4FA8F0, 1, time => -54 + Wave(time, 5, 8), _ => 15, Hat.HardHat, Wrench()),
        Crew.Worker(world, 574, 170, 0xF25F4C, -1, -46, 15, held: Remote()),
        Robots.Rover(494, 168),
    ];

    /// <summary>
    /// Uses the same wave speed of 5 as the arm of the worker who holds it, so the two keep in
    /// step; the minus sign turns the wrench against the arm.
    /// </summary>
    private static Joint Wrench() => new(Recipes.Picture("wrench", new(-12, -4, 12, 32), brush =>
        brush.Solid("M-3 0 H3 V16 Q9 20 6 27 L2 21 H-2 L-6 27 Q-9 20 -3 16Z", PaleSteel, 1.8f), 1.4f), time =>
            new(0, 0, -50 - Wave(time, 5, 16)));

    private static Joint Remote() => new(Recipes.Picture("remote", new(-13, -20, 13, 11), brush =>
    {
        brush.Line("M5 -6 L9 -16", Outline, 2.4f);
        brush.Solid(Block(-9, -7, 18, 14), 0x4A4468, 1.8f);
        brush.Solid(Circle(-3, 0, 3), 0xFF5A6B, 1.2f);
    }, 1.4f), Stance.Origin);
}
