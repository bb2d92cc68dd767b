using static BrakmorTolvin.Rules.TolvinConstants;

namespace BrakmorTolvin.Rules;

/// <summary>
/// Sends critters through the owned environments in waves, now and then a special visitor or the video drone among them, and pays for
/// those that the player taps. All of them walk on while another environment is shown.
/// </summary>
public sealed partial class FairieManager : SingletonInstance<FairieManager>
{
    private const float Stopped = -1;

    private readonly float[] m_spawnTimers = [.. Enumerable.Repeat(Stopped, NumEnvironments)];
    private readonly List<FairiePresent> m_presents = [];
    private readonly List<PendingPresent> m_pending = [];
    private bool m_isFairieSpawningEnabled;

    /// <summary>Somebody has come and begins to walk.</summary>
    public event Action<FairiePresent>? PresentSpawned;

    /// <summary>The drone's video has ended.</summary>
    public event Action? IviDroneDestroyed;

    public SpawnConfig SpawnParams { get; } = new();

    public SpecialEnemyConfig SpecialEnemyParams { get; } = new();

    public DroneConfig DroneIVIParams { get; } = new();

    public PestDatabase PestDatabase { get; set; } = PestDatabase.Packed;

    /// <summary>The video drone.</summary>
    public PresentTemplate IviTemplate { get; } = new("char_present_drone");

    /// <summary>Everyone that can still be tapped, in the order in which they came.</summary>
    public IReadOnlyList<FairiePresent> Presents => m_presents;

    /// <summary>
    /// Switched off, all critters go at once, also those on their way. The manager switches it on with the first room of a run.
    /// </summary>
    public void EnableFairieSpawning(bool enable)
    {
        if (!enable)
        {
            Array.Fill(m_spawnTimers, Stopped);
            m_pending.Clear();
            while (m_presents.Count > 0)
            {
                m_presents[^1].KillNoAnimation();
            }

            SpecialEnemyParams.IsSpecialEnemyOnScreen = false;
        }
        else if (!m_isFairieSpawningEnabled)
        {
            Array.Fill(m_spawnTimers, SpawnParams.InitialWaitTime);
        }

        m_isFairieSpawningEnabled = enable;
    }

    /// <summary>The one that has been there longest and can be caught by anybody.</summary>
    public FairiePresent? GetEarliestSpawnedFairy(int sector)
    {
        foreach (FairiePresent present in m_presents)
        {
            if (present.SectorIndex == sector && present.IsAlive && present is not (IVIPresent or SpecialEnemy))
            {
                return present;
            }
        }

        return null;
    }

    /// <summary>The present can't be tapped any more.</summary>
    public void RemovePresent(FairiePresent present)
    {
        if (m_presents.Remove(present) && present is SpecialEnemy)
        {
            SpecialEnemyParams.IsSpecialEnemyOnScreen = false;
        }
    }

    /// <summary>Says who may come as special visitor; an empty list for nobody.</summary>
    public void SetSpecialPresent(IReadOnlyList<PresentTemplate> templates)
    {
        Log.Verbose(GameLog.WORLD, "Special visitors: {0}, before {1}", templates.Count, SpecialEnemyParams.Templates.Count);
        SpecialEnemyParams.Templates = templates;
    }

    public bool DebugToggleAlwaysSpawnSpecialEnemy() =>
        SpecialEnemyParams.OnlySpawnSpecialEnemy = !SpecialEnemyParams.OnlySpawnSpecialEnemy;

    internal void RaiseIviDroneDestroyed() => IviDroneDestroyed?.Invoke();

    protected override void OnCreated()
    {
        base.OnCreated();
        ResetPrizes();
        TolvinGameController controller = TolvinGameController.Instance;
        controller.GameData.Register("Fairie", LoadFromParse);
        controller.GameDataReset += () => EnableFairieSpawning(false);
    }

    protected override void OnFrame()
    {
        CurrencyGeneratorManager rooms = CurrencyGeneratorManager.Instance;
        if (!TutorialManager.Instance.IsUnlocked(Unlockable.PresentsWithCoins))
        {
            return;
        }

        if (!m_isFairieSpawningEnabled)
        {
            if (rooms.NumGeneratorsUnlocked > 0)
            {
                EnableFairieSpawning(true);
            }

            return;
        }

        for (int sector = 0; sector < NumEnvironments; sector++)
        {
            UpdateSector(sector, rooms);
        }

        SpawnPending();
        for (int index = 0; index < m_presents.Count;)
        {
            FairiePresent present = m_presents[index];
            present.UpdatePresent();

            // One whose time is over has left the list.
            index += index < m_presents.Count && m_presents[index] == present ? 1 : 0;
        }
    }

    private void UpdateSector(int sector, CurrencyGeneratorManager rooms)
    {
        if (m_spawnTimers[sector] < 0)
        {
            return;
        }

        m_spawnTimers[sector] -= Time.Delta;
        if (m_spawnTimers[sector] >= 0)
        {
            return;
        }

        int roomsBought = rooms.GetNumGeneratorsUnlocked(sector);
        float multiplier = SpawnParams.GetSpawnTimeMultiplier(roomsBought);
        m_spawnTimers[sector] = SpawnParams.RepeatWaitTime / multiplier;
        if (roomsBought > 0)
        {
            SpawnFairiesInSector(sector, multiplier);
        }
    }
}
