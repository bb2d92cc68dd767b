/*
 * Paints the shell that RoomArt fills with furniture. Paint works from back to front: backdrop,
 * ceiling, back wall, side walls, floor, then soft shade over the seams. The room's own wall and
 * floor painting comes in as callbacks, which run inside a clip and before the shading, so
 * decorations are cut to their surface and darken with it. The other public painters are helpers
 * for those callbacks and count on that clip to trim what runs over.
 */
namespace BrakmorTolvin.Art;

using static Theme.Room;

/// <summary>The empty room in one-point perspective: back wall, side walls with portholes, ceiling and floor.</summary>
internal static class RoomBox
{
    private const float Middle = Width / 2;

    /// <summary>
    /// Its lower edge is at 8 + Height - 4, so it reaches 4 below the room's height; RoomArt makes
    /// the picture 6 taller to hold it.
    /// </summary>
    public static Shape Opening => Block(8, 8, Width - 16, Height - 4, 20);

    public static void Paint(Brush brush, Scenery world, uint wall, uint floor, Action paintWall, Action paintFloor)
    {
        brush.Fade(Block(0, 0, Width, Height + 8, 0), 0, Height, Dark(wall, .35f), Dark(wall, .5f));
        brush.Fade(Quad(0, 0, Width, 0, WallRight, WallTop, WallLeft, WallTop), 0, WallTop, Dark(wall, .62f), Dark(wall, .42f));
        PaintBackWall(brush, wall, paintWall);
        PaintSideWalls(brush, world, wall);
        PaintGround(brush, Mix(world.Palette.Floor, floor, .6f), paintFloor);
        PaintCorners(brush);
    }

    public static void FillWall(Brush brush, params uint[] colours) =>
        brush.Fade(Block(WallLeft, WallTop, WallWidth, WallBottom - WallTop, 0), WallTop, WallBottom, colours);

    /// <summary>
    /// The size must be above zero, or the loops would never reach the far edge. Lines start at the
    /// wall's upper left corner, so patches meant to fit the tiles count from there too.
    /// </summary>
    public static void PaintTiles(Brush brush, uint colour, float size, float alpha)
    {
        for (float x = WallLeft; x < WallRight; x += size)
        {
            brush.Line($"M{x} {WallTop} V{WallBottom}", colour, 1.3f, alpha);
        }
        for (float y = WallTop; y < WallBottom; y += size)
        {
            brush.Line($"M{WallLeft} {y} H{WallRight}", colour, 1.3f, alpha);
        }
    }

    /// <summary>Black and yellow, from a height down to the floor.</summary>
    public static void PaintHazardStripes(Brush brush, float top)
    {
        for (int i = 0; i < 17; i++)
        {
            float x = WallLeft + i * 34;
            // Only the yellow is painted, 17 wide in steps of 34, and the gaps show the wall
            // behind. The foot lies 12 to the left of the top, so the first stripe leaves the wall
            // and is cut by the clip.
            brush.Flat(Quad(x, top, x + 17, top, x + 5, WallBottom, x - 12, WallBottom), Honey);
        }
        brush.Line($"M{WallLeft} {top - 1} H{WallRight}", Outline, 2);
    }

    public static void PaintPlanks(Brush brush, uint floor)
    {
        uint gap = Dark(floor, .5f);
        for (int i = -3; i < 20; i++)
        {
            float x = WallLeft + i * 33.6f;
            // Distances from the middle grow by 1.62 on the way to the front: a gap that starts
            // 100 left of the middle ends 162 left of it, and one at the middle would run straight
            // down.
            brush.Line($"M{x} {WallBottom} L{Middle + (x - Middle) * 1.62f} {Height + 8}", gap, 1.6f, .5f);
        }
        brush.Line($"M0 134 H{Width} M0 151 H{Width}", gap, 1.4f, .45f);
    }

    /// <summary>Checked tiles that widen toward the player.</summary>
    public static void PaintChecks(Brush brush, uint colour, float alpha = .75f)
    {
        for (int row = 0; row < 4; row++)
        {
            float top = RowTop(row);
            float bottom = RowTop(row + 1);
            // Draws every second tile and moves odd rows along by one, which makes the checks; the
            // floor shows through as the other colour.
            for (int i = -14 + row % 2; i < 14; i += 2)
            {
                brush.Flat(Quad(Across(i, top), top, Across(i + 1, top), top, Across(i + 1, bottom), bottom, Across(i, bottom), bottom),
                    colour, alpha);
            }
        }

        // Rows deepen toward the front: they begin 0, 9.2, 26.8 and 52.8 below the wall, and the
        // last ends at 87.2.
        static float RowTop(int row) => WallBottom + row * row * 4.2f + row * 5;
        // A tile is 34 wide at the wall and 34 * 1.62, about 55, at 54 below it. Tops and bottoms
        // of tiles use the same formula, so neighbouring rows meet without gaps.
        static float Across(int tile, float y) => Middle + tile * 34 * (1 + (y - WallBottom) / 54 * .62f);
    }

    private static void PaintBackWall(Brush brush, uint wall, Action paintWall)
    {
        Shape area = Block(WallLeft, WallTop, WallWidth, WallBottom - WallTop, 0);
        brush.Inside(area, () =>
        {
            FillWall(brush, Light(wall, .1f), wall, Dark(wall, .12f));
            // Runs after the plain fill, so a room may cover it with its own, and before the
            // veils, so that decorations get the shade at ceiling and floor.
            paintWall();
            brush.Veil(area, new(0, WallTop), new(0, WallTop + 26), Night, .42f, 0);
            brush.Veil(area, new(0, WallBottom - 26), new(0, WallBottom), Night, 0, .34f);
        });
    }

    private static void PaintSideWalls(Brush brush, Scenery world, uint wall)
    {
        brush.Across(Quad(0, 0, WallLeft, WallTop, WallLeft, WallBottom, 0, Height + 4), 0, WallLeft, Dark(wall, .22f), Dark(wall, .5f));
        brush.Across(Quad(Width, 0, WallRight, WallTop, WallRight, WallBottom, Width, Height + 4), WallRight, Width, Dark(wall, .32f),
            Light(wall, .1f));
        for (int i = 1; i < 4; i++)
        {
            float back = WallTop + (WallBottom - WallTop) * i / 4;
            // Quarters of the full height in front join quarters of the back wall's height, 44 to
            // the first quarter there and so on, which makes the seams converge with distance.
            float front = Height * i / 4;
            brush.Line($"M0 {front} L{WallLeft} {back}", Dark(wall, .65f), 1.4f, .5f);
            brush.Line($"M{Width} {front} L{WallRight} {back}", Dark(wall, .6f), 1.4f, .4f);
        }
        PaintPorthole(brush, world);
        brush.At(Width, 0, () => PaintPorthole(brush, world), mirrored: true);
    }

    /// <summary>A side window that shows the world outside.</summary>
    private static void PaintPorthole(Brush brush, Scenery world)
    {
        Shape window = "M18 56 Q18 44 28 46 Q39 49 39 62 V92 Q39 104 28 108 Q18 111 18 98Z";
        brush.Inside(window, () => brush.At(-34, 42, () => world.PaintVista(brush), .72f));
        brush.Line(window, Outline, 5);
        // The trim is narrower than the outline beneath it, 2.4 against 5, and leaves a dark rim
        // of 1.3 on either side.
        brush.Line(window, world.Palette.Trim, 2.4f);
    }

    private static void PaintGround(Brush brush, uint floor, Action paintFloor)
    {
        // Reaches 10 past both sides and 8 below the room, so its slanted edges leave no gap in
        // the front corners.
        Shape ground = Quad(WallLeft, WallBottom, WallRight, WallBottom, Width + 10, Height + 8, -10, Height + 8);
        brush.Inside(ground, () =>
        {
            brush.Fade(ground, WallBottom, Height, Dark(floor, .3f), floor, Light(floor, .14f));
            paintFloor();
            brush.Veil(ground, new(0, WallBottom), new(0, WallBottom + 20), Night, .5f, 0);
        });
    }

    private static void PaintCorners(Brush brush) => brush.SoftLine(
        $"M{WallLeft} {WallTop} H{WallRight} V{WallBottom} H{WallLeft}Z M0 0 L{WallLeft} {WallTop} M{Width} 0 L{WallRight} {WallTop} M0 {Height + 4} L{WallLeft} {WallBottom} M{Width} {Height + 4} L{WallRight} {WallBottom}",
        Night, 7, 4, .36f);
}
