using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Steps through the languages that the game has texts for. The whole screen follows at once.</summary>
public sealed class LanguageSelector : Component
{
    public Label NameLabel { get; set; } = null!;

    public QVButton PreviousButton { get; set; } = null!;

    public QVButton NextButton { get; set; } = null!;

    private static LocalisationManager Texts => LocalisationManager.Instance;

    protected override void OnCreated()
    {
        PreviousButton.Clicked += () => Step(-1).Forget();
        NextButton.Clicked += () => Step(1).Forget();
    }

    protected override void OnEnabled()
    {
        LocalisationManager.OnLanguageChangedEvent += Refresh;
        Refresh();
    }

    protected override void OnDisabled() => LocalisationManager.OnLanguageChangedEvent -= Refresh;

    private static async Task Step(int step)
    {
        string[] languages = [.. Texts.SupportedLanguages];
        int next = Array.IndexOf(languages, Texts.CurrentLanguage) + step;
        await Texts.ChangeLanguage(languages[(next + languages.Length) % languages.Length]);
        Texts.SaveLanguageSetting();
    }

    private void Refresh()
    {
        NameLabel.Text = Texts.CurrentLanguageDetails.Title;
        if (TolvinUIController.Exists)
        {
            TolvinUIController.Instance.GameView?.Refresh();
        }

        PreviousButton.Interactable = NextButton.Interactable = Texts.SupportedLanguages.Count > 1;
    }
}
