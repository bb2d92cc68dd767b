/*
 * Paints a picture of gold for each size of pack. Of picks the painter by the size's name and
 * gives all of them the same bounds, so that the packs share one scale and one ground line. Where
 * gold lies in a container, the heap is painted first and the container's front over it, which
 * hides the heap's foot. The cave works the other way round: its heap is painted later and clipped
 * to the mouth.
 */
namespace BrakmorTolvin.Art;

/// <summary>What gold is carried home in, from a handful to a mine cart. Each stands on 0, 0 and is up to 200 wide and 150 high.</summary>
public static class GoldPacks
{
    private const uint Wood = 0xB4683A;

    /// <param name="pack">The name of the pack's size; for any other the present for beginners.</param>
    public static Picture Of(string pack) => Recipes.Picture($"goldpack.{pack}", new(-116, -170, 116, 24), pack switch
    {
        "XSmall" => PaintStack,
        "Small" => PaintBucket,
        "Medium" => PaintBarrel,
        "Large" => PaintWagon,
        "XLarge" => PaintCave,
        _ => PaintPresent,
    }, 1.5f);

    private static void PaintStack(Brush brush)
    {
        // The upper bar comes last, so that it lies over the two that carry it.
        foreach ((float x, float y) in (ReadOnlySpan<(float, float)>)[(-33, -2), (33, -2), (0, -25)])
        {
            brush.At(x, y, () => Ingots.Paint(brush), 1.05f);
        }
    }

    private static void PaintBucket(Brush brush)
    {
        const string Handle = "M-54 -62 C-60 -132 60 -132 54 -62";
        // The handle is a dark line of 8 under a light one of 4, which leaves an outline of 2 on
        // each side. It goes behind the gold, and the rim painted later covers its ends at y -62.
        brush.Line(Handle, 0x3A3354, 8);
        brush.Line(Handle, 0xE8ECFA, 4);
        Ingots.PaintHeap(brush, 0, -56, 28, 30, .8f, .3f);
        brush.Solid("M-58 -62 H58 L44 2 Q0 12 -44 2Z", 0x4FA8F0, 3);
        brush.Solid(Block(-63, -70, 126, 15, 7), 0x8ACBFF, 3);
        brush.Solid(Star(0, -26, 17, 8), 0xFFE35A, 2.2f);
    }

    private static void PaintBarrel(Brush brush)
    {
        // This outline is used three times: to fill the barrel, to clip the hoops and to draw the
        // edge.
        Shape staves = "M-52 -96 C-70 -62 -70 -30 -52 2 H52 C70 -30 70 -62 52 -96Z";
        Ingots.PaintHeap(brush, 0, -92, 20, 28, .85f, .3f);
        brush.Solid(staves, Wood, 3, .8f);
        brush.Line("M-24 -94 C-32 -62 -32 -30 -24 0 M0 -94 V0 M24 -94 C32 -62 32 -30 24 0", 0x5A2A20, 2.4f, .55f);
        // The hoops are 160 wide, more than the barrel at its widest. The clip trims them, so
        // their ends follow the bulge.
        brush.Inside(staves, () =>
        {
            foreach (int y in (ReadOnlySpan<int>)[-82, -20])
            {
                brush.Solid(Block(-80, y, 160, 14, 0), Honey, 2.6f);
            }
        });
        // Drawn again because the hoops have covered the inner half of the edge.
        brush.Line(staves, Dark(Wood, .62f), 3);
        brush.Solid(Block(-58, -103, 116, 13, 6), Light(Wood, .3f), 2.8f);
        brush.Solid(Circle(0, -45, 17), 0xFFE784, 2.6f);
        brush.Solid(Star(0, -45, 11, 5), 0xF59A17, 1.6f);
    }

    private static void PaintWagon(Brush brush)
    {
        Ingots.PaintHeap(brush, 0, -86, 66, 48, .95f, .3f);
        brush.Solid("M-98 -84 H98 L80 -14 H-80Z", 0x8A78C8, 3.2f);
        brush.Solid(Block(-104, -92, 208, 16, 7), 0xB9A8F0, 3);
        // Six rivets, 28 apart, from x -70 to 70.
        for (int i = 0; i < 6; i++)
        {
            brush.Solid(Circle(-70 + i * 28, -26, 3.6f), 0xD8CCFF, 1.4f);
        }

        brush.Solid(Star(0, -51, 20, 9.5f), Honey, 2.6f);
        // The wheels come after the body, so that they stand in front of its lower edge.
        foreach (int x in (ReadOnlySpan<int>)[-50, 50])
        {
            brush.Solid(Circle(x, -6, 20), 0x4A4468, 3);
            brush.Solid(Circle(x, -6, 9), Steel, 2.4f);
        }
    }

    private static void PaintCave(Brush brush)
    {
        const uint Rock = 0x8A6FB0;
        Shape hill = "M-112 4 C-116 -44 -92 -60 -84 -92 C-70 -138 -24 -134 -4 -150 C30 -152 58 -134 74 -104 C98 -84 118 -44 112 4Z";
        Shape mouth = "M-80 4 C-84 -66 -50 -108 0 -108 C50 -108 84 -66 80 4Z";
        brush.Solid(hill, Rock, 3.2f, .8f);
        brush.Flat("M-74 -96 L-50 -122 L-40 -104Z M60 -112 L84 -84 L64 -86Z M-100 -30 L-90 -54 L-84 -30Z", Light(Rock, .5f), .6f);
        brush.Solid(mouth, 0x3A1E50, 3, .2f);
        // The clip keeps both the glow and the gold within the mouth, so no light spills onto the
        // rock.
        brush.Inside(mouth, () =>
        {
            brush.Halo(0, -20, 90, 0xFFC84A, .85f);
            Ingots.PaintHeap(brush, 0, 2, 74, 74, .8f, .3f);
        });
        brush.Twice(() => brush.Flat(Star(48, -78, 9, 2.6f, 4), White));
        // The two boulders come last and stand in front of the mouth's lower corners.
        brush.Solid("M-104 6 C-104 -14 -76 -16 -70 6Z M72 6 C76 -18 104 -14 106 6Z", Dark(Rock, .2f), 2.6f);
    }

    private static void PaintPresent(Brush brush)
    {
        Ingots.PaintHeap(brush, 0, -66, 40, 30, .85f, .3f);
        brush.Solid(Block(-58, -66, 116, 68, 8), 0xF0509A, 3);
        brush.Solid(Block(-12, -66, 24, 68, 2), 0xFFE35A, 2.4f);
        // The lid covers the top 8 of the box and its ribbon, so it needs a piece of ribbon of its
        // own, painted next.
        brush.Solid(Block(-66, -78, 132, 20, 7), 0xFF7AB8, 3);
        brush.Solid(Block(-13, -78, 26, 20, 2), 0xFFF0A0, 2.4f);
        brush.Twice(() => brush.Solid("M4 -58 C16 -78 46 -76 42 -58 C40 -46 16 -48 4 -58Z", 0xFFE35A, 2.6f));
        // The knot hides the inner ends of both loops, which start 4 from the middle.
        brush.Solid(Circle(0, -58, 8), 0xFFF0A0, 2.4f);
    }
}
