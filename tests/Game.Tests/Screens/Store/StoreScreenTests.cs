/*
 * Buys in the store popup against a local store that asks the player a question in place of a real
 * payment. The constructor registers that question, Open brings up the popup, and a test presses
 * an item, answers in the message box and checks gold and labels. A purchase passes through
 * several states, so each press is followed by played time. The tests also cover refusal, a long
 * wait, a game killed before the grant, a sale and the piggy bank.
 */
using BrakmorTolvin.Store;

namespace BrakmorTolvin.Game.Tests;

public sealed class StoreScreenTests : PlayedScreen
{
    public StoreScreenTests() => LocalStoreQuestion.Register();

    private static IAPStoreController Screen => IAPStoreController.Instance;

    private static MessageBox Question => MessagePopup.Instance.Box;

    [Fact]
    public void Gold_is_taken_from_the_store_once_and_celebrated()
    {
        Open();
        IAPPurchaseObjectController pack = Screen.StoreItems[1];
        Assert.Equal("5", pack.Button.GetAmountText!.Text);
        // An item that isn't ready shows its remaining time in place of a price and can't be
        // pressed.
        Assert.Equal("3d", Screen.StoreItems[2].Button.Button.Object.GetBelow<UI.Label>()!.Text);
        Assert.False(Screen.StoreItems[2].Button.Button.Interactable);
        Press(pack.Button.Button);
        // The second press falls on a purchase that is already under way, so one question is asked
        // and 5 gold are paid, not 10.
        Press(pack.Button.Button);
        Game.Play(1);
        Press(Question.Buttons[0]);
        Game.Play(2);
        Assert.Equal(5, Game.Controller.CurrentGoldTotal);
        Assert.Equal("+5!", PurchasePopup.Instance.BuyGoldAmount.Text);
        // Going back closes one popup at a time: first the celebration, then the store under it.
        GoBack();
        Game.Play(1);
        Assert.False(PurchasePopup.Instance.Popup.IsOpen);
        GoBack();
        Game.Play(1);
        Assert.False(PopupManager.Instance.IsAnyOpen);
    }

    [Fact]
    public void No_means_no_and_the_store_goes_on()
    {
        Open();
        // Refusing twice shows that a refusal leaves the item ready for another try. The third
        // attempt is then accepted.
        for (int time = 0; time < 2; time++)
        {
            Press(Screen.HeroItem.Button.Button);
            Game.Play(1);
            GoBack();
            Game.Play(1);
            Assert.False(MessagePopup.Instance.Popup.IsOpen);
        }

        Assert.False(DogCompanionManager.Instance.IsPuchased);
        Press(Screen.HeroItem.Button.Button);
        Game.Play(1);
        Press(Question.Buttons[0]);
        Game.Play(2);
        Assert.True(DogCompanionManager.Instance.IsPuchased);
        Assert.Equal("XLarge", Screen.HeroItem.StoreProduct!.Identifier);
    }

    [Fact]
    public void A_question_waits_for_its_answer_and_who_knows_the_store_isnt_asked()
    {
        Open();
        Press(Screen.StoreItems[1].Button.Button);
        // Seven minutes without an answer must not let the purchase lapse.
        Game.Play(7 * 60);
        Press(Question.Buttons[0]);
        Game.Play(2);
        Assert.Equal(5, Game.Controller.CurrentGoldTotal);
        GoBack();
        Game.Play(1);
        // The question isn't asked a second time once it was answered with yes. This pack adds 20
        // to the 5 from before, which gives 25.
        Press(Screen.StoreItems[0].Button.Button);
        Game.Play(2);
        Assert.Equal(25, Game.Controller.CurrentGoldTotal);
    }

    [Fact]
    public void What_was_paid_and_never_granted_waits_in_sight()
    {
        Game.RunFrame();
        // Without a question the local store lets the purchase through by itself. The game is
        // killed half a second later, when it is paid but not yet granted.
        LocalStore.Ask = null;
        StoreManager.Instance.IAPManager.PurchaseProduct(StoreManager.Instance.Catalogue["XSmall"]!);
        Game.Play(.5);
        Game.Kill();
        Game.Play(2);
        // After the restart the purchase is only announced, by a badge, and no gold has been
        // added. The player has to collect it.
        Assert.Equal(1, Controls.Buttons[(int)HudScreen.Store].Get<HUDButtonReadyState>()!.Badge!.Count);
        Assert.Equal(0, Game.Controller.CurrentGoldTotal);
        Open();
        QVButton collect = Screen.StoreItems[1].Button.Button;
        Assert.Equal("Collect", collect.Object.GetBelow<UI.Label>()!.Text);
        IAPPurchasePending mark = Screen.Object.GetBelow<IAPPurchasePending>()!;
        Assert.Equal((true, "Collect"), (mark.PendingContainer.Active, mark.PendingText.Text));
        Press(collect);
        Game.Play(1);
        Assert.Equal((5, false), (Game.Controller.CurrentGoldTotal, mark.PendingContainer.Active));
        // Collecting must also clear the pending purchase, or it could be granted again.
        Assert.Equal(0, PurchaseManager.Instance.PendingTransactionCount);
    }

    [Fact]
    public void During_a_sale_everybody_sees_what_is_really_paid()
    {
        Game.RunFrame();
        StoreManager.Instance.EnableSale(new SaleInformation
        {
            Name = "Sale50", ProductsIdentifiers = ["XSmall"], Expires = Time.UtcNow.AddMinutes(30),
            Data = new() { ["Multiplier"] = 9.0 },
        });
        Open();
        IAPPurchaseButton pack = Screen.StoreItems[1].Button;
        // The label and the later payment must agree on 8. That is more than the usual 5 but far
        // from 5 * 9 = 45, so the multiplier in the data isn't simply applied to the amount.
        Assert.Equal(("8", true), (pack.GetAmountText!.Text, Screen.SalesBanner.Active));
        Press(pack.Button);
        Game.Play(1);
        Press(Question.Buttons[0]);
        Game.Play(2);
        Assert.Equal(8, Game.Controller.CurrentGoldTotal);
        GoBack();
        // Together with the seconds already played, this goes past the 30 minutes of the sale, and
        // the banner must go while the store is open.
        Game.Play(30 * 60);
        Assert.False(Screen.SalesBanner.Active);
    }

    [Fact]
    public void Who_lacks_gold_is_led_to_it_and_an_empty_piggy_bank_tells_about_itself()
    {
        PiggybankManager.Instance.IsEnabledForAll = true;
        Open();
        // The store is open on its boosts page when gold is asked for. The call has to turn the
        // page, as opening the popup alone would change nothing.
        Screen.SwitchToBoostsStore();
        Game.RunFrame();
        Controls.OpenIAPStore();
        Assert.True(Screen.IAPStoreToggle.IsOn);

        Game.RunFrame();
        // With the piggy bank enabled, the first item stands for it. While it is empty, a press
        // opens its own popup instead of a purchase.
        Press(Screen.StoreItems[0].Button.Button);
        Game.Play(1);
        Assert.True(PiggybankPopup.Instance.Popup.IsOpen);
    }

    /// <summary>
    /// The check at the end makes a test fail here, and not at a later press, if the store didn't
    /// open.
    /// </summary>
    private void Open()
    {
        Press(Controls.Buttons[(int)HudScreen.Store]);
        Game.Play(1);
        Assert.True(Screen.Popup.IsOpen);
    }
}
