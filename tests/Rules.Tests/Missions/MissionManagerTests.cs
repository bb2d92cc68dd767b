/*
 * Drives a simulated game through m_game and reads the MissionManager singleton to check the three
 * mission slots. The tests cover how saved missions are read back, which kinds are offered, what a
 * hard reset replaces and how long a slot stays empty once its mission is paid. Saved data goes in
 * either through Load, which feeds the running manager, or through Change, which edits the stored
 * profile for the next start. Collect only asks for the reward: the following RunFrame pays it and
 * empties the slot, so the order Skip, Collect, RunFrame matters throughout.
 */
namespace BrakmorTolvin.Rules.Tests;

public sealed class MissionManagerTests : IDisposable
{
    private readonly PlayedGame m_game = new();

    private static MissionManager Missions => MissionManager.Instance;

    /// <summary>
    /// Built anew at each use, so it shows the slots as they are now; an array taken earlier keeps
    /// its old missions. Indexes start at 0, while the saved names start at Slot1.
    /// </summary>
    private static Mission?[] Shown => [.. Enumerable.Range(0, 3).Select(static slot => Missions.GetMissionSlot(slot)!.Mission)];

    /// <summary>Damaged or unknown missions, and what is left of them: nothing, or the number that they need.</summary>
    public static TheoryData<string, string?> Records => new()
    {
        { """{ "Type": "PerkedUpMission", "m_toDo": 5, "m_done": 3 }""", "3 / 5" },
        { """{ "Type": "PerkedUpMission", "m_toDo": "five", "m_done": -3, "Category": null }""", "0 / 1" },
        { """{ "Type": "PerkedUpMission", "Complete": true }""", "1 / 1" },
        { """{ "Type": "PestProblemMission", "m_required": 1200 }""", "0 / 1,200" },
        { """{ "Type": "DanceMission", "m_toDo": 5 }""", null },
        { """{ "m_toDo": 5 }""", null },
        { "7", null },
        { """{ "Type": "ConquerMission", "Sector": 6 }""", null },
        { """{ "Type": "ConquerMission" }""", null },
        { """{ "Type": "RedecoratingMission", "m_roomType": -1 }""", null },
        { """{ "Type": "UpgradeToRarityMission", "m_rarity": 99 }""", null },
    };

    public void Dispose() => m_game.Dispose();

    [Theory]
    [MemberData(nameof(Records))]
    public void A_bad_mission_costs_only_itself(string record, string? progress)
    {
        // Change parses the stored SavedState, so a save has to exist before it runs.
        m_game.Controller.SaveData(true);
        m_game.KillAndChange(() => Change($$"""
            {
                "Slot1": { "Mission": { "Type": "PressItMission", "m_timesToDo": 4, "m_timesDone": 1 } },
                "Slot2": { "Mission": {{record}}, "NextAvailable": "01/01/2099 00:00:00" },
                "Slot3": 5,
                "MissionsCompleted": 12,
                "CompletedOneTimeMissions": { "ComplexBuildType": "1" }
            }
            """));
        // Slot1 holds a sound mission and must read "1 / 4" whatever stands in Slot2. A record
        // beyond repair leaves its slot empty, which gives null here.
        Assert.Equal(["1 / 4", progress], Shown[..2].Select(static mission => mission?.GetProgress()));
        // The date in 2099 is cut down to 6 hours, or 21,600 seconds, so a wrong date can't block
        // a slot for years.
        Assert.Equal(6 * 3600, Missions.GetMissionSlot(1)!.TimeToNext, 1.0);
        Assert.Equal(12, Missions.MissionsCompleted);
        Assert.Contains("ComplexBuildType", Missions.CompletedOneTimeMissions);
        LogLines.Take();
    }

    [Fact]
    public void Three_missions_of_different_kinds_are_there_at_any_time_of_the_game()
    {
        for (int day = 0; day < 60; day++)
        {
            // Progress comes before the frame because the frame fills the empty slots, and what is
            // offered depends on the state of the game.
            Advance(day);
            m_game.RunFrame();
            Assert.All(Shown, Assert.NotNull);
            Assert.Equal(3, Shown.Select(static mission => mission!.GetType()).Distinct().Count());
            MissionCategory[] themes =
                [.. Shown.Select(static mission => mission!.Category).Where(static theme => theme != MissionCategory.TUTORIAL)];
            // Distinct keeps the first of each value in order, so the two are equal only if no
            // category repeats. TUTORIAL was filtered out and may occur more than once.
            Assert.Equal(themes.Distinct(), themes);
            foreach (Mission? mission in Shown)
            {
                Assert.False(mission!.Complete);
                Assert.InRange(mission.GoldReward, 5, 25);
                // Skip completes the mission without playing, which lets Collect take effect in
                // the next frame.
                mission.Skip();
                mission.Collect();
            }

            m_game.RunFrame();
            // Paid slots would otherwise wait an hour or more, and the next day would find them
            // empty.
            Missions.ResetTimersDebug();
        }

        // 60 days with 3 missions each.
        Assert.Equal(180, Missions.MissionsCompleted);
    }

    [Fact]
    public void Nobody_is_asked_for_what_isnt_open_yet()
    {
        m_game.Buy(0);
        m_game.Buy(1);
        m_game.Controller.AddGold(1000);
        Missions.CompletedOneTimeMissions.Clear();
        TutorialManager.Instance.Forget(TutorialType.UsePressureGauge, TutorialType.UnlockSpace, TutorialType.GoToSpace);
        TutorialManager.Instance.Lock(Unlockable.BrakmorScreen, Unlockable.ShopScreen, Unlockable.PresentsWithGold);
        IEnumerable<string> open =
            MissionManager.MissionTypes.Where(static type => type.IsAvailable()).Select(static type => type.GetType().Name);
        // Except drops the two named kinds whether they are open or not, so the test makes no
        // claim about them.
        Assert.Equal(["ComplexBuildType", "RoomToMoveType"], open.Except(["HumanitarianType", "ConquerType"]));
    }

    /// <summary>
    /// The count before the payment decides: with 9 paid, the tenth still brings a wait of 1 hour,
    /// and only with 10 does it become 3. The rows sit on both sides of the steps at 10 and 30.
    /// </summary>
    [Theory]
    [InlineData(9, 1)]
    [InlineData(10, 3)]
    [InlineData(29, 3)]
    [InlineData(30, 6)]
    public void The_more_were_paid_the_longer_the_next_takes(int paidBefore, int hours)
    {
        m_game.RunFrame();
        Load($$"""{ "MissionsCompleted": {{paidBefore}} }""");
        Shown[1]!.Skip();
        Shown[1]!.Collect();
        m_game.RunFrame();
        Assert.True(Missions.GetLastNewMissionTime(out DateTime time));
        Assert.Equal(hours, (time - Time.UtcNow).TotalHours, .01);
        // Stops six minutes before the time is up; the next restart adds twelve minutes and so
        // lands six minutes past it.
        m_game.Restart(TimeSpan.FromHours(hours - .1));
        Assert.Null(Shown[1]);
        m_game.Restart(TimeSpan.FromHours(.2));
        Assert.NotNull(Shown[1]);
        Assert.False(Missions.GetLastNewMissionTime(out _));
    }

    [Fact]
    public void Whoever_saves_at_the_sound_of_gold_saves_no_paid_mission()
    {
        m_game.RunFrame();
        Shown[0]!.Skip();
        Shown[0]!.Collect();
        // Runs inside the frame, at the moment the gold arrives. The slot must be empty by then,
        // or a save made here would hold a mission that could be paid again.
        m_game.Controller.GoldChangedEvent += _ => Assert.Null(Shown[0]);
        m_game.RunFrame();
        Assert.Equal(1, Missions.MissionsCompleted);
        // Shows that gold did arrive, without which the check in the handler might never have run.
        Assert.True(m_game.Controller.CurrentGoldTotal > 0);
    }

    [Fact]
    public void Who_starts_over_isnt_asked_for_as_many_mutants_as_before()
    {
        Load("""
            {
                "Slot1": { "Mission": { "Type": "HighConversionMission", "Category": 1, "m_mutantsToGet": 1e50 } },
                "Slot2": { "Mission": { "Type": "HumanitarianMission", "Category": 1, "Complete": true } }
            }
            """);
        // The reset leaves 1e50 mutants out of reach, so that mission has to go. The complete one
        // needs no more play and stays ready to collect.
        m_game.Controller.HardResetGame();
        m_game.RunFrame();
        Assert.IsNotType<HighConversionMission>(Shown[0]);
        Assert.IsType<HumanitarianMission>(Shown[1]);
        Assert.Equal(1, Missions.NumReady);
    }

    private static void Load(string section) => Missions.FromDictionary((ValueMap)JSON.Deserialise(section)!);

    /// <summary>
    /// Replaces just the MissionManager section and writes the rest of the profile back as it was
    /// read.
    /// </summary>
    private static void Change(string section)
    {
        var profile = (ValueMap)JSON.Deserialise(KeyValueStorage.GetValue("SavedState", null)!.ToString(null))!;
        profile["MissionManager"] = JSON.Deserialise(section);
        KeyValueStorage.SetValue("SavedState", JSON.Serialise(profile));
    }

    /// <summary>Plays on, from a first room to a colony with everything.</summary>
    private void Advance(int day)
    {
        // Each tenth day sells the shares before buying. Otherwise the last digit of the day picks
        // the room and the tens pick the world: day 23 buys 10 units of room 3 in world 2.
        if (day % 10 == 9)
        {
            m_game.Controller.SharesSold();
        }

        m_game.Buy(day % 10, 10, day / 10);
        m_game.Investors.AddSharesBonus(day);
        CurrencyGeneratorList next = m_game.Rooms.GeneratorLists[day / 10];
        m_game.Give(next.Price);
        // The same world comes up ten days running, so the result isn't checked.
        next.Purchase();
    }
}
