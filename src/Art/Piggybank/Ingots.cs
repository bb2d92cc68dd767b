namespace BrakmorTolvin.Art;

/// <summary>Bars of gold, one by one or thrown on a heap.</summary>
public static class Ingots
{
    private const float RowHeight = 13;

    /// <summary>60 wide; 0, 0 is the middle of its foot.</summary>
    public static Picture Single { get; } = Recipes.Picture("ingot", new(-34, -34, 34, 4), static brush => Paint(brush), 1.2f);

    public static void Paint(Brush brush)
    {
        brush.Solid("M-30 0 L-22 -20 H22 L30 0Z", 0xFFB81F, 0, .7f, .4f);
        brush.Flat("M-22 -20 H22 L15 -30 H-15Z", 0xFFE88C);
        brush.Line("M-30 0 L-22 -20 L-15 -30 H15 L22 -20 L30 0Z", 0x7A4210, 2.8f);
        brush.Line("M-22 -20 H22", 0xFFF6C8, 1.8f);
        brush.Flat(Block(-11, -14, 22, 8, 2), 0xE0921A, .75f);
    }

    /// <summary>A heap whose foot has its middle at x, y, painted from the back to the front.</summary>
    /// <param name="reach">Half of its width at the foot.</param>
    /// <param name="peak">Its width at the top, as a share of that.</param>
    public static void PaintHeap(Brush brush, float x, float y, float reach, float height, float scale, float peak = .85f)
    {
        int rows = Math.Max(2, (int)(height / (RowHeight * scale)));
        for (int row = 0; row < rows; row++)
        {
            float depth = row / (rows - 1f);
            float half = reach * (peak + (1 - peak) * depth);
            int count = Math.Max(1, (int)(half * 2 / (40 * scale)));
            for (int i = 0; i < count; i++)
            {
                int seed = row * 31 + i * 7;
                float across = count == 1 ? 0 : i / (count - 1f) * 2 - 1;
                brush.At(x + across * half + Scatter.Between(seed, -17, 17) * scale, y - height * (1 - depth) + Scatter.Of(seed + 5) * 6,
                    () => Paint(brush), scale, Scatter.Between(seed + 9, -27, 27));
            }
        }
    }
}
