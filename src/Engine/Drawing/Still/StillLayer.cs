using System.Numerics;
using System.Runtime.InteropServices;

namespace BrakmorTolvin.Engine;

/// <summary>Keeps an image of what stands still in some tiles of the window. Only tiles with a new content are painted.</summary>
/// <param name="image">Shared by all layers, since each change of the target holds the graphics card up.</param>
/// <param name="corner">Where this layer begins in the image.</param>
/// <param name="isOpaque">Whether the layer covers everything below.</param>
internal sealed class StillLayer(TileGrid grid, Texture image, Vector2 corner, bool isOpaque)
{
    private const uint Black = 0xFF000000;

    private readonly List<QuadPart> m_parts = new(grid.Count);
    private readonly List<Box> m_shown = new(grid.Count);

    /// <summary>The name of what each tile holds; null before anything was painted there.</summary>
    private readonly ulong?[] m_contents = new ulong?[grid.Count];
    private readonly List<int> m_staleTiles = new(grid.Count);
    private readonly bool[] m_isStale = new bool[grid.Count];

    public void Add(in QuadPart part) => m_parts.Add(part);

    /// <summary>Has an area of a tile shown in this frame.</summary>
    /// <param name="content">Stands for all parts that were added for the tile.</param>
    public void Show(int tile, in Box area, ulong content)
    {
        if (m_contents[tile] != content)
        {
            m_contents[tile] = content;
            m_isStale[tile] = true;
            m_staleTiles.Add(tile);
        }

        // The lowest layer is shown as a whole.
        if (isOpaque)
        {
            return;
        }

        if (m_shown.Count > 0 && m_shown[^1] is var last && last.Right == area.Left && last.Top == area.Top && last.Bottom == area.Bottom)
        {
            m_shown[^1] = last with { Right = area.Right };
        }
        else
        {
            m_shown.Add(area);
        }
    }

    /// <summary>Adds what brings the image up to date.</summary>
    /// <param name="quads">The list that the parts are from.</param>
    /// <param name="white">A white texture, to empty tiles with.</param>
    public void Paint(DrawList frame, DrawList quads, Texture white)
    {
        if (m_staleTiles.Count > 0)
        {
            frame.State = new DrawState { Target = image, Clip = new Box(0, 0, image.Width, image.Height), IsSolid = true };
            foreach (int tile in m_staleTiles)
            {
                frame.Add(white, grid[tile].Moved(corner), default, isOpaque ? Black : 0);
            }

            frame.State.IsSolid = false;
            foreach (ref readonly QuadPart part in CollectionsMarshal.AsSpan(m_parts))
            {
                if (m_isStale[part.Tile])
                {
                    part.Draw(frame, quads, corner);
                }
            }

            m_staleTiles.Clear();
            Array.Clear(m_isStale);
        }

        m_parts.Clear();
    }

    /// <summary>Adds all areas that are to be shown.</summary>
    public void Draw(DrawList frame)
    {
        frame.State = new DrawState { Clip = new Box(0, 0, grid.Width, grid.Height), IsSolid = isOpaque };
        var texel = new Vector2(1f / image.Width, 1f / image.Height);
        if (isOpaque)
        {
            m_shown.Add(frame.State.Clip);
        }

        foreach (ref readonly Box area in CollectionsMarshal.AsSpan(m_shown))
        {
            Box texels = area.Moved(corner);
            var uv = new Box(texels.Left * texel.X, texels.Top * texel.Y, texels.Right * texel.X, texels.Bottom * texel.Y);
            frame.Add(image, area, uv, uint.MaxValue);
        }

        m_shown.Clear();
    }
}
