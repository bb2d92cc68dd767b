namespace BrakmorTolvin.Art;

/// <summary>Dark tiles with a coloured rim that hold an icon: on a tile of its own colour it would vanish.</summary>
public static class Tiles
{
    private const uint Face = 0x3D2A66;

    /// <summary>The icon fills this share of the tile.</summary>
    public const float IconShare = .68f;

    public static Picture Tile(uint colour, float size) =>
        Recipes.Picture($"tile.{colour:x}.{size}", new(-4, -4, size + 4, size + 9), brush =>
    {
        Shape rim = Block(0, 0, size, size, size * .24f);
        Shape face = Block(size * .08f, size * .08f, size * .84f, size * .84f, size * .17f);
        brush.Shadow(rim, 3, 2, .3f);
        brush.Solid(rim, colour, 2.6f, .9f, .3f, 4);
        brush.Flat(face, Face);
        brush.Radial(face, size / 2, size / 2, size * .54f, [Skia(colour, .85f), Skia(Face, .2f)], null);
        brush.Line(face, Dark(colour, .6f), 2);
    });
}
