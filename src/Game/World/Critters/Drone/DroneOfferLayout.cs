/*
 * Lays out the sheet on which the drone makes its offer and wires it to an IviPopup. Compose
 * creates the popup before the two buttons, because their handlers are its methods. From then on
 * IviPopup fills in the text and switches between the buttons and the notice.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Composes the drone's offer.</summary>
internal static class DroneOfferLayout
{
    private const float Width = 580;
    private const float Height = 520;
    /// <summary>
    /// Leaves 30 on either side of the sheet: 580 - 60 = 520.
    /// </summary>
    private const float Inner = Width - 60;

    public static IviPopup Compose(SceneObject layer)
    {
        // Escape means later, so that the drone learns the answer.
        Popup popup = layer.Popup("IviPopup");
        SceneObject sheet = popup.Object.Sheet(Width, Height, 30);
        sheet.Figure(Width / 2, 60, new VideoDrone().Walking(), 1.9f);
        sheet.Label(30, 178, Inner, 50, "Video_Drone_Title", new TextStyle(Theme.Type.Title, Theme.Ink).Centred);
        Label offer = sheet.Label(30, 234, Inner, 100, "Drone_Offer", new TextStyle(24, Theme.MutedText) { Wraps = true }.Centred);
        SceneObject buttons = sheet.AddRect("Buttons", 30, 366, Inner, 104);
        // Covers the same rectangle as the buttons, so only one of the two may be active; the
        // notice starts hidden.
        SceneObject activate = sheet.AddRect("Activate", 30, 366, Inner, 104);
        activate.Label(0, 0, Inner, 104, "Video_Drone_Running", new TextStyle(26, Theme.Ink).Centred);
        activate.Active = false;
        IviPopup offerPopup = popup.Object.Add<IviPopup>(item =>
            (item.Popup, item.DroneText, item.Buttons, item.Activate) = (popup, offer, buttons, activate));
        QVButton later = buttons.Button(0, 0, 180, 96, Theme.Purple, "Video_Drone_Later", offerPopup.OnLaterPressed, textSize: 28);
        later.Object.Add<BackButtonController>(static back => back.Priority = 10);
        // Starts 16 after the 180 wide button and takes the remaining 324.
        buttons.Button(196, 0, Inner - 196, 96, Theme.Green, "Video_Drone_Watch", offerPopup.WatchVideoClick, Icon.Video, 30);
        return offerPopup;
    }
}
