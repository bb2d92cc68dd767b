/*
 * Shapes a syllable with HarfBuzz and joins the resulting glyph outlines, taken from a Skia font,
 * into one path. The HarfBuzz objects are built once and reused by each Shape call, so calls must
 * not overlap. The Skia font must come from the same font file, since glyph numbers pass from one
 * library to the other.
 */
using HarfBuzzSharp;
using SkiaSharp;
using Buffer = HarfBuzzSharp.Buffer;

namespace BrakmorTolvin.Engine;

/// <summary>Puts the letters and marks of one syllable together by the rules of its font file.</summary>
internal sealed class SyllableShaper : IDisposable
{
    private readonly Blob m_file;
    private readonly Face m_face;
    private readonly HarfBuzzSharp.Font m_font;
    private readonly Buffer m_buffer = new();

    public SyllableShaper(string file, int index)
    {
        m_file = Blob.FromFile(file);
        m_face = new Face(m_file, index);
        m_font = new HarfBuzzSharp.Font(m_face);
        m_font.SetFunctionsOpenType();
    }

    /// <summary>The outline of the whole syllable at the size of <paramref name="outlines"/>, and its advance.</summary>
    public (SKPath Outline, float Advance) Shape(string syllable, SKFont outlines)
    {
        // With the scale equal to the font size, offsets and advances come out in the units of the
        // outlines.
        m_font.SetScale((int)outlines.Size, (int)outlines.Size);
        m_buffer.ClearContents();
        m_buffer.AddUtf16(syllable);
        m_buffer.GuessSegmentProperties();
        m_font.Shape(m_buffer);

        using var builder = new SKPathBuilder();
        ReadOnlySpan<GlyphInfo> glyphs = m_buffer.GetGlyphInfoSpan();
        ReadOnlySpan<GlyphPosition> places = m_buffer.GetGlyphPositionSpan();
        float pen = 0;
        for (int index = 0; index < glyphs.Length; index++)
        {
            // After shaping, Codepoint holds a glyph number, no longer a character.
            if (outlines.GetGlyphPath((ushort)glyphs[index].Codepoint) is { } part)
            {
                // HarfBuzz counts y upward and Skia downward, hence the minus.
                builder.AddPath(part, pen + places[index].XOffset, -places[index].YOffset, SKPathAddMode.Append);
            }

            pen += places[index].XAdvance;
        }

        return (builder.Detach(), pen);
    }

    public void Dispose()
    {
        m_buffer.Dispose();
        m_font.Dispose();
        m_face.Dispose();
        m_file.Dispose();
    }
}
