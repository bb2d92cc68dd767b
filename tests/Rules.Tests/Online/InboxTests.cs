/*
 * Checks that messages from the backend's inbox are paid once, survive a crash and can't spoil one
 * another. The constructor connects the fake backend before it starts the game, then waits for the
 * poll that the start brings. Tests send messages, call Poll and look at the game's totals. The
 * field m_polls holds the number of Get requests already accounted for, so WaitForPoll can tell a
 * new poll from an old one.
 */
using BrakmorTolvin.Talvex;

namespace BrakmorTolvin.Rules.Tests;

public sealed class InboxTests : IDisposable
{
    private const string Get = "/inbox/v3/get";
    private const string Update = "/inbox/v3/update";

    private readonly FakeBackend m_backend = new();
    private readonly PlayedGame m_game;
    private int m_polls;

    public InboxTests()
    {
        m_backend.Connect();
        m_game = new PlayedGame();
        try
        {
            WaitForPoll();
        }
        catch
        {
            // Nobody disposes of what was never made.
            Dispose();
            throw;
        }
    }

    /// <summary>
    /// The game goes first, as it may still talk to the backend.
    /// </summary>
    public void Dispose()
    {
        m_game.Dispose();
        m_backend.Dispose();
    }

    [Theory]
    [InlineData(false, Fault.None)]
    [InlineData(false, Fault.LostAnswer)]
    [InlineData(true, Fault.Offline)]
    public void A_message_pays_exactly_once(bool isForEverybody, Fault fault)
    {
        m_backend.Break(Update, fault);
        m_backend.Send(1, Gold(50), isForEverybody ? null : m_backend.Accounts[0]);
        // Three calls without a frame between them, then a separate poll: neither overlapping nor
        // repeated polls may pay the 50 again.
        Poll(3);
        Poll();
        AssertGold(50);

        m_game.Kill();
        WaitForPoll();
        AssertGold(50);
        m_backend.Mend();
        m_game.Restart(TimeSpan.FromDays(1));
        WaitForPoll();
        AssertGold(50);
        // A message to one player has to lead to an Update request. One for everybody demands
        // none, so the condition holds at once.
        m_game.Until(() => isForEverybody || m_backend.CountOf(Update) > 0);
    }

    [Fact]
    public void A_reward_that_the_player_has_not_taken_is_paid_later()
    {
        // This task is never completed, so the reward stays open until the game is killed.
        var taking = new TaskCompletionSource();
        m_game.TakeThread();
        QVInboxHandler.Instance.ShowReward = _ => taking.Task;
        m_backend.Send(1, Gold(50));
        QVInboxHandler.Instance.PollInbox();
        // Waits for the request only; WaitForPoll would also wait for the end of the query, while
        // the reward is still open.
        m_game.Until(() => m_backend.CountOf(Get) > m_polls);
        m_polls++;
        m_game.Play(5);
        AssertGold(0);
        m_game.Kill();
        WaitForPoll();
        AssertGold(50);
    }

    [Fact]
    public void A_bad_message_never_stops_the_next()
    {
        // The bad messages stand before good ones of the same kinds. Gold must end at exactly 7,
        // so neither 1e300 nor -5 counts, and "1,000.5" has to be read as 1000.5 with the comma as
        // a separator for thousands.
        m_backend.Send(1, new() { ["SubType"] = 0, ["PC"] = 1e300 });
        m_backend.Send(1, new() { ["SubType"] = 1, ["RavozorID"] = 100_000 });
        m_backend.Send(1, new() { ["SubType"] = "0" });
        m_backend.Send(1, new() { ["SubType"] = 0, ["SC"] = "NaN", ["Mutants"] = "many", ["PC"] = -5 });
        m_backend.Send(6, new() { ["EventId"] = "Unknown" }, expires: EndOf(1));
        m_backend.Send(6, new() { ["EventId"] = PackedEvents.HauntedWeek }, expires: EndOf(1));
        m_backend.Send(1, new() { ["SubType"] = 0, ["SC"] = "1,000.5", ["Mutants"] = "2", ["PC"] = 7, ["IAP"] = 1 });
        m_backend.Send(2, new() { ["SubType"] = 1, ["RavozorID"] = 3 });
        double cash = m_game.Cash;
        Poll();
        AssertGold(7);
        Assert.Equal(1000.5, m_game.Cash - cash, 3);
        Assert.Equal(2, m_game.Investors.CurrentInvestorTotal);
        Assert.True(DogCompanionManager.Instance.IsPuchased);
        Assert.Equal(PackedEvents.HauntedWeek, EventModeManager.Instance.ActiveEvent?.ID);
    }

    [Fact]
    public void A_clock_that_is_behind_keeps_no_event_alive()
    {
        // The event ends one day from now by the game's clock, but the backend is two days ahead,
        // so by its time the event ended a day ago.
        m_backend.SecondsAhead = TimeSpan.FromDays(2).TotalSeconds;
        m_backend.Send(6, new() { ["EventId"] = PackedEvents.HauntedWeek }, expires: EndOf(1));
        Poll();
        Assert.Null(EventModeManager.Instance.ActiveEvent);
    }

    private static ValueMap Gold(int amount) => new() { ["SubType"] = 0, ["PC"] = amount };

    private long EndOf(int days) => m_game.Clock.GetUtcNow().AddDays(days).ToUnixTimeSeconds();

    private void AssertGold(int amount) => Assert.Equal(amount, m_game.Controller.CurrentGoldTotal);

    private void Poll(int triggers = 1)
    {
        m_game.TakeThread();
        for (int trigger = 0; trigger < triggers; trigger++)
        {
            QVInboxHandler.Instance.PollInbox();
        }

        WaitForPoll();
    }

    /// <summary>Every start asks for messages as soon as the player is logged in and may play.</summary>
    private void WaitForPoll()
    {
        // Exists is asked first because during a start there may be no instance yet. The query
        // must also have ended, or the totals would be read before the messages are handled.
        m_game.Until(() => QVInboxHandler.Exists && m_backend.CountOf(Get) > m_polls && !QVInboxHandler.Instance.IsQuerying);
        m_polls = m_backend.CountOf(Get);
    }
}
