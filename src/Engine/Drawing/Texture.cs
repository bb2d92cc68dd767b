namespace BrakmorTolvin.Engine;

/// <summary>
/// An image in the memory of the graphics card, of premultiplied RGBA bytes. One for pictures is empty until it is written to.
/// </summary>
public sealed class Texture : IDisposable
{
    private static int s_count;

    public Texture(int width, int height, TextureUse use = TextureUse.Pictures)
    {
        Number = ++s_count;
        Width = width;
        Height = height;
        Use = use;
        Graphics.Device.Create(this);
    }

    public int Width { get; }

    public int Height { get; }

    public TextureUse Use { get; }

    /// <summary>Quads are drawn into it.</summary>
    public bool IsTarget => Use != TextureUse.Pictures;

    /// <summary>Its own for ever, while the graphics device gives an <see cref="Id"/> again.</summary>
    internal int Number { get; }

    /// <summary>The graphics device's own name for it.</summary>
    public uint Id { get; set; }

    public void Write(int x, int y, int width, int height, ReadOnlySpan<byte> rgba) =>
        Graphics.Device.Write(this, x, y, width, height, rgba);

    public void Dispose() => Graphics.Device.Free(this);
}

/// <summary>What a texture is for.</summary>
public enum TextureUse
{
    /// <summary>Holds what is written to it.</summary>
    Pictures,

    /// <summary>Quads are drawn into it, and it is empty before each frame's first.</summary>
    Target,

    /// <summary>A target that keeps its content, has no stencil buffer, and can fill the window with a plain copy of its first pixels.</summary>
    Kept,
}
