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

    /// <summary>The system that is asked.</summary>
    public static PermissionsPlatform Platform { get; set; } = new();

    public bool IsPermissionAllowed(params Permission[] permissions) => Array.TrueForAll(permissions, Platform.IsPermissionAllowed);

    /// <summary>The player should first be told what it is good for.</summary>
    public bool ShouldShowRequestPermissionRationale(params Permission[] permissions) =>
        Array.Exists(permissions, Platform.ShouldShowRequestPermissionRationale);

    public void RequestPermissions(params Permission[] permissions) => Answer(permissions).Forget();

    /// <summary>Whoever asks gets an answer: a system that fails has said no.</summary>
    private static async Task Answer(Permission[] permissions)
    {
        await Wait.NextFrame();
        bool isAllowed = false;
        try
        {
            isAllowed = await Platform.RequestPermissions(permissions);
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            Log.Error(0, "The system can't be asked for a permission: {0}", exception.Message);
        }

        PermissionsRequestReturned?.Invoke(isAllowed);
    }
}
