/*
 * Tests how people change when the world ends. A row of proportions is chosen by the number of
 * resets, and GetEvoState turns a place among so many people into a state by that row.
 * CharacterPool holds the people of the six environments, whose states must outlast a restart but
 * not a hard reset.
 */
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game.Tests;

public sealed class EvolutionTests : IDisposable
{
    private readonly PlayedGame m_game = new();

    public void Dispose() => m_game.Dispose();

    /// <summary>
    /// Shares are relative, and the counts have to add up to the number of people. With 3 to 1
    /// among ten, 7.5 and 2.5 become 8 and 2. Six equal shares among ten leave the first band
    /// empty.
    /// </summary>
    [Theory]
    [InlineData(new float[] { 1, 1, 1, 1, 1, 1 }, 10, "0,2,2,2,2,2")]
    [InlineData(new float[] { 3, 0, 0, 0, 0, 1 }, 10, "8,0,0,0,0,2")]
    [InlineData(new float[] { 3, 0, 0, 0, 0, 1 }, 6, "4,0,0,0,0,2")]
    [InlineData(new float[] { 0, 0, 0, 0, 0, 9 }, 4, "0,0,0,0,0,4")]
    public void Shares_are_rounded_into_bands(float[] shares, int people, string expected)
    {
        var row = new EvolutionProportion(1, shares);
        int[] counts = new int[7];
        for (int place = 0; place < people; place++)
        {
            counts[(int)EvolutionManager.GetEvoState(row, place, people)]++;
        }

        // The first counter is left out. As the other six add up to all the people, nobody can
        // have landed in it.
        Assert.Equal(expected, string.Join(',', counts[1..]));
    }

    [Fact]
    public void People_change_with_the_ends_of_the_world_and_stay_changed()
    {
        Assert.All(States(), static state => Assert.Equal(EvoState.Normal, state));
        ulong chance = RandomSource.Shared.State;
        EvolutionManager.Instance.GenerateEvolutions();
        // Generating must not draw from the shared random source, or it would shift the chances of
        // everything that draws after it.
        Assert.Equal(chance, RandomSource.Shared.State);

        m_game.Controller.SharesSold();
        EvoState[] first = States();
        Assert.DoesNotContain(EvoState.Normal, first);
        m_game.Restart();
        Assert.Equal(first, States());
        m_game.Controller.HardResetGame();
        Assert.All(States(), static state => Assert.Equal(EvoState.Normal, state));
    }

    [Fact]
    public void The_mascot_is_drawn_anew_when_he_comes_on_show_after_an_end_of_the_world()
    {
        List<int> drawn = [];
        SceneObject mascot = new SceneObject("Page").Mascot(0, 0, stage =>
        {
            drawn.Add(stage.Resets);
            return Joint.Group();
        });
        m_game.Controller.SharesSold();
        // The first time he comes back, the resets have gone from 0 to 1 and he is drawn again.
        // The second time nothing has changed, so there is no third drawing.
        for (int time = 0; time < 2; time++)
        {
            mascot.Active = false;
            mascot.Active = true;
        }

        Assert.Equal([0, 1], drawn);
        // The new drawing replaces the old one instead of joining it.
        Assert.Single(mascot.Children);
    }

    [Fact]
    public void The_nearest_row_below_counts()
    {
        EvolutionManager evolution = EvolutionManager.Instance;
        // The rows are out of order on purpose of the check: with no resets none is low enough and
        // the row for 5 comes back, while after two resets 1 is the nearest below, as 3 is not
        // reached.
        evolution.Proportions = [new(5, 1), new(1, 1), new(3, 1)];
        Assert.Equal(5, evolution.GetEvolutionProportion()!.NumResets);
        m_game.Controller.SharesSold();
        m_game.Controller.SharesSold();
        Assert.Equal(1, evolution.GetEvolutionProportion()!.NumResets);
        Assert.Equal(EvoState.GasMask, EvolutionManager.GetEvoState(null, 0, 10));
    }

    [Fact]
    public void Everybody_has_a_place()
    {
        CharacterPool pool = CharacterPool.Instance;
        // Environment and room count from 0 but are named from 1, while the place keeps its
        // number. A place or an environment that doesn't exist gives null.
        Assert.Equal("env03_room01_locator02", pool.GetResource(2, 0, 2)!.CharacterDefinition.Name);
        Assert.Null(pool.GetResource(2, 0, 9));
        Assert.Null(pool.GetResource(6));
        Assert.All(Enumerable.Range(0, 6), environment => Assert.InRange(pool.GetResource(environment)!.Count, 18, 30));
    }

    /// <summary>
    /// The order is fixed by environment and then by the pool, so two results can be compared
    /// person by person.
    /// </summary>
    private static EvoState[] States() =>
        [.. Enumerable.Range(0, 6).SelectMany(static environment =>
            CharacterPool.Instance.GetResource(environment)!).Select(static person => person.EvolutionState)];
}
