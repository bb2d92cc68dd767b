/*
 * Checks that a saved profile is read back whole, and that damaged or absurd content costs the
 * player as little as possible. The constructor plays a small colony and restarts, so a sound
 * profile is stored before each test. Most tests then use KillAndChange to alter the stored text
 * between two runs, usually through Change, and compare the totals of the new run. AssertIsWhole
 * stands for the constructor's colony.
 */
namespace BrakmorTolvin.Rules.Tests;

public sealed class ProfileTests : IDisposable
{
    private readonly PlayedGame m_game = new();

    public ProfileTests()
    {
        m_game.Buy(0, 3);
        m_game.Controller.AddGold(70);
        m_game.Investors.AddSharesBonus(8);
        m_game.Restart();
        // Empties the log, so that a test counts only the lines it causes itself.
        LogLines.Take();
    }

    public void Dispose() => m_game.Dispose();

    /// <summary>
    /// The cases range from text that is no JSON, through a wrong root, a cut end and a section of
    /// the wrong type, to an incomplete Unicode escape. The last, 100000 open brackets, would
    /// exhaust the stack of a parser that recurses without a limit.
    /// </summary>
    public static TheoryData<string> DamagedProfiles =>
    [
        "",
        "no profile at all",
        "{}",
        "[]",
        "{\"CurrentCashTotal\": 5, \"LevelupObjectData\": [",
        "{\"CurrentCashTotal\": 5, \"LevelupObjectData\": 7}",
        "{\"CurrentCashTotal\": \"\\ud8\", \"LevelupObjectData\": {}}",
        new string('[', 100000),
    ];

    [Theory]
    [MemberData(nameof(DamagedProfiles))]
    public void A_damaged_profile_gives_way_to_the_last_sound_one(string text)
    {
        m_game.KillAndChange(() => KeyValueStorage.SetValue("SavedState", text));
        AssertIsWhole();
        // One line is logged and the unreadable text is kept under a key of its own. The restart
        // after it must be silent, which shows that the damaged profile has been replaced in
        // storage.
        Assert.Single(LogLines.Take());
        Assert.Equal(text, KeyValueStorage.GetValue("SavedStateDamaged", null)!.ToString(null));

        m_game.Restart();
        AssertIsWhole();
        Assert.Empty(LogLines.Take());
    }

    [Theory]
    [InlineData("InvestorData", "\"nonsense\"")]
    [InlineData("InvestorData", "7")]
    public void A_damaged_part_costs_nothing_else(string part, string value)
    {
        // The gold must come to 70 + 5 = 75, so the latest save still counts although one section
        // can't be read. The 8 investors have to return even though their section no longer holds
        // a map.
        m_game.Controller.AddGold(5);
        m_game.Controller.SaveData(false);
        m_game.KillAndChange(() => Change(profile => profile[part] = JSON.Deserialise(value)));
        Assert.Equal(75, m_game.Controller.CurrentGoldTotal);
        Assert.Equal(8, m_game.Investors.CurrentInvestorTotal);
    }

    [Fact]
    public void Hostile_numbers_do_no_harm()
    {
        m_game.KillAndChange(() => Change(static profile =>
        {
            profile["CurrentCashTotal"] = double.NaN;
            profile["CurrentGoldTotal"] = -1e300;
            profile["TimeStampUtc"] = 1e300;
            profile["TimeStamp"] = "soon";
            // Walks down to the rooms of the first casino. The maps are changed in place, so what
            // is set here is part of the profile that Change writes back.
            var rooms = (ValueMap)((ValueMap)((List<object?>)((ValueMap)profile["LevelupObjectData"]!)["CasinoObjectsData"]!)[0]!)["LevelUpObjects"]!;
            rooms["Game1"] = new ValueMap { ["IsPurchased"] = true, ["CurrentCount"] = -7, ["CurrentBasePrice"] = -100,
                ["WaitTimer"] = double.NaN };
            rooms["Game2"] = new ValueMap { ["IsPurchased"] = "perhaps", ["CurrentCount"] = 1e308 };
            rooms["Game99"] = new ValueMap { ["IsPurchased"] = true };
        }));
        Assert.Equal((0, 0), (m_game.Cash, m_game.Controller.CurrentGoldTotal));
        // A count of -7 becomes 1 for a purchased room, and the price follows from that count as 4
        // × 1.07 = 4.28 instead of the stored -100.
        Assert.Equal((1, 4 * 1.07), (m_game.Room(0).CurrentCount, m_game.Room(0).Price));
        Assert.False(m_game.Room(1).IsPurchased);
        m_game.Play(10);
        // A finite sum after ten seconds shows that the NaN in the cash and in the wait timer has
        // not spread to the earnings.
        Assert.Equal(11.6, m_game.Cash, 1e-9);
    }

    /// <summary>
    /// Each stamp leaves the range of DateTime when turned into UTC: the first midnight of year 1
    /// at +9 hours lies nine hours before the earliest value, and the last second of 9999 at -9
    /// lies nine hours after the latest.
    /// </summary>
    [Theory]
    [InlineData("01/01/0001 00:00:00", 9)]
    [InlineData("12/31/9999 23:59:59", -9)]
    public void Dates_at_the_end_of_the_calendar_and_negative_records_do_no_harm(string stamp, int timeZone)
    {
        m_game.Clock.SetLocalTimeZone(TimeZoneInfo.CreateCustomTimeZone("Here", TimeSpan.FromHours(timeZone), null, null));
        m_game.KillAndChange(() => Change(profile =>
        {
            // Without the UTC value the game has only the text stamp to go by.
            profile.Remove("TimeStampUtc");
            profile["TimeStamp"] = profile["IVIDroneNextSeen"] = stamp;
            profile["LifeTimeEarnings"] = profile["LifeTimeResets"] = -1000000L;
        }));
        m_game.Give(100);
        m_game.Play(1);
        // Pay for the time since year 1 would go far beyond 200, so the range shows that no such
        // absence was credited.
        Assert.InRange(m_game.Cash, 100, 200);
        // The comparer allows the investors a difference of 0.01 but wants the resets to be
        // exactly 0, not the stored negative number.
        Assert.Equal((1, 0), (m_game.Investors.InvestorsGainedOnRestart, m_game.Controller.LifeTimeResets), (one, other) =>
            Math.Abs(one.Item1 - other.Item1) < 0.01 && one.Item2 == other.Item2);
        m_game.Restart();
        AssertIsWhole();
    }

    [Fact]
    public void Every_single_value_comes_back_under_its_key_and_in_its_place()
    {
        // Amounts and counters differ from one another, so a value saved under another's key is
        // noticed. The UTC dates end in half a second, which their text twins can't express, so
        // each must come from its own key.
        var saved = (ValueMap)JSON.Deserialise("""
            {
                "CurrentCashTotal": 12.5, "CurrentSessionCashTotal": 13.5, "EverGotMutantPerk": true, "MaxCashUserSeenPreviously": 14.5,
                "MaxUnlockedRoomsPrevious": 15, "MaxSilverRoomsPrevious": 16, "IncidentsFinished": 17, "MaxGoldRoomsPrevious": 18,
                "MaxPlatinumRoomsPrevious": 19, "PestsSquished": 20, "LifeTimeEarnings": 21.5, "LifeTimeResets": 22,
                "CurrentGoldTotal": 23.5, "HasSeenStats": true, "TimeStamp": "01/02/2024 03:04:05", "TimeStampUtc": 1704164645.5,
                "Clock": {"Now": 1704164645.5, "Begun": 1704164645.5, "Correction": 0, "Doubted": 0},
                "Bought4xWheel": true, "FreeFairyGold": true, "HasBoughtGold": true, "ConnectedToFacebook": true,
                "EvolutionManagerSeed": -24, "IVIDroneNextSeen": "01/02/2031 03:04:05", "IVIDroneNextSeenUtc": 1925089445.5,
                "SpecialEnemyLastSeen": "01/02/2032 03:04:05", "SpecialEnemyLastSeenUtc": 1956625445.5,
                "WelcomeBackVideoNextAvailable": "01/02/2033 03:04:05", "WelcomeBackVideoNextAvailableUtc": 1988247845.5,
                "SaveableActions": 25, "LifeTimeUpgrades": 26, "PurchaseCount": 27,
                "FTONextAvailable": "01/02/2034 03:04:05", "FTONextAvailableUtc": 2019783845.5, "FTOLastShownOnSession": 28
            }
            """)!;
        // The copy gets an empty LevelupObjectData to load with, while saved stays without it and
        // is compared as written above.
        m_game.KillAndChange(() => KeyValueStorage.SetValue("SavedState", JSON.Serialise(
            new ValueMap(saved) { ["LevelupObjectData"] = new ValueMap() })));
        ValueMap again = Read();
        // Compares the order of the keys too. Keys that the game adds come after these, with
        // ProfileGUID at the very end.
        Assert.Equal(saved.Keys, again.Keys.Take(saved.Count));
        Assert.Equal("ProfileGUID", again.Keys.Last());

        // The time away has been paid.
        Assert.Equal(m_game.Controller.LastTimeStamp, ProfileDates.ToDateTimeSafe((string)again["TimeStamp"]!, default, 0),
            TimeSpan.FromSeconds(2));
        // These three move on with the clock at each start, so they are taken over before the rest
        // is compared exactly.
        saved["TimeStamp"] = again["TimeStamp"];
        (saved["TimeStampUtc"], saved["Clock"]) = (again["TimeStampUtc"], again["Clock"]);
        Assert.Equal(saved, again.Take(saved.Count));
    }

    [Fact]
    public void What_no_feature_of_this_build_reads_is_kept()
    {
        var sections = new ProfileSections();
        ValueMap saved = [];
        // Nothing has been registered with these sections, so InboxData has no reader and must be
        // carried through to SaveTo unchanged.
        Assert.True(sections.LoadFrom(new() { ["InboxData"] = new ValueMap { ["Messages"] = 3L } }, null));
        sections.SaveTo(saved);
        Assert.Equal(3L, ((ValueMap)saved["InboxData"]!)["Messages"]);
    }

    [Fact]
    public void The_cloud_helps_out_on_a_new_machine_and_its_choice_is_followed()
    {
        string elsewhere = KeyValueStorage.GetValue("SavedState", null)!.ToString(null);
        var cloud = new FakeCloud { Profile = elsewhere };
        TolvinGameController.Cloud = cloud;
        // With the local storage empty, the cloud's copy is the only source left for the colony.
        m_game.KillAndChange(KeyValueStorage.Clear);
        AssertIsWhole();

        m_game.Controller.HardResetGame();
        m_game.Play(2);
        Assert.Equal((0, "Total mutants: 0"), (cloud.Saved!.LifetimeMutants, cloud.Description));
        m_game.Controller.AddGold(1);
        // An unreadable choice must leave the running game alone, so the 1 gold stays.
        m_game.Controller.OnCloudConflictResolved("nonsense");
        Assert.Equal(1, m_game.Controller.CurrentGoldTotal);
        m_game.Controller.OnCloudConflictResolved(elsewhere);
        AssertIsWhole();
        // The kill shows that the chosen profile was stored at once and not only held in memory.
        m_game.Kill();
        AssertIsWhole();
    }

    /// <summary>
    /// Three of room 0, 70 gold and 8 investors are the constructor's numbers; change them
    /// together.
    /// </summary>
    private void AssertIsWhole() => Assert.Equal(
        (3, 70, 8),
        (m_game.Room(0).CurrentCount, m_game.Controller.CurrentGoldTotal, m_game.Investors.CurrentInvestorTotal));

    private static ValueMap Read() => (ValueMap)JSON.Deserialise(KeyValueStorage.GetValue("SavedState", null)!.ToString(null))!;

    /// <summary>
    /// Belongs inside KillAndChange, where no running game can write its own state over the change.
    /// </summary>
    private static void Change(Action<ValueMap> change)
    {
        ValueMap profile = Read();
        change(profile);
        KeyValueStorage.SetValue("SavedState", JSON.Serialise(profile));
    }

    private sealed class FakeCloud : ICloudProfile
    {
        public string? Profile { get; init; }

        public ProfileStats? Saved { get; private set; }

        public string? Description { get; private set; }

        public Task Load() => Task.CompletedTask;

        public Task MeetOthers() => Task.CompletedTask;

        /// <summary>
        /// The profile passed in is not kept, so Profile still offers what the test gave it at the
        /// start.
        /// </summary>
        public void Save(string profile, ProfileStats stats, string description) => (Saved, Description) = (stats, description);

        public void Finish()
        {
        }
    }
}
