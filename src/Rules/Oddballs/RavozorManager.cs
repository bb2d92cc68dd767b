namespace BrakmorTolvin.Rules;

/// <summary>
/// The oddballs: characters that the machine in the space base hands out, at most one for each room. Each that the player has met moves
/// into its room and helps there.
/// </summary>
public sealed partial class RavozorManager : SingletonInstance<RavozorManager>
{
    private readonly List<Ravozor> m_ravozors = [];

    /// <summary>The player has got one, maybe not for the first time.</summary>
    public event Action<Ravozor>? OnRavozorAdded;

    /// <summary>The end of the world has emptied its room. The player keeps it.</summary>
    public event Action<Ravozor>? OnRavozorRemoved;

    public event Action? OnRavozorProfileLoaded;

    /// <summary>All of them, in the order of the game data.</summary>
    public IReadOnlyList<Ravozor> Ravozors => m_ravozors;

    public RavozorPerksManager PerksManager => RavozorPerksManager.Instance;

    /// <summary>The one that belongs to a room, whether the player has it or not.</summary>
    public Ravozor? GetRavozorForRoom(int environment, int room)
    {
        foreach (Ravozor oddball in m_ravozors)
        {
            if (oddball.Data is { } data && data.Environment == environment && (int)data.Room == room)
            {
                return oddball;
            }
        }

        return null;
    }

    public void GetUniqueRavozorCount(out int owned, out int total)
    {
        owned = 0;
        total = 0;
        foreach (Ravozor oddball in m_ravozors)
        {
            total += oddball.IsValid ? 1 : 0;
            owned += oddball is { IsValid: true, IsUnlocked: true } ? 1 : 0;
        }
    }

    public int GetOwnedCount()
    {
        GetUniqueRavozorCount(out int owned, out _);
        return owned;
    }

    public bool IsAllUnlocked() => m_ravozors.TrueForAll(static oddball => !oddball.IsValid || oddball.IsUnlocked);

    /// <summary>The player has all that the machine can give until another environment is bought.</summary>
    public bool IsAllUnlockedUpToEnvironment() => m_ravozors.TrueForAll(static oddball => !IsWithinReach(oddball) || oddball.IsUnlocked);

    /// <summary>Nobody waits for a room that comes before this one's.</summary>
    public bool AreAllPriorRavozorsUnlocked(Ravozor? oddball)
    {
        if (oddball?.Data is not { } data)
        {
            return false;
        }

        for (int room = 0; room < (int)data.Room; room++)
        {
            if (GetRavozorForRoom(data.Environment, room) is { IsUnlocked: true }
                && !CurrencyGeneratorManager.Instance.GetGenerator(data.Environment, room).IsPurchased)
            {
                return false;
            }
        }

        return true;
    }

    /// <summary>Gives the player one. The caller saves.</summary>
    public void AddRavozor(Ravozor? oddball)
    {
        if (oddball is not null)
        {
            oddball.NumOwned++;
            OnRavozorAdded?.Invoke(oddball);
        }
    }

    /// <summary>Empties the rooms at the end of the world.</summary>
    public void ResetData() => m_ravozors.ForEach(oddball => OnRavozorRemoved?.Invoke(oddball));

    protected override void OnCreated()
    {
        base.OnCreated();
        TolvinGameController controller = TolvinGameController.Instance;
        controller.GameData.Register("RavozorData", SetupRavozorData);
        controller.GameData.Register("RavozorSettings", SetupRavozorSettings);
        controller.Profile.Register("RavozorData", ToDictionary, FromDictionary);
        controller.GameDataReset += ResetData;
        controller.ApplicationRunningEvent += () => UpdateUserState().Forget();
        controller.BrakmorHappened += () => UpdateUserState().Forget();
        TutorialManager.Instance.OnTutorialEnded += tutorial =>
        {
            if (tutorial.Type is TutorialType.UnlockSpace or TutorialType.SpaceFacebook)
            {
                AddFreeSpins(1);
                controller.SaveData(false);
            }
        };
    }

    private static bool IsWithinReach(Ravozor oddball) =>
        oddball.Data?.Environment <= CurrencyGeneratorManager.Instance.MaxGeneratorListPurchased;

    private void CheckAchievements() =>
        TolvinGameController.Instance.ReportAchievements(GetOwnedCount(), AchievementIds.OfOddballs);
}
