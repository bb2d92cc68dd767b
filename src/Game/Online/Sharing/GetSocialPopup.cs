using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Shows a picture that was just taken, and saves or posts it if the player likes it.</summary>
public sealed class GetSocialPopup : Component
{
    public Popup Popup { get; set; } = null!;

    public Sprite ShareImage { get; set; } = null!;

    public QVButton SaveButton { get; set; } = null!;

    /// <summary>Says what has become of the picture.</summary>
    public Label Result { get; set; } = null!;

    public void LaunchPopup(Picture image)
    {
        ForgetImage();
        ShareImage.Picture = image;
        Result.SetText("Share_Hint");
        SaveButton.Interactable = true;
        Popup.OpenPopup();
    }

    public void Share()
    {
        bool isSaved = SocialShareManager.Instance.ShareWith();
        SaveButton.Interactable = !isSaved;
        Result.SetText(isSaved ? "Share_Saved" : "Share_Failed");
    }

    /// <summary>Posts the picture, and closes when it is out.</summary>
    public async Task ShareWith(IShareDestination destination)
    {
        try
        {
            if (await SocialShareManager.Instance.ShareWith(destination))
            {
                Popup.ClosePopup();
            }
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            Log.Error(GameLog.SOCIAL_PLATFORM, "Social Share Error: {0}", exception.Message);
            Result.SetText("Share_Not_Sent");
        }
    }

    protected override void OnCreated() => Popup.OnExitAnimationEnd += ForgetImage;

    private void ForgetImage()
    {
        if (ShareImage.Picture is { } old)
        {
            ShareImage.Picture = null;
            Atlas.Free(old.Page);
        }
    }
}
