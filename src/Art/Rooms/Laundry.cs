/*
 * Draws the laundry in two layers that have to agree: the Paint methods make the still picture,
 * and Life lists the joints that move over it. RoomArt calls both, and for gold and platinum it
 * puts the trophy where PaintSpare would set the basket. Positions are repeated as plain numbers
 * in both layers, so moving a washer or the clothes line means changing its painter and its joint
 * together.
 */
namespace BrakmorTolvin.Art;

using static Theme.Room;

/// <summary>Three washers, soap bubbles and a line of clothes, one of them with four sleeves.</summary>
public sealed class Laundry : RoomArt
{
    /// <summary>
    /// HangingCloth reads entries 0 to 4 directly and Drum wraps its index with a literal 5, so the
    /// length is tied to both.
    /// </summary>
    private static readonly uint[] s_clothes = [0xFF8A4A, White, 0x8FD14F, 0xFFD23F, 0xC98BFF];

    public override string Name => "laundry";
    public override Icon Icon => Icon.Shirt;
    protected override uint Wall => 0x5AB8EE;
    protected override uint Floor => 0xBFE3F5;
    protected override SKPoint TrophySpot => new(552, 158);

    protected override void PaintWall(Brush brush, Scenery world, Metal metal)
    {
        RoomBox.FillWall(brush, 0xCDF0FF, 0x8FD3F5);
        RoomBox.PaintTiles(brush, 0x3F8FC8, 20, .38f);
        for (int i = 0; i < 20; i++)
        {
            // The offsets keep the inputs for column (50 to 69) and row (90 to 109) apart, so a
            // patch's row does not follow from its column.
            int column = (int)(Scatter.Of(i + 50) * 26);
            int row = (int)(Scatter.Of(i + 90) * 5);
            // On a grid of 20, the inset of 1 and the side of 18 keep the patch between the tile
            // lines.
            brush.Flat(Block(WallLeft + column * 20 + 1, WallTop + row * 20 + 1, 18, 18, 0), White, .35f);
        }
        brush.Flat(Block(WallLeft, WallTop + 38, WallWidth, 9, 0), 0xFF8FB0);
        brush.Flat(Block(WallLeft, WallTop + 47, WallWidth, 2, 0), 0x8A3A68, .4f);
    }

    protected override void PaintFurniture(Brush brush)
    {
        brush.Tube("M58 40 H302 V66", 0xF2B84A, 6);
        for (int i = 0; i < 3; i++)
        {
            PaintWasher(brush, 62 + i * 82, i);
        }
        brush.Line("M344 40 Q456 58 576 38", 0x5A4A70, 2.4f);
        brush.At(16, 0, () => PaintSoap(brush));
    }

    private static void PaintWasher(Brush brush, float x, int i) => brush.At(x, 0, () =>
    {
        brush.Tube("M39 42 V70", 0xF2B84A, 5);
        brush.Solid(Block(31, 52, 16, 7, 2), 0xE8574A, 1.6f);
        brush.Solid(Block(0, 72, 78, 80, 10), 0xF4F7FF, 2.6f, .5f, .4f);
        brush.Solid(Block(6, 77, 66, 15, 5), 0xC9D6F0, 1.6f);
        brush.Solid(Circle(16, 84.5f, 4.6f), 0xFF6B57, 1.4f);
        brush.Solid(Block(28, 81, 24, 7, 2), 0x2B4A4A, 1.2f);
        brush.Line($"M31 84.5 h{8 + i * 4}", 0x7CFF8A, 2.2f);
        brush.Solid(Circle(62, 84.5f, 3.6f), 0x58C8F0, 1.2f);
        brush.Solid(Circle(39, 120, 27.5f), 0xB9C7E6, 2.4f);
        // This is only the dark hole; Drum lays the turning picture over it. Washer 1 starts at
        // 144, so its hole is centred on 144 + 39 = 183, which is the 101 + 82 that Drum uses.
        brush.Flat(Circle(39, 120, 21), 0x1F3A6A);
    });

    private static void PaintSoap(Brush brush)
    {
        brush.Solid(Block(348, 128, 52, 34, 5), 0xFF8A4A, 2.4f);
        brush.Solid("M348 130 L357 118 H391 L400 130Z", 0xFFB87A);
        brush.Flat(Circle(370, 147, 8), White, .95f);
        brush.Flat(Circle(382, 150, 5), White, .9f);
        brush.Flat(Circle(380, 140, 3.4f), White, .9f);
        brush.Line("M365 146 q1 -5 6 -5", 0xFFB87A, 2);
    }

    /// <summary>A basket of what is clean.</summary>
    protected override void PaintSpare(Brush brush)
    {
        brush.Solid("M520 140 H584 L576 164 H528Z", 0xE8B05A, 2.4f);
        brush.Line("M532 144 l3 17 M545 144 l1 17 M558 144 l-1 17 M571 144 l-3 17", 0x8A5A2E, 1.8f, .7f);
        brush.Solid("M522 140 Q526 120 542 126 Q552 112 566 124 Q580 122 582 140Z", 0xFF8FB0, 2.2f);
        brush.Solid("M536 140 Q540 126 554 130 Q564 130 564 140Z", 0xFFE784);
        brush.Solid(Block(516, 136, 72, 8), 0xF5C878);
    }

    protected override IReadOnlyList<Joint> Life(Scenery world) =>
    [
        Lights.Glow(315, 30, 250, 70, 0xBFF0FF, .3f),
        Effects.Group(3, Drum),
        Effects.Group(5, HangingCloth),
        Crew.Worker(world, 448, 168, 0x4FA8F0, 1, -58, 15, Hat.Headband, Towels()),
        Crew.Worker(world, 340, 170, 0xFFC42B, -1, _ => -50, time => 25 + Wave(time, 4, 14), size: .93f),
        Effects.Group(16, SoapBubble),
    ];

    private static Joint Drum(int i)
    {
        Picture drum = Recipes.Picture($"washerdrum.{i}", new(-22, -22, 22, 22), brush => brush.Inside(Circle(0, 0, 20.5f), () =>
        {
            brush.Fade(Circle(0, 0, 21), -20, 20, 0x2A5AA0, 0x58B8F0);
            // The two garments never share a colour, because their indexes are 3 apart and wrap at
            // 5: washers 0, 1 and 2 take entries 0 and 3, 2 and 0, 4 and 2.
            brush.Solid("M-18 6 Q-8 -8 2 4 Q12 12 18 0 V22 H-18Z", s_clothes[i * 2 % 5]);
            brush.Solid("M-4 -14 Q8 -18 12 -6 Q4 2 -4 -14Z", s_clothes[(i * 2 + 3) % 5]);
            brush.Flat(Circle(-9, -9, 4), White, .8f);
            brush.Flat(Circle(10, 9, 5), White, .6f);
        }), 1.4f);
        Picture glass = Recipes.Picture("washerglass", new(-30, -30, 30, 30), brush =>
        {
            brush.Line("M-16 -4 Q-14 -16 -2 -17", White, 5, .75f);
            brush.SoftLine(Circle(0, 0, 20.5f), 0x0E1A40, 6, 2, .5f);
        });
        // Drum and glass are siblings, so the highlight stays still while the washing turns, and
        // the glass comes second to lie on top. The angle is reduced to below 360 in double before
        // the cast to float, so it stays precise when time grows large.
        return new(null, new Stance(101 + i * 82, 120),
            new Joint(drum, time => new(Wave(time, 38, .5f, i), 0, (float)(time * 260 % 360) + i * 90)),
            new Joint(glass, Stance.Origin));
    }

    private static Joint HangingCloth(int i)
    {
        const string shirt = "M-9 2 Q0 9 9 2 L20 11 L15 20 L10 18 V36 H-10 V18 L-15 20 L-20 11Z";
        const string extraSleeves = "M-20 20 L-10 20 V27 L-18 29Z M20 20 L10 20 V27 L18 29Z";
        const string sock = "M-6 2 H6 V22 L15 30 Q17 38 8 38 L-6 28Z";
        Picture cloth = Recipes.Picture($"cloth.{i}", new(-24, -6, 24, 42), brush =>
        {
            if (i == 2)
            {
                // Goes in before the shirt, whose outline then runs over the inner edges of these
                // sleeves.
                brush.Solid(extraSleeves, s_clothes[i]);
            }
            brush.Solid(i % 2 == 0 ? shirt : sock, s_clothes[i]);
            brush.Solid(Block(-7, -3, 4, 9, 1), 0xE8B05A, 1.2f);
            brush.Solid(Block(4, -3, 4, 9, 1), 0xE8B05A, 1.2f);
        }, 1.4f);
        float x = 368 + i * 45;
        // The line spans 344 to 576, which is 232 wide, and half a sine follows its dip. Cloth 2
        // hangs at x 458, where the sag is about 9 and y about 49, close to the curve's 48.5 at
        // mid-span.
        float sag = MathF.Sin((x - 344) / 232 * MathF.PI) * 9;
        return new(cloth, time => new(x, 40 + sag, Wave(time, 1.8f, 5, i)));
    }

    private static Joint Towels()
    {
        uint[] colours = [White, 0xFF8FB0, 0x8FE3FF, 0xFFE784];
        Picture towels = Recipes.Picture("towels", new(-18, -28, 18, 8), brush =>
        {
            for (int i = 0; i < colours.Length; i++)
            {
                // A step of 7 under a height of 8 makes neighbours overlap by 1, and i % 2 shifts
                // every second towel so the pile looks uneven.
                brush.Solid(Block(-15 + i % 2, -4 - i * 7, 29, 8, 3), colours[i], 1.8f);
            }
        }, 1.4f);
        return new(towels, time => new(4, 2, Wave(time, 2, 3)));
    }

    private static Joint SoapBubble(int i) => Lights.Bubble(time =>
    {
        float rise = Loop(time, Scatter.Between(i, 4, 6), Scatter.Of(i * 5));
        // Fades in over the first sixth of the climb and out over the last third, which hides the
        // jump back to the bottom: a rise of .1 gives .6, .5 gives 1 and .9 gives .3.
        float alpha = MathF.Min(1, (1 - rise) * 3) * MathF.Min(1, rise * 6);
        float x = 66 + Scatter.Of(i * 9) * 216 + Wave(time, 1, 8, i);
        return Stance.Sized(x, 148 - rise * 112, Scatter.Between(i + 4, .28f, .78f), 0, alpha);
    });
}
