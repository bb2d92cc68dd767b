/*
 * Checks that the pool draws by weight, skips entries without any and changes the weights after a
 * draw.
 */
namespace BrakmorTolvin.Rules.Tests;

public sealed class RandomWeightedPoolTests
{
    [Fact]
    public void Draws_in_proportion_and_never_what_has_no_weight()
    {
        var pool = new RandomWeightedPool<char>(seed: 5);
        pool.Add('0', 0);
        pool.Add('-', -3);
        pool.Add('r', 1);
        pool.Add('c', 9);
        var drawn = Enumerable.Range(0, 5000).Select(_ => pool.GetRandom(false)!.Object).CountBy(static name => name).ToDictionary();
        Assert.Equal(['c', 'r'], drawn.Keys.Order());
        // Weight 1 of 10 makes about 500 of 5000 draws; the zero and the negative weight do not
        // lower that total.
        Assert.InRange(drawn['r'], 400, 600);

        pool.Add('!', float.PositiveInfinity);
        // An infinite weight beats the others. A pool with only weightless entries gives null.
        Assert.Equal('!', pool.GetRandom()!.Object);
        pool.Clear();
        pool.Add('0', 0);
        Assert.Null(pool.GetRandom());
    }

    [Fact]
    public void Losing_a_draw_raises_the_chance_of_the_next_one()
    {
        var pool = new RandomWeightedPool<char>();
        Assert.True(pool.Add('a', 1, 0.5f));
        Assert.True(pool.Add('b', 1, 0.5f, saveKey: "key"));
        Assert.False(pool.Add('a', 100));
        pool['b'].SetBonusWeightForNextRoll(50);
        pool.UpdateWeights('a');
        // The refused second Add leaves the weight of 'a' alone, so it grows from 1 to 1.5 and not
        // from 100. 'b' reaches 2, and can also be found by its save key.
        Assert.Equal((1.5f, 2f), (pool['a'].Weight, pool['b'].Weight));
        Assert.Equal('b', pool["key"]?.Object);
    }
}
