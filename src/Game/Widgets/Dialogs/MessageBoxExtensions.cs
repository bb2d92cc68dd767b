/*
 * Shows a message box from text keys, handing it a function instead of finished texts so that the
 * box can translate them again when the language changes.
 */
using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.Game;

internal static class MessageBoxExtensions
{
    /// <summary>Asks a question whose texts are given by their keys.</summary>
    public static void ShowKeys(
        this MessageBox box, string message, string title, bool show2Buttons, string? yesText, string? noText, Action? onYes, Action? onNo)
    {
        box.Show(Write);

        Message Write()
        {
            var yes = new Answer(Translate(yesText, "Misc_Yes"), onYes);
            Answer[] answers = show2Buttons ? [yes, new Answer(Translate(noText, "Misc_No"), onNo)] : [yes];
            return new Message(Translate(title, ""), Translate(message, ""), answers);
        }
    }

    /// <summary>
    /// A null or empty key gives way to the other one: without yesText, the button takes the text
    /// of "Misc_Yes".
    /// </summary>
    private static string Translate(string? key, string otherwise) =>
        LocalisationManager.Instance.Translate(string.IsNullOrEmpty(key) ? otherwise : key);
}
