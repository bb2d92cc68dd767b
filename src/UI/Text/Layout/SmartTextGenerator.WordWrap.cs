namespace BrakmorTolvin.UI;

// Cuts the text into lines that fit the box. A word is read to its end before it joins the line; the blank before it belongs to it,
// and ends the line when the word goes to the next one.
public sealed partial class SmartTextGenerator
{
    private static readonly SimpleDynamicArray<CharData> s_wordCharInfoCache = new();
    private static float s_wordWidth;

    /// <summary>The place of the blank that the word starts with; -1 when it has none.</summary>
    private static int s_wordSeparator;

    private void TextWalkerWordWrap(int baseFontSize, LayoutMode layoutMode, ProcessLineDelegate processLine)
    {
        if (!StartWalk(baseFontSize, layoutMode))
        {
            return;
        }

        ClearWord();
        char previous = '\n';
        while (s_currChar < m_textLength)
        {
            char character = GetNextChar(baseFontSize);
            bool isBlank = character is ' ' or '\t' or '\n' or '\u200B';
            if (isBlank && !CommitWord(layoutMode, processLine))
            {
                return;
            }

            if (character == '\n')
            {
                if (!EndParagraph(layoutMode, processLine))
                {
                    return;
                }

                previous = character;
                continue;
            }

            if (!TryMakeEntry(character, out CharData entry))
            {
                continue;
            }

            if (isBlank)
            {
                s_wordSeparator = entry.CharIndex;
            }
            else if (LineBreaking.CanBreakBetween(previous, character) && !CommitWord(layoutMode, processLine))
            {
                return;
            }

            while (s_wordCharInfoCache.Length > 0 && s_wordWidth + entry.Advance > m_settings.generationExtents.X)
            {
                bool goesOn = s_lineCharInfoCache.Length > 0 ? BreakBeforeWord(layoutMode, processLine)
                    : CutWord(entry, layoutMode, processLine);
                if (!goesOn)
                {
                    return;
                }
            }

            s_wordCharInfoCache.Add(entry);
            s_wordWidth += entry.Advance;
            previous = character;
        }

        if (CommitWord(layoutMode, processLine))
        {
            EndText(layoutMode, processLine);
        }
    }

    private static void ClearWord()
    {
        s_wordCharInfoCache.Clear();
        s_wordWidth = 0;
        s_wordSeparator = -1;
    }

    /// <summary>Adds the finished word to the line, or to a new one when it doesn't fit.</summary>
    private bool CommitWord(LayoutMode layoutMode, ProcessLineDelegate processLine)
    {
        bool fits = s_lineCharInfoCache.Length == 0 || s_lineWidth + s_wordWidth <= m_settings.generationExtents.X;
        if (s_wordCharInfoCache.Length > 0 && !fits && !BreakBeforeWord(layoutMode, processLine))
        {
            return false;
        }

        foreach (ref readonly CharData entry in s_wordCharInfoCache.Used)
        {
            AddToLine(entry);
        }

        ClearWord();
        return true;
    }

    private bool BreakBeforeWord(LayoutMode layoutMode, ProcessLineDelegate processLine)
    {
        CharData first = s_wordCharInfoCache.Items[0];
        int end = first.CharIndex;
        if (first.CharIndex == s_wordSeparator)
        {
            AddLineEnd(end, '\n', layoutMode);
            end++;
            s_wordWidth -= first.Advance;
            s_wordCharInfoCache.Length--;
            Array.Copy(s_wordCharInfoCache.Items, 1, s_wordCharInfoCache.Items, 0, s_wordCharInfoCache.Length);
            s_wordSeparator = -1;
        }

        return FinishLine(end, layoutMode, processLine);
    }

    /// <summary>Makes room for one more character in a word that is as wide as the box.</summary>
    private bool CutWord(in CharData next, LayoutMode layoutMode, ProcessLineDelegate processLine)
    {
        if (layoutMode == LayoutMode.BestFit && LineBreaking.HasWordsBetweenBlanks((char)next.Index))
        {
            processLine(0, float.PositiveInfinity);
            return false;
        }

        // Marks and closing punctuation take the letter before them along.
        int kept = s_wordCharInfoCache.Length;
        int end = next.CharIndex;
        for (int first = next.Index; kept > 1 && !LineBreaking.CanCutBetween(s_wordCharInfoCache.Items[kept - 1].Index, first);)
        {
            kept--;
            first = s_wordCharInfoCache.Items[kept].Index;
            end = s_wordCharInfoCache.Items[kept].CharIndex;
        }

        foreach (ref readonly CharData entry in s_wordCharInfoCache.Used[..kept])
        {
            AddToLine(entry);
            s_wordWidth -= entry.Advance;
        }

        s_wordCharInfoCache.Length -= kept;
        Array.Copy(s_wordCharInfoCache.Items, kept, s_wordCharInfoCache.Items, 0, s_wordCharInfoCache.Length);
        s_wordSeparator = -1;
        return FinishLine(end, layoutMode, processLine);
    }
}
