namespace BrakmorTolvin.UI;

// Tables that lead from the text to the screen and back, for carets and selections.
public sealed partial class SmartTextGenerator
{
    private InputFieldTables? m_inputField;

    public SimpleDynamicArray<InputFieldLineData>? InputFieldLines => m_inputField?.Lines;

    /// <summary>All entries of all lines in reading order, line ends included.</summary>
    public SimpleDynamicArray<InputFieldCharData>? InputFieldVisibleTextOrderedChars => m_inputField?.Visible;

    public SimpleDynamicArray<int>? InputFieldRenderToVisibleTextCharIndices => m_inputField?.RenderToVisible;

    /// <summary>From each place in the text, and from its end, to the entry that stands there or next.</summary>
    public SimpleDynamicArray<int>? InputFieldRawToVisibleTextCharIndices => m_inputField?.RawToVisible;

    private void PrepareInputFieldCache()
    {
        m_inputField = m_settings.cacheForInputField ? m_inputField ?? new InputFieldTables() : null;
        DropChangedLines();
        if (m_inputField is not null)
        {
            m_inputField.RawToVisible.Resize(m_textLength + 1);
            m_inputField.RawToVisible.Items.AsSpan(KeptLength..(m_textLength + 1)).Fill(-1);
        }
    }

    private void MapRawText(int start, int end)
    {
        if (m_inputField is null)
        {
            return;
        }

        int visible = m_charCount;
        int skipped = 0;
        for (int index = start; index < end && index <= m_textLength; index++)
        {
            m_inputField.RawToVisible.Items[index] = visible;
            if (skipped < s_skipList.Count && s_skipList[skipped] == index)
            {
                skipped++;
            }
            else
            {
                visible++;
            }
        }
    }

    private void BeginInputFieldLine(float top, float bottom)
    {
        if (m_inputField is null)
        {
            return;
        }

        int start = m_inputField.Visible.Length;
        int end = start + s_lineCharInfoCache.Length;
        m_inputField.Visible.Resize(end);
        m_inputField.RenderToVisible.Resize(end);
        m_inputField.Lines.Add(new InputFieldLineData(start, end, top, bottom));
    }

    private void NoteInputFieldChar(in CharData entry, int place, int index, bool isRightToLeft, float x)
    {
        if (m_inputField is not null)
        {
            m_inputField.RenderToVisible.Items[m_charCount + place] = m_charCount + index;
            m_inputField.Visible.Items[m_charCount + index] =
                new InputFieldCharData(
                    entry.CharIndex, m_charCount + place, isRightToLeft, x, x + entry.Advance, entry is { Glyph: null, Index: > 0 });
        }
    }

    private void MoveInputFieldLines(float distance)
    {
        for (int index = 0; index < m_inputField?.Lines.Length; index++)
        {
            ref InputFieldLineData line = ref m_inputField.Lines.Items[index];
            line = line with { Y1 = line.Y1 + distance, Y2 = line.Y2 + distance };
        }
    }

    /// <summary>Text that was cut off leads to the last entry before the cut.</summary>
    private void CompleteInputFieldCache()
    {
        if (m_inputField is null)
        {
            return;
        }

        int last = Math.Max(0, m_inputField.Visible.Length - 1);
        int previous = 0;
        foreach (ref int visible in m_inputField.RawToVisible.Items.AsSpan(0, m_textLength + 1))
        {
            visible = visible < 0 ? previous : Math.Min(visible, last);
            previous = visible;
        }
    }

    /// <summary>A line's entries, from <see cref="Start"/> up to <see cref="End"/>, and its top and bottom edge.</summary>
    public readonly record struct InputFieldLineData(int Start, int End, float Y1, float Y2)
    {
        public float Height => Y2 - Y1;
    }

    /// <summary>Where an entry stands in the text and among those on the screen, and the pen's way across it.</summary>
    public readonly record struct InputFieldCharData(
        int RawCharIndex, int RenderOrderCharIndex, bool IsRTL, float X1, float X2, bool IsLineEnd)
    {
        public float Width => X2 - X1;
    }

    private sealed class InputFieldTables
    {
        public SimpleDynamicArray<InputFieldLineData> Lines { get; } = new();

        /// <summary>What else is known of each line.</summary>
        public SimpleDynamicArray<LineEnd> Ends { get; } = new();

        public SimpleDynamicArray<InputFieldCharData> Visible { get; } = new();

        public SimpleDynamicArray<int> RenderToVisible { get; } = new();

        public SimpleDynamicArray<int> RawToVisible { get; } = new();
    }
}
