namespace BrakmorTolvin.Engine;

/// <summary>
/// An image in the memory of the graphics card, of premultiplied RGBA bytes. It may hold anything before it is written to.
/// </summary>
public sealed class Texture : IDisposable
{
    private static int s_count;

    /// <param name="isTarget">True when quads are drawn into it.</param>
    /// <param name="isKept">True for a target that keeps its content when more is drawn into it. It has no stencil buffer.</param>
    public Texture(int width, int height, bool isTarget = false, bool isKept = false)
    {
        Number = ++s_count;
        Width = width;
        Height = height;
        IsTarget = isTarget;
        IsKept = isKept;
        Graphics.Device.Create(this);
    }

    public int Width { get; }

    public int Height { get; }

    public bool IsTarget { get; }

    public bool IsKept { get; }

    /// <summary>Its own for ever, while the graphics device gives an <see cref="Id"/> again.</summary>
    internal int Number { get; }

    /// <summary>The graphics device's own name for it.</summary>
    public uint Id { get; set; }

    public void Write(int x, int y, int width, int height, ReadOnlySpan<byte> rgba) =>
        Graphics.Device.Write(this, x, y, width, height, rgba);

    public void Dispose() => Graphics.Device.Free(this);
}
