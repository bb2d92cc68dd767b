/*
 * Checks how critters arrive, walk, pay and leave, by driving a fresh PlayedGame and reading the
 * FairieManager singleton. Tests either let game time run with Play until a wave comes, or place
 * one critter directly through SpawnPresent and tap it. A room has to be bought first where income
 * matters, because prizes are measured in its seconds of income. Tests that compare cash also set
 * HasFreeFairyGold beforehand, since otherwise the first prize is gold. Dispose ends the game
 * after each test.
 */
namespace BrakmorTolvin.Rules.Tests;

public sealed class CritterTests : IDisposable
{
    private PlayedGame m_game = new();

    private static FairieManager Critters => FairieManager.Instance;

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void Waves_fill_an_environment_and_pass_by_without_a_prize()
    {
        List<string> killed = [];
        Critters.PestDestroyed += (name, _) => killed.Add(name);
        m_game.Play(60);
        // With no room bought, a whole minute brings nobody.
        Assert.Empty(Critters.Presents);

        // The room is owned but stopped, which shows that a wave needs a bought room and not a
        // running one. Nobody is there 30.5 seconds later, and after 44.5 seconds all five are.
        m_game.Buy(0).IsActive = false;
        m_game.Play(30.5);
        Assert.Empty(Critters.Presents);
        m_game.Play(14);
        Assert.Equal(5, Critters.Presents.Count);
        Assert.All(Critters.Presents, static critter => Assert.Equal(0, critter.SectorIndex));
        for (int second = 0; second < 100; second++)
        {
            m_game.Play(1);
            Assert.InRange(Critters.Presents.Count, 0, 5);
        }

        // The critters of these hundred seconds left untapped, so leaving alone must not raise
        // PestDestroyed.
        Assert.Empty(killed);
    }

    [Fact]
    public void A_tap_pays_seconds_of_income_once()
    {
        CurrencyGenerator room = m_game.Buy(0);
        // Marks the free gold as already given, so the tap pays cash and the difference can be
        // measured.
        m_game.Controller.HasFreeFairyGold = true;
        FairiePresent critter = Come();
        double cash = m_game.Cash;
        critter.OnTapPrize();
        critter.OnTapPrize();
        // Two taps pay two seconds of income in total, so the second one added nothing, and the
        // count of squished pests agrees.
        Assert.Equal(room.ValuePerSecond * 2, m_game.Cash - cash, 1e-6);
        Assert.Equal(1, m_game.Controller.PestsSquished);
        Assert.Empty(Critters.Presents);
        m_game.Kill();
        Assert.Equal(room.ValuePerSecond * 2, m_game.Cash - cash, .1);
    }

    [Fact]
    public void The_first_prize_is_gold()
    {
        m_game.Buy(0);
        Come().OnTapPrize();
        Come().OnTapPrize();
        // Two prizes were taken but one gold was paid: the first tap sets HasFreeFairyGold, and
        // the second finds it set.
        Assert.Equal(1, m_game.Controller.CurrentGoldTotal);
        Assert.True(m_game.Controller.HasFreeFairyGold);
    }

    [Fact]
    public void No_moment_loses_or_doubles_the_prize()
    {
        m_game.Buy(0);
        FairiePresent critter = Come();
        using var moments = new Moments(m_game);
        (double, int, bool) before = Read();
        m_game.Controller.GoldChangedEvent += _ => moments.Note();
        Critters.GoldFromPest += _ => moments.Note();
        Critters.PestDestroyed += (_, _) => moments.Note();
        moments.Note();
        critter.OnTapPrize();
        moments.Note();
        // Distinct keeps the order of first appearance, so the states seen at the noted moments
        // must be the one before the tap and then the one after it. A moment with the gold already
        // added but the pest not yet counted would show up as a third value and fail.
        Assert.Equal([before, Read()], moments.Replay(Read).Distinct());

        (double, int, bool) Read() =>
            (m_game.Controller.CurrentGoldTotal, m_game.Controller.PestsSquished, m_game.Controller.HasFreeFairyGold);
    }

    [Fact]
    public void The_end_of_the_world_stops_those_on_their_way_too()
    {
        m_game.Buy(0);
        m_game.Play(32);
        Come();
        Critters.SpawnPresent(0, null, null, 5, false);
        m_game.Controller.SharesSold();
        m_game.Play(10);
        // Ten seconds after the reset nobody has turned up, so arrivals still pending were dropped
        // together with the critters already there.
        Assert.Empty(Critters.Presents);

        m_game.Buy(0);
        m_game.Play(45);
        // Waves start over once a room is owned again, and 45 seconds are enough for a full five.
        Assert.Equal(5, Critters.Presents.Count);
    }

    [Fact]
    public void One_walks_within_its_place_and_turns_round()
    {
        m_game.Buy(0);
        FairiePresent critter = Come();
        var turns = new HashSet<int>();
        // Runs until the critter's own life ends, in quarter seconds, so its position is checked
        // all along the walk. The .03 leaves room for a small overshoot at the turning points.
        while (critter.IsAlive)
        {
            Assert.InRange(critter.Anchor, critter.MinAnchor - .03f, critter.MaxAnchor + .03f);
            turns.Add(critter.Direction);
            m_game.Play(.25);
        }

        // Both directions must have been seen. They are sorted because a HashSet promises no
        // order.
        Assert.Equal([-1, 1], turns.Order());
    }

    [Fact]
    public void Collectibles_raise_the_drops_of_their_environment()
    {
        CurrencyGenerator room = m_game.Buy(0);
        m_game.Controller.HasFreeFairyGold = true;
        Critters.OnRavozorPerkChanged(0, new SectorPerk(.5f, 0, 0));
        double cash = m_game.Cash;
        Come().OnTapPrize();
        // The perk of .5 raises the usual two seconds of income by half: 2 * 1.5 = 3.
        Assert.Equal(room.ValuePerSecond * 3, m_game.Cash - cash, 1e-6);
    }

    [Fact]
    public void An_events_critter_pays_its_currency()
    {
        m_game.Buy(0);
        m_game.Controller.HasFreeFairyGold = true;
        EventModeManager.Instance.StartEvent(new EventData
        {
            ID = "Party",
            PestSpawnChance = 0,
            PestCurrencyRange = (4, 4),
            CurrencyData = new CurrencyData { ID = "Token" },
            TokenIconData = new TokenIconData { ID = "Token" },
            Rewards = [new("Gold", 100)],
        }, "guid", long.MaxValue);
        int misses = 0;
        // Draws until an event critter comes. PestSpawnChance is 0, yet no more than ten misses
        // are allowed, so a run of misses has to end by itself.
        while (!Critters.GetBasicPresent().IsEvent)
        {
            misses++;
        }

        Assert.InRange(misses, 0, 10);
        Critters.SpawnPresent(0, null, null, 0, true);
        Critters.Presents[^1].OnTapPrize();
        // The range (4, 4) has one possible value, which makes the payment exact.
        Assert.Equal(4, m_game.Controller.EventCurrency);
    }

    [Fact]
    public void Somebody_out_of_sight_takes_taps_as_well()
    {
        m_game.Buy(0);
        Critters.SpawnPresent(0, Critters.SpecialEnemyParams.Templates[0], null, 0, false);
        FairiePresent visitor = Critters.Presents[^1];
        visitor.OnTapPrize();
        Assert.True(visitor.IsAlive);
        // The tap is counted although the visitor lives on, unlike the critters from Come, which
        // are gone after one tap.
        Assert.Equal(1, m_game.Controller.PestsSquished);
    }

    [Fact]
    public void A_critter_dresses_for_its_environment_and_rather_for_an_event()
    {
        PresentTemplate critter = new("char_present_rat") { EnvironmentVisuals = new Dictionary<int, string> { [2] = "Christmas" } };
        Critters.SpawnPresent(0, critter, null, 0, false);
        Critters.SpawnPresent(2, critter, null, 0, false);
        Critters.SpawnPresent(2, critter, new PestAttachData { ID = "Hat", Attachment = "Halloween" }, 0, true);
        // Without an entry for sector 0 there is no visual, sector 2 finds "Christmas", and the
        // attachment's "Halloween" goes before the sector's own.
        Assert.Equal([null, "Christmas", "Halloween"], Critters.Presents.Select(static present => present.Visual));
    }

    /// <summary>
    /// Puts a critter into sector 0 without waiting for a wave. New ones are added at the end of
    /// Presents, so the last is the one just made.
    /// </summary>
    private static FairiePresent Come()
    {
        Critters.SpawnPresent(0, null, null, 0, false);
        return Critters.Presents[^1];
    }
}
