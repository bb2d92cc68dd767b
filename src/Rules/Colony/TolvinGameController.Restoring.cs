namespace BrakmorTolvin.Rules;

/// <content>Brings the saved profile back, or begins a new one.</content>
public sealed partial class TolvinGameController
{
    private const double MostSecondsForCloud = 15;
    private const double LastUnixSecond = 253402300799;

    /// <summary>The profile was restored or begun anew.</summary>
    public event Action? ProfileLoaded;

    /// <summary>The player has chosen the profile from elsewhere while the first tutorial was running, which is over with that.</summary>
    public event Action? RefreshGameStateFromServerEvent;

    /// <summary>Takes the game data and then the player's progress.</summary>
    /// <param name="packed">The game's own data, in place of what is bad in the other.</param>
    public async Task InitialiseTolvinGameController(GameTables tables, Lazy<GameTables> packed)
    {
        GameData.SetData(tables, packed);
        await RestoreSavedState();
    }

    /// <summary>Goes on with the profile that the player has chosen, here and in the journal store.</summary>
    public void OnCloudConflictResolved(string savedState)
    {
        if (SavedProfiles.Parse(savedState) is not { } profile)
        {
            Log.Error(GameLog.SAVE_DATA, "The profile from elsewhere can't be read. The one on this machine stays.");
            return;
        }

        SavedProfiles.Write(savedState);
        if (!m_safeToSave)
        {
            return;
        }

        Load(profile);
        if (GoodToGo)
        {
            ShowWelcomeBack();
        }

        EndIntroduction(TutorialType.CauseBrakmor);
        EndIntroduction(TutorialType.BrakmorIntro);
    }

    private async Task RestoreSavedState()
    {
        if (Cloud is { } cloud)
        {
            await Task.WhenAny(cloud.Load(), Wait.RealSeconds(MostSecondsForCloud));
        }

        ValueMap? current = SavedProfiles.Read();
        bool isSound = Load(current ?? SavedProfiles.ReadLastSound() ?? SavedProfiles.Parse(Cloud?.Profile) ?? []);
        if (current is not null && isSound)
        {
            SavedProfiles.MarkSound();
        }
        else if (current is not null)
        {
            SavedProfiles.KeepDamaged();
        }

        m_safeToSave = true;
    }

    /// <returns>Whether the whole profile was sound.</returns>
    private bool Load(ValueMap profile)
    {
        ReadCounters(profile);
        bool isSound = Profile.LoadFrom(profile, SavedProfiles.ReadLastSound());
        CurrencyGeneratorManager.Instance.FinishRestoring();
        LifeTimeUpgrades = Math.Max(LifeTimeUpgrades, CurrencyGeneratorManager.Instance.GetTotalGeneratorsCount());
        UpdateMaximumRoomRarity();
        LifeTimeResetsChanged?.Invoke();
        ProfileLoaded?.Invoke();
        return isSound;
    }

    private void ReadCounters(ValueMap profile)
    {
        SetCash(Amount("CurrentCashTotal", CurrentCashTotal));
        CurrentSessionCashTotal = Amount("CurrentSessionCashTotal", CurrentSessionCashTotal);
        MaxCashUserSeenPreviously = Math.Max(Amount("MaxCashUserSeenPreviously", 0), CurrentCashTotal);
        LifeTimeEarnings = Amount("LifeTimeEarnings", LifeTimeEarnings);
        SetGold(Amount("CurrentGoldTotal", CurrentGoldTotal));
        SaveableActions = Count("SaveableActions", SaveableActions);
        LifeTimeUpgrades = Count("LifeTimeUpgrades", LifeTimeUpgrades);
        LifeTimeGoldPurchaseCount = Count("PurchaseCount", LifeTimeGoldPurchaseCount);
        LifeTimeResets = Count("LifeTimeResets", LifeTimeResets);
        MaxUnlockedRoomsPrevious = Count("MaxUnlockedRoomsPrevious", MaxUnlockedRoomsPrevious);
        MaxSilverRoomsPrevious = Count("MaxSilverRoomsPrevious", MaxSilverRoomsPrevious);
        MaxGoldRoomsPrevious = Count("MaxGoldRoomsPrevious", MaxGoldRoomsPrevious);
        MaxPlatinumRoomsPrevious = Count("MaxPlatinumRoomsPrevious", MaxPlatinumRoomsPrevious);
        IncidentsFinished = Count("IncidentsFinished", IncidentsFinished);
        PestsSquished = Count("PestsSquished", PestsSquished);
        FTOLastShownOnSession = Count("FTOLastShownOnSession", FTOLastShownOnSession);
        EverGotMutantPerk = profile.GetBool("EverGotMutantPerk", EverGotMutantPerk);
        HasSeenStats = profile.GetBool("HasSeenStats", HasSeenStats);
        HasBought4xWheel = profile.GetBool("Bought4xWheel", HasBought4xWheel);
        HasFreeFairyGold = profile.GetBool("FreeFairyGold", HasFreeFairyGold);
        HasBoughtGold = profile.GetBool("HasBoughtGold", HasBoughtGold);
        ConnectedToFacebook = profile.GetBool("ConnectedToFacebook", ConnectedToFacebook);
        EvolutionManagerSeed = profile.GetInt("EvolutionManagerSeed", unchecked((int)RandomSource.Shared.State));
        ProfileGUID = profile.GetText("ProfileGUID", Guid.NewGuid().ToString());
        ReadDates(profile);

        double Amount(string key, double otherwise) => Math.Max(profile.GetDouble(key, otherwise), 0);
        int Count(string key, int otherwise) => Math.Max(profile.GetInt(key, otherwise), 0);
    }

    private void ReadDates(ValueMap profile)
    {
        DateTime now = Time.LocalNow;
        m_paidUntil = profile.GetDouble("TimeStampUtc") is > 0 and < LastUnixSecond and double seconds
            ? DateTime.UnixEpoch.AddSeconds(seconds)
            : ToUtc(Read("TimeStamp", now, 1));
        IVIDroneNextSeen = Read("IVIDroneNextSeen", now, 2);
        SpecialEnemyLastSeen = Read("SpecialEnemyLastSeen", now, 3);
        WelcomeBackVideoNextAvailable = Read("WelcomeBackVideoNextAvailable", now, 4);
        FTONextAvailable = Read("FTONextAvailable", now, 5);

        DateTime Read(string key, DateTime fallback, int context) =>
            profile.ContainsKey(key) ? ProfileDates.ToDateTimeSafe(profile.GetText(key), fallback, context) : fallback;
    }

    private void EndIntroduction(TutorialType type)
    {
        TutorialManager tutorials = TutorialManager.Instance;
        if (tutorials.CurrentTutorial?.Type == type && tutorials.IsComplete(type))
        {
            RefreshGameStateFromServerEvent?.Invoke();
            tutorials.StopTutorial(type);
        }
    }

    /// <summary>A date at either end of the calendar is none, and has no neighbour in another time zone.</summary>
    private static DateTime ToUtc(DateTime local) => local.Year is > 1970 and < 9999
        ? DateTime.SpecifyKind(local - Time.Clock.LocalTimeZone.GetUtcOffset(local), DateTimeKind.Utc)
        : Time.UtcNow;
}
