/*
 * Runs the wheel's popup: it takes the clicks, shows videos, conducts a spin and keeps the buttons
 * up to date. Each frame it takes a snapshot of all that the screen depends on and redraws only
 * when that differs from the last one. A spin goes from AdBoostManager, which draws the field,
 * through PressureGauge, which turns to it, to the lights and WheelWin, which celebrate it. The
 * field m_isBusy is shared by videos and spins, so that only one of them runs at a time. It is
 * part of the snapshot too, which is how the buttons lock and unlock.
 */
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>
/// The wheel's screen. The first spin is free; every other one, and more time for a running boost, costs a video.
/// </summary>
public sealed class AdBoostController : Component
{
    private const float SpinVolume = .25f;
    private const float WinVolume = .225f;
    private const float DroneVolume = .3f;
    private const double SecondsOfJoy = 1.6;

    /// <summary>
    /// What the screen shows now. Refresh sets it, and OnFrame compares against it.
    /// </summary>
    private State m_shown;

    private bool m_isBusy;

    /// <summary>The player sees an offer of a video (true) or takes it (false); gives its name.</summary>
    public event Action<string, bool>? CallToAction;

    public Popup Popup { get; set; } = null!;

    public PressureGauge PressureGauge { get; set; } = null!;

    public AdBoostLightController Lights { get; set; } = null!;

    public WheelWin Win { get; set; } = null!;

    public DoubleButton Spin { get; set; } = null!;

    public DoubleButton Extend { get; set; } = null!;

    /// <summary>Leads to the better wheel.</summary>
    public QVButton UpgradeButton { get; set; } = null!;

    public ProgressBar Pressure { get; set; } = null!;

    public Label PressureText { get; set; } = null!;

    /// <summary>Where the spin button is: alone, and beside the other.</summary>
    public (Box Alone, Box Beside) SpinPlaces { get; set; }

    public bool IsSpinning { get; private set; }

    private static AdBoostManager Boosts => AdBoostManager.Instance;

    /// <summary>
    /// Part of the snapshot as well, so the hint that explains a missing video changes as soon as
    /// the connection does.
    /// </summary>
    private static bool IsOffline => NetworkState.CurrentState == NetworkState.Status.Offline;

    /// <summary>Why there is no video just now.</summary>
    private static string VideoProblem => IsOffline ? "AdBoost_Offline"
        : AdBoostVideoCacher.Instance.HasGivenUp ? "AdBoost_NoVideos"
        : "AdBoost_Ads_Unavailable";

    public void OnSpinClicked()
    {
        if (Boosts.HasSpunWheelOnce)
        {
            WatchAdForSpin().Forget();
        }
        else
        {
            StartSpin().Forget();
        }
    }

    public void OnWatchAdForExtendClicked() => WatchAdForExtend().Forget();

    public void OnUpgradeClicked()
    {
        Popup.ClosePopup();
        TolvinUIController.Instance.OpenBoostsStore();
    }

    protected override void OnCreated()
    {
        Popup.OnEnterAnimationEnd += static () => TutorialManager.Instance.StartTutorial(TutorialType.UsePressureGauge);
        TutorialManager.Instance.OnTutorialEnded += tutorial =>
        {
            if (tutorial.Type == TutorialType.EnableNotifications)
            {
                // The popup makes way once the tutorial about notifications has ended.
                Popup.ClosePopup();
            }
        };
    }

    protected override void OnEnabled()
    {
        // The second argument is true because OnDisabled has stopped the drone's loop: it must
        // start again if the drone's boost still runs, even when nothing else has changed.
        Refresh(State.Now(m_isBusy), true);
        AdBoostVideoCacher.Instance.CacheVideo();
        // Refresh has just filled m_shown, so this is the current state.
        if (m_shown.IsVideoReady)
        {
            CallToAction?.Invoke("Wheel IVI", true);
        }
    }

    protected override void OnDisabled() => TolvinSound.wheelSpinCrazy.Stop();

    protected override void OnFrame()
    {
        var state = State.Now(m_isBusy);
        // A record struct compares by value, so a single changed member is enough to redraw.
        // HasGivenUp and IsOffline are there for this alone: they pick the text of VideoProblem.
        if (state != m_shown)
        {
            Refresh(state, state.HasDrone != m_shown.HasDrone);
        }
    }

    private async Task WatchAdForSpin()
    {
        if (await WatchVideo("Wheel IVI Spin"))
        {
            await StartSpin();
        }
    }

    private async Task WatchAdForExtend()
    {
        if (await WatchVideo("Extend IVI"))
        {
            Boosts.ExtendTimer();
            TolvinSound.wheelSpin.Play(SpinVolume);
        }
    }

    /// <returns>Whether the reward is due.</returns>
    private async Task<bool> WatchVideo(string offer)
    {
        // A second click during a video or a spin ends here, without a message and without a
        // reward.
        if (m_isBusy)
        {
            return false;
        }

        CallToAction?.Invoke(offer, false);
        TolvinSound.wheelBigWin.Stop();
        bool isRewarded = false;
        m_isBusy = true;
        // Set for just as long as the video runs; the finally block clears it even if the video
        // throws.
        Boosts.ShowedAd = true;
        try
        {
            isRewarded = await AdvertisingManager.Instance.ShowVideo();
        }
        finally
        {
            // This has to happen before the method returns: WatchAdForSpin goes straight on to
            // StartSpin, which does nothing while busy, and the player would have watched the
            // video for no spin.
            m_isBusy = false;
            Boosts.ShowedAd = false;
            // The next video is requested whatever became of this one.
            AdBoostVideoCacher.Instance.CacheVideo();
        }

        if (!isRewarded)
        {
            MessagePopup.ShowVideoInterrupted();
        }

        return isRewarded;
    }

    private async Task StartSpin()
    {
        if (m_isBusy)
        {
            return;
        }

        // The result is fixed before the wheel moves; the animation only leads to it.
        SpinWheelData zone = Boosts.StartSpin();
        TolvinUIController.Instance.BlockInput();
        m_isBusy = IsSpinning = true;
        try
        {
            PressureGauge.StartAnimation(zone);
            Lights.StartSpinLights();
            TolvinSound.wheelSpin.Play(SpinVolume);
            // IsAnimating is also false once the gauge is disabled, so closing the popup doesn't
            // leave this waiting.
            await Wait.Until(() => !PressureGauge.IsAnimating);
            // Comes before the celebration, which reads CurrentMultiplier from the same manager.
            Boosts.FinishSpin();
            Lights.ShowRewardLights();
            Win.Show(Boosts.CurrentMultiplier, zone.ShouldPlayGingle());
            (zone.ShouldPlayGingle() ? TolvinSound.wheelBigWin : TolvinSound.storePurchase).Play(WinVolume);
            // Input stays blocked and the reward lights keep flashing for this time, until the
            // finally block releases both.
            await Wait.Seconds(SecondsOfJoy);
        }
        finally
        {
            m_isBusy = IsSpinning = false;
            Lights.ResetLights();
            TolvinUIController.Instance.UnblockInput();
        }
    }

    /// <summary>
    /// Redraws everything from one snapshot. The drone's loop is touched only if isDroneNews is
    /// true, since otherwise each redraw would start the sound afresh.
    /// </summary>
    private void Refresh(State state, bool isDroneNews)
    {
        m_shown = state;
        PressureGauge.RefreshFields();
        ShowSpin(state);
        ShowExtend(state);
        UpgradeButton.Object.Active = !state.HasBetterWheel && TutorialManager.Instance.IsUnlocked(Unlockable.ShopScreen);
        UpgradeButton.Interactable = !state.IsBusy && !state.HasDrone;
        // The cast makes this a division of floats, so the bar can stand between empty and full. A
        // certain best counts as full whatever the number of spins.
        Pressure.SlideTo(state.IsBestCertain ? 1 : state.SpinsSinceBest / (float)AdBoostManager.FullPressure);
        PressureText.SetText(state.IsBestCertain ? "Wheel_Pressure_Full" : "Wheel_Pressure", WheelZones.Best.GetRealValue());
        if (isDroneNews)
        {
            TolvinSound.wheelSpinCrazy.Stop();
            if (state.HasDrone)
            {
                TolvinSound.wheelSpinCrazy.Play(DroneVolume, isLoop: true);
            }
        }
    }

    private void ShowSpin(State state)
    {
        bool isFree = !state.HasSpun;
        bool isAtBest = Boosts.WheelAtMaxValue;
        // The free spin needs no video, but a running drone or a wheel already at its best rules
        // it out like any other.
        bool canSpin = !state.HasDrone && !isAtBest && (isFree || state.IsVideoReady);
        // Above 1 the extend button is visible, by the same test as in ShowExtend, and the spin
        // button makes room for it.
        Box place = state.Multiplier > 1 ? SpinPlaces.Beside : SpinPlaces.Alone;
        Spin.Button.Object.Rect!.Place(place.Left, place.Top, place.Width, place.Height);
        Spin.Icon.Active = !isFree;
        Spin.Text.SetText(isFree ? "Wheel_Free_Spin" : state.Multiplier > 1 ? "AdBoost_ReSpin" : "Wheel_Spin");
        // The first reason that applies wins, from the one that no video can solve down to the
        // missing video.
        Spin.Hint.SetText(state.HasDrone ? "AdBoost_Drone"
            : isAtBest ? "Wheel_At_Best"
            : isFree ? "Wheel_Free_Hint"
            : state.IsVideoReady ? "Wheel_Video_Hint"
            : VideoProblem);
        // Being busy locks the button but leaves the hint alone, so the text doesn't flicker
        // during a spin.
        Spin.Button.Interactable = canSpin && !state.IsBusy;
        Spin.Button.CallToActionEnabled = Spin.Button.Interactable;
    }

    private void ShowExtend(State state)
    {
        bool canExtend = !state.HasDrone && state.CanExtend && state.IsVideoReady;
        Extend.Button.Object.Active = state.Multiplier > 1;
        Extend.Text.SetText("Wheel_Extend", Countdown.Describe(SettingsManager.Instance.StandardExtensionTime));
        Extend.Hint.SetText(state.HasDrone ? "AdBoost_Drone"
            : !state.CanExtend ? "Wheel_Extend_Full"
            : state.IsVideoReady ? "AdBoost_Extend"
            : VideoProblem);
        Extend.Button.Interactable = canExtend && !state.IsBusy;
        // Calls only when the wheel is at its best. Spinning is ruled out then, so the two buttons
        // don't compete.
        Extend.Button.CallToActionEnabled = Extend.Button.Interactable && Boosts.WheelAtMaxValue;
    }

    /// <summary>Everything that the screen depends on.</summary>
    private readonly record struct State(int Multiplier, bool HasDrone, bool HasSpun, bool CanExtend, bool IsVideoReady, bool HasGivenUp,
        bool IsOffline, bool HasBetterWheel, bool IsBestCertain, int SpinsSinceBest, bool IsBusy)
    {
        public static State Now(bool isBusy) => new(Boosts.CurrentMultiplier, Boosts.ExtraInProgress, Boosts.HasSpunWheelOnce,
            Boosts.CanExtend, AdvertisingManager.Instance.VideoAvailable, AdBoostVideoCacher.Instance.HasGivenUp,
            AdBoostController.IsOffline, TolvinGameController.Instance.HasBought4xWheel, Boosts.IsBestCertain, Boosts.SpinsSinceBest, isBusy);
    }
}
