using BrakmorTolvin.Game;

namespace BrakmorTolvin.Balance;

/// <summary>How far the person has come by a moment; cash, rooms and worlds are the most there ever were at once.</summary>
internal readonly record struct Entry(TimeSpan Time, double Cash, int Rooms, int Worlds, double Mutants, int Endings);

/// <summary>Notes what the person reaches, and when.</summary>
internal sealed class Diary
{
    private static readonly TimeSpan s_hour = TimeSpan.FromHours(1);

    private readonly SimulatedClock m_clock;
    private readonly Dictionary<string, TimeSpan> m_firsts = [];
    private readonly List<TimeSpan> m_news = [TimeSpan.Zero];
    private TimeSpan m_lastPurchase;

    public Diary(SimulatedClock clock, Person person)
    {
        m_clock = clock;
        person.Bought += NotePurchase;
        TolvinGameController.Instance.BrakmorHappened += () => Note(Milestone.Ending);
        TolvinGameController.Instance.SectorPurchased += world => Note(Milestone.World(world + 1));
    }

    public List<Entry> Entries { get; } = [];

    /// <summary>In the first hour, between two purchases.</summary>
    public TimeSpan LongestWait { get; private set; }

    /// <summary>Things bought in the first hour that aren't just one more unit of a room.</summary>
    public int NewsInFirstHour => m_news.Count - 1;

    public TimeSpan? WhenFirst(string milestone) => m_firsts.TryGetValue(milestone, out TimeSpan time) ? time : null;

    /// <summary>Between two of the <see cref="NewsInFirstHour"/>, for waits that end in a part of that hour.</summary>
    public TimeSpan GetLongestWaitForNews(TimeSpan from, TimeSpan to) =>
        m_news.Zip(m_news.Skip(1).Append(s_hour))
            .Where(wait => wait.Second > from && wait.Second <= to)
            .Max(static wait => wait.Second - wait.First);

    /// <summary>Called every second.</summary>
    public void Write()
    {
        TolvinGameController game = TolvinGameController.Instance;
        CurrencyGeneratorManager rooms = CurrencyGeneratorManager.Instance;
        if (game.MaxPlatinumRoomsPrevious > 0)
        {
            Note(Milestone.PlatinumRoom);
        }

        if (rooms.NumGeneratorsUnlocked == rooms.Generators.Count)
        {
            Note(Milestone.AllRooms);
        }

        if ((int)m_clock.Passed.TotalSeconds % 60 == 0)
        {
            Entries.Add(new Entry(
                m_clock.Passed,
                game.MaxCashUserSeenPreviously,
                rooms.MaxGeneratorPurchased,
                rooms.MaxGeneratorListPurchased + 1,
                InvestorManager.Instance.CurrentInvestorTotal,
                game.LifeTimeResets));
        }
    }

    private void Note(string milestone) => m_firsts.TryAdd(milestone, m_clock.Passed);

    private void NotePurchase(bool isNew)
    {
        Note(Milestone.Purchase);
        if (m_clock.Passed > s_hour)
        {
            return;
        }

        TimeSpan wait = m_clock.Passed - m_lastPurchase;
        LongestWait = wait > LongestWait ? wait : LongestWait;
        m_lastPurchase = m_clock.Passed;
        if (isNew)
        {
            m_news.Add(m_clock.Passed);
        }
    }
}

internal static class Milestone
{
    public const string Purchase = "First purchase";
    public const string Ending = "First end of the world";
    public const string PlatinumRoom = "First platinum room";
    public const string AllRooms = "All 60 rooms at once";

    public static string World(int number) => $"World {number}";
}
