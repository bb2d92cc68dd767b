/*
 * Fills one Sheet from the orchestra, then from the named score, with scores named by "like" read
 * in place. ReadFile strips remarks and adds file and line to errors; ReadLine acts on the first
 * word and takes a line it doesn't know as music for the last section. The sheet, the names read
 * and the current instrument are shared by all files, so order matters: what comes later replaces
 * or builds on what came before.
 */
using System.Globalization;

namespace BrakmorTolvin.Synth;

/// <summary>Reads score files. Each line begins with what it is about; scores.md beside the scores explains them all.</summary>
/// <param name="load">Gives the text of another score, for "like".</param>
internal sealed class SheetReader(Func<string, string> load)
{
    private readonly Sheet m_sheet = new();
    /// <summary>
    /// A second reading of a name is refused, which ends circles of "like" but also lets a score be
    /// drawn in only once per sheet.
    /// </summary>
    private readonly HashSet<string> m_read = [];
    private Instrument? m_instrument;

    public static Sheet Read(string name, Func<string, string> load)
    {
        var reader = new SheetReader(load);
        reader.ReadFile("orchestra");
        reader.ReadFile(name);
        return reader.m_sheet;
    }

    private void ReadFile(string name)
    {
        if (!m_read.Add(name))
        {
            throw new ScoreException($"\"{name}\" can't be like itself");
        }

        int number = 0;
        foreach (string line in load(name).Split('\n'))
        {
            number++;
            try
            {
                ReadLine(RemoveRemark(line));
            }
            catch (ScoreException exception)
            {
                // An error from a "like" file has its place already and keeps it through the outer
                // files.
                throw new ScoreException($"{name}, line {number}", exception);
            }
        }
    }

    /// <summary>A sharp follows a letter, a remark a space.</summary>
    private static string RemoveRemark(string line)
    {
        // The added space finds a remark at the very start and makes the index fit the line
        // itself: "C#5 # high" gives 4, which leaves "C#5".
        int remark = $" {line}".IndexOf(" #", StringComparison.Ordinal);
        return (remark < 0 ? line : line[..remark]).Trim();
    }

    private void ReadLine(string line)
    {
        if (line.Length == 0)
        {
            return;
        }

        string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        string rest = line[words[0].Length..].Trim();
        switch (words[0])
        {
            case "like":
                ReadFile(rest);
                break;
            case "instrument":
                m_instrument = m_sheet.Instruments[rest] = new Instrument(rest);
                break;
            // When a condition after "when" fails, the line falls to the default and is taken as
            // music.
            case "ring" or "wave" or "noise" when m_instrument is not null:
                m_instrument.AddLayer(words);
                break;
            case "part" when words.Length > 2:
                m_sheet.Parts[words[1]] = ReadPart(words);
                break;
            case "pattern" when words.Length > 2:
                m_sheet.Patterns[words[1]] = rest[words[1].Length..].Trim();
                break;
            case "section" when words.Length is 2 or 4:
                StartSection(words);
                break;
            case "take":
                m_sheet.HasTakes = true;
                m_sheet.Sections.Add(new Section($"take {m_sheet.Sections.Count + 1}"));
                break;
            case "play":
                m_sheet.Order = words[1..];
                break;
            case "loop":
                m_sheet.IsLoop = true;
                break;
            case "tempo":
                // At 4 beats, a tempo of 120 gives 240 / 120 = 2 seconds a bar.
                m_sheet.Bar = m_sheet.Beats * 60 / ReadNumber(rest);
                break;
            case "bar":
                m_sheet.Bar = ReadNumber(rest);
                break;
            case "beats":
                // The bar grows with its beats to keep the tempo: from 4 beats in 2 seconds, 3
                // beats make 1.5. This needs the old count, so Beats changes last.
                m_sheet.Bar *= ReadNumber(rest) / m_sheet.Beats;
                m_sheet.Beats = (int)ReadNumber(rest);
                break;
            case "swing":
                m_sheet.Swing = ReadNumber(rest);
                break;
            case "room":
                m_sheet.RoomTime = (float)ReadNumber(rest);
                break;
            case "level":
                m_sheet.Level = (float)ReadNumber(rest);
                break;
            default:
                AddMusic(words[0], rest);
                break;
        }
    }

    private static double ReadNumber(string text) =>
        double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out double number) && double.IsFinite(number)
            ? number
            : throw new ScoreException($"\"{text}\" is no number");

    private Part ReadPart(string[] words)
    {
        LayerSettings settings = new(words.AsSpan(3));
        Part part = new(
            GetInstrument(words[2]),
            settings.Take("volume", 1),
            settings.Take("pan", 0),
            settings.Take("wet", 0.25f),
            (int)settings.Take("octave", 4));
        settings.ExpectAllTaken();
        return part;
    }

    private Instrument GetInstrument(string name) =>
        m_sheet.Instruments.GetValueOrDefault(name) ?? throw new ScoreException($"there is no instrument \"{name}\"");

    private void StartSection(string[] words)
    {
        // Found before the old section is removed, so "section A like A" can build on the A it
        // replaces.
        Section? model = words.Length == 4 ? m_sheet.Sections.Find(section => section.Name == words[3]) : null;
        if (words.Length == 4 && (words[2] != "like" || model is null))
        {
            throw new ScoreException($"there is no section \"{words[3]}\" to be like");
        }

        m_sheet.Sections.RemoveAll(section => section.Name == words[1]);
        // A copy of the lines leaves the model untouched, and the last place is where AddMusic
        // writes.
        m_sheet.Sections.Add(new Section(words[1]) { Lines = new(model?.Lines ?? []) });
    }

    private void AddMusic(string part, string music)
    {
        if (part != Sheet.Chords && !m_sheet.Parts.ContainsKey(part))
        {
            // A part without a line of its own plays the instrument of its name, so an unknown
            // first word is reported as a missing instrument.
            m_sheet.Parts[part] = new Part(GetInstrument(part), 1, 0, 0.25f, 4);
        }

        if (music.Length == 0)
        {
            throw new ScoreException($"\"{part}\" has nothing to play");
        }

        if (m_sheet.Sections.Count == 0)
        {
            m_sheet.Sections.Add(new Section("all"));
        }

        // Replaces the line that a section took from its model.
        m_sheet.Sections[^1].Lines[part] = music;
    }
}
