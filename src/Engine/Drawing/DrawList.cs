using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>Everything that one frame shows, as quads in drawing order.</summary>
public sealed class DrawList
{
    private DrawVertex[] m_vertices = new DrawVertex[4096];
    private DrawCommand[] m_commands = new DrawCommand[64];
    private int m_vertexCount;
    private int m_commandCount;
    private bool m_isOrdered;

    /// <summary>What holds for the quads to come.</summary>
    public DrawState State;

    public ReadOnlySpan<DrawVertex> Vertices => m_vertices.AsSpan(0, m_vertexCount);

    public ReadOnlySpan<DrawCommand> Commands => m_commands.AsSpan(0, m_commandCount);

    internal Span<DrawVertex> VerticesFrom(int first) => m_vertices.AsSpan(first, m_vertexCount - first);

    internal bool SkipsChildren { get; set; }

    /// <summary>Makes everything that follows more transparent.</summary>
    public void Fade(float alpha) => State.Tint.W *= alpha;

    /// <summary>Narrows the visible part of the window for everything that follows.</summary>
    public void Clip(in Box box) => State.Clip = State.Clip.Intersect(box);

    /// <summary>Starts afresh above or below the rest of the tree: clips and stencil masks around end here.</summary>
    public void SetOrder(int order)
    {
        if (State.Target is not null || State.Order == order)
        {
            return;
        }

        State.Order = order;
        State.Clip = Box.Of(Vector2.Zero, Screen.Size);
        State.Stencil = default;
    }

    /// <summary>Leaves out the children of the object that is being drawn.</summary>
    public void SkipChildren() => SkipsChildren = true;

    /// <summary>Adds a picture, or nothing while it is still being painted.</summary>
    public void Add(Picture picture, in Matrix3x2 world, Colour colour)
    {
        if (!IsVisible(picture.Bounds, world) || Atlas.Find(picture) is not { } baked)
        {
            return;
        }

        AddQuad(baked.Region!, baked.Filled, baked.FilledUv, Snap(world, baked.Scale), colour, baked.Lean);
    }

    /// <summary>Adds a part of a texture page, stretched over an area of the object.</summary>
    public void Add(Region region, in Box area, in Matrix3x2 world, Colour colour) => AddQuad(region, area, region.Uv, world, colour);

    /// <summary>Adds a piece of a part, given in fractions of its width and height.</summary>
    public void Add(Region region, in Box area, in Box share, in Matrix3x2 world, Colour colour) =>
        AddQuad(region, area, region.Uv.Part(share), world, colour);

    /// <summary>Adds a whole texture.</summary>
    public void Add(Texture texture, in Box area, in Matrix3x2 world, Colour colour) =>
        Fill(AddQuads(texture, 1), area, new Box(0, 0, 1, 1), world, DrawVertex.Pack(colour, State.Tint));

    /// <summary>Adds an upright part of a texture, given in window pixels and with its final colour.</summary>
    internal void Add(Texture texture, in Box area, in Box uv, uint colour)
    {
        Span<DrawVertex> corners = AddQuads(texture, 1);
        corners[0] = At(area.Left, area.Top, uv.Left, uv.Top);
        corners[1] = At(area.Right, area.Top, uv.Right, uv.Top);
        corners[2] = At(area.Right, area.Bottom, uv.Right, uv.Bottom);
        corners[3] = At(area.Left, area.Bottom, uv.Left, uv.Bottom);

        DrawVertex At(float x, float y, float u, float v) =>
            new() { Position = new Vector2(x, y), Uv = new Vector2(u, v), Colour = colour };
    }

    /// <summary>Adds all that another list holds.</summary>
    internal void Append(DrawList other)
    {
        foreach (ref readonly DrawCommand command in other.Commands)
        {
            State = command.State;
            other.Vertices.Slice(command.FirstQuad * 4, command.QuadCount * 4).CopyTo(AddQuads(command.Texture, command.QuadCount));
        }
    }

    /// <summary>Makes room for quads of four corners each, which the caller fills completely.</summary>
    public Span<DrawVertex> AddQuads(Texture texture, int count)
    {
        int first = m_vertexCount;
        m_vertexCount += count * 4;
        if (m_vertexCount > m_vertices.Length)
        {
            Array.Resize(ref m_vertices, Math.Max(m_vertexCount, m_vertices.Length * 2));
        }

        if (m_commandCount > 0)
        {
            ref DrawCommand last = ref m_commands[m_commandCount - 1];
            if (ReferenceEquals(last.Texture, texture) && last.State.DrawsLike(State))
            {
                last.QuadCount += count;
                return m_vertices.AsSpan(first, count * 4);
            }
        }

        if (m_commandCount == m_commands.Length)
        {
            Array.Resize(ref m_commands, m_commandCount * 2);
        }

        m_commands[m_commandCount++] = new DrawCommand { FirstQuad = first / 4, QuadCount = count, Texture = texture, State = State };
        m_isOrdered |= State.Order != 0;
        return m_vertices.AsSpan(first, count * 4);
    }

    internal void Begin()
    {
        Array.Clear(m_commands, 0, m_commandCount);
        m_vertexCount = 0;
        m_commandCount = 0;
        m_isOrdered = false;
        SkipsChildren = false;
        State = new DrawState { Tint = Vector4.One, Clip = Box.Of(Vector2.Zero, Screen.Size) };
    }

    internal void End()
    {
        if (m_isOrdered)
        {
            m_commands.AsSpan(0, m_commandCount).Sort(static (one, other) =>
                one.State.Order != other.State.Order ? one.State.Order.CompareTo(other.State.Order)
                    : one.FirstQuad.CompareTo(other.FirstQuad));
        }
    }

    internal void AddQuad(Region region, in Box area, in Box uv, in Matrix3x2 world, Colour colour, float lean = 0) =>
        Fill(AddQuads(region.Texture, 1), area, uv, world, DrawVertex.Pack(colour, State.Tint), lean);

    internal bool IsVisible(in Box area, in Matrix3x2 world) => State.Tint.W > 0 && State.Clip.Overlaps(area.Transformed(world));

    private static void Fill(Span<DrawVertex> corners, in Box area, in Box uv, in Matrix3x2 world, uint colour, float lean = 0)
    {
        var corner = Vector2.Transform(new Vector2(area.Left, area.Top), world);
        var across = new Vector2(world.M11 * area.Width, world.M12 * area.Width);
        var down = new Vector2(world.M21 * area.Height, world.M22 * area.Height);
        corners[0] = new DrawVertex { Position = corner, Uv = new Vector2(uv.Left, uv.Top), Colour = colour };
        corners[1] = new DrawVertex { Position = corner + across, Uv = new Vector2(uv.Right, uv.Top), Colour = colour };

        Vector2 lower = corner + down + across * lean;
        var shift = new Vector2(uv.Width * lean, 0);
        corners[2] = new DrawVertex { Position = lower + across, Uv = new Vector2(uv.Right, uv.Bottom) + shift, Colour = colour };
        corners[3] = new DrawVertex { Position = lower, Uv = new Vector2(uv.Left, uv.Bottom) + shift, Colour = colour };
    }

    /// <summary>Moves a picture whose texels are as large as pixels to a whole position, which keeps it sharp.</summary>
    internal static Matrix3x2 Snap(Matrix3x2 world, float scale)
    {
        if (world.M12 == 0 && world.M21 == 0 && MathF.Abs(MathF.Abs(world.M11) - scale) < 0.001f && MathF.Abs(world.M22 - scale) < 0.001f)
        {
            world.M31 = MathF.Round(world.M31);
            world.M32 = MathF.Round(world.M32);
        }

        return world;
    }
}
