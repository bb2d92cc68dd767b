using BrakmorTolvin.Talvex;

namespace BrakmorTolvin.Rules;

/// <summary>
/// Runs the timed events. Messages say which one runs and until when; the player's progress and rewards are part of the profile.
/// </summary>
public sealed class EventModeManager : SingletonInstance<EventModeManager>
{
    private EventData? m_activeEvent;
    private EventData? m_announcedEvent;
    private Action? m_start;

    /// <summary>Another event is running, or none.</summary>
    public event Action<EventData?>? EventChanged;

    /// <summary>An event is over, and the player has been given what they had earned and not collected.</summary>
    public event Action<EventData, IReadOnlyList<EventData.RewardConfig>>? LeftoversGiven;

    public enum RewardState
    {
        NotReady = 0,
        PendingCollection = 1,
        Collected = 2,
    }

    public EventDatabase EventDatabase { get; } = PackedEvents.Create();

    public EventModePerkManager PerksManager => field ??= new(EventDatabase);

    public EventModeProgressData ActiveEventProgressData { get; } = new();

    /// <summary>While the player looks at an event it neither ends nor gives way to another.</summary>
    public bool IsScreenOpen { get; set; }

    /// <summary>Newcomers first learn the game itself, and events stay on the worlds.</summary>
    public bool IsUnlocked => TutorialManager.Instance.IsComplete(TutorialType.GoToSpace)
        && TolvinGameController.Instance.MainState == GameMainState.Earth;

    public long SecondsUntilExpiration => Math.Max(ActiveEventProgressData.ExpiryTime - Time.UtcDate.ToEpochTimestamp(), 0);

    /// <summary>The running event.</summary>
    public EventData? ActiveEvent => m_activeEvent is not null && SecondsUntilExpiration > 0 ? ActiveEventIgnoreExpiration : null;

    /// <summary>Also an event whose time is up while the player looks at it.</summary>
    public EventData? ActiveEventIgnoreExpiration => m_activeEvent is not null && IsUnlocked ? m_activeEvent : null;

    /// <summary>Every reward of the event was collected.</summary>
    public bool IsCompleted => CountOf(RewardState.Collected) == (m_activeEvent?.Rewards.Count ?? 0);

    /// <summary>What pays the event's currency. Once every reward is collected that buys nothing, and incidents pay as usual.</summary>
    public IncidentData? PayingIncident => IsCompleted ? null : ActiveEvent?.IncidentData;

    /// <summary>How many rewards the player can collect.</summary>
    public int PendingRewards => CountOf(RewardState.PendingCollection);

    /// <summary>Acts on the oldest message that names an event and isn't over. Without any, the running event ends.</summary>
    public void HandleEventMessages(IReadOnlyList<Message> messages)
    {
        foreach (Message message in messages.OrderBy(static message => message.StartingTime))
        {
            string id = message.Data?.GetValueOrDefault("EventId") as string ?? "";
            if (message.IsExpired() || id.Length == 0)
            {
                continue;
            }

            if (EventDatabase.TryGetValue(id, out EventData? eventData))
            {
                StartEvent(eventData, message.GUID, message.ExpiryTime);
                return;
            }

            Log.Error(GameLog.GAME_DATA, "[EventMode] EventID from message was invalid: {0}", id);
        }

        m_start = null;
        ActiveEventProgressData.ExpiryTime = 0;
        if (!IsScreenOpen)
        {
            GiveLeftovers();
        }
    }

    /// <summary>Starts an event, or goes on with it, as soon as nobody looks at another one.</summary>
    /// <param name="guid">Progress belongs to this name; with another one the event begins anew.</param>
    /// <param name="expiry">Seconds since 1970.</param>
    public void StartEvent(EventData eventData, string guid, long expiry)
    {
        m_start = () => Start(eventData, guid, expiry);
        StartWaiting();
    }

    public RewardState GetRewardState(int index) => GetRewardState(m_activeEvent, index);

    /// <summary>Gives the player a reward that they have earned, once.</summary>
    public void CollectedReward(int index)
    {
        if (m_activeEvent is { } active && GetRewardState(index) == RewardState.PendingCollection && TolvinGameController.Instance.CanSave)
        {
            Give(active, index);
        }
    }

    /// <summary>The player looks at the event. The first time is saved at once: nobody is introduced to it twice.</summary>
    public void NoteView()
    {
        if (ActiveEventProgressData.ViewCount++ == 0)
        {
            TolvinGameController.Instance.SaveData(true);
        }
    }

    /// <summary>Takes a JSON list of what a download changes about events. A bad entry changes nothing.</summary>
    public void ApplyRemoteData(string? text)
    {
        if (string.IsNullOrEmpty(text))
        {
            return;
        }

        try
        {
            foreach (ValueMap remote in (JSON.Deserialise(text) as List<object?> ?? []).OfType<ValueMap>())
            {
                EventDatabase[remote.GetText("ID")]?.SetRemoteData(remote);
            }
        }
        catch (Exception exception)
        {
            Log.Error(GameLog.GAME_DATA, "The events from elsewhere can't be used: {0}", exception.Message);
        }

        PerksManager.RefreshTokenPerks();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        TolvinGameController.Instance.Profile.Register("EventModeData", ToDictionary, FromDictionary, () => FromDictionary([]));
    }

    protected override void OnFrame()
    {
        StartWaiting();
        if (m_activeEvent is not null && !IsScreenOpen && SecondsUntilExpiration == 0)
        {
            m_activeEvent = null;
            Announce();
            GiveLeftovers();
        }
    }

    private void StartWaiting()
    {
        if (m_start is { } start && !IsScreenOpen && TolvinGameController.Instance.CanSave)
        {
            m_start = null;
            start();
        }
    }

    private void Start(EventData eventData, string guid, long expiry)
    {
        EventModeProgressData progress = ActiveEventProgressData;
        bool isNew = progress.EventGuid != guid;
        if (isNew)
        {
            GiveLeftovers();
            progress.Begin(eventData.ID, guid);
        }

        progress.ExpiryTime = expiry;
        m_activeEvent = eventData;
        Announce();
        if (isNew)
        {
            TolvinGameController.Instance.SaveData(true);
        }
    }

    private RewardState GetRewardState(EventData? eventData, int index) =>
        ActiveEventProgressData.IsCollected(index) ? RewardState.Collected
        : ActiveEventProgressData.CurrencyCount >= eventData?.Rewards[index].CurrencyRequired ? RewardState.PendingCollection
        : RewardState.NotReady;

    private void Give(EventData eventData, int index)
    {
        EventData.RewardConfig reward = eventData.Rewards[index];
        TolvinGameController.Instance.ChangeAtOnce(() =>
        {
            ActiveEventProgressData.MarkCollected(index);
            switch (reward.RewardData?.RewardType)
            {
                case RewardData.Reward.Token:
                    PerksManager.AddToken(eventData.ID);
                    break;
                case RewardData.Reward.Oddballs:
                    RavozorManager.Instance.AddFreeSpins(reward.Quantity);
                    break;
                case RewardData.Reward.Gold:
                    TolvinGameController.Instance.AddGold(reward.Quantity);
                    break;
            }
        });
    }

    /// <summary>Nobody loses what they have earned by being away when an event ends.</summary>
    private void GiveLeftovers()
    {
        if (!TolvinGameController.Instance.CanSave || !EventDatabase.TryGetValue(ActiveEventProgressData.EventId, out EventData? over))
        {
            return;
        }

        int[] earned = [.. Enumerable.Range(0, over.Rewards.Count).Where(index =>
            GetRewardState(over, index) == RewardState.PendingCollection)];
        foreach (int index in earned)
        {
            Give(over, index);
        }

        if (earned.Length > 0)
        {
            LeftoversGiven?.Invoke(over, [.. earned.Select(index => over.Rewards[index])]);
        }
    }

    private void Announce()
    {
        if (m_announcedEvent != m_activeEvent)
        {
            m_announcedEvent = m_activeEvent;
            EventChanged?.Invoke(m_activeEvent);
        }
    }

    private int CountOf(RewardState state)
    {
        int count = 0;
        for (int index = 0; index < m_activeEvent?.Rewards.Count; index++)
        {
            count += GetRewardState(index) == state ? 1 : 0;
        }

        return count;
    }

    private ValueMap ToDictionary()
    {
        ValueMap saved = [];
        PerksManager.SaveTo(saved);
        ActiveEventProgressData.SaveTo(saved);
        return saved;
    }

    private void FromDictionary(ValueMap saved)
    {
        PerksManager.Load(saved);
        ActiveEventProgressData.Load(saved);
        m_activeEvent = SecondsUntilExpiration > 1 && EventDatabase.TryGetValue(ActiveEventProgressData.EventId, out EventData? running)
            ? running
            : null;
    }
}
