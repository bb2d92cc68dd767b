namespace BrakmorTolvin.Synth;

/// <summary>
/// All sounds of the game by the names of their scores. Effects are rendered into memory; music is kept in files and read from there
/// while it plays.
/// </summary>
public sealed class SoundLibrary
{
    private readonly Dictionary<string, SoundClip[]> m_effects = [];
    private readonly Dictionary<string, SoundClip> m_tracks = [];
    private readonly string m_folder;

    /// <summary>Reads all scores, which takes a moment: do it on a worker thread. Nothing is rendered yet.</summary>
    /// <param name="assets">The folder that holds "sounds" and "music".</param>
    /// <param name="folder">Where rendered music is kept; all other files there are removed.</param>
    public SoundLibrary(string assets, string folder)
    {
        m_folder = folder;
        var scores = new ScoreFolder(assets);
        foreach (string name in scores.Effects)
        {
            m_effects[name] = [.. scores.Read(name, out _).Select(score => MakeEffect(name, score))];
        }

        foreach (string name in scores.Tracks)
        {
            Score score = scores.Read(name, out string text)[0];
            var recording = new Recording(GetPath(name), text, score);
            m_tracks[name] = SoundClip.Stream(name, score.Length, recording.Open, isStereo: true);
        }
    }

    public IReadOnlyCollection<string> EffectNames => m_effects.Keys;

    public IReadOnlyCollection<string> TrackNames => m_tracks.Keys;

    /// <summary>Null when there is no score of that name.</summary>
    public SoundClip? Effect(string name) => Takes(name) is [SoundClip first, ..] ? first : null;

    /// <summary>The variants of an effect, for the caller to choose from.</summary>
    public IReadOnlyList<SoundClip> Takes(string name) => m_effects.GetValueOrDefault(name, []);

    /// <summary>Null when there is no score of that name.</summary>
    public SoundClip? Track(string name) => m_tracks.GetValueOrDefault(name);

    /// <summary>Renders what has not been needed yet, one sound at a time so that the game keeps its pace, effects first.</summary>
    public async Task PrepareAllAsync(CancellationToken cancellation = default)
    {
        foreach (SoundClip clip in m_effects.Values.SelectMany(static takes => takes).Concat(m_tracks.Values))
        {
            cancellation.ThrowIfCancellationRequested();
            await clip.Prepare().ConfigureAwait(false);
        }

        RemoveStrangers();
    }

    private static SoundClip MakeEffect(string name, Score score) => new(name, score.Length, () =>
    {
        var samples = new short[score.Frames];
        new Ensemble(score).Play(samples, isStereo: false);
        return samples;
    });

    private string GetPath(string name) => Path.Combine(m_folder, name + ".sound");

    /// <summary>Music that the game no longer has, and files left half written when the machine went down.</summary>
    private void RemoveStrangers()
    {
        HashSet<string> paths = [.. m_tracks.Keys.Select(GetPath)];
        foreach (string path in Directory.EnumerateFiles(m_folder, "*.sound*").Where(path => !paths.Contains(path)))
        {
            File.Delete(path);
        }
    }
}
