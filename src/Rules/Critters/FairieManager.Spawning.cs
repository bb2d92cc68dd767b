/*
 * Fills an environment with critters and brings each into play when its delay is over. For every
 * free place a wave tries the drone first, then a special visitor, then an ordinary or event
 * critter. SpawnPresent puts delayed ones into the pending list, which SpawnPending counts down,
 * and passes the others straight to InstantiatePresent, where both ways meet. Pending and living
 * critters together count towards the limit of an environment.
 */
namespace BrakmorTolvin.Rules;

/// <content>Who comes.</content>
public sealed partial class FairieManager
{
    /// <summary>Per cent by which an event's own critter gets likelier with every one that isn't it.</summary>
    private const float Pity = 10;

    /// <summary>
    /// Added to the event's own chance and cleared by a hit. With a chance of 20, eight misses
    /// raise the sum to 100, which no draw from 0 to 99 exceeds, so the ninth try is certain.
    /// </summary>
    private float m_eventPestPityChance;

    /// <summary>Sends a wave that fills the environment up, its critters spread over the time of the wave.</summary>
    public void SpawnFairiesInSector(int sector, float multiplier)
    {
        // At zero or below the loop doesn't run, and the Math.Max in the next line only prevents a
        // division by zero.
        int count = SpawnParams.MaxEnemiesPerSector - CountIn(sector);
        // Each critter gets a slot of this length. With spawn times from 2 to 12, a multiplier of
        // 2 and 5 places, a slot lasts 10 / 2 / 5 = 1 second, and the first critter comes between
        // 2.25 and 3 seconds.
        float step = (SpawnParams.MaxSpawnTime - SpawnParams.MinSpawnTime) / multiplier / Math.Max(count, 1);
        for (int index = 0; index < count; index++)
        {
            float from = SpawnParams.MinSpawnTime + index * step;
            if (ShouldSpawnDroneIVI())
            {
                // Without a delay the drone is among the presents at once, so IsGuestThere stops a
                // second one in the same wave. It uses up a place of this wave although it goes to
                // environment 0.
                SpawnPresent(0, IviTemplate, null, 0, false);
            }
            else if (ShouldSpawnSpecialEnemy())
            {
                SpawnSpecialEnemy();
            }
            else
            {
                (PresentTemplate? template, PestAttachData? attachment, bool isEvent) = GetBasicPresent();
                SpawnPresent(sector, template, attachment, RandomSource.Shared.Next(from + step / 4, from + step), isEvent);
            }
        }
    }

    /// <summary>Lets a present come after some seconds.</summary>
    /// <param name="template">Any ordinary critter when there is none.</param>
    public void SpawnPresent(int sector, PresentTemplate? template, PestAttachData? attachData, float spawnDelay, bool isEvent)
    {
        var present = new PendingPresent(sector, template, attachData, spawnDelay, isEvent);
        if (spawnDelay > 0)
        {
            m_pending.Add(present);
        }
        else
        {
            InstantiatePresent(present);
        }
    }

    /// <summary>An event's critter with its chance, which grows while none comes; no template otherwise.</summary>
    public (PresentTemplate? Template, PestAttachData? AttachData, bool IsEvent) GetBasicPresent()
    {
        if (EventModeManager.Instance.ActiveEvent is not { } active || !TutorialManager.Instance.IsUnlocked(Unlockable.PresentsWithGold))
        {
            return default;
        }

        if (active.PestSpawnChance + m_eventPestPityChance < RandomSource.Shared.Next(100))
        {
            m_eventPestPityChance += Pity;
            return default;
        }

        m_eventPestPityChance = 0;
        // An attachment needs the carrier critter to wear it. Otherwise the event's own critter
        // comes, or an ordinary one if it has none.
        PestData? pest = active.PestAttachData is { Attachment: not null }
            ? PestDatabase[PestDatabase.Carrier]
            : active.PestData ?? PestDatabase.GetRandomFromDefaultSet();
        return (Pick(pest), active.PestAttachData, true);
    }

    /// <summary>
    /// The order matters: IsVideoReady may start loading a video, so it is asked only after the
    /// cheaper conditions hold.
    /// </summary>
    public bool ShouldSpawnDroneIVI()
    {
        TolvinGameController controller = TolvinGameController.Instance;
        return controller.IVIDroneNextSeen <= Time.UtcNow
            && !IncidentsManager.Instance.IncidentsActive
            && controller.LifeTimeResets >= 1
            && CurrencyGeneratorManager.Instance.NumGeneratorsUnlocked >= DroneIVIParams.IVIMinGeneratorsToUnlock
            && TutorialManager.Instance.IsComplete(TutorialType.GoToSpace)
            && AdBoostManager.Instance.ExtraMultiplier <= 1
            && IsVideoReady()
            && !IsGuestThere();
    }

    public bool ShouldSpawnSpecialEnemy()
    {
        SpecialEnemyConfig config = SpecialEnemyParams;
        if (IncidentsManager.Instance.IncidentsActive || config.Templates.Count == 0)
        {
            return false;
        }

        // The exclusive mode ignores the waiting time and other guests, and only keeps to one
        // visitor at a time. Otherwise the wait, in minutes, runs from the arrival of the last
        // visitor.
        return config.OnlySpawnSpecialEnemy
            ? !config.IsSpecialEnemyOnScreen
            : !IsGuestThere() && (Time.UtcNow - TolvinGameController.Instance.SpecialEnemyLastSeen).TotalMinutes >= config.SpecialEnemySpawnFrequency;
    }

    private static bool IsVideoReady()
    {
        AdvertisingManager adverts = AdvertisingManager.Instance;
        if (!adverts.VideoAvailable)
        {
            adverts.CacheVideo().Forget();
        }

        // Asked again, since loading may have finished at once; if not, a later wave can find the
        // video.
        return adverts.VideoAvailable;
    }

    private static PresentTemplate? Pick(PestData? pest) =>
        pest is { Variations: { Count: > 0 } looks } ? looks[RandomSource.Shared.Next(looks.Count)] : null;

    private bool IsGuestThere() => m_presents.Exists(static present => present is IVIPresent or SpecialEnemy);

    private int CountIn(int sector) =>
        m_presents.CountIf(present => present.SectorIndex == sector) + m_pending.CountIf(present => present.Sector == sector);

    private void SpawnSpecialEnemy()
    {
        TolvinGameController.Instance.SpecialEnemyLastSeen = Time.UtcNow;
        IReadOnlyList<CurrencyGeneratorList> owned = CurrencyGeneratorManager.Instance.GetPurchaseGeneratorLists();
        SpecialEnemyConfig config = SpecialEnemyParams;
        // Needs at least one entry in the list of owned environments, and one template, which
        // ShouldSpawnSpecialEnemy has checked.
        config.SpecialEnemySector = owned[RandomSource.Shared.Next(owned.Count)].Index;
        config.IsSpecialEnemyOnScreen = true;
        SpawnPresent(config.SpecialEnemySector, config.Templates[RandomSource.Shared.Next(config.Templates.Count)], null, 0, false);
    }

    private void SpawnPending()
    {
        // Runs backwards so that RemoveAt doesn't shift entries still to be visited.
        for (int index = m_pending.Count - 1; index >= 0; index--)
        {
            PendingPresent present = m_pending[index];
            present = present with { Delay = present.Delay - Time.Delta };
            if (present.Delay > 0)
            {
                // The entry is a struct, so the shortened delay has to be written back.
                m_pending[index] = present;
                continue;
            }

            // Removed before it is created, so that CountIn doesn't count it twice while
            // PresentSpawned is raised.
            m_pending.RemoveAt(index);
            InstantiatePresent(present);
        }
    }

    private void InstantiatePresent(PendingPresent pending)
    {
        // Also catches an event critter for which Pick found no looks: an ordinary one comes
        // instead, still marked as the event's. If that has no looks either, nobody comes.
        if ((pending.Template ?? Pick(PestDatabase.GetRandomFromDefaultSet())) is not { } template)
        {
            return;
        }

        FairiePresent present = template switch
        {
            { Visitor: { } visitor } => new SpecialEnemy(visitor),
            _ when template == IviTemplate => new IVIPresent(template.Name),
            _ => new FairiePresent(template.Name) { Visual = pending.AttachData?.Attachment ?? template.PickVisual(pending.Sector) },
        };
        m_presents.Add(present);
        present.Initialise(this, pending.Sector, SpawnParams.AliveTime, pending.IsEvent);
        PresentSpawned?.Invoke(present);
    }

    private readonly record struct PendingPresent(int Sector, PresentTemplate? Template, PestAttachData? AttachData, float Delay,
        bool IsEvent);
}
