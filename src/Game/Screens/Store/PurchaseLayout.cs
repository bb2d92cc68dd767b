/*
 * Builds the windows for the two offers and for the celebration, and hands their parts to the
 * components that run them. Both offers share ComposeOffer and differ only in texts, type and the
 * room for an amount. The stages are left empty here; OfferPopup draws the product on its stage at
 * the first opening.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Composes the celebration of a purchase, and the offers that open by themselves.</summary>
internal static class PurchaseLayout
{
    private const float Width = 600;
    private const float AmountHeight = 58;

    public static void Compose(SceneObject layer)
    {
        ComposeOffer<DogCompanionPopup>(layer, "DogCompanionPopup", "Dog_Title", "Dog_Description", 0);
        ComposeOffer<FTOPopup>(layer, "FTOPopup", "FirstTimeOffer_Title", "FirstTimeOffer_Description", AmountHeight);
        ComposeCelebration(layer);
    }

    private static void ComposeCelebration(SceneObject layer)
    {
        Popup popup = layer.Popup("PurchasePopup");
        SceneObject window = popup.Object.AddRect("Window", static rect => rect.Centre(680, 860));
        window.Add<FadeGroup>();
        window.Figure(340, 400, Effects.Rays(520, 0xFFE08A, .8f));
        window.Figure(340, 380, Lights.Glow(0, 0, 300, 0xFFD070, .8f));
        window.Figure(0, 0, Effects.Confetti(new Box(0, -100, 680, 900), 40));
        Label title = window.Label(20, 60, 640, 80, "Store_Thanks", new TextStyle(52, Theme.GoldOnDark) { Rim = Theme.DeepPlum }.Centred);
        SceneObject stage = window.AddRect("Stage", 340, 520, 0, 0);
        window.Figure(0, 0, Effects.Sparkles(new Box(140, 240, 540, 520), 14));
        Label amount = window.Text(20, 560, 640, 100, "", new TextStyle(80, Colours.White) { Rim = 0x8A4A0A }.Centred);
        QVButton close = window.Button(190, 700, 300, 92, Theme.Green, "Misc_Ok", popup.ClosePopup, textSize: 34).WithCallToAction();
        close.CallToActionEnabled = true;
        close.Object.Add<BackButtonController>(static back => back.Priority = Ui.BackButtonPriority * 2);
        popup.Object.Add<PurchasePopup>(view => (view.Popup, view.Stage, view.BuyGoldAmount, view.Title) = (popup, stage, amount, title));
    }

    /// <param name="amountHeight">The room for an amount of gold, if the product brings some.</param>
    private static void ComposeOffer<T>(SceneObject layer, string name, string titleKey, string textKey, float amountHeight)
        where T : OfferPopup<T>, new()
    {
        // Leaves 28 on either side of the window, which is where the stage and the amount row
        // begin: 600 - 56 = 544.
        const float Inner = Width - 56;
        (Popup popup, Window window) = layer.Popup(name, Width, 642 + amountHeight, titleKey, Icon.Gift);
        SceneObject stage = window.Page.AddRect("Stage", 28, 20, Inner, 310);
        Label text = window.Page.Label(40, 344, Width - 80, 100, textKey, new TextStyle(23, Theme.MutedText) { Wraps = true }.Centred);
        // Made for each offer, even without room for it. IAPPurchaseButton hides the row when the
        // product brings no gold; otherwise it would run into the button, which then starts at
        // 444.
        SceneObject amount = window.Page.AddRect("Amount", 28, 436, Inner, 56);
        Label gold = amount.IconText(Icon.GoldBars, null, new TextStyle(38, Theme.GoldOnCream));
        // Button and window move down together: 444 in a height of 642 without gold, 502 in 700
        // with it, so 110 stays below the button either way.
        QVButton buy = window.Page.Button(Width / 2 - 150, 444 + amountHeight, 300, 88, Theme.Green, null, textSize: 34)
            .WithoutSound().WithCallToAction();
        // The button is set in this callback because IAPPurchaseButton uses it as soon as it is
        // created. The crossed-out amount and the progress bar stay null, and Refresh skips them.
        IAPPurchaseButton purchase = buy.Object.Add<IAPPurchaseButton>(button =>
            (button.Button, button.AmountContainer, button.GetAmountText) = (buy, amount, gold));
        popup.Object.Add<T>(offer => (offer.Popup, offer.Stage, offer.BuyButton) = (popup, stage, purchase));
    }
}
