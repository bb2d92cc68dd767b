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
    private bool m_isMusicMissing;

    /// <summary>Reads all scores, which takes a moment: do it on a worker thread. Nothing is rendered yet.</summary>
    /// <param name="assets">The folder that holds "sounds" and "music".</param>
    /// <param name="folder">Where rendered music is kept; what is left of older versions is removed there.</param>
    public SoundLibrary(string assets, string folder)
    {
        m_folder = folder;
        var scores = new ScoreFolder(assets);
        foreach (string name in scores.Effects)
        {
            Add(name, () => m_effects[name] = [.. scores.Read(name, out _).Select(score => MakeEffect(name, score))]);
        }

        foreach (string name in scores.Tracks)
        {
            Add(name, () => m_tracks[name] = MakeTrack(name, scores.Read(name, out string text)[0], text));
        }
    }

    public IReadOnlyCollection<string> EffectNames => m_effects.Keys;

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

    /// <summary>A score that can't be read costs its own sound only.</summary>
    private static void Add(string name, Action read)
    {
        try
        {
            read();
        }
        catch (Exception exception) when (exception is ScoreException or IOException)
        {
            Faults.Report(exception, $"Sound \"{name}\"");
        }
    }

    private static SoundClip MakeEffect(string name, Score score) => new(name, score.Length, () =>
    {
        short[] samples = new short[score.Frames];
        new Ensemble(score).Play(samples, isStereo: false);
        return samples;
    });

    private SoundClip MakeTrack(string name, Score score, string text)
    {
        var recording = new Recording(GetPath(name), text, score);
        return SoundClip.Stream(name, score.Length, () => Open(recording), isStereo: true);
    }

    /// <summary>A track that finds no place in the folder is silent. One report speaks for all of them.</summary>
    private PageReader Open(Recording recording)
    {
        try
        {
            return recording.Open();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            if (!Interlocked.Exchange(ref m_isMusicMissing, true))
            {
                // An exception that was never thrown is a single line.
                Faults.Report(new IOException(exception.Message), "Some music is missing");
            }

            return static (_, samples) => samples.Clear();
        }
    }

    private string GetPath(string name) => Path.Combine(m_folder, name + ".sound");

    /// <summary>Music that the game no longer has, and files left half written when the machine went down.</summary>
    private void RemoveStrangers()
    {
        if (!Directory.Exists(m_folder))
        {
            return;
        }

        HashSet<string> kept = [.. m_tracks.Keys.Select(GetPath)];
        foreach (string path in Directory.GetFiles(m_folder, "*.sound*").Where(path => !kept.Contains(path)))
        {
            File.Delete(path);
        }
    }
}
