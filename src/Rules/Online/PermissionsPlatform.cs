using static BrakmorTolvin.Rules.PermissionsManager;

namespace BrakmorTolvin.Rules;

/// <summary>A system that allows everything, as a desktop does. Others answer for themselves; the game itself has none.</summary>
public class PermissionsPlatform
{
    public virtual bool IsPermissionAllowed(Permission permission) => true;

    public virtual bool ShouldShowRequestPermissionRationale(Permission permission) => false;

    /// <summary>Asks the player, and tells whether all of it is allowed.</summary>
    public virtual Task<bool> RequestPermissions(IReadOnlyList<Permission> permissions) => Task.FromResult(true);
}
