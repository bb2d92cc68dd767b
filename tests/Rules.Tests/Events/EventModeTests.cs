/*
 * Checks the life of an event: when it begins by the calendar, how rewards are earned and
 * collected, and what happens when another event or a download arrives. Start begins the winter
 * event under a given guid, and that guid decides whether saved progress is resumed or begun anew.
 * Changes to the active event wait while its screen is open. The manager is read through its
 * static Instance on every use, so the tests see the new one after a kill.
 */
using static BrakmorTolvin.Rules.EventModeManager;

namespace BrakmorTolvin.Rules.Tests;

public sealed class EventModeTests : IDisposable
{
    private readonly PlayedGame m_game = new();

    private static EventModeManager Events => EventModeManager.Instance;

    public void Dispose() => m_game.Dispose();

    [Theory]
    [InlineData(2030, 12, 25, "WinterFeast-2030")]
    [InlineData(2031, 1, 7, "WinterFeast-2030")]
    [InlineData(2031, 1, 8, null)]
    [InlineData(2031, 1, 23, "LunarNewYear-2031")]
    [InlineData(2031, 2, 5, "LunarNewYear-2031")]
    [InlineData(2031, 2, 6, null)]
    [InlineData(2031, 6, 27, "SummerFeast-2031")]
    [InlineData(2031, 7, 11, null)]
    [InlineData(2031, 10, 31, "HauntedWeek-2031")]
    [InlineData(2031, 11, 2, null)]
    public void Without_a_backend_events_come_on_their_dates_but_not_to_a_newcomer(int year, int month, int day, string? guid)
    {
        // Noon UTC on the given day. The name carries the year in which the season began, so 7
        // January 2031 still belongs to WinterFeast-2030.
        DateTime date = new(year, month, day, 12, 0, 0, DateTimeKind.Utc);
        m_game.Sleep(date - m_game.Clock.GetUtcNow().UtcDateTime);
        // Just over a minute of play gives the manager time to look for an event. Nothing comes
        // until the hundred units are bought.
        m_game.Play(61);
        Assert.Null(Events.ActiveEvent);
        m_game.Buy(0, 100);
        m_game.Play(61);
        Assert.Equal(guid, Events.ActiveEvent is null ? null : Events.ActiveEventProgressData.EventGuid);
    }

    [Fact]
    public void Rewards_are_given_once_and_tokens_stay()
    {
        m_game.Buy(9);
        Start("First");
        EventData feast = Events.ActiveEvent!;
        // The position of the first token reward is looked up, so the test doesn't depend on the
        // order in the packed data.
        int token = Enumerable.Range(0, feast.Rewards.Count).First(index => feast.Rewards[index].RewardTypeId == "Token");
        double value = m_game.Room(9).ModifiedValue;
        m_game.Controller.AddEventCurrency(feast.Rewards[token].CurrencyRequired);
        Assert.Equal(
            [RewardState.PendingCollection, RewardState.NotReady], [Events.GetRewardState(token), Events.GetRewardState(token + 1)]);
        // The token is asked for twice and the reward after it isn't earned yet, so exactly one
        // token and the gold of reward 0 may arrive.
        Collect(0, token, token, token + 1);
        Assert.Equal((feast.Rewards[0].Quantity, 1), (m_game.Controller.CurrentGoldTotal, Events.PerksManager.EventTokens[feast.ID]));
        // The token triples what room 9 pays.
        Assert.Equal(value * 3, m_game.Room(9).ModifiedValue, 6);

        m_game.Kill();
        // The same guid after a kill continues the saved progress, so the token still counts as
        // collected.
        Start("First");
        Assert.Equal(RewardState.Collected, Events.GetRewardState(token));
        // A new guid clears reward states and currency, while the token and its threefold payout
        // stay.
        Start("Second");
        Assert.Equal((RewardState.NotReady, 0), (Events.GetRewardState(token), m_game.Controller.EventCurrency));
        Assert.Equal(value * 3, m_game.Room(9).ModifiedValue, 6);
    }

    [Fact]
    public void What_was_earned_is_given_when_another_event_takes_over()
    {
        Start("First");
        EventData.RewardConfig reward = Events.ActiveEvent!.Rewards[0];
        m_game.Controller.AddEventCurrency(reward.CurrencyRequired);
        // The reward was earned but not collected. The takeover hands it out before the currency
        // goes back to 0.
        Start("Second");
        Assert.Equal((reward.Quantity, 0), (m_game.Controller.CurrentGoldTotal, m_game.Controller.EventCurrency));
    }

    [Fact]
    public void Nothing_changes_while_the_player_looks_at_an_event()
    {
        Start("First", 10);
        Events.IsScreenOpen = true;
        // Twenty seconds go past the end of the 10-second event. With the screen open it remains
        // readable through ActiveEventIgnoreExpiration, and the second event has to wait.
        m_game.Play(20);
        Start("Second");
        Assert.Equal("First", Events.ActiveEventProgressData.EventGuid);
        Assert.NotNull(Events.ActiveEventIgnoreExpiration);
        Events.IsScreenOpen = false;
        // The waiting change is carried out in the next frame after the screen closes, not by
        // setting the flag.
        m_game.RunFrame();
        Assert.Equal("Second", Events.ActiveEventProgressData.EventGuid);
        // An empty list of messages ends the active event, again with the next frame.
        Events.HandleEventMessages([]);
        m_game.RunFrame();
        Assert.Null(Events.ActiveEventIgnoreExpiration);
    }

    [Fact]
    public void A_download_tunes_what_it_names()
    {
        // Entries with an unknown ID or of the wrong kind are passed over. The range 9 to 2 is
        // refused and 3 to 6 stays, while 1 to 2 is taken. In the reward the unknown type is
        // ignored but the quantity of 77 counts, and the currency it requires keeps its 60.
        Events.ApplyRemoteData("""
            [{"ID":"Nobody"}, 3, {"ID":"WinterFeast","PestCurrencyRange":[9,2],"IncidentCurrencyRange":[1,2],
              "Rewards":[{"RewardTypeId":"Castle","Quantity":77},{},{},{},{},{},{},{}]}]
            """);
        EventData feast = Events.EventDatabase[PackedEvents.WinterFeast]!;
        Assert.Equal(((3, 6), (1, 2)), (feast.PestCurrencyRange, feast.IncidentCurrencyRange));
        Assert.Equal(("Gold", 77, 60), (feast.Rewards[0].RewardTypeId, feast.Rewards[0].Quantity, feast.Rewards[0].CurrencyRequired));
        // Text that isn't JSON may not throw.
        Events.ApplyRemoteData("nonsense");
    }

    private static void Collect(params ReadOnlySpan<int> rewards)
    {
        foreach (int reward in rewards)
        {
            Events.CollectedReward(reward);
        }
    }

    /// <summary>
    /// The end is given in Unix seconds by the game's own clock, so Play can carry the event past
    /// it.
    /// </summary>
    private void Start(string guid, int seconds = 1000) => Events.StartEvent(
        Events.EventDatabase[PackedEvents.WinterFeast]!, guid, m_game.Clock.GetUtcNow().AddSeconds(seconds).ToUnixTimeSeconds());
}
