/*
 * Checks incidents, which stop a room until they are tapped away and then pay a prize. Strike puts
 * one into the game, StartIncident makes it take taps, Tap lowers its health, and the tap that
 * reaches zero pays and frees the room. End runs through these steps in one call. Start replaces
 * the game by one with changed settings, so it has to come before anything is bought. Further
 * tests cover the waves, saving and loading, and that no moment of the payout can be saved half
 * done.
 */
namespace BrakmorTolvin.Rules.Tests;

public sealed class IncidentTests : IDisposable
{
    /// <summary>
    /// Not readonly, because Start puts another game here.
    /// </summary>
    private PlayedGame m_game = new();

    private static IncidentsManager Incidents => IncidentsManager.Instance;

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void An_incident_stops_its_room_until_it_is_tapped_away()
    {
        CurrencyGenerator room = m_game.Buy(0, 10);
        Incident incident = Strike();
        Assert.False(room.IsActive);
        // A tap before StartIncident has no effect, so the health stays at 20.
        incident.OnIncidentTapped();
        Assert.Equal(20, incident.Health);

        incident.StartIncident();
        Tap(incident, 19);
        double cash = m_game.Cash;
        string? text = null;
        Incidents.OnIncidentEnded += (_, prize, said) => text = prize + said;
        // The first of these three taps ends the incident. The other two may not pay or count
        // again, which the exact sum and the single finished incident show.
        Tap(incident, 3);
        Assert.True(room.IsActive);
        // The prize is 15 seconds of the room's earnings for each of the 20 points of health.
        Assert.Equal(room.ValuePerSecond * 15 * 20, m_game.Cash - cash, 1e-6);
        Assert.Equal($"Cash+ {room.ValuePerSecond * 15 * 20:N0}", text);
        Assert.Equal(1, m_game.Controller.IncidentsFinished);
    }

    /// <summary>
    /// Setting one proportion to 100 and that of coins to 0 makes the prize certain. Ten investors
    /// at a reward of .01 and 20 points of health gain 10 * .01 * 20 = 2, which makes 12.
    /// </summary>
    [Theory]
    [InlineData("MutantProportion", 12, 0)]
    [InlineData("GoldProportion", 10, 5)]
    public void Other_prizes_are_investors_and_gold(string certain, double investors, double gold)
    {
        Start(("CoinProportion", 0), (certain, 100), ("MutantReward", .01));
        m_game.Buy(0);
        m_game.Investors.AddSharesBonus(10);
        End(Strike());
        Assert.Equal((investors, gold), (Math.Round(m_game.Investors.CurrentInvestorTotal, 4), m_game.Controller.CurrentGoldTotal));
    }

    [Fact]
    public void An_event_pays_its_own_currency_for_its_own_kind_until_every_reward_is_collected()
    {
        m_game.Buy(0);
        IncidentData kind = Incidents.Database[0];
        EventModeManager.Instance.StartEvent(new EventData
        {
            ID = "Party",
            IncidentData = kind,
            IncidentSpawnChance = 100,
            IncidentCurrencyRange = (5, 6),
            Rewards = [new("Gold", 5, 0)],
        }, "guid", long.MaxValue);
        Incident incident = Strike();
        Assert.Equal(kind.ID, incident.IncidentId);
        End(incident);
        Assert.Equal(5, m_game.Controller.EventCurrency);
        Assert.Equal(0, m_game.Controller.CurrentGoldTotal);

        // With its one reward collected the event has nothing left to pay for, so the next
        // incident gives ordinary cash and the currency stays at 5.
        EventModeManager.Instance.CollectedReward(0);
        Incidents.DestroyIncident(incident);
        double cash = m_game.Cash;
        End(Strike());
        Assert.Equal(5, m_game.Controller.EventCurrency);
        Assert.True(m_game.Cash > cash);
    }

    [Fact]
    public void Waves_come_again_also_when_one_found_no_room()
    {
        // Equal bounds take the chance out of the interval: a wave is due every 10 seconds.
        Start(("MinSpawnTime", 10), ("MaxSpawnTime", 10));
        // Two waves pass without a room to strike. The timer has to go on all the same, or the
        // rooms bought next would never be hit.
        m_game.Play(25);
        Assert.Empty(Incidents.Incidents);
        m_game.Buy(0);
        m_game.Buy(1);
        m_game.Buy(2);
        m_game.Play(10);
        Assert.InRange(Incidents.Incidents.Count, 1, 2);
        // Ten more intervals may not pile up incidents while some are still standing.
        m_game.Play(100);
        Assert.InRange(Incidents.Incidents.Count, 1, 2);

        Incidents.Incidents.ForEach(Incidents.DestroyIncident);
        m_game.Play(11);
        Assert.True(Incidents.IncidentsActive);
    }

    [Fact]
    public void The_end_of_the_world_takes_them_all()
    {
        m_game.Buy(0);
        Strike();
        m_game.Controller.SharesSold();
        Assert.False(Incidents.IncidentsActive);
        Assert.True(m_game.Buy(0).IsActive);
        // The restart shows that the cleared incidents don't come back from the save either.
        m_game.Restart();
        Assert.True(m_game.Room(0).IsActive);
    }

    [Fact]
    public void A_restart_keeps_what_is_left_to_tap()
    {
        m_game.Buy(0);
        Incident incident = Strike();
        incident.StartIncident();
        Tap(incident, 7);
        m_game.Kill();

        incident = Incidents.GetIncidentForLocation(0, -1)!;
        // 7 of 20 taps are done, so 13 are left and the room is still stopped. The incident is
        // back in the state Created, so it has to be started again before it takes taps.
        Assert.Equal((13, 20, false), (incident.Health, incident.MaxHealth, m_game.Room(0).IsActive));
        Assert.Equal(Incident.State.Created, incident.CurrentState);
    }

    /// <summary>
    /// Health is kept between 1 and the maximum: 0 becomes 1 and 99 becomes 20. A maximum of 15 is
    /// read as 16. An unusable room gives no incident at all.
    /// </summary>
    [Theory]
    [InlineData("0", "15", 0, 1, 16)]
    [InlineData("99", "20", 0, 20, 20)]
    [InlineData("5", "20", 3, 0, 0)]
    [InlineData("5", "20", 77, 0, 0)]
    [InlineData("5", "20", "north", 0, 0)]
    public void Saved_incidents_are_read_with_care(object health, object maxHealth, object room, int expected, int expectedMost)
    {
        m_game.Buy(0);
        Incidents.FromDictionary(new ValueMap
        {
            ["Incidents"] = new List<object?>
            {
                5L,
                new ValueMap { ["Environment"] = 0L },
                new ValueMap { ["Environment"] = 0L, ["Room"] = room, ["ResourceName"] = "Gone", ["Health"] = health,
                    ["MaxHealth"] = maxHealth },
            },
        });
        Incident? incident = Incidents.GetIncidentForLocation(0, -1);
        Assert.Equal((expected, expectedMost), (incident?.Health ?? 0, incident?.MaxHealth ?? 0));
    }

    [Theory]
    [InlineData("CoinProportion")]
    [InlineData("MutantProportion")]
    [InlineData("GoldProportion")]
    public void No_moment_loses_or_doubles_the_prize(string certain)
    {
        // Setting CoinProportion twice in the first case works because a later row overrides an
        // earlier one.
        Start(("CoinProportion", 0), (certain, 100));
        m_game.Buy(0);
        m_game.Investors.AddSharesBonus(10);
        Incident incident = Strike();
        incident.StartIncident();
        Tap(incident, 19);
        (double, double, double, int, int) before = Read();

        // Every event raised by the last tap notes a moment, as if the game ended right there.
        // Replay then loads them one by one and reads the result.
        using var moments = new Moments(m_game);
        m_game.Room(0).OnDataChanged += _ => moments.Note();
        m_game.Controller.GoldChangedEvent += _ => moments.Note();
        m_game.Investors.OnCurrentInvestorTotalChanged += moments.Note;
        Incidents.OnIncidentStateChanged += _ => moments.Note();
        Incidents.OnIncidentEnded += (_, _, _) => moments.Note();
        moments.Note();
        Tap(incident, 1);
        moments.Note();
        (double, double, double, int, int) after = Read();

        List<(double, double, double, int, int)> found = moments.Replay(Read);
        Assert.NotEqual(before, after);
        // Each noted save has to show either the state before the tap or the one after it. A
        // mixture, such as a paid prize with the incident still alive, would be a third value.
        Assert.Equal([before, after], found.Distinct());
        // Guards against a test that passes because hardly any moments were noted.
        Assert.True(found.Count >= 10);

        // The room earns a little with every start.
        (double, double, double, int, int) Read() => (
            Math.Round(m_game.Cash / 100),
            m_game.Investors.CurrentInvestorTotal,
            m_game.Controller.CurrentGoldTotal,
            m_game.Controller.IncidentsFinished,
            Incidents.Incidents.Count(static incident => incident.Health > 0));
    }

    private static Incident Strike()
    {
        Incidents.InstantiateIncidents(1);
        // Fails unless exactly one incident stands, so earlier ones have to be removed first.
        return Assert.Single(Incidents.Incidents);
    }

    private static void Tap(Incident incident, int times)
    {
        for (int tap = 0; tap < times; tap++)
        {
            incident.OnIncidentTapped();
        }
    }

    private static void End(Incident incident)
    {
        incident.StartIncident();
        // The health is read once, before the first tap, so the count doesn't shrink along the
        // way.
        Tap(incident, incident.Health);
    }

    private void Start(params (string Key, object Value)[] settings)
    {
        // The old game goes first, because the managers are shared through static instances.
        m_game.Dispose();
        // The settings are added behind the existing rows, so they take precedence over the plain
        // values.
        m_game = new PlayedGame(data: PlainGameData.With("IncidentsData", rows =>
            rows.AddRange(settings.Select(static entry => new List<object?> { entry.Key, entry.Value }))));
    }
}
