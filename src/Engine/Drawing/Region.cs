/*
 * Ties a rectangle of texels to its atlas page and works out once which fractions of the texture
 * it spans.
 */
using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>A place in one of the atlas pages.</summary>
public sealed class Region
{
    internal Region(AtlasPage page, int x, int y, int width, int height)
    {
        Page = page;
        Width = width;
        Height = height;
        var size = new Vector2(page.Texture.Width, page.Texture.Height);
        // At x 512, 256 texels of a texture 2048 wide span 0.25 to 0.375.
        Uv = new Box(x / size.X, y / size.Y, (x + width) / size.X, (y + height) / size.Y);
    }

    public Texture Texture => Page.Texture;

    /// <summary>In texels.</summary>
    public int Width { get; }

    public int Height { get; }

    public Box Uv { get; }

    internal AtlasPage Page { get; }
}
