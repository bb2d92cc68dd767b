using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.Game;

/// <summary>The game's one message box: questions, errors, and the wait during a purchase. Texts are given by their keys.</summary>
public sealed class MessagePopup : SingletonInstance<MessagePopup>
{
    public MessageBox Box { get; set; } = null!;

    /// <summary>There only while the player has to wait.</summary>
    public SceneObject? LoadingBar { get; set; }

    public Popup Popup => Box.Popup;

    /// <param name="yesText">Empty for "Yes"; likewise the other one.</param>
    public static void ShowMessage(
        string message, string title, bool show2Buttons, string? yesText = null, string? noText = null, Action? onYes = null,
            Action? onNo = null)
    {
        Instance.LoadingBar?.Active = false;
        Instance.Box.ShowKeys(message, title, show2Buttons, yesText, noText, onYes, onNo);
    }

    /// <summary>Asks before something that can't be undone. The friendly answer is to leave it.</summary>
    public static void ShowWarning(string message, string title, string dangerText, Action onDanger)
    {
        LocalisationManager texts = LocalisationManager.Instance;
        Instance.LoadingBar?.Active = false;
        Instance.Box.Show(() => new Message(
            texts.Translate(title), texts.Translate(message),
            new Answer(texts.Translate("Misc_No")), new Answer(texts.Translate(dangerText), onDanger, true)));
    }

    public static void ShowErrorMessage(string error, string title) => ShowMessage(error, title, false, "Misc_Ok");

    public static void ShowOfflineMessage() => ShowErrorMessage("Dialog_Offline_Message", "Dialog_Offline_Title");

    /// <summary>Says why there is no reward for a video.</summary>
    public static void ShowVideoInterrupted() => ShowErrorMessage("AdBoost_VideoInterruptedText", "AdBoost_VideoInterruptedTitle");

    public static void ShowLoadingScreen()
    {
        Instance.LoadingBar?.Active = true;
        Instance.Box.ShowWaiting(static () => new Message(LocalisationManager.Instance.Translate("Misc_Loading"), ""));
    }

    public static void CloseLoadingScreen()
    {
        Instance.LoadingBar?.Active = false;
        Instance.Popup.ClosePopup();
    }
}
