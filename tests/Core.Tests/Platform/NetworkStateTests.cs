/*
 * Checks how NetworkState turns connectivity reports into status events. The tests replace the
 * static CreateConnectivity factory, so it has to be set before the state is first used.
 * FakeNetwork keeps the callback it receives in Start, which lets the test play the part of the
 * network.
 */
using BrakmorTolvin.Tests;

namespace BrakmorTolvin.Core.Tests;

public sealed class NetworkStateTests : EngineTest
{
    private readonly Func<INetworkConnectivity> m_before = NetworkState.CreateConnectivity;

    public override void Dispose()
    {
        base.Dispose();
        NetworkState.CreateConnectivity = m_before;
    }

    [Fact]
    public void Changes_are_told_once_and_a_start_without_network_is_unknown()
    {
        var network = new FakeNetwork();
        NetworkState.CreateConnectivity = () => network;
        List<NetworkState.Status> heard = [];
        NetworkState.NetworkStateChanged += heard.Add;
        // The fake says Offline, yet an offline answer at the start is told as Unknown. By now
        // Start must have run, since Report is called next.
        Assert.Equal(NetworkState.Status.Unknown, NetworkState.CurrentState);

        network.Report!(true);
        network.Report(true);
        network.Report(false);
        // The reports true, true, false give two events, because the repeated true changes
        // nothing.
        Assert.Equal([NetworkState.Status.Online, NetworkState.Status.Offline], heard);

        NetworkState.Destroy();
        Assert.Null(network.Report);
    }

    [Fact]
    public void The_machine_answers()
    {
        NetworkState.CreateConnectivity = static () => new NetworkConnectivity_Desktop();
        // Unknown is accepted too, so the test does not need a working connection.
        Assert.NotEqual(NetworkState.Status.Offline, NetworkState.CurrentState);
    }

    private sealed class FakeNetwork : INetworkConnectivity
    {
        public Action<bool>? Report { get; private set; }

        public void Start(Action<bool> callback) => Report = callback;

        public void Stop() => Report = null;

        public NetworkState.Status GetNetworkState() => NetworkState.Status.Offline;
    }
}
