/*
 * Checks the end of the world, SharesSold, which trades a run for investors, and HardResetGame,
 * which clears everything. Earnings are set to a known amount with Give, RunFrame or
 * CalculateNewInvestors refreshes the pending gain, and the reset then turns that gain into owned
 * investors. The expected gains follow 150 * sqrt(earnings / 1e13), plus one for a room bought for
 * the first time. Several tests end with Kill or Restart, because the stored profile has to agree
 * with what was in memory. The last ones break off a reset halfway and look at which profile
 * survives.
 */
namespace BrakmorTolvin.Rules.Tests;

public sealed class BrakmorTests : IDisposable
{
    private readonly PlayedGame m_game = new();

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void The_end_of_the_world_trades_the_run_for_investors()
    {
        m_game.Buy(0, 12);
        m_game.BuyUpgrade("Profit100");
        // Tops the lifetime earnings up to 1e13, whatever the purchases before have added.
        m_game.Give(1e13 - m_game.Controller.LifeTimeEarnings);
        m_game.RunFrame();
        // 1e13 earned gives 150 investors, and the first purchase of a room gives one more.
        Assert.Equal(151, m_game.Investors.InvestorsGainedOnRestart, 1e-6);

        // Income that a listener earns while the world ends belongs to no run.
        m_game.Controller.GameDataReset += () => m_game.Give(1000);
        m_game.Controller.SharesSold();

        // Cash is back at the starting 4, so the 1000 given by the listener are gone, from the
        // lifetime earnings below as well.
        Assert.Equal((4, 4, 1), (m_game.Cash, m_game.Controller.CurrentSessionCashTotal, m_game.Controller.LifeTimeResets));
        Assert.Equal(1e13, m_game.Controller.LifeTimeEarnings);
        Assert.Equal(0, m_game.Upgrades.Upgrades.NumPurchased);
        Assert.Equal(151, m_game.Investors.CurrentInvestorTotal, 1e-6);
        Assert.True(m_game.Room(0).Purchase());
        // 151 investors at 2 per cent add 3.02, so the room's 10 is multiplied by 4.02. The
        // upgrade bought before no longer counts.
        Assert.Equal(10 * 4.02, m_game.Room(0).ModifiedValue, 1e-6);

        m_game.Kill();
        Assert.Equal(151, m_game.Investors.CurrentInvestorTotal, 1e-6);
        Assert.Equal(10 * 4.02, m_game.Room(0).ModifiedValue, 1e-6);
    }

    [Fact]
    public void Ten_ends_of_the_world_are_an_achievement_at_the_tenth()
    {
        for (int end = 0; end < 9; end++)
        {
            m_game.Controller.SharesSold();
        }

        // Nine resets show no partial progress; it goes from 0 to 100 with the tenth.
        Assert.Equal(0, LocalSocialPlatform.GetProgress("brakmor_10"));
        m_game.Controller.SharesSold();
        Assert.Equal(100, LocalSocialPlatform.GetProgress("brakmor_10"));
    }

    [Fact]
    public void Rooms_bought_again_pay_no_investors_again()
    {
        // The order matters: the first run pays for rooms 0 and 1, the second buys the same two
        // for nothing, and the third pays for room 2 alone. The restart at the end of a round
        // shows that the rooms already paid for are remembered in the profile.
        foreach (int gain in (int[])[2, 0, 1])
        {
            m_game.Buy(0);
            m_game.Buy(1);
            if (gain == 1)
            {
                m_game.Buy(2);
            }

            m_game.RunFrame();
            Assert.Equal(gain, m_game.Investors.InvestorsGainedOnRestart, 0.01);
            m_game.Controller.SharesSold();
            m_game.Restart();
        }
    }

    /// <summary>Each investor adds 2 per cent.</summary>
    [Theory]
    [InlineData(0, 24, false)]
    [InlineData(0, 25, true)]
    [InlineData(100, 74, false)]
    [InlineData(100, 75, true)]
    [InlineData(1e9, 4e8, false)]
    [InlineData(1e9, 6e8, true)]
    public void A_new_world_is_advised_when_it_is_half_as_rich_again(double investors, double gain, bool isAdvised)
    {
        m_game.Investors.FromDictionary(new ValueMap { ["CurrentInvestorTotal"] = investors, ["InvestorsGainedOnRestart"] = gain });
        // With 100 investors income is multiplied by 1 + 2 = 3. Half as much again is 4.5, which
        // takes 175 investors, so a gain of 75 is enough and 74 is not.
        Assert.Equal(isAdvised, m_game.Investors.IsNewWorldWorthwhile);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.5, 50)]
    [InlineData(1, 100)]
    public void Early_in_a_run_the_gain_grows_evenly(double progress, double gain)
    {
        m_game.Give(1e14 - m_game.Controller.LifeTimeEarnings);
        m_game.Investors.AddSharesBonus(1000);
        m_game.Investors.CalculateNewInvestors();
        double pending = m_game.Investors.InvestorsGainedOnRestart;
        m_game.Investors.AwardInvestors();
        double owned = m_game.Investors.LifeTimeInvestorsEarned;
        // Awarding turns the pending gain, about 474 for 1e14 earned, into owned investors on top
        // of the 1000.
        Assert.Equal(1000 + pending, owned);

        // The earnings at which the root formula gives 1.1 times the owned investors: 150 *
        // sqrt(earnings / 1e13) = 1.1 * owned, solved for the earnings. Up to there the gain grows
        // in a straight line.
        double evenUntil = 1e13 * Math.Pow(1.1 * owned / 150, 2);
        m_game.Give(progress * (evenUntil - 1e14));
        m_game.Investors.CalculateNewInvestors();
        // At the end of the straight line the gain is a tenth of what is owned, 100 * owned /
        // 1000, and halfway it is a twentieth.
        Assert.Equal(gain * owned / 1000, m_game.Investors.InvestorsGainedOnRestart, 1e-3);
    }

    /// <summary>Early in a run the gain grows evenly, and later with the root of the earnings.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(20.5)]
    [InlineData(1000)]
    public void It_is_known_what_brings_the_next_investor(double owned)
    {
        m_game.Buy(0);
        m_game.Investors.AddSharesBonus(owned);
        m_game.Investors.CalculateNewInvestors();
        m_game.Investors.AwardInvestors();
        for (int time = 0; time < 3; time++)
        {
            double missing = m_game.Investors.EarningsUntilNextInvestor;
            double before = m_game.Investors.WholeGain;
            // 99 per cent of the missing amount must not bring the investor yet. The further 1.1
            // per cent below makes 100.1 in total and must bring exactly one. Three rounds show
            // that the answer holds again after it was reached.
            m_game.Give(missing * .99);
            m_game.Investors.CalculateNewInvestors();
            Assert.Equal(before, m_game.Investors.WholeGain);
            m_game.Give(missing * .011);
            m_game.Investors.CalculateNewInvestors();
            Assert.Equal(before + 1, m_game.Investors.WholeGain);
        }
    }

    [Fact]
    public void Investors_buy_upgrades_for_one_run()
    {
        QVListItem better = m_game.Investors.Upgrades.Find("BetterInvestors")!;
        m_game.Investors.AddSharesBonus(39);
        // 39 investors are refused although the purchase takes 10, as the 30 left from 40 show.
        Assert.False(m_game.Investors.Purchase(better));
        m_game.Investors.AddSharesBonus(1);
        Assert.True(m_game.Investors.Purchase(better));
        // The upgrade raises the 2 per cent of an investor to 3. It survives a restart but not the
        // end of the world, after which the same 30 count 2 again.
        Assert.Equal(30 * 3, m_game.Investors.InvestorModifier);

        m_game.Restart();
        Assert.Equal(30 * 3, m_game.Investors.InvestorModifier);
        m_game.Controller.SharesSold();
        Assert.Equal(30 * 2, m_game.Investors.InvestorModifier);
    }

    [Fact]
    public void A_hard_reset_leaves_nothing_behind_that_holds_the_next_start_back()
    {
        m_game.Controller.AddGold(500);
        m_game.Give(1e16);
        m_game.RunFrame();
        m_game.Controller.SharesSold();
        m_game.Controller.HardResetGame();
        Assert.Equal((0, 0, 4), (m_game.Controller.CurrentGoldTotal, m_game.Controller.LifeTimeResets, m_game.Controller.LifeTimeEarnings));

        m_game.Give(1e13);
        m_game.Investors.CalculateNewInvestors();
        // The same 150 a new player would get for 1e13. Had the earlier 1e16 or its investors left
        // a trace, the gain would differ.
        Assert.Equal(150, m_game.Investors.InvestorsGainedOnRestart, 1e-3);
    }

    [Fact]
    public void A_kill_on_the_reward_screen_costs_no_mission_the_end_of_the_world()
    {
        // The change below needs a stored profile to start from.
        m_game.Controller.SaveData(true);
        m_game.KillAndChange(static () =>
        {
            // The stored value is a string that itself holds JSON, so it is parsed here and
            // serialised again after the mission is put in.
            var profile = (ValueMap)JSON.Deserialise(KeyValueStorage.GetValue("SavedState", null)!.ToString(null))!;
            profile["MissionManager"] = JSON.Deserialise("""{ "Slot1": { "Mission": { "Type": "PressItMission", "m_timesToDo": 2 } } }""");
            KeyValueStorage.SetValue("SavedState", JSON.Serialise(profile));
        });
        m_game.Controller.SharesSold();
        m_game.Kill();
        // The reset counts as one of the mission's two times, and that count was already stored
        // when the game was killed.
        Assert.Equal("1 / 2", MissionManager.Instance.GetMissionSlot(0)!.Mission!.GetProgress());
    }

    /// <summary>A listener saves in the middle of it, or fails, and the process ends there.</summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(true, true)]
    public void A_kill_during_a_reset_leaves_the_profile_from_before_or_from_after(bool isHard, bool isEarly)
    {
        m_game.Buy(0, 12);
        m_game.Give(1e13 - m_game.Controller.LifeTimeEarnings);
        m_game.RunFrame();
        m_game.Controller.SaveData(true);
        // Tries to save the half-finished reset, then abandons the storage and throws. If that
        // save got through, the next start would load a mixture of the old and new state.
        void Fail()
        {
            m_game.Controller.SaveData(true);
            KeyValueStorage.Abandon();
            throw new InvalidOperationException("The end.");
        }

        if (isEarly)
        {
            m_game.Investors.OnHumansChanged += Fail;
        }
        else
        {
            // Both late events get the listener, as the case decides below which of the two resets
            // runs.
            m_game.Controller.BrakmorHappened += Fail;
            m_game.Controller.HardReset += Fail;
        }

        Assert.Throws<InvalidOperationException>(isHard ? m_game.Controller.HardResetGame : m_game.Controller.SharesSold);
        m_game.Kill();

        double investors = m_game.Investors.CurrentInvestorTotal;
        // Broken off early, the profile is the one from before, with its 12 units, no investors
        // and no reset. Broken off late, it is the finished one: everything at 0 after a hard
        // reset, 151 investors and one reset after the end of the world.
        Assert.Equal(isEarly ? 12 : 0, m_game.Room(0).CurrentCount);
        Assert.Equal(isEarly || isHard ? 0 : 151, investors, 1e-6);
        Assert.Equal(isEarly || isHard ? 0 : 1, m_game.Controller.LifeTimeResets);
        m_game.RunFrame();
        // The gain from before the reset is still on offer after an early break, and has been used
        // up or cleared after a late one.
        Assert.Equal(isEarly ? 151 : 0, m_game.Investors.InvestorsGainedOnRestart, 1e-6);
    }
}
