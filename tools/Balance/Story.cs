namespace BrakmorTolvin.Balance;

/// <summary>What became of one player: when something was reached for the first time, and how every day ended.</summary>
/// <param name="News">Moments in the first hour at which something was bought that isn't just one more unit of a room, from 0 on.</param>
internal sealed record Story(Dictionary<string, TimeSpan> Firsts, List<TimeSpan> News, List<Day> Days)
{
    public TimeSpan? WhenFirst(string milestone) => Firsts.TryGetValue(milestone, out TimeSpan time) ? time : null;

    public TimeSpan AverageWaitForNews => TimeSpan.FromHours(1) / (News.Count - 1);

    /// <summary>In days.</summary>
    public int LongestTimeWithoutFirsts
    {
        get
        {
            int longest = 0;
            int time = 0;
            foreach (Day day in Days)
            {
                time = day.Firsts > 0 ? 0 : time + 1;
                longest = Math.Max(longest, time);
            }

            return longest;
        }
    }

    /// <summary>Between two of the <see cref="News"/>, or from the last of them to the end of the hour.</summary>
    public TimeSpan LongestWaitForNews => News.Zip(News.Skip(1).Append(TimeSpan.FromHours(1))).Max(static wait => wait.Second - wait.First);
}

/// <summary>A day of play and how it ended; cash, rooms and worlds are the most there ever were at once.</summary>
/// <param name="LongestWait">With the game in view, from one purchase to the next.</param>
/// <param name="IdleSittings">In which nothing was bought.</param>
/// <param name="Firsts">Upgrades, oddballs and rooms' metals that the player has never had before.</param>
/// <param name="Gold">All that the player has got so far.</param>
internal sealed record Day(
    int Number, TimeSpan LongestWait, int IdleSittings, int Firsts, double Cash, double Mutants, double Gold, int Rooms, int Worlds,
    int Endings);

internal static class Milestone
{
    public const string Purchase = "First purchase";
    public const string Ending = "First end of the world";
    public const string PlatinumRoom = "First platinum room";
    public const string AllRooms = "All 60 rooms at once";

    public static string World(int number) => $"World {number}";
}
