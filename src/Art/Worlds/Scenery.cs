namespace BrakmorTolvin.Art;

/// <summary>One world's surroundings: the header with sky and horizon, the ground that the rooms are dug into, and what grows around them.
/// In a window wider than the page, mirrored neighbours continue both to the sides.</summary>
public abstract class Scenery
{
    private const float PageWidth = Theme.Page.Width;
    private const float SkyHeight = 480;
    private const float Pitch = Theme.Room.Pitch;
    private const float EdgeWidth = 64;
    private const int DifferentRows = 4;

    /// <summary>Names the world's pictures and their atlas pages.</summary>
    public abstract string Name { get; }

    /// <summary>0 for the first world. People change a little in every further one.</summary>
    public abstract int Stage { get; }

    public abstract WorldPalette Palette { get; }

    /// <summary>The view through a window: x 0 to 538, y 0 to 98.</summary>
    public abstract void PaintVista(Brush brush);

    /// <summary>Far things: x 0 to 720, y -200 to -16.</summary>
    protected abstract void PaintSkyline(Brush brush);

    /// <summary>Near ground with the lip where rooms disappear: x 0 to 720, y -200 to 50. Both ends should meet their mirror image.</summary>
    protected abstract void PaintHorizon(Brush brush);

    /// <summary>Layers in the ground behind everything: x 0 to 720, y 0 to 288; repeated in both directions.</summary>
    protected abstract void PaintLayers(Brush brush);

    /// <summary>Things in the ground, four rows of 288. A room hides most of x 45 to 675 in the upper 252 of each row.</summary>
    protected abstract void PaintFinds(Brush brush);

    /// <summary>Things in the ground beside the page: x 0 to 360, y 0 to 288. The row is 0 to 3.</summary>
    protected abstract void PaintWilds(Brush brush, int row);

    /// <summary>On top of a room's frame: x 0 to 630, y -44 to 40. Odd rooms show it mirrored.</summary>
    protected abstract void PaintGrowth(Brush brush);

    /// <summary>Hanging below a room's card: x 0 to 630, y 0 to 36.</summary>
    protected abstract void PaintFringe(Brush brush);

    /// <summary>The end of the column below the last room: x 0 to 720, y -60 to 300.</summary>
    protected abstract void PaintFoundation(Brush brush);

    /// <summary>Sun, clouds and birds; y = 0 is the lip.</summary>
    protected abstract Joint SkyLife();

    /// <summary>Lights and movement beside one room; y = 0 is the room's top.</summary>
    protected abstract Joint GroundLife(int row);

    /// <summary>A small inhabitant who walks to and fro on a room's frame.</summary>
    public abstract Joint Walker(int room);

    /// <summary>Height of the horizon's ground at x, for whoever stands on it.</summary>
    public abstract float GroundAt(float x);

    /// <summary>Sky and horizon, to be drawn over the rooms; y = 0 is the lip.</summary>
    public Joint Header(int neighbours = 0)
    {
        Picture shade = Picture("lipshade", new(0, 0, 8, 40), brush => brush.Veil(Block(-2, -2, 12, 44, 0), new(0, 0), new(0, 38), Night, .45f, 0));
        Picture sky = Picture("sky", new(0, -SkyHeight, 8, 0), brush =>
            brush.Fade(Block(-2, -SkyHeight - 2, 12, SkyHeight + 4, 0), -SkyHeight, -20, Palette.SkyTop, Palette.SkyMiddle, Palette.SkyLow));
        return Joint.Group(
            Panorama.Stretched(shade, 2, neighbours),
            Panorama.Stretched(sky, -16, neighbours),
            SkyLife(),
            Panorama.Repeated(Picture("skyline", new(0, -200, PageWidth, -16), PaintSkyline), 0, neighbours),
            Panorama.Repeated(Picture("horizon", new(-1, -200, PageWidth + 1, 50), PaintHorizon), 0, neighbours));
    }

    /// <summary>The colour of the ground, which gets deeper down the window and does not scroll. It is 1100 high from y = 0.</summary>
    public Joint Depth(int neighbours = 0)
    {
        const float height = 550;
        Picture depth = Picture("depth", new(0, 0, 8, height), brush =>
            brush.Fade(Block(-2, -2, 12, height + 4, 0), 0, height, Palette.GroundTop, Mix(Palette.GroundTop, Palette.GroundDeep, .55f), Palette.GroundDeep));
        return new(null, new Stance(0, 0, 0, 1, 2), Panorama.Stretched(depth, 0, neighbours));
    }

    /// <summary>The ground behind one room and in the strip below it; y = 0 is the room's top.</summary>
    public Joint Ground(int row, int neighbours = 0)
    {
        int look = (row % DifferentRows + DifferentRows) % DifferentRows;
        float top = look * Pitch;
        Picture layers = Picture("layers", new(0, 0, PageWidth, Pitch), PaintLayers, .5f);
        Picture wilds = Picture($"wilds{look}", new(0, 0, PageWidth / 2, Pitch), brush => PaintWilds(brush, look));
        return Joint.Group(
        [
            Panorama.Pages(neighbours, page => new(layers, new Stance(page * PageWidth, 0))),
            .. Enumerable.Range(0, neighbours * 2).SelectMany(i => Wilds(wilds, i)),
            Piece("left", new(0, top, EdgeWidth, top + Pitch)),
            Piece("right", new(PageWidth - EdgeWidth, top, PageWidth, top + Pitch)),
            Piece("gap", new(EdgeWidth, top + Pitch - 44, PageWidth - EdgeWidth, top + Pitch)),
            GroundLife(row),
        ]);

        Joint Piece(string part, Box cut) => new(Picture($"ground.{part}{look}", cut, PaintFinds), new Stance(0, -top));
    }

    /// <summary>What grows on a room's frame.</summary>
    public Joint Growth(int room) => MirroredInRoom(Picture("growth", new(-24, -46, Theme.Room.Width + 24, 42), PaintGrowth), room % 2 == 1, 0);

    /// <summary>What hangs below a room's card; it belongs behind the room.</summary>
    public Joint Fringe(int room) => MirroredInRoom(Picture("fringe", new(-8, -4, Theme.Room.Width + 8, 40), PaintFringe), room % 2 == 0, Theme.Room.CardTop + Theme.Room.CardHeight - 8);

    public Joint Foundation(int neighbours = 0) => Panorama.Repeated(Picture("foundation", new(0, -60, PageWidth, 300), PaintFoundation), 0, neighbours);

    protected Picture Picture(string part, Box bounds, Action<Brush> paint, float sharpness = 1) => Recipes.Picture($"{Name}.{part}", bounds, paint, sharpness, Name);

    private static Joint MirroredInRoom(Picture picture, bool mirrored, float y) =>
        new(picture, mirrored ? new Stance(Theme.Room.Width, y, 0, -1) : new Stance(0, y));

    private static IEnumerable<Joint> Wilds(Picture picture, int i)
    {
        float x = i * PageWidth / 2;
        bool mirrored = i % 2 == 1;
        yield return new(picture, mirrored ? new Stance(-x, 0, 0, -1) : new Stance(-x - PageWidth / 2, 0));
        yield return new(picture, mirrored ? new Stance(PageWidth + x, 0) : new Stance(PageWidth * 1.5f + x, 0, 0, -1));
    }
}
