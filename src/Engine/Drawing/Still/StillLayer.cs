using System.Numerics;
using System.Runtime.InteropServices;

namespace BrakmorTolvin.Engine;

/// <summary>An image of the window that keeps, tile by tile, some of what stands still. Only tiles with a new content are painted.</summary>
internal sealed class StillLayer(TileGrid grid, bool isOpaque) : IDisposable
{
    private const uint Black = 0xFF000000;

    private readonly Texture m_image = new(grid.Width, grid.Height, isTarget: true, isKept: true);
    private readonly List<QuadPart> m_parts = [];

    /// <summary>The name of what each tile holds; null before anything was painted there.</summary>
    private readonly ulong?[] m_contents = new ulong?[grid.Count];
    private readonly List<int> m_staleTiles = [];
    private readonly bool[] m_isStale = new bool[grid.Count];

    public void Add(in QuadPart part) => m_parts.Add(part);

    /// <summary>Tells what a tile has to hold in this frame.</summary>
    public void SetContent(int tile, ulong name)
    {
        if (m_contents[tile] != name)
        {
            m_contents[tile] = name;
            m_isStale[tile] = true;
            m_staleTiles.Add(tile);
        }
    }

    /// <summary>Adds an area of the image to a frame.</summary>
    public void Show(DrawList frame, in Box area)
    {
        frame.State = new DrawState { Tint = Vector4.One, Clip = new Box(0, 0, grid.Width, grid.Height), IsSolid = isOpaque };
        var uv = new Box(area.Left / grid.Width, area.Top / grid.Height, area.Right / grid.Width, area.Bottom / grid.Height);
        frame.Add(m_image, area, uv, uint.MaxValue);
    }

    /// <summary>Has the frame paint the stale tiles before anything else is drawn.</summary>
    /// <param name="white">A white texture, to empty tiles with.</param>
    public void Paint(DrawList frame, DrawList quads, Texture white)
    {
        if (m_staleTiles.Count > 0)
        {
            frame.State = new DrawState { Target = m_image, Clip = new Box(0, 0, grid.Width, grid.Height), Order = int.MinValue, IsSolid = true };
            foreach (int tile in m_staleTiles)
            {
                frame.Add(white, grid[tile], default, isOpaque ? Black : 0);
            }

            frame.State.IsSolid = false;
            foreach (ref readonly QuadPart part in CollectionsMarshal.AsSpan(m_parts))
            {
                if (m_isStale[part.Tile])
                {
                    part.Draw(frame, quads);
                }
            }

            m_staleTiles.Clear();
            Array.Clear(m_isStale);
        }

        m_parts.Clear();
    }

    public void Dispose() => m_image.Dispose();
}
