/*
 * Draws a greenhouse whose wall is a view seen through glass, with planted furniture in front and
 * people, light and a snapping plant in Life. Most plants are built by the same trick: leaves are
 * painted first and their pot or bed afterwards, which hides the stems. The calls inside
 * PaintSeedlings and PaintBed therefore can't be swround. Life relies on the furniture's
 * coordinates for the lamps and for the big pot at 544.
 */
namespace BrakmorTolvin.Art;

using static Furniture;
using static Theme.Room;

/// <summary>Raised beds, seedlings under pink lamps, and a flower with teeth.</summary>
public sealed class Greenhouse : RoomArt
{
    public override string Name => "greenhouse";
    public override Icon Icon => Icon.Leaf;
    protected override uint Wall => 0x3FA98A;
    protected override uint Floor => 0xB98A5A;
    protected override SKPoint TrophySpot => new(352, 150);

    protected override void PaintWall(Brush brush, Scenery world, Metal metal)
    {
        const uint shade = 0x2F7A62;
        // Gold and Platinum have bars of their own; any other metal, Bronze included, falls
        // through to the pale ones.
        uint bars = metal switch
        {
            Metal.Gold => 0xFFD95A,
            Metal.Platinum => 0xC8FAFF,
            _ => 0xEFFFF2,
        };
        // Goes from far to near: the view, a green tint over it, slanting glints, and the bars
        // last so that nothing shines across them.
        brush.At(WallLeft, WallTop, () => world.PaintVista(brush));
        brush.Flat(Block(WallLeft, WallTop, WallWidth, 98, 0), 0xA8F0C0, .22f);
        for (int i = 0; i < 8; i++)
        {
            brush.Flat($"M{WallLeft + i * 67 + 18} 24 h16 l-30 100 h-16z", White, .17f);
        }
        // Includes 8 because eight panes need nine bars; the last stands at 8 * 67.2 = 537.6 from
        // WallLeft.
        for (int i = 0; i <= 8; i++)
        {
            float x = WallLeft + i * 67.2f;
            brush.Flat(Block(x - 3, WallTop, 6, 100, 0), bars);
            brush.Flat(Block(x + 2, WallTop, 2, 100, 0), shade, .6f);
        }
        brush.Flat(Block(WallLeft, 66, WallWidth, 5, 0), bars);
        brush.Flat(Block(WallLeft, 71, WallWidth, 2, 0), shade, .6f);
    }

    protected override void PaintFurniture(Brush brush)
    {
        PaintSeedlings(brush);
        PaintBed(brush, 60, x =>
        {
            brush.Solid(Oval(x + 9, 116, 8.5f, 8), 0xFF3B38, 1.8f, 1.4f);
            brush.Solid(Oval(x - 9, 104, 6.5f, 6), 0xFF5A3A, 1.6f, 1.4f);
        });
        PaintBed(brush, 204, x => brush.Solid($"M{x - 7} 124 q7 -7 14 0 l-6 16 q-1 2 -2 0z", 0xFF9A2E, 1.8f, .8f));
        // The rim's middle is at 154 - 34 = 120, and Life puts the Snapper at 544, 122, so that it
        // grows out of this pot.
        PaintPot(brush, 544, 154, 60, 34, 0xC95FA8);
        PaintLamp(brush, 142, 28, 0xE85FB0);
        PaintLamp(brush, 470, 28, 0xE85FB0);
    }

    private static void PaintSeedlings(Brush brush)
    {
        brush.Solid(Block(58, 84, 236, 7, 2), 0xB9793F, 1.8f);
        for (int i = 0; i < 6; i++)
        {
            float x = 78 + i * 39;
            PaintLeaf(brush, x - 2, 74, -42, Scatter.Between(i, 22, 30), 0x35A83E);
            PaintLeaf(brush, x + 2, 74, 40, 24, 0x4CC246);
            // The u suffixes are needed: without them both branches are int, and a choice made at
            // run time does not convert to uint by itself. The remainder makes plants 1 and 4
            // pink.
            PaintLeaf(brush, x, 74, Scatter.Between(i, -8, 8), Scatter.Between(i + 9, 28, 36), i % 3 == 1 ? 0xFF7AB0u : 0x7FE04Cu);
            PaintPot(brush, x, 84, 20, 12, i % 2 == 0 ? 0xE8744Au : 0xF2B84Au);
        }
    }

    /// <summary>
    /// Paints four plants and then the box over their roots. The caller's paintCrop gets the x of
    /// each plant, for left = 60 that is 78, 110, 142 and 174, and runs after that plant's leaves
    /// but before the box. Anything it paints below y 130 is therefore hidden, as the tips of the
    /// carrots are.
    /// </summary>
    private static void PaintBed(Brush brush, float left, Action<float> paintCrop)
    {
        for (int i = 0; i < 4; i++)
        {
            float x = left + 18 + i * 32;
            PaintLeaf(brush, x, 134, -46, 30, 0x2FA03C);
            PaintLeaf(brush, x, 134, 44, 30, 0x3DB544);
            PaintLeaf(brush, x, 134, -18, 38, 0x55CC48);
            PaintLeaf(brush, x, 134, 16, 42, 0x7ADF4A);
            paintCrop(x);
        }
        brush.Solid(Block(left, 130, 136, 22, 5), 0xA5673A, 2.2f);
        brush.Line($"M{left + 4} 141 h128", 0x5A2E22, 1.6f, .6f);
    }

    protected override IReadOnlyList<Joint> Life(Scenery world) =>
    [
        Effects.LampLight(142, 30, 0xFF8AE0, 210),
        Effects.LampLight(470, 30, 0xFF8AE0, 210),
        new(null, new Stance(544, 122), Snapper.Figure()),
        Crew.Worker(world, 430, 162, 0x5CC24A, 1, -62, 18, Hat.Straw, WateringCan()),
        Crew.Worker(world, 226, 168, 0xFFC42B, -1, -35, 25, Hat.None, Basket()),
        Effects.Motes(14, 0xD8FF8A),
    ];

    private static Joint WateringCan()
    {
        Picture can = Recipes.Picture("wateringcan", new(-16, -20, 48, 22), brush =>
        {
            brush.Line("M-4 -4 C-12 -20 14 -20 10 -4", 0x1F4A7A, 4.4f);
            brush.Solid("M12 8 L34 -8 L38 -4 L14 16Z", 0x3FA0E8);
            brush.Solid("M30 -14 L44 -2 L39 3 L27 -8Z", 0x8AD0FF);
            brush.Solid(Block(-10, -5, 25, 22, 5), 0x4FB0F5, 2.2f, .8f);
        }, 1.4f);
        // The drops are siblings of the can, so they fall straight down while it tilts.
        return Joint.Group(
            new Joint(can, time => new(0, 0, 14 + Wave(time, 2, 5))),
            Effects.Group(9, i => Lights.Dot(0x9FE8FF, time =>
            {
                // Squaring fall makes a drop speed up: halfway through it has sunk only 9 of 36,
                // but has already moved 7 of 14 sideways. It also fades on the way, from .95 to
                // .38.
                float fall = Loop(time, .8f, i / 9f);
                return Stance.Sized(40 + fall * 14 + Scatter.Of(i) * 9, 4 + fall * fall * 36, 2.3f, 0, .95f * (1 - fall * .6f));
            })));
    }

    private static Joint Basket()
    {
        Picture basket = Recipes.Picture("vegetablebasket", new(-20, -22, 20, 14), brush =>
        {
            brush.Solid(Circle(-7, -7, 7), 0xFF4D45, 1.8f);
            brush.Solid(Circle(6, -8, 7), 0xFF9A2E, 1.8f);
            brush.Solid(Circle(0, -11, 7), 0xFF5A50, 1.8f);
            // Painted last, so that the basket's front covers the lower part of the vegetables.
            brush.Solid("M-17 -5 H17 L12 11 H-12Z", 0xD9984A);
        }, 1.4f);
        return new(basket, time => new(3, 4, Wave(time, 1, 2)));
    }
}
