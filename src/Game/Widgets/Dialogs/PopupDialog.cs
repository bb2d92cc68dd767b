using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.Game;

/// <summary>Asks before mutants or gold are spent. The texts are ready to be shown. The game itself doesn't use it.</summary>
public sealed class PopupDialog : SingletonInstance<PopupDialog>
{
    public MessageBox Box { get; set; } = null!;

    /// <param name="message2">A second line, if any.</param>
    /// <param name="response">Runs when the player has read it.</param>
    public void ShowInfoDialog(string title, string message, string? message2, Action? response, bool showGirl) =>
        Show(title, message, message2, showGirl, () => [new Answer(Translate("Misc_Ok"), response)]);

    /// <param name="response">Runs on a yes.</param>
    /// <param name="soundOnYes">What the yes sounds like.</param>
    public void ShowYesNoDialog(string title, string message, string? message2, Action? response, bool showGirl, TolvinSound soundOnYes)
    {
        Box.Buttons[0].Object.GetOrAdd<TolvinButtonSound>().sound = soundOnYes;
        Show(title, message, message2, showGirl, () => [new Answer(Translate("Misc_Yes"), response), new Answer(Translate("Misc_No"))]);
    }

    public bool IsDialogShowing() => Box.Popup.IsOpen;

    public void HideDialog() => Box.Popup.ClosePopup();

    private static string Translate(string key) => LocalisationManager.Instance.Translate(key);

    private void Show(string title, string message, string? message2, bool showGirl, Func<Answer[]> answers)
    {
        Box.Character.ForEach(item => item.Active = showGirl);
        Box.Show(() => new Message(title, string.IsNullOrEmpty(message2) ? message : $"{message}\n{message2}", answers()));
    }
}
