/*
 * Builds the welcome popup from top to bottom: a stage with the raccoon, a ribbon over its upper
 * edge, two labels and a row of buttons. The labels start without a text of their own and are
 * handed to WelcomeBackPopup at the end, together with the buttons. Collecting closes the popup
 * through WelcomeBackController, while the video button gets no action here.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Composes the welcome for a returning player: the raccoon behind what the rooms have earned.</summary>
internal static class WelcomeBackLayout
{
    private const float Width = 620;
    private const float Height = 764;
    /// <summary>
    /// Leaves 28 on both sides: 620 - 56 = 564.
    /// </summary>
    public const float Inner = Width - 56;
    public const float Left = 28;
    public const float OfferLeft = 204;
    private const float StageHeight = 380;
    /// <summary>
    /// The buttons run from 632 to 728, which leaves 36 below them.
    /// </summary>
    public const float ButtonTop = Height - 132;
    public const float ButtonHeight = 96;

    public static void Compose(SceneObject layer)
    {
        Popup popup = layer.Popup("WelcomeBackObject");
        SceneObject sheet = popup.Object.Sheet(Width, Height);
        SceneObject stage = sheet.Well(14, 14, Width - 28, StageHeight, 0x6A3FA8);
        // The stage is filled from back to front: glow, raccoon, coins, sparkles. Another order
        // would put the raccoon before the heap.
        stage.Figure(296, 250, Lights.Glow(0, 20, 250, 130, 0xFFB060, .9f));
        stage.Mascot(296, 362, static age => Raccoon.Figure(RaccoonPose.Triumph with { Stage = age }), .9f);
        stage.Picture(296, StageHeight - 12, CoinHeaps.Heap);
        stage.Figure(0, 0, Effects.Sparkles(new(60, 230, 530, 360), 12));
        // Sticks out 42 above the sheet and covers its top 32; 70 on each side keeps it centred.
        sheet.Plate(70, -42, Width - 140, 74, Ribbons.Ribbon(Theme.Purple, 74))
            .Label(20, 0, Width - 180, 68, "Welcome_Back_Title", TextStyle.On(Theme.Purple, 40));

        Label description = sheet.Text(Left, StageHeight + 26, Inner, 70, "", new TextStyle(23, Theme.MutedText) { Wraps = true }.Centred);
        Label amount = sheet.AddRect("Amount", 28, StageHeight + 100, Inner, 110).IconText(Icon.Coin, null, new TextStyle(60, Theme.Ink));

        // Some languages have long words for large numbers.
        amount.SmallestSize = 24;
        QVButton collect = sheet.Button(Left, ButtonTop, Inner, ButtonHeight, Theme.Purple, "Welcome_Back_Collect", static () =>
            WelcomeBackController.Instance.Close(), null, 34).WithCallToAction();
        collect.Object.Add<BackButtonController>(static back => back.Priority = Ui.BackButtonPriority);
        // Starts at 28 + 204 = 232 and is 360 wide, so it ends at 592, flush with the right edge
        // of the button for collecting.
        SceneObject offer = sheet.AddRect("DoubleUp", Left + OfferLeft, ButtonTop, Inner - OfferLeft, ButtonHeight);
        QVButton video = offer.Button(0, 0, Inner - OfferLeft, ButtonHeight, Theme.Green, "Button_Double_Up_MultiplyBy", null, Icon.Video,
            34).WithCallToAction();
        popup.Object.Add<WelcomeBackPopup>(view =>
        {
            (view.Popup, view.offlineTimeLabel, view.earnedAmountLabel) = (popup, description, amount);
            (view.ContinueButton, view.DoubleUpButton, view.DoubleUpButtonText) = (collect, video, video.Face!.Object.GetBelow<Label>()!);
        });
    }
}
