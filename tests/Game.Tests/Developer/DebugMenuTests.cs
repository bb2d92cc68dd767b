#if DEBUG

namespace BrakmorTolvin.Game.Tests;

public sealed class DebugMenuTests : IDisposable
{
    private readonly PlayedGame m_game = new();
    private readonly DebugMenu m_menu;

    public DebugMenuTests()
    {
        using (Composition.Begin())
        {
            ScreenLayers.Compose();
        }

        DebugMenuLayout.Open();
        m_menu = PopupManager.Instance.Get(DebugMenuLayout.PopupName)!.Get<DebugMenu>()!;
    }

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void The_sliders_say_how_much_is_given()
    {
        m_menu.CoinSlider.Value = 5 / 999f;
        m_menu.CoinMultiplier.Value = 2 / 33f;
        m_menu.AddGold();
        m_menu.AddMutants();
        m_menu.ZeroCoins();
        Assert.Equal((5e6, 5e6, 0),
            (m_game.Controller.CurrentGoldTotal, m_game.Investors.CurrentInvestorTotal, m_game.Controller.CurrentCashTotal));
        Assert.StartsWith("+ 5", m_menu.CoinSuffix.Text);
    }

    [Fact]
    public void Every_room_can_be_had_at_once()
    {
        DebugMenu.PurchaseAll();
        Assert.All(m_game.Rooms.Generators, static room => Assert.True(room.IsPurchased));
        DebugMenu.SpawnIncidentNow();
        Assert.True(IncidentsManager.Instance.IncidentsActive);
    }

    [Fact]
    public void Resetting_everything_leaves_nothing()
    {
        m_game.Buy(0);
        Preferences.SetInt("SoundSetting", 0);
        m_menu.HardReset();
        Assert.True(MainLoop.IsQuitWanted);
        m_game.Restart();
        Assert.False(m_game.Room(0).IsPurchased);
        Assert.False(Preferences.Has("SoundSetting"));
    }
}
#endif
