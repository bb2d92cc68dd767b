using System.Numerics;

namespace BrakmorTolvin.UI;

// Whoever types changes one paragraph of many. Where there are tables for an input field, the lines before and after it are kept.
public sealed partial class SmartTextGenerator
{
    private const int None = -1;

    /// <summary>The lines after the changed paragraph, while that is laid out anew.</summary>
    private static readonly InputFieldTables s_rest = new();
    private static readonly SimpleDynamicArray<PlacedGlyph> s_restGlyphs = new();

    /// <summary>So many characters at the start and at the end are those that the lines were made for.</summary>
    private (int Start, int End) m_unchanged;

    /// <summary>Where in the text those lines begin.</summary>
    private int m_restStart = None;

    /// <summary>How far their characters have moved.</summary>
    private int m_restShift;

    /// <summary>Where in the text the layout begins.</summary>
    private int KeptLength => m_inputField is { Lines.Length: > 0 and var lines } ? LastCharacterOf(lines - 1) + 1 : 0;

    private LineTotals? KeptTotals => m_inputField is { Ends.Length: > 0 and var lines } ? m_inputField.Ends.Items[lines - 1].Totals : null;

    private (int Start, int End) FindUnchanged(ReadOnlySpan<char> text)
    {
        int start = text.CommonPrefixLength(Text);
        ReadOnlySpan<char> before = Text[start..];
        text = text[start..];
        int end = 0;
        while (end < text.Length && end < before.Length && text[^(end + 1)] == before[^(end + 1)])
        {
            end++;
        }

        return (start, end);
    }

    /// <summary>Leaves the lines before the change where they are, and puts those after it aside.</summary>
    private void DropChangedLines()
    {
        int kept = 0;
        if (m_inputField is not null && m_unchanged != default && HasIndependentParagraphs())
        {
            kept = m_inputField.Lines.Length;
            while (kept > 0 && !(LastCharacterOf(kept - 1) is var last && last < m_unchanged.Start && m_text[last] == '\n'))
            {
                kept--;
            }

            PutRestAside(kept);
        }

        m_charCount = kept > 0 ? m_inputField!.Lines.Items[kept - 1].End : 0;
        m_glyphs.Length = kept > 0 ? m_inputField!.Ends.Items[kept - 1].Glyphs : 0;
        if (m_inputField is not null)
        {
            m_inputField.Lines.Length = m_inputField.Ends.Length = kept;
            m_inputField.Visible.Length = m_inputField.RenderToVisible.Length = m_charCount;
        }
    }

    /// <summary>False when markup, a limit or the place within the box ties the lines to the whole text.</summary>
    private bool HasIndependentParagraphs() =>
        !m_settings.richText && !m_settings.plainMarkup && !m_settings.resizeTextForBestFit && !m_settings.unruntWordFit
        && !m_settings.mirrorsAnchor && m_settings.textAnchor.Share().Y == 0 && m_settings.verticalOverflow == VerticalWrapMode.Overflow
        && m_settings.horizontalOverflow is HorizontalWrapMode.Wrap or HorizontalWrapMode.Overflow;

    private void PutRestAside(int line)
    {
        InputFieldTables tables = m_inputField!;
        int lengthBefore = tables.RawToVisible.Length - 1;
        m_restShift = m_textLength - lengthBefore;
        for (; line < tables.Lines.Length - 1; line++)
        {
            int last = LastCharacterOf(line);
            int next = last + 1 + m_restShift;

            // An empty last line reads in the direction of the paragraph before it, and so doesn't stay without it.
            if (last >= lengthBefore - m_unchanged.End && next < m_textLength && m_text[next - 1] == '\n')
            {
                m_restStart = next;
                int entry = tables.Lines.Items[line].End;
                int glyph = tables.Ends.Items[line].Glyphs;
                Take(s_rest.Lines, tables.Lines, line + 1);
                Take(s_rest.Ends, tables.Ends, line + 1);
                Take(s_rest.Visible, tables.Visible, entry);
                Take(s_rest.RenderToVisible, tables.RenderToVisible, entry);
                Take(s_rest.RawToVisible, tables.RawToVisible, last + 1);
                Take(s_restGlyphs, m_glyphs, glyph);
                return;
            }
        }

        static void Take<T>(SimpleDynamicArray<T> rest, SimpleDynamicArray<T> all, int start)
        {
            rest.Clear();
            rest.AddRange(all, start, all.Length - start);
        }
    }

    private void AppendRest()
    {
        if (m_restStart == None)
        {
            return;
        }

        InputFieldTables tables = m_inputField!;
        int shift = m_charCount - s_rest.Lines.Items[0].Start;
        int glyph = 0;
        int glyphsBefore = s_rest.Ends.Items[s_rest.Ends.Length - 1].Glyphs - s_restGlyphs.Length;
        for (int index = 0; index < s_rest.Lines.Length; index++)
        {
            InputFieldLineData line = s_rest.Lines.Items[index];
            LineEnd end = s_rest.Ends.Items[index];
            s_totals.Add(end.Width, end.Height);
            (float bottom, float baseline) = PlaceLine(end.Height);
            tables.Lines.Add(new InputFieldLineData(line.Start + shift, line.End + shift, bottom - end.Height, bottom));
            for (; glyph < end.Glyphs - glyphsBefore; glyph++)
            {
                ref PlacedGlyph letter = ref s_restGlyphs.Items[glyph];
                letter = letter with { Pen = new Vector2(letter.Pen.X, baseline), CharIndex = letter.CharIndex + shift };
            }

            tables.Ends.Add(end with { Totals = s_totals, Glyphs = m_glyphs.Length + glyph });
        }

        foreach (ref InputFieldCharData entry in s_rest.Visible.Items.AsSpan(0, s_rest.Visible.Length))
        {
            entry = entry with
            {
                RawCharIndex = entry.RawCharIndex + m_restShift,
                RenderOrderCharIndex = entry.RenderOrderCharIndex + shift,
            };
        }

        Shift(s_rest.RenderToVisible, shift);
        Shift(s_rest.RawToVisible, shift);
        m_glyphs.AddRange(s_restGlyphs);
        tables.Visible.AddRange(s_rest.Visible);
        tables.RenderToVisible.AddRange(s_rest.RenderToVisible);
        tables.RawToVisible.Length = m_restStart;
        tables.RawToVisible.AddRange(s_rest.RawToVisible);
        m_charCount = tables.Visible.Length;
        m_cachedWidth = s_totals.Width;
        m_restStart = None;

        static void Shift(SimpleDynamicArray<int> places, int distance)
        {
            foreach (ref int place in places.Items.AsSpan(0, places.Length))
            {
                place += distance;
            }
        }
    }

    private int LastCharacterOf(int line) => m_inputField!.Visible.Items[m_inputField.Lines.Items[line].End - 1].RawCharIndex;

    /// <param name="Totals">The extent of the text up to its end.</param>
    /// <param name="Glyphs">The number of letters drawn up to there.</param>
    private readonly record struct LineEnd(LineTotals Totals, float Width, float Height, int Glyphs);
}
