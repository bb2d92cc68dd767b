using BrakmorTolvin.Art;
using BrakmorTolvin.Localisation;
using BrakmorTolvin.Talvex;

namespace BrakmorTolvin.Game;

/// <summary>
/// Makes pictures that the player can show to others: it lays one out over the game, photographs it, and offers to save it.
/// </summary>
public sealed class SocialShareManager : SingletonInstance<SocialShareManager>
{
    private const double FlashSeconds = .2;
    private const double MostSecondsForPictures = 3;

    private int m_count;

    private bool m_isBlocking;

    /// <summary>The picture is taken, and the stage is gone.</summary>
    public event Action? OnShareComplete;

    /// <summary>The player has the picture and its text, or has posted them. The text names the place.</summary>
    public event Action<ShareOpportunityType, string>? Shared;

    /// <summary>Where the game can be found; it goes out with every text. None by default.</summary>
    public static string ShareLink { get; set; } = "";

    /// <summary>Each has a button beside the one that saves. The program sets them before the start.</summary>
    public static IReadOnlyList<IShareDestination> Destinations { get; set; } = [];

    /// <summary>All that lies over the game for the photograph.</summary>
    public SceneObject Stage { get; set; } = null!;

    /// <summary>The part that is photographed.</summary>
    public SceneObject ScreenShotZone { get; set; } = null!;

    /// <summary>Turns the picture by a quarter, for a zone that lies on its side.</summary>
    public bool Rotate2Landscape { get; set; }

    public FadeGroup Flash { get; set; } = null!;

    public GetSocialPopup Popup { get; set; } = null!;

    public ShareOpportunityType ShareType { get; private set; }

    /// <summary>Goes out with the picture.</summary>
    public string ShareText { get; private set; } = "";

    public Screenshot? Picture { get; private set; }

    private static LocalisationManager Texts => LocalisationManager.Instance;

    public void DoNewOddballShare(int ravozorID)
    {
        if (RavozorManager.Instance.Ravozors.ElementAtOrDefault(ravozorID)?.Data is not { } data)
        {
            return;
        }

        string name = RavozorTextData.Name(data);
        Begin(ShareOpportunityType.NEW_ODDBALL, PickText("Share_Oddball", name));
        ShareLayout.FillOddball(ScreenShotZone, data);
        Photograph().Forget();
    }

    /// <summary>The end of a world, with what the player has come to.</summary>
    public void DoBrakmorScreenshot()
    {
        Begin(ShareOpportunityType.BRAKMOR, PickText("Share_World"));
        ShareLayout.FillWorld(
            ScreenShotZone,
            Texts.TranslateWithParameter("Social_Brakmors", TolvinGameController.Instance.LifeTimeResets),
            Texts.TranslateWithParameter("Social_Mutants", Note.Write(InvestorManager.Instance.WholeInvestors)));
        Photograph().Forget();
    }

    /// <summary>The player beside a friend.</summary>
    /// <param name="user">The player, and what the picture says of them, the name first.</param>
    public void DoFriendComparerShare(
        (FacebookFriend Who, IReadOnlyList<string> Texts) user, (FacebookFriend Who, IReadOnlyList<string> Texts) friend)
    {
        Begin(ShareOpportunityType.FRIEND_COMPARER, PickText("Share_Friend", friend.Texts[0].Split(' ')[0]));
        ShareLayout.FillFriends(ScreenShotZone, user, friend);
        Photograph().Forget();
    }

    /// <summary>An invitation to friends who don't play yet.</summary>
    public void DoInviteShare()
    {
        Begin(ShareOpportunityType.SPACE_INVITER, PickText("Share_Invite"));
        ShareLayout.FillWorld(ScreenShotZone, "", "");
        Photograph().Forget();
    }

    /// <summary>Saves the picture, shows it in its folder, and puts the text into the clipboard.</summary>
    public bool ShareWith()
    {
        try
        {
            SocialSharing.Instance.ShareImage(Picture!, ShareText, ShareLink, "Brakmor", SocialSharingFileTypes.PNG);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error(GameLog.SOCIAL_PLATFORM, "The picture can't be saved: {0}", exception.Message);
            return false;
        }

        Shared?.Invoke(ShareType, "File");
        return true;
    }

    /// <summary>Posts the picture at a place of the player's choice.</summary>
    /// <returns>False when it is still here.</returns>
    /// <exception cref="Exception">It can't be posted.</exception>
    public async Task<bool> ShareWith(IShareDestination destination)
    {
        ShareOpportunityType type = ShareType;
        bool isSent = await destination.Post(Picture!, ShareText, ShareLink);
        if (isSent)
        {
            Shared?.Invoke(type, destination.Name);
        }

        return isSent;
    }

    public void HideShareScreen()
    {
        Stage.Active = false;
        ScreenShotZone.DestroyChildrenNow();

        if (m_isBlocking)
        {
            m_isBlocking = false;
            TolvinUIController.Instance.UnblockInput();
            OnShareComplete?.Invoke();
        }
    }

    private static string PickText(string key, params IReadOnlyList<object?> values) =>
        Texts.TranslateWithParameter($"{key}_0{RandomSource.Shared.Next(1, 3)}", [.. values]);

    private void Begin(ShareOpportunityType type, string text)
    {
        HideShareScreen();
        (ShareType, ShareText) = (type, text);
        m_isBlocking = true;
        TolvinUIController.Instance.BlockInput();
        Stage.Active = true;
        Flash.Alpha = 1;
    }

    private async Task Photograph()
    {
        try
        {
            await Wait.Seconds(FlashSeconds);
            await Task.WhenAny(Wait.Until(static () => Atlas.Waiting == 0), Wait.RealSeconds(MostSecondsForPictures));
            Flash.Alpha = 0;
            Box zone = ScreenShotZone.Rect!.WorldBox;
            await Wait.NextFrame();
            Screenshot picture = (await Screenshot.Take()).Crop(zone);
            if (picture.Width > 0)
            {
                Picture = picture = Rotate2Landscape ? picture.Turn() : picture;
                Popup.LaunchPopup(picture.ToPicture($"share{++m_count}", ShareLayout.PreviewSize));
            }
        }
        finally
        {
            HideShareScreen();
        }
    }
}
