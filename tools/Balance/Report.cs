/*
 * Builds the Markdown page that compares the stories with the targets. s_targets says what to read
 * from a story and between which bounds it should lie, and Write fills its template by having
 * WriteRow and Judge go through them for the players in Table. The impatient player is left out
 * there and appears in Compare alone, next to the quick one. Stories need an entry for each day
 * played, as days are looked up by position.
 */
namespace BrakmorTolvin.Balance;

/// <summary>Holds the players' stories against what the game's pace should be.</summary>
internal sealed class Report(Dictionary<Player, Story> stories, int days)
{
    /// <summary>On any day; half of the shortest sitting.</summary>
    public static readonly TimeSpan MostWait = TimeSpan.FromMinutes(5);

    /// <summary>After that, who holds the buy button has bought within a minute of coming back what there is.</summary>
    private const int DaysWithoutLongWaits = 30;

    private static readonly int[] s_daysToCompare = [1, 7, 30, 180];

    /// <summary>
    /// First takes its bounds in days since the start, Wait in minutes and Count as plain numbers.
    /// The .0 in 5 / 86400.0 matters, because whole numbers would divide to 0. Static fields are
    /// set in the order in which they stand, so MostWait has to stay above this one; below it, the
    /// limit for the first month would be 0.
    /// </summary>
    private static readonly Target[] s_targets =
    [
        First(Milestone.Purchase, "within 5 seconds", 0, 5 / 86400.0),
        Wait("Longest wait for a purchase on the first day", "1 minute", static story => story.Days[0].LongestWait, 1),
        Wait("Something new in the first hour, on average", "every minute", static story => story.AverageWaitForNews, 1),
        Wait("Longest wait for something new in that hour", "2 minutes", static story => story.LongestWaitForNews, 2),
        First(Milestone.World(2), "within the first hour", 0, 1 / 24.0),
        First(Milestone.Ending, "on the first day", 0, .5),
        First(Milestone.World(3), "within 2 days", .25, 2),
        First(Milestone.World(4), "within the first week", 2, 7),
        First(Milestone.World(5), "in the second week", 7, 14),
        First(Milestone.PlatinumRoom, "after 1 to 3 weeks", 7, 21),
        First(Milestone.World(6), "after 2 to 4 weeks", 14, 28),
        First(Milestone.AllRooms, "after 5 to 10 weeks", 35, 70),
        Wait(
            "Longest wait for a purchase in the first month",
            Describe(MostWait),
            static story => story.Days.Take(DaysWithoutLongWaits).Max(static day => day.LongestWait),
            MostWait.TotalMinutes),
        Count("Sittings without anything worth buying", "none", static story => story.Days.Sum(static day => day.IdleSittings), 0),
        Count(
            "Days in a row without a new upgrade, oddball or metal of a room",
            "14 at most",
            static story => story.LongestTimeWithoutFirsts,
            14),
    ];

    /// <summary>
    /// What stands in braces is worked out; figures in the prose, such as day 75, are fixed and
    /// have to be kept true by hand. The template's indentation isn't part of the text, so rows
    /// joined with line breaks fit in without any.
    /// </summary>
    public string Write() => $"""
        # The pace of the game
        This page and its picture are written by `dotnet run -c Release --project tools/Balance`, which plays {days} days with the game's own
        rules and the tables in [assets/data](../assets/data), an hour a day in four sittings. `.ci/run` fails when it writes anything else.

        Everybody opens whatever is new, buys what pays back soonest and holds the button while it costs next to nothing, ends incidents, has
        the dog catch critters, and ends the world when the game advises it. They take every present of the store, break the pig when it is
        full, collect missions, and spend the gold on coin copiers, oddballs and long naps.

        - **Slow** buys something else every three seconds, **quick** twice a second. Another world takes both two seconds more.
        - **Videos**: takes the drone's boost and the greater income of the time away whenever they are offered, and keeps the wheel at its
          best. That is up to thirty times the income, so these two may be earlier than a target says, but not later.

        | | Should be | {string.Join(" | ", Table.Select(static entry => entry.Key.Name))} |
        |-|-|{string.Concat(Table.Select(static _ => "-|"))}
        {string.Join('\n', s_targets.Select(WriteRow))}

        ✗ misses the target, ↑ is earlier, thanks to the videos. Nothing is worth buying while all that is affordable pays back a hundred times
        as slowly as the best.

        Who holds the button buys in a minute what would otherwise take a whole sitting, and then waits for the next big thing. So the limit of
        {Describe(MostWait)} no longer holds for every day, as it did for players who didn't hold it. Later days with a longer wait, and the longest of them: {CountLongWaits()}.

        After day 75 a new thing is nearly always a sight of the master plan or a mutants' upgrade, every week or two. In between the
        numbers grow, worlds end, and missions and feasts come round again.

        ![Cash, rooms, worlds, ends of the world and the longest wait over the days](balance.svg)

        ## Ending the world at every chance
        The impatient player is as quick as the quick one, but presses the red button as soon as that pays a single mutant. It must
        not beat playing.

        | Most cash, and mutants | {Player.Quick.Name} | {Player.Impatient.Name} |
        |-|-|-|
        {string.Join('\n', s_daysToCompare.Where(day => day <= days).Select(Compare))}

        ## How to change it
        - A room pays its first unit back after 24 seconds at a price of 4, and ever more slowly the dearer it is: with the price to the power
          of 0.28 up to a billion, then 0.64, and 0.55 from 1E30 on. More of that slows everybody down, and the quick more than the slow.
        - The first hour stays lively while rooms and upgrades stand close together in price: up to 3E10 most cost less than twice what
          comes before them, and the rooms' levels fill the gaps.
        - World 6 is made for months. Its units get dearer by 4 % only, so there are thousands of them, and from 1700 on every 50 double a room's
          income. Its rooms pay ten times less than their price says; that sets when all 60 are there.
        - The master plan (`Upgrade_All11` to `26`) follows: each step makes all income five times as much. Where steps are closer together
          than three powers of ten the game runs away, where they are ten apart it stands still.
        - The dearest mutants' upgrades (from `Mutation_Laboratory2` on) stand between those steps. Nearly all of them double a room's
          speed, which is felt however much a colony earns, as some per cent more income wouldn't be.
        - Income grows a little more slowly than prices from there on. That keeps who has thirty times as much only some steps ahead, and
          everybody below 1E170 in half a year. Numbers end at 1E308.
        - An ended incident pays about a minute of income. More of that, or of its mutants, adds up to a second economy.
        - Gold comes to about {GoldPerDay:0} a day. Missions pay most of it.
        - The prices of worlds set when each of them opens, and hardly touch the speed of the rest.
        - The game advises a new world when that is half as rich again (`WorthwhileGain` in `InvestorManager`).

        """;

    /// <summary>
    /// Headings, rows and long waits all go through this, so the columns keep the same order of
    /// players.
    /// </summary>
    private IEnumerable<KeyValuePair<Player, Story>> Table => stories.Where(static entry => !entry.Key.Habits.IsImpatient);

    /// <summary>
    /// A day's Gold is the sum so far, so the last day has the total: 9000 after 180 days makes 50
    /// a day. That is then averaged over the players.
    /// </summary>
    private double GoldPerDay => Table.Average(entry => entry.Value.Days[^1].Gold / days);

    private string WriteRow(Target target) =>
        $"| {target.What} | {target.Text} | {string.Join(" | ", Table.Select(entry => Judge(target, entry.Value, entry.Key.Habits)))} |";

    /// <summary>
    /// Both bounds are allowed values. Comparisons with null are false, so what wasn't reached
    /// misses the target, even with videos. Take world 4, meant for 2 to 7 days: at 1.5 days it
    /// gets ✗ for the slow player and ↑ for the slow one with videos, and at 8 days ✗ for both.
    /// </summary>
    private static string Judge(Target target, Story story, Habits habits)
    {
        double? reached = target.Read(story);
        string mark = reached >= target.Least && reached <= target.Most ? ""
            : reached < target.Least && habits.WatchesVideos ? " ↑"
            : " ✗";
        return target.Describe(reached) + mark;
    }

    private string CountLongWaits() => string.Join("; ", Table.Select(static entry =>
    {
        // Runs of up to 30 days leave this empty; the count is then 0, and Max, which would throw,
        // isn't reached.
        List<TimeSpan> waits = [.. entry.Value.Days.Skip(DaysWithoutLongWaits).Select(static day => day.LongestWait)];
        int count = waits.Count(static wait => wait > MostWait);
        return count == 0 ? $"{entry.Key.Name} none" : $"{entry.Key.Name} {count}, {Describe(waits.Max())}";
    }));

    private string Compare(int day) => $"| Day {day} | {WriteWealth(Player.Quick, day)} | {WriteWealth(Player.Impatient, day)} |";

    private string WriteWealth(Player player, int day)
    {
        // Days count from 1 and the list from 0. Write passes no day beyond those played, which
        // would lie outside the list.
        Day end = stories[player].Days[day - 1];
        return $"{end.Cash:0.#E0}, {end.Mutants:0.#E0}";
    }

    /// <summary>
    /// The milestone is both the row's heading and the key in Firsts, so it has to be the very text
    /// that Diary notes.
    /// </summary>
    private static Target First(string milestone, string text, double leastDays, double mostDays) =>
        new(milestone, text, story => story.WhenFirst(milestone)?.TotalDays, leastDays, mostDays, DescribeDays);

    /// <summary>
    /// Reading and limit go through the same conversion to days, so a wait of exactly the limit
    /// still passes, and DescribeDays serves moments and waits alike.
    /// </summary>
    private static Target Wait(string what, string text, Func<Story, TimeSpan> read, double mostMinutes) =>
        new(what, text, story => read(story).TotalDays, 0, TimeSpan.FromMinutes(mostMinutes).TotalDays, DescribeDays);

    private static Target Count(string what, string text, Func<Story, int> read, int most) =>
        new(what, text, story => read(story), 0, most, static count => count is 0 ? "none" : $"{count}");

    private static string DescribeDays(double? days) => Describe(days is { } known ? TimeSpan.FromDays(known) : null);

    /// <summary>
    /// The first arm that fits wins: 150 seconds stay "150 s", 5 minutes become "5 min", and from
    /// two hours on the clock's day number stands. null needs an arm of its own, because the last
    /// one reads Value.
    /// </summary>
    private static string Describe(TimeSpan? time) => time switch
    {
        null => "not reached",
        { TotalMinutes: < 3 } => $"{time.Value.TotalSeconds:0} s",
        { TotalHours: < 2 } => $"{time.Value.TotalMinutes:0} min",
        _ => $"day {SimulatedClock.GetDay(time.Value)}",
    };

    /// <summary>
    /// Least and Most are in the unit that Read returns, which is days for First and Wait. Read
    /// gives null for what wasn't reached.
    /// </summary>
    private sealed record Target(
        string What, string Text, Func<Story, double?> Read, double Least, double Most, Func<double?, string> Describe);
}
