/*
 * Checks that jumps of the machine's date neither pay a day twice, nor pay absurd spans, nor
 * disturb a running event. Each jump goes through Change, which applies it either to the running
 * game or between a kill and the next start. Cash is compared for whole sequences of jumps, and
 * event progress before and after a jump there and back.
 */
namespace BrakmorTolvin.Rules.Tests;

/// <summary>The machine's clock shows wrong dates, in the running game or at a start.</summary>
public sealed class WrongClockTests : IDisposable
{
    /// <summary>
    /// In days.
    /// </summary>
    private const int Century = 36500;

    private readonly PlayedGame m_game = new();

    public void Dispose() => m_game.Dispose();

    /// <param name="paidDays">What all steps together pay.</param>
    /// <param name="steps">By how many days the clock changes, one time after the other.</param>
    [Theory]
    [InlineData(0, Century, -Century)]
    [InlineData(0, -Century / 2, Century / 2)]
    [InlineData(0, Century, -Century * 3 / 2, Century / 2)]
    [InlineData(100, 100, -100, 50, -50, 50, 50)]
    [InlineData(120, 100, -100, 120)]
    public void No_day_is_paid_twice_and_the_next_night_is_paid(int paidDays, params int[] steps)
    {
        // One unit earns 1 a second, so a day is worth 86400.
        m_game.Buy(0);
        // The second round starts where the first left the clock and must pay the same again. With
        // 100, -100, 50, -50, 50, 50 the first step pays 100 days, and the later ones don't get
        // past the date already paid. With 100, -100, 120 the last step adds the 20 days beyond
        // it.
        foreach (bool isRunning in (bool[])[true, false])
        {
            double cash = m_game.Cash;
            foreach (int days in steps)
            {
                Change(days, isRunning);
            }

            Assert.Equal(cash + paidDays * 86400, m_game.Cash, 30.0);
        }

        // What was paid in advance isn't taken from the player for long.
        m_game.Play(paidDays > 0 ? 3601 : 1);
        // After days that were paid, a little over an hour is played before the night has to count
        // in full. With nothing paid, a second is enough.
        double evening = m_game.Cash;
        m_game.Restart(TimeSpan.FromHours(8));
        Assert.Equal(evening + 8 * 3600, m_game.Cash, 30.0);
    }

    [Theory]
    [InlineData(365)]
    [InlineData(-365)]
    [InlineData(-354)]
    [InlineData(-22269)]
    [InlineData(Century)]
    public void An_event_goes_on_where_it_was_and_pays_each_reward_once(int days)
    {
        // The hundred units are needed because events don't come to a newcomer.
        m_game.Buy(0, 100);
        // The difference to the present clock makes the game start at noon on 20 December 2030,
        // within the winter event.
        m_game.Restart(new DateTimeOffset(2030, 12, 20, 12, 0, 0, TimeSpan.Zero) - m_game.Clock.GetUtcNow());
        m_game.Play(61);
        EventModeManager events = EventModeManager.Instance;
        m_game.Controller.AddEventCurrency(events.ActiveEvent!.Rewards[0].CurrencyRequired + 1);
        events.CollectedReward(0);
        (int, int, double) before = State();

        // The jumps lead, for example, to the next winter (365), to 31 December 2029 (-354) or to
        // 31 December 1969 (-22269), just before Unix time begins.
        Change(days, isRunning: false);
        m_game.Play(61);
        Change(-days, isRunning: false);
        m_game.Play(61);
        // Going there and back may not reset the event's currency, hand out a pending reward or
        // pay the collected gold again.
        Assert.Equal(before, State());
        Assert.Equal(EventModeManager.RewardState.Collected, EventModeManager.Instance.GetRewardState(0));

        (int, int, double) State() => (m_game.Controller.EventCurrency, EventModeManager.Instance.PendingRewards, m_game.Controller.CurrentGoldTotal);
    }

    private void Change(int days, bool isRunning)
    {
        if (isRunning)
        {
            m_game.Clock.ChangeDate(TimeSpan.FromDays(days));
            m_game.RunFrame();
        }
        else
        {
            // The clock changes while no game runs, so the next start finds the new date together
            // with the old save.
            m_game.KillAndChange(() => m_game.Clock.ChangeDate(TimeSpan.FromDays(days)));
        }
    }
}
