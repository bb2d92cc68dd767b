/*
 * Runs the language card of the settings and holds the one way to change the language, Choose,
 * which the list popup uses too. The buttons only start the change; the card is redrawn by the
 * event that the LocalisationManager raises, to which it listens while it is enabled.
 */
using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Steps through the languages that the game has texts for, or leads to the list of them. The whole screen follows at once.</summary>
public sealed class LanguageSelector : Component
{
    /// <summary>Shows the language, and opens the list.</summary>
    public QVButton NameButton { get; set; } = null!;

    public QVButton PreviousButton { get; set; } = null!;

    public QVButton NextButton { get; set; } = null!;

    private static LocalisationManager Texts => LocalisationManager.Instance;

    public static async Task Choose(string language)
    {
        // Awaited before saving, so that a change that throws is not stored.
        await Texts.ChangeLanguage(language);
        Texts.SaveLanguageSetting();
    }

    protected override void OnCreated()
    {
        // Needs the three buttons to be set already, which SettingsLayout does as it adds the
        // component.
        NameButton.Clicked += static () => PopupManager.Instance.Get(PopupNames.Languages)!.OpenPopup();
        PreviousButton.Clicked += () => Step(-1).Forget();
        NextButton.Clicked += () => Step(1).Forget();
    }

    protected override void OnEnabled()
    {
        LocalisationManager.OnLanguageChangedEvent += Refresh;
        // Catches up with a change made while the card was not listening.
        Refresh();
    }

    protected override void OnDisabled() => LocalisationManager.OnLanguageChangedEvent -= Refresh;

    private static Task Step(int step)
    {
        string[] languages = [.. Texts.SupportedLanguages];
        int next = Array.IndexOf(languages, Texts.CurrentLanguage) + step;
        // Adding the length keeps the index from going negative: of 5 languages, a step back from
        // 0 gives (-1 + 5) % 5 = 4, and a step on from 4 gives 10 % 5 = 0.
        return Choose(languages[(next + languages.Length) % languages.Length]);
    }

    private void Refresh()
    {
        NameButton.SetText(Texts.CurrentLanguageDetails.Title);
        if (TolvinUIController.Exists)
        {
            TolvinUIController.Instance.GameView?.Refresh();
        }

        NameButton.Interactable = PreviousButton.Interactable = NextButton.Interactable = Texts.SupportedLanguages.Count > 1;
    }
}
