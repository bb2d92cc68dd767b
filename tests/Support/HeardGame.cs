namespace BrakmorTolvin.Tests;

/// <summary>The game with silent sounds of a second and tracks of twenty, and ears that tell which of them play.</summary>
public sealed class HeardGame : IDisposable
{
    public const float TrackLength = 20;

    private readonly Dictionary<string, SoundClip> m_clips = [];

    /// <param name="hasScreens">With everything that a player sees and presses.</param>
    public HeardGame(bool hasScreens = false)
    {
        SoundBank.Source = () => Task.FromResult(new SoundBank(name => [Find(name, 1)], name => Find(name, TrackLength)));
        Game = new PlayedGame(hasScreens: hasScreens);
        Game.Play(2);
    }

    public PlayedGame Game { get; }

    public TolvinGameController Controller => Game.Controller;

    /// <summary>The names of the tracks that play, the loudest first.</summary>
    public string Music => Hear(MusicManager.Instance);

    public string Effects => Hear(SoundManager.Instance);

    public void Dispose()
    {
        Game.Dispose();
        SoundBank.Source = null;
    }

    private static string Hear(Component player) => string.Join(" ", player.Object.GetAllBelow<SoundSource>()
        .Where(source => source.IsPlaying && source.Group.Volume > 0 && (source.Group == SoundGroup.Music) == (player is MusicManager))
        .OrderByDescending(static source => source.Volume)
        .Select(static source => source.Clip!.Name));

    private SoundClip Find(string name, float length)
    {
        if (!m_clips.TryGetValue(name, out SoundClip? clip))
        {
            clip = m_clips[name] = SoundClip.Stream(name, length, static () => static (_, samples) => samples.Clear());
        }

        return clip;
    }
}
