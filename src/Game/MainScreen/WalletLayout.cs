/*
 * Builds the canvas that shows the player's money and connects it to the components that keep it
 * current. Compose makes the cash bar first, then the gold and mutant purses, which share
 * ComposePurse. These steps return the objects that are needed later: the coin and the gold icon
 * become targets of the flights, and the holders of the plus buttons go to Wallet, which hides
 * them while a popup is open. The cash label and its animation are handed to the controller.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Composes the player's money: the cash bar with a running boost, and the purses for gold and mutants.</summary>
internal static class WalletLayout
{
    private const float AmountLeft = 48;
    private const float AmountWidth = 136;
    private const float PlusInset = 38;

    /// <summary>
    /// Shrinks to .95 within .08 seconds and springs back to full size by .3. Cash and gold share
    /// the clip, each through its own ClipPlayer.
    /// </summary>
    private static readonly Clip s_spent = new Clip("cash_spent", .3f).Scale("", [(0, 1), (.08f, .95f), (.3f, 1, Ease.OutBack)]);

    public static void Compose(TolvinUIController controller)
    {
        SceneObject canvas = Engine.Canvas.Create("Wallet", ScreenLayers.Wallet);
        SceneObject top = canvas.Column("Top");
        SceneObject coin = ComposeCash(top, controller);
        (SceneObject gold, SceneObject moreGold) = ComposeGold(top, controller);
        SceneObject[] more = [moreGold, ComposeMutants(top, controller)];
        SceneObject flights = top.AddRect("CoinFlights");
        flights.Add<CoinFlights>(item => item.Target = coin);
        // Wallet sets this group's alpha to hide the flying coins while a popup is open; the gold
        // flights lie outside the group and aren't dimmed with it.
        FadeGroup fade = flights.Add<FadeGroup>();
        top.AddRect("GoldFlights").Add<GoldFlights>(item => item.Target = gold);
        AchievementsLayout.ComposeNotice(top);
        canvas.Add<Wallet>(wallet => (wallet.Canvas, wallet.Coins, wallet.More) = (canvas.Get<Canvas>()!, fade, more));
    }

    /// <summary>Gives the coin, to which others fly.</summary>
    private static SceneObject ComposeCash(SceneObject top, TolvinUIController controller)
    {
        SceneObject bar = top.AddRect("Cash", Theme.Hud.Cash).Fill(Panels.Card(Theme.Plum, 24, throwsShadow: true));
        SceneObject coin = bar.Icon(44, 42, 66, Icon.Coin).Object;
        RollingNumber cash = bar.Number(86, 1, 276, 54, new TextStyle(Theme.Type.Cash, Colours.White) { Rim = Theme.DeepPlum });
        cash.Writer = static (value, characters) => TolvinHelpers.WriteAmount(value, characters);
        Label rate = bar.Text(87, 54, 160, 26, "", new TextStyle(18, Theme.GainOnDark));
        rate.Object.Add<IncomeRate>();
        ComposeBoost(bar);

        controller.mainCashLabel = cash;
        controller.cashAnimation = bar.Add<ClipPlayer>(static player => player.Main = s_spent);
        return coin;
    }

    private static void ComposeBoost(SceneObject bar)
    {
        (Box place, Box around) = (Theme.Hud.Boost, Theme.Hud.Cash);
        // The boost's box is given in the same space as the cash box, but the pill is a child of
        // the bar, so the bar's corner is taken off.
        SceneObject pill = bar.Pill(place.Left - around.Left, place.Top - around.Top, place.Width, place.Height, Theme.Pink);
        pill.Icon(16, 10, 15, Icon.Clock);
        // Starting at 27 with 33 taken off the width, the text ends 6 before the pill's right
        // edge.
        Label text = pill.Text(27, 0, place.Width - 33, 20, "", new TextStyle(15, Colours.White).Centred);
        pill.Rect!.PivotAt(.5f, .5f);
        bar.Add<BoostPill>(boost => (boost.Pill, boost.Text) = (pill, text));
    }

    /// <summary>Gives the gold bars, to which others fly, and the way to get more.</summary>
    private static (SceneObject Gold, SceneObject More) ComposeGold(SceneObject top, TolvinUIController controller)
    {
        (SceneObject purse, RollingNumber amount, SceneObject more) =
            ComposePurse(top, "Gold", Theme.Hud.Gold, 22, 34, Icon.GoldBars, controller.OpenIAPStore, PopupNames.Store, Unlockable.ShopScreen);
        purse.Add<GoldDisplay>(display => display.GoldText = amount);
        purse.Add<ClipPlayer>(static player => player.Main = s_spent);
        purse.Add<GoldEffect>();
        return (purse.Find("Icon")!, more);
    }

    private static SceneObject ComposeMutants(SceneObject top, TolvinUIController controller)
    {
        (SceneObject purse, RollingNumber amount, SceneObject more) =
            ComposePurse(top, "Mutants", Theme.Hud.Mutants, 19, 22, Icon.Mutant, controller.OpenBrakmorPopup, PopupNames.Brakmor,
                Unlockable.BrakmorScreen);

        // There is no half mutant, not even while the number rolls.
        amount.Writer = static (value, characters) => TolvinHelpers.WriteAmount(Math.Floor(value), characters);
        // The bonus starts at 21, just below the amount, which is only 22 high here instead of the
        // 34 that gold uses.
        Label bonus = purse.Text(AmountLeft, 21, AmountWidth, 14, "", new TextStyle(13, Theme.GainOnDark));
        purse.Add<MutantDisplay>(display => (display.Amount, display.Bonus) = (amount, bonus));
        return more;
    }

    /// <returns>More is the part with the way to get more.</returns>
    private static (SceneObject Purse, RollingNumber Amount, SceneObject More) ComposePurse(
        SceneObject top, string name, Box place, float size, float height, Icon icon, Action open, string popup,
        Unlockable unlockable)
    {
        SceneObject purse = top.AddRect(name, place).Fill(Pills.Pill(Theme.Plum, place.Height));
        // ComposeGold looks this icon up by the name Icon to aim the gold flights at it.
        purse.Icon(20, 18, 42, icon);
        RollingNumber amount = purse.Number(AmountLeft, 0, AmountWidth, height, new TextStyle(size, Colours.White));
        // Wallet switches this holder on and off, while ShownWithPopup sits on the button inside
        // it, so Wallet doesn't touch the button's own Active.
        SceneObject more = purse.AddRect("More");
        more.IconButton(place.Width - PlusInset, 4, Theme.Hud.PlusWidth, Theme.Hud.PlusHeight, Theme.Green, Icon.Plus, open).Object
            .Add<ShownWithPopup>(item => (item.PopupName, item.Unlockable) = (popup, unlockable));
        return (purse, amount, more);
    }
}
