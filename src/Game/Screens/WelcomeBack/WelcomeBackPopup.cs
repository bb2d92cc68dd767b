/*
 * Draws the state of WelcomeBackController as a popup and keeps no state of its own. The
 * controller's Changed event drives it: Refresh either fills and opens the popup, or closes it and
 * lets the coins fly. The double-up button asks the controller for a video, and an interrupted one
 * comes back as a message. The texts and the offer can also be redrawn separately, after a change
 * of language or when a video becomes ready.
 */
using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Shows what <see cref="WelcomeBackController"/> has to say.</summary>
public sealed class WelcomeBackPopup : Component
{
    private const float Volume = .35f;
    private const float Gap = 16;
    private const int Coins = 20;

    public Popup Popup { get; set; } = null!;

    public Label offlineTimeLabel { get; set; } = null!;

    public Label earnedAmountLabel { get; set; } = null!;

    public QVButton ContinueButton { get; set; } = null!;

    public QVButton DoubleUpButton { get; set; } = null!;

    public Label DoubleUpButtonText { get; set; } = null!;

    private static WelcomeBackController Controller => WelcomeBackController.Instance;

    protected override void OnCreated()
    {
        Controller.Changed += Refresh;
        Controller.VideoInterrupted += MessagePopup.ShowVideoInterrupted;
        DoubleUpButton.Clicked += static () => Controller.WatchVideo().Forget();
        // A video can become ready while the popup is already open, so the offer is redrawn here
        // without waiting for Changed.
        AdvertisingManager.Instance.OnVideoReady += _ => ShowOffer();
    }

    /// <summary>
    /// Listening only while enabled is enough, because Refresh writes the texts again at each
    /// opening.
    /// </summary>
    protected override void OnEnabled() => LocalisationManager.OnLanguageChangedEvent += WriteTexts;

    protected override void OnDisabled() => LocalisationManager.OnLanguageChangedEvent -= WriteTexts;

    private void Refresh()
    {
        if (!Controller.IsOpen)
        {
            Popup.ClosePopup();
            ThrowCoins();
            return;
        }

        WriteTexts();
        ShowOffer();
        Popup.OpenPopup();
        TolvinSound.nufPopup.Play(Volume);
    }

    /// <summary>From the coin beside the amount to the player's cash. After a video the message returns with more.</summary>
    private void ThrowCoins()
    {
        // By now the popup has been told to close, so a missing CoinFlights costs only the effect.
        if (!Controller.DoingVideo && CoinFlights.Exists)
        {
            CoinFlights.Instance.Launch(earnedAmountLabel.Object.Parent!.Children[0], Controller.AmountEarned, Coins);
        }
    }

    private void WriteTexts()
    {
        LocalisationManager texts = LocalisationManager.Instance;
        offlineTimeLabel.Text = Controller.IsDoubled
            ? texts.Translate("Double_Up_Mascot")
            : texts.TranslateWithParameter("Welcome_Back_Description", TolvinHelpers.DoubleToTime(Controller.TotalSeconds));
        earnedAmountLabel.Text = TolvinHelpers.DescribeAmount(Controller.AmountEarned, false);
    }

    private void ShowOffer()
    {
        bool isOffered = Controller.IsVideoOffered;
        // Hiding the parent takes along whatever else hangs on it, not just the button.
        DoubleUpButton.Object.Parent!.Active = isOffered;
        DoubleUpButton.CallToActionEnabled = isOffered;
        // One of the two buttons calls for attention: double-up while a video is offered, continue
        // otherwise.
        ContinueButton.CallToActionEnabled = !isOffered;
        DoubleUpButtonText.SetText("Button_Double_Up_MultiplyBy", Controller.DetermineRewardMultilier());
        ContinueButton.Object.Rect!.Place(
            WelcomeBackLayout.Left, WelcomeBackLayout.ButtonTop, isOffered ? WelcomeBackLayout.OfferLeft - Gap : WelcomeBackLayout.Inner,
                WelcomeBackLayout.ButtonHeight);
    }
}
