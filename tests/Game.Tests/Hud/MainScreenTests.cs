/*
 * Checks the main screen through presses and the back key: leaving the game, the number bought at
 * once, and the shield that blocks input.
 */
namespace BrakmorTolvin.Game.Tests;

public sealed class MainScreenTests : PlayedScreen
{
    [Fact]
    public void Escape_asks_whether_to_leave_and_only_yes_does()
    {
        GoBack();
        Game.Play(1);
        MessageBox box = MessagePopup.Instance.Box;
        Assert.True(box.Popup.IsActiveAndEnabled);
        // Going back a second time closes the question without leaving. The first button is the
        // yes.
        GoBack();
        Game.Play(1);
        Assert.False(box.Popup.IsActiveAndEnabled);
        Assert.False(MainLoop.IsQuitWanted);

        GoBack();
        Game.Play(1);
        Press(box.Buttons[0]);
        Assert.True(MainLoop.IsQuitWanted);
    }

    [Fact]
    public void The_number_to_buy_at_once_goes_round_and_survives_a_restart()
    {
        BuyMultiplierButton amount = Controls.buyMultiplierButton!;
        Press(amount.multibuyButton);
        Assert.Equal(10, Game.Controller.PurchaseMulitplier);

        Game.Restart();
        Game.Play(1);
        Assert.Equal(10, Game.Controller.PurchaseMulitplier);
        // The button is fetched anew, because the restart replaces the screen. Two presses lead
        // from 10 back to 1, so the round has three steps.
        Press(Controls.buyMultiplierButton!.multibuyButton);
        Press(Controls.buyMultiplierButton.multibuyButton);
        Assert.Equal(1, Game.Controller.PurchaseMulitplier);

        Press(Controls.buyMultiplierButton.multibuyButton);
        // Selling the shares sets the number back to 1, unlike a restart.
        Game.Controller.SharesSold();
        Assert.Equal(1, Game.Controller.PurchaseMulitplier);
    }

    [Fact]
    public void The_input_shield_keeps_presses_and_escape_away()
    {
        // Blocks are counted: after two blocks and one release the shield still holds, and the
        // second release lifts it.
        Controls.BlockInput();
        Controls.BlockInput();
        Controls.UnblockInput();
        Press(Place(0).RoomUI.unpurchasedBuyItems);
        GoBack();
        Assert.False(Game.Room(0).IsPurchased);
        Assert.False(MessagePopup.Instance.Box.Popup.IsActiveAndEnabled);

        Controls.UnblockInput();
        Press(Place(0).RoomUI.unpurchasedBuyItems);
        Assert.True(Game.Room(0).IsPurchased);
    }
}
