namespace BrakmorTolvin.Rules;

/// <content>
/// Finds what the player's other machines have left in the folder, and decides which colony is played on. The other one is always kept.
/// </content>
public sealed partial class CloudSaveManager
{
    private static readonly TimeSpan s_mostToKeep = TimeSpan.FromSeconds(15);

    private Task m_meeting = Task.CompletedTask;

    /// <summary>Lets the player choose between the profile here and one from elsewhere: true for the latter.</summary>
    public Func<SavedGame, SavedGame, Task<bool>>? AskPlayer { get; set; }

    public Task MeetOthers() => m_meeting = m_meeting.IsCompleted ? Meet() : m_meeting;

    /// <summary>The colonies that were given up for others, the last one first.</summary>
    public async Task<IReadOnlyList<SavedGame>> ReadKept() => m_folder is null
        ? []
        : [.. (await Read(m_folder.ReadKept())).OrderByDescending(static game => game.Saved)];

    /// <summary>The player goes on with a colony that was kept, and the present one is kept in its place.</summary>
    public async Task TakeBack(SavedGame kept)
    {
        if (m_folder is not { } folder || await KeepLocal() is not { } left)
        {
            return;
        }

        GoOnWith(kept, left);

        // The disk of this machine may not have the colony yet, and the power can fail at any moment.
        if (GetLocal() is { } taken && await Attempt(folder.Write(taken)) && folder.IsWritable == true)
        {
            await Attempt(folder.Release(kept));
        }
    }

    private static void GoOnWith(SavedGame game, SavedGame left)
    {
        ValueMap profile = SavedProfiles.Parse(game.Profile)!;
        if (!game.Lineage.Includes(left.Lineage))
        {
            var lineage = Lineage.Of(profile);
            lineage.Supersede(left.Lineage);
            lineage.SaveTo(profile);
        }

        Controller.OnCloudConflictResolved(JSON.Serialise(profile));
    }

    private async Task Meet()
    {
        if (m_folder is not { } folder)
        {
            return;
        }

        Lineage before = GetLocal()?.Lineage ?? new Lineage();
        Task<List<SavedGame>> reading = folder.Read();
        if (await Attempt(reading))
        {
            await Meet(folder, await reading, before);
        }
        else if (!reading.IsFaulted)
        {
            MeetLate(folder, reading, before).Forget();
        }
    }

    /// <summary>
    /// A disk that sleeps, or a file that has to be fetched first, takes longer than a player waits. What it brings counts all the same.
    /// </summary>
    private async Task MeetLate(SavedGamesFolder folder, Task<List<SavedGame>> reading, Lineage before)
    {
        if (!await Attempt(reading, Timeout.InfiniteTimeSpan))
        {
            return;
        }

        while (!m_meeting.IsCompleted)
        {
            await m_meeting;
        }

        await (m_meeting = Meet(folder, await reading, before));
    }

    /// <param name="before">The colony that was here when the folder was asked. The player may have gone on with it meanwhile.</param>
    private async Task Meet(SavedGamesFolder folder, List<SavedGame> others, Lineage before)
    {
        Controller.SaveData(false);

        // The player may have chosen another folder meanwhile, or none.
        while (folder == m_folder && GetLocal() is { } local && FindNext(others, local, before) is { } other)
        {
            others.Remove(other);
            if (!await Decide(local, other))
            {
                return;
            }

            before = GetLocal()!.Lineage;
        }
    }

    /// <summary>First of all what has gone on from here, then what has come further by itself.</summary>
    private static SavedGame? FindNext(List<SavedGame> others, SavedGame local, Lineage before)
    {
        IEnumerable<SavedGame> strangers = others.Where(other => !local.Lineage.Includes(other.Lineage));
        return strangers
            .Where(other => other.Lineage.Includes(before) || other.Stats! > local.Stats!)
            .OrderByDescending(other => other.Lineage.Includes(before))
            .ThenByDescending(static other => other.Stats)
            .FirstOrDefault();
    }

    /// <summary>Goes on where another machine has left off. When both have gone on from there, the player chooses.</summary>
    /// <returns>False when nothing could be decided now.</returns>
    private async Task<bool> Decide(SavedGame local, SavedGame other)
    {
        bool takesOther = other.Lineage.Includes(local.Lineage) || AskPlayer is null || await AskPlayer(local, other);
        if (!takesOther)
        {
            if (!await Keep(other))
            {
                return false;
            }

            Controller.Supersede(other.Lineage);
            return true;
        }

        if ((local.LivesOnIn(other) ? local : await KeepLocal()) is not { } left)
        {
            return false;
        }

        GoOnWith(other, left);
        return true;
    }

    /// <summary>Keeps the colony that is played here, with all that the player does while the folder is being written.</summary>
    /// <returns>The colony as it is now; null when the folder is away, and then nobody gives up anything.</returns>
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

            if (kept?.LivesOnIn(local) == true && m_folder is { } folder)
            {
                await Attempt(folder.Release(kept));
            }

            kept = local;
        }
    }

    /// <summary>A slow folder gets more time than for reading, or what the player has chosen would never hold there.</summary>
    private async Task<bool> Keep(SavedGame game) =>
        game.Lineage.Tip.Length == 0 || (m_folder is { } folder && await Attempt(folder.Keep(game), s_mostToKeep));
}
