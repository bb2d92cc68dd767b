/*
 * Checks the list helpers and the weighted choice of keys, with seeded sources where the exact
 * order or number of draws matters.
 */
namespace BrakmorTolvin.Rules.Tests;

public sealed class ArrayExtensionsTests
{
    [Fact]
    public void A_seed_shuffles_the_same_way_again_and_draws_once_for_each_place()
    {
        var first = Enumerable.Range(0, 20).ToList();
        List<int> second = [.. first];
        var chance = new RandomSource(7);
        first.Shuffle(chance);
        second.Shuffle(new RandomSource(7));
        Assert.Equal(first, second);
        // Sorting gives back 0 to 19, so the shuffle neither loses nor doubles an item.
        Assert.Equal(Enumerable.Range(0, 20), first.Order());

        var draws = new RandomSource(7);
        Enumerable.Range(0, 20).ForEach(_ => draws.Next(1));
        // Next(1) can only give 0 but still moves the state. Equal states after twenty calls show
        // that the shuffle draws exactly twenty times for twenty items.
        Assert.Equal(draws.State, chance.State);
    }

    [Fact]
    public void Removes_what_it_is_asked_to()
    {
        List<int> list = [1, 2, 2, 3, 4];
        // RemoveIf returns what it took out and leaves 1 and 3, which the next two calls remove.
        // On the empty list the random helpers give the default 0 and do not throw.
        Assert.Equal([2, 2, 4], list.RemoveIf(static number => number % 2 == 0));
        Assert.Equal(3, list.RemoveLast());
        Assert.Equal(1, list.RemoveRandom());
        Assert.Equal(0, list.RemoveRandom());
        Assert.Equal(0, list.GetRandom());
    }

    [Fact]
    public void Picks_keys_by_their_proportions()
    {
        var chance = new ProportionChance<int>();
        Assert.Equal(-1, chance.GetRandom(-1));
        chance.Add(1, 1);
        chance.Add(2, 3);
        int ones = Enumerable.Range(0, 4000).Count(_ => chance.GetRandom(-1) == 1);
        // Key 1 has one part in four, so about 1000 of 4000 are expected. The draws have no seed
        // here; the margin of 150 is over five standard deviations.
        Assert.InRange(ones, 850, 1150);
    }
}
