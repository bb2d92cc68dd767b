namespace BrakmorTolvin.Game;

/// <summary>Answers for a desktop, where no permission has to be asked for and no system page shows any.</summary>
public static class RequestAndroidPermissions
{
    public static bool CheckPermissions(string[] permissions) => true;

    public static int GetSDKLevel() => 0;

    public static void SendUserToSettings() => Log.Info(0, "SDK level {0}, skipping permission checks", GetSDKLevel());
}
