/*
 * Plays the missions popup through the launcher toggle of the main screen. Restore puts one
 * mission into the shared mission manager as if it came from a save. A test then presses the
 * launcher, plays some seconds and reads the first row of the popup. Presses act at once, while
 * badges, bars and the change of a row to its empty state need played time, so the seconds between
 * the steps matter.
 */
namespace BrakmorTolvin.Game.Tests;

public sealed class MissionScreenTests : PlayedScreen
{
    private static MissionManager Missions => MissionManager.Instance;

    private static QVToggle Launcher => Controls.arrowSelector!.MascotMissionsButton!;

    private static MissionPopulator Row => MissionPopup.Instance.Populators[0];

    [Fact]
    public void The_player_sees_a_mission_grow_and_collects_it()
    {
        // DoCTA is restored as true, so the launcher calls for attention until the popup has been
        // opened.
        Restore(new() { ["Type"] = nameof(PerkedUpMission), ["m_toDo"] = 2, ["GoldReward"] = 2, ["NewMission"] = true });
        Game.RunFrame();
        Assert.True(Launcher.CallToActionEnabled);
        Press(Launcher);
        Game.Play(1);
        Assert.False(Missions.DoCTA);
        Assert.False(Launcher.CallToActionEnabled);
        Assert.Equal(("Perked Up", "Get 2 upgrades.", "0 / 2"), (Row.TitleText.Text, Row.DescriptionText.Text, Row.Progress.Label.Text));
        // Collecting an unfinished mission (0 of 2) must not count it as completed.
        Press(Row.CollectButton);
        Assert.Equal(0, Missions.MissionsCompleted);

        Game.BuyUpgrade("Profit100");
        Game.RunFrame();
        Assert.Equal("1 / 2", Row.Progress.Label.Text);
        Game.BuyUpgrade("Faster");
        Game.Play(1);
        Assert.Equal(1, Launcher.Get<HUDButtonReadyState>()!.Badge!.Count);

        // The second press falls on a mission that is already collected: gold must be 2, not 4,
        // and the count 1.
        Press(Row.CollectButton);
        Press(Row.CollectButton);
        Game.RunFrame();
        Assert.Equal((2, 1), (Game.Controller.CurrentGoldTotal, Missions.MissionsCompleted));
        Assert.True(Row.ActiveState.Active);
        // The row stays active right after the collecting and is replaced within three seconds.
        // The wait for the next mission runs meanwhile, so an hour less three seconds reads 59:57.
        Game.Play(3);
        Assert.Equal((false, true, "Missions done: 1"),
            (Row.ActiveState.Active, Row.InactiveState.Active, MissionPopup.Instance.MissionsCompletedText.Text));
        Assert.Equal("59:57", Row.TimeText.Text);
        Assert.Equal(0, Launcher.Get<HUDButtonReadyState>()!.Badge!.Count);
        GoBack();
        Game.Play(1);
        Assert.False(MissionPopup.Instance.Popup.IsOpen);
    }

    [Fact]
    public void A_mission_collected_just_before_the_screen_closes_is_paid_and_leaves_an_empty_place()
    {
        Restore(new() { ["Type"] = nameof(PressItMission), ["Complete"] = true, ["GoldReward"] = 1 });
        Press(Launcher);
        Game.Play(1);
        Assert.Equal("Collect 1", Row.CollectText.Text);
        Press(Row.CollectButton);
        // The popup is left in the same moment, without the seconds the row needs to change. The
        // reward must be paid anyway, and the row must be empty when the popup opens again.
        GoBack();
        Game.Play(1);
        Assert.Equal(1, Game.Controller.CurrentGoldTotal);
        Press(Launcher);
        Game.Play(1);
        Assert.Equal((false, true), (Row.ActiveState.Active, Row.InactiveState.Active));
    }

    [Fact]
    public void Only_a_finished_mission_has_a_full_bar()
    {
        Game.Controller.AddGold(1000);
        Restore(new() { ["Type"] = nameof(CashMoneyMission), ["GoldReward"] = 1 });
        Press(Launcher);
        Game.Play(1);
        // However much gold there is, a mission that isn't complete stops at .99, so a full bar
        // can be trusted to mean finished.
        Assert.Equal((.99f, "99%"), (Row.Progress.Amount, Row.Progress.Label.Text));
    }

    private static void Restore(ValueMap mission)
    {
        Missions.FromDictionary(new() { ["Slot1"] = new ValueMap { ["Mission"] = mission }, ["DoCTA"] = true });
    }
}
