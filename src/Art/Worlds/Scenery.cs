namespace BrakmorTolvin.Art;

/// <summary>One world's surroundings: the header with sky and horizon, the ground that the rooms are dug into, and what grows around them.
/// In a window wider than the page, neighbours continue both to the sides.</summary>
public abstract class Scenery
{
    private const float PageWidth = Theme.Page.Width;
    private const float Pitch = Theme.Room.Pitch;
    private const float EdgeWidth = 64;
    private const float Overhang = 40;
    private const int DifferentRows = 4;

    /// <summary>How far the sky reaches above the lip. All of it is seen where there are no rooms yet.</summary>
    protected const float SkyHeight = 480;

    /// <summary>Names the world's pictures and their atlas pages.</summary>
    public abstract string Name { get; }

    /// <summary>Stands for the world where the player chooses one.</summary>
    public abstract Icon Icon { get; }

    public abstract WorldPalette Palette { get; }

    /// <summary>How its people look.</summary>
    public abstract People People { get; }

    /// <summary>The view through a window: x 0 to 538, y 0 to 98.</summary>
    public abstract void PaintVista(Brush brush);

    /// <summary>Far things: a landscape of x 0 to 1440, y -200 to -16.</summary>
    protected abstract void PaintSkyline(Brush brush);

    /// <summary>Near ground with the lip where rooms disappear: a landscape of x 0 to 1440, y -200 to 50.</summary>
    protected abstract void PaintHorizon(Brush brush);

    /// <summary>Layers in the ground behind everything: x 0 to 720, y 0 to 288; repeated in both directions.</summary>
    protected abstract void PaintLayers(Brush brush);

    /// <summary>
    /// Things in the ground, four rows of 288. A room hides most of x 45 to 675 in the upper 252 of each row, and a wide window shows x -40
    /// to 760.
    /// </summary>
    protected abstract void PaintFinds(Brush brush);

    /// <summary>Things in the ground beside the page: x 0 to 360, y 0 to 288. The row is 0 to 3; all four can lie side by side.</summary>
    protected abstract void PaintWilds(Brush brush, int row);

    /// <summary>On top of a room's frame: x 0 to 630, y -44 to 40. Odd rooms show it mirrored.</summary>
    protected abstract void PaintGrowth(Brush brush);

    /// <summary>Hanging below a room's card: x 0 to 630, y 0 to 36.</summary>
    protected abstract void PaintFringe(Brush brush);

    /// <summary>The end of the column below the last room: a landscape of x 0 to 1440, y -60 to 300.</summary>
    protected abstract void PaintFoundation(Brush brush);

    /// <summary>Sun, clouds and lights behind the skyline; y = 0 is the lip.</summary>
    protected abstract Joint SkyLife(int neighbours);

    /// <summary>What moves in front of the horizon; y = 0 is the lip.</summary>
    protected virtual Joint HorizonLife(int neighbours) => Joint.Group();

    /// <summary>Lights and movement beside one room; y = 0 is the room's top.</summary>
    protected abstract Joint GroundLife(int row);

    protected virtual Joint FoundationLife(int neighbours) => Joint.Group();

    /// <summary>
    /// Snow, bubbles or embers at both sides of the rooms, over everything in the world. It does not scroll: y = 0 is the window's top.
    /// </summary>
    public abstract Joint Air(int neighbours = 0);

    /// <summary>The world's light in a room, over its people and under its frame.</summary>
    public virtual Joint RoomLight(int room) => Joint.Group();

    /// <summary>A small inhabitant that looks to the right; its feet are at 0, 0.</summary>
    protected abstract Picture Animal { get; }

    /// <summary>How the animal bobs and sways while it walks.</summary>
    protected abstract Stance Gait(double time);

    /// <summary>Height of the horizon's ground at x, for whoever stands on it.</summary>
    public abstract float GroundAt(float x);

    /// <summary>Sky and horizon, to be drawn over the rooms; y = 0 is the lip.</summary>
    public Joint Header(int neighbours = 0)
    {
        Picture shade = Picture("lipshade", new(0, 0, 8, 40), brush =>
            brush.Veil(Block(-2, -2, 12, 44, 0), new(0, 0), new(0, 38), Night, .45f, 0));
        Picture sky = Picture("sky", new(0, -SkyHeight, 8, 0), brush =>
            brush.Fade(Block(-2, -SkyHeight - 2, 12, SkyHeight + 4, 0), -SkyHeight, -20, Palette.SkyTop, Palette.SkyMiddle,
                Palette.SkyLow));
        return Joint.Group(
            Panorama.Stretched(shade, 2, neighbours),
            Panorama.Stretched(sky, -16, neighbours),
            SkyLife(neighbours),
            Halves("skyline", -200, -16, PaintSkyline, neighbours, 0),
            Halves("horizon", -200, 50, PaintHorizon, neighbours),
            HorizonLife(neighbours));
    }

    /// <summary>The colour of the ground, which gets deeper down the window and does not scroll. It is 1100 high from y = 0.</summary>
    public Joint Depth(int neighbours = 0) => new(null, new Stance(0, 0, 0, 1, 2), Panorama.Stretched(DepthStrip, 0, neighbours));

    /// <summary>The same at half its height, 8 wide and even across.</summary>
    public Picture DepthStrip => Picture("depth", new(0, 0, 8, 550), brush =>
        brush.Fade(Block(-2, -2, 12, 554, 0), 0, 550, Palette.GroundTop, Mix(Palette.GroundTop, Palette.GroundDeep, .55f),
            Palette.GroundDeep));

    /// <summary>Layers in the ground of one row, a page wide; they go on in all directions.</summary>
    public Picture LayersTile =>
        Picture("layers", new(0, 0, PageWidth, Pitch), brush => brush.Inside(Block(0, 0, PageWidth, Pitch, 0), () => PaintLayers(brush)),
        .5f);

    /// <summary>The ground behind one room and in the strip below it; y = 0 is the room's top.</summary>
    public Joint Ground(int row, int neighbours = 0) => Joint.Group(Layers(neighbours), Finds(row, neighbours));

    /// <summary>What lies in the ground of a row, without the ground itself.</summary>
    public Joint Finds(int row, int neighbours = 0)
    {
        int look = Look(row);
        float top = look * Pitch;
        return Joint.Group(
        [
            Beside(row, neighbours),
            Piece("left", new(-Overhang, top, EdgeWidth, top + Pitch)),
            Piece("right", new(PageWidth - EdgeWidth, top, PageWidth + Overhang, top + Pitch)),
            Piece("gap", new(EdgeWidth, top + Pitch - 44, PageWidth - EdgeWidth, top + Pitch)),
            GroundLife(row),
        ]);

        Joint Piece(string part, Box cut) => new(Picture($"ground.{part}{look}", cut, PaintFinds), new Stance(0, -top));
    }

    /// <summary>The same where nobody has dug yet.</summary>
    public Joint Wilderness(int row, int neighbours = 0) =>
        Joint.Group(Beside(row, neighbours), Wilds(row + 2, 0), Wilds(row + 3, PageWidth / 2));

    /// <summary>What grows on a room's frame.</summary>
    public Joint Growth(int room) =>
        MirroredInRoom(Picture("growth", new(-24, -46, Theme.Room.Width + 24, 42), PaintGrowth), room % 2 == 1, 0);

    /// <summary>What hangs below a room's card; it belongs behind the room.</summary>
    public Joint Fringe(int room) =>
        MirroredInRoom(Picture("fringe", new(-8, -4, Theme.Room.Width + 8, 40), PaintFringe), room % 2 == 0,
        Theme.Room.CardTop + Theme.Room.CardHeight - 8);

    /// <summary>The end of the column; it follows on the last room's ground and belongs behind the rooms.</summary>
    public Joint Foundation(int neighbours = 0) => Joint.Group(Layers(neighbours), Bottom(neighbours));

    /// <summary>The same without the layers in the ground.</summary>
    public Joint Bottom(int neighbours = 0) => Joint.Group(
        Halves("foundation", -60, 300, PaintFoundation, neighbours),
        FoundationLife(neighbours));

    /// <summary>The animal that walks to and fro on every second room's frame, beside the room's name.</summary>
    public Joint Walker(int room)
    {
        const float home = 486;
        const float pace = .35f;
        return room % 2 == 0
            ? new(null, time => new(home + Wave(time, pace, 32, room), -1, 0, Facing(time)), new Joint(Animal, Gait))
            : Joint.Group();

        // It turns around at both ends of its way, not in an instant.
        float Facing(double time) => Math.Clamp(Wave(time, pace, 9, room + MathF.PI / 2), -1, 1);
    }

    protected Picture Picture(string part, Box bounds, Action<Brush> paint, float sharpness = 1) =>
        Recipes.Picture($"{Name}.{part}", bounds, paint, sharpness, Name);

    private static Joint MirroredInRoom(Picture picture, bool mirrored, float y) =>
        new(picture, mirrored ? new Stance(Theme.Room.Width, y, 0, -1) : new Stance(0, y));

    private Joint Layers(int neighbours)
    {
        // Cut off exactly, because a baked picture may reach a little over its bounds and a translucent overlap would show.
        Picture layers = LayersTile;
        return Panorama.Pages(neighbours, page => new(layers, new Stance(page * PageWidth, 0)));
    }

    /// <summary>Opaque ground overlaps a little at its seams; in the misty distance that would show.</summary>
    private Joint Halves(string part, float top, float bottom, Action<Brush> paint, int neighbours, float overlap = 1) =>
        Panorama.Alternating(
        half => Picture($"{part}{half}", new(half * PageWidth - overlap, top, (half + 1) * PageWidth + overlap, bottom), paint),
            neighbours);

    /// <summary>The ground of the pages to the left and to the right: four halves each, all of another look.</summary>
    private Joint Beside(int row, int neighbours) => Joint.Group([.. Enumerable.Range(0, neighbours).SelectMany(page => (Joint[])
    [
        Wilds(row + page, -page * PageWidth - PageWidth / 2),
        Wilds(row + page + 2, -page * PageWidth - PageWidth),
        Wilds(row + page + 1, (page + 1) * PageWidth),
        Wilds(row + page + 3, (page + 1.5f) * PageWidth),
    ])]);

    private Joint Wilds(int row, float left) =>
        new(Picture($"wilds{Look(row)}", new(0, 0, PageWidth / 2, Pitch), brush => PaintWilds(brush, Look(row))), new Stance(left, 0));

    private static int Look(int row) => (row % DifferentRows + DifferentRows) % DifferentRows;
}
