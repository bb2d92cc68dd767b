namespace BrakmorTolvin.Balance;

/// <summary>Holds the players' stories against what the game's pace should be.</summary>
internal sealed class Report(Dictionary<Player, Story> stories, int days)
{
    /// <summary>On any day; half of the shortest sitting.</summary>
    public static readonly TimeSpan MostWait = TimeSpan.FromMinutes(5);

    private static readonly int[] s_daysToCompare = [1, 7, 30, 120];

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
            "Longest wait for a purchase on any day",
            Describe(MostWait),
            static story => story.Days.Max(static day => day.LongestWait),
            MostWait.TotalMinutes),
    ];

    public string Write() => $"""
        # The pace of the game
        This page and its picture are written by `dotnet run -c Release --project tools/Balance`, which plays {days} days with the game's own
        rules and the tables in [assets/data](../assets/data), an hour a day in four sittings. Everybody opens whatever is new, buys what pays
        back soonest, ends incidents, and ends the world when the game advises it. Nobody taps critters or spends gold.

        - **Slow** buys one thing every three seconds, **quick** two a second.
        - **Videos**: takes the drone's boost and the greater income of the time away whenever they are offered, and has the wheel at 4 all the
          time. So these two may be earlier than a target says, but not later.

        | | Should be | {string.Join(" | ", Table.Select(static entry => entry.Key.Name))} |
        |-|-|{string.Concat(Table.Select(static _ => "-|"))}
        {string.Join('\n', s_targets.Select(WriteRow))}

        ✗ misses the target. Days with a longer wait for a purchase than {Describe(MostWait)}: {ListLongWaits()}.

        ![Cash, rooms, worlds, ends of the world and the longest wait over the days](balance.svg)

        ## Ending the world at every chance
        The impatient player is as quick as the quick one, but presses the red button as soon as that pays a single mutant. It must
        not beat playing.

        | Most cash, and mutants | {Player.Quick.Name} | {Player.Impatient.Name} |
        |-|-|-|
        {string.Join('\n', s_daysToCompare.Where(day => day <= days).Select(Compare))}

        ## How to change it
        - A room pays its first unit back after 24 seconds at a price of 4, and ever more slowly the dearer it is: with the price to the power
          of 0.28 up to a billion, then 0.56, and 0.52 from 1E30 on. Above about 0.6 the game comes to a stop, below about 0.45 it runs away,
          because mutants grow with the square root of all earnings.
        - The first hour stays lively while rooms and upgrades stand close together in price: up to 3E10 most cost less than twice what
          comes before them, and the rooms' levels fill the gaps.
        - An ended incident pays about a minute of income. More of that, or of its mutants, adds up to a second economy.
        - Missions pay one and a half to two gold a day, and few of them take longer than two days. Nobody collects them here.
        - The prices of worlds set when each of them opens, and hardly touch the speed of the rest.
        - Everything that raises all income at once (`Upgrade_All`, `Mutation_All`, levels with a bonus) shortens what follows it.
        - Once all rooms are open, the master plan (`Upgrade_All11` to `52`) keeps the game going: a page whenever cash has grown by 1E5, each
          worth 150 times all income before it. At 130 the quickest player has nothing left to buy after 16 weeks; more than 150 is faster.
        - The game advises a new world when that is half as rich again (`WorthwhileGain` in `InvestorManager`). At a quarter everything comes
          later; at twice as rich the quick players run out of things to buy after three months.
        - A new feature that raises income for good makes everybody faster from its day on. There is room for five times the income of those
          with videos: they then come to about 1E245 in 120 days, still without a long wait. Numbers end at 1E308. What goes beyond that is
          best taken back at the master plan, and hardly to be felt in the first weeks.

        """;

    private IEnumerable<KeyValuePair<Player, Story>> Table => stories.Where(static entry => !entry.Key.Habits.IsImpatient);

    private string WriteRow(Target target)
    {
        IEnumerable<string> cells = Table.Select(entry =>
        {
            TimeSpan? reached = target.Read(entry.Value);
            bool isMet = reached <= target.Most && (reached >= target.Least || entry.Key.Habits.WatchesVideos);
            return Describe(reached) + (isMet ? "" : " ✗");
        });
        return $"| {target.What} | {target.Text} | {string.Join(" | ", cells)} |";
    }

    private string ListLongWaits()
    {
        string[] waits =
        [
            .. from entry in Table
               from day in entry.Value.Days
               where day.LongestWait > MostWait
               select $"{entry.Key.Name} on day {day.Number} ({Describe(day.LongestWait)})",
        ];
        return waits.Length == 0 ? "none" : string.Join(", ", waits);
    }

    private string Compare(int day) => $"| Day {day} | {WriteWealth(Player.Quick, day)} | {WriteWealth(Player.Impatient, day)} |";

    private string WriteWealth(Player player, int day)
    {
        Day end = stories[player].Days[day - 1];
        return $"{end.Cash:0.#E0}, {end.Mutants:0.#E0}";
    }

    private static Target First(string milestone, string text, double leastDays, double mostDays) =>
        new(milestone, text, story => story.WhenFirst(milestone), TimeSpan.FromDays(leastDays), TimeSpan.FromDays(mostDays));

    private static Target Wait(string what, string text, Func<Story, TimeSpan?> read, double mostMinutes) =>
        new(what, text, read, TimeSpan.Zero, TimeSpan.FromMinutes(mostMinutes));

    private static string Describe(TimeSpan? time) => time switch
    {
        null => "not reached",
        { TotalMinutes: < 3 } => $"{time.Value.TotalSeconds:0} s",
        { TotalHours: < 2 } => $"{time.Value.TotalMinutes:0} min",
        _ => $"day {SimulatedClock.GetDay(time.Value)}",
    };

    private sealed record Target(string What, string Text, Func<Story, TimeSpan?> Read, TimeSpan Least, TimeSpan Most);
}
