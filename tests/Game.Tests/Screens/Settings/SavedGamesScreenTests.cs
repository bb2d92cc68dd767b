/*
 * Walks through real folders on disk with the saved games popup. It builds a temporary tree, opens
 * the last folder with a double click and checks where the list and the path end up. Folders are
 * read in the background, so the test waits for conditions instead of fixed times.
 */
namespace BrakmorTolvin.Game.Tests;

public sealed class SavedGamesScreenTests : PlayedScreen
{
    private const int Folders = 20;

    [Fact]
    public void Every_folder_is_shown_from_its_first_row_and_a_double_click_opens_one()
    {
        DirectoryInfo top = Directory.CreateTempSubdirectory("saved-games-");
        try
        {
            // This is the last of the twenty folders, named 20. It holds twenty folders too, each
            // with one more inside, so a click that goes one level too deep would show in the
            // path.
            string inner = Path.Combine(top.FullName, $"{Folders}");
            for (int number = 1; number <= Folders; number++)
            {
                Directory.CreateDirectory(Path.Combine(top.FullName, $"{number:00}"));
                Directory.CreateDirectory(Path.Combine(inner, $"{number:00}", "deeper"));
            }

            CloudSaveManager.Instance.ChooseFolder(top.FullName).Forget();
            Popup popup = PopupManager.Instance.Get(PopupNames.SavedGames)!;
            popup.OpenPopup();
            SavedGamesPopup screen = popup.Get<SavedGamesPopup>()!;
            SceneObject list = screen.Folders.Content!.Object;
            Game.Until(() => list.Children.Count == Folders && !Controls.IsInputBlocked);

            // The last row is out of sight at first. Scrolling to the end also lets the test see
            // that the new list starts at its top, position 1, again.
            screen.Folders.VerticalNormalizedPosition = 0;
            QVButton last = list.Children[^1].Get<QVButton>()!;
            Press(last);
            // The second half of the double click lands on the list, and must not open one of the
            // folders below.
            Press(screen.Folders);
            Game.Until(() => list.Children.Count == Folders);
            Assert.Equal((inner, 1), (screen.PathText.Text, screen.Folders.VerticalNormalizedPosition));

            // The name of the folder counts most, and stands at the end.
            string far = Directory.CreateDirectory(Path.Combine(inner, new string('m', 100), "evening")).FullName;
            CloudSaveManager.Instance.ChooseFolder(far).Forget();
            popup.ClosePopup();
            Game.Play(1);
            popup.OpenPopup();
            Game.Play(1);
            // A path that is too long loses its beginning, marked by an ellipsis. Separators are
            // unified so that the pattern fits each platform.
            Assert.Matches("^….*/evening$", screen.PathText.Text.Replace('\\', '/'));
        }
        finally
        {
            // Runs after a failed check too, so no tree is left behind.
            top.Delete(true);
        }
    }
}
