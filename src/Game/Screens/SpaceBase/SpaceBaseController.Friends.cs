/*
 * Keeps the login, invite and radio buttons in step with the login, the network and the list of
 * friends. OnCreated calls ListenToFriends, whose handlers stay subscribed while the screen is
 * disabled. Events, OnEnabled and the end of a show lead to RefreshFriends, which works out each
 * button afresh from the current state.
 */
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <content>
/// The ways to friends: a button to log in, one to invite, and a radio with music for company. Without a network none of them is there.
/// </content>
public sealed partial class SpaceBaseController
{
    public QVButton ConnectButton { get; set; } = null!;

    public QVButton InviteButton { get; set; } = null!;

    public QVButton RadioButton { get; set; } = null!;

    private static RavozorSocialManager Friends => RavozorSocialManager.Instance;

    public void OnFBConnectButtonPressed()
    {
        // Stands in the bubble until OnFBLoggedIn or a change of the network picks a new sentence.
        Say("Dialog_SocialSignIn_LoadingData");
        Friends.OnFBConnectPressed();
    }

    public void OnInviteClicked()
    {
        OfferReports.InviteFriendTaken();
        SocialShareManager.Instance.DoInviteShare();
    }

    private void ListenToFriends()
    {
        TolvinUIController.Instance.arrowSelector!.SpaceBaseVisited += static isEntered =>
        {
            if (isEntered && Friends.CanLogIn)
            {
                OfferReports.FriendsConnectShown();
            }
        };
        Friends.OnFBLoggedIn += _ =>
        {
            // The login can finish while the screen is disabled. Text and buttons can wait then,
            // because OnEnabled sets both again.
            if (IsActiveAndEnabled)
            {
                OfferReports.FriendsConnectTaken();
                SetMessageBoxText();
                RefreshFriends();
            }
        };
        Friends.OnFriendsUpdated += () =>
        {
            if (IsActiveAndEnabled)
            {
                RefreshFriends();
                MusicManager.Instance.PlayMusicMainTheme();
            }
        };

        // The music may have been switched off in the settings.
        PopupManager.Instance.ScreenClosed += RefreshFriends;
    }

    private void RefreshFriends()
    {
        bool isOffline = NetworkState.CurrentState == NetworkState.Status.Offline;
        ConnectButton.Object.Active = Friends.CanLogIn;
        // Logging in needs a connection and at least one owned oddball; with none the button is
        // visible but cannot be used.
        ConnectButton.Interactable = !isOffline && Oddballs.GetOwnedCount() > 0;
        ConnectButton.Face!.Object.GetBelow<Label>(true)!.SetText(isOffline ? "Dialog_Offline_Title" : "CONTINUE_WITH_FACEBOOK");
        InviteButton.Object.Active = Friends.FacebookLoggedIn;
        // Friends alone are not enough: with the music off the radio is hidden, hence the refresh
        // when a screen closes.
        RadioButton.Object.Active = Friends.HasFriends() && AudioSettings.IsOn(AudioSelection.Music);
        MusicManager.Instance.SetSpaceBaseAlbum(Friends.HasFriends());
    }
}
