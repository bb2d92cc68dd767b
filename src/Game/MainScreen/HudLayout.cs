using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Composes the top of the main screen: the world's name and how many units are bought at once.</summary>
internal static class HudLayout
{
    /// <summary>The board with the world's name, for the scenery to colour.</summary>
    public static SceneObject ComposeSign(SceneObject top)
    {
        SceneObject sign = top.AddRect("Sign", Theme.Hud.Sign).Fill(WorldSigns.Sign(Theme.Plum));
        Label name = sign.AddRect("Name", static rect => rect.Stretch(22, 2, 22, 5)).WriteText("", TextStyle.On(Theme.Purple, 26));
        name.Object.Add<UILocalise>();
        sign.Add<Button>();
        return sign;
    }

    public static void Compose(SceneObject top, TolvinUIController controller)
    {
        QVButton amount = top.Button(Theme.Hud.Amount.Left, Theme.Hud.Amount.Top, Theme.Hud.Amount.Width, Theme.Hud.Amount.Height,
            Theme.Blue, null, null, null, 21)
            .WithCallToAction(Theme.Blue);
        controller.buyMultiplierButton = amount.Object.Add<BuyMultiplierButton>(button => button.multibuyButton = amount);
    }

    public static SceneObject AddRect(this SceneObject parent, string name, Box place) =>
        parent.AddRect(name, place.Left, place.Top, place.Width, place.Height);
}
