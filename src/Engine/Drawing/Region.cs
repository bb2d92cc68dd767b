namespace BrakmorTolvin.Engine;

/// <summary>A place in one of the atlas pages.</summary>
public sealed class Region
{
    internal Region(AtlasPage page, int x, int y, int width, int height)
    {
        Page = page;
        Width = width;
        Height = height;
        const float Texel = 1f / AtlasPage.Size;
        Uv = new Box(x * Texel, y * Texel, (x + width) * Texel, (y + height) * Texel);
    }

    public Texture Texture => Page.Texture;

    /// <summary>In texels.</summary>
    public int Width { get; }

    public int Height { get; }

    public Box Uv { get; }

    internal AtlasPage Page { get; }
}
