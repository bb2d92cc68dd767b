namespace BrakmorTolvin.Art;

/// <summary>What most oddballs have in common: eyes, a mouth, red cheeks, something to stand on.</summary>
internal static class Faces
{
    public static void Eyes(this Brush brush, float x, float y, float gap, float size, float look = 0)
    {
        brush.Eye(x - gap, y, size, look);
        brush.Eye(x + gap, y, size, look);
    }

    /// <summary>An open, happy mouth; y is its upper edge.</summary>
    public static void Smile(this Brush brush, float x, float y, float width)
    {
        brush.Flat($"M{x - width} {y} Q{x} {y + width * .5f} {x + width} {y} Q{x + width * .6f} {y + width * 1.1f} {x} {y + width * 1.1f} Q{x - width * .6f} {y + width * 1.1f} {x - width} {y}Z", 0x6A1430);
        brush.Flat(Oval(x, y + width * .85f, width * .45f, width * .2f), 0xFF7A8A);
    }

    public static void Blush(this Brush brush, float x, float y, float gap)
    {
        brush.Flat(Oval(x - gap, y, 5, 3.2f), 0xFF5E7C, .55f);
        brush.Flat(Oval(x + gap, y, 5, 3.2f), 0xFF5E7C, .55f);
    }

    /// <summary>Three lashes at the outer corner of each eye.</summary>
    public static void Lashes(this Brush brush, float x, float y, float gap, float size)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            float corner = x + side * (gap + size * .8f);
            brush.Line($"M{corner} {y - size * .6f} l{side * 6} -3 M{corner - side * 2.5f} {y - size * .95f} l{side * 4} -6", Outline, 2.4f);
        }
    }

    public static void Shoes(this Brush brush, uint colour, float gap = 12)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            brush.Solid(Block(side * gap - 4, -16, 8, 13, 3), 0x5A4A78, 1.8f);
            brush.Solid(Oval(side * gap + side * 2, -3, 10, 6), colour, 2.2f);
        }
    }

    /// <summary>Rubber boots that turn outward.</summary>
    public static void Boots(this Brush brush, uint colour, float gap = 14)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            float x = side * gap;
            brush.Solid($"M{x - side * 8} -24 H{x + side * 7} V-8 Q{x + side * 15} -7 {x + side * 13} 2 H{x - side * 8}Z", colour, 2.4f, 1);
        }
    }
}
