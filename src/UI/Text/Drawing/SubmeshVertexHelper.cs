using System.Numerics;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>
/// The quads of one text in window pixels, in drawing order. Neighbours that share a texture form a submesh. Effects change the
/// corners before they are drawn; each corner's Extra.X tells which entry of the text it belongs to.
/// </summary>
public sealed class SubmeshVertexHelper
{
    private readonly SmartTextGenerator.SimpleDynamicArray<DrawVertex> m_vertices = new(0);
    private readonly List<(Texture Texture, int Quads)> m_submeshes = [];

    public int currentVertCount => m_vertices.Length;

    public Span<DrawVertex> Vertices => m_vertices.Items.AsSpan(0, m_vertices.Length);

    public void Clear()
    {
        m_vertices.Clear();
        m_submeshes.Clear();
    }

    /// <summary>Adds a part of the atlas that fills an upright box.</summary>
    public void AddVertexQuad(Region region, in Box box, uint colour, int charIndex)
    {
        Span<DrawVertex> corners = AddQuad(region.Texture);
        Box uv = region.Uv;
        var extra = new Vector4(charIndex, 0, 0, 0);
        corners[0] = Corner(box.Left, box.Top, uv.Left, uv.Top);
        corners[1] = Corner(box.Right, box.Top, uv.Right, uv.Top);
        corners[2] = Corner(box.Right, box.Bottom, uv.Right, uv.Bottom);
        corners[3] = Corner(box.Left, box.Bottom, uv.Left, uv.Bottom);

        DrawVertex Corner(float x, float y, float u, float v) =>
            new() { Position = new Vector2(x, y), Uv = new Vector2(u, v), Colour = colour, Extra = extra };
    }

    /// <summary>Adds a part of the atlas that fills a box in the coordinates of an object.</summary>
    public void AddVertexQuad(Region region, in Box box, in Matrix3x2 world, uint colour, int charIndex)
    {
        AddVertexQuad(region, box, colour, charIndex);
        foreach (ref DrawVertex corner in Vertices[^4..])
        {
            corner.Position = Vector2.Transform(corner.Position, world);
        }
    }

    /// <summary>Appends copies of everything. They are drawn later, so over what is there.</summary>
    public void DuplicateMesh(int count)
    {
        int vertices = m_vertices.Length;
        int submeshes = m_submeshes.Count;
        for (int copy = 0; copy < count; copy++)
        {
            m_vertices.AddRange(m_vertices, 0, vertices);
            for (int index = 0; index < submeshes; index++)
            {
                m_submeshes.Add(m_submeshes[index]);
            }
        }
    }

    public void Draw(DrawList list)
    {
        int first = 0;
        foreach ((Texture texture, int quads) in m_submeshes)
        {
            m_vertices.Items.AsSpan(first, quads * 4).CopyTo(list.AddQuads(texture, quads));
            first += quads * 4;
        }
    }

    private Span<DrawVertex> AddQuad(Texture texture)
    {
        if (m_submeshes.Count > 0 && ReferenceEquals(m_submeshes[^1].Texture, texture))
        {
            m_submeshes[^1] = (texture, m_submeshes[^1].Quads + 1);
        }
        else
        {
            m_submeshes.Add((texture, 1));
        }

        int first = m_vertices.Length;
        m_vertices.Resize(first + 4);
        return m_vertices.Items.AsSpan(first, 4);
    }
}

/// <summary>A component that changes how the text on its object is drawn.</summary>
public interface ISubMeshModifier
{
    void ModifySubMesh(SubmeshVertexHelper helper);
}
