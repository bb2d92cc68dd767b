#if DEBUG
using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;
using BrakmorTolvin.Game;

namespace BrakmorTolvin.Preview;

/// <summary>The game with the developer menu open.</summary>
internal static class DebugMenuScene
{
    public static void Register() => Scenes.Register(DebugMenuLayout.PopupName, static () =>
    {
        DataFolder.Path = Directory.CreateTempSubdirectory("preview").FullName;
        Scenes.Load(GameScenes.Game, additive: true);
        Open().Forget();
    });

    private static async Task Open()
    {
        await Wait.Frames(2);
        DebugMenuLayout.Open();
    }
}
#endif
