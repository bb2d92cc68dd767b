using SkiaSharp;

namespace BrakmorTolvin.Engine;

/// <summary>A font file as one of the parts that make up a <see cref="Font"/>.</summary>
internal sealed class FontFace : IDisposable
{
    /// <summary>The size at which outlines are kept.</summary>
    public const float Em = 1000;

    private const float Slant = -0.2f;
    private const float Boldness = 0.035f;

    /// <summary>Room between thickened letters, which have come closer to each other.</summary>
    private const float Tracking = 0.022f;

    private readonly SKFont m_font;
    private readonly FontPart m_part;
    private readonly string m_file;
    private readonly float m_digitWidth;

    /// <summary>
    /// Files without the alphabet still have a few of its letters, as signs of mathematics. Words need all from one file.
    /// </summary>
    private readonly bool m_hasGreek;

    private SyllableShaper? m_shaper;

    public FontFace(string file, FontPart part)
    {
        m_file = file;
        m_part = part;
        Typeface = SKTypeface.FromFile(file, part.Index) ?? throw new InvalidDataException($"\"{file}\" is no font.");
        m_font = new SKFont(Typeface, Em * part.Scale) { Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true };
        m_hasGreek = m_font.GetGlyph('α') != 0;
        m_digitWidth = AdvanceOf(m_font.GetGlyph('0'));
    }

    public SKTypeface Typeface { get; }

    /// <summary>From the top of a line to its baseline, as a share of the size.</summary>
    public float Ascent => -m_font.Metrics.Ascent / Em;

    public float LineHeight => (m_font.Metrics.Descent - m_font.Metrics.Ascent) / Em;

    /// <summary>The letter, or null when the file has none for it.</summary>
    public Glyph? Find(char code, FontStyle style)
    {
        ushort id = m_font.GetGlyph(code);
        if (id == 0 || (IsGreek(code) && !m_hasGreek))
        {
            return null;
        }

        float advance = AdvanceOf(id);
        SKPath? outline = m_font.GetGlyphPath(id);
        if (char.IsAsciiDigit(code))
        {
            outline = Change(outline, SKMatrix.CreateTranslation((m_digitWidth - advance) / 2, 0));
            advance = m_digitWidth;
        }

        return Make(outline, advance, style);
    }

    /// <summary>Several characters that make up one syllable; null when the file lacks one of them.</summary>
    public Glyph? Find(string syllable, FontStyle style)
    {
        if (!m_font.ContainsGlyphs(syllable))
        {
            return null;
        }

        m_shaper ??= new SyllableShaper(m_file, m_part.Index);
        (SKPath outline, float advance) = m_shaper.Shape(syllable, m_font);
        return Make(outline, advance, style);
    }

    public void Dispose()
    {
        m_shaper?.Dispose();
        m_font.Dispose();
        Typeface.Dispose();
    }

    private static bool IsGreek(char code) => code is >= '\u0370' and <= '\u03FF';

    private static SKPath? Change(SKPath? outline, SKMatrix matrix)
    {
        if (outline is null)
        {
            return null;
        }

        using var builder = new SKPathBuilder();
        builder.AddPath(outline, in matrix, SKPathAddMode.Append);
        return builder.Detach();
    }

    private float AdvanceOf(ushort id)
    {
        Span<float> width = stackalloc float[1];
        m_font.GetGlyphWidths([id], width, [], null);
        return width[0];
    }

    private Glyph Make(SKPath? outline, float advance, FontStyle style)
    {
        if (outline is { IsEmpty: true })
        {
            outline = null;
        }

        if ((style & FontStyle.Italic) != 0)
        {
            outline = Change(outline, SKMatrix.CreateSkew(Slant, 0));
        }

        float boldness = (style & FontStyle.Bold) != 0 ? Boldness : 0;
        float tracking = advance > 0 ? Tracking * m_part.Weight + boldness / 2 : 0;
        return new Glyph(outline, advance / Em + tracking, m_part.Weight, boldness);
    }
}
