using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Composes the top of the main screen: the player's currencies, the world's name and the arrows to its neighbours.</summary>
internal static class HudLayout
{
    private const string Cash = "Cash";

    private static readonly Clip s_spent = new Clip("cash_spent", .3f).Scale("", [(0, 1), (.08f, .95f), (.3f, 1, Ease.OutBack)]);

    /// <summary>The board with the world's name, for the scenery to colour.</summary>
    public static SceneObject ComposeSign(SceneObject top)
    {
        SceneObject sign = top.AddRect("Sign", Theme.Hud.Sign).Fill(WorldSigns.Sign(Theme.Plum));
        Label name = sign.AddRect("Name", static rect => rect.Stretch(16, 2, 16, 5)).WriteText("", TextStyle.On(Theme.Purple, 26));
        name.Object.Add<UILocalise>();
        sign.Add<Button>();
        return sign;
    }

    public static void Compose(SceneObject top, TolvinUIController controller)
    {
        ComposeCash(top, controller);
        ComposeGold(top, controller);
        ComposeMutants(top, controller);
        QVButton amount = top.Button(Theme.Hud.Amount.Left, Theme.Hud.Amount.Top, Theme.Hud.Amount.Width, Theme.Hud.Amount.Height, Theme.Blue, null, null, null, 21)
            .WithCallToAction(Theme.Blue);
        controller.buyMultiplierButton = amount.Object.Add<BuyMultiplierButton>(button => button.multibuyButton = amount);
    }

    public static SceneObject AddRect(this SceneObject parent, string name, Box place) => parent.AddRect(name, place.Left, place.Top, place.Width, place.Height);

    private static void ComposeCash(SceneObject top, TolvinUIController controller)
    {
        SceneObject bar = top.AddRect(Cash, Theme.Hud.Cash).Fill(Panels.Card(Theme.Plum, 24, throwsShadow: true));
        SceneObject coin = bar.Icon(44, 42, 66, Icon.Coin).Object;
        RollingNumber cash = bar.Number(86, 4, 276, 54, new TextStyle(Theme.Type.Cash, Colours.White) { Rim = Theme.DeepPlum });
        cash.Writer = static (value, characters) => TolvinHelpers.WriteAmount(value, characters);
        Label rate = bar.Text(87, 54, 160, 26, "", new TextStyle(18, Theme.GainOnDark));
        rate.Object.Add<IncomeRate>();
        controller.mainCashLabel = cash;
        controller.cashAnimation = bar.Add<ClipPlayer>(static player => player.Main = s_spent);
        top.AddRect("CoinFlights").Add<CoinFlights>(flights => flights.Target = coin);
    }

    private static void ComposeGold(SceneObject top, TolvinUIController controller)
    {
        (SceneObject purse, RollingNumber amount) = ComposePurse(top, "Gold", Theme.Hud.Gold, Icon.GoldBars, controller.OpenIAPStore, PopupNames.Store);
        purse.Add<GoldDisplay>(display => display.GoldText = amount);
        purse.Add<ClipPlayer>(static player => player.Main = s_spent);
        purse.Add<GoldEffect>();
    }

    private static void ComposeMutants(SceneObject top, TolvinUIController controller)
    {
        (SceneObject purse, RollingNumber amount) = ComposePurse(top, "Mutants", Theme.Hud.Mutants, Icon.Mutant, controller.OpenBrakmorPopup, PopupNames.Brakmor);

        // There is no half mutant, not even while the number rolls.
        amount.Writer = static (value, characters) => TolvinHelpers.WriteAmount(Math.Floor(value), characters);
        purse.Add<MutantDisplay>(display => display.Amount = amount);
    }

    private static (SceneObject Purse, RollingNumber Amount) ComposePurse(SceneObject top, string name, Box place, Icon icon, Action more, string popup)
    {
        SceneObject purse = top.AddRect(name, place).Fill(Pills.Pill(Theme.Plum, place.Height));
        purse.Icon(20, 18, 42, icon);
        RollingNumber amount = purse.Number(48, 2, 136, 32, new TextStyle(22, Colours.White));
        QVButton plus = purse.IconButton(place.Width - 38, 4, Theme.Hud.PlusWidth, Theme.Hud.PlusHeight, Theme.Green, Icon.Plus, more);
        plus.Object.Add<ShownWithPopup>(item => item.PopupName = popup);
        return (purse, amount);
    }
}
