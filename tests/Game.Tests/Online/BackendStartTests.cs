/*
 * Starts the game against a fake backend that can be broken, silenced and mended, and checks which
 * tables end up in use. The payout of room 0 is the marker: 10 comes with the game, 50 and 70 are
 * published by a test. Tables are published before the backend is connected, and the game is
 * created after that, because tables take effect at a start and not while the game runs.
 */
using System.IO.Hashing;
using BrakmorTolvin.Talvex;

namespace BrakmorTolvin.Game.Tests;

public sealed class BackendStartTests
{
    private static RemoteConfigService Service => CoreObjectManager.GetService<RemoteConfigService>()!;

    [Fact]
    public void The_tables_of_the_backend_count_and_stay_for_a_start_without_a_network()
    {
        using var backend = new FakeBackend();
        PublishTables(backend, 50);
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
    public void What_comes_late_is_there_at_the_next_start()
    {
        using var backend = new FakeBackend();
        PublishTables(backend, 50);
        backend.Connect();
        // A silent backend must not hold up the start, so the game begins with its own value of
        // 10.
        backend.Break("", Fault.Silent);
        using var game = new PlayedGame();
        Assert.Equal(10, game.Room(0).StartingValue);
        backend.Mend();
        game.Play(20);
        // Login and tables arrive during play. They are used from the next start on, which is why
        // 50 is first expected after a restart.
        game.Until(() => VXOTalvexManager.Instance.TalvexID == 1001 && Service.ConfigLoadedFromServer);

        // Newer tables that don't come hold nobody up, and leave those that are there.
        PublishTables(backend, 70);
        backend.Break("/remote_app_config/v2/get", Fault.Silent);
        game.Restart();
        Assert.Equal(50, game.Room(0).StartingValue);
        backend.Mend();
        // Now the newer configuration gets through but its file does not. The last start, wholly
        // offline, shows that the failed download has not displaced the stored 50.
        backend.Break("/files/GameData.zip", Fault.Offline);
        game.Restart();
        backend.Break("", Fault.Offline);
        game.Restart();
        Assert.Equal(50, game.Room(0).StartingValue);
    }

    [Fact]
    public void A_damaged_download_costs_nothing_but_itself()
    {
        using var backend = new FakeBackend();
        PublishTables(backend, 50);
        ValueMap damaged = backend.Publish("EventData", archive: ("event_data", "[]"));
        byte[] data = backend.Files["/files/EventData.zip"];
        // Overwrites the first byte of the zip's central directory signature, so the archive can't
        // be opened. The checksum is then taken from the damaged bytes, so it matches and the
        // fault is met only on unpacking.
        data[data.AsSpan().IndexOf("PK\u0001\u0002"u8)] = 0;
        ((ValueMap)damaged["payload"]!)["crc"] = Crc32.HashToUInt32(data);
        backend.Publish("SpecialEnemy", archive: ("special_enemies", "[]"));
        // Published but without its file, so this download fails outright. Neither failure may
        // keep the good tables from being used.
        backend.Files.Remove("/files/SpecialEnemy.zip");
        backend.Connect();
        using var game = new PlayedGame();
        Assert.Equal(50, game.Room(0).StartingValue);
    }

    [Fact]
    public void An_alert_from_before_the_game_has_the_way_back()
    {
        using var game = new PlayedGame(static _ => new AlertView(Scenes.Find("GameLoader")!).Show("Old", "Too old", "Update"), hasScreens: true);
        BackButtonController button = TolvinUIController.Instance.BackButtons[0];
        Assert.Contains(Scenes.FindAll<MessageBox>(), box => box.Buttons.Any(answer => answer.Object == button.Object));
    }

    [Fact]
    public void A_game_without_a_backend_has_nothing_of_it()
    {
        using var game = new PlayedGame();
        Assert.Null(Scenes.Find("Talvex"));
        Assert.False(VXOTalvexManager.Exists);
        Assert.Null(CoreObjectManager.ServiceManager);
        Assert.False(VXOTalvexManager.Instance.AllSystemsOnline);
        // Even a login must do nothing here, and must not write to the log.
        VXOTalvexManager.Instance.LoginToTalvex();
        Assert.Empty(LogLines.Take());
    }

    /// <summary>Tables in which a unit of the first room pays an amount of its own.</summary>
    private static void PublishTables(FakeBackend backend, int payout) => backend.Publish("GameData", archive: ("game_data",
        PlainGameData.With("Games", rows => ((List<object?>)rows[1]!)[3] = payout)));
}
