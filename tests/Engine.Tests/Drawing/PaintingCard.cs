/*
 * Rasterises a draw list on the CPU, so that tests can compare pictures pixel by pixel. Painting
 * walks the commands in order and blends each quad into the image of its target, or into the
 * window if it has none. Target images live on between calls, while the window begins afresh as
 * opaque black. A target must have been created before a command draws to it or reads from it.
 */
using System.Numerics;

namespace BrakmorTolvin.Engine.Tests;

/// <summary>
/// A graphics card that really draws upright quads, slowly and exactly. Textures that nobody has written to hold a gradient.
/// </summary>
internal sealed class PaintingCard : IGraphicsDevice
{
    private readonly Dictionary<Texture, Vector4[]> m_images = [];
    private readonly HashSet<Texture> m_white = [];

    /// <summary>By the last call of <see cref="Paint"/>, counted again for each quad.</summary>
    public int PaintedPixels { get; private set; }

    /// <summary>
    /// Only targets get pixels of their own, all zero at first. For other textures Read computes
    /// the colour.
    /// </summary>
    public void Create(Texture texture) => m_images[texture] = texture.IsTarget ? new Vector4[texture.Width * texture.Height] : [];

    public void Free(Texture texture) => m_images.Remove(texture);

    /// <summary>
    /// The bytes are ignored: after one write the whole texture reads as opaque white.
    /// </summary>
    public void Write(Texture texture, int x, int y, int width, int height, ReadOnlySpan<byte> rgba) => m_white.Add(texture);

    /// <summary>Returns what the window shows.</summary>
    public Vector4[] Paint(DrawList list)
    {
        PaintedPixels = 0;
        var window = new Vector4[(int)Screen.Size.X * (int)Screen.Size.Y];
        Array.Fill(window, Vector4.UnitW);
        foreach (ref readonly DrawCommand command in list.Commands)
        {
            for (int quad = command.FirstQuad; quad < command.FirstQuad + command.QuadCount; quad++)
            {
                Vector4[] image = command.State.Target is { } target ? m_images[target] : window;
                // Corners 0 and 2 lie opposite each other, which is enough for an upright quad.
                Paint(image, command, list.Vertices[quad * 4], list.Vertices[quad * 4 + 2]);
            }
        }

        return window;
    }

    private void Paint(Vector4[] image, in DrawCommand command, in DrawVertex first, in DrawVertex last)
    {
        Box area = Box.Of(first.Position, last.Position - first.Position).Intersect(command.State.Clip.Rounded());
        // Red sits in the lowest byte and alpha in the highest: 0xFF806040 becomes (64, 96, 128,
        // 255).
        var colour = new Vector4(first.Colour & 255, first.Colour >> 8 & 255, first.Colour >> 16 & 255, first.Colour >> 24);
        int width = command.State.Target?.Width ?? (int)Screen.Size.X;
        // A pixel counts if its centre is inside. A centre on the left or bottom edge belongs to
        // the quad, one on the right or top edge does not, so neighbours sharing an edge do not
        // both paint it.
        for (int y = (int)MathF.Floor(area.Top + 0.5f); y + 0.5f <= area.Bottom; y++)
        {
            for (int x = (int)MathF.Ceiling(area.Left - 0.5f); x + 0.5f < area.Right; x++)
            {
                // Measured from the unclipped corners, so that clipping cuts the picture instead
                // of squeezing it.
                Vector2 share = (new Vector2(x + 0.5f, y + 0.5f) - first.Position) / (last.Position - first.Position);
                Vector4 source = Read(command.Texture, first.Uv + share * (last.Uv - first.Uv)) * colour / 255;
                ref Vector4 pixel = ref image[y * width + x];
                // Colours are premultiplied: the source is added whole, and with an alpha of 170 /
                // 255 a third of the old pixel remains.
                pixel = command.State.IsSolid ? source : source + pixel * (1 - source.W);
                PaintedPixels++;
            }
        }
    }

    private Vector4 Read(Texture texture, Vector2 uv) =>
        texture.IsTarget ? m_images[texture][(int)(uv.Y * texture.Height) * texture.Width + (int)(uv.X * texture.Width)]
        : m_white.Contains(texture) ? Vector4.One
        : new Vector4(uv.X, uv.Y, 0.5f, 0.5f + uv.X / 2);
}
