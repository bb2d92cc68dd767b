namespace BrakmorTolvin.Rules;

/// <summary>
/// Keeps three missions before the player, pays for those that are collected, and lets others take their place. It never saves by
/// itself: a reward is saved together with the slot that it came from.
/// </summary>
public sealed partial class MissionManager : SingletonInstance<MissionManager>
{
    public const int MAX_MISSIONS = 3;

    internal const int LongestWaitHours = 6;

    private readonly MissionSlot[] m_slots = [.. Enumerable.Range(0, MAX_MISSIONS).Select(static _ => new MissionSlot())];
    private readonly List<MissionType> m_candidates = [];

    /// <summary>A mission has come, is complete or was paid, or <see cref="DoCTA"/> has changed.</summary>
    public event Action? MissionsChanged;

    /// <summary>The player has the gold of a mission; gives how much.</summary>
    public event Action<double>? MissionPaid;

    /// <summary>Missions paid so far. The more there are, the longer the next one takes to come.</summary>
    public int MissionsCompleted { get; private set; }

    /// <summary>There is something that the player hasn't seen on the screen of the missions.</summary>
    public bool DoCTA
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                MissionsChanged?.Invoke();
            }
        }
    }

    /// <summary>A saved profile has been read.</summary>
    public bool IsInitialised { get; private set; }

    /// <summary>The class names of the <see cref="OneTimeMissionType{T}"/> whose mission the player has been given.</summary>
    public List<string> CompletedOneTimeMissions { get; } = [];

    /// <summary>Missions whose reward waits for the player.</summary>
    public int NumReady
    {
        get
        {
            int ready = 0;
            foreach (MissionSlot slot in m_slots)
            {
                ready += slot.Mission is { Complete: true, Collected: false } ? 1 : 0;
            }

            return ready;
        }
    }

    public MissionSlot? GetMissionSlot(int slot) => slot is >= 0 and < MAX_MISSIONS ? m_slots[slot] : null;

    public int GetNumMissionSlots() => m_slots.Length;

    /// <summary>When the slot of a mission that is paid now gets the next one.</summary>
    public DateTime GetNewTimeToNext() => Time.UtcNow.AddHours(MissionsCompleted switch
    {
        < 11 => 1,
        < 31 => 3,
        _ => LongestWaitHours,
    });

    /// <summary>When all slots have a mission again; false when none has to wait for one.</summary>
    public bool GetLastNewMissionTime(out DateTime time)
    {
        DateTime now = time = Time.UtcNow;
        foreach (MissionSlot slot in m_slots)
        {
            time = slot.Mission is null && slot.NextAvailable > time ? slot.NextAvailable : time;
        }

        return time > now;
    }

    /// <summary>For developers: no slot has to wait.</summary>
    public void ResetTimersDebug() => Array.ForEach(m_slots, static slot => slot.NextAvailable = Time.UtcNow);

    internal void OnMissionCompleted()
    {
        DoCTA = true;
        MissionsChanged?.Invoke();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        TolvinGameController controller = TolvinGameController.Instance;
        controller.Profile.Register("MissionManager", ToDictionary, FromDictionary);
        controller.HardReset += ForgetMutants;
    }

    protected override void OnFrame()
    {
        if ((!TolvinGameController.Instance.GoodToGo && !IsInitialised) || !TutorialManager.Instance.IsComplete(TutorialType.Missions))
        {
            return;
        }

        bool isPaid = false;
        bool isNew = false;
        foreach (MissionSlot slot in m_slots)
        {
            isPaid |= CheckForCompletion(slot);
        }

        foreach (MissionSlot slot in m_slots)
        {
            isNew |= TryMakeNewMissionForSlot(slot);
        }

        if (isNew)
        {
            DoCTA = true;
        }

        if (isNew || isPaid)
        {
            MissionsChanged?.Invoke();
        }
    }

    /// <summary>Who starts over without a mutant would need months for as many as before.</summary>
    private void ForgetMutants()
    {
        foreach (MissionSlot slot in m_slots)
        {
            if (slot.Mission is { Complete: false, Category: MissionCategory.MUTANTS } mission)
            {
                mission.Discard();
                slot.Mission = null;
            }
        }

        MissionsChanged?.Invoke();
    }

    private bool CheckForCompletion(MissionSlot slot)
    {
        if (slot.Mission is not { Complete: true, Collected: true } mission)
        {
            return false;
        }

        Log.Verbose(GameLog.ECONOMY, "Completed mission awarding{0} gold", mission.GoldReward);

        // First of all, so that it can't pay again, whatever those do who hear of the gold.
        slot.Mission = null;
        MissionsCompleted++;
        slot.NextAvailable = GetNewTimeToNext();
        TolvinGameController.Instance.AddGold(mission.GoldReward);
        MissionPaid?.Invoke(mission.GoldReward);
        return true;
    }
}
