namespace BrakmorTolvin.Rules;

/// <content>Brings the saved profile back, or begins a new one.</content>
public sealed partial class TolvinGameController
{
    private const double MostSecondsForCloud = 15;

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

        if (Load(profile))
        {
            SavedProfiles.MarkSound();
        }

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
        m_savedValues.Load(profile);
        m_lineage.Load(profile);
        ProfileGUID = profile.GetText("ProfileGUID", Guid.NewGuid().ToString());
        bool isSound = Profile.LoadFrom(profile, SavedProfiles.ReadLastSound());
        CurrencyGeneratorManager.Instance.FinishRestoring();
        LifeTimeUpgrades = Math.Max(LifeTimeUpgrades, CurrencyGeneratorManager.Instance.GetTotalGeneratorsCount());
        UpdateMaximumRoomRarity();
        LifeTimeResetsChanged?.Invoke();
        ProfileLoaded?.Invoke();
        return isSound;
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
}
