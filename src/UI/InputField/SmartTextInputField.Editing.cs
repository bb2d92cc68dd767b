/*
 * Changes the text at the selection or caret, for typing, pasting, cutting and deleting. The
 * Append methods filter the input and hold it to the length limits, then Insert puts it in place
 * of the selection, while Backspace, ForwardSpace and Cut work out a range for Remove. Insert and
 * Remove share m_Text and the two caret fields: they collapse the selection first and report the
 * change last, so a listener sees text and caret that agree.
 */
using System.Buffers;
using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

// Puts characters in and takes them out.
public sealed partial class SmartTextInputField
{
    [NotStored]
    private bool m_isLastActionDelete;

    public static string clipboard
    {
        get => Clipboard.Text;
        set => Clipboard.Text = value;
    }

    /// <summary>
    /// With a characterLimit of 0 this comes to k_MaxTextLength, so a field without its own limit
    /// is still bounded.
    /// </summary>
    private int MostTyped => Math.Max(k_MaxTextLength, characterLimit);

    private (int Start, int End) Selected =>
        (Math.Min(m_CaretPosition, m_CaretSelectPosition), Math.Max(m_CaretPosition, m_CaretSelectPosition));

    private bool HasSelection => m_CaretPosition != m_CaretSelectPosition;

    public string GetSelectedString() => m_Text[Selected.Start..Selected.End];

    /// <summary>Takes in what was pasted. Without rules for single characters all of it arrives at once.</summary>
    private void Append(string input)
    {
        if (readOnly || !InPlaceEditing)
        {
            return;
        }

        // Each character has to be judged against the text as the one before it left it, so they
        // go in singly, and each accepted one reports its own change.
        if (onValidateInput is not null || characterValidation != CharacterValidation.None)
        {
            foreach (char character in input)
            {
                Append(character);
            }

            return;
        }

        int taken = 0;
        char[] characters = ArrayPool<char>.Shared.Rent(input.Length);
        foreach (char character in input)
        {
            if (IsText(character) && !char.IsSurrogate(character))
            {
                characters[taken++] = character;
            }
        }

        int limit = characterLimit > 0 ? characterLimit : MostTyped;
        // The selection is about to be replaced, so its length counts as free: limit 10, text 8
        // and 3 selected leave room for 5.
        int room = Math.Max(0, limit - m_Text.Length + Selected.End - Selected.Start);
        Insert(characters.AsSpan(0, Math.Min(taken, room)));
        // Insert has copied the characters into a new string by now, so nothing still reads the
        // rented array.
        ArrayPool<char>.Shared.Return(characters);
    }

    private void Append(char input)
    {
        if (readOnly || !InPlaceEditing || char.IsSurrogate(input) || !IsText(input) || m_Text.Length >= MostTyped && !HasSelection)
        {
            return;
        }

        if (onValidateInput is not null || characterValidation != CharacterValidation.None)
        {
            // The rules see the text as if the selection were already gone, with its start as the
            // position; they refuse a character by giving back '\0'.
            string rest = HasSelection ? m_Text.Remove(Selected.Start, Selected.End - Selected.Start) : m_Text;
            input = Validate(rest, Selected.Start, input);
        }

        // One character in place of a selection cannot lengthen the text, so a full field still
        // accepts it.
        if (input != '\0' && (characterLimit == 0 || HasSelection || m_Text.Length < characterLimit))
        {
            Insert([input]);
        }
    }

    private bool IsText(char character) =>
        character >= ' ' || (multiLine && character is '\t' or '\n' or '\r');

    /// <summary>
    /// A callback takes precedence over characterValidation, which is applied only while the field
    /// is active and enabled.
    /// </summary>
    private char Validate(string rest, int position, char input) =>
        onValidateInput is { } validate ? validate(rest, position, input)
        : IsActiveAndEnabled ? InputValidation.Validate(
            characterValidation, rest, position, input, (m_CaretPosition, m_CaretSelectPosition))
        : input;

    private void Insert(ReadOnlySpan<char> characters)
    {
        (int start, int end) = Selected;
        // Nothing to insert still counts as a change when there is a selection, which is then
        // deleted.
        if (characters.IsEmpty && start == end)
        {
            return;
        }

        m_Text = string.Concat(m_Text.AsSpan(0, start), characters, m_Text.AsSpan(end));
        m_CaretPosition = m_CaretSelectPosition = start + characters.Length;
        SendOnValueChangedAndUpdateLabel();
    }

    private void Backspace(bool deleteWord)
    {
        m_isLastActionDelete = true;
        int start = deleteWord ? FindPrevWordBegin(Selected.Start) : Selected.Start - 1;
        // With the caret at 3 behind a pair at 1 and 2, start is 2 and IsPairAt(1) moves it to 1,
        // so both units go. At the start of the text the range falls below 0 and Remove does
        // nothing.
        Remove(HasSelection && !deleteWord ? Selected.Start : IsPairAt(start - 1) ? start - 1 : start, Selected.End);
    }

    private void ForwardSpace(bool deleteWord)
    {
        m_isLastActionDelete = true;
        int end = deleteWord ? FindNextWordBegin(Selected.End) : Selected.End + 1;
        // Deleting a word with a selection runs from the selection's start to the next word after
        // its end.
        Remove(Selected.Start, HasSelection && !deleteWord ? Selected.End : IsPairAt(end - 1) ? end + 1 : end);
    }

    /// <summary>Two units make one character there, and must not be torn apart.</summary>
    private bool IsPairAt(int index) => index >= 0 && index + 1 < m_Text.Length && char.IsSurrogatePair(m_Text[index], m_Text[index + 1]);

    private void Remove(int start, int end)
    {
        // Callers may pass a range that reaches one step past either end of the text.
        start = Math.Max(0, start);
        end = Math.Min(m_Text.Length, end);
        if (readOnly || start >= end)
        {
            return;
        }

        m_Text = m_Text.Remove(start, end - start);
        m_CaretPosition = m_CaretSelectPosition = start;
        SendOnValueChangedAndUpdateLabel();
    }

    private void Copy() => clipboard = inputType == InputType.Password ? "" : GetSelectedString();

    private void Cut()
    {
        // Copying comes first because Remove collapses the selection. In a read-only field Remove
        // does nothing, so Cut only copies.
        Copy();
        if (HasSelection)
        {
            Remove(Selected.Start, Selected.End);
        }
    }

    /// <summary>
    /// An underscore is punctuation and splits a word, but symbols such as '+' or '$' belong to it.
    /// </summary>
    private static bool MatchWordSeparator(char character) =>
        char.IsWhiteSpace(character) || char.IsPunctuation(character) || char.IsControl(character);

    private static bool MatchNonWordSeparator(char character) => !MatchWordSeparator(character);

    /// <summary>
    /// Skips the rest of the word, then the separators: in "ab, cd" position 0 leads to 4. Without
    /// a further word it gives the end of the text.
    /// </summary>
    private int FindNextWordBegin(int position)
    {
        int separator = StringUtils.IndexOf(m_Text, position, MatchWordSeparator);
        int next = separator < 0 ? -1 : StringUtils.IndexOf(m_Text, separator, MatchNonWordSeparator);
        return next < 0 ? m_Text.Length : next;
    }

    /// <summary>
    /// Skips separators backwards, then the word before them: in "ab, cd" both 6 and 5 lead to 4,
    /// and 4 leads to 0.
    /// </summary>
    private int FindPrevWordBegin(int position)
    {
        int letter = StringUtils.LastIndexOf(m_Text, position - 1, MatchNonWordSeparator);
        return letter <= 0 ? 0 : StringUtils.LastIndexOf(m_Text, letter, MatchWordSeparator) + 1;
    }
}
