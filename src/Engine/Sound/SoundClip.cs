namespace BrakmorTolvin.Engine;

/// <summary>
/// A recorded or computed sound: 16-bit samples at <see cref="SoundMixer.Rate"/>, left and right in turn when it is stereo.
/// </summary>
public sealed class SoundClip
{
    /// <summary>Sample frames in a page of a long sound, two thirds of a second.</summary>
    public const int PageFrames = 32768;

    private readonly Lazy<Task> m_ready;
    private Func<short[]>? m_render;
    private Func<PageReader>? m_open;
    private PageReader? m_reader;
    private short[]? m_samples;

    public SoundClip(string name, short[] samples, bool isStereo = false)
    {
        Name = name;
        IsStereo = isStereo;
        Frames = samples.Length / Channels;
        m_samples = samples;
        m_ready = new Lazy<Task>(Task.CompletedTask);
    }

    /// <summary>
    /// A clip whose samples are computed on a worker thread when it is first needed. Playing it early is fine: it begins when it is
    /// ready.
    /// </summary>
    public SoundClip(string name, double length, Func<short[]> render, bool isStereo = false)
        : this(name, length, isStereo) => m_render = render;

    private SoundClip(string name, double length, bool isStereo)
    {
        Name = name;
        IsStereo = isStereo;
        Frames = (int)Math.Round(length * SoundMixer.Rate);

        // The main thread and a worker may both ask first.
        m_ready = new Lazy<Task>(() => Task.Run(IsStream ? Open : Render));
    }

    public string Name { get; }

    public bool IsStereo { get; }

    /// <summary>Seconds at pitch 1.</summary>
    public float Length => (float)Frames / SoundMixer.Rate;

    internal int Channels => IsStereo ? 2 : 1;

    internal int Frames { get; }

    /// <summary>Null until they have been computed.</summary>
    internal short[]? Samples => Volatile.Read(ref m_samples);

    internal bool IsStream => m_open is not null;

    /// <summary>Null until the clip has been opened, and for clips that are whole in memory.</summary>
    internal PageReader? Reader => Volatile.Read(ref m_reader);

    /// <summary>
    /// A long clip that is never whole in memory: it is opened on a worker thread when first needed, and read while it plays.
    /// </summary>
    public static SoundClip Stream(string name, double length, Func<PageReader> open, bool isStereo = false) =>
        new(name, length, isStereo) { m_open = open };

    /// <summary>Has the samples computed now, so that the clip is ready when it is played.</summary>
    public Task Prepare() => m_ready.Value;

    public override string ToString() => Name;

    private void Open()
    {
        try
        {
            Volatile.Write(ref m_reader, m_open!());
        }
        catch (Exception exception)
        {
            Faults.Report(exception, $"Sound \"{Name}\"");
            Volatile.Write(ref m_reader, static (_, samples) => samples.Clear());
        }
    }

    private void Render()
    {
        short[] samples = [];
        try
        {
            samples = m_render!();
        }
        catch (Exception exception)
        {
            Faults.Report(exception, $"Sound \"{Name}\"");
        }

        m_render = null;

        // The mixer counts on the announced length.
        Array.Resize(ref samples, Frames * Channels);
        Volatile.Write(ref m_samples, samples);
    }
}
