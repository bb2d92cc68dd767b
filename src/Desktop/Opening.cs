using BrakmorTolvin.Art;
using BrakmorTolvin.Core;
using BrakmorTolvin.Game;

namespace BrakmorTolvin.Desktop;

/// <summary>The way from nothing to a window with the loading screen in it.</summary>
internal static class Opening
{
    public static GameWindow Run()
    {
        var window = new GameWindow();
        window.SetIcon(Raccoon.Icon);
        MainLoop.Start();
        Preferences.Open(Path.Combine(DataFolder.Path, "preferences.json"));
        InputSource.Connect();
        Sound.Open(new SoundDevice());
        Composer.Compose();
        Scenes.Load(GameScenes.Bootstrap);
        do
        {
            window.RunFrame();
        }
        while (Atlas.Waiting > 0);
        window.Show();
        return window;
    }
}
