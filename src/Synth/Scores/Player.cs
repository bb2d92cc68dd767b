namespace BrakmorTolvin.Synth;

/// <summary>Reads the words in the line of one part.</summary>
internal sealed class Player(Part part, int transposition)
{
    private int[] m_voices = [];

    public Part Part => part;

    /// <summary>Of the last word read: "!" is loud and "?" soft.</summary>
    public float Volume { get; private set; }

    /// <summary>
    /// The pitches of a word: a note "C#5", some at once "C4+E4", a tone of the chord "5", with "'" and "," an octave up and down,
    /// the whole chord "c", or a stroke "x" on something that has no pitch.
    /// </summary>
    public int[] Read(string word, Chord? chord)
    {
        Volume = word[^1] switch { '!' => 1, '?' => 0.5f, _ => 0.75f };
        string name = word.TrimEnd('!', '?');
        if (name == "x")
        {
            return [Pitch.MiddleC];
        }

        if (name == "c" && chord is not null)
        {
            m_voices = chord.Voice(part.Octave, m_voices);
            Volume *= 0.6f;
            return [.. m_voices.Select(voice => voice + transposition)];
        }

        if (name.Length > 0 && char.IsAsciiDigit(name[0]) && chord is not null)
        {
            int octave = part.Octave + name.Count(static sign => sign == '\'') - name.Count(static sign => sign == ',');
            return [chord.GetTone(name[0] - '0', octave) + transposition];
        }

        return [.. name.Split('+').Select(ReadNote)];
    }

    private int ReadNote(string name) =>
        Pitch.TryRead(name, out int pitch) ? pitch + transposition : throw new ScoreException($"there is no note \"{name}\"");
}
