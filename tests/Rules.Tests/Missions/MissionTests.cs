/*
 * Takes each kind of mission from a saved, unfinished state to its reward. A case in s_cases names
 * the mission type, its goal, the number of turns and the action that plays one turn. The test
 * restores that mission into the first slot, plays the turns with a restart after the first, and
 * expects completion after the last turn and not before. It then collects, and checks that the
 * gold comes once and that the slot starts to wait. Most actions work on singletons of the running
 * game, so m_game has to exist first.
 */
namespace BrakmorTolvin.Rules.Tests;

/// <summary>Every kind of mission is done once, by playing.</summary>
public sealed class MissionTests : IDisposable
{
    /// <summary>
    /// With cash at 0 and gold at 100 percent, a present pays 1 gold for certain, so the case that
    /// requires 3 gold takes exactly 3 taps.
    /// </summary>
    private readonly PlayedGame m_game = new(data: PlainGameData.With("Fairie", static rows => rows.AddRange(
    [
        new List<object?> { "CashPrizePercent", 0 },
        new List<object?> { "GoldPrizePercent", 100 },
        new List<object?> { "GoldGranted", 1 },
    ])));

    /// <summary>
    /// Keys of a goal are the names under which the mission saves its fields, because Restore
    /// passes them on as saved data. An action gets the turn, counted from 0, and often uses it to
    /// pick another room, upgrade or world each time.
    /// </summary>
    private static readonly Dictionary<string, Case> s_cases = new()
    {
        ["all rooms of the first world"] = new("ComplexBuildMission", [], 10, "1 / 1", static (game, turn) => game.Buy(turn)),
        ["a coin cloner"] = new("CashMoneyMission", [], 1, "1 / 1", static (_, _) => ShopManager.Instance.MultiplierPurchased()),
        ["the third world"] = new("ConquerMission", new() { ["Sector"] = 2 }, 2, "1 / 1", static (game, turn) =>
        {
            // Turn 0 buys world 1, which must not complete a mission that asks for sector 2; turn
            // 1 buys world 2 and does.
            CurrencyGeneratorList world = game.Rooms.GeneratorLists[turn + 1];
            game.Give(world.Price);
            Assert.True(world.Purchase());
        }),
        ["gold in presents"] = new("GoldenPestMission", new() { ["m_requiredGold"] = 3 }, 3, "3 / 3", static (game, _) => Tap(0, "rat")),
        ["mutants"] = new("HighConversionMission", new() { ["m_mutantsToGet"] = 6 }, 3, "1 / 1", static (game, _) =>
            game.Investors.AddSharesBonus(2)),
        ["mutants for the next world"] = new("HumanitarianMission", new() { ["m_humansToGet"] = 4 }, 4, "1 / 1", static (game, turn) =>
            game.Buy(turn)),
        ["incidents"] = new("IncidentalMission", new() { ["m_toGet"] = 2 }, 2, "2 / 2", static (game, _) =>
        {
            game.Buy(0);
            IncidentsManager.Instance.InstantiateIncidents(1);
            Incident incident = Assert.Single(IncidentsManager.Instance.Incidents);
            incident.StartIncident();
            // Taps until no health is left, so each turn resolves one whole incident and two turns
            // give "2 / 2".
            while (incident.Health > 0)
            {
                incident.OnIncidentTapped();
            }
        }),
        ["upgrades for mutants"] = new("MakeMineMutantsMission", new() { ["m_toGet"] = 2 }, 2, "2 / 2", static (game, turn) =>
        {
            // Hands out enough mutants for the upgrade; the index is the turn, since an upgrade
            // already bought can't serve twice.
            game.Investors.AddSharesBonus(1000);
            Assert.True(game.Investors.Purchase(game.Investors.Upgrades[turn]));
        }),
        ["oddballs"] = new("MovingInMission", new() { ["m_toGet"] = 2 }, 2, "2 / 2", static (_, _) => Draw()),
        ["oddballs that the player knows"] = new("MovingInMission", new() { ["m_toGet"] = 1, ["m_mustBeDuplicate"] = true }, 2, "1 / 1",
            static (_, _) => Draw()),
        ["upgrades"] = new("PerkedUpMission", new() { ["m_toDo"] = 2 }, 2, "2 / 2", static (game, turn) =>
            game.BuyUpgrade(game.Upgrades.Upgrades[turn].ObjectId)),
        ["any critters"] = new("PestProblemMission", new() { ["m_required"] = 2, ["m_requiredSector"] = -1 }, 2, "2 / 2",
            static (_, turn) => Tap(turn, turn == 0 ? "rat" : "vulture")),
        ["critters of a kind"] = new("PestProblemMission",
            new() { ["m_required"] = 1, ["m_pestType"] = "char_present_rat", ["m_requiredSector"] = -1 }, 2, "1 / 1",
            static (_, turn) => Tap(0, turn == 0 ? "vulture" : "rat")),
        ["critters of a world"] = new("PestProblemMission",
            new() { ["m_required"] = 1, ["m_pestType"] = "any", ["m_requiredSector"] = 1 }, 2, "1 / 1",
            static (_, turn) => Tap(turn, "rat")),
        ["ends of the world"] = new("PressItMission", new() { ["m_timesToDo"] = 2 }, 2, "2 / 2", static (game, _) =>
            game.Controller.SharesSold()),
        ["units of a kind of room"] = new("RedecoratingMission", new() { ["m_toGet"] = 4, ["m_roomType"] = 1 }, 3, "4 / 4",
            static (game, turn) => game.Buy(turn == 0 ? 0 : 1, 2, turn / 2)),
        ["rooms, with extra units or not"] = new("RoomToMoveMission", new() { ["m_toDo"] = 2 }, 3, "2 / 2", static (game, turn) =>
        {
            // Turn 0 buys an upgrade alone, turns 1 and 2 buy three units of rooms 0 and 1. The
            // mission needs two and must still be open before turn 2, so the upgrade and the first
            // room together may count as one at most.
            if (turn == 0)
            {
                game.BuyUpgrade("FiveMore");
            }
            else
            {
                game.Buy(turn - 1, 3);
            }
        }),
        ["rooms up to a rarity, or past it at once"] = new("UpgradeToRarityMission", new() { ["m_toDo"] = 2, ["m_rarity"] = 1 }, 2, "2 / 2",
            static (game, turn) =>
            {
                // The first room is bought with a multiplier of 10 and the second with 30, which
                // takes it beyond rarity 1 in one step. Skipping over the rarity has to count just
                // as much as stopping at it.
                game.Controller.PurchaseMulitplier = turn == 0 ? 10 : 30;
                game.Buy(turn);
            }),
        ["a better boost than asked for"] = new("ChargeItUpMission", new() { ["m_multiplierToGet"] = 2 }, 1, "1 / 1", static (_, _) =>
        {
            // The goal is a lower limit: a multiplier of 3 satisfies a mission that asks for 2.
            AdBoostManager.Instance.SetMultiplier(3);
            AdBoostManager.Instance.ExtendTimer();
        }),
        ["boosts of the wheel"] = new("ChargeItUpMission", new() { ["m_multiplierToGet"] = 4, ["m_timesToGet"] = 2 }, 2, "2 / 2",
            static (_, _) =>
            {
                // Holds for one spin, so it is set again in each turn. Without it the wheel could
                // stop at less than the 4 that the mission wants.
                AdBoostManager.Instance.ForceMaxMultiplierOnce = true;
                AdBoostManager.Instance.StartSpin();
                AdBoostManager.Instance.FinishSpin();
            }),
    };

    /// <summary>
    /// Hands only the names to the test, which looks up the rest in s_cases.
    /// </summary>
    public static TheoryData<string> Cases => [.. s_cases.Keys];

    private static MissionManager Missions => MissionManager.Instance;

    public void Dispose() => m_game.Dispose();

    [Theory]
    [MemberData(nameof(Cases))]
    public void A_mission_is_done_by_playing_and_pays_once(string what)
    {
        Case item = s_cases[what];
        // Builds a new map from the goal, so that the type and the reward aren't written into the
        // static table.
        Restore(new ValueMap(item.Goal) { ["Type"] = item.Type, ["GoldReward"] = 7 });
        MissionSlot slot = Missions.GetMissionSlot(0)!;
        Mission mission = slot.Mission!;
        Assert.Equal(item.Type, mission.GetType().Name);
        for (int turn = 0; turn < item.Turns; turn++)
        {
            Assert.False(mission.Complete);
            // Collecting too early must change nothing: the mission has to stay in its slot and go
            // on counting.
            mission.Collect();
            item.Play(m_game, turn);
            if (turn == 0)
            {
                // What was counted so far outlives the program.
                m_game.Restart();
                // The restart builds new objects, so slot and mission are fetched again; the old
                // ones would no longer follow the game. For a case of one turn this also proves
                // that a completed mission survives the restart.
                mission = (slot = Missions.GetMissionSlot(0)!).Mission!;
            }
        }

        Assert.True(mission.Complete);
        Assert.Equal((item.Progress, 1), (mission.GetProgress(), mission.Share));
        // A completed mission keeps a slot until it is collected.
        Assert.Contains(mission, Enumerable.Range(0, 3).Select(static index => Missions.GetMissionSlot(index)!.Mission));
        double gold = m_game.Controller.CurrentGoldTotal;
        mission.Collect();
        // The first frame pays. The second is there to catch a second payment, which would make
        // the sum gold + 14.
        m_game.RunFrame();
        m_game.RunFrame();
        Assert.Equal(gold + 7, m_game.Controller.CurrentGoldTotal);
        Assert.Null(slot.Mission);
        // No mission was paid before this one, so the shortest wait of one hour applies.
        Assert.Equal(3600, slot.TimeToNext, 1.0);
    }

    /// <summary>
    /// Slot1 in saved data is slot 0 for GetMissionSlot.
    /// </summary>
    private static void Restore(ValueMap mission) =>
        Missions.FromDictionary(new ValueMap { ["Slot1"] = new ValueMap { ["Mission"] = mission } });

    private static void Tap(int sector, string kind)
    {
        FairieManager.Instance.SpawnPresent(sector, new PresentTemplate("char_present_" + kind), null, 0, false);
        // The present just spawned is the last in the list. Its name is put together the same way
        // as the m_pestType of the cases, such as "char_present_rat".
        FairieManager.Instance.Presents[^1].OnTapPrize();
    }

    /// <summary>The machine knows nobody but one.</summary>
    private static void Draw()
    {
        // With one row there is one oddball to meet: the first draw finds it and the second can
        // only repeat it. That is why the case with m_mustBeDuplicate needs 2 turns to get 1.
        RavozorManager.Instance.SetupRavozorData(
        [
            new() { ["Name"] = "", ["Description"] = "", ["Resource"] = "", ["Room"] = "Slots", ["GatchaProportion"] = 1 },
        ]);
        // Pays for the draw, since the player has no gold for it.
        RavozorManager.Instance.AddFreeSpins(1);
        Assert.NotNull(RavozorManager.Instance.BuyDraw());
    }

    /// <param name="Turns">How often the player has to play on until the mission is complete.</param>
    private sealed record Case(string Type, ValueMap Goal, int Turns, string Progress, Action<PlayedGame, int> Play);
}
