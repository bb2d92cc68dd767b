namespace BrakmorTolvin.Core;

/// <summary>A network that is always there.</summary>
public sealed class NetworkConnectivity_Stub : INetworkConnectivity
{
    public void Start(Action<bool> callback)
    {
    }

    public void Stop()
    {
    }

    public NetworkState.Status GetNetworkState() => NetworkState.Status.Online;
}
