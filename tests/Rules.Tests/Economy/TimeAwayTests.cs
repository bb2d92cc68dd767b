/*
 * Checks that time the game isn't running, or the player isn't looking, is paid exactly once, and
 * that boosts and cooldowns survive clock and time zone changes. Every case starts from the
 * constructor, which buys one unit in room 0 and leaves 4 in cash, so the expected sums have the
 * form 4 plus the seconds away. The tests move the game's own clock through PlayedGame, then read
 * the cash, the welcome-back window and the ad boost. AdBoostManager, AdvertisingManager and
 * MainLoop are reached through static members, so each case has to dispose its game.
 */
namespace BrakmorTolvin.Rules.Tests;

public sealed class TimeAwayTests : IDisposable
{
    private readonly PlayedGame m_game = new();

    /// <summary>
    /// One unit takes 10 seconds for a cycle that pays 10, so an hour away is worth 3600.
    /// </summary>
    public TimeAwayTests() => m_game.Buy(0);

    public void Dispose() => m_game.Dispose();

    /// <summary>One unit earns 1 a second.</summary>
    public static TheoryData<Action<PlayedGame>> WaysToBeAway => new()
    {
        static game => game.Leave(TimeSpan.FromHours(1)),
        static game => game.Sleep(TimeSpan.FromHours(1)),
        static game =>
        {
            // A date change in a running game is noticed in a frame, so one has to run before the
            // cash is read.
            game.Clock.ChangeDate(TimeSpan.FromHours(1));
            game.RunFrame();
        },
        static game => game.Restart(TimeSpan.FromHours(1)),
        static game => game.Kill(TimeSpan.FromHours(1)),
    };

    [Theory]
    [MemberData(nameof(WaysToBeAway))]
    public void Time_away_is_paid_once(Action<PlayedGame> beAway)
    {
        m_game.Play(100);
        // Saving here brings the stored time up to the moment the player goes, so the ways that
        // load a profile count from the same point as those that stay in memory.
        m_game.Controller.SaveData(false);
        double cash = m_game.Cash;
        beAway(m_game);
        Assert.Equal(cash + 3600, m_game.Cash, 0.2);
        Assert.True(m_game.WelcomeBack.IsOpen);
        Assert.Equal(3600, m_game.WelcomeBack.AmountEarned, 0.2);

        m_game.WelcomeBack.Close();
        for (int glance = 0; glance < 10; glance++)
        {
            // Ten absences of zero length must neither pay the hour again nor open the window. The
            // tolerance grows to 0.5 because a little play time passes on the way.
            m_game.Leave(default);
        }

        Assert.Equal(cash + 3600, m_game.Cash, 0.5);
        Assert.False(m_game.WelcomeBack.IsOpen);
    }

    [Fact]
    public void A_killed_game_loses_nothing_of_what_the_rooms_earned()
    {
        // 995 seconds end in the middle of a 10-second cycle. The kill may not cost anything
        // already paid, and what the start adds may not exceed one cycle, hence the range of 10.
        m_game.Play(995);
        double cash = m_game.Cash;
        m_game.Kill();
        Assert.InRange(m_game.Cash, cash, cash + 10);
    }

    [Fact]
    public void Closing_a_hidden_game_keeps_the_time_away()
    {
        // The hour spent hidden is still unpaid when the save is made, and the restart adds a
        // second one. A save that stamped the present time without paying would lose the first
        // 3600 of the 7200.
        MainLoop.SetHidden(true);
        m_game.Clock.Advance(TimeSpan.FromHours(1));
        m_game.Controller.SaveData(false);
        m_game.Restart(TimeSpan.FromHours(1));
        Assert.Equal(4 + 7200, m_game.Cash, 0.2);
    }

    [Fact]
    public void Clocks_that_are_set_back_or_change_for_summer_cost_nothing()
    {
        // Local time leaps nine hours while only a minute really passes. The pay is 60, so the
        // time away can't be reckoned from local time, which would add 32400.
        m_game.Clock.SetLocalTimeZone(TimeZoneInfo.CreateCustomTimeZone("Elsewhere", TimeSpan.FromHours(9), null, null));
        m_game.Restart(TimeSpan.FromMinutes(1));
        Assert.Equal(4 + 60, m_game.Cash, 0.2);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_clock_set_back_by_years_holds_nothing_up(bool isRunning)
    {
        m_game.Controller.IVIDroneNextSeen = Time.LocalNow.AddHours(4);
        // The boost multiplies by 15 for 60 seconds.
        AdBoostManager.Instance.SetExtraMultiplier(15, 60);
        if (isRunning)
        {
            // About five and a half years back. If the end of the boost or of the cooldown stayed
            // at its old date, both would last for years.
            m_game.Clock.ChangeDate(TimeSpan.FromDays(-2000));
            m_game.RunFrame();
        }
        else
        {
            m_game.KillAndChange(() => m_game.Clock.ChangeDate(TimeSpan.FromDays(-2000)));
        }

        // The cooldown has to move with the clock, so that 4 hours are still left after the
        // change.
        Assert.Equal(4, (m_game.Controller.IVIDroneNextSeen - Time.UtcNow).TotalHours, 0.1);
        m_game.Play(62);
        Assert.Equal(1, AdBoostManager.Instance.ExtraMultiplier);
        // At most 15 a second for 70 seconds on top of the 4: the boost may not pay for longer
        // than it lasts, and the jump may not take cash away.
        Assert.InRange(m_game.Cash, 4, 4 + 15 * 70);
    }

    /// <summary>As on the nights when the clocks change, and after a flight.</summary>
    [Theory]
    [InlineData(-9)]
    [InlineData(9)]
    public void A_boost_and_a_cooldown_last_as_long_when_local_time_jumps(int hours)
    {
        m_game.Controller.IVIDroneNextSeen = Time.UtcNow.AddHours(4);
        AdBoostManager.Instance.SetExtraMultiplier(15, 60);
        m_game.Clock.SetLocalTimeZone(TimeZoneInfo.CreateCustomTimeZone("Elsewhere", TimeSpan.FromHours(hours), null, null));
        m_game.Play(10);
        // Ten of the 60 seconds are played, so 50 are left whichever way local time jumped.
        Assert.Equal(50, AdBoostManager.Instance.ExtraBoostTimeRemaining, 1.0);
        m_game.Restart();
        Assert.Equal(50, AdBoostManager.Instance.ExtraBoostTimeRemaining, 2.0);
        Assert.Equal(4, (m_game.Controller.IVIDroneNextSeen - Time.UtcNow).TotalHours, 0.1);
    }

    [Fact]
    public void An_older_profile_has_only_local_time()
    {
        // With local time five hours behind UTC, the stored 06:50 lies ten minutes before the
        // start, which gives 600. Read as UTC it would lie 5 hours and 10 minutes back and pay
        // 18600.
        m_game.Clock.SetLocalTimeZone(TimeZoneInfo.CreateCustomTimeZone("Here", TimeSpan.FromHours(-5), null, null));
        m_game.Restart();
        m_game.KillAndChange(() =>
        {
            var profile = (ValueMap)JSON.Deserialise(KeyValueStorage.GetValue("SavedState", null)!.ToString(null))!;
            // Without these two entries the loader has to fall back on the local TimeStamp.
            profile.Remove("TimeStampUtc");
            profile.Remove("Clock");
            profile["TimeStamp"] = "05/01/2030 06:50:00";
            KeyValueStorage.SetValue("SavedState", JSON.Serialise(profile));
        });
        Assert.Equal(4 + 600, m_game.Cash, 2.0);
    }

    [Theory]
    [InlineData(true, 3)]
    [InlineData(false, 1)]
    public void A_video_multiplies_the_earnings(bool isWatched, int factor)
    {
        AdvertisingManager.Adverts = new FakeAdverts { IsRewarding = isWatched };
        bool isTold = false;
        m_game.WelcomeBack.VideoInterrupted += () => isTold = true;
        List<bool> offers = [];
        m_game.WelcomeBack.CallToAction += offers.Add;
        m_game.Give(1000);
        m_game.Rooms.GetGeneratorList(1)!.Purchase();
        m_game.Leave(TimeSpan.FromHours(1));
        // The hour is already paid when the window opens, so it is taken off to get the cash
        // before it. A watched video brings the total to three times 3600, which means it adds
        // 7200.
        double cash = m_game.Cash - 3600;
        Assert.True(m_game.WelcomeBack.IsVideoOffered);

        // The task isn't awaited because it needs the frames that Play runs next.
        m_game.WelcomeBack.WatchVideo().Forget();
        m_game.Play(15);
        Assert.Equal(cash + 3600 * factor, m_game.Cash, 20.0);
        // After a full video the window stays open to show the result. After a broken one it
        // closes and VideoInterrupted is raised.
        Assert.Equal((isWatched, !isWatched), (m_game.WelcomeBack.IsOpen, isTold));
        Assert.False(m_game.WelcomeBack.DoingVideo);
        // The call to action goes on once and off once, however the video ends.
        Assert.Equal([true, false], offers);

        m_game.WelcomeBack.Close();
        m_game.Leave(TimeSpan.FromHours(1));
        // A watched video uses up the offer for the next hour away, while an interrupted one
        // doesn't. Three more hours bring it back in both cases.
        Assert.Equal(!isWatched, m_game.WelcomeBack.IsVideoOffered);
        m_game.Restart(TimeSpan.FromHours(3));
        Assert.True(m_game.WelcomeBack.IsVideoOffered);
    }
}
