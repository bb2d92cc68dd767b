/*
 * Judges one typed character against the text it would go into. Validate hands it back, changes
 * its case if it belongs to a name, or refuses it with 0; inserting it is left to the caller.
 */
using static BrakmorTolvin.UI.SmartTextInputField;

namespace BrakmorTolvin.UI;

/// <summary>Decides which typed characters a field takes, and in which case.</summary>
internal static class InputValidation
{
    private const string kEmailSpecialCharacters = "!#$%&'*+-/=?^_`{|}~";

    /// <summary>The character to insert, or 0.</summary>
    /// <param name="selection">The two ends of what is selected.</param>
    public static char Validate(CharacterValidation validation, string text, int position, char typed, (int, int) selection)
    {
        if (validation == CharacterValidation.Name)
        {
            return AsPartOfName(text, position, typed);
        }

        bool isTaken = validation switch
        {
            CharacterValidation.Integer or CharacterValidation.Decimal => IsPartOfNumber(
                text, position, typed, selection, validation == CharacterValidation.Decimal),
            CharacterValidation.Alphanumeric => char.IsAsciiLetterOrDigit(typed),
            CharacterValidation.EmailAddress => IsPartOfAddress(text, position, typed),
            _ => true,
        };
        return isTaken ? typed : '\0';
    }

    private static bool IsPartOfNumber(string text, int position, char typed, (int Anchor, int Focus) selection, bool hasFraction)
    {
        bool isFromStart = selection.Anchor == 0 || selection.Focus == 0;
        bool coversSign = isFromStart && selection.Anchor != selection.Focus;
        // Nothing may go before a leading minus unless the selection takes it in: in "-5" a 3
        // typed at position 0 is refused, but accepted when the minus is selected.
        if (position == 0 && text.StartsWith('-') && !coversSign)
        {
            return false;
        }

        return char.IsAsciiDigit(typed)
            || (typed == '-' && (position == 0 || isFromStart))
            || (typed is '.' or ',' && hasFraction && text.AsSpan().IndexOfAny('.', ',') < 0);
    }

    private static char AsPartOfName(string text, int position, char typed)
    {
        // These stand in beyond the ends of the text: the space makes the first letter a capital
        // and refuses a leading space or hyphen, while the x never blocks anything.
        char before = position > 0 ? text[position - 1] : ' ';
        char after = position < text.Length ? text[position] : 'x';
        if (char.IsLetter(typed))
        {
            // After an apostrophe the typed case stays, so "O'Brien" and "O'brien" are both
            // possible; a D typed after "Mc" becomes d.
            return char.IsLower(typed) && before is ' ' or '-' ? char.ToUpperInvariant(typed)
                : char.IsUpper(typed) && before is not (' ' or '\'' or '-') ? char.ToLowerInvariant(typed)
                : typed;
        }

        // A name may begin with an apostrophe, as in "'t Hooft".
        bool isBesideAnother = (typed == '\'' && position == 0 ? 'x' : before) is ' ' or '\'' or '-' || after is ' ' or '\'' or '-';
        return typed is ' ' or '-' or '\'' && !isBesideAnother && (typed != '\'' || !text.Contains('\'')) ? typed : '\0';
    }

    private static bool IsPartOfAddress(string text, int position, char typed) => typed switch
    {
        '@' => !text.Contains('@'),
        '.' => text.Length == 0 || (At(text, position) != '.' && At(text, position + 1) != '.'),
        _ => char.IsAsciiLetterOrDigit(typed) || kEmailSpecialCharacters.Contains(typed),
    };

    /// <summary>
    /// The clamp makes a position at the end read the last character, so a second dot after "a." is
    /// refused. The text mustn't be empty, as Math.Clamp throws when the upper bound is below the
    /// lower; the length is therefore tested before the calls.
    /// </summary>
    private static char At(string text, int index) => text[Math.Clamp(index, 0, text.Length - 1)];
}
