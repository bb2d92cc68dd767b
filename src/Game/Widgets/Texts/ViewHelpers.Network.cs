namespace BrakmorTolvin.Game;

public static partial class ViewHelpers
{
    /// <summary>Tells the player when the machine is offline; true then.</summary>
    public static bool ShowErrorIfOffine()
    {
        bool isOffline = NetworkState.CurrentState == NetworkState.Status.Offline;
        if (isOffline)
        {
            MessagePopup.ShowOfflineMessage();
        }

        return isOffline;
    }
}
