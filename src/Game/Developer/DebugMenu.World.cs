#if DEBUG
namespace BrakmorTolvin.Game;

/// <content>Commands that make things happen in the world.</content>
public sealed partial class DebugMenu
{
    private const double SecondsUntilIncident = 5;

    private static FairieManager Presents => FairieManager.Instance;

    private static int ShownSector => Sector.Exists ? Sector.Instance.SectorIndex : 0;

    public static void AddTime(double seconds) => CurrencyGeneratorManager.Instance.AddTime(seconds);

    public static void PurchaseAll()
    {
        foreach (CurrencyGeneratorList environment in CurrencyGeneratorManager.Instance.GeneratorLists)
        {
            environment.DebugUnlock();
        }
    }

    /// <summary>Ends the running tutorial, or starts the next one that hasn't been seen.</summary>
    public static void AdvanceNUF()
    {
        TutorialManager tutorials = TutorialManager.Instance;
        if (tutorials.CurrentTutorial is { } current)
        {
            tutorials.StopTutorial(current.Type);
            return;
        }

        foreach (TutorialType type in Enum.GetValues<TutorialType>())
        {
            tutorials.StartTutorial(type);
        }
    }

    /// <summary>Opens all parts of the game at once.</summary>
    public static void UnlockAll()
    {
        TutorialManager.Instance.DebugUnlockAll();
        TolvinUIController.Instance.RefreshButtons();
    }

    /// <summary>The player has been through all tutorials.</summary>
    public static void SkipNUF()
    {
        TutorialManager.Instance.SkipTutorial();
        TolvinUIController.Instance.RefreshButtons();
    }

    public static void ReduceMultiplierTime(int minutes) => AdBoostManager.Instance.DebugShorten(minutes * 60);

    public static void ResetMultiplier() => AdBoostManager.Instance.ProgressComplete();

    public static void SpawnCritter()
    {
        (PresentTemplate? template, PestAttachData? attachData, bool isEvent) = Presents.GetBasicPresent();
        Presents.SpawnPresent(ShownSector, template, attachData, 0, isEvent);
    }

    public static void SpawnIVIDrone() => Presents.SpawnPresent(0, Presents.IviTemplate, null, 0, false);

    public static void SpawnSpecialCritter()
    {
        IReadOnlyList<PresentTemplate> visitors = Presents.SpecialEnemyParams.Templates;
        if (visitors.Count > 0)
        {
            PresentPlaces.ShowSpecialVisitorIn(ShownSector);
            Presents.SpawnPresent(ShownSector, visitors[RandomSource.Shared.Next(visitors.Count)], null, 0, false);
        }
    }

    public static void ResetIVIDrone() => Controller.IVIDroneNextSeen = Time.UtcNow;

    public static void SetSpecialEnemyToSpawn() => Presents.DebugToggleAlwaysSpawnSpecialEnemy();

    public static void SpawnIncidentNow() => IncidentsManager.Instance.InstantiateIncidents(1);

    public static async Task SpawnIncidentWithDelay()
    {
        await Wait.Seconds(SecondsUntilIncident);
        SpawnIncidentNow();
    }

    /// <summary>One short of an achievement.</summary>
    public static void SetPestsSquished(int pests) => Controller.PestsSquished = pests;

    public static void SetIncidentsFinished(int incidents) => Controller.IncidentsFinished = incidents;
}
#endif
