/*
 * Formats numbers straight into labels, mostly through a buffer on the stack of which just the
 * written part is handed over.
 */
using BrakmorTolvin.UI;
using static BrakmorTolvin.Rules.TolvinHelpers;

namespace BrakmorTolvin.Game;

public static partial class ViewHelpers
{
    /// <summary>Fills a label without making a text, for counters that change with every frame.</summary>
    public static void PrettyPrintDoubleWithLabel(double value, Label? label, int precision, bool shortSuffix)
    {
        Span<char> text = stackalloc char[MostCharacters];
        label?.SetText(text[..WriteDouble(value, text, precision, shortSuffix)]);
    }

    public static void PrettyPrintDoubleWithTwoLabels(double value, Label? amountLabel, Label? suffixLabel, int precision)
    {
        Span<char> number = stackalloc char[MostCharacters];
        // The suffix comes back apart from the digits, so each label gets its own share. Either
        // label may be null without keeping the other from being filled.
        int length = WriteNumber(number, value, precision, false, out string suffix);
        amountLabel?.SetText(number[..length]);
        suffixLabel?.SetText(suffix);
    }

    public static void PrettyPrintDoubleWithLabelStrippingZeros(double value, Label? label, int precision, bool shortSuffix) =>
        label?.SetText(TolvinHelpers.PrettyPrintDoubleWithLabelStrippingZeros(value, precision, shortSuffix));
}
