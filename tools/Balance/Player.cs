/*
 * Defines the players to compare and two ways to get a player's Story. Play runs the game in this
 * process, with the diary and the person taking turns. PlayElsewhere starts this same program
 * again with the number of days and the player's name, and reads the story as JSON from its
 * output. The name is thus a key as well as a label, and has to be unique in All.
 */
using System.Diagnostics;
using System.Text.Json;

namespace BrakmorTolvin.Balance;

/// <summary>A kind of person, and the days that one of them plays, in a process of its own, because one holds a single game.</summary>
internal sealed record Player(string Name, string Colour, Habits Habits)
{
    public static Player Slow { get; } = new("Slow", "#2a9d4a", Habits.Slow);

    public static Player Quick { get; } = new("Quick", "#2f6fd0", Habits.Quick);

    public static Player SlowWithVideos { get; } = new("Slow, videos", "#e08a1e", Habits.Slow with { WatchesVideos = true });

    public static Player QuickWithVideos { get; } = new("Quick, videos", "#c23b6a", Habits.Quick with { WatchesVideos = true });

    public static Player Impatient { get; } = new("Impatient", "#888", Habits.Quick with { IsImpatient = true });

    public static IReadOnlyList<Player> All { get; } = [Slow, Quick, SlowWithVideos, QuickWithVideos, Impatient];

    /// <summary>Plays here and now.</summary>
    public Story Play(int days)
    {
        using var game = new SimulatedGame();
        var person = new Person(Habits);
        var diary = new Diary(game.Clock, person);
        // The diary comes first, so that after a time away its new wait has begun before the
        // person buys; otherwise the absence would count as waiting.
        Routine.Follow(game, days, () =>
        {
            diary.Write();
            person.Act();
        });
        // No later day comes to make Write close the last one.
        diary.EndDay();
        return diary.Story;
    }

    /// <summary>Has another process play.</summary>
    public async Task<Story> PlayElsewhere(int days)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!, [days.ToString(), Name]) { RedirectStandardOutput = true };
        using Process process = Process.Start(start)!;
        // Read to the end before waiting: a full pipe would block the other process, and neither
        // would finish.
        string story = await process.StandardOutput.ReadToEndAsync();
        await process.WaitForExitAsync();
        return process.ExitCode == 0
            ? JsonSerializer.Deserialize<Story>(story)!
            : throw new InvalidOperationException($"The {Name} player has ended with {process.ExitCode}.");
    }
}
