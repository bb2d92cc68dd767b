/*
 * Builds the popup from which a language is picked directly. Compose makes an empty window; the
 * buttons follow when the popup first opens with languages to show, and AddButtons then gives the
 * window its height. Each opening marks the current language anew, and a click closes the popup
 * and leaves the change to LanguageSelector.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.Game;

/// <summary>Composes the list of all languages, each with the name that its speakers know.</summary>
internal static class LanguageListLayout
{
    private const int Columns = 3;
    private const float Width = 652;
    private const float Left = 20;
    private const float Gap = 10;
    /// <summary>
    /// The added Gap makes up for the last column having none after it: (652 - 40 + 10) / 3 - 10 is
    /// about 197.3, and three of these with two gaps fill the 612 between the margins.
    /// </summary>
    private const float ButtonWidth = (Width - Left * 2 + Gap) / Columns - Gap;
    private const float ButtonHeight = 58;
    private const float Pitch = ButtonHeight + Gap;
    private const float Top = 18;

    /// <param name="layer">The canvas that holds the popups.</param>
    public static void Compose(SceneObject layer)
    {
        (Popup popup, Window window) = layer.Popup(PopupNames.Languages, Width, Theme.Window.TitleHeight, "Settings_Language", Icon.Language);
        List<(string Language, QVButton Button)> buttons = [];
        popup.OnEnterAnimationStart += () =>
        {
            // The tables of texts may not have been there before.
            if (buttons.Count == 0)
            {
                // With no languages yet the list stays empty, so the next opening tries again.
                AddButtons(popup, window, buttons);
            }

            foreach ((string language, QVButton button) in buttons)
            {
                button.CallToActionEnabled = language == LocalisationManager.Instance.CurrentLanguage;
            }
        };
    }

    private static void AddButtons(Popup popup, Window window, List<(string Language, QVButton Button)> buttons)
    {
        IReadOnlyList<string> languages = LocalisationManager.Instance.SupportedLanguages;
        // Rounds up, and fills column by column: ten languages give 4 rows, and index 5 lands in
        // column 5 / 4 = 1, row 5 % 4 = 1.
        int rows = (languages.Count + Columns - 1) / Columns;
        window.Frame.Rect!.SetHeight(Theme.Window.TitleHeight + Top + rows * Pitch + Top);
        for (int index = 0; index < languages.Count; index++)
        {
            string language = languages[index];
            QVButton button = window.Page.Button(Left + index / rows * (ButtonWidth + Gap), Top + index % rows * Pitch, ButtonWidth,
                ButtonHeight, Theme.Purple, null, Choose, textSize: 20).WithCallToAction(Theme.Amber);
            button.SetText(LocalisationManager.GetLanguageDetails(language).Title);
            buttons.Add((language, button));

            void Choose()
            {
                popup.ClosePopup();
                LanguageSelector.Choose(language).Forget();
            }
        }
    }
}
