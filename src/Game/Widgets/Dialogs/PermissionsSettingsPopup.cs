using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.Game;

/// <summary>A second message box, for questions about what the system allows the game.</summary>
public sealed class PermissionsSettingsPopup : SingletonInstance<PermissionsSettingsPopup>
{
    public MessageBox Box { get; set; } = null!;

    public static void ShowMessage(
        string message, string title, bool show2Buttons, string? yesText = null, string? noText = null, Action? onYes = null,
            Action? onNo = null) =>
        Instance.Box.ShowKeys(message, title, show2Buttons, yesText, noText, onYes, onNo);

    public static void ShowErrorMessage(string error, string title) => ShowMessage(error, title, false, "Misc_Ok");

    public static void ShowOfflineMessage() => ShowErrorMessage("Dialog_Offline_Message", "Dialog_Offline_Title");

    /// <summary>The message stays until the game closes it.</summary>
    public static void ShowMessageNoButtons(string message, string title) =>
        Instance.Box.ShowWaiting(() =>
            new Message(LocalisationManager.Instance.Translate(title), LocalisationManager.Instance.Translate(message)));
}
