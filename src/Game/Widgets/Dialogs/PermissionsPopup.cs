using static BrakmorTolvin.Rules.PermissionsManager;

namespace BrakmorTolvin.Game;

/// <summary>
/// Tells the player what the wheel needs from the system before the system asks. It comes once a run, and only where something isn't allowed
/// yet. Whoever says no finds the wheel open at the next press.
/// </summary>
public sealed class PermissionsPopup : SingletonInstance<PermissionsPopup>
{
    private static readonly Permission[] s_permissions = [Permission.READ_EXTERNAL_STORAGE, Permission.WRITE_EXTERNAL_STORAGE];

    private AdBoostPopupLauncher? m_launcher;

    public bool IsDue => m_launcher is null && !PermissionsManager.Instance.IsPermissionAllowed(s_permissions);

    public void ShowPopup(AdBoostPopupLauncher launcher)
    {
        m_launcher = launcher;
        PermissionsSettingsPopup.ShowMessage("Dialog_Permissions_Message", "Dialog_Permissions_Title", true, "Misc_Ok", "Video_Drone_Later",
            AllowPermissions, DenyPermissions);
    }

    public void AllowPermissions()
    {
        PermissionsRequestReturned += AllowPermissionsCallback;
        TolvinUIController.Instance.BlockInput();
        PermissionsManager.Instance.RequestPermissions(s_permissions);
    }

    public void DenyPermissions()
    {
        TolvinAnalytics.Instance.ReportPermissions(false, false);
        OnPermissionsDenied();
    }

    private void AllowPermissionsCallback(bool isAllowed)
    {
        PermissionsRequestReturned -= AllowPermissionsCallback;
        TolvinUIController.Instance.UnblockInput();
        TolvinAnalytics.Instance.ReportPermissions(true, isAllowed);
        if (isAllowed)
        {
            m_launcher!.OpenPopupWithPermission();
        }
        else
        {
            OnPermissionsDenied();
        }
    }

    private void OnPermissionsDenied() => m_launcher!.Button!.SetIsOnStateSilently(false);
}
