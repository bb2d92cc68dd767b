/*
 * Supplies the still pictures of the shop and the light that flickers over them. Wall, Counter,
 * AwningStripes and Lamps are fixed and built once, while Showcase and Hero are made for the size
 * and colours that the caller gives. Each picture is painted from back to front. Where light or
 * rays would run over a card's edge, they are clipped to its shape, and the outline follows
 * outside the clip so that it keeps its full width.
 */
namespace BrakmorTolvin.Art;

/// <summary>The raccoon's shop: the wall with its shelves, the counter, and the awning over the page.</summary>
public static class ShopScenery
{
    private const float Width = Theme.Page.Width;

    /// <summary>
    /// PaintShelf takes its index modulo 6, so that number must change together with the count of
    /// colours here.
    /// </summary>
    private static readonly uint[] s_jars = [0xFF6B8A, 0x58D8E8, 0xFFD23F, 0x8FE35C, 0xC98BFF, 0xFF9A4A];

    /// <summary>The back of the shop, 720 wide and 330 high.</summary>
    public static Picture Wall { get; } = Recipes.Picture("shop.wall", new(0, 0, Width, 330), static brush =>
    {
        brush.Fade(Block(0, 0, Width, 330, 0), 0, 330, 0x8A4380, 0x6A3878);
        brush.Halo(210, 190, 300, 0xFFB45A, .62f);
        // Seven seams, from x 90 to 630, divide the 720 into eight boards. The outer edges need
        // none.
        for (int board = 1; board < 8; board++)
        {
            brush.Line($"M{board * 90} 0 V330", 0x2A1040, 3, .35f);
        }

        PaintShelf(brush, 420, 196);
        PaintShelf(brush, 420, 286);
    });

    /// <summary>Its upper edge is at 0.</summary>
    public static Picture Counter { get; } = Recipes.Picture("shop.counter", new(-8, -12, Width + 8, 110), static brush =>
    {
        // The front starts at 40, under the plank that ends at 50, so no gap shows and the plank's
        // shadow falls on it.
        brush.Fade(Block(-8, 40, Width + 16, 66, 0), 40, 106, 0x6A3040, 0x54306E);
        // The plank reaches 12 past the picture's bounds on both sides, which puts its rounded
        // ends outside.
        Shape plank = Block(-20, 0, Width + 40, 50, 8);
        brush.Shadow(plank, 8, 8, .5f);
        brush.Solid(plank, 0x9A5230, 3);
        brush.Solid(Block(-20, -6, Width + 40, 20, 8), 0xD98A52, 3);
    });

    /// <summary>One red and one white stripe, 160 wide; put them side by side.</summary>
    public static Picture AwningStripes { get; } = Recipes.Picture("shop.awning", new(-3, -12, 163, 106), static brush =>
    {
        for (int stripe = 0; stripe < 2; stripe++)
        {
            // The stripes start at 0 and 80. The second is painted later, so its shadow falls on
            // the first.
            float x = stripe * 80;
            Shape cloth = $"M{x} -12 H{x + 80} V56 Q{x + 80} 88 {x + 40} 88 Q{x} 88 {x} 56Z";
            brush.Shadow(cloth, 8, 6, .35f);
            brush.Solid(cloth, stripe == 0 ? 0xF0506Au : 0xFFF4ECu, 2.8f, .5f, .4f);
        }
    });

    /// <summary>The light of two lamps in the shop.</summary>
    public static Joint Lamps { get; } = Joint.Group(
        Lights.Cone(210, 70, 360, 250, 0xFFD08A, static time => .5f + Wave(time, 6, .03f)),
        Lights.Cone(530, 70, 300, 220, 0xFFD08A, static _ => .35f));

    /// <summary>The coloured ground on which a pack is presented, for a card of this size.</summary>
    public static Picture Showcase(uint colour, float width, float height) =>
        Recipes.Picture($"shop.showcase.{colour:x}.{width}.{height}", new(-2, -2, width + 2, height + 2), brush =>
    {
        Shape back = Block(0, 0, width, height, 19);
        brush.Fade(back, 0, height, Dark(colour, .25f), colour, Light(colour, .3f));
        brush.Inside(back, () =>
        {
            // The light sits at two thirds of the height, behind the pack. The dark oval on the
            // floor reaches 7 below the card, and the clip cuts that off.
            brush.Halo(width / 2, height * .66f, height * .85f, 0xFFF6D0, .8f);
            brush.Flat(Oval(width / 2, height - 8, width * .47f, 15), 0x2A1048, .35f);
        });
        brush.Line(back, Dark(colour, .6f), 2.4f);
    });

    /// <summary>The golden frame of the offer at the top.</summary>
    public static Picture Hero(float width, float height, uint top, uint middle, uint bottom) =>
        Recipes.Picture($"shop.hero.{width}.{height}.{middle:x}", new(-14, -12, width + 14, height + 24), brush =>
    {
        Shape card = Block(0, 0, width, height, 28);
        brush.Shadow(card, 8, 7, .45f);
        brush.Fade(card, 0, height, top, middle, bottom);
        brush.Inside(card, () =>
        {
            // Twelve rays, 30 degrees apart, make a full circle. Each is 700 long, and the clip
            // trims it to the card.
            for (int ray = 0; ray < 12; ray++)
            {
                brush.At(130, height * .6f, () => brush.Flat("M0 0 L-40 -700 H40Z", White, .1f), 1, ray * 30);
            }

            brush.Halo(130, height * .6f, height * .8f, 0xFFF0A0, .75f);
        });
        // Three lines on one path, each narrower than the last: 8, 5 and 1.6. The brown one keeps
        // 1.5 on either side of the gold.
        brush.Line(card, 0x8A4A0A, 8);
        brush.Line(card, 0xFFD23F, 5);
        brush.Line(card, 0xFFF6C8, 1.6f);
    });

    private static void PaintShelf(Brush brush, float x, float y)
    {
        for (int i = 0; i < 6; i++)
        {
            // Jar index plus shelf height picks both size and colour. At y 196 the first jar gets
            // 196 % 6 = 4, the fifth colour. A negative y could give an index below 0.
            float height = Scatter.Between(i + (int)y, 30, 50);
            brush.Solid(Block(x + 14 + i * 39, y - height, 28, height, 7), s_jars[(i + (int)y) % 6], 2.4f, .9f);
            brush.Solid(Block(x + 18 + i * 39, y - height - 7, 20, 9, 3), 0xB4683A);
        }

        // The board comes last and covers the outlines at the jars' feet.
        brush.Solid(Block(x, y, 250, 10), 0xA85E38, 2.4f);
    }
}
