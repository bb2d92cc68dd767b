using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>
/// Spares the graphics card what stands still. All that lies still in a tile of the window between two moving things is a layer: it is
/// drawn once into an image, and from then on a frame shows it with a single quad.
/// </summary>
public sealed class StillLayers
{
    /// <summary>The lowest fills the window. What stands still above the highest is drawn in every frame.</summary>
    private const int Count = 3;

    /// <summary>A quad counts as still after so many frames without a change.</summary>
    private const int FramesToRest = 20;

    private readonly DrawList m_frame = new();
    private readonly QuadAges m_ages = new();
    private readonly StillLayer[] m_layers = new StillLayer[Count];
    private readonly Texture m_white = new(1, 1);
    private TileGrid m_grid;
    private OpenLayer[] m_open = [];

    public StillLayers() => m_white.Write(0, 0, 1, 1, [255, 255, 255, 255]);

    private Box Window => new(0, 0, m_grid.Width, m_grid.Height);

    /// <summary>Makes a list that looks the same, covers the whole window and has fewer pixels to draw. It holds until the next call.</summary>
    public DrawList Arrange(DrawList list)
    {
        FollowWindow();
        Array.Clear(m_open);
        m_frame.Begin();
        m_layers[0].Show(m_frame, Window);
        foreach (ref readonly DrawCommand command in list.Commands)
        {
            Arrange(list, command);
        }

        Close(Window);
        foreach (StillLayer layer in m_layers)
        {
            layer.Paint(m_frame, list, m_white);
        }

        m_ages.EndFrame();
        m_frame.End();
        return m_frame;
    }

    private void FollowWindow()
    {
        var grid = new TileGrid((int)Screen.Size.X, (int)Screen.Size.Y);
        if (grid == m_grid)
        {
            return;
        }

        m_grid = grid;
        m_open = new OpenLayer[grid.Count];
        for (int layer = 0; layer < Count; layer++)
        {
            m_layers[layer]?.Dispose();
            m_layers[layer] = new StillLayer(grid, isOpaque: layer == 0);
        }
    }

    private void Arrange(DrawList list, in DrawCommand command)
    {
        // The list is in its final order, which must not be changed again.
        DrawState state = command.State with { Order = 0 };
        ReadOnlySpan<DrawVertex> vertices = list.Vertices.Slice(command.FirstQuad * 4, command.QuadCount * 4);
        if (state.Target is not null)
        {
            m_frame.State = state;
            vertices.CopyTo(m_frame.AddQuads(command.Texture, command.QuadCount));
            return;
        }

        bool isPlain = state is { Material: null, Stencil.IsOff: true };
        Box clip = state.Clip.Rounded().Intersect(Window);
        for (int quad = 0; quad < command.QuadCount; quad++)
        {
            ReadOnlySpan<DrawVertex> corners = vertices.Slice(quad * 4, 4);
            Box seen = DrawVertex.Around(corners).Filled().Intersect(clip);
            if (seen.IsEmpty)
            {
                continue;
            }

            if (isPlain && DrawVertex.AreUpright(corners))
            {
                ulong name = QuadName.Of(command.Texture, corners[0], corners[2], seen);
                if (m_ages.Follow(name) > FramesToRest)
                {
                    Rest(list, new QuadPart(command.Texture, command.FirstQuad + quad, 0, seen), name, state);
                    continue;
                }
            }

            Close(seen);
            m_frame.State = state;
            corners.CopyTo(m_frame.AddQuads(command.Texture, 1));
        }
    }

    /// <summary>Adds a still quad to the open layer of each of its tiles.</summary>
    private void Rest(DrawList list, in QuadPart whole, ulong name, in DrawState state)
    {
        foreach (int tile in m_grid.Under(whole.Area))
        {
            ref OpenLayer open = ref m_open[tile];
            QuadPart part = whole with { Tile = tile, Area = whole.Area.Intersect(m_grid[tile]) };
            if (open.Index == Count)
            {
                m_frame.State = state;
                part.Draw(m_frame, list);
                continue;
            }

            open.Filled = open.IsEmpty ? part.Area : open.Filled.Around(part.Area);
            open.Name = QuadName.Join(open.Name, name) | 1;
            m_layers[open.Index].Add(part);
        }
    }

    /// <summary>Something that moves comes next in an area, so what lies still below it has to be shown now.</summary>
    private void Close(in Box area)
    {
        foreach (int tile in m_grid.Under(area))
        {
            ref OpenLayer open = ref m_open[tile];
            if (open.Index == Count || open is { IsEmpty: true, Index: > 0 })
            {
                continue;
            }

            StillLayer layer = m_layers[open.Index];
            layer.SetContent(tile, open.Name);
            if (open.Index > 0)
            {
                layer.Show(m_frame, open.Filled);
            }

            open = new OpenLayer { Index = open.Index + 1 };
        }
    }

    /// <summary>The layer of a tile that still quads come to at the moment. Its name stands for all of them, and is 0 for none.</summary>
    private struct OpenLayer
    {
        public int Index;
        public ulong Name;
        public Box Filled;

        public readonly bool IsEmpty => Name == 0;
    }
}
