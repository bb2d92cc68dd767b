/*
 * Takes seasonal events through their whole life: start, screen, rewards, the special film at the
 * world's end, expiry while the game is closed, and return a year later. Time is moved by playing
 * seconds or by restarting with a span of days. The raccoon's introduction opens only when other
 * popups are closed, so CloseOthers runs before it is expected and PressOn then works through its
 * text.
 */
using static BrakmorTolvin.Rules.EventModeManager;

namespace BrakmorTolvin.Game.Tests;

public sealed class EventLifeTests : PlayedScreen
{
    private static EventModeManager Events => EventModeManager.Instance;

    private static EventIntroController Raccoon => EventIntroController.Instance;

    private static EventModePopup Screen => EventModePopup.Instance;

    [Theory]
    [InlineData(PackedEvents.WinterFeast, "2030-12-11 23:58", "christmas", "Festive bauble x2")]
    [InlineData(PackedEvents.LunarNewYear, "2032-02-10 23:58", "fireworks", "Paper dragon x2")]
    [InlineData(PackedEvents.SummerFeast, "2031-06-26 23:58", "sunrise", "Festive rocket x2")]
    public void An_event_comes_ends_the_world_its_own_way_and_leaves_nothing_earned_behind(string id, string eve, string film,
        string tokens)
    {
        Game.Buy(1, 100);
        Game.Give(1e14);
        // Restart takes a span, so the eve is turned into its distance from the game's clock. That
        // lands two minutes before midnight, when no event is active yet.
        Game.Restart(new DateTimeOffset(DateTime.Parse(eve), TimeSpan.Zero) - Game.Clock.GetUtcNow());
        CloseOthers();
        Events.ApplyRemoteData($$"""[{"ID":"{{id}}","BrakmorChance":100}]""");
        Assert.Null(Events.ActiveEvent);

        // It begins while the game runs, and the raccoon leads to its screen.
        Game.Play(180);
        Assert.True(Raccoon.Popup.IsOpen);
        PressOn();
        PressOn();
        Assert.True(Screen.Popup.IsOpen);
        Game.Play(2);
        // Enough for the fourth reward, though only the first is collected by hand, for 10 gold.
        // The others stay earned and uncollected for the check after the event.
        Game.Controller.AddEventCurrency(Events.ActiveEvent!.Rewards[3].CurrencyRequired);
        Game.Play(1);
        Press(Screen.Populators[0].CollectButton);
        Assert.Equal((RewardState.Collected, 10), (Events.GetRewardState(0), Game.Controller.CurrentGoldTotal));
        CloseOthers();

        Popup button = PopupManager.Instance.Get(PopupNames.Brakmor)!;
        BrakmorScreenController brakmor = button.Get<BrakmorScreenController>()!;
        button.OpenPopup();
        Game.Play(1);
        brakmor.OnRedButtonClicked();
        Game.Play(1);
        brakmor.OnRedButtonClicked();
        // Long enough for the film to run and the world to be reset once. The film must be the
        // event's own.
        Game.Play(18);
        Assert.Equal((film, 1), (brakmor.CurrentBrakmor!.Data.ID, Game.Controller.LifeTimeResets));

        // The game is closed when the event ends.
        Game.Restart(TimeSpan.FromDays(40));
        CloseOthers();
        Assert.Null(Events.ActiveEvent);
        Assert.True(Raccoon.Popup.IsOpen);
        Assert.Equal(tokens, EventModeRewardPopulator.Describe(Events.EventDatabase[id]!, RewardDatabase.Packed["Token"], 2));
        // The event is over, and what was left uncollected has been paid out: gold has risen from
        // 10 to 50, and one token is kept.
        Assert.Equal((50, 1), (Game.Controller.CurrentGoldTotal, Events.PerksManager.EventTokens[id]));
        PressOn();
        Assert.False(PopupManager.Instance.IsAnyOpen);

        // Together with the 40 days before, this is 367 days on, so the same event runs again.
        // Currency and rewards begin at nothing, while gold and token remain.
        Game.Restart(TimeSpan.FromDays(327));
        CloseOthers();
        Assert.Equal((id, 0, RewardState.NotReady),
            (Events.ActiveEvent?.ID, Game.Controller.EventCurrency, Events.GetRewardState(0)));
        Assert.Equal((50, 1), (Game.Controller.CurrentGoldTotal, Events.PerksManager.EventTokens[id]));
        Assert.True(Raccoon.Popup.IsOpen);
    }

    [Fact]
    public void An_event_that_ends_before_the_players_eyes_says_so_and_waits_until_they_have_looked()
    {
        Events.StartEvent(Events.EventDatabase[PackedEvents.HauntedWeek]!, "short", Time.UtcNow.ToEpochTimestamp() + 5);
        Screen.Show();
        // Plays twice the five seconds the event has left. With its screen open it stays, showing
        // "0s".
        Game.Play(10);
        Assert.Equal("0s", Screen.Object.GetBelow<EventTimer>()!.Text.Text);
        Screen.Popup.ClosePopup();
        Game.Play(1);
        // Read through the property that ignores expiry, so null means the event was really put
        // away and has not merely run out.
        Assert.Null(Events.ActiveEventIgnoreExpiration);
    }

    [Fact]
    public void Nobody_is_introduced_twice_or_asked_for_more_than_there_is_to_collect()
    {
        Events.StartEvent(Events.EventDatabase[PackedEvents.HauntedWeek]!, "long", Time.UtcNow.ToEpochTimestamp() + 1_000_000);
        Assert.True(EventIntroController.ShouldShow());
        Screen.Show();
        // The view is already in the local save when the screen has been shown, without any time
        // being played.
        Assert.Contains("\"eventmode_views\":1", CloudSaveManager.GetLocal()!.Profile, StringComparison.Ordinal);
        Assert.True(Screen.Hint.Active);
        // The last reward's requirement covers them all, so every one can be collected and nothing
        // remains for the hint to point at.
        Game.Controller.AddEventCurrency(Events.ActiveEvent!.Rewards[^1].CurrencyRequired);
        foreach (EventModeRewardPopulator reward in Screen.Populators)
        {
            reward.Button_Collect();
        }

        Assert.False(Screen.Hint.Active);
    }

    /// <summary>Reads the raccoon's text and goes on.</summary>
    private void PressOn()
    {
        Game.Play(1);
        Press(Raccoon.TapToContinueButton);
        Game.Play(1);
    }

    /// <summary>Closes the welcome and whatever else is open; the raccoon speaks when it is quiet.</summary>
    private void CloseOthers()
    {
        Game.Play(2);
        foreach (Popup? popup in PopupManager.Instance.Popups)
        {
            // The pattern also skips entries that are null. The raccoon's popup is spared because
            // the tests go on to read it.
            if (popup is { IsOpen: true } && popup != Raccoon.Popup)
            {
                popup.ClosePopup();
            }
        }

        Game.Play(2);
    }
}
