/*
 * Draws a room in two layers: the Paint overrides put the fixed wall, floor and furniture on a
 * brush, and Life returns the joints whose stances depend on time. The layers meet only through
 * absolute coordinates, so the pot, steam, lights and bowl in Life repeat numbers from the stove,
 * counter, lamps and table. Whoever moves a piece of furniture has to move its partners in Life by
 * the same amount.
 */
namespace BrakmorTolvin.Art;

using static Furniture;
using static Theme.Room;

/// <summary>A soup that never ends, a counter and a table for two.</summary>
public sealed class Canteen : RoomArt
{
    private static readonly uint[] s_jars = [0xFF5A5A, 0x8FD14F, 0xFFD23F, 0x58C8E8, 0xC98BFF];

    public override string Name => "canteen";
    public override Icon Icon => Icon.Cup;
    protected override uint Wall => 0xF59A4A;
    protected override uint Floor => 0xE8C9A0;
    /// <summary>
    /// Free floor between the counter, whose top ends at 388 + 16 = 404, and the table top, which
    /// begins at 518 - 48 = 470.
    /// </summary>
    protected override SKPoint TrophySpot => new(424, 152);

    public override float OddballPlace => 48;

    protected override void PaintWall(Brush brush, Scenery world, Metal metal)
    {
        // Steps by two so that stripes 20 wide leave gaps just as wide: i = 0 covers 0 to 20 from
        // WallLeft, i = 2 covers 40 to 60, and the last, 26, ends at 540.
        for (int i = 0; i < 27; i += 2)
        {
            brush.Flat(Block(WallLeft + i * 20, WallTop, 20, 100, 0), 0xFFC27A, .45f);
        }
        brush.Flat(Block(WallLeft, 90, WallWidth, 34, 0), 0xC2473F);
        brush.Flat(Block(WallLeft, 88, WallWidth, 5, 0), 0xFFE6B8);
        for (int i = 0; i < 23; i++)
        {
            brush.Line($"M{WallLeft + i * 24} 94 V124", 0x7A2430, 1.6f, .55f);
        }
    }

    protected override void PaintFloor(Brush brush) => RoomBox.PaintChecks(brush, 0xE2604E);

    protected override void PaintFurniture(Brush brush)
    {
        PaintMenu(brush);
        PaintJars(brush);
        PaintStove(brush);
        // The shift of 16 applies to the counter alone: its left dish, drawn at 258, lands at 274,
        // the x that Life gives to the steam.
        brush.At(16, 0, () => PaintCounter(brush));
        PaintTable(brush);
        PaintLamp(brush, 212, 34, 0x3FB8A0);
        PaintLamp(brush, 518, 40, 0x3FB8A0);
    }

    private static void PaintMenu(Brush brush)
    {
        brush.Solid(Block(238, 38, 88, 46, 6), 0xA5673A, 2.4f);
        brush.Flat(Block(243, 43, 78, 36, 3), 0x2F4A48);
        Icons.PaintAt(brush, Icon.Cup, 262, 60, .34f);
        brush.Line("M280 54 h30 M280 61 h22 M280 68 h26", White, 2, .75f);
        brush.Line("M248 75 h8", 0x8FE35C, 2, .9f);
    }

    private static void PaintJars(Brush brush)
    {
        brush.Solid(Block(344, 66, 118, 6, 2), 0x8A4A2E, 1.6f);
        // The jars' feet are at 47 + 19 = 66, the top of the shelf. The fifth jar ends at 455 and
        // the shelf at 462, so a sixth colour would need a longer shelf.
        for (int i = 0; i < s_jars.Length; i++)
        {
            brush.Solid(Block(350 + i * 22, 47, 17, 19), s_jars[i], 1.8f, .9f);
            brush.Solid(Block(352 + i * 22, 43, 13, 5, 2), 0xE8ECFA, 1.4f);
        }
    }

    private static void PaintStove(Brush brush)
    {
        brush.Solid("M72 24 H168 L182 52 H58Z", Steel, 2.2f);
        brush.Solid(Block(54, 50, 132, 8, 3), 0xE8ECFA);
        brush.Solid(Block(56, 104, 136, 46, 5), 0x8E9AB8, 2.4f);
        brush.Solid(Block(52, 98, 144, 9, 3), PaleSteel, 2.2f);
        brush.Solid(Block(66, 114, 52, 28, 5), 0x3A3354);
        brush.Flat(Block(71, 119, 42, 18, 3), 0xFF8A2E, .9f);
        for (int i = 0; i < 3; i++)
        {
            brush.Solid(Circle(132 + i * 18, 118, 5), 0xE8574A, 1.6f);
        }
        brush.Solid(Block(126, 130, 56, 6, 3), PaleSteel, 1.4f);
    }

    private static void PaintCounter(Brush brush)
    {
        brush.Solid(Block(226, 112, 154, 40, 6), 0xB9653A, 2.4f);
        brush.Line("M252 120 v30 M280 120 v30 M308 120 v30 M336 120 v30 M364 120 v30", 0x5A2430, 1.6f, .5f);
        brush.Solid(Block(218, 104, 170, 11, 5), 0xFFE6C4, 2.4f);
        brush.Solid(Oval(258, 103, 20, 5), White, 1.6f);
        brush.Solid("M243 100 q15 -19 30 0z", 0xE8A04A, 1.8f, .8f);
        brush.Solid(Oval(312, 103, 20, 5), White, 1.6f);
        brush.Solid(Circle(306, 97, 6), 0xFF5A5A, 1.6f);
        brush.Solid(Circle(318, 97, 7), 0x8FD14F, 1.6f);
    }

    private static void PaintTable(Brush brush)
    {
        brush.Solid(Block(512, 130, 12, 34, 3), 0x8A4A2E);
        brush.Solid(Oval(518, 164, 22, 4), 0x8A4A2E);
        brush.Solid(Oval(518, 128, 48, 9), 0xFFF0DC, 2.4f);
    }

    /// <summary>
    /// The chef at 220 faces left to the stove, and the guests at 474 and 578 face each other over
    /// the table at 518. The small flickering glow sits at 92, 128, the middle of the oven window,
    /// and each lamp light hangs 2 below the point its lamp is painted at.
    /// </summary>
    protected override IReadOnlyList<Joint> Life(Scenery world) =>
    [
        Lights.Glow(122, 58, 90, 0xFFB04A, .35f),
        Lights.Glow(92, 128, 40, 40, 0xFF7A1E, time => .55f + Wave(time, 11, .15f)),
        Effects.LampLight(212, 36, 0xFFD88A, 180),
        Effects.LampLight(518, 42, 0xFFD88A, 170),
        SoupPot(),
        Effects.Steam(274, 82, 3, White, .4f, 26),
        Crew.Worker(world, 220, 168, 0xF25F4C, -1, time => -58 + Wave(time, 4, 8), _ => 20, Hat.Chef, Ladle()),
        Crew.Worker(world, 474, 168, 0x4FA8F0, 1, time => -50 + Wave(time, 3, 12), _ => 15),
        Crew.Worker(world, 578, 170, 0xB07BF0, -1, time => -46 + Wave(time, 3, 14, 2), _ => 15, Hat.Headphones),
        Bowl(),
        Effects.Steam(518, 112, 3, White, .45f, 24),
    ];

    private static Joint SoupPot()
    {
        Picture pot = Recipes.Picture("souppot", new(-43, -40, 43, 12), brush =>
        {
            brush.Solid(Block(-40, -22, 12, 8), 0x4A4468);
            brush.Solid(Block(28, -22, 12, 8), 0x4A4468);
            brush.Solid("M-30 -30 H30 V-4 Q30 8 18 8 H-18 Q-30 8 -30 -4Z", 0x6A7AA8, 2.6f, .8f);
            brush.Solid(Oval(0, -30, 31, 7), 0x8FE04A, 2.4f);
            brush.Flat(Oval(-10, -31, 4, 2), 0xE9FFB0);
        }, 1.4f);
        // Only the height is stretched, around the pot's own zero, which lies just 8 above its
        // base; so the base stays almost still on the stove while the rim heaves. The steam is a
        // sibling of the pot and keeps out of the stretch.
        return Joint.Group(
            new Joint(pot, time => new(122, 92, 0, 1, 1 + Wave(time, 9, .012f))),
            Effects.Steam(118, 58, 6, 0xE9FFD0, .6f, 40));
    }

    private static Joint Ladle()
    {
        Picture ladle = Recipes.Picture("ladle", new(-9, -9, 9, 34), brush =>
        {
            brush.Tube("M0 -4 V22", PaleSteel, 2.6f, 2.4f);
            brush.Solid(Circle(0, 25, 5.5f), PaleSteel, 1.8f);
        }, 1.4f);
        // Uses the same wave speed, 4, as the chef's front arm but with the opposite sign, so arm
        // and ladle stir together instead of drifting apart.
        return new(ladle, time => new(0, 0, -70 - Wave(time, 4, 12)));
    }

    /// <summary>
    /// The bowl reaches 8 below its zero, so y 120 sets its foot on 128, the centre line of the
    /// table top.
    /// </summary>
    private static Joint Bowl() => new(Recipes.Picture("soupbowl", new(-18, -12, 18, 12), brush =>
    {
        brush.Solid("M-15 -5 H15 Q13 8 0 8 Q-13 8 -15 -5Z", 0xFF7A9A);
        brush.Solid(Oval(0, -5, 15, 3.6f), 0xFFE6A0, 1.6f);
    }), new Stance(518, 120));
}
