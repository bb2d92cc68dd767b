namespace BrakmorTolvin.Synth;

/// <summary>A chord by its usual name: "C", "Am7", "F/A".</summary>
internal sealed class Chord
{
    private static readonly Dictionary<string, int[]> s_kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["6"] = [0, 4, 7, 9],
        ["m6"] = [0, 3, 7, 9],
        ["add9"] = [0, 4, 7, 14],
        ["madd9"] = [0, 3, 7, 14],
        ["9"] = [0, 4, 10, 14],
        ["sus4"] = [0, 5, 7],
        ["sus2"] = [0, 2, 7],
        ["7sus4"] = [0, 5, 7, 10],
        ["dim"] = [0, 3, 6],
        ["dim7"] = [0, 3, 6, 9],
        ["m7b5"] = [0, 3, 6, 10],
        ["aug"] = [0, 4, 8],
    };

    private readonly int m_root;
    private readonly int m_bass;
    private readonly int[] m_tones;

    public Chord(string name)
    {
        string[] halves = name.Split('/');
        ReadOnlySpan<char> kind = halves[0];
        ReadOnlySpan<char> bass = halves[^1];
        if (!Pitch.TryReadClass(ref kind, out m_root) || !s_kinds.TryGetValue(kind.ToString(), out int[]? tones)
            || !Pitch.TryReadClass(ref bass, out m_bass))
        {
            throw new ScoreException($"there is no chord \"{name}\"");
        }

        m_tones = tones;
    }

    /// <summary>A tone by its place in the scale above the root: 1, 3, 5, 7, or 8 for the octave.</summary>
    /// <param name="octave">The one whose C is nearest to the root.</param>
    public int GetTone(int degree, int octave)
    {
        int root = degree == 1 ? m_bass : m_root;
        return (root + 5) % 12 - 5 + (octave + 1) * 12 + degree switch
        {
            1 => 0,
            2 => 2,
            3 => m_tones[1],
            4 => 5,
            5 => m_tones.Length > 2 && m_tones[2] is >= 6 and <= 8 ? m_tones[2] : 7,
            6 => 9,
            7 => m_tones.Length > 3 && m_tones[3] < 12 ? m_tones[3] : 12,
            8 => 12,
            9 => 14,
            _ => throw new ScoreException($"a chord has no tone {degree}"),
        };
    }

    /// <summary>Lays the tones close together so that each voice moves as little as it can from the chord before.</summary>
    public int[] Voice(int octave, int[] before)
    {
        int centre = (octave + 1) * 12 + 5;
        int[] best = [];
        double leastCost = double.MaxValue;
        for (int lowest = centre - 12; lowest < centre; lowest++)
        {
            int[] voices = [.. m_tones.Select(tone => lowest + ((m_root + tone - lowest) % 12 + 12) % 12).Order()];
            if (voices[0] != lowest)
            {
                continue;
            }

            // Neighbours a semitone apart blur the chord.
            int rubs = voices.Zip(voices.Skip(1), static (low, high) => high - low).Count(static gap => gap == 1);
            double cost = Math.Abs(voices.Average() - centre) + rubs * 9;
            for (int index = 0; index < Math.Min(before.Length, voices.Length); index++)
            {
                cost += Math.Abs(voices[index] - before[index]);
            }

            if (cost < leastCost)
            {
                leastCost = cost;
                best = voices;
            }
        }

        return best;
    }
}
