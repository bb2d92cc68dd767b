namespace BrakmorTolvin.Rules;

/// <summary>
/// The five tanks of the space base, which the player's friends fill with gold, one piece a day each. They stay empty until the player can
/// log in with friends.
/// </summary>
public sealed class FriendCapsuleManager : SingletonInstance<FriendCapsuleManager>
{
    public const int MaxNumFriends = 5;
    public const int FriendGoldGrantAmount = 1;

    private const double SecondsBetweenChecks = 1;
    private const int DateContext = 9;

    private readonly FriendCapsule[] m_friendCapsules = [.. Enumerable.Range(0, MaxNumFriends).Select(static _ => new FriendCapsule())];
    private readonly TimeSpan[] m_rechargeTimes = new TimeSpan[MaxNumFriends];
    private double m_nextCheck;

    public event Action<int, CapsuleStatus>? OnCapsuleStatusChanged;

    /// <summary>Gives a tank's number and how full it is.</summary>
    public event Action<int, float>? OnGoopFillerStatusChanged;

    /// <summary>Another friend has moved into a tank, or the last one has left it.</summary>
    public event Action<int, long>? OnCapsuleFriendChanged;

    /// <summary>The player has taken the gold of a full tank.</summary>
    public event Action<int>? OnGoldCollected;

    /// <summary>The player has touched a tank that isn't full yet, and wants to see whose it is.</summary>
    public event Action<int>? OnFriendRequested;

    private static RavozorSocialManager Friends => RavozorSocialManager.Instance;

    private static bool IsOffline => NetworkState.CurrentState == NetworkState.Status.Offline;

    public FriendCapsule? GetFriendCapsule(int index) => m_friendCapsules.ElementAtOrDefault(index);

    public void Setup(GameTable rows)
    {
        foreach (ValueMap row in rows)
        {
            if (row.GetInt("Index", -1) is >= 0 and < MaxNumFriends and var index)
            {
                m_rechargeTimes[index] = new TimeSpan(row.GetInt("Hours"), row.GetInt("Minutes"), 0);
            }
        }
    }

    /// <summary>The next time at which a tank is full.</summary>
    public DateTime GetNextRecharge(int index, DateTime now)
    {
        DateTime local = ProfileDates.ToLocal(now);
        DateTime today = local.Date + m_rechargeTimes[index];
        return ProfileDates.ToUtc(DateTime.SpecifyKind(today > local ? today : today.AddDays(1), DateTimeKind.Unspecified));
    }

    /// <summary>Gives the tanks to the player's present friends. Who has one keeps it.</summary>
    public void InitialiseFriendCapsules()
    {
        List<long> waiting = [.. Friends.ValidFriendTalvexID];
        for (int index = 0; index < MaxNumFriends; index++)
        {
            if (m_friendCapsules[index].IsTaken && !waiting.Remove(m_friendCapsules[index].TalvexID))
            {
                Assign(index, FriendCapsule.Nobody);
            }
        }

        foreach (long friend in waiting)
        {
            if (Array.FindIndex(m_friendCapsules, static tank => !tank.IsTaken) is >= 0 and var free)
            {
                Assign(free, friend);
            }
        }

        DetermineCapsuleStatus();
    }

    /// <summary>Tells what has changed since the last look.</summary>
    public void DetermineCapsuleStatus()
    {
        if (!Friends.FacebookLoggedIn)
        {
            return;
        }

        for (int index = 0; index < MaxNumFriends; index++)
        {
            FriendCapsule tank = m_friendCapsules[index];
            double hours = (tank.NextRecharge - Time.UtcNow).TotalHours;
            CapsuleStatus state = IsOffline || !tank.IsTaken ? CapsuleStatus.Empty : hours > 0 ? CapsuleStatus.Filling : CapsuleStatus.Full;
            if (state != CapsuleStatus.Empty)
            {
                tank.PercentageFilled = (float)Math.Clamp((24 - hours) / 24, 0, 1);
                OnGoopFillerStatusChanged?.Invoke(index, tank.PercentageFilled);
            }

            if (tank.State != state)
            {
                tank.State = state;
                OnCapsuleStatusChanged?.Invoke(index, state);
            }
        }
    }

    /// <summary>Pays a full tank, which another friend may take over; of any other it shows the friend.</summary>
    public void OnTankClicked(int index)
    {
        if (GetFriendCapsule(index) is not { IsTaken: true } tank || IsOffline)
        {
            return;
        }

        if (tank.NextRecharge > Time.UtcNow)
        {
            OnFriendRequested?.Invoke(index);
            return;
        }

        // Before anybody can save: no saved tank is full and paid.
        Assign(index, PickNextFriend() ?? tank.TalvexID);
        TolvinGameController.Instance.AddGold(FriendGoldGrantAmount);
        OnGoldCollected?.Invoke(index);
        DetermineCapsuleStatus();
        TolvinGameController.Instance.SaveAction();
    }

    /// <summary>For developers: every friend's tank is as full as it would be so many hours before its time.</summary>
    public void DebugSetAllTanks(double hoursLeft)
    {
        foreach (FriendCapsule tank in m_friendCapsules)
        {
            tank.NextRecharge = Time.UtcNow.AddHours(hoursLeft);
        }

        DetermineCapsuleStatus();
    }

    public ValueMap ToDictionary() => m_friendCapsules.Index().ToDictionary(
        static tank => $"FriendCapsule{tank.Index}",
        static object? (tank) => new ValueMap
        {
            ["TalvexID"] = tank.Item.TalvexID,
            ["NextRecharge"] = ProfileDates.ToText(ProfileDates.ToLocal(tank.Item.NextRecharge)),
        });

    public void FromDictionary(ValueMap section)
    {
        for (int index = 0; index < MaxNumFriends; index++)
        {
            if (section.GetMap($"FriendCapsule{index}") is { } saved)
            {
                m_friendCapsules[index].TalvexID = saved.GetValueOrDefault("TalvexID") is long id ? id : FriendCapsule.Nobody;
                m_friendCapsules[index].NextRecharge =
                    ProfileDates.ToUtc(ProfileDates.ToDateTimeSafe(saved.GetText("NextRecharge"), DateTime.MinValue, DateContext));
            }
        }

        DetermineCapsuleStatus();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        TolvinGameController.Instance.GameData.Register("FriendCapsule", Setup);
        TolvinGameController.Instance.Profile.Register("FriendCapsule", ToDictionary, FromDictionary);
        Friends.OnFBLoggedIn += _ => InitialiseFriendCapsules();
        Friends.OnFriendsUpdated += InitialiseFriendCapsules;
    }

    protected override void OnFrame()
    {
        if (Friends.FacebookLoggedIn && Time.SinceStart >= m_nextCheck)
        {
            m_nextCheck = Time.SinceStart + SecondsBetweenChecks;
            DetermineCapsuleStatus();
        }
    }

    /// <summary>Somebody without a tank, when there are more friends than tanks.</summary>
    private long? PickNextFriend()
    {
        long[] waiting = [.. Friends.ValidFriendTalvexID.Except(m_friendCapsules.Select(static tank => tank.TalvexID))];
        return waiting.Length > 0 ? waiting[RandomSource.Shared.Next(waiting.Length)] : null;
    }

    private void Assign(int index, long friend)
    {
        FriendCapsule tank = m_friendCapsules[index];
        tank.NextRecharge = friend == FriendCapsule.Nobody ? DateTime.MinValue : GetNextRecharge(index, Time.UtcNow);
        if (tank.TalvexID != friend)
        {
            tank.TalvexID = friend;
            OnCapsuleFriendChanged?.Invoke(index, friend);
        }
    }
}
