using System.Globalization;
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Lets the player choose the folder that their machines share, or none.</summary>
public sealed class SavedGamesPopup : Component
{
    private static readonly TimeSpan s_mostForFolder = TimeSpan.FromSeconds(5);

    /// <summary>Who clicks twice on a folder wants to see it, and not the one that has come under the pointer meanwhile.</summary>
    private const double SecondsOfDoubleClick = .25;

    private string m_path = "";
    private int m_opened;
    private bool? m_isWritable;

    public Popup Popup { get; set; } = null!;

    public Label PathText { get; set; } = null!;

    public Label StateText { get; set; } = null!;

    public SproingyScrollRect Folders { get; set; } = null!;

    /// <summary>Shown in place of folders.</summary>
    public SceneObject Empty { get; set; } = null!;

    public float RowWidth { get; set; }

    public CloudConflictResolutionPopup Question { get; set; } = null!;

    public QVButton UseButton { get; set; } = null!;

    public QVButton OffButton { get; set; } = null!;

    private static CloudSaveManager Cloud => CloudSaveManager.Instance;

    /// <summary>Above a drive of Windows is the list of all drives, which has no path.</summary>
    public void GoUp() => Open(Path.GetDirectoryName(m_path) ?? (OperatingSystem.IsWindows() ? "" : m_path)).Forget();

    /// <summary>The player sees here whether the folder is good, unless they have to choose between two colonies.</summary>
    public void UseFolder() => Use(m_path).Forget();

    public void TurnOff()
    {
        Cloud.ChooseFolder(null).Forget();
        ShowState();
    }

    protected override void OnCreated()
    {
        AboutController.ShowSavedGames = Popup.OpenPopup;
        Popup.OnEnterAnimationStart += () =>
            Open(Cloud.Folder ?? Environment.GetFolderPath(Environment.SpecialFolder.UserProfile)).Forget();
    }

    protected override void OnDestroyed() => AboutController.ShowSavedGames = null;

    protected override void OnFrame()
    {
        if (m_isWritable != Cloud.IsFolderWritable)
        {
            ShowState();
        }
    }

    private void ShowState()
    {
        m_isWritable = Cloud.IsFolderWritable;
        OffButton.Interactable = Cloud.Folder is not null;
        StateText.SetText(Cloud.Folder is null ? "CloudSave_Off" : m_isWritable == false ? "CloudSave_Failing" : "CloudSave_On");
        StateText.Colour = m_isWritable == false ? Theme.Red : Theme.MutedText;
        UseButton.Interactable = m_path.Length > 0 && m_path != Cloud.Folder;
    }

    private async Task Use(string path)
    {
        Task choosing = Cloud.ChooseFolder(path);
        ShowState();
        await choosing;
        if (m_path == path && IsActiveAndEnabled)
        {
            // The colony that the player has just left lies here now, or others did already.
            await Open(path);
        }
    }

    private async Task Open(string path)
    {
        int number = ++m_opened;
        m_path = path;
        ShowPath();
        ShowState();
        foreach (SceneObject old in Folders.Content!.Object.Children.ToArray())
        {
            old.Destroy();
        }

        Empty.Active = false;
        Task clicked = Wait.RealSeconds(SecondsOfDoubleClick);
        string[] folders = await List(path);
        IReadOnlyList<SavedGame> kept = path == Cloud.Folder ? await Cloud.ReadKept() : [];
        await clicked;
        if (m_opened == number && IsActiveAndEnabled)
        {
            Empty.Active = folders.Length + kept.Count == 0;
            foreach (SavedGame game in kept)
            {
                SavedGamesLayout.AddKept(Folders.Content.Object, RowWidth, game, () => TakeBack(game).Forget());
            }

            foreach (string folder in folders)
            {
                SavedGamesLayout.AddFolder(Folders.Content.Object, RowWidth, Path.GetFileName(folder) is { Length: > 0 } name ? name : folder,
                    () => Open(folder).Forget());
            }

            Folders.VerticalNormalizedPosition = 1;
        }
    }

    /// <summary>A path that is too long loses its beginning: the folder's own name stands at its end.</summary>
    private void ShowPath()
    {
        float room = PathText.Object.Rect!.Width * PathText.Size / PathText.SmallestSize;
        PathText.Text = m_path;
        for (int start = 0; start < m_path.Length && PathText.PreferredWidth > room;)
        {
            start += StringInfo.GetNextTextElementLength(m_path, start);
            PathText.Text = "…" + m_path[start..];
        }
    }

    /// <summary>Shows the colony beside the present one, and swaps them if the player likes.</summary>
    private async Task TakeBack(SavedGame kept)
    {
        TolvinGameController.Instance.SaveData(false);
        if (CloudSaveManager.GetLocal() is { } local && await Question.ShowModalPopup(local, kept))
        {
            await Cloud.TakeBack(kept);
            Popup.ClosePopup();
        }
    }

    /// <summary>A folder on a network may not answer, and the game goes on meanwhile.</summary>
    private static async Task<string[]> List(string path)
    {
        try
        {
            return await Task.Run(() => path.Length == 0
                ? [.. DriveInfo.GetDrives().Where(static drive => drive.IsReady).Select(static drive => drive.Name)]
                : Directory.EnumerateDirectories(path)
                    .Where(static folder => !Path.GetFileName(folder).StartsWith('.')
                        && (File.GetAttributes(folder) & FileAttributes.Hidden) == 0)
                    .Order(StringComparer.CurrentCultureIgnoreCase)
                    .Take(200)
                    .ToArray()).WaitAsync(s_mostForFolder);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or TimeoutException)
        {
            Log.Info(GameLog.SAVE_DATA, "The folder can't be listed: {0}", exception.Message);
            return [];
        }
    }
}
