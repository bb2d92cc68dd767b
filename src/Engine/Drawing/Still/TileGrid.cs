using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>The window cut into square tiles, numbered row by row.</summary>
internal readonly record struct TileGrid(int Width, int Height)
{
    /// <summary>In pixels: smaller ones part more of what stands still from what moves, and are more to keep count of.</summary>
    private const int Size = 32;

    public int Count => Columns * Rows;

    private int Columns => (Width + Size - 1) / Size;

    private int Rows => (Height + Size - 1) / Size;

    public Box this[int tile]
    {
        get
        {
            var corner = new Vector2(tile % Columns, tile / Columns);
            return Box.Of(corner * Size, new Vector2(Size)).Intersect(new Box(0, 0, Width, Height));
        }
    }

    /// <summary>The tiles that some of the window's pixels lie in.</summary>
    public Tiles Under(in Box box)
    {
        int left = Math.Clamp((int)box.Left / Size, 0, Columns - 1);
        int top = Math.Clamp((int)box.Top / Size, 0, Rows - 1);
        int right = Math.Clamp(((int)box.Right - 1) / Size, left, Columns - 1);
        int bottom = Math.Clamp(((int)box.Bottom - 1) / Size, top, Rows - 1);
        return new Tiles(top * Columns + left, right - left + 1, bottom * Columns + right, Columns);
    }

    /// <summary>A rectangle of tiles, for a foreach loop.</summary>
    public struct Tiles(int first, int across, int last, int columns)
    {
        private int m_rowStart = first;
        private int m_column = -1;

        public readonly int Current => m_rowStart + m_column;

        public readonly Tiles GetEnumerator() => this;

        public bool MoveNext()
        {
            if (++m_column == across)
            {
                m_column = 0;
                m_rowStart += columns;
            }

            return Current <= last;
        }
    }
}
