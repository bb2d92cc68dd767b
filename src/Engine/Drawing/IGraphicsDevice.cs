namespace BrakmorTolvin.Engine;

/// <summary>The graphics card. The program brings the real one; without it everything runs, and nothing is seen.</summary>
public interface IGraphicsDevice
{
    void Create(Texture texture) { }

    void Write(Texture texture, int x, int y, int width, int height, ReadOnlySpan<byte> rgba) { }

    void Free(Texture texture) { }

    /// <summary>Draws a frame. A texture that is drawn into is emptied first, unless it is kept.</summary>
    void Draw(DrawList list) { }

    /// <summary>Reads RGBA rows from the top, from a target texture or from the window's finished frame.</summary>
    byte[] Read(Texture? source) => new byte[4 * (source?.Width ?? (int)Screen.Size.X) * (source?.Height ?? (int)Screen.Size.Y)];
}
