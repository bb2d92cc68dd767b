/*
 * Plays the oddball machine with the packed game data: who can be drawn, what a duplicate pays and
 * how oddballs help the rooms. BuyDraw takes a free spin or gold and returns the draw, or null if
 * neither is there. A duplicate then stays pending until AcceptDuplicate counts it and
 * CommitPendingRewards pays it, or until DrawAgain puts another draw in its place. Meet and Set
 * prepare the state of the RavozorManager singleton that the tests share with m_game.
 */
namespace BrakmorTolvin.Rules.Tests;

public sealed class OddballTests : IDisposable
{
    private readonly PlayedGame m_game = new(data: PlainGameData.WithPacked("RavozorData"));

    private static RavozorManager Oddballs => RavozorManager.Instance;

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void The_first_two_are_the_same_for_everybody_and_a_gift_changes_nothing_for_the_worse()
    {
        // Two draws at 5 gold each leave 5.
        m_game.Controller.AddGold(15);
        Assert.Equal(0, Oddballs.BuyDraw()!.Ravozor.RavozorID);
        Assert.Equal(3, Oddballs.BuyDraw()!.Ravozor.RavozorID);
        Assert.Equal(5, m_game.Controller.CurrentGoldTotal);
        Assert.Equal(2, Oddballs.GetOwnedCount());
    }

    [Fact]
    public void Who_knows_all_within_reach_has_no_mission_to_meet_more()
    {
        var mission = new MovingInType();
        Oddballs.AddRavozor(Oddballs.Ravozors[0]);
        Assert.True(mission.IsAvailable());
        // An entry without data compares null with 0, which is false, so it is passed over.
        foreach (Ravozor oddball in Oddballs.Ravozors.Where(static oddball => oddball.Data?.Environment == 0))
        {
            Oddballs.AddRavozor(oddball);
        }

        Assert.False(mission.IsAvailable());
    }

    [Fact]
    public void After_the_gift_of_the_second_comes_the_first()
    {
        m_game.Controller.AddGold(10);
        // Number 3 is the fixed second draw. Having it already must not use up the first one,
        // number 0.
        Oddballs.AddRavozor(Oddballs.Ravozors[3]);
        Assert.Equal(0, Oddballs.BuyDraw()!.Ravozor.RavozorID);
    }

    [Fact]
    public void Only_environments_within_reach_take_part()
    {
        // A fixed state makes the hundred draws the same in each run.
        RandomSource.Shared.State = 1;
        // Gets the two fixed draws out of the way, so that the loop tests random ones.
        Meet(0, 3);
        Oddballs.AddFreeSpins(100);
        for (int draw = 0; draw < 100; draw++)
        {
            Assert.Equal(0, Oddballs.BuyDraw()!.Ravozor.Data!.Environment);
            // Settles a duplicate before the next draw; after a new oddball the call does no harm
            // to the test.
            Oddballs.AcceptDuplicate();
        }

        Assert.Equal(0, Oddballs.NumFreeSpins);
        Assert.Null(Oddballs.BuyDraw());
        Assert.True(Oddballs.IsAllUnlockedUpToEnvironment());
        Assert.False(Oddballs.IsAllUnlocked());
    }

    [Theory]
    [InlineData("Coin", 3_000_000, 0, 0)]
    [InlineData("Mutant", 0, 6, 0)]
    [InlineData("Gold", 0, 0, 10)]
    public void A_duplicate_pays_one_of_three_rewards(string certain, double cash, double mutants, double gold)
    {
        // These ten are all that can be met in the first world, so the next draw is bound to be a
        // duplicate.
        Meet([.. Enumerable.Range(0, 10)]);
        foreach (string kind in (string[])["Coin", "Mutant", "Gold"])
        {
            // One proportion at 100 and the others at 0 leave a single possible reward.
            Set($"DuplicateRavozor{kind}Proportion", kind == certain ? 100 : 0);
        }

        m_game.Investors.AddSharesBonus(100);
        Oddballs.AddFreeSpins(1);
        double cashBefore = m_game.Cash;
        Ravozor duplicate = Oddballs.BuyDraw()!.Ravozor;
        // Nothing is counted or paid before the duplicate is accepted.
        Assert.Equal((1, cashBefore), (duplicate.NumOwned, m_game.Cash));
        Oddballs.AcceptDuplicate();
        Oddballs.CommitPendingRewards();
        // A second commit must pay nothing, or the sums below would double.
        Oddballs.CommitPendingRewards();
        Assert.Equal(2, duplicate.NumOwned);
        // The 100 mutants given above are taken off again, and rounding removes what floating
        // point adds to the 6.
        Assert.Equal(
            (cash, mutants, gold),
            (m_game.Cash - cashBefore, Math.Round(m_game.Investors.CurrentInvestorTotal - 100, 3), m_game.Controller.CurrentGoldTotal));
    }

    [Fact]
    public void Another_draw_takes_the_place_of_the_duplicate()
    {
        Meet([.. Enumerable.Range(0, 10)]);
        Oddballs.AddFreeSpins(1);
        Ravozor duplicate = Oddballs.BuyDraw()!.Ravozor;
        m_game.Give(1000);
        // Opens the second world, whose oddballs are still unknown; otherwise there would be
        // nobody new for the second draw.
        m_game.Rooms.GetGeneratorList(1)!.Purchase();
        Oddballs.AlwaysUniqueRavozor = true;
        GatchaDraw other = Oddballs.DrawAgain()!;
        Assert.Equal((1, 1, false), (other.Ravozor.Data!.Environment, other.Ravozor.NumOwned, other.IsDuplicate));
        Assert.Equal(1, duplicate.NumOwned);
        // The first duplicate is dropped altogether: its count stays at 1 and no reward is left
        // pending.
        Assert.Equal(0, Oddballs.PendingCoinReward + Oddballs.PendingMutantReward + Oddballs.PendingGoldReward);
        // The last draw was a new oddball, and only a duplicate can be exchanged.
        Assert.Null(Oddballs.DrawAgain());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void No_moment_of_a_draw_costs_the_price_or_the_prize(bool isDuplicate)
    {
        if (isDuplicate)
        {
            Meet([.. Enumerable.Range(0, 10)]);
            // Leaves gold as the only reward, so the outcome is a known number.
            Set("DuplicateRavozorCoinProportion", 0);
            Set("DuplicateRavozorMutantProportion", 0);
        }

        m_game.Controller.AddGold(5);
        m_game.Controller.SaveData(false);
        using var moments = new Moments(m_game);
        (double, int) before = Read();
        // The handlers note moments in the middle of the calls, where the price may be taken and
        // the prize not yet given.
        m_game.Controller.GoldChangedEvent += _ => moments.Note();
        Oddballs.OnRavozorAdded += _ => moments.Note();
        Oddballs.OnRavozorGatched += _ => moments.Note();
        moments.Note();
        Oddballs.BuyDraw();
        moments.Note();
        Oddballs.AcceptDuplicate();
        moments.Note();
        Oddballs.CommitPendingRewards();
        moments.Note();
        (double, int) after = isDuplicate ? (10, 11) : (0, 1);
        // Reading back each noted moment may give just two states, before and after. A state such
        // as (0, 0) for a new oddball would mean that the 5 gold were lost. For a duplicate the
        // end is 5 - 5 + 10 = 10 gold and 10 + 1 oddballs.
        Assert.Equal([before, after], moments.Replay(Read).Distinct());

        (double, int) Read() => (m_game.Controller.CurrentGoldTotal, Oddballs.Ravozors.Sum(static oddball => oddball.NumOwned));
    }

    [Fact]
    public void One_helps_while_its_room_is_owned()
    {
        // Output +1 in room 0; upgrades +0.25 for rooms 3 everywhere.
        Meet(0, 3);
        // The oddball is known, but nobody owns its room yet, so it doesn't help.
        Assert.Equal(default, m_game.Room(0).RavozorPerk);
        m_game.Buy(0);
        m_game.Buy(3);
        Assert.Equal(20, m_game.Room(0).ModifiedValue);
        Oddballs.AddRavozor(Oddballs.Ravozors[0]);
        // Owning room 3 in the first world is enough for the perk to reach that room in all six
        // environments.
        Assert.All(Enumerable.Range(0, 6), environment => Assert.Equal(new RoomPerk(0, .25), m_game.Room(3, environment).RavozorPerk));

        m_game.Restart();
        // The second copy of number 0 and the restart must not add the perk again.
        Assert.Equal(20, m_game.Room(0).ModifiedValue);
        // Selling the shares takes the rooms and with them the perks, while the oddballs stay.
        // Buying room 0 once more is enough to bring its perk back.
        m_game.Controller.SharesSold();
        Assert.All(m_game.Rooms.Generators, static room => Assert.Equal(default, room.RavozorPerk));
        Assert.Equal(2, Oddballs.GetOwnedCount());
        Assert.Equal(new RoomPerk(1, 0), m_game.Buy(0).RavozorPerk);
    }

    [Fact]
    public void Others_help_critters_and_the_drone()
    {
        // The four live in the rooms of the same numbers, so each needs its own purchase.
        Meet(1, 5, 7, 9);
        m_game.Buy(1);
        m_game.Buy(5);
        m_game.Buy(7);
        m_game.Buy(9);
        Assert.Equal(new SectorPerk(.5f, .25f, .25f), RavozorPerksManager.Instance.GetSectorPerk(0));
        Assert.Equal(1, FairieManager.Instance.DroneIVIParams.MultiplierBonus);
        m_game.Controller.SharesSold();
        Assert.Equal((default, 0), (RavozorPerksManager.Instance.GetSectorPerk(0), FairieManager.Instance.DroneIVIParams.MultiplierBonus));
    }

    [Fact]
    public void One_without_looks_is_never_met_and_keeps_its_place()
    {
        // Has to be set before the data is read again, since the setup decides who is valid.
        Oddballs.IsKnown = static name => name != "CaptainSock";
        Oddballs.SetupRavozorData(PackedGameData.ReadFiles()["RavozorData"]);
        Oddballs.GetUniqueRavozorCount(out _, out int total);
        // The unknown one keeps index 2 as an invalid entry. Without that gap DiscoSnail would
        // move from 3 to 2, and saved numbers would point to the wrong oddballs.
        Assert.Equal((59, false, "DiscoSnail"), (total, Oddballs.Ravozors[2].IsValid, Oddballs.Ravozors[3].Data!.ResourcesName));
        Assert.Null(Oddballs.GetRavozorForRoom(0, 2));
        Assert.DoesNotContain("Ravozor2", ((ValueMap)Oddballs.ToDictionary()["RavozorsOwned"]!).Keys);
    }

    [Fact]
    public void The_way_to_space_begins_with_a_free_draw()
    {
        TutorialManager.Instance.Forget(TutorialType.UnlockSpace);
        TutorialManager.Instance.StartTutorial(TutorialType.UnlockSpace);
        TutorialManager.Instance.StopTutorial(TutorialType.UnlockSpace);
        // Killing the game right after the tutorial shows that the free draw was already saved.
        m_game.Kill();
        Assert.Equal(1, Oddballs.NumFreeSpins);
    }

    [Theory]
    [InlineData(0, "Greenhouse income", "Burrow, Greenhouse")]
    [InlineData(3, "25%", "Burrow, Arcade")]
    [InlineData(7, "25% more gold", "Burrow, Brewery")]
    [InlineData(9, "Drone boost +1", "Burrow, Reactor")]
    public void Its_card_says_where_it_lives_and_what_it_does(int id, string perk, string location)
    {
        Assert.Contains(perk, RavozorTextData.Perk(Oddballs.Ravozors[id].Data!));
        Assert.Equal(location, RavozorTextData.Location(Oddballs.Ravozors[id].Data!));
    }

    /// <summary>
    /// Adds oddballs as gifts, without a price or a draw; the ids are indexes into Ravozors.
    /// </summary>
    private static void Meet(params IReadOnlyList<int> ids)
    {
        foreach (int id in ids)
        {
            Oddballs.AddRavozor(Oddballs.Ravozors[id]);
        }
    }

    /// <summary>
    /// Sends a single row and relies on the other settings staying as they are, since tests call it
    /// several times in a row.
    /// </summary>
    private static void Set(string setting, double value) =>
        Oddballs.SetupRavozorSettings([new ValueMap { ["Setting"] = setting, ["Value"] = value }]);
}
