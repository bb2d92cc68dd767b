/*
 * Keeps quads, four vertices each, in one growing vertex buffer and draws ranges of them through a
 * fixed index buffer, both tied to one vertex array. Write uploads the vertices and leaves that
 * array bound, which Draw relies on, so Write has to come first. Where a range lies beyond the
 * reach of the indices, Draw has PointTo move the start of the attributes instead.
 */
using System.Runtime.CompilerServices;
using Raylib_cs;

namespace BrakmorTolvin.Desktop;

/// <summary>The graphics card's copy of a frame's quads. An index has 16 bits, so quads are drawn in stretches of 16,384.</summary>
internal sealed unsafe class QuadBuffer
{
    private const int QuadsPerStretch = 1 << 14;
    private const int Byte = 0x1401;
    private const int Float = 0x1406;

    private readonly uint m_array = Rlgl.LoadVertexArray();
    private readonly uint m_indices;
    private uint m_vertices;
    private int m_capacity;
    private int m_stretch;

    public QuadBuffer()
    {
        ushort[] indices = new ushort[QuadsPerStretch * 6];
        ReadOnlySpan<int> pattern = [0, 1, 2, 2, 3, 0];
        for (int index = 0; index < indices.Length; index++)
        {
            // Quad 1 begins at index 6, which gets 6 / 6 * 4 + 0 = 4. The last quad, 16,383,
            // reaches vertex 65,535, the most a ushort can hold.
            indices[index] = (ushort)(index / 6 * 4 + pattern[index % 6]);
        }

        Rlgl.EnableVertexArray(m_array);
        fixed (ushort* first = indices)
        {
            m_indices = Rlgl.LoadVertexBufferElement(first, indices.Length * sizeof(ushort), false);
        }
    }

    public void Write(ReadOnlySpan<DrawVertex> vertices)
    {
        Rlgl.EnableVertexArray(m_array);
        if (vertices.Length > m_capacity)
        {
            if (m_vertices != 0)
            {
                Rlgl.UnloadVertexBuffer(m_vertices);
            }

            // At least doubling keeps slowly growing frames from needing a new buffer each time.
            // The old vertices aren't carried over, as the upload below brings the whole set.
            m_capacity = Math.Max(vertices.Length, m_capacity * 2);
            m_vertices = Rlgl.LoadVertexBuffer(null, m_capacity * sizeof(DrawVertex), true);
            Rlgl.EnableVertexBufferElement(m_indices);
            // The attributes were described for the buffer just unloaded, or not at all, so they
            // have to be tied to the new one.
            PointTo(0);
        }

        fixed (DrawVertex* first = vertices)
        {
            Rlgl.UpdateVertexBuffer(m_vertices, first, vertices.Length * sizeof(DrawVertex), 0);
        }
    }

    public void Draw(int firstQuad, int count)
    {
        while (count > 0)
        {
            int stretch = firstQuad / QuadsPerStretch;
            if (stretch != m_stretch)
            {
                PointTo(stretch);
            }

            int start = firstQuad % QuadsPerStretch;
            // From quad 16,000 on, 1,000 quads take two calls: 384 to the end of stretch 0, then
            // 616 from the start of stretch 1.
            int part = Math.Min(count, QuadsPerStretch - start);
            Rlgl.DrawVertexArrayElements(start * 6, part * 6, null);
            firstQuad += part;
            count -= part;
        }
    }

    private void PointTo(int stretch)
    {
        m_stretch = stretch;
        Rlgl.EnableVertexBuffer(m_vertices);
        // For stretch 1 this skips 65,536 vertices, so that index 0 means the first vertex of quad
        // 16,384.
        int start = stretch * QuadsPerStretch * 4 * sizeof(DrawVertex);
        DrawVertex vertex = default;
        Describe(0, 2, Float, start + OffsetOf(ref vertex, ref vertex.Position));
        Describe(1, 2, Float, start + OffsetOf(ref vertex, ref vertex.Uv));
        Describe(2, 4, Byte, start + OffsetOf(ref vertex, ref vertex.Colour));
        Describe(3, 4, Float, start + OffsetOf(ref vertex, ref vertex.Extra));
    }

    private static void Describe(uint attribute, int parts, int type, int offset)
    {
        // Bytes are normalised, so a colour part of 255 reaches the shader as 1, while floats go
        // through unchanged.
        Rlgl.SetVertexAttribute(attribute, parts, type, type == Byte, sizeof(DrawVertex), offset);
        Rlgl.EnableVertexAttribute(attribute);
    }

    private static int OffsetOf<T>(ref DrawVertex vertex, ref T field) =>
        (int)Unsafe.ByteOffset(ref Unsafe.As<DrawVertex, byte>(ref vertex), ref Unsafe.As<T, byte>(ref field));
}
