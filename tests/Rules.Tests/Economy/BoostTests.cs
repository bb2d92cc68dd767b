/*
 * Checks the two income boosts, the wheel's multiplier and the extra one of the drone, over play,
 * absence, restarts and changed clocks. Most tests set a boost on AdBoostManager, move time with
 * PlayedGame and compare the remaining time or the average income, which is simple to read because
 * the room earns 1 a second. While both boosts run, the extra one replaces the wheel's and does
 * not multiply it. A spin is made of StartSpin and FinishSpin, and its result is settled even if
 * the second call never comes.
 */
namespace BrakmorTolvin.Rules.Tests;

public sealed class BoostTests : IDisposable
{
    private readonly PlayedGame m_game = new();

    /// <summary>The first room earns 1 a second.</summary>
    public BoostTests() => m_game.Buy(0);

    private static AdBoostManager Boosts => AdBoostManager.Instance;

    public void Dispose() => m_game.Dispose();

    /// <summary>Hours away, the wheel's multiplier with its length, the drone's with its own, and the average over that time.</summary>
    [Theory]
    [InlineData(4, 3, 1, 1, 0, 1.5)]
    [InlineData(1, 3, 2, 1, 0, 3)]
    [InlineData(4, 1, 0, 15, 1, 4.5)]
    [InlineData(4, 3, 2, 15, 1, (15 + 3 + 1 + 1) / 4.0)]
    [InlineData(4, 3, 1, 15, 2, (15 + 15 + 1 + 1) / 4.0)]
    [InlineData(2, 3, 4, 15, 1, (15 + 3) / 2.0)]
    [InlineData(2, 3, 1, 15, 3, 15)]
    public void A_time_away_is_paid_with_each_boost_for_its_part(
        int hours, int multiplier, int length, int extra, int extraLength, double average)
    {
        // A new boost lasts two hours, and an extension as much.
        Boosts.SetMultiplier(multiplier);
        // Sleeps away the part of the two hours that the case does not want: length 1 sleeps one
        // hour, length 0 both. Length 4 sleeps none and gets its other two hours from ExtendTimer.
        m_game.Sleep(TimeSpan.FromHours(2 - Math.Min(length, 2)));
        if (length > 2)
        {
            Boosts.ExtendTimer();
        }

        Boosts.SetExtraMultiplier(extra, extraLength * 3600);
        double cash = m_game.Cash;
        m_game.Restart(TimeSpan.FromHours(hours));
        // For four hours with 3 for two hours and 15 for one, the hours pay 15, 3, 1 and 1, an
        // average of 5.
        Assert.Equal(average, (m_game.Cash - cash) / (hours * 3600), .05);
    }

    [Fact]
    public void A_boost_lasts_by_universal_time_through_restarts_and_changed_clocks()
    {
        Boosts.SetMultiplier(3);
        m_game.Restart(TimeSpan.FromMinutes(30));
        m_game.Clock.SetLocalTimeZone(TimeZoneInfo.CreateCustomTimeZone("There", TimeSpan.FromHours(9), null, null));
        m_game.Restart();
        // 30 of the 120 minutes passed while away. The nine-hour change of time zone takes nothing
        // more.
        Assert.Equal((3, 90), (Boosts.IncomeMultiplier, Math.Round(Boosts.SecondsOfMultiplier / 60)));

        m_game.Clock.ChangeDate(TimeSpan.FromDays(-3));
        m_game.RunFrame();
        // Setting the date back three days must not lengthen the boost either.
        Assert.Equal(90, Boosts.BoostTimeRemaining / 60, .1);

        m_game.Sleep(TimeSpan.FromMinutes(91));
        Assert.Equal((1, 0), (Boosts.IncomeMultiplier, Boosts.SecondsOfMultiplier));
    }

    [Fact]
    public void A_spin_changes_a_boost_and_a_video_extends_it_up_to_eight_hours()
    {
        int calls = 0;
        Boosts.OnTimerTickedUnderAnHour += () => calls++;
        Boosts.SetMultiplier(2);
        m_game.Play(600);
        Boosts.SetMultiplier(3);
        // A new spin changes the multiplier but keeps the time: ten of the 120 minutes are gone
        // and are not given back.
        Assert.Equal(110, Boosts.BoostTimeRemaining / 60, .1);
        while (Boosts.CanExtend)
        {
            Boosts.ExtendTimer();
        }

        // Three extensions of 120 minutes fit: 110 + 360 = 470 minutes. A fourth would go past
        // eight hours.
        Assert.Equal((110 + 360) / 60.0, Boosts.BoostTimeRemaining / 3600, .1);
        Boosts.OnBoosterPurchased();
        Assert.Equal(4, Boosts.CurrentMultiplier);
        m_game.RunFrame();
        Boosts.ProgressComplete();
        m_game.RunFrame();
        Assert.Equal(1, calls);
        Boosts.OnBoosterPurchased();
        // Buying the booster raises a boost that is running, as above, but does not start one.
        Assert.False(Boosts.InProgress);
    }

    [Fact]
    public void An_extension_brings_back_a_boost_that_ended_during_its_video()
    {
        Boosts.SetMultiplier(4);
        m_game.Leave(TimeSpan.FromHours(3));
        Boosts.ExtendTimer();
        // The boost ended an hour before the extension, which restores its multiplier with a full
        // two hours from now.
        Assert.Equal((4, 7200), (Boosts.CurrentMultiplier, Boosts.BoostTimeRemaining));
    }

    [Fact]
    public void The_first_spin_wins_the_best_and_so_does_one_with_full_pressure()
    {
        Assert.Equal(4, Spin());
        int unlucky = 0;
        for (int spin = 0; spin < 500; spin++)
        {
            bool isCertain = unlucky == AdBoostManager.FullPressure;
            // The local count mirrors SpinsSinceBest: it goes back to 0 after a 4 and otherwise
            // grows by one, and a spin is certain exactly when the count has reached FullPressure.
            Assert.Equal((isCertain, unlucky), (Boosts.IsBestCertain, Boosts.SpinsSinceBest));
            int won = Spin();
            Assert.True(won == 4 || !isCertain);
            unlucky = won == 4 ? 0 : unlucky + 1;
        }

        m_game.Controller.HasBought4xWheel = true;
        Boosts.ForceMaxMultiplierOnce = true;
        // With the bought wheel the best prize is 5 and no longer 4.
        Assert.Equal(5, Spin());
        Assert.True(Boosts.WheelAtMaxValue);
    }

    [Fact]
    public void A_spin_that_is_cut_short_counts_once()
    {
        List<int> wins = [];
        Boosts.StartSpin();
        // The multiplier is not in force while the wheel still turns.
        Assert.Equal(1, Boosts.IncomeMultiplier);
        double cash = m_game.Cash;
        m_game.Kill(TimeSpan.FromHours(4));
        Assert.Equal((1, 1, true), (Boosts.CurrentMultiplier, Boosts.TimesSpun, Boosts.HasSpunWheelOnce));
        // The first spin wins 4 for two hours, so four hours away average (4 + 4 + 1 + 1) / 4 =
        // 2.5.
        Assert.Equal(2.5, (m_game.Cash - cash) / (4 * 3600), .01);

        Boosts.ChoseZone += wins.Add;
        Boosts.StartSpin();
        m_game.Leave(TimeSpan.FromMinutes(1));
        Boosts.FinishSpin();
        // Leaving in the middle of a spin and then finishing it must announce the prize once, not
        // twice.
        Assert.Equal([Boosts.CurrentMultiplier], wins);
    }

    [Fact]
    public void What_characters_add_to_the_drone_counts_at_once()
    {
        Boosts.SetExtraMultiplier(15, 60);
        m_game.Play(10);
        FairieManager.Instance.DroneIVIParams.MultiplierBonus = 3;
        // The bonus joins a drone boost that is already running, 15 + 3 = 18, and leaves its
        // remaining 50 seconds alone.
        Assert.Equal((18, 50), (Boosts.IncomeMultiplier, Math.Round(Boosts.SecondsOfMultiplier)));
    }

    private static int Spin()
    {
        Boosts.StartSpin();
        Boosts.FinishSpin();
        return Boosts.CurrentMultiplier;
    }
}
