/*
 * Plays out each take with a fresh instance, since m_notes and m_end gather over one score. Every
 * section in the order has its lines read into steps, its chord line is set aside as harmony, and
 * a Player turns each remaining step into pitches for AddNotes. Places are counted in bars until
 * GetTime makes seconds of them; notes hold frames.
 */
namespace BrakmorTolvin.Synth;

/// <summary>Plays a sheet out: patterns become notes, chords find their voices, and every note gets its moment.</summary>
internal sealed class Arranger(Sheet sheet)
{
    private const double StrumTime = 0.011;

    private readonly List<Note> m_notes = [];
    private double m_end;

    /// <summary>All takes of a sound; most have one.</summary>
    public static Score[] Arrange(Sheet sheet)
    {
        if (sheet.Sections.Count == 0)
        {
            throw new ScoreException("there is nothing to play");
        }

        string[] order = sheet.Order.Length > 0 ? sheet.Order : [.. sheet.Sections.Select(static section => section.Name)];
        return sheet.HasTakes
            ? [.. order.Select(name => new Arranger(sheet).Arrange([name]))]
            : [new Arranger(sheet).Arrange(order)];
    }

    private Score Arrange(string[] order)
    {
        double bar = 0;
        foreach (string word in order)
        {
            string name = SplitTransposition(word, out int transposition);
            Section section = sheet.Sections.Find(section => section.Name == name)
                ?? throw new ScoreException($"there is no section \"{name}\"");
            bar += AddSection(section, bar, transposition);
        }

        // Notes were gathered part by part, but Ensemble walks them once from front to back and
        // needs them by time.
        Note[] notes = [.. m_notes.OrderBy(static note => note.StartFrame)];
        double length = sheet.IsLoop ? GetTime(bar) : m_end + sheet.RoomTime;
        // Ensemble starts a loop anew only when its frame equals this length exactly, so it must
        // be whole blocks.
        int blocks = Math.Max((int)Math.Round(length * SoundMixer.Rate / Tone.BlockFrames), 1);
        return new Score(notes, blocks * Tone.BlockFrames, sheet.IsLoop, sheet.RoomTime, MathF.Pow(10, sheet.Level / 20));
    }

    /// <summary>"A+2" is section A two semitones higher.</summary>
    private static string SplitTransposition(string word, out int transposition)
    {
        // A sign in first place belongs to the name, and "A-x" stays whole because "-x" is no
        // number.
        int sign = word.LastIndexOfAny(['+', '-']);
        transposition = 0;
        return sign > 0 && int.TryParse(word[sign..], out transposition) ? word[..sign] : word;
    }

    private int AddSection(Section section, double start, int transposition)
    {
        var lines = section.Lines.ToDictionary(
            static line => line.Key, line => Line.Read(line.Value, sheet.Patterns));
        // The longest line sets the length, chords included, so this comes before they are
        // removed.
        int bars = lines.Values.Max(static line => line.Bars);
        (double Start, Chord Chord)[] harmony = lines.Remove(Sheet.Chords, out Line? chords)
            ? [.. chords.Fill(bars).Select(static step => (step.Start, new Chord(step.Word)))]
            : [];
        foreach ((string name, Line line) in lines)
        {
            var player = new Player(sheet.Parts[name], transposition);
            foreach (Step step in line.Fill(bars))
            {
                // A rest in the chord line doesn't end a chord: the last one begun holds on.
                // Before the first there is none.
                Chord? chord = harmony.LastOrDefault(chord => chord.Start <= step.Start + 0.001).Chord;
                AddNotes(player.Read(step.Word, chord), step, start, player);
            }
        }

        return bars;
    }

    private void AddNotes(ReadOnlySpan<int> pitches, Step step, double start, Player player)
    {
        double at = GetTime(start + step.Start);
        float held = (float)((GetTime(start + step.Start + step.Length) - at) * 0.95);
        for (int index = 0; index < pitches.Length; index++)
        {
            // Nobody strikes twice in quite the same way.
            uint seed = (uint)m_notes.Count + 1;
            // The top eight bits give 0 to 255, so strength varies from 0.95 to just under 1.05,
            // alike each time a sheet is arranged.
            float liveliness = 0.95f + (seed * 2654435761 >> 24) / 2560f;
            Stroke stroke = new(pitches[index], held, player.Volume * liveliness, seed);
            double moment = at + StrumTime * index;
            m_notes.Add(new Note((int)(moment * SoundMixer.Rate) / 8 * 8, player.Part, stroke));
            m_end = Math.Max(m_end, moment + player.Part.Instrument.GetLength(stroke));
        }
    }

    private double GetTime(double bar)
    {
        double beat = bar * sheet.Beats;
        double whole = Math.Floor(beat + 1e-6);
        double part = Math.Max(beat - whole, 0);
        // With 4 beats, a bar of 2 seconds and a swing of 0.67, bar 0.125 is beat 0.5, which falls
        // at 0.67 beats or 0.335 seconds instead of 0.25.
        double swung = part < 0.5 ? part * 2 * sheet.Swing : sheet.Swing + (part * 2 - 1) * (1 - sheet.Swing);
        return (whole + swung) * sheet.Bar / sheet.Beats;
    }
}
