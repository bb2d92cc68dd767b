/*
 * Paints a brewery and the production line that runs in it. The furniture is still: kettles, a
 * pipe, a belt and a filling machine. Life adds bubbles, drops and bottles whose places repeat the
 * furniture's numbers, above all x 368, the middle of the filler, and y 140, the top of the belt.
 * Moving a machine therefore means changing both.
 */
namespace BrakmorTolvin.Art;

using static Theme.Room;

/// <summary>Two copper kettles, a filling machine and something green that fizzes.</summary>
public sealed class Brewery : RoomArt
{
    private const uint Copper = 0xFFC26A;
    /// <summary>
    /// Middles of the kettles, used for painting and for the bubbles. The pipe in PaintFurniture
    /// has the same two numbers written into its path.
    /// </summary>
    private static readonly float[] s_kettles = [104, 200];

    public override string Name => "brewery";
    public override Icon Icon => Icon.Mug;
    protected override uint Wall => 0x2F9A9A;
    protected override uint Floor => 0xC98A5A;
    protected override SKPoint TrophySpot => new(574, 152);

    protected override void PaintWall(Brush brush, Scenery world, Metal metal)
    {
        RoomBox.FillWall(brush, 0x4FC0B8, 0x2A8A90);
        // Seven rows of 19 tiles on a grid of 30 x 14, drawn 28 x 12 to leave joints between them.
        // Odd rows shift left by half a tile: number 20 is row 1, column 1, and starts 16 from the
        // wall's left edge. One scatter value decides both tint and strength.
        for (int i = 0; i < 7 * 19; i++)
        {
            int row = i / 19;
            float bright = Scatter.Of(i);
            brush.Flat(Block(WallLeft + i % 19 * 30 - row % 2 * 15 + 1, WallTop + row * 14 + 1, 28, 12, 3), bright > .5f ? 0x8FE8D8u
                : 0x1A6A78u, .12f + bright * .12f);
        }
    }

    protected override void PaintFurniture(Brush brush)
    {
        // Comes first so that the kettles and the filler cover the pipe's open ends.
        brush.Tube("M104 50 V36 H368 V62 M200 36 V52", Copper, 7);
        foreach (float x in s_kettles)
        {
            brush.At(x, 0, () => PaintKettle(brush));
        }
        brush.At(518, 138, () => PaintBarrel(brush));
        PaintBelt(brush);
        PaintFiller(brush);
        Furniture.PaintLamp(brush, 476, 28, 0xFFB52E);
    }

    private static void PaintKettle(Brush brush)
    {
        brush.Line("M-34 146 L-26 158 M34 146 L26 158", 0x5A2A20, 5);
        brush.Solid("M-12 58 Q-12 46 0 46 Q12 46 12 58Z", 0xFFD08A);
        brush.Solid("M-44 92 C-44 46 44 46 44 92 V126 C44 158 -44 158 -44 126Z", 0xF08A42, 2.6f, 1);
        brush.Solid(Block(-47, 90, 94, 8), Copper);
        brush.Solid(Circle(0, 118, 15), 0xFFE0A0, 2.2f);
        // The window that Bubbling fills: its bubbles rise from 125 to 111 around this centre.
        brush.Flat(Circle(0, 118, 10.5f), 0x8FE04A);
        brush.Solid(Circle(28, 78, 7), 0xFFF6E0, 1.8f);
        brush.Line("M28 78 l3 -4", 0xE8404E, 1.8f);
    }

    private static void PaintBarrel(Brush brush)
    {
        // The barrel is centred on 0, 0 and is 50 wide and 46 high, sizes that PaintSpare relies
        // on for stacking.
        brush.Solid(Oval(0, 0, 25, 23), 0xB9703C, 2.4f, .8f);
        brush.Line(Oval(0, 0, 20, 18), 0x6A3A2A, 1.8f, .6f);
        brush.Line("M-19 -7 H19 M-19 7 H19", 0x6A3A2A, 1.6f, .6f);
        brush.Solid(Circle(0, 0, 6), Honey, 1.8f);
    }

    private static void PaintBelt(Brush brush)
    {
        brush.Solid(Block(312, 152, 9, 16, 2), 0x5A6A98);
        brush.Solid(Block(414, 152, 9, 16, 2), 0x5A6A98);
        // Painted after the feet and before the rollers. Its top edge is where the bottles stand.
        brush.Solid(Block(298, 140, 140, 14, 7), 0x4A5A90, 2.4f);
        for (int i = 0; i < 6; i++)
        {
            brush.Solid(Circle(311 + i * 23, 147, 4.4f), Steel, 1.4f);
        }
    }

    private static void PaintFiller(Brush brush)
    {
        brush.Solid(Block(338, 58, 60, 40, 8), 0xFF6B8A, 2.4f, .9f);
        brush.Solid(Block(345, 65, 46, 26, 5), 0xFFF4E4, 1.6f);
        for (int i = 0; i < 5; i++)
        {
            // The remainder scatters the bubbles without random numbers: the heights are 82, 78,
            // 74, 81 and 77, and the radii run 3, 4, 5, 3, 4.
            brush.Solid(Circle(352 + i * 8, 82 - i * 37 % 11, 3 + i % 3), 0x8FE04A, 1.2f);
        }
        brush.Solid("M360 98 H376 L372 108 H364Z", Steel);
    }

    /// <summary>Two more barrels.</summary>
    protected override void PaintSpare(Brush brush)
    {
        // Touches the barrel that PaintFurniture puts at 518, and the next one rests midway
        // between the two, 44 higher.
        brush.At(568, 138, () => PaintBarrel(brush));
        brush.At(543, 94, () => PaintBarrel(brush));
    }

    protected override IReadOnlyList<Joint> Life(Scenery world) =>
    [
        Effects.LampLight(476, 30, 0xFFE08A),
        Effects.Group(s_kettles.Length, Bubbling),
        Effects.Group(4, Bottle),
        Effects.Group(6, i => Lights.Dot(0xA8F05A, time => Stance.Sized(368, 108 + Loop(time, .3f, i / 6f) * 10, 2.4f))),
        Crew.Worker(world, 272, 170, 0x5CC24A, -1, time => -54 + Wave(time, 3, 8), _ => 20),
        Crew.Worker(world, 468, 170, 0xFFC42B, -1, time => -56 + Wave(time, 2, 6), _ => 15, held: Mug()),
    ];

    /// <summary>
    /// The joint has no picture and moves its parts to the kettle. Adding kettle * 4 to the index
    /// gives the second kettle other bubble places than the first.
    /// </summary>
    private static Joint Bubbling(int kettle) => new(null, new Stance(s_kettles[kettle], 0),
        Lights.Glow(0, 118, 26, 26, 0x9FFF5A, time => .5f + Wave(time, 3, .2f, kettle)),
        Effects.Group(4, i => Lights.Dot(0xF0FFC8, time =>
            Stance.Sized(-6 + Scatter.Of(i + kettle * 4) * 12, 125 - Loop(time, 1.2f, i / 4f) * 14, 1.6f))),
        Effects.Steam(0, 44, 5, White, .5f, 26));

    /// <summary>Rides along the belt: an empty bottle fades into a full one under the filler.</summary>
    private static Joint Bottle(int i)
    {
        // Both bottles ride at the same place and tilt, and one of them has alpha 0. They change
        // over at 368, halfway through the ride, so the fill appears right under the nozzle.
        return Joint.Group(
            new Joint(Glass(false), time => Ride(time, Place(time) < 368)),
            new Joint(Glass(true), time => Ride(time, Place(time) >= 368)));

        // Runs from 308 to 428. Quarters of a loop keep the four bottles 30 apart, so the 4 must
        // match the count in Life.
        float Place(double time) => 308 + Loop(time, 6, i / 4f) * 120;
        Stance Ride(double time, bool isShown)
        {
            float way = Loop(time, 6, i / 4f);
            // Fades the bottle in and out over the first and last fourteenth of the ride, which
            // hides the jump back to the start. At a twentieth of the way, alpha is .7.
            return new(Place(time), 140, Wave(time, 9, 1.5f, i), Alpha: isShown ? MathF.Min(1, MathF.Min(way, 1 - way) * 14) : 0);
        }
    }

    /// <summary>
    /// The name differs with the content because the two pictures differ in glass, label and cap.
    /// </summary>
    private static Picture Glass(bool isFull) => Recipes.Picture(isFull ? "bottle.full" : "bottle.empty", new(-11, -34, 11, 4), brush =>
    {
        brush.Solid("M-3 -28 H3 V-20 Q8 -17 8 -12 V1 H-8 V-12 Q-8 -17 -3 -20Z", isFull ? 0x8FE04Au : 0xC8F4F8u, 1.8f, .9f);
        brush.Flat(Block(-6, -11, 12, 7, 1), isFull ? 0xFFF6E0 : White, isFull ? 1 : .4f);
        if (isFull)
        {
            brush.Solid(Block(-4, -31, 8, 5, 2), Honey, 1.4f);
        }
    }, 1.4f);

    private static Joint Mug() =>
        new(Recipes.Picture("heldmug", new(-16, -16, 16, 16), brush => Icons.PaintAt(brush, Icon.Mug, 0, 0, .42f), 1.4f), time =>
        new(0, -4, Wave(time, 2, 8)));
}
