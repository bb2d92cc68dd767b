namespace BrakmorTolvin.Balance;

/// <summary>Holds the diary against what the game's pace should be.</summary>
internal static class Report
{
    public static string Write(Diary diary, int days)
    {
        (string What, string Target, TimeSpan? Reached, TimeSpan Least, TimeSpan Most)[] targets =
        [
            (Milestone.Purchase, "within 5 seconds", diary.WhenFirst(Milestone.Purchase), TimeSpan.Zero, TimeSpan.FromSeconds(5)),
            ("Longest wait for a purchase in the first hour", "1 minute", diary.LongestWait, TimeSpan.Zero, TimeSpan.FromMinutes(1)),
            ("Something new in the first hour, on average", "every minute", TimeSpan.FromHours(1) / diary.NewsInFirstHour, TimeSpan.Zero,
                TimeSpan.FromMinutes(1)),
            News("first 20 minutes", 0, 20, 1),
            News("rest of the first hour", 20, 60, 2),
            World(2, "within the first hour", 0, 1 / 24.0),
            (Milestone.Ending, "on the first day", diary.WhenFirst(Milestone.Ending), TimeSpan.FromMinutes(30), TimeSpan.FromHours(12)),
            World(3, "within 2 days", 0.25, 2),
            World(4, "within the first week", 2, 7),
            World(5, "in the second week", 7, 14),
            World(6, "after 2 to 4 weeks", 14, 28),
            (Milestone.PlatinumRoom, "after 1 to 3 weeks", diary.WhenFirst(Milestone.PlatinumRoom), TimeSpan.FromDays(7),
                TimeSpan.FromDays(21)),
            (Milestone.AllRooms, "after 4 to 8 weeks", diary.WhenFirst(Milestone.AllRooms), TimeSpan.FromDays(28), TimeSpan.FromDays(56)),
        ];
        return $"""
            # The pace of the game
            This page and its picture are written by `dotnet run -c Release --project tools/Balance`, which plays {days} days with the game's own
            rules and the tables in [assets/data](../assets/data). Its person opens whatever is new, buys what pays back soonest, plays an hour a
            day, ends incidents, and ends the world when that doubles the income. It never watches a film, taps no presents and spends no gold, so
            most people are faster: with a boost of 4 that never ends, everything comes in about half the time.

            | | Should be | Is | |
            |-|-|-|-|
            {string.Join('\n', targets.Select(static target =>
                $"| {target.What} | {target.Target} | {Describe(target.Reached)} | {(target.Reached >= target.Least && target.Reached <= target.Most ? "✓" : "✗")} |"))}

            ![Cash, mutants, rooms, worlds and ends of the world over the days](balance.svg)

            ## How to change it
            - A room pays its first unit back after 24 seconds at a price of 4, and ever more slowly the dearer it is: with the price to the power
              of 0.28 up to a billion, then 0.56, and 0.52 from 1E30 on. Above about 0.6 the game comes to a stop, below about 0.45 it runs away,
              because mutants grow with the square root of all earnings.
            - The first hour stays lively while rooms and upgrades stand close together in price: up to 3E10 most cost less than twice what
              comes before them, and the rooms' levels fill the gaps.
            - An ended incident pays about a minute of income. More of that, or of its mutants, adds up to a second economy.
            - The prices of worlds set when each of them opens, and hardly touch the speed of the rest.
            - Everything that raises all income at once (`Upgrade_All`, `Mutation_All`, levels with a bonus) shortens what follows it.

            """;

        (string, string, TimeSpan?, TimeSpan, TimeSpan) News(string part, int from, int to, int most) => (
            $"Longest wait for something new in the {part}",
            most == 1 ? "1 minute" : $"{most} minutes",
            diary.GetLongestWaitForNews(TimeSpan.FromMinutes(from), TimeSpan.FromMinutes(to)),
            TimeSpan.Zero,
            TimeSpan.FromMinutes(most));

        (string, string, TimeSpan?, TimeSpan, TimeSpan) World(int number, string target, double least, double most) =>
            (Milestone.World(number), target, diary.WhenFirst(Milestone.World(number)), TimeSpan.FromDays(least), TimeSpan.FromDays(most));
    }

    private static string Describe(TimeSpan? time) => time switch
    {
        null => "not reached",
        { TotalMinutes: < 3 } => $"{time.Value.TotalSeconds:0} s",
        { TotalHours: < 2 } => $"{time.Value.TotalMinutes:0} min",
        { TotalDays: < 1 } => $"{time.Value.TotalHours:0} h",
        _ => $"day {time.Value.Days + 1}",
    };
}
