namespace BrakmorTolvin.Game;

/// <summary>Opens the wheel, once the player knows what it needs from the system.</summary>
public sealed class AdBoostPopupLauncher : PopupLauncher
{
    public void OpenPopupWithPermission() => base.Open(GetPopup()!);

    protected override void Open(Popup popup)
    {
        if (PermissionsPopup.Instance.IsDue)
        {
            PermissionsPopup.Instance.ShowPopup(this);
        }
        else
        {
            base.Open(popup);
        }
    }
}
