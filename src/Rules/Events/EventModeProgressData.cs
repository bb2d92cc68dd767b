namespace BrakmorTolvin.Rules;

/// <summary>How far the player has come with the running event, or came with the last one.</summary>
public sealed class EventModeProgressData
{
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

    public void Begin(string eventId, string guid)
    {
        (EventId, EventGuid) = (eventId, guid);
        (ViewCount, CurrencyCount, m_rewardsCollectedBitfield) = (0, 0, 0);
    }

    public void SaveTo(ValueMap profile)
    {
        profile["eventmode_event_id"] = EventId;
        profile["eventmode_msg_guid"] = EventGuid;
        profile["eventmode_msg_expire"] = ExpiryTime;
        profile["eventmode_views"] = ViewCount;
        profile["eventmode_currency"] = CurrencyCount;
        profile["eventmode_rewards"] = m_rewardsCollectedBitfield;
    }

    public void Load(ValueMap profile)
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
