namespace BrakmorTolvin.Game;

/// <summary>The clips of all sounds by the names of their scores.</summary>
/// <param name="Takes">The variants of an effect; none when there is no such effect.</param>
/// <param name="Track">A piece of music.</param>
public sealed record SoundBank(Func<string, IReadOnlyList<SoundClip>> Takes, Func<string, SoundClip?> Track)
{
    /// <summary>
    /// The game plays its sounds at small volumes, to have room for the big moments. This brings an everyday click to the loudness of
    /// other programs.
    /// </summary>
    private const float Loudness = 3;

    /// <summary>Fetches the clips without holding up the game. Without it there is no sound.</summary>
    public static Func<Task<SoundBank>>? Source { get; set; }

    /// <summary>Hands the clips to the players of sounds and music.</summary>
    internal static async Task Load()
    {
        if (Source is not null && await Source() is { } bank && SoundManager.Exists)
        {
            SoundGroup.Master.Volume = Loudness;
            SoundManager.Instance.Open(bank);
            MusicManager.Instance.Open(bank);
        }
    }
}
