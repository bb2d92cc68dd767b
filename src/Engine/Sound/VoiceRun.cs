namespace BrakmorTolvin.Engine;

/// <summary>
/// The working part of a <see cref="Voice"/>, shared by two threads without a lock: only the main thread takes a free one and fills
/// it in, only the mixer plays it and sets it free again. What may change in between are single values that the mixer reads anew for
/// every block. All changes of loudness, also those of stopping and pausing, are spread over one block, so that nothing clicks.
/// </summary>
internal sealed class VoiceRun
{
    /// <summary>Positions count in 2^-32 of a sample frame, so that loops never drift.</summary>
    private const int FractionBits = 32;

    private const float MostPitch = 16;

    private SoundClip m_clip = null!;
    private SampleStream? m_stream;
    private short[] m_piece = [];
    private SoundGroup m_group = null!;
    private long m_position;
    private long m_step;
    private float m_playedLeft;
    private float m_playedRight;
    private volatile float m_left;
    private volatile float m_right;
    private volatile bool m_isLoop;
    private volatile bool m_isPaused;
    private volatile bool m_isStopped;
    private volatile bool m_isTaken;
    private bool m_isFresh;

    /// <summary>The mixer's own note while it still writes to the run.</summary>
    private bool m_isOver;

    public int Ticket { get; private set; }

    public bool IsFree => !m_isTaken;

    public bool IsRunning => m_isTaken && !m_isStopped;

    public float Time => (float)((double)Volatile.Read(ref m_position) / (1L << FractionBits) / SoundMixer.Rate);

    public Voice Start(SoundClip clip, SoundGroup group, float volume, float pitch, float pan, bool isLoop, float start)
    {
        Ticket++;
        m_clip = clip;
        if (clip.IsStream && m_stream?.Clip != clip)
        {
            m_stream = new SampleStream(clip);
            m_piece = new short[((int)MostPitch * SoundMixer.BlockFrames + 2) * clip.Channels];
        }

        m_group = group;
        m_position = (long)(Math.Clamp(start, 0, clip.Length) * (double)SoundMixer.Rate) << FractionBits;

        // The attack of a sound is its own; in the middle of one the volume has to rise from nothing.
        m_isFresh = m_position == 0;
        m_playedLeft = 0;
        m_playedRight = 0;
        SetVolume(volume, pan);
        SetPitch(pitch);
        m_isLoop = isLoop;
        m_isPaused = false;
        m_isStopped = false;
        m_isTaken = true;
        return new Voice(this);
    }

    public void SetVolume(float volume, float pan)
    {
        m_left = volume * Math.Clamp(1 - pan, 0, 1);
        m_right = volume * Math.Clamp(1 + pan, 0, 1);
    }

    public void SetPitch(float pitch) => Volatile.Write(ref m_step, (long)(Math.Clamp(pitch, 0, MostPitch) * (double)(1L << FractionBits)));

    public void SetLoop(bool isLoop) => m_isLoop = isLoop;

    public void SetPause(bool isPaused) => m_isPaused = isPaused;

    public void Stop() => m_isStopped = true;

    /// <summary>Adds the next piece of the sound to a block of stereo samples.</summary>
    public void Mix(Span<float> block, bool isHeld)
    {
        if (m_isTaken)
        {
            Add(block, isHeld || m_isPaused || m_isStopped);
            Release();
        }
    }

    /// <summary>Lets time pass without a sound.</summary>
    public void Skip(int frames)
    {
        if (m_isTaken)
        {
            Pass(frames, m_isPaused);
            Release();
        }
    }

    /// <summary>The last thing the mixer does: from then on the main thread may start another sound here.</summary>
    private void Release()
    {
        if (m_isOver)
        {
            m_isOver = false;
            m_isTaken = false;
        }
    }

    private void Add(Span<float> block, bool isHeld)
    {
        if (m_clip.Samples is null && m_clip.Reader is null)
        {
            Pass(0, isHeld);
            return;
        }

        float gain = isHeld ? 0 : m_group.Gain;
        float left = m_left * gain;
        float right = m_right * gain;
        if (m_isFresh && !isHeld)
        {
            m_isFresh = false;
            m_playedLeft = left;
            m_playedRight = right;
        }

        if (m_playedLeft != 0 || m_playedRight != 0 || left != 0 || right != 0)
        {
            bool isHeard = m_clip.Samples is { } samples ? AddWhole(samples, block, left, right) : AddPiece(block, left, right);
            m_playedLeft = isHeard ? left : 0;
            m_playedRight = isHeard ? right : 0;
        }
        else
        {
            Pass(block.Length / 2, isHeld);
        }
    }

    private void Pass(int frames, bool isHeld)
    {
        if (m_isStopped)
        {
            m_isOver = true;
        }
        else if (!isHeld)
        {
            long position = m_position + frames * Volatile.Read(ref m_step);
            long end = (long)m_clip.Frames << FractionBits;
            if (position >= end)
            {
                m_isOver = !m_isLoop || end == 0;
                position = m_isOver ? end : position % end;
            }

            Volatile.Write(ref m_position, position);
        }
    }

    private bool AddWhole(short[] samples, Span<float> block, float left, float right)
    {
        long position = Add(samples, m_position, m_isLoop && samples.Length > 0, block, left, right);
        Volatile.Write(ref m_position, position);
        return true;
    }

    /// <summary>A piece that has not arrived from the file yet is waited for in silence.</summary>
    private bool AddPiece(Span<float> block, float left, float right)
    {
        int frame = (int)(m_position >> FractionBits);
        long offset = (uint)m_position;
        int frames = (int)((offset + (block.Length / 2 - 1) * Volatile.Read(ref m_step)) >> FractionBits) + 2;
        Span<short> piece = m_piece.AsSpan(0, (m_isLoop ? frames : Math.Min(frames, m_clip.Frames - frame)) * m_clip.Channels);
        if (!m_stream!.TryRead(frame, piece))
        {
            return false;
        }

        Add(piece, offset, false, block, left, right);
        Pass(block.Length / 2, m_isPaused);
        return true;
    }

    private long Add(ReadOnlySpan<short> samples, long position, bool isLoop, Span<float> block, float left, float right)
    {
        const float FullScale = 1 / 32768f;
        const float Fraction = 1f / (1L << FractionBits);
        int channels = m_clip.Channels;
        int frames = samples.Length / channels;
        long end = (long)frames << FractionBits;
        long step = Volatile.Read(ref m_step);
        float leftGain = m_playedLeft * FullScale;
        float rightGain = m_playedRight * FullScale;
        float leftRise = (left * FullScale - leftGain) * 2 / block.Length;
        float rightRise = (right * FullScale - rightGain) * 2 / block.Length;
        for (int index = 0; index < block.Length; index += 2)
        {
            if (position >= end)
            {
                if (!isLoop)
                {
                    m_isOver = true;
                    break;
                }

                position %= end;
            }

            int frame = (int)(position >> FractionBits);
            int next = frame + 1 < frames ? frame + 1 : isLoop ? 0 : frame;
            float share = (uint)position * Fraction;
            int from = frame * channels;
            int to = next * channels;
            block[index] += (samples[from] + (samples[to] - samples[from]) * share) * leftGain;
            from += channels - 1;
            to += channels - 1;
            block[index + 1] += (samples[from] + (samples[to] - samples[from]) * share) * rightGain;
            leftGain += leftRise;
            rightGain += rightRise;
            position += step;
        }

        return position;
    }
}
