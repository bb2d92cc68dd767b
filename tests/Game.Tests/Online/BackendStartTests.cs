using BrakmorTolvin.Talvex;

namespace BrakmorTolvin.Game.Tests;

public sealed class BackendStartTests
{
    [Fact]
    public void The_tables_of_the_backend_count_and_stay_for_a_start_without_a_network()
    {
        using var backend = new FakeBackend();
        backend.Publish("GameData", archive: ("game_data",
            PlainGameData.With("Games", static rows => ((List<object?>)rows[1]!)[3] = 50)));
        backend.Connect();
        using var game = new PlayedGame();
        Assert.Equal(50, game.Buy(0).ModifiedValue);
        game.Until(() => VXOTalvexManager.Instance.TalvexID == 1001);
        Assert.True(VXOTalvexManager.Instance.AllSystemsOnline);

        backend.Break("", Fault.Offline);
        game.Restart();
        Assert.Equal(50, game.Room(0).ModifiedValue);
        Assert.False(VXOTalvexManager.Instance.AllSystemsOnline);
        Assert.Equal(1001, VXOTalvexManager.Instance.TalvexID);
    }

    [Fact]
    public void A_game_without_a_backend_has_nothing_of_it()
    {
        using var game = new PlayedGame();
        Assert.Null(Scenes.Find("Talvex"));
        Assert.False(VXOTalvexManager.Exists);
        Assert.Null(CoreObjectManager.ServiceManager);
        Assert.False(VXOTalvexManager.Instance.AllSystemsOnline);
        VXOTalvexManager.Instance.LoginToTalvex();
        Assert.Empty(LogLines.Take());
    }
}
