/*
 * Play hands out samples from a block held in m_left and m_right and calls PlayBlock when it is
 * used up. That starts the notes due, sums the tones of each part in m_dry, mixes them to both
 * sides and to the room, then adds the room and brightens the result. Sounding tones, room,
 * filters and the place in the score live on between calls, so one instance plays one score
 * straight through. A loop is first played in by the constructor, unheard.
 */
namespace BrakmorTolvin.Synth;

/// <summary>
/// Plays a score from its beginning, as many samples at a time as are asked for. A loop has been playing for a while before: so what
/// rings on from its end is there when it begins, and the seam can't be heard.
/// </summary>
internal sealed class Ensemble
{
    private const int BlockFrames = Tone.BlockFrames;

    private readonly Score m_score;
    private readonly Room m_room;
    private readonly Dictionary<Part, List<Tone>> m_parts = [];
    private readonly float[] m_left = new float[BlockFrames];
    private readonly float[] m_right = new float[BlockFrames];
    private readonly float[] m_sent = new float[BlockFrames];
    private readonly float[] m_dry = new float[BlockFrames];
    private float m_warmLeft;
    private float m_warmRight;
    private int m_frame;
    private int m_turn;
    private int m_next;
    /// <summary>
    /// Starts as used up, so that the first call to Play gets a new block.
    /// </summary>
    private int m_given = BlockFrames;

    public Ensemble(Score score)
    {
        m_score = score;
        m_room = new Room(score.RoomTime);
        if (score.IsLoop)
        {
            PlayIn();
        }
    }

    /// <summary>Gives the next samples, left and right in turn, or both together on one channel.</summary>
    public void Play(Span<short> samples, bool isStereo)
    {
        // Each pass gives one frame; in stereo that is two samples, so the span must hold an even
        // number.
        for (int index = 0; index < samples.Length; m_given++)
        {
            if (m_given == BlockFrames)
            {
                PlayBlock();
                m_given = 0;
            }

            if (isStereo)
            {
                samples[index++] = ToSample(m_left[m_given]);
                samples[index++] = ToSample(m_right[m_given]);
            }
            else
            {
                samples[index++] = ToSample((m_left[m_given] + m_right[m_given]) * 0.5f);
            }
        }
    }

    private void PlayIn()
    {
        float longest = 0;
        foreach (Note note in m_score.Notes)
        {
            longest = MathF.Max(longest, note.Part.Instrument.GetLength(note.Stroke));
        }

        int blocks = (int)((longest + m_score.RoomTime * 1.5f) * SoundMixer.Rate) / BlockFrames + 1;
        // Counted in blocks, a lead-in of 25 for a loop of 10 needs 3 turns and starts at 5: it
        // plays 5, 10 and 10 and stops exactly at the beginning.
        int turns = (blocks * BlockFrames + m_score.Frames - 1) / m_score.Frames;
        m_turn = -turns;
        m_frame = turns * m_score.Frames - blocks * BlockFrames;
        // Notes before the starting frame would get a negative delay from StartNotes, so they are
        // passed over.
        while (m_next < m_score.Notes.Length && m_score.Notes[m_next].StartFrame < m_frame)
        {
            m_next++;
        }

        while (m_turn < 0)
        {
            PlayBlock();
        }
    }

    private void PlayBlock()
    {
        StartNotes();
        Array.Clear(m_left);
        Array.Clear(m_right);
        Array.Clear(m_sent);
        foreach ((Part part, List<Tone> tones) in m_parts)
        {
            if (tones.Count > 0)
            {
                PlayPart(part, tones);
            }
        }

        m_room.Add(m_sent, m_left, m_right);
        Brighten(m_left, ref m_warmLeft);
        Brighten(m_right, ref m_warmRight);
        m_frame += BlockFrames;
        // Both count whole blocks, so the frame can't step past the end.
        if (m_score.IsLoop && m_frame == m_score.Frames)
        {
            m_frame = 0;
            m_next = 0;
            m_turn++;
        }
    }

    /// <summary>Gives the upper tones twice their strength, which small loudspeakers need.</summary>
    private static void Brighten(Span<float> samples, ref float warm)
    {
        const float Approach = 0.16f;
        for (int index = 0; index < samples.Length; index++)
        {
            // A steady level passes unchanged once warm has caught up with it; a jump from 0 to 1
            // gives 1.84. Keeping warm between blocks avoids a break at their seams.
            warm += (samples[index] - warm) * Approach;
            samples[index] += samples[index] - warm;
        }
    }

    private void StartNotes()
    {
        for (; m_next < m_score.Notes.Length && m_score.Notes[m_next].StartFrame < m_frame + BlockFrames; m_next++)
        {
            Note note = m_score.Notes[m_next];
            if (!m_parts.TryGetValue(note.Part, out List<Tone>? tones))
            {
                m_parts.Add(note.Part, tones = []);
            }

            foreach (Layer layer in note.Part.Instrument.Layers)
            {
                Tone tone = layer.Start(note.Stroke);
                // Lies from 0 to BlockFrames - 1, as earlier blocks took all earlier notes.
                tone.Delay = note.StartFrame - m_frame;
                tones.Add(tone);
            }
        }
    }

    private void PlayPart(Part part, List<Tone> tones)
    {
        Array.Clear(m_dry);
        // From the back, so that the tone moved into a gap has already been played in this block.
        for (int index = tones.Count - 1; index >= 0; index--)
        {
            if (!tones[index].Add(m_dry))
            {
                tones[index] = tones[^1];
                tones.RemoveAt(tones.Count - 1);
            }
        }

        float volume = part.Volume * m_score.Gain;
        // In the middle both sides have full volume; a pan of 0.5 halves the left and leaves the
        // right.
        Tone.Mix(m_dry, m_left, volume * MathF.Min(1 - part.Pan, 1));
        Tone.Mix(m_dry, m_right, volume * MathF.Min(1 + part.Pan, 1));
        Tone.Mix(m_dry, m_sent, volume * part.Wet);
    }

    /// <summary>Peaks are bent, not cut, and stay a decibel below what fits.</summary>
    private static short ToSample(float value)
    {
        const float Straight = 0.65f;
        const float Bend = 0.2f;
        float size = MathF.Abs(value);
        if (size > Straight)
        {
            // The curve nears 0.85, so 1.05 becomes about 0.843 and the result fits a short.
            value = MathF.CopySign(Straight + Bend * MathF.Tanh((size - Straight) / Bend), value);
        }

        return (short)MathF.Round(value * 32767);
    }
}
