/*
 * Builds the card top to bottom on a popup's page: picture, text, a fixed line, the address in a
 * well, and two buttons. The text and address labels start empty, and
 * SpecialEnemyPopup.LaunchPopup fills them for each visitor.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Composes the card that a special visitor leaves.</summary>
internal static class VisitorCardLayout
{
    private const float Width = 590;
    private const float Height = 640;
    private const float Inner = Width - 60;

    public static SpecialEnemyPopup Compose(SceneObject layer)
    {
        (Popup popup, Window window) = layer.Popup("SpecialEnemyPopup", Width, Height, "Visitor_Title", Icon.Gift);
        SceneObject page = window.Page;
        // A point without size at x = 590 / 2 = 295, on which LaunchPopup hangs the visitor's
        // figure after clearing the old one.
        SceneObject image = page.AddRect("Image", Width / 2, 200, 0, 0);
        Label text = page.Label(30, 220, Inner, 100, "", new TextStyle(24, Theme.Ink) { Wraps = true }.Centred);
        page.Label(30, 330, Inner, 26, "Visitor_Leaves", TextStyle.Body.Centred);
        SceneObject well = page.Well(30, 360, Inner, 50);
        Label address = well.Text(14, 0, Inner - 28, 50, "", new TextStyle(Theme.Type.Body, Theme.Ink).Centred);
        SpecialEnemyPopup card = popup.Object.Add<SpecialEnemyPopup>(card =>
        {
            (card.Popup, card.Text, card.Address, card.Image) = (popup, text, address, image);
            card.FindFigure = PresentLayout.FigureOf;
        });
        page.Button(30, 432, 200, 92, Theme.Purple, "Visitor_Close", card.OnCancelClicked, textSize: 26);
        // Inner is 530, so this button is 314 wide and ends at 560, flush with the well above.
        page.Button(246, 432, Inner - 216, 92, Theme.Green, "Visitor_Open", card.OnConfirmClicked, textSize: 28);
        return card;
    }
}
