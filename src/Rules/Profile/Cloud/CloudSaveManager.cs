namespace BrakmorTolvin.Rules;

/// <summary>
/// Keeps a copy of the profile in a folder that the player has chosen, and finds what their other machines have left there. Off until
/// a folder is chosen.
/// </summary>
public sealed class CloudSaveManager : SingletonInstance<CloudSaveManager>, ICloudProfile
{
    private const string FolderKey = "SavedGamesFolder";
    private const string MachineKey = "SavedGamesMachine";

    /// <summary>Programs that synchronise a folder send every change over the network.</summary>
    private const double SecondsBetweenWrites = 60;

    private SavedGamesFolder? m_folder;
    private string m_machine = "";
    private SavedGame? m_unwritten;
    private double m_nextWrite;
    private Task m_meeting = Task.CompletedTask;

    /// <summary>How long anybody waits for the folder, which may be on a network that doesn't answer.</summary>
    public static TimeSpan MostForFolder { get; set; } = TimeSpan.FromSeconds(3);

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

    public Task MeetOthers() => m_meeting = m_meeting.IsCompleted ? Meet() : m_meeting;

    /// <summary>The colonies that were given up for others, the last one first.</summary>
    public async Task<IReadOnlyList<SavedGame>> ReadKept() => m_folder is null
        ? []
        : [.. (await Read(m_folder.ReadKept())).OrderByDescending(static game => game.Saved)];

    /// <summary>The player goes on with a colony that was kept, and the present one is kept in its place.</summary>
    public async Task TakeBack(SavedGame kept)
    {
        if (m_folder is { } folder && await KeepLocal() is { } local)
        {
            GoOnWith(kept, local);

            // Should the power fail now, this machine may forget the last seconds, and the folder must not have lost the colony.
            if (GetLocal() is { } present && await Attempt(folder.Write(present)) && folder.IsWritable == true)
            {
                await Attempt(folder.Release(kept));
            }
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

    private static void GoOnWith(SavedGame game, SavedGame left)
    {
        ValueMap profile = SavedProfiles.Parse(game.Profile)!;
        var lineage = Lineage.Of(profile);
        lineage.Supersede(left.Lineage);
        lineage.SaveTo(profile);
        Controller.OnCloudConflictResolved(JSON.Serialise(profile));
    }

    private static async Task<bool> Attempt(Task work)
    {
        try
        {
            await work.WaitAsync(MostForFolder);
            return true;
        }
        catch (Exception exception)
        {
            Log.Warning(GameLog.SAVE_DATA, "The folder of saved games can't be used now: {0}", exception.Message);
            return false;
        }
    }

    private static async Task<List<SavedGame>> Read(Task<List<SavedGame>> games) => await Attempt(games) ? await games : [];

    private async Task Meet()
    {
        if (m_folder is not { } folder)
        {
            return;
        }

        Task<List<SavedGame>> reading = folder.Read();
        if (await Attempt(reading))
        {
            await Meet(folder, await reading);
        }
        else if (!reading.IsCompleted)
        {
            MeetLate(folder, reading).Forget();
        }
    }

    /// <summary>A disk that sleeps, or a file that has to be fetched first, takes longer than a player waits, and answers all the same.</summary>
    private async Task MeetLate(SavedGamesFolder folder, Task<List<SavedGame>> reading)
    {
        await ((Task)reading).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing | ConfigureAwaitOptions.ContinueOnCapturedContext);
        await m_meeting;
        if (folder == m_folder && reading.IsCompletedSuccessfully)
        {
            await (m_meeting = Meet(folder, await reading));
        }
    }

    private async Task Meet(SavedGamesFolder folder, List<SavedGame> others)
    {
        Controller.SaveData(false);

        // The player may have chosen another folder meanwhile, or none.
        while (folder == m_folder && GetLocal() is { } local && FindNext(others, local) is { } other)
        {
            others.Remove(other);
            if (!await Meet(local, other))
            {
                return;
            }
        }
    }

    /// <summary>First of all what has gone on from here, then what has come further by itself.</summary>
    private static SavedGame? FindNext(List<SavedGame> others, SavedGame local)
    {
        IEnumerable<SavedGame> strangers = others.Where(other => !local.Lineage.Includes(other.Lineage));
        return strangers
            .Where(other => other.Lineage.Includes(local.Lineage) || other.Stats! > local.Stats!)
            .OrderByDescending(other => other.Lineage.Includes(local.Lineage))
            .ThenByDescending(static other => other.Stats)
            .FirstOrDefault();
    }

    /// <summary>
    /// Goes on where another machine has left off. When both have gone on from there, the player chooses, and the other colony is kept.
    /// </summary>
    /// <returns>False when nothing could be decided now.</returns>
    private async Task<bool> Meet(SavedGame local, SavedGame other)
    {
        if (other.Lineage.Includes(local.Lineage))
        {
            if (local.LivesOnIn(other))
            {
                Controller.OnCloudConflictResolved(other.Profile);
                return true;
            }

            if (await KeepLocal() is not { } kept)
            {
                return false;
            }

            if (other.Lineage.Includes(kept.Lineage))
            {
                Controller.OnCloudConflictResolved(other.Profile);
            }
            else
            {
                // The player has done something while the folder was written.
                GoOnWith(other, kept);
            }

            return true;
        }

        bool takesOther = AskPlayer is null || await AskPlayer(local.Profile, other);

        if (takesOther)
        {
            if (await KeepLocal() is not { } kept)
            {
                return false;
            }

            GoOnWith(other, kept);
            return true;
        }

        if (!await Keep(other))
        {
            return false;
        }

        Controller.Supersede(other.Lineage);
        return true;
    }

    /// <summary>Keeps the colony that is played here, with all that the player does while the folder is written.</summary>
    private async Task<SavedGame?> KeepLocal()
    {
        SavedGame? kept = null;
        while (true)
        {
            Controller.SaveData(false);
            if (GetLocal() is not { } local || kept?.Lineage.Includes(local.Lineage) == true)
            {
                return kept;
            }

            if (!await Keep(local))
            {
                return null;
            }

            kept = local;
        }
    }

    /// <returns>False when the folder is away: then nobody gives up anything.</returns>
    private async Task<bool> Keep(SavedGame game) =>
        game.Lineage.Tip.Length == 0 || (m_folder is { } folder && await Attempt(folder.Keep(game)));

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
