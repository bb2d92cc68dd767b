using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

// What Doc says on the moon. It is about friends, and says only what is true where the player is: nobody is invited where nobody can come.
public sealed partial class SpaceBaseController
{
    private const float SecondsToSpeak = .45f;

    private static readonly string[] MessageBoxStringsNotConnected =
    [
        "SpaceBase_Message_Connect_01", "SpaceBase_Message_Connect_02", "SpaceBase_Message_Connect_03", "SpaceBase_Message_Connect_04",
    ];

    private static readonly string[] MessageBoxStringsConnected =
    [
        "SpaceBase_Message_Invite_01", "SpaceBase_Message_Invite_02", "SpaceBase_Message_Invite_03", "SpaceBase_Message_Invite_04",
        "SpaceBase_Message_Invite_05",
    ];

    private static readonly string[] MessageBoxStringsOffline = ["SpaceBase_Message_Offline_01", "SpaceBase_Message_Offline_02"];

    public Label MessageBoxText { get; set; } = null!;

    /// <summary>Says one of the sentences that fit.</summary>
    public void SetMessageBoxText()
    {
        string[] texts = NetworkState.CurrentState != NetworkState.Status.Online ? MessageBoxStringsOffline
            : Friends.FacebookLoggedIn ? MessageBoxStringsConnected
            : Friends.CanLogIn ? MessageBoxStringsNotConnected
            : MessageBoxStringsOffline;
        Say(texts[RandomSource.Shared.Next(texts.Length)]);
    }

    private void Say(string key)
    {
        MessageBoxText.SetText(key);
        SceneObject bubble = MessageBoxText.Object.Parent!;
        bubble.Scale = default;
        bubble.ScaleTo(1, SecondsToSpeak, Ease.OutBack);
    }
}
