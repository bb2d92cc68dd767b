namespace BrakmorTolvin.Game;

/// <summary>
/// Holds a developer's configuration. The game's own scenes have none, and then every feature follows its own rules. The game itself
/// doesn't use it.
/// </summary>
public sealed class UserConfigManager : SingletonInstance<UserConfigManager>
{
    public UserConfig CurrentConfig { get; set; } = new();

    protected override void OnStarted() => PiggybankManager.Instance.IsEnabledForAll = CurrentConfig.EnablePiggybank;
}
