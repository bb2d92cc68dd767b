/*
 * Turns the events of a running game into a Story. The constructor subscribes to the person and
 * the game's managers, and the handlers note first times, news, gold and waits as they happen.
 * Write looks each second for the rest: time away, a change of the day and two milestones about
 * rooms. EndDay stores the day's figures and starts afresh; the caller has to call it once more
 * for the last day.
 */
using BrakmorTolvin.Game;

namespace BrakmorTolvin.Balance;

/// <summary>Notes what a person reaches, and when.</summary>
internal sealed class Diary
{
    /// <summary>After a longer gap between two seconds of play the person was away.</summary>
    private static readonly TimeSpan s_glance = TimeSpan.FromSeconds(2);

    private readonly SimulatedClock m_clock;
    /// <summary>
    /// Keys of the things already counted. It isn't emptied when a day or a world ends, so getting
    /// something again is no first.
    /// </summary>
    private readonly HashSet<string> m_known = [];
    private TimeSpan m_lastSecond;
    private TimeSpan m_lastPurchase;
    private TimeSpan m_longestWait;
    private int m_day = 1;
    private int m_purchases;
    private int m_idleSittings;
    private int m_firsts;
    private double m_gold;
    private double m_lastGold;

    public Diary(SimulatedClock clock, Person person)
    {
        m_clock = clock;
        person.Bought += NotePurchase;
        TolvinGameController.Instance.BrakmorHappened += () => Note(Milestone.Ending);
        TolvinGameController.Instance.GoldChangedEvent += NoteGold;
        UpgradesManager.Instance.OnUpgradePurchaseFromUI += bought =>
        {
            foreach (QVListItem upgrade in bought)
            {
                NoteNews(upgrade.ObjectId);
            }
        };
        InvestorManager.Instance.PurchaseMade += upgrade => NoteNews(upgrade.ObjectId);
        RavozorManager.Instance.OnRavozorAdded += oddball => NoteNews(oddball.Key);
        foreach (CurrencyGenerator room in CurrencyGeneratorManager.Instance.Generators)
        {
            // The key holds the rarity instead of the level, so a room counts again when its metal
            // changes, not at each level.
            room.OnLevelUp += (_, _, level) =>
                NoteNews($"{room.GeneratorListIndex} {room.ObjectId} {CurrencyGeneratorManager.Instance.GetLevel(level).Rarity}");
        }

        TolvinGameController.Instance.SectorPurchased += world => Note(Milestone.World(world + 1));
    }

    /// <summary>
    /// News begins with 0, so the wait for the first new thing counts too, and Count - 1 is the
    /// number of things bought.
    /// </summary>
    public Story Story { get; } = new([], [TimeSpan.Zero], []);

    /// <summary>Called every second before the person acts, and once at the end.</summary>
    public void Write()
    {
        // The old wait ends when the person was last seen, and a new one starts now: last seen at
        // 900 s and back at 20000 s, the time between counts for nothing. This has to come before
        // m_lastSecond moves on, and before EndDay, so that an idle last sitting belongs to its
        // own day.
        if (m_clock.Passed - m_lastSecond > s_glance)
        {
            NoteWait(m_lastSecond);
            m_lastPurchase = m_clock.Passed;
            EndSitting();
        }

        m_lastSecond = m_clock.Passed;
        if (m_clock.Day > m_day)
        {
            EndDay();
        }

        CurrencyGeneratorManager rooms = CurrencyGeneratorManager.Instance;
        if (TolvinGameController.Instance.MaxPlatinumRoomsPrevious > 0)
        {
            Note(Milestone.PlatinumRoom);
        }

        if (rooms.NumGeneratorsUnlocked == rooms.Generators.Count)
        {
            Note(Milestone.AllRooms);
        }
    }

    public void EndDay()
    {
        NoteWait(m_lastSecond);
        CurrencyGeneratorManager rooms = CurrencyGeneratorManager.Instance;
        TolvinGameController game = TolvinGameController.Instance;
        // m_day still names the day that is over, while the clock may already show the next.
        Story.Days.Add(new Day(
            m_day,
            m_longestWait,
            m_idleSittings,
            m_firsts,
            game.MaxCashUserSeenPreviously,
            InvestorManager.Instance.CurrentInvestorTotal,
            m_gold,
            rooms.MaxGeneratorPurchased,
            rooms.MaxGeneratorListPurchased + 1,
            game.LifeTimeResets));
        m_longestWait = TimeSpan.Zero;
        m_idleSittings = m_firsts = 0;
        m_day = m_clock.Day;
    }

    private void EndSitting()
    {
        m_idleSittings += m_purchases == 0 ? 1 : 0;
        m_purchases = 0;
    }

    private void NoteNews(string thing) => m_firsts += m_known.Add(thing) ? 1 : 0;

    private void NoteGold(double gold)
    {
        // Adds gains and leaves out spending: balances of 10, 4 and 9 make 10 + 0 + 5 = 15.
        m_gold += Math.Max(gold - m_lastGold, 0);
        m_lastGold = gold;
    }

    /// <summary>
    /// TryAdd keeps the earliest time, so Write may report a milestone again every second.
    /// </summary>
    private void Note(string milestone) => Story.Firsts.TryAdd(milestone, m_clock.Passed);

    private void NoteWait(TimeSpan end)
    {
        m_longestWait = end - m_lastPurchase > m_longestWait ? end - m_lastPurchase : m_longestWait;
        m_lastPurchase = end;
    }

    private void NotePurchase(bool isNew)
    {
        Note(Milestone.Purchase);
        m_purchases++;
        NoteWait(m_clock.Passed);
        if (isNew && m_clock.Passed <= TimeSpan.FromHours(1))
        {
            Story.News.Add(m_clock.Passed);
        }
    }
}
