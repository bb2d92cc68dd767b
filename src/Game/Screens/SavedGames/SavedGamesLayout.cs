/*
 * Builds two popups at fixed coordinates and hands their parts to the components that run them.
 * Compose makes the folder popup and, through ComposeConflict, the question between two profiles,
 * which it passes on as Question. The rows of the folder list aren't made here at the start:
 * SavedGamesPopup calls AddKept and AddFolder each time it has listed a folder.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Composes the choice of the folder for saved games, and the choice between two profiles.</summary>
internal static class SavedGamesLayout
{
    private const float Width = 652;
    private const float Left = 20;
    /// <summary>
    /// 652 less a margin of 20 on both sides leaves 612; nearly all widths below derive from it.
    /// </summary>
    private const float Inner = Width - Left * 2;

    /// <param name="layer">The canvas that holds the popups.</param>
    public static void Compose(SceneObject layer)
    {
        (Popup popup, Window window) = layer.Popup(PopupNames.SavedGames, Width, 900, "CloudSave_SaveDialogTitle", Icon.Cloud, 10);
        SceneObject page = window.Page;
        Label state = page.Label(Left + 8, 10, Inner - 16, 84, "", new TextStyle(20, Theme.MutedText) { Wraps = true });
        Label path = page.Well(Left + 70, 104, Inner - 70, 56).Text(14, 0, Inner - 98, 54, "", new TextStyle(19, Theme.Ink));
        SproingyScrollRect folders = page.ScrollList(Left, 176, Inner, 492, 8);
        // Lies over the top of the list, since SavedGamesPopup shows it only when there are no
        // rows.
        Label empty = page.Label(Left, 176, Inner, 120, "CloudSave_No_Folders", TextStyle.Body.Centred);
        CloudConflictResolutionPopup question = ComposeConflict(layer);
        // The properties are filled in this callback because OnCreated of the component already
        // uses Popup. Rows get 612 - 30 = 582 of the list's width.
        popup.Object.Add<SavedGamesPopup>(item =>
        {
            (item.Popup, item.PathText, item.StateText, item.Folders, item.RowWidth) = (popup, path, state, folders, Inner - 30);
            (item.Empty, item.Question) = (empty.Object, question);
            page.IconButton(Left, 104, 58, 56, Theme.Purple, Icon.ArrowUp, item.GoUp);
            item.OffButton = page.Button(Left, 684, 200, 76, Theme.Red, "CloudSave_Turn_Off", item.TurnOff, null, 22);
            // Starts 16 after the red button and ends at Left + Inner, so the two fill the row: 20
            // to 220 and 236 to 632.
            item.UseButton = page.Button(Left + 216, 684, Inner - 216, 76, Theme.Green, "CloudSave_Use_Folder", item.UseFolder, null, 26);
        });
    }

    /// <summary>A folder that can be opened.</summary>
    public static void AddFolder(SceneObject list, float width, string name, Action open)
    {
        const float Height = 60;
        SceneObject face = list.Button(0, 0, width, Height, Theme.Purple, null, open).Face!.Object;
        face.Icon(38, Height / 2 - 2, 42, Icon.Folder);
        // The text is Height - 4 = 56 high, so its middle is at 28, where the icons have theirs.
        face.Text(74, 0, width - 130, Height - 4, name, TextStyle.On(Theme.Purple, 22) with { Anchor = TextAnchor.MiddleLeft });
        face.Icon(width - 30, Height / 2 - 2, 26, Icon.Arrow);
    }

    /// <summary>A colony that the player can take back.</summary>
    public static void AddKept(SceneObject list, float width, SavedGame game, Action open)
    {
        const float Height = 84;
        // The column at the right for the mutants. In a row of 582 the two texts end at 444, and
        // the number runs from 484 to 574.
        const float Amount = 130;
        SceneObject face = list.Button(0, 0, width, Height, Theme.Green, null, open).Face!.Object;
        TextStyle style = TextStyle.On(Theme.Green, 22) with { Anchor = TextAnchor.MiddleLeft };
        face.Icon(44, Height / 2 - 2, 56, Icon.Burrow + game.Environment);
        face.Label(82, 8, width - 90 - Amount, 34, "CloudSave_Kept_Colony", style);
        string date = DateFormatter.ToFormatedDate(ProfileDates.ToLocal(game.Saved));
        face.Text(82, 40, width - 90 - Amount, 30, $"{game.Machine}, {date}", style with { Size = 18 });
        face.Icon(width - Amount + 8, Height / 2 - 2, 40, Icon.Mutant);
        // Needs a game that has Stats. The count is made as in ProfileUI.Set, so the row and the
        // question that it opens show the same number.
        string mutants = TolvinHelpers.DescribeAmount(InvestorManager.Count(game.Stats!.LifetimeMutants));
        face.Text(width - Amount + 32, 0, Amount - 40, Height - 4, mutants, style);
    }

    private static CloudConflictResolutionPopup ComposeConflict(SceneObject layer)
    {
        // Two cards of 300 in 612 leave a gap of 12: the left one spans 20 to 320, the right one
        // 332 to 632.
        const float Half = 300;
        const float Height = 784;
        Popup popup = layer.Popup("CloudConflict");

        // It has no button, so the escape key does nothing until the player has chosen, and closes nothing behind the question.
        popup.Object.Add<BackButtonController>(static back => back.Priority = Ui.BackButtonPriority);
        SceneObject window = popup.Object.Window(Width, Height, "CloudSave_Conflict_Title", Icon.Cloud, null).Page;
        Label text = window.Text(Left + 8, 4, Inner - 16, 78, "", new TextStyle(20, Theme.MutedText) { Wraps = true }.Centred);
        return popup.Object.Add<CloudConflictResolutionPopup>(item =>
        {
            (item.Popup, item.Text) = (popup, text);
            // Each side's button is bound to its own choice here, so swapping the cards means
            // moving the profile and its callback together.
            item.LocalProfile = Panel(Left, Theme.Blue, item.ChooseLocal);
            item.ServerProfile = Panel(Left + Inner - Half, Theme.Green, item.ChooseServer);
        });

        // Makes one card and returns the labels that ProfileUI.Set fills later; until then they
        // are empty.
        ProfileUI Panel(float x, uint colour, Action choose)
        {
            SceneObject card = window.Card(x, 88, Half, 574);
            // Only a first picture: Set replaces it with that of the world reached, drawn for the
            // same CoverSize.
            Sprite cover = card.Icon(Half / 2, 58, ProfileUI.CoverSize, Icon.Burrow);
            Label name = card.Text(12, 106, Half - 24, 36, "", TextStyle.Name.Centred);
            // Stands right below the name, but goes last into the record, as LastSavedAtText.
            Label time = card.Text(12, 140, Half - 24, 28, "", TextStyle.Body.Centred);
            ProfileUI profile = new(cover, name, Amount(Icon.Coin, "Settings_Lifetime_Earnings", 178),
                Amount(Icon.GoldBars, "Upgrades_Gold", 252), Amount(Icon.Mutant, "Settings_Mutants", 326),
                Amount(Icon.Clock, "CloudSave_Time_Played", 400), time);
            card.Button(16, 482, Half - 32, 72, colour, "CloudSave_Play_This", choose, null, 24);
            return profile;

            // Adds a well with an icon and a fixed caption, and returns only the label for the
            // value. The wells are 66 high and 74 apart, so the last ends at 466, above the button
            // at 482.
            Label Amount(Icon icon, string key, float y)
            {
                SceneObject well = card.Well(16, y, Half - 32, 66);
                well.Icon(38, 32, 44, icon);
                well.Label(72, 5, Half - 112, 24, key, TextStyle.Body);
                return well.Text(72, 26, Half - 112, 36, "", new TextStyle(26, Theme.Ink));
            }
        }
    }
}
