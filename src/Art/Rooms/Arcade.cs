/*
 * Paints an arcade in two layers: still scenery from the Paint methods, and moving joints from
 * Life that must line up with it. The cabinets are tied together by index: s_cabinets gives the
 * colour, s_places the left edge, and Life sets a game and a glow on the screen. Changing a place
 * moves cabinet, game and glow together, while a further cabinet also needs its own game in Life.
 */
namespace BrakmorTolvin.Art;

using static Theme.Room;

/// <summary>Three cabinets with games that really run, and a claw that never gets anything.</summary>
public sealed class Arcade : RoomArt
{
    private static readonly uint[] s_cabinets = [0xFF5FA2, 0x3FB8F5, 0xFFB52E];
    private static readonly float[] s_places = [66, 194, 330];
    /// <summary>
    /// Colours of both the toys in the claw machine and the gumballs. PaintSpare counts on six of
    /// them.
    /// </summary>
    private static readonly uint[] s_toys = [0xFFC52E, 0x8FE04A, 0xFF8AC0, 0xB77BFF, 0x58C8F0, 0xFF9A4A];

    public override string Name => "arcade";
    public override Icon Icon => Icon.Joystick;
    protected override uint Wall => 0x5A3FC0;
    protected override uint Floor => 0x6A4FB0;
    protected override SKPoint TrophySpot => new(294, 150);

    protected override void PaintWall(Brush brush, Scenery world, Metal metal)
    {
        RoomBox.FillWall(brush, 0x4A2FA8, 0x7A3FC8);
        for (int i = 0; i < 16; i++)
        {
            // Scatter picks the place from the index, and the offset of 30 keeps the numbers for x
            // apart from those for y: 0 to 15 against 30 to 45.
            PaintSquiggle(brush, WallLeft + 10 + Scatter.Of(i) * 520, WallTop + 8 + Scatter.Of(i + 30) * 80, i);
        }
        brush.Flat(Block(WallLeft, 112, WallWidth, 4, 0), 0xFF5FD0);
    }

    protected override void PaintFloor(Brush brush)
    {
        brush.Fade(Block(0, WallBottom, Width, 62, 0), WallBottom, 180, 0x3A2480, 0x5A3AA8);
        for (int i = 0; i < 34; i++)
        {
            PaintSquiggle(brush, Scatter.Of(i + 4) * 630, 130 + Scatter.Of(i + 60) * 44, i);
        }
    }

    private static void PaintSquiggle(Brush brush, float x, float y, int i)
    {
        // Shape goes by threes and colour by twos, so the pattern repeats after six. For example,
        // 4 gives a zigzag in pink.
        Shape shape = (i % 3) switch
        {
            0 => Circle(x, y, 7),
            1 => $"M{x - 10} {y} l6 -7 l6 7 l6 -7",
            _ => Polygon(new(x - 7, y + 6), new(x + 7, y + 6), new(x, y - 7)),
        };
        brush.Line(shape, i % 2 == 0 ? 0xFF7AD0u : 0x58E8F8u, 3, .5f);
    }

    protected override void PaintFurniture(Brush brush)
    {
        for (int i = 0; i < s_cabinets.Length; i++)
        {
            uint colour = s_cabinets[i];
            brush.At(s_places[i], 0, () => PaintCabinet(brush, colour));
        }
        PaintClawMachine(brush);
    }

    private static void PaintCabinet(Brush brush, uint colour)
    {
        // Drawn from x 0, as PaintFurniture shifts the brush to the cabinet's place.
        brush.Solid("M0 42 H60 V76 L64 100 V152 H-4 V100 L0 76Z", colour, 2.4f, .8f);
        brush.Solid(Block(4, 45, 52, 12), 0xFFF0A8, 1.8f);
        brush.Line("M14 51 h32", Dark(colour, .3f), 4);
        // The screen. Its corner at 6, 62 is repeated in Life and its 48 x 35 is the size
        // ArcadeGames draws for, so change them together.
        brush.Solid(Block(6, 62, 48, 35, 5), 0x1A1440, 2.2f);
        brush.Solid("M-2 102 H62 L67 113 H-7Z", Dark(colour, .18f));
        brush.Line("M15 106 V98", Outline, 3.6f);
        brush.Solid(Circle(15, 96, 4.6f), 0xFF3B50, 1.6f);
        brush.Solid(Oval(38, 106, 3.4f, 2.6f), 0xFFE14D, 1.2f);
        brush.Solid(Oval(49, 106, 3.4f, 2.6f), 0x7CFFB0, 1.2f);
        brush.Solid(Block(20, 122, 20, 18), Outline, 1.8f);
        brush.Line("M30 126 v8", Honey, 2.6f);
    }

    private static void PaintClawMachine(Brush brush)
    {
        brush.Solid(Block(474, 30, 102, 124, 8), 0xFF5A6B, 2.6f, .8f);
        brush.Solid(Block(482, 50, 86, 66, 5), 0x8FE8FF, 2.2f, .5f);
        for (int i = 0; i < 5; i++)
        {
            brush.Flat(Star(493 + i * 16, 40, 6, 2.8f), i % 2 == 0 ? 0xFFF4B0u : 0xFFB0C0u);
        }
        for (int i = 0; i < s_toys.Length; i++)
        {
            // Six toys of radius 9 just fill the window, from 482 to about 568; a seventh would
            // stick out. Odd ones sit 7 higher.
            float x = 491 + i * 13.5f;
            float y = 108 - i % 2 * 7;
            brush.Solid(Circle(x, y, 9), s_toys[i], 1.6f);
            brush.Flat(Circle(x - 3, y - 1, 1.5f), Pupil);
            brush.Flat(Circle(x + 3, y - 1, 1.5f), Pupil);
        }
        brush.Solid(Block(486, 124, 40, 20), 0x3A1440);
        brush.Solid(Oval(549, 130, 7, 5), Honey, 1.8f);
        brush.Line("M549 128 V118", Outline, 4);
        brush.Solid(Circle(549, 117, 4.6f), 0x58E8F8, 1.6f);
    }

    /// <summary>A gumball machine.</summary>
    protected override void PaintSpare(Brush brush) => brush.At(294, 0, () =>
    {
        brush.Solid("M-15 152 L-9 126 H9 L15 152Z", 0xE8404E, 2.2f);
        brush.Solid(Circle(0, 108, 20), 0xD8F6FF, 2.4f);
        for (int i = 0; i < 11; i++)
        {
            // Rows of four, 8 apart, with each row 8 higher and 2 further right. Gumball 5 is in
            // column 1 of row 1, at -2, 113; the last row holds three.
            brush.Solid(Circle(-12 + i % 4 * 8 + i / 4 * 2, 121 - i / 4 * 8, 4.4f), s_toys[i % 6], 1);
        }
        brush.Line("M-12 103 Q-10 94 -2 92", White, 3.4f, .9f);
        brush.Solid(Block(-10, 84, 20, 7, 3), 0xE8404E);
        brush.Solid(Circle(0, 136, 4.4f), Honey, 1.6f);
    });

    protected override IReadOnlyList<Joint> Life(Scenery world) =>
    [
        Effects.Group(s_places.Length, i => Lights.Glow(s_places[i] + 30, 80, 54, 54, s_cabinets[i], time => .38f + Wave(time, 5, .1f, i))),
        new Joint(null, new Stance(s_places[0] + 6, 62), ArcadeGames.Paddles()),
        new Joint(null, new Stance(s_places[1] + 6, 62), ArcadeGames.Invaders()),
        new Joint(null, new Stance(s_places[2] + 6, 62), ArcadeGames.Runner()),
        Claw(),
        Lights.Glow(315, 20, 270, 46, 0xFF5FD0, .4f),
        Effects.Group(15, i => Lights.Glow(60 + i * 36.5f, 17, 10, 10, i % 2 == 0 ? 0xFF7AD0u : 0x58E8F8u, time =>
            .6f + Wave(time, 6, .4f, i * 1.6f))),
        Crew.Worker(world, 162, 169, 0x5CC24A, -1, time => -56 + Wave(time, 13, 5), _ => -30),
        Crew.Worker(world, 430, 169, 0xF25F4C, -1, time => -56 + Wave(time, 11, 6), _ => -34, Hat.Headphones),
    ];

    /// <summary>
    /// The horizontal travel of 42 from x 502 keeps the claw inside the window that
    /// PaintClawMachine draws from 482 to 568; the smaller waves add bobbing and tilt.
    /// </summary>
    private static Joint Claw() => new(Recipes.Picture("claw", new(-14, -30, 14, 16), brush =>
    {
        brush.Line("M0 -28 V-4", Outline, 3);
        brush.Solid(Block(-6, -8, 12, 9, 3), Steel, 1.8f);
        brush.Tube("M-5 1 Q-12 6 -5 13 M5 1 Q12 6 5 13", Steel, 3, 2.6f);
    }, 1.4f), time => new(502 + Swing(time * 9, 42), 80 + Wave(time, 1, 4), Wave(time, 3, 5)));
}
