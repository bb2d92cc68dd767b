namespace BrakmorTolvin.Engine;

/// <summary>An image in the memory of the graphics card, of premultiplied RGBA bytes.</summary>
public sealed class Texture : IDisposable
{
    /// <param name="isTarget">True when quads are drawn into it.</param>
    public Texture(int width, int height, bool isTarget = false)
    {
        Width = width;
        Height = height;
        IsTarget = isTarget;
        Graphics.Device.Create(this);
    }

    public int Width { get; }

    public int Height { get; }

    public bool IsTarget { get; }

    /// <summary>The graphics device's own name for it.</summary>
    public uint Id { get; set; }

    public void Write(int x, int y, int width, int height, ReadOnlySpan<byte> rgba) =>
        Graphics.Device.Write(this, x, y, width, height, rgba);

    public void Dispose() => Graphics.Device.Free(this);
}
