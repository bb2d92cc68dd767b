namespace BrakmorTolvin.Engine;

/// <summary>Adds up all sounds under way. The device calls it from its own thread; nothing here waits or allocates.</summary>
public sealed class SoundMixer
{
    /// <summary>Sample frames a second.</summary>
    public const int Rate = 48000;

    /// <summary>Sample frames that are computed at a time, 5 ms.</summary>
    internal const int BlockFrames = 256;

    private const int MostVoices = 96;

    private readonly VoiceRun[] m_voices = [.. Enumerable.Range(0, MostVoices).Select(static _ => new VoiceRun())];
    private readonly Limiter m_limiter = new(BlockFrames * 2);
    private readonly float[] m_block = new float[BlockFrames * 2];
    private int m_given = BlockFrames * 2;

    /// <summary>Writes the next samples, left and right in turn, each between -1 and 1.</summary>
    public void Mix(Span<float> output)
    {
        while (output.Length > 0)
        {
            if (m_given == m_block.Length)
            {
                MixBlock();
                m_given = 0;
            }

            int count = Math.Min(output.Length, m_block.Length - m_given);
            m_block.AsSpan(m_given, count).CopyTo(output);
            m_given += count;
            output = output[count..];
        }
    }

    /// <summary>Moves all sounds on as if they had been heard, for a machine that has no device.</summary>
    internal void Skip(float seconds)
    {
        int frames = (int)(seconds * Rate);
        foreach (VoiceRun voice in m_voices)
        {
            voice.Skip(frames);
        }
    }

    /// <summary>A voice that is free to be started, or null when all are busy.</summary>
    internal VoiceRun? TakeVoice()
    {
        foreach (VoiceRun voice in m_voices)
        {
            if (voice.IsFree)
            {
                return voice;
            }
        }

        return null;
    }

    private void MixBlock()
    {
        Array.Clear(m_block);
        bool isHeld = MainLoop.IsPaused;
        foreach (VoiceRun voice in m_voices)
        {
            voice.Mix(m_block, isHeld);
        }

        m_limiter.Process(m_block);
    }
}
