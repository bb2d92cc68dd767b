using System.Numerics;
using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

// Moves the caret, and with the shift key the end of the selection.
public sealed partial class SmartTextInputField
{
    /// <summary>Where the selection began.</summary>
    [NotStored]
    private int m_CaretPosition;

    /// <summary>Where it has come to: the caret is there.</summary>
    [NotStored]
    private int m_CaretSelectPosition;

    public int caretPosition
    {
        get => selectionFocusPosition;
        set => selectionAnchorPosition = selectionFocusPosition = value;
    }

    public int selectionAnchorPosition
    {
        get => m_CaretPosition + compositionString.Length;
        set => SetPosition(ref m_CaretPosition, value);
    }

    public int selectionFocusPosition
    {
        get => m_CaretSelectPosition + compositionString.Length;
        set => SetPosition(ref m_CaretSelectPosition, value);
    }

    /// <summary>What an input method is putting together for this field.</summary>
    private string compositionString => isFocused && Selection.Current == Object ? Keyboard.Composition : "";

    public void SelectAll() => Select(m_Text.Length, 0);

    public void MoveTextStart(bool shift, bool ctrl) => MoveTo(ctrl ? 0 : ToRaw(LineOf(m_CaretSelectPosition).Start, Tables), shift);

    public void MoveTextEnd(bool shift, bool ctrl) =>
        MoveTo(ctrl ? m_Text.Length : ToRaw(LineOf(m_CaretSelectPosition).End - 1, Tables), shift);

    /// <summary>Selects the word at a point in the label, or the blanks between two words.</summary>
    private void SelectWordFromPosition(Vector2 point)
    {
        if (m_Text.Length == 0)
        {
            return;
        }

        int position = Math.Min(GetCharacterIndexFromPosition(point), m_Text.Length - 1);
        Predicate<char> isOther = MatchWordSeparator(m_Text[position]) ? MatchNonWordSeparator : MatchWordSeparator;
        int end = StringUtils.IndexOf(m_Text, position, isOther);
        Select(StringUtils.LastIndexOf(m_Text, position, isOther) + 1, end < 0 ? m_Text.Length : end);
    }

    private void MoveRight(bool shift, CaretMoveMode mode) => MoveTo(
        HasSelection && !shift ? Selected.End : mode switch
        {
            CaretMoveMode.Word => FindNextWordBegin(m_CaretSelectPosition),
            CaretMoveMode.RenderOrder => FindBeside(1),
            _ => m_CaretSelectPosition + (IsPairAt(m_CaretSelectPosition) ? 2 : 1),
        }, shift);

    private void MoveLeft(bool shift, CaretMoveMode mode) => MoveTo(
        HasSelection && !shift ? Selected.Start : mode switch
        {
            CaretMoveMode.Word => FindPrevWordBegin(m_CaretSelectPosition),
            CaretMoveMode.RenderOrder => FindBeside(-1),
            _ => m_CaretSelectPosition - (IsPairAt(m_CaretSelectPosition - 2) ? 2 : 1),
        }, shift);

    private void MoveUp(bool shift)
    {
        int from = HasSelection && !shift ? Selected.Start : m_CaretSelectPosition;
        MoveTo(multiLine ? FindInNeighbourLine(from, -1) ?? 0 : 0, shift);
    }

    private void MoveDown(bool shift)
    {
        int from = HasSelection && !shift ? Selected.End : m_CaretSelectPosition;
        MoveTo(multiLine ? FindInNeighbourLine(from, 1) ?? m_Text.Length : m_Text.Length, shift);
    }

    private SmartTextGenerator.InputFieldLineData LineOf(int position)
    {
        SmartTextGenerator tables = Tables;
        return tables.InputFieldLines!.Items[DetermineCharacterLine(ToVisible(position, tables), tables)];
    }

    /// <summary>The place above or below another one; null where there is no such line.</summary>
    private int? FindInNeighbourLine(int position, int step)
    {
        SmartTextGenerator tables = Tables;
        (float x, int line) = GetCursorPosition(ToVisible(position, tables), tables);
        line += step;
        return line < 0 || line >= tables.InputFieldLines!.Length ? null
            : GetNearestCharacterAtLine(x, tables.InputFieldLines.Items[line], tables);
    }

    /// <summary>The place that is seen next to the caret. Where the text reads to the left, its end lies at the left.</summary>
    private int FindBeside(int step)
    {
        SmartTextGenerator tables = Tables;
        SmartTextGenerator.InputFieldCharData[] visible = tables.InputFieldVisibleTextOrderedChars!.Items;
        int[] order = tables.InputFieldRenderToVisibleTextCharIndices!.Items;
        int position = m_CaretSelectPosition;
        SmartTextGenerator.InputFieldCharData character = visible[ToVisible(position, tables)];
        bool isRightToLeft = tables.IsBaseDirectionRTL(character.RawCharIndex);
        int next = character.RenderOrderCharIndex + step;
        if (next < 0 || next >= tables.CharacterCount)
        {
            return position;
        }

        // At the border of a word that reads the other way the caret steps over the character that it stands at already.
        SmartTextGenerator.InputFieldCharData beside = visible[order[next]];
        bool turns = beside.IsRTL != isRightToLeft && beside.IsRTL != character.IsRTL;
        return turns && next + step >= 0 && next + step < tables.CharacterCount ? visible[order[next + step]].RawCharIndex
            : beside.RawCharIndex;
    }

    private void MoveTo(int position, bool keepsAnchor)
    {
        position = Math.Clamp(position, 0, m_Text.Length);
        Select(keepsAnchor ? m_CaretPosition : position, position);
    }

    private void Select(int anchor, int focus)
    {
        (m_CaretPosition, m_CaretSelectPosition) = (anchor, focus);
        RestartBlink();
        m_isGeometryDirty = true;
    }

    private void SetPosition(ref int field, int value)
    {
        if (compositionString.Length == 0)
        {
            field = Math.Clamp(value, 0, m_Text.Length);
            RestartBlink();
            m_isGeometryDirty = true;
        }
    }
}
