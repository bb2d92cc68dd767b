namespace BrakmorTolvin.Core;

/// <summary>Knows whether the machine has a network.</summary>
public interface INetworkConnectivity
{
    /// <summary>Begins to report changes, on the main thread; true for connected.</summary>
    void Start(Action<bool> callback);

    void Stop();

    NetworkState.Status GetNetworkState();
}
