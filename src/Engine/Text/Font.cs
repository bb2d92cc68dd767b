namespace BrakmorTolvin.Engine;

/// <summary>
/// What texts are written in: a main font file, and companions that step in letter by letter for scripts which it lacks.
/// </summary>
public sealed class Font
{
    private const int QuickCodes = 0x250;
    private const int Styles = 4;

    private readonly FontPart[] m_parts;
    private readonly FontFace?[] m_faces;
    private readonly Glyph?[] m_quick = new Glyph?[QuickCodes * Styles];
    private readonly Dictionary<int, Glyph?> m_others = [];
    private int m_syllables;

    internal Font(params FontPart[] parts)
    {
        m_parts = parts;
        m_faces = new FontFace?[parts.Length];
        FontFace? main = FaceAt(0);
        Ascent = main?.Ascent ?? 1;
        LineHeight = main?.LineHeight ?? 1.25f;
    }

    /// <summary>From the top of a line to its baseline, as a share of the size.</summary>
    public float Ascent { get; }

    public float LineHeight { get; }

    /// <summary>The letter for one UTF-16 code unit, or null when no font file has it.</summary>
    public Glyph? Find(char code, FontStyle style = FontStyle.Normal)
    {
        if (code < QuickCodes)
        {
            return m_quick[code * Styles + (int)style] ??= Make(code, style);
        }

        if (m_syllables != Syllables.Version)
        {
            m_syllables = Syllables.Version;
            m_others.Clear();
        }

        int key = code * Styles + (int)style;
        if (!m_others.TryGetValue(key, out Glyph? glyph))
        {
            m_others.Add(key, glyph = Make(code, style));
        }

        return glyph;
    }

    private Glyph? Make(char code, FontStyle style)
    {
        string? syllable = Syllables.TextOf(code);
        for (int index = 0; index < m_parts.Length; index++)
        {
            if (code != m_parts[index].Without && FaceAt(index) is { } face
                && (syllable is null ? face.Find(code, style) : face.Find(syllable, style)) is { } glyph)
            {
                return glyph;
            }
        }

        if (syllable is not null)
        {
            return Find(syllable[0], style);
        }

        // Few font files carry these, but texts count on their width and on the chance to break a line.
        return code switch
        {
            '\t' => new Glyph(null, Find(' ', style)?.Advance * 4 ?? 1),
            '\u200B' or '\u2060' or '\uFEFF' => new Glyph(null, 0),
            '\u00A0' or '\u2007' or '\u202F' or (>= '\u2000' and <= '\u200A') => Find(' ', style),
            '\u2011' => Find('-', style),
            _ => null,
        };
    }

    private FontFace? FaceAt(int index)
    {
        if (m_faces[index] is null && Fonts.FindFile(m_parts[index].File) is { } file)
        {
            m_faces[index] = new FontFace(file, m_parts[index]);
        }

        return m_faces[index];
    }
}

/// <summary>How letters differ from the plain face, as flags.</summary>
[Flags]
public enum FontStyle : byte
{
    Normal = 0,
    Bold = 1,
    Italic = 2,
}

/// <summary>A font file within a font.</summary>
/// <param name="Weight">How much of a text's thickening its letters take; 0 for files that are fat already.</param>
/// <param name="Scale">Brings its letters to the size of the main file's.</param>
/// <param name="Index">Chooses one of the fonts that lie together in a file.</param>
/// <param name="Without">A lone letter that is left to the next file, which has the rest of its alphabet.</param>
internal readonly record struct FontPart(string File, float Weight = 0, float Scale = 1, int Index = 0, char? Without = null);
