namespace BrakmorTolvin.Rules;

/// <summary>
/// Keeps a copy of the profile in a folder that the player has chosen, and finds what their other machines have left there. Off until
/// a folder is chosen.
/// </summary>
public sealed class CloudSaveManager : SingletonInstance<CloudSaveManager>, ICloudProfile
{
    private const string FolderKey = "SavedGamesFolder";
    private const string MachineKey = "SavedGamesMachine";
    private const string FollowsKey = "SavedGamesFollows";
    private const string DeclinedKey = "SavedGamesDeclined";

    /// <summary>Programs that synchronise a folder send every change over the network.</summary>
    private const double SecondsBetweenWrites = 60;

    private static readonly TimeSpan s_mostForReading = TimeSpan.FromSeconds(3);
    private static readonly TimeSpan s_mostForQuitting = TimeSpan.FromSeconds(3);

    private SavedGamesFolder? m_folder;
    private SavedGame? m_unwritten;
    private double m_nextWrite;

    /// <summary>The folder was chosen or given up.</summary>
    public event Action? OnCloudSaveChanged;

    /// <summary>Lets the player choose between the profile here and the better one from elsewhere: true for the latter.</summary>
    public Func<string, SavedGame, Task<bool>>? AskPlayer { get; set; }

    public string? Profile { get; private set; }

    /// <summary>Null when saved games are off.</summary>
    public string? Folder => Preferences.GetText(FolderKey) is { Length: > 0 } path ? path : null;

    /// <summary>Whether the folder takes what is written; null while nobody knows.</summary>
    public bool? IsFolderWritable => m_folder?.IsWritable;

    private static TolvinGameController Controller => TolvinGameController.Instance;

    public async Task Load()
    {
        if (KeyValueStorage.Contains("SavedState") || m_folder is null)
        {
            return;
        }

        Profile = Best(await Read(withOwn: true))?.Profile;
    }

    /// <summary>Takes a folder into use, or none, and looks at once what is there.</summary>
    public async Task ChooseFolder(string? path)
    {
        Preferences.SetText(FolderKey, path ?? "");
        Preferences.Remove(DeclinedKey);
        Preferences.Save();
        Open();
        OnCloudSaveChanged?.Invoke();
        if (path is not null)
        {
            await MeetOthers();
            Controller.SaveData(false);
        }
    }

    /// <summary>
    /// Goes on where another machine has left off. When both have gone on from there and the other one has come further, the player chooses.
    /// </summary>
    public async Task MeetOthers()
    {
        if (m_folder is null || SavedProfiles.Text is not { } local || Best(await Read(withOwn: false)) is not { } other
            || other.ProfileGUID == Preferences.GetText(DeclinedKey) || ProfileStats.Read(SavedProfiles.Parse(local)) is not { } stats
            || !(other.Stats! > stats))
        {
            return;
        }

        string localGuid = SavedProfiles.Parse(local)!.GetText("ProfileGUID");
        if (localGuid == other.ProfileGUID)
        {
            return;
        }

        if (other.Follows != localGuid && AskPlayer is { } ask && !await ask(SavedProfiles.Text ?? local, other))
        {
            Preferences.SetText(DeclinedKey, other.ProfileGUID);
            return;
        }

        SavedProfiles.KeepReplaced();
        Preferences.SetText(FollowsKey, other.ProfileGUID);
        Controller.OnCloudConflictResolved(other.Profile);
    }

    public void Save(string profile, ProfileStats stats, string description)
    {
        if (m_folder is not null)
        {
            m_unwritten = new SavedGame(Environment.MachineName, description, Preferences.GetText(FollowsKey), profile);
        }
    }

    /// <summary>Writes what is new and waits for it, but never for long: the profile on this machine is safe already.</summary>
    public void Finish()
    {
        if (m_folder is null)
        {
            return;
        }

        Write();
        m_folder.Finish(s_mostForQuitting);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        TolvinGameController.Cloud ??= this;
        Open();
    }

    protected override void OnFrame()
    {
        if (m_unwritten is not null && Time.SinceStart >= m_nextWrite)
        {
            Write();
        }
    }

    protected override void OnDestroyed()
    {
        if (TolvinGameController.Cloud == this)
        {
            TolvinGameController.Cloud = null;
        }
    }

    private static SavedGame? Best(IEnumerable<SavedGame> games) =>
        games.Aggregate((SavedGame?)null, static (best, game) => best is null || game.Stats! > best.Stats! ? game : best);

    private void Open()
    {
        if (Preferences.GetText(MachineKey).Length == 0)
        {
            Preferences.SetText(MachineKey, Guid.NewGuid().ToString("N")[..8]);
        }

        (m_unwritten, m_nextWrite) = (null, 0);
        m_folder = Folder is { } path ? new SavedGamesFolder(path, Preferences.GetText(MachineKey)) : null;
    }

    private void Write()
    {
        if (m_unwritten is { } game)
        {
            m_unwritten = null;
            m_nextWrite = Time.SinceStart + SecondsBetweenWrites;
            m_folder?.Write(game);
        }
    }

    private async Task<List<SavedGame>> Read(bool withOwn)
    {
        try
        {
            return await m_folder!.Read(withOwn).WaitAsync(s_mostForReading);
        }
        catch (Exception exception)
        {
            Log.Warning(GameLog.SAVE_DATA, "The folder of saved games can't be read: {0}", exception.Message);
            return [];
        }
    }
}
