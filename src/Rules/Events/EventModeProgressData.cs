namespace BrakmorTolvin.Rules;

/// <summary>How far the player has come with the running event, or came with the last one.</summary>
public sealed class EventModeProgressData
{
    /// <summary>More than a clock that shows one wrong year after the other is likely to bring back.</summary>
    private const int MostOthers = 24;

    private readonly List<ValueMap> m_others = [];
    private int m_rewardsCollectedBitfield;

    public string EventId { get; private set; } = "";

    /// <summary>Names the message that started the event. The same event in another year has another one.</summary>
    public string EventGuid { get; private set; } = "";

    /// <summary>The event's end in seconds since 1970, in universal time.</summary>
    public long ExpiryTime { get; set; }

    /// <summary>How often the player has looked at the event.</summary>
    public int ViewCount { get; set; }

    /// <summary>The event's currency, which the controller pays.</summary>
    public int CurrencyCount
    {
        get => TolvinGameController.Instance.EventCurrency;
        private set => TolvinGameController.Instance.EventCurrency = value;
    }

    public bool IsCollected(int reward) => (m_rewardsCollectedBitfield & (1 << reward)) != 0;

    public void MarkCollected(int reward) => m_rewardsCollectedBitfield |= 1 << reward;

    /// <summary>Begins an event, or goes on with one that another had interrupted: the date was wrong for a while.</summary>
    public void Begin(string eventId, string guid)
    {
        if (EventGuid.Length > 0)
        {
            ValueMap interrupted = [];
            SaveCurrentTo(interrupted);
            m_others.Add(interrupted);
        }

        ValueMap known = m_others.Find(other => other.GetText("eventmode_msg_guid") == guid) ?? [];
        m_others.Remove(known);
        m_others.RemoveRange(0, Math.Max(m_others.Count - MostOthers, 0));
        LoadCurrent(known);
        (EventId, EventGuid) = (eventId, guid);
    }

    public void SaveTo(ValueMap profile)
    {
        SaveCurrentTo(profile);
        profile["eventmode_others"] = m_others.ToList<object?>();
    }

    public void Load(ValueMap profile)
    {
        m_others.Clear();
        m_others.AddRange(profile.GetList("eventmode_others").OfType<ValueMap>());
        LoadCurrent(profile);
    }

    private void SaveCurrentTo(ValueMap profile)
    {
        profile["eventmode_event_id"] = EventId;
        profile["eventmode_msg_guid"] = EventGuid;
        profile["eventmode_msg_expire"] = ExpiryTime;
        profile["eventmode_views"] = ViewCount;
        profile["eventmode_currency"] = CurrencyCount;
        profile["eventmode_rewards"] = m_rewardsCollectedBitfield;
    }

    private void LoadCurrent(ValueMap profile)
    {
        EventId = profile.GetText("eventmode_event_id");
        EventGuid = profile.GetText("eventmode_msg_guid");
        ExpiryTime = (long)profile.GetDouble("eventmode_msg_expire");
        ViewCount = profile.GetInt("eventmode_views");
        CurrencyCount = Math.Max(profile.GetInt("eventmode_currency"), 0);

        // The 32nd reward makes the number negative.
        m_rewardsCollectedBitfield = (int)profile.GetDouble("eventmode_rewards");
    }
}
