/*
 * Builds the window shared by the message boxes: raccoon, sheet, title, message and a row of three
 * answer buttons. Compose makes three such boxes on one layer and adds to each box's object the
 * component through which it is shown; Box also works alone on another canvas, as PassingBox uses
 * it. Only the frame is made here: MessageBox later fills in the texts, sets the heights and
 * switches the buttons on or off, and it relies on the order of the Buttons list.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Composes the dialogs: a raccoon looks over the edge of a cream sheet.</summary>
public static class DialogLayout
{
    private const float Width = 550;
    private const float MessageTop = 84;
    private const float Bottom = 34;
    private const float Margin = 26;
    private const float Inner = Width - Margin * 2;
    private const float ButtonHeight = 90;

    /// <summary>Title, buttons and the gaps between.</summary>
    private const float Surround = MessageTop + 30 + ButtonHeight + Bottom;

    // Message boxes answer the escape key before what lies under them.
    private const int BackPriority = 100;

    /// <summary>Adds all dialogs that the game shows by itself.</summary>
    public static void Compose(SceneObject layer)
    {
        MessageBox message = Box(layer, "MessagePopup");
        SceneObject bar = LoadingBar(message);
        message.Object.Add<MessagePopup>(popup => (popup.Box, popup.LoadingBar) = (message, bar));

        MessageBox permissions = Box(layer, "PermissionsSettingsPopup");
        permissions.Object.Add<PermissionsSettingsPopup>(popup => popup.Box = permissions);
        // Shares the object with PermissionsSettingsPopup, through whose box it asks its question.
        permissions.Object.Add<PermissionsPopup>();

        MessageBox dialog = Box(layer, "PopupDialog");
        dialog.Object.Add<PopupDialog>(popup => popup.Box = dialog);
    }

    public static MessageBox Box(SceneObject layer, string name)
    {
        Popup popup = layer.Popup(name);
        // Surround is 84 + 30 + 90 + 34 = 238, the height without a message. MessageBox sets the
        // height anew for each message, up to 238 + 420 = 658.
        SceneObject window = popup.Object.AddRect("Window", static rect => rect.Centre(Width, Surround, 0, 45));
        window.Add<FadeGroup>();
        window.Add<Touchable>();
        // Head, sheet and paws are added in this order so that the sheet lies over the head and
        // the paws lie over the sheet.
        SceneObject head = window.Mascot(Width / 2, -68, static stage => Raccoon.Portrait(Face.Sly, stage));
        window.AddRect("Sheet").Fill(Windows.Body);
        SceneObject paws = window.Mascot(Width / 2, 0, Raccoon.PawsOnEdge);

        Label title = window.Text(Margin, 28, Inner, 48, "", new TextStyle(30, Theme.Ink).Centred);
        Label message = window.Text(Margin, MessageTop, Inner, 0, "", new TextStyle(22, Theme.MutedText) { Wraps = true }.Centred);
        message.Object.Rect!.PivotAt(0, 0);
        SceneObject row = window.AddRect("Answers", Margin, 0, Inner, ButtonHeight);
        row.Rect!.InsetFromEdge(Edge.Bottom, Bottom, ButtonHeight);
        row.Add<HorizontalLayout>(static layout => (layout.Spacing, layout.ControlsWidth) = (16, true));
        QVButton third = row.Answer(Theme.Purple, 1, 2);
        QVButton no = row.Answer(Theme.Red, 3, 1);
        QVButton yes = row.Answer(Theme.Green, 4, 0);
        return popup.Object.Add<MessageBox>(box =>
        {
            (box.Popup, box.TitleText, box.MessageText) = (popup, title, message);
            (box.Window, box.Surround) = (window.Rect!, Surround);
            // MessageBox pairs the button at an index with the answer at the same index, so yes
            // has to stay first: a message with one answer shows only the green button. The row's
            // children run the other way round.
            box.Buttons.AddRange([yes, no, third]);
            box.Character.AddRange([head, paws]);
        });
    }

    /// <summary>Escape means the last answer that is offered: no, where there is a no.</summary>
    private static QVButton Answer(this SceneObject row, uint colour, float share, int order)
    {
        QVButton button = row.Button(0, 0, 100, ButtonHeight, colour, null, null, null, 30);
        button.Object.Add<LayoutElement>(element => (element.MinWidth, element.FlexibleWidth) = (100, share));
        // Yes gets 100, no 101 and the third 102. MessageBox switches off what isn't offered, so
        // with two answers the no at 101 goes before the yes.
        button.Object.Add<BackButtonController>(back => back.Priority = BackPriority + order);
        return button;
    }

    private static SceneObject LoadingBar(MessageBox box)
    {
        const float BarHeight = 38;
        SceneObject item = box.Object.Find("Window")!.AddRect("LoadingBar", Margin, 0, Inner, BarHeight);
        // 34 + (90 - 38) / 2 = 60 from the bottom centres the bar on the button row, which is
        // empty during the wait because that message has no answers.
        item.Rect!.InsetFromEdge(Edge.Bottom, Bottom + (ButtonHeight - BarHeight) / 2, BarHeight);
        item.Active = false;

        // It has no button, so the escape key does nothing while the player has to wait.
        item.Add<BackButtonController>(static back => back.Priority = BackPriority);
        ProgressBar bar = item.Bar(0, 0, Inner, BarHeight, Theme.Blue);
        item.Add<ClipPlayer>(player =>
        {
            // The bar is full at 1.3 seconds and stays so until 1.6, when the loop starts again
            // from 0.
            player.Main = new Clip("loading", 1.6f, isLoop: true).Set<ProgressBar>(
                bar.Object.Name, static bar => bar.Amount, static (bar, amount) => bar.Amount = amount, [(0, 0), (1.3f, 1), (1.6f, 1)]);
            player.PlaysOnEnable = true;
        });
        return item;
    }
}
