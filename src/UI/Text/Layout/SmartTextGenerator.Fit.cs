/*
 * Chooses a font size or a wrapping width by laying the text out on trial and measuring it.
 * CalculateBestFitFontSize scales a single measurement for one-line and overflowing texts, and
 * searches by halves for the others. CalculateUnruntWidthRatio changes generationExtents.X itself,
 * while NoteOrphan gathers its measurements in static fields that must be reset before each trial.
 */
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

// Finds the size, or the width, at which a text looks best in its box.
public sealed partial class SmartTextGenerator
{
    private static readonly ProcessLineDelegate s_noteOrphans = static (width, _) => NoteOrphan(width);
    private static float s_lastLineWidth;
    private static float s_worstOrphanWidth;

    /// <summary>The largest size between the settings' limits at which the text fits the box.</summary>
    private int CalculateBestFitFontSize()
    {
        int smallest = m_settings.resizeTextMinSize;
        int largest = m_settings.resizeTextMaxSize;
        if (m_settings.fitsOneLine)
        {
            CalculateDimension(largest);
            // A text 160 wide at size 40 in a box of 120 gives 0.75 and so size 30. A text without
            // width gives no finite share and keeps the largest size.
            float share = m_settings.generationExtents.X / m_cachedWidth;
            return share >= 1 || !float.IsFinite(share) ? largest : Math.Max(smallest, (int)(largest * share));
        }

        return m_settings.horizontalOverflow == HorizontalWrapMode.Overflow
            ? EstimateFontSize(smallest, largest)
            : SearchFontSize(smallest, largest);
    }

    private int EstimateFontSize(int smallest, int largest)
    {
        int middle = (smallest + largest + 1) / 2;
        CalculateDimension(middle);
        float byHeight = m_settings.generationExtents.Y / m_cachedHeight;
        float byWidth = m_settings.generationExtents.X / m_cachedWidth;
        // Limits of 10 and 40 try size 25; if the text is then 100 by 50 in a box of 80 by 60, the
        // smaller share, 0.8, gives 20. Zero width in a zero-wide box is NaN, so height alone
        // decides.
        float share = float.IsNaN(byWidth) ? byHeight : MathF.Min(byWidth, byHeight);
        return (int)MathF.Max(1, MathF.Min(largest, share * middle));
    }

    private int SearchFontSize(int smallest, int largest)
    {
        // Stays the answer if no tried size fits. The halving relies on a larger size not giving a
        // lower text.
        int best = smallest;
        int low = smallest;
        int high = largest;
        while (low <= high)
        {
            int middle = (low + high + 1) / 2;
            s_totals.Start(m_settings.lineSpacing);
            TextWalkerWordWrap(middle, LayoutMode.BestFit, s_addToTotals);
            if (s_totals.Height <= m_settings.generationExtents.Y)
            {
                best = middle;
                low = middle + 1;
            }
            else
            {
                high = middle - 1;
            }
        }

        return best;
    }

    /// <summary>Narrows the width at which the text wraps, letter by letter, until no block of it ends in a short line.</summary>
    private void CalculateUnruntWidthRatio()
    {
        float full = m_settings.generationExtents.X;
        int step = GetSmallestCharWidth(m_settings.fontSize);
        if (step == int.MaxValue || !float.IsFinite(full))
        {
            return;
        }

        // With a width of 300 and a ratio of 0.25, widths from 300 down to just above 225 are
        // tried, and block ends must be wider than 75.
        int limit = (int)(full * (1 - m_settings.unruntRatio));
        for (int width = (int)full; width > limit; width -= step)
        {
            m_settings.generationExtents.X = width;
            s_lastLineWidth = s_worstOrphanWidth = full;
            TextWalkerWordWrap(m_settings.fontSize, LayoutMode.LayoutOnly, s_noteOrphans);
            // The last block has no empty line after it, so it is closed by hand.
            NoteOrphan(0);
            if (s_worstOrphanWidth > m_settings.unruntRatio * full)
            {
                return;
            }
        }
    }

    /// <summary>An empty line, like the end of the text, closes a block: the line before it was its last.</summary>
    private static bool NoteOrphan(float lineWidth)
    {
        if (lineWidth == 0 && s_lastLineWidth > 0)
        {
            // Lines of 280, 40, 0, 250 and the closing 0 leave 40, the shorter of the two block
            // ends.
            s_worstOrphanWidth = MathF.Min(s_worstOrphanWidth, s_lastLineWidth);
        }

        s_lastLineWidth = lineWidth;
        return true;
    }

    private int GetSmallestCharWidth(int baseFontSize)
    {
        int smallest = int.MaxValue;
        if (m_settings.font is null)
        {
            return smallest;
        }

        ResetCharTraversal(baseFontSize);
        while (s_currChar < m_textLength)
        {
            char character = GetNextChar(baseFontSize);
            // Advances below 1 would be cut to 0, and a step of 0 would keep the narrowing loop
            // from ending.
            if (character != '\n' && TryMakeEntry(character, out CharData entry) && entry.Advance >= 1)
            {
                smallest = Math.Min(smallest, (int)entry.Advance);
            }
        }

        return smallest;
    }
}
