using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Composes the choice of the folder for saved games, and the choice between two profiles.</summary>
internal static class SavedGamesLayout
{
    private const float Width = 652;
    private const float Left = 20;
    private const float Inner = Width - Left * 2;

    /// <param name="layer">The canvas that holds the popups.</param>
    public static void Compose(SceneObject layer)
    {
        (Popup popup, Window window) = layer.Popup("SavedGames", Width, 900, "CloudSave_SaveDialogTitle", Icon.Cloud, 10);
        SceneObject page = window.Page;
        Label state = page.Label(Left + 8, 10, Inner - 16, 84, "", new TextStyle(20, Theme.MutedText) { Wraps = true });
        Label path = page.Well(Left + 70, 104, Inner - 70, 56).Text(14, 0, Inner - 98, 54, "", new TextStyle(19, Theme.Ink));
        SproingyScrollRect folders = page.ScrollList(Left, 176, Inner, 492, 8);
        popup.Object.Add<SavedGamesPopup>(item =>
        {
            (item.Popup, item.PathText, item.StateText, item.Folders, item.RowWidth) = (popup, path, state, folders, Inner - 30);
            page.IconButton(Left, 104, 58, 56, Theme.Purple, Icon.ArrowUp, item.GoUp);
            item.OffButton = page.Button(Left, 684, 200, 76, Theme.Red, "CloudSave_Turn_Off", item.TurnOff, null, 22);
            item.UseButton = page.Button(Left + 216, 684, Inner - 216, 76, Theme.Green, "CloudSave_Use_Folder", item.UseFolder, null, 26);
        });
        ComposeConflict(layer);
    }

    private static void ComposeConflict(SceneObject layer)
    {
        const float Half = 300;
        const float Height = 640;
        Popup popup = layer.Popup("CloudConflict");
        SceneObject window = popup.Object.Window(Width, Height, "CloudSave_Conflict_Title", Icon.Cloud, null).Page;
        window.Label(Left + 8, 8, Inner - 16, 70, "CloudSave_Conflict_Text", new TextStyle(20, Theme.MutedText) { Wraps = true }.Centred);
        popup.Object.Add<CloudConflictResolutionPopup>(item =>
        {
            item.Popup = popup;
            item.LocalProfile = Panel(Left, Theme.Blue, item.ChooseLocal);
            item.ServerProfile = Panel(Left + Inner - Half, Theme.Green, item.ChooseServer);
        });

        ProfileUI Panel(float x, uint colour, Action choose)
        {
            SceneObject card = window.Card(x, 88, Half, 430);
            Label name = card.Text(12, 12, Half - 24, 36, "", TextStyle.Name.Centred);
            Label time = card.Text(12, 46, Half - 24, 28, "", TextStyle.Body.Centred);
            ProfileUI profile = new(name, Amount(Icon.Coin, 92), Amount(Icon.GoldBars, 168), Amount(Icon.Mutant, 244), time);
            card.Button(16, 336, Half - 32, 72, colour, "CloudSave_Play_This", choose, null, 24);
            return profile;

            Label Amount(Icon icon, float y)
            {
                SceneObject well = card.Well(16, y, Half - 32, 66);
                well.Icon(38, 32, 44, icon);
                return well.Text(72, 0, Half - 116, 64, "", new TextStyle(26, Theme.Ink));
            }
        }
    }
}
