/*
 * Builds the inbox popup and hands its parts to QVInboxPopup, which fills and shows it later.
 * Compose puts a picture stage at the top of a sheet, then the title, the message, a stack of
 * rewards and the collect button. Texts that depend on the message start empty.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Composes the popup for what messages bring.</summary>
internal static class InboxLayout
{
    private const float Width = 600;
    private const float Height = 720;
    private const float Left = 30;
    private const float Inner = Width - Left * 2;
    private const float StageHeight = 270;

    /// <param name="layer">The canvas that holds the popups.</param>
    public static void Compose(SceneObject layer)
    {
        Popup popup = layer.Popup(PopupNames.Inbox);
        SceneObject sheet = popup.Object.Sheet(Width, Height);
        SceneObject stage = sheet.Well(14, 14, Width - 28, StageHeight, 0x3A78C8);
        stage.Add<ClipRect>();
        stage.Figure(286, 170, Effects.Rays(300, 0xFFF0C0, .7f));
        stage.Mascot(200, StageHeight + 20, static age => Raccoon.Figure(RaccoonPose.Greeting with { Stage = age }), .72f);
        stage.Icon(420, 176, 130, Icon.Gift);
        stage.Figure(0, 0, Effects.Sparkles(new Box(330, 80, 510, 250), 10));
        Label title = sheet.Plate(60, -36, Width - 120, 70, Ribbons.Ribbon(Theme.Purple, 70))
            .Text(20, 0, Width - 160, 64, "", TextStyle.On(Theme.Purple, 34));
        Label message = sheet.Text(Left, StageHeight + 28, Inner, 96, "", new TextStyle(23, Theme.MutedText) { Wraps = true }.Centred);

        // Runs from 270 + 132 = 402 to 578, which leaves 20 before the button at 720 - 122 = 598.
        SceneObject rewards = sheet.AddRect("Rewards", Left, StageHeight + 132, Inner, 176);
        // The rows are added at 0, 0, so it is this layout that puts them below each other.
        rewards.Add<VerticalLayout>(static layout => (layout.Spacing, layout.Alignment) = (8, new(.5f)));
        SceneObject dog = rewards.AddRect("Dog", 0, 0, Inner, 60);
        dog.Label(0, 0, Inner, 60, "Inbox_Dog", new TextStyle(30, Theme.Ink).Centred);
        SceneObject capsule = rewards.AddRect("Capsule", 0, 0, Inner, 120);
        capsule.Icon(Inner / 2, 60, 120, Icon.Capsule);
        (SceneObject Row, Label Text)[] rows = [Amount(rewards, Icon.Coin), Amount(rewards, Icon.GoldBars), Amount(rewards, Icon.Mutant)];
        // Only closes the popup. That ends the wait in QVInboxPopup.ShowModalPopup and gives the
        // next reward its turn.
        QVButton collect = sheet.Button(Left, Height - 122, Inner, 88, Theme.Green, "Welcome_Back_Collect", popup.ClosePopup, null, 32)
            .WithCallToAction();
        collect.CallToActionEnabled = true;
        collect.Object.Add<BackButtonController>(static back => back.Priority = Ui.BackButtonPriority);
        popup.Object.Add<QVInboxPopup>(item =>
        {
            (item.Popup, item.TitleText, item.MessageText, item.IAPContainer, item.Capsule) = (popup, title, message, dog, capsule);
            (item.SoftCurrencyText, item.PremiumCurrencyText, item.MutantText) = (rows[0].Text, rows[1].Text, rows[2].Text);
            // Keeps the order of coins, gold bars and mutants, because QVInboxPopup switches these
            // rows by index.
            item.CurrencyContainers = [.. rows.Select(static row => row.Row)];
        });
    }

    /// <summary>
    /// Gives back the row besides its label, since the row is what gets hidden and the label what
    /// gets written.
    /// </summary>
    private static (SceneObject Row, Label Text) Amount(SceneObject rewards, Icon icon)
    {
        SceneObject row = rewards.AddRect("Amount", 0, 0, Inner, 52);
        return (row, row.AddRect("Text").IconText(icon, null, new TextStyle(38, Theme.Ink)));
    }
}
