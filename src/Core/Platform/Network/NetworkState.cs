namespace BrakmorTolvin.Core;

/// <summary>Tells whether the machine is online, and announces every change on the main thread.</summary>
public sealed class NetworkState : SimpleSingleton<NetworkState>
{
    private static readonly int NetworkStateCategory = ConsoleLog.CreateCategory("NetworkState");

    private readonly INetworkConnectivity m_networkConnectivity = CreateConnectivity();
    private Status m_currentState = Status.Unknown;

    public NetworkState()
    {
        // A machine that is offline at the start counts as unknown until the first report.
        if (m_networkConnectivity.GetNetworkState() == Status.Online)
        {
            SetNetworkState(Status.Online);
        }

        m_networkConnectivity.Start(OnNetworkConnectivityChanged);
    }

    private event Action<Status>? m_networkStateChanged;

    /// <summary>What is known of the connection.</summary>
    public enum Status
    {
        Offline = 0,
        Online = 1,
        Unknown = 2,
    }

    public static event Action<Status> NetworkStateChanged
    {
        add => Instance.m_networkStateChanged += value;
        remove => Instance.m_networkStateChanged -= value;
    }

    /// <summary>Where the state comes from; replace it before the state is first asked for.</summary>
    public static Func<INetworkConnectivity> CreateConnectivity { get; set; } = static () => new NetworkConnectivity_Desktop();

    public static Status CurrentState => Instance.m_currentState;

    public override void Dispose()
    {
        m_networkConnectivity.Stop();
        base.Dispose();
    }

    private void OnNetworkConnectivityChanged(bool connected) => SetNetworkState(connected ? Status.Online : Status.Offline);

    private void SetNetworkState(Status state)
    {
        if (state == m_currentState)
        {
            return;
        }

        Log.Info(NetworkStateCategory, "Core: Network State Changed - {0}", state);
        m_currentState = state;
        m_networkStateChanged?.Invoke(state);
    }
}
