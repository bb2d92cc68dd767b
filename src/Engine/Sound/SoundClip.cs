namespace BrakmorTolvin.Engine;

/// <summary>
/// A recorded or computed sound: 16-bit samples at <see cref="SoundMixer.Rate"/>, left and right in turn when it is stereo.
/// </summary>
public sealed class SoundClip
{
    private readonly Func<short[]>? m_render;
    private short[]? m_samples;
    private Task? m_ready;

    public SoundClip(string name, short[] samples, bool isStereo = false)
    {
        Name = name;
        IsStereo = isStereo;
        Frames = samples.Length / Channels;
        m_samples = samples;
        m_ready = Task.CompletedTask;
    }

    /// <summary>
    /// A clip whose samples are computed on a worker thread when it is first needed. Playing it early is fine: it begins when it is
    /// ready.
    /// </summary>
    public SoundClip(string name, double length, Func<short[]> render, bool isStereo = false)
    {
        Name = name;
        IsStereo = isStereo;
        Frames = (int)Math.Round(length * SoundMixer.Rate);
        m_render = render;
    }

    public string Name { get; }

    public bool IsStereo { get; }

    /// <summary>Seconds at pitch 1.</summary>
    public float Length => (float)Frames / SoundMixer.Rate;

    internal int Channels => IsStereo ? 2 : 1;

    internal int Frames { get; }

    /// <summary>Null until they have been computed.</summary>
    internal short[]? Samples => Volatile.Read(ref m_samples);

    /// <summary>Has the samples computed now, so that the clip is ready when it is played.</summary>
    public Task Prepare() => m_ready ??= Task.Run(Render);

    public override string ToString() => Name;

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

        // The mixer counts on the announced length.
        Array.Resize(ref samples, Frames * Channels);
        Volatile.Write(ref m_samples, samples);
    }
}
