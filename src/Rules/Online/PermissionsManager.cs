namespace BrakmorTolvin.Rules;

/// <summary>
/// Asks the system to let the game do something. A desktop has nothing to ask for, so the answer, which comes a frame later, is yes.
/// </summary>
public sealed class PermissionsManager : Singleton<PermissionsManager>
{
    /// <summary>What a game may need.</summary>
    public enum Permission
    {
        WRITE_EXTERNAL_STORAGE = 0,
        READ_EXTERNAL_STORAGE = 1,
    }

    /// <summary>The system has answered: everything that was asked for is allowed, or not.</summary>
    public static event Action<bool>? PermissionsRequestReturned;

    public bool IsPermissionAllowed(params Permission[] permissions) => true;

    /// <summary>The player should first be told what it is good for.</summary>
    public bool ShouldShowRequestPermissionRationale(params Permission[] permissions) => false;

    public void RequestPermissions(params Permission[] permissions) => Answer().Forget();

    private static async Task Answer()
    {
        await Wait.NextFrame();
        PermissionsRequestReturned?.Invoke(true);
    }
}
