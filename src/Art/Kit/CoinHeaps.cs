/*
 * Paints rows of coins from the top down, so that each lower row covers the feet of the one behind
 * it.
 */
namespace BrakmorTolvin.Art;

/// <summary>A heap of coins, 560 wide and 170 high. Its foot is at 0, 0.</summary>
public static class CoinHeaps
{
    private const float Reach = 280;
    private const float Height = 150;
    private const int Rows = 13;

    public static Picture Heap { get; } = Recipes.Picture("coinheap", new(-Reach - 10, -Height - 30, Reach + 10, 20), static brush =>
    {
        for (int row = 0; row < Rows; row++)
        {
            float way = (row + 1f) / Rows;
            // Rows widen towards the foot: the first has way 1/13 and gets 1 coin, the last has
            // way 1 and gets 14.
            int count = (int)(way * Reach * 2 / 38);
            for (int i = 0; i < count; i++)
            {
                // No row has more than 14 coins, so steps of 40 give each coin its own seed.
                int seed = row * 40 + i;
                float x = (i + .5f - count / 2f) * 38 + Scatter.Between(seed, -9, 9);
                brush.At(x, (way - 1) * Height + Scatter.Between(seed + 700, -5, 5), () => PaintCoin(brush), 1,
                    Scatter.Between(seed + 300, -26, 26));
            }
        }
    });

    private static void PaintCoin(Brush brush)
    {
        brush.Solid(Oval(0, 0, 24, 13), 0xFFB81E, 2, .8f, .4f, 3);
        brush.Line(Oval(0, -1, 16, 7.5f), 0xFFE784, 2, .9f);
    }
}
