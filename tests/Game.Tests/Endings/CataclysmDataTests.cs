/*
 * Checks how CataclysmDataManager chooses the film for the end of the world: from a loaded stock
 * that fits the player's resets, with an event's own film mixed in by its chance. Changes to the
 * stock need game time before they show, so each test plays on before it looks.
 */
namespace BrakmorTolvin.Game.Tests;

public sealed class CataclysmDataTests : IDisposable
{
    private readonly PlayedGame m_game = new();

    private static CataclysmDataManager Scenarios => CataclysmDataManager.Instance;

    public void Dispose() => m_game.Dispose();

    /// <summary>
    /// A chance of 0 sets no preference: the event's film is drawn like any of four, which gives
    /// 0.25. Chances above 100 count as certain.
    /// </summary>
    [Theory]
    [InlineData(0, .25)]
    [InlineData(40, .4)]
    [InlineData(100, 1)]
    [InlineData(250, 1)]
    public void An_event_brings_its_own_end_as_often_as_it_says(int chance, double expected)
    {
        BrakmorData fireworks = Scenarios.CataclysmDatabase["fireworks"]!;
        Scenarios.InsertEventBrakmor(new EventData { ID = "Party", BrakmorData = fireworks, BrakmorChance = chance });
        m_game.Play(1);

        const int Draws = 2000;
        int count = Enumerable.Range(0, Draws).Count(_ => Scenarios.GetRandomLoadedBrakmor().Data == fireworks);
        // Over 2000 draws the share strays by about 0.01, so 0.06 leaves ample room for luck.
        Assert.Equal(expected, (double)count / Draws, .06);
    }

    [Fact]
    public void An_event_with_an_unknown_end_leaves_the_usual_ones()
    {
        Scenarios.InsertEventBrakmor(new EventData { ID = "Party", BrakmorData = new BrakmorData { ID = "dragon" }, BrakmorChance = 100 });
        m_game.Play(1);
        Assert.Contains(Scenarios.GetRandomLoadedBrakmor(), Scenarios.LoadedBrakmors);
    }

    [Fact]
    public void Only_what_the_player_has_earned_comes_by_itself_and_something_always_does()
    {
        for (int resets = 0; resets < 12; resets++)
        {
            CataclysmFilm shown = Scenarios.GetRandomLoadedBrakmor();
            Assert.All(Scenarios.LoadedBrakmors, entry =>
                Assert.True(entry.IsLoaded && !entry.Data.IsEventOnly && entry.Data.MinNumResetsRequired <= resets));
            Assert.Contains(shown, Scenarios.LoadedBrakmors);

            m_game.Controller.SharesSold();
            shown.CurrentUsageState = UsageState.InUse;
            Scenarios.OnCataclysmComplete();
            // The end is reported twice, and the stock must still be refilled to exactly four.
            Scenarios.OnCataclysmComplete();
            Assert.DoesNotContain(shown, Scenarios.LoadedBrakmors);
            m_game.Play(2);
            Assert.Equal(4, Scenarios.LoadedBrakmors.Count);
        }

        // With nothing loaded, CataclysmNUF steps in, so a film is still returned.
        Scenarios.LoadedBrakmors.Clear();
        Assert.Same(Scenarios.CataclysmNUF, Scenarios.GetRandomLoadedBrakmor());
    }
}
