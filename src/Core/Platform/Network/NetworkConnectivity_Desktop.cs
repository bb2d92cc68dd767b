using System.Net.NetworkInformation;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>Follows the network interfaces of this machine.</summary>
public sealed class NetworkConnectivity_Desktop : INetworkConnectivity
{
    private Action<bool>? m_callback;

    public void Start(Action<bool> callback)
    {
        m_callback = callback;
        NetworkChange.NetworkAvailabilityChanged += OnAvailabilityChanged;
    }

    public void Stop()
    {
        NetworkChange.NetworkAvailabilityChanged -= OnAvailabilityChanged;
        m_callback = null;
    }

    public NetworkState.Status GetNetworkState() =>
        NetworkInterface.GetIsNetworkAvailable() ? NetworkState.Status.Online : NetworkState.Status.Offline;

    // Comes on a thread of the system, and may arrive there after the stop.
    private void OnAvailabilityChanged(object? sender, NetworkAvailabilityEventArgs change) =>
        MainLoop.Post(() => m_callback?.Invoke(change.IsAvailable));
}
