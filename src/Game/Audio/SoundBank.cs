namespace BrakmorTolvin.Game;

/// <summary>The clips of all sounds by the names of their scores.</summary>
/// <param name="Takes">The variants of an effect; none when there is no such effect.</param>
/// <param name="Track">A piece of music.</param>
public sealed record SoundBank(Func<string, IReadOnlyList<SoundClip>> Takes, Func<string, SoundClip?> Track)
{
    /// <summary>Fetches the clips without holding up the game. Without it there is no sound.</summary>
    public static Func<Task<SoundBank>>? Source { get; set; }

    /// <summary>Hands the clips to the players of sounds and music.</summary>
    internal static async Task Load()
    {
        if (Source is not null && await Source() is { } bank && SoundManager.Exists)
        {
            SoundManager.Instance.Open(bank);
            MusicManager.Instance.Open(bank);
        }
    }
}
