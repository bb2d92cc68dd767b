/*
 * Covers what happens when a save folder holds a colony of another machine. The first test plays
 * until its own save is written, forges a better one from it and restarts. It then expects the
 * start to stop at a question until the player chooses. The colony that wasn't chosen has to stay
 * among the saved games, from where it is taken back. The second test checks that the list is read
 * again when a folder is taken into use. Both wait for files and popups with Until, as saving runs
 * in the background.
 */
namespace BrakmorTolvin.Game.Tests;

public sealed class TwoColoniesTests : IDisposable
{
    private readonly string m_folder = Directory.CreateTempSubdirectory("two-colonies-").FullName;

    /// <summary>
    /// The popup exists while it is closed, so inactive objects are searched too, and there must be
    /// exactly one.
    /// </summary>
    private static CloudConflictResolutionPopup Question => Scenes.FindAll<CloudConflictResolutionPopup>(alsoInactive: true).Single();

    /// <summary>
    /// Each game is disposed at the end of its test method, so nothing writes to the folder any
    /// more when it is deleted.
    /// </summary>
    public void Dispose() => Directory.Delete(m_folder, true);

    /// <summary>
    /// The second value is the gold after the choice: 0 for the player's own colony, 1000 for the
    /// other. The one left behind therefore has 1000 - gold.
    /// </summary>
    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1000)]
    public void The_start_shows_both_before_the_loading_picture_would_go_and_waits(bool takesOther, int gold)
    {
        bool isRevealed = false;
        using var game = new PlayedGame(_ => GameLoader.Instance.Revealed += () => isRevealed = true, hasScreens: true);
        game.Buy(0, 5);
        CloudSaveManager.Instance.ChooseFolder(m_folder).Forget();
        game.Until(() => Directory.GetFiles(m_folder, "*.json").Length > 0);
        SavedGame own = SavedGame.Parse(File.ReadAllText(Directory.GetFiles(m_folder, "*.json")[0]))!;
        // The copy differs in gold, lineage and machine. With a lineage of its own it isn't a
        // later state of the same colony, so the game can't choose for the player.
        var better = (ValueMap)JSON.Deserialise(own.Profile)!;
        (better["CurrentGoldTotal"], better["Lineage"]) = (1000, "another.1");
        // The fraction has to be cut off and not rounded up: the popup is expected to show 1,000,
        // not 1,001.
        better.GetMap("InvestorData")!["LifeTimeInvestorsEarned"] = 1000.9;
        File.WriteAllText(Path.Combine(m_folder, $"{SavedGamesFolder.Filename}-other.json"),
            (own with { Machine = "Laptop", Profile = JSON.Serialise(better) }).ToString());

        // The first start has already set this, so it is cleared to watch the restart alone.
        isRevealed = false;
        game.Restart();
        game.Until(static () => Question.Popup.IsOpen);
        game.Play(1);
        // The picture is already revealed, or the question would be hidden behind it, but loading
        // still stands at the cloud step and waits for the answer.
        Assert.Equal((true, GameLoaderState.CloudStep, "Laptop", "1,000"),
            (isRevealed, GameLoader.Instance.LoadState, Question.ServerProfile.Name.Text, Question.ServerProfile.MutantText.Text));
        (takesOther ? (Action)Question.ChooseServer : Question.ChooseLocal)();
        game.Until(static () => GameLoader.Instance.LoadState == GameLoaderState.GameLoaded);
        Assert.Equal(gold, game.Controller.CurrentGoldTotal);

        // The other one is found among the saved games, and taken back from there.
        game.Play(1);
        Popup screen = PopupManager.Instance.Get(PopupNames.SavedGames)!;
        screen.OpenPopup();
        SceneObject list = screen.Get<SavedGamesPopup>()!.Folders.Content!.Object;
        game.Until(() => list.Children.Count > 0);
        game.Play(1);
        // Press and release go into separate frames, so that the game sees a whole click.
        foreach (bool isDown in (bool[])[true, false])
        {
            Pointer.Feed(new PointerInput(list.Children[0].Rect!.WorldBox.Centre, isDown));
            game.RunFrame();
        }

        game.Until(static () => Question.Popup.IsOpen);
        Question.ChooseServer();
        game.Until(() => game.Controller.CurrentGoldTotal == 1000 - gold);
    }

    [Fact]
    public void A_folder_that_is_taken_into_use_shows_at_once_who_is_kept_there()
    {
        using var game = new PlayedGame(hasScreens: true);
        game.Buy(0, 5);
        CloudSaveManager.Instance.ChooseFolder(m_folder).Forget();
        game.Until(() => Directory.GetFiles(m_folder, "*.json").Length > 0);
        Popup screen = PopupManager.Instance.Get(PopupNames.SavedGames)!;
        screen.OpenPopup();
        SavedGamesPopup page = screen.Get<SavedGamesPopup>()!;
        // The player's own save is in the folder by now, but isn't listed as a colony to take
        // back.
        game.Until(() => page.Empty.Active);

        // A save under a kept name appears while the page is open. Using the same folder again
        // must show it without reopening the popup.
        File.Copy(Directory.GetFiles(m_folder, "*.json")[0], Path.Combine(m_folder, $"{SavedGamesFolder.Filename}-left.1.kept"));
        page.UseFolder();
        game.Until(() => page.Folders.Content!.Object.Children.Count == 1);
    }
}
