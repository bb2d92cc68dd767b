/*
 * Splits the text at its line breaks, for measuring as well as for drawing, and hands the width
 * and height of each line to a callback. TextWalker resets the shared state with StartWalk, then
 * turns what GetNextChar reads into entries with TryMakeEntry and collects them with AddToLine,
 * until EndParagraph or EndText closes the line through FinishLine. The word-wrapping walk uses
 * the same helpers and static fields, so one walk must end before another starts. When drawing
 * with clipping or an ellipsis, the part of a paragraph that is too wide for the box is left out.
 */
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

// Cuts the text into lines, one for each paragraph.
public sealed partial class SmartTextGenerator
{
    private const int EndOfText = 0x2029;

    /// <summary>The entries of the line that is being built.</summary>
    private static readonly SimpleDynamicArray<CharData> s_lineCharInfoCache = new();

    /// <summary>Where in the text that line begins.</summary>
    private static int s_lineStart;

    /// <summary>
    /// The sum of the advances in the cache. Code that takes an entry out must subtract its
    /// advance, as AddEllipsis does.
    /// </summary>
    private static float s_lineWidth;
    private static float s_lineHeight;

    private float LineHeightAt(int size) => m_settings.font!.LineHeight * size;

    private void TextWalker(int baseFontSize, LayoutMode layoutMode, ProcessLineDelegate processLine)
    {
        if (!StartWalk(baseFontSize, layoutMode))
        {
            return;
        }

        // Measuring doesn't cut, so it finds the full width even where drawing would clip.
        bool cuts = layoutMode == LayoutMode.Rendering
            && m_settings.horizontalOverflow is HorizontalWrapMode.Clip or HorizontalWrapMode.Ellipsis;
        while (s_currChar < m_textLength)
        {
            char character = GetNextChar(baseFontSize);
            if (character == '\n')
            {
                if (!EndParagraph(layoutMode, processLine))
                {
                    return;
                }
            }
            else if (TryMakeEntry(character, out CharData entry))
            {
                if (!cuts || s_lineWidth + entry.Advance <= m_settings.generationExtents.X)
                {
                    AddToLine(entry);
                    continue;
                }

                int end = m_settings.horizontalOverflow == HorizontalWrapMode.Ellipsis ? AddEllipsis(entry.CharIndex, baseFontSize)
                    : entry.CharIndex;
                if (!FastForwardToNewLineChar(baseFontSize))
                {
                    // No paragraph follows, so the walk steps back to the cut and EndText closes
                    // the line there. Skipped places behind the cut are no longer part of the
                    // line.
                    s_currChar = end;
                    DropSkipped(end, int.MaxValue);
                    break;
                }

                int next = s_currChar;
                if (!FinishLine(end, layoutMode, processLine))
                {
                    return;
                }

                // FinishLine has set the start to the cut, but the next line begins after the line
                // break that ended the omitted rest.
                s_lineStart = next;
                s_skipList.Clear();
            }
        }

        EndText(layoutMode, processLine);
    }

    private bool StartWalk(int baseFontSize, LayoutMode layoutMode)
    {
        if (m_settings.font is null)
        {
            return false;
        }

        ResetCharTraversal(baseFontSize);
        // Drawing starts behind the lines kept for an input field. DropChangedLines keeps lines
        // only when markup is off, so no tag is passed over here.
        s_lineStart = s_currChar = layoutMode == LayoutMode.Rendering ? KeptLength : 0;
        ClearLine();
        return true;
    }

    private static void ClearLine()
    {
        s_lineCharInfoCache.Clear();
        s_lineWidth = s_lineHeight = 0;
    }

    private void AddToLine(in CharData entry)
    {
        s_lineCharInfoCache.Add(entry);
        s_lineWidth += entry.Advance;
        s_lineHeight = MathF.Max(s_lineHeight, LineHeightAt(entry.Size));
    }

    /// <summary>Makes room for the dots, and answers where the shown text ends.</summary>
    private int AddEllipsis(int end, int baseFontSize)
    {
        Glyph? glyph = m_settings.font!.Find('…', m_settings.fontStyle);
        var dots = new CharData
        {
            Index = '…',
            Glyph = glyph,
            Size = baseFontSize,
            Color = m_settings.color,
            Advance = (glyph?.Advance ?? 0) * baseFontSize,
        };
        // In a box of 100 with dots of 12, a line of 95 is over the limit of 88. Dropping a last
        // letter of 10 leaves 85, and the dots take over that letter's place in the text. The dots
        // are added even if no letter can stay.
        while (s_lineCharInfoCache.Length > 0 && s_lineWidth > m_settings.generationExtents.X - dots.Advance)
        {
            ref CharData last = ref s_lineCharInfoCache.Items[--s_lineCharInfoCache.Length];
            s_lineWidth -= last.Advance;
            end = last.CharIndex;
        }

        dots.CharIndex = end;
        AddToLine(dots);
        return end + 1;
    }

    private bool EndParagraph(LayoutMode layoutMode, ProcessLineDelegate processLine)
    {
        AddLineEnd(s_currChar - 1, '\n', layoutMode);
        // Also stops where the lines saved by PutRestAside begin, because AppendRest puts those
        // back without a new layout.
        return FinishLine(s_currChar, layoutMode, processLine) && s_currChar != m_restStart;
    }

    private void EndText(LayoutMode layoutMode, ProcessLineDelegate processLine)
    {
        // Runs for an empty text and after a final line break too, which gives an empty last line.
        // For "ab\n" that line covers just place 3, one past the text.
        AddLineEnd(s_currChar, EndOfText, layoutMode);
        FinishLine(s_currChar + 1, layoutMode, processLine);
    }

    private static void AddLineEnd(int charIndex, int character, LayoutMode layoutMode)
    {
        if (layoutMode == LayoutMode.Rendering)
        {
            // Bypasses AddToLine, so a line end adds neither width nor height.
            s_lineCharInfoCache.Add(CharData.LineEnd(charIndex, character));
        }
    }

    /// <summary>Hands the line over and starts an empty one at <paramref name="end"/>. False when no more lines are wanted.</summary>
    private bool FinishLine(int end, LayoutMode layoutMode, ProcessLineDelegate processLine)
    {
        if (layoutMode == LayoutMode.Rendering)
        {
            GenerateDisplayOrder(s_lineStart, end);
        }

        // A line without any measured entry takes its height from the style in force, so blank
        // lines keep their room.
        float height = s_lineHeight > 0 ? s_lineHeight : LineHeightAt(s_styles.Peek().FontSize);
        bool goesOn = processLine(s_lineWidth, height);
        // Word wrap reads ahead of the line it finishes, so skipped places from the end onwards
        // belong to the next line and must stay.
        DropSkipped(0, end);
        s_lineStart = end;
        ClearLine();
        return goesOn;
    }

    /// <summary>Forgets the skipped places from <paramref name="start"/> up to, but not including, <paramref name="end"/>.</summary>
    private static void DropSkipped(int start, int end)
    {
        // Relies on the ascending order of the list: with 2, 3 and 7 in it, the range from 0 to 5
        // removes 2 and 3.
        int first = 0;
        while (first < s_skipList.Count && s_skipList[first] < start)
        {
            first++;
        }

        int last = first;
        while (last < s_skipList.Count && s_skipList[last] < end)
        {
            last++;
        }

        s_skipList.RemoveRange(first, last - first);
    }
}
