using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>
/// Spares the graphics card what stands still: it is drawn once into an image, and from then on a frame shows that. There is a pile of
/// such layers with the moving things in between. How high something lies in the pile is decided for each tile of the window, so that one
/// thing moving somewhere doesn't part all the rest.
/// </summary>
public sealed class StillLayers
{
    /// <summary>The lowest fills the window. What stands still above the highest is drawn in every frame.</summary>
    private const int Count = 4;

    /// <summary>A quad counts as still after so many frames without a change.</summary>
    private const int FramesToRest = 20;

    private readonly DrawList m_frame = new();
    private readonly QuadAges m_ages = new();
    private readonly Texture m_white = new(1, 1);
    private readonly StillLayer[] m_layers = new StillLayer[Count];

    /// <summary>What is drawn right above each layer.</summary>
    private readonly DrawList[] m_moving = [.. Enumerable.Range(0, Count).Select(static _ => new DrawList())];
    private TileGrid m_grid;
    private OpenLayer[] m_open = [];
    private Texture? m_image;

    public StillLayers() => m_white.Write(0, 0, 1, 1, [255, 255, 255, 255]);

    /// <summary>
    /// Makes a list that looks the same, covers the whole window and has fewer pixels to draw. It holds until the next call.
    /// </summary>
    public DrawList Arrange(DrawList list)
    {
        FollowWindow();
        Array.Clear(m_open);
        m_frame.Begin();
        foreach (DrawList moving in m_moving)
        {
            moving.Begin();
        }

        foreach (ref readonly DrawCommand command in list.Commands)
        {
            Arrange(list, command);
        }

        m_ages.EndFrame();
        for (int tile = 0; tile < m_open.Length; tile++)
        {
            Close(tile, Count);
        }

        foreach (StillLayer layer in m_layers)
        {
            layer.Paint(m_frame, list, m_white);
        }

        for (int layer = 0; layer < Count; layer++)
        {
            m_layers[layer].Draw(m_frame);
            m_frame.Append(m_moving[layer]);
        }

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

        // The layers lie one below the other, since short rows are quicker to read for a software driver, unless that is
        // more than every graphics card can bear.
        const int HighestImage = 8192;
        Vector2 step = grid.Height * (Count - 1) <= HighestImage ? new Vector2(0, grid.Height) : new Vector2(grid.Width, 0);
        Vector2 size = new Vector2(grid.Width, grid.Height) + step * (Count - 1);
        m_image?.Dispose();
        m_image = new Texture((int)size.X, (int)size.Y, TextureUse.Kept);
        for (int layer = 0; layer < Count; layer++)
        {
            m_layers[layer] = new StillLayer(grid, m_image, step * layer, isOpaque: layer == 0);
        }
    }

    private void Arrange(DrawList list, in DrawCommand command)
    {
        // The list is in its final order.
        DrawState state = command.State with { Order = 0 };
        ReadOnlySpan<DrawVertex> vertices = list.Vertices.Slice(command.FirstQuad * 4, command.QuadCount * 4);
        if (state.Target is not null)
        {
            m_frame.State = state;
            vertices.CopyTo(m_frame.AddQuads(command.Texture, command.QuadCount));
            return;
        }

        bool isPlain = state is { Material: null, Stencil.IsOff: true };
        Box clip = state.Clip.Rounded().Intersect(new Box(0, 0, m_grid.Width, m_grid.Height));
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

            DrawList moving = m_moving[MakeWay(seen)];
            moving.State = state;
            corners.CopyTo(moving.AddQuads(command.Texture, 1));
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
                m_moving[^1].State = state;
                part.Draw(m_moving[^1], list);
                continue;
            }

            open.Filled = open.IsEmpty ? part.Area : open.Filled.Around(part.Area);
            open.Content = QuadName.Join(open.Content, name) | 1;
            m_layers[open.Index].Add(part);
        }
    }

    /// <summary>Finds the layer above which something that moves has to be drawn. What comes later in its tiles lies higher.</summary>
    private int MakeWay(in Box area)
    {
        int layer = 0;
        foreach (int tile in m_grid.Under(area))
        {
            OpenLayer open = m_open[tile];
            layer = Math.Max(layer, open.IsEmpty ? open.Index - 1 : open.Index);
        }

        foreach (int tile in m_grid.Under(area))
        {
            Close(tile, layer + 1);
        }

        return layer;
    }

    /// <summary>Ends a tile's open layer, unless that is the next one already.</summary>
    private void Close(int tile, int next)
    {
        ref OpenLayer open = ref m_open[tile];
        if (open.Index >= next)
        {
            return;
        }

        if (open.Index == 0)
        {
            m_layers[0].Show(tile, m_grid[tile], open.Content);
        }
        else if (!open.IsEmpty)
        {
            m_layers[open.Index].Show(tile, open.Filled, open.Content);
        }

        open = new OpenLayer { Index = next };
    }

    /// <summary>Where a tile's still quads go at the moment. The content stands for all of them, and is 0 for none.</summary>
    private struct OpenLayer
    {
        public int Index;
        public ulong Content;
        public Box Filled;

        public readonly bool IsEmpty => Content == 0;
    }
}
