namespace BrakmorTolvin.Rules;

/// <summary>
/// Keeps a copy of the profile in a folder that the player has chosen, and finds what their other machines have left there. Off until
/// a folder is chosen.
/// </summary>
public sealed partial class CloudSaveManager : SingletonInstance<CloudSaveManager>, ICloudProfile
{
    private const string FolderKey = "SavedGamesFolder";
    private const string MachineKey = "SavedGamesMachine";

    /// <summary>Programs that synchronise a folder send every change over the network.</summary>
    private const double SecondsBetweenWrites = 60;

    private SavedGamesFolder? m_folder;
    private string m_machine = "";
    private SavedGame? m_unwritten;
    private double m_nextWrite;

    /// <summary>
    /// How long anybody waits for the folder, which may be on a network that doesn't answer. Only to keep a colony it gets more.
    /// </summary>
    public static TimeSpan MostForFolder { get; set; } = TimeSpan.FromSeconds(3);

    /// <summary>The folder was chosen or given up.</summary>
    public event Action? OnCloudSaveChanged;

    public string? Profile { get; private set; }

    /// <summary>Null when saved games are off.</summary>
    public string? Folder => Preferences.GetText(FolderKey) is { Length: > 0 } path ? path : null;

    /// <summary>Whether the folder takes what is written; null while nobody knows.</summary>
    public bool? IsFolderWritable => m_folder?.IsWritable;

    private static TolvinGameController Controller => TolvinGameController.Instance;

    public async Task Load()
    {
        if (m_folder is not null && !SavedProfiles.IsAnySound)
        {
            Profile = (await Read(m_folder.Read())).MaxBy(static game => game.Stats)?.Profile;
        }
    }

    /// <summary>Takes a folder into use, or none, and looks at once what is there.</summary>
    public async Task ChooseFolder(string? path)
    {
        Preferences.SetText(FolderKey, path ?? "");
        Open();
        OnCloudSaveChanged?.Invoke();
        if (path is not null)
        {
            await MeetOthers();
            Controller.SaveData(false);
        }
    }

    public void Save(string profile, ProfileStats stats, string description)
    {
        if (m_folder is not null)
        {
            m_unwritten = new SavedGame(Environment.MachineName, description, profile);
        }
    }

    /// <summary>Writes what is new and waits for it, but never for long: the profile on this machine is safe already.</summary>
    public void Finish()
    {
        Write();
        m_folder?.Finish(MostForFolder);
        KeepName();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        TolvinGameController.Cloud ??= this;
        Open();
    }

    protected override void OnFrame()
    {
        KeepName();
        if (m_unwritten is not null && Time.SinceStart >= m_nextWrite)
        {
            Write();
        }
    }

    /// <summary>Who leaves a game open may go on with it elsewhere.</summary>
    protected override void OnFocusChanged(bool focused)
    {
        if (!focused)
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

    public static SavedGame? GetLocal() =>
        SavedProfiles.Text is { } text && new SavedGame(Environment.MachineName, "", text) is { Stats: not null } local ? local : null;

    private static async Task<bool> Attempt(Task work, TimeSpan? most = null)
    {
        try
        {
            // However quick the folder is, what follows waits for a later frame: no colony is changed in the middle of somebody's call.
            await work.WaitAsync(most ?? MostForFolder)
                .ConfigureAwait(ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.ForceYielding);
            return true;
        }
        catch (Exception exception)
        {
            Log.Warning(GameLog.SAVE_DATA, "The folder of saved games can't be used now: {0}", exception.Message);
            return false;
        }
    }

    private static async Task<List<SavedGame>> Read(Task<List<SavedGame>> games) => await Attempt(games) ? await games : [];

    private void Open()
    {
        m_machine = Preferences.GetText(MachineKey);
        if (m_machine.Length == 0)
        {
            m_machine = SavedGamesFolder.NewMachine();
            Preferences.SetText(MachineKey, m_machine);
        }

        Preferences.Save();
        (m_unwritten, m_nextWrite, m_meeting) = (null, 0, Task.CompletedTask);
        m_folder = Folder is { } path ? new SavedGamesFolder(path, m_machine) : null;
    }

    private void KeepName()
    {
        if (m_folder is { } folder && folder.Machine != m_machine)
        {
            m_machine = folder.Machine;
            Preferences.SetText(MachineKey, m_machine);
            Preferences.Save();
        }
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
}
