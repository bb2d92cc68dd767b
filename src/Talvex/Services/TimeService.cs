namespace BrakmorTolvin.Talvex;

/// <summary>
/// A clock that the player can't turn: it asks the backend for the time once, and goes on from there with the machine's own.
/// </summary>
public sealed class TimeService : OnlineService
{
    /// <summary>2020 and 2200: no clock that shows another century is believed.</summary>
    private const long EarliestTime = 1_577_836_800;
    private const long LatestTime = 7_258_118_400;

    /// <summary>How far the time can be trusted; each is better than the one before it.</summary>
    public enum Reliability
    {
        NoTime = 0,
        TimeUnreliableDisconnected = 1,
        TimeUnreliableLostFocus = 2,
        TimeReliable = 3,
    }

    /// <summary>An answer was read, or there was none: whether it went well, and the time in seconds.</summary>
    public event Action<bool, long>? Synchronised;

    /// <summary>Seconds since 1970.</summary>
    public long LastServerTimeRaw { get; private set; }

    public DateTime LastServerTime => Helpers.EpochTimeToUTCTime(LastServerTimeRaw);

    public Reliability ServerTimeReliability { get; private set; } = Reliability.NoTime;

    /// <summary>Seconds that the backend is ahead of this machine.</summary>
    public long LocalToServerOffsetRaw { get; private set; }

    public TimeSpan LocalToServerOffset => TimeSpan.FromSeconds(LocalToServerOffsetRaw);

    public long ComputedCurrentServerTimeRaw => (long)((Time.UtcNow - Helpers.EpochTimeStamp).TotalSeconds + LocalToServerOffsetRaw);

    public DateTime ComputedCurrentServerTime => Helpers.EpochTimeToUTCTime(ComputedCurrentServerTimeRaw);

    public override void Start(ARequestManager<Error> requestManager, IOnlineServiceManager serviceManager)
    {
        base.Start(requestManager, serviceManager);
        LocalToServerOffsetRaw = 0;
        LastServerTimeRaw = 0;
        Application.ApplicationPaused += OnApplicationPaused;
        NetworkState.NetworkStateChanged += OnNetworkStateChanged;
    }

    public override void Stop()
    {
        // At the end of the program they may be gone already, and asking would bring them back.
        if (Application.Exists)
        {
            Application.ApplicationPaused -= OnApplicationPaused;
        }

        if (NetworkState.Exists)
        {
            NetworkState.NetworkStateChanged -= OnNetworkStateChanged;
        }
    }

    /// <summary>Ends when there is an answer, or none to be had.</summary>
    /// <param name="force">Asks also when the time is known well.</param>
    public Task Synchronise(bool force) =>
        force || ServerTimeReliability != Reliability.TimeReliable ? Ask() : Task.CompletedTask;

    private async Task Ask()
    {
        IResponse<Error>? response = await m_requestManager.PostAsync(new Request("/time"));
        if (Helpers.TryGetTypedValue(response.GetData(), "utc", out long time) && time is > EarliestTime and < LatestTime)
        {
            LastServerTimeRaw = time;
            LocalToServerOffsetRaw = (long)(LastServerTime - Time.UtcNow).TotalSeconds;
            ServerTimeReliability = Reliability.TimeReliable;
            Synchronised?.Invoke(true, time);
            return;
        }

        LowerTo(Reliability.TimeUnreliableDisconnected);
        Synchronised?.Invoke(false, 0);
    }

    private void OnApplicationPaused(bool paused)
    {
        LowerTo(Reliability.TimeUnreliableLostFocus);
        if (!paused)
        {
            Synchronise(false).Forget();
        }
    }

    private void OnNetworkStateChanged(NetworkState.Status state)
    {
        if (state == NetworkState.Status.Offline)
        {
            LowerTo(Reliability.TimeUnreliableDisconnected);
        }
        else
        {
            Synchronise(false).Forget();
        }
    }

    private void LowerTo(Reliability most) => ServerTimeReliability = (Reliability)Math.Min((int)ServerTimeReliability, (int)most);
}
