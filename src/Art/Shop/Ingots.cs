namespace BrakmorTolvin.Art;

/// <summary>Gold in bars, one by one and thrown together.</summary>
internal static class Ingots
{
    /// <summary>60 wide and 30 high at size 1; x, y is the middle of its foot.</summary>
    public static void Paint(Brush brush, float x, float y, float size, float turn = 0) => brush.At(x, y, () =>
    {
        brush.Solid("M-30 0 L-22 -20 H22 L30 0Z", 0xFFBE22, 0, .7f, .4f);
        brush.Flat("M-22 -20 H22 L15 -30 H-15Z", 0xFFE88C);
        brush.Line("M-30 0 L-22 -20 L-15 -30 H15 L22 -20 L30 0Z", 0x7A4210, 2.8f);
        brush.Line("M-22 -20 H22", 0xFFF6C8, 1.8f);
        brush.Flat(Block(-11, -14, 22, 8, 2), 0xE0921A, .75f);
    }, size, turn);

    /// <summary>A pyramid with so many bars in its lowest layer.</summary>
    public static void PaintStack(Brush brush, float x, float y, int rows, float size)
    {
        for (int layer = 0; layer < rows; layer++)
        {
            int count = rows - layer;
            for (int i = 0; i < count; i++)
            {
                Paint(brush, x + (i - (count - 1) / 2f) * 62 * size, y - layer * 22 * size, size);
            }
        }
    }

    /// <summary>Thrown into something, from the back to the front.</summary>
    public static void PaintLoose(Brush brush, float x, float y, float halfWidth, float height, float size, int seed)
    {
        const float TopShare = .3f;
        int rows = Math.Max(2, (int)(height / (13 * size)));
        for (int row = 0; row < rows; row++)
        {
            float depth = row / (rows - 1f);
            float half = halfWidth * (TopShare + (1 - TopShare) * depth);
            int count = Math.Max(1, (int)(half * 2 / (40 * size)));
            for (int i = 0; i < count; i++)
            {
                float across = count == 1 ? 0 : i / (count - 1f) * 2 - 1;
                float aside = Scatter.Between(seed + row * 31 + i * 7, -17, 17) * size;
                float lift = height * (1 - depth) - Scatter.Of(seed + i * 5 + row) * 6;
                Paint(brush, x + across * half + aside, y - lift, size, Scatter.Between(seed + row * 13 + i, -27, 27));
            }
        }
    }
}
