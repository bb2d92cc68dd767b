namespace BrakmorTolvin.Engine;

/// <summary>One sound being played. Once it is over, all that is asked of it has no effect.</summary>
public readonly record struct Voice
{
    private readonly VoiceRun? m_run;
    private readonly int m_ticket;

    internal Voice(VoiceRun run)
    {
        m_run = run;
        m_ticket = run.Ticket;
    }

    /// <summary>Still under way; also while paused or silent.</summary>
    public bool IsRunning => Run is not null;

    /// <summary>Seconds of the clip that have been played.</summary>
    public float Time => Run?.Time ?? 0;

    private VoiceRun? Run => m_run is { IsRunning: true } run && run.Ticket == m_ticket ? run : null;

    /// <param name="volume">A factor; 0 lets the sound run on in silence.</param>
    /// <param name="pan">From -1, all left, to 1, all right.</param>
    public void SetVolume(float volume, float pan = 0) => Run?.SetVolume(volume, pan);

    /// <summary>2 plays at double speed, an octave higher.</summary>
    public void SetPitch(float pitch) => Run?.SetPitch(pitch);

    public void SetLoop(bool isLoop) => Run?.SetLoop(isLoop);

    public void SetPause(bool isPaused) => Run?.SetPause(isPaused);

    public void Stop() => Run?.Stop();
}
