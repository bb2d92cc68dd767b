namespace BrakmorTolvin.Synth;

/// <summary>Pitches count in semitones; 60 is C4, 69 the A4 that orchestras tune to.</summary>
internal static class Pitch
{
    public const int MiddleC = 60;

    private const string Letters = "C D EF G A B";

    public static float ToFrequency(float pitch) => 440 * MathF.Pow(2, (pitch - 69) / 12);

    /// <summary>Reads the letter and its sharps and flats, "C" or "Bb", and leaves the rest of the text.</summary>
    public static bool TryReadClass(ref ReadOnlySpan<char> text, out int semitone)
    {
        semitone = text.IsEmpty || text[0] == ' ' ? -1 : Letters.IndexOf(text[0]);
        if (semitone < 0)
        {
            return false;
        }

        text = text[1..];
        while (text is ['#' or 'b', ..])
        {
            semitone += text[0] == '#' ? 1 : -1;
            text = text[1..];
        }

        return true;
    }

    /// <summary>Reads a name with its octave: "F#3".</summary>
    public static bool TryRead(ReadOnlySpan<char> text, out int pitch)
    {
        bool isRead = TryReadClass(ref text, out int semitone) & int.TryParse(text, out int octave);
        pitch = semitone + (octave + 1) * 12;
        return isRead;
    }
}
