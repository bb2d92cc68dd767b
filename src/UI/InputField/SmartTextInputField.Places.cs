/*
 * Translates between points in the label and positions in the text, for the pointer and for moves
 * between lines. Three numberings meet here: raw positions in m_Text, visible characters in text
 * order, and places in the order drawn from left to right. A point leads to a line, then to a
 * drawn place, a visible character and its raw position; a caret position goes the other way. The
 * tables belong to one layout, so callers fetch them through Tables after a text change and pass
 * them along.
 */
using System.Numerics;
using BrakmorTolvin.Engine;
using static BrakmorTolvin.UI.SmartTextGenerator;

namespace BrakmorTolvin.UI;

// Leads from places in the text to places on the screen and back. The label's generator keeps the tables for that.
public sealed partial class SmartTextInputField
{
    /// <summary>The tables of the text as it is now, laid out first where that is due.</summary>
    private SmartTextGenerator Tables
    {
        get
        {
            m_TextComponent!.EnsureLaidOut();
            return m_TextComponent.cachedSmartTextGenerator;
        }
    }

    /// <summary>The place in the text that is nearest to a point in the label.</summary>
    public int GetCharacterIndexFromPosition(Vector2 point)
    {
        SmartTextGenerator tables = Tables;
        int lines = tables.InputFieldLines!.Length;
        int line = GetUnclampedCharacterLineFromPosition(point.Y, tables);
        // A line below 0 means a point above the text and gives its start; one past the last gives
        // the end of the text.
        if (lines == 0 || line < 0)
        {
            return 0;
        }

        return line >= lines ? m_Text.Length : Math.Min(m_Text.Length, FindInLine(point.X, tables.InputFieldLines.Items[line], tables));
    }

    private static int FindInLine(float x, in InputFieldLineData line, SmartTextGenerator tables)
    {
        InputFieldCharData[] visible = tables.InputFieldVisibleTextOrderedChars!.Items;
        // A line's Start and End bound it both in text order and in drawn order, so the loop can
        // walk the places and still test an index against End.
        int[] order = tables.InputFieldRenderToVisibleTextCharIndices!.Items;
        (int first, int last) = (visible[line.Start].RawCharIndex, visible[line.End - 1].RawCharIndex);
        bool isRightToLeft = tables.IsBaseDirectionRTL(first);
        for (int place = line.Start; place < line.End; place++)
        {
            int index = order[place];
            InputFieldCharData character = visible[index];
            if (place == line.Start && x < character.X1)
            {
                // Left of everything lies the beginning of a line that reads to the right, but the
                // end of one that reads to the left.
                return isRightToLeft ? last : first;
            }

            if (x < character.X2)
            {
                // The last character of the line stands in for its own successor, so a click there
                // does not put the caret on the next line.
                int after = index + 1 < line.End ? visible[index + 1].RawCharIndex : character.RawCharIndex;
                bool isLeftHalf = x < (character.X1 + character.X2) / 2;
                // The caret goes to the nearer edge. For a character from 10 to 20 that reads to
                // the right, 12 gives the character and 17 the one after it; one that reads to the
                // left gives the opposite.
                return isLeftHalf == character.IsRTL ? after : character.RawCharIndex;
            }
        }

        return isRightToLeft ? first : last;
    }

    /// <summary>
    /// Gives -1 above the first line and the line count below the last, which the caller has to
    /// handle. Y grows downwards.
    /// </summary>
    private int GetUnclampedCharacterLineFromPosition(float y, SmartTextGenerator tables)
    {
        if (!multiLine)
        {
            return 0;
        }

        InputFieldLineData[] lines = tables.InputFieldLines!.Items;
        int count = tables.InputFieldLines.Length;
        for (int line = 0; line < count; line++)
        {
            if (y < lines[line].Y1)
            {
                // The gap between two lines is split in the middle: if one ends at 10 and the next
                // starts at 14, then 11 belongs to the upper and 13 to the lower.
                return line == 0 || y < (lines[line - 1].Y2 + lines[line].Y1) / 2 ? line - 1 : line;
            }

            if (y < lines[line].Y2)
            {
                return line;
            }
        }

        return count;
    }

    private static int DetermineCharacterLine(int visibleIndex, SmartTextGenerator tables)
    {
        InputFieldLineData[] lines = tables.InputFieldLines!.Items;
        int low = 0;
        for (int high = tables.InputFieldLines.Length - 1; low < high;)
        {
            int middle = (low + high) / 2;
            (low, high) = lines[middle].End > visibleIndex ? (low, middle) : (middle + 1, high);
        }

        return low;
    }

    /// <summary>Where the caret stands before a visible character.</summary>
    private static (float X, int Line) GetCursorPosition(int visibleIndex, SmartTextGenerator tables)
    {
        int lineIndex = DetermineCharacterLine(visibleIndex, tables);
        InputFieldLineData line = tables.InputFieldLines!.Items[lineIndex];
        InputFieldCharData[] visible = tables.InputFieldVisibleTextOrderedChars!.Items;
        InputFieldCharData character = visible[visibleIndex];
        int[] order = tables.InputFieldRenderToVisibleTextCharIndices!.Items;
        bool isRightToLeft = tables.IsBaseDirectionRTL(character.RawCharIndex);
        // Tested before IsLineEnd, so a line with a single entry puts the caret where reading
        // begins. It also ensures that visibleIndex - 1 below stays within the line.
        if (visibleIndex == line.Start)
        {
            return (isRightToLeft ? visible[order[line.End - 1]].X2 : visible[order[line.Start]].X1, lineIndex);
        }

        if (character.IsLineEnd)
        {
            return (isRightToLeft ? visible[order[line.Start]].X1 : visible[order[line.End - 1]].X2, lineIndex);
        }

        InputFieldCharData before = visible[visibleIndex - 1];
        // Between characters of one direction the caret stands at the edge where the second
        // begins. Where the direction turns it stays at the end of the first: after one from 10 to
        // 20 that reads to the right, it stands at 20, wherever the next is drawn.
        return (before.IsRTL == character.IsRTL
            ? character.IsRTL ? character.X2 : character.X1
            : character.IsRTL ? before.X2 : before.X1, lineIndex);
    }

    /// <summary>
    /// Compares caret places and not character boxes, so moving up or down keeps the column as
    /// closely as the line allows. On a tie the earlier character in the text wins.
    /// </summary>
    private static int GetNearestCharacterAtLine(float x, in InputFieldLineData line, SmartTextGenerator tables)
    {
        int nearest = line.Start;
        float least = float.PositiveInfinity;
        for (int index = line.Start; index < line.End; index++)
        {
            float distance = MathF.Abs(GetCursorPosition(index, tables).X - x);
            if (distance < least)
            {
                (nearest, least) = (index, distance);
            }
        }

        return tables.InputFieldVisibleTextOrderedChars!.Items[nearest].RawCharIndex;
    }

    /// <summary>
    /// Positions beyond the table, such as the end of a text, share its last entry. The position
    /// must not be negative.
    /// </summary>
    private static int ToVisible(int position, SmartTextGenerator tables) =>
        tables.InputFieldRawToVisibleTextCharIndices!.Items[Math.Min(position, tables.InputFieldRawToVisibleTextCharIndices.Length - 1)];

    private static int ToRaw(int visible, SmartTextGenerator tables) =>
        tables.InputFieldVisibleTextOrderedChars!.Items[visible].RawCharIndex;
}
