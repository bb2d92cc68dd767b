/*
 * Lists pairs of long notes that sound together a semitone apart, or that plus one or two octaves.
 * Print drops the short notes, then holds each remaining one against those after it until one
 * starts too late. Stopping there relies on score.Notes being in order of their start.
 */
namespace BrakmorTolvin.Soundcheck;

/// <summary>Finds places where two held notes rub against each other a semitone apart, which is seldom meant.</summary>
internal static class Clashes
{
    private const double Shortest = 0.22;

    public static void Print(Score score)
    {
        // The shorter of the two counts, since a note may die away on its instrument while it is
        // still held.
        Note[] held = [.. score.Notes.Where(static note =>
            MathF.Min(note.Stroke.Held, note.Part.Instrument.GetLength(note.Stroke)) > 0.3f)];
        for (int index = 0; index < held.Length; index++)
        {
            Note first = held[index];
            // A note at 1 s held for 0.5 s is compared with those that start before 1.28 s, so a
            // brief overlap is let pass.
            foreach (Note second in held.Skip(index + 1).TakeWhile(second =>
                GetStart(second) < GetStart(first) + first.Stroke.Held - Shortest))
            {
                float high = MathF.Max(first.Stroke.Pitch, second.Stroke.Pitch);
                float low = MathF.Min(first.Stroke.Pitch, second.Stroke.Pitch);
                if (high - low is 1 or 13 or 25)
                {
                    Console.WriteLine($"    {GetStart(second),7:0.00} s: {Describe(first)} and {Describe(second)}");
                }
            }
        }
    }

    private static double GetStart(Note note) => (double)note.StartFrame / SoundMixer.Rate;

    private static string Describe(Note note)
    {
        string[] names = ["C", "C#", "D", "Eb", "E", "F", "F#", "G", "Ab", "A", "Bb", "B"];
        int pitch = (int)note.Stroke.Pitch;
        // Pitch 60 gives C4: 60 % 12 is 0, and 60 / 12 - 1 is 4.
        return $"{note.Part.Instrument.Name} {names[pitch % 12]}{pitch / 12 - 1}";
    }
}
