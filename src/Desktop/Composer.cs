using BrakmorTolvin.Game;

namespace BrakmorTolvin.Desktop;

/// <summary>Puts the game together: its scenes and the services that they use.</summary>
internal static class Composer
{
    public static void Compose() => GameScreens.Register();
}
