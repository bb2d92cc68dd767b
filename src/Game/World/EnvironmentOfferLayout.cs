/*
 * Builds two cards in the same place, one for an environment that is on offer and one for an
 * environment still hidden, and hands their changeable parts to a SectorUI. Compose makes the
 * parts first, then the SectorUI that refers to them, and last joins the button to it. Texts left
 * empty here and planets without a picture are for the SectorUI to fill.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Composes what stands in the place of the rooms while an environment isn't owned.</summary>
internal static class EnvironmentOfferLayout
{
    /// <summary>The offer, on the page.</summary>
    public static readonly Box Card = new(80, 590, 640, 970);

    /// <summary>
    /// Positions inside the cards are relative to the card, so they use its width of 640: the
    /// button, 320 wide, begins at 160.
    /// </summary>
    private static float Width => Card.Width;

    public static SectorUI Compose(SceneObject screen, Sector sector, SceneObject rooms, SceneObject sign)
    {
        SceneObject column = screen.Column("Offer");
        SceneObject visible = column.Card(Card.Left, Card.Top, Card.Width, Card.Height,
            Theme.Cream).Fill(Panels.Card(Theme.Cream, Theme.Radius.Popup, throwsShadow: true));
        visible.Label(24, 74, Width - 48, 26, "Location_New", TextStyle.Gain.Centred);
        Label name = AddName(visible, 102);
        name.Object.Add<UILocalise>();
        Label description = visible.Text(40, 162, Width - 80, 70, "", new TextStyle(20, Theme.MutedText) { Wraps = true }.Centred);
        description.Object.Add<UILocalise>();
        QVButton buy = visible.Button((Width - 320) / 2, 260, 320, 92, Theme.Green, null, null, Icon.Coin, 32);

        SceneObject hidden = column.Card(Card.Left, Card.Top, Card.Width, 230,
            Theme.Cream).Fill(Panels.Card(Theme.WaitingCard, Theme.Radius.Popup, throwsShadow: true));
        Label hiddenName = AddName(hidden, 76);
        hidden.Label(40, 146, Width - 80, 40, "Location_Hidden", new TextStyle(20, Theme.MutedText) { Wraps = true }.Centred);

        SectorUI ui = screen.Add<SectorUI>(ui =>
        {
            ui.Sector = sector;
            ui.PurchasedContainer = rooms;
            (ui.PurchasableVisibleContainer, ui.PurchasableInvisibleContainer) = (visible, hidden);
            ui.PurchaseButton = buy;
            // The price is the label that the button made on its face, so the button must have
            // been created with one.
            ui.Costs = [buy.Face!.Object.GetBelow<Label>(true)!];
            ui.Planets = [AddPlanet(visible), AddPlanet(hidden)];
            // The name stands on the card and on the page's sign, and both are handed over
            // together; the hidden card's name is kept apart.
            ui.Names = [name, sign.GetBelow<Label>(true)!];
            ui.PurchasableInvisibleName = hiddenName;
            ui.Description = description;
        });
        // The handlers are methods of the SectorUI, so they can be joined only now, although the
        // button had to exist before it.
        buy.Clicked += ui.OnPurchaseButtonClicked;
        buy.Refused += ui.ExplainPrice;
        return ui;
    }

    /// <summary>
    /// Centred on the card's top edge, so that half of it rises above the card.
    /// </summary>
    private static Sprite AddPlanet(SceneObject card) => card.AddRect("Planet", Width / 2, 0, 0, 0).Add<Sprite>();

    private static Label AddName(SceneObject card, float y) => card.Text(24, y, Width - 48, 54, "", new TextStyle(44, Theme.Ink).Centred);
}
