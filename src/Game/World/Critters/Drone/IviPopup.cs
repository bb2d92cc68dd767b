/*
 * Puts the drone's offer to the player and carries out the answer. The drone calls SetIviPresent
 * and then ShowIviPopup; after that either OnLaterPressed or WatchVideoClick settles it. Both ways
 * start the cooldown, close the popup, tell the drone its next state and let go of it. A watched
 * video also starts the extra multiplier.
 */
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>
/// The drone's offer: a video for a high multiplier that lasts a minute. Either answer keeps the next drone away for some hours.
/// </summary>
public sealed class IviPopup : SingletonInstance<IviPopup>
{
    private const float OpeningVolume = .2f;

    /// <summary>
    /// The drone that waits in Idle for an answer; null once it has been given.
    /// </summary>
    private IVIPresent? m_present;

    /// <summary>The player sees the offer (true) or takes it (false).</summary>
    public event Action<bool>? CallToAction;

    public Popup Popup { get; set; } = null!;

    public Label DroneText { get; set; } = null!;

    public SceneObject Buttons { get; set; } = null!;

    /// <summary>There while the video runs.</summary>
    public SceneObject Activate { get; set; } = null!;

    private static DroneConfig Offer => FairieManager.Instance.DroneIVIParams;

    /// <summary>
    /// Used for both the text and the reward, so the player gets the number that was promised.
    /// </summary>
    private static int ExtraMultiplier => Offer.IVIDroneMultiplierValue + Offer.MultiplierBonus;

    public void SetIviPresent(IVIPresent present) => m_present = present;

    public void ShowIviPopup()
    {
        DroneText.SetText("Drone_Offer", ExtraMultiplier, Offer.IVIDroneMultiplierDuration);
        ShowButtons(true);
        Popup.OpenPopup();
        WorldSounds.Play(TolvinSound.dronePopup, OpeningVolume);
        CallToAction?.Invoke(true);
    }

    public void WatchVideoClick() => WatchVideo().Forget();

    public void OnLaterPressed()
    {
        // Wakes the drone from Idle; without a new state it would stay where it is.
        m_present?.SetState(IVIPresent.IVIState.Leaving);
        m_present = null;
        Popup.ClosePopup();
        TolvinGameController controller = TolvinGameController.Instance;
        StartCooldown(controller);
        controller.SaveAction();
    }

    private static void StartCooldown(TolvinGameController controller) =>
        controller.IVIDroneNextSeen = Time.UtcNow.AddSeconds(Offer.IVIDroneCooldownSeconds);

    private async Task WatchVideo()
    {
        // Silences the hum before the video starts.
        m_present?.OnVideoWatchStart();
        CallToAction?.Invoke(false);
        TolvinUIController.Instance.BlockInput();
        ShowButtons(false);
        bool isRewarded = false;
        try
        {
            isRewarded = await AdvertisingManager.Instance.ShowVideo();
        }
        finally
        {
            // Input has to come back even if showing the video throws. In that case isRewarded is
            // still false, and the video counts as interrupted.
            TolvinUIController.Instance.UnblockInput();
            OnVideoWatched(isRewarded);
        }
    }

    private void OnVideoWatched(bool isRewarded)
    {
        Popup.ClosePopup();
        TolvinGameController controller = TolvinGameController.Instance;
        StartCooldown(controller);
        if (isRewarded)
        {
            AdBoostManager.Instance.SetExtraMultiplier(ExtraMultiplier, Offer.IVIDroneMultiplierDuration);
        }
        else
        {
            controller.SaveAction();
            MessagePopup.ShowVideoInterrupted();
        }

        // The drone may have gone while the video ran; the multiplier has been granted by then and
        // doesn't depend on it.
        if (m_present is { IsAlive: true })
        {
            // Has to be known before the drone bursts, as its last words read it. It bursts after
            // an interrupted video too, only without the extra text.
            m_present.ShowSuperchargerText = isRewarded;
            m_present.SetState(IVIPresent.IVIState.Kill);
        }

        m_present = null;
        FairieManager.Instance.RaiseIviDroneDestroyed();
    }

    private void ShowButtons(bool areShown)
    {
        // Exactly one of the two is shown, since they share one place on the sheet.
        Buttons.Active = areShown;
        Activate.Active = !areShown;
    }
}
