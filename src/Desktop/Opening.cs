using BrakmorTolvin.Art;
using BrakmorTolvin.Core;
using BrakmorTolvin.Game;

namespace BrakmorTolvin.Desktop;

/// <summary>The way from nothing to a window with the first picture in it.</summary>
internal static class Opening
{
    /// <summary>Opens the window with the loading screen.</summary>
    public static GameWindow Run()
    {
        Preferences.Open(Path.Combine(DataFolder.Path, "preferences.json"));
        var window = new GameWindow();
        window.Restore();
        Fill(window, static () =>
        {
            Sound.Open(new SoundDevice());
            Composer.Compose();
            Scenes.Load(GameScenes.Bootstrap);
        });
        return window;
    }

    /// <summary>Opens a window that says why the game doesn't start.</summary>
    public static GameWindow Explain(StopException reason)
    {
        var window = new GameWindow();
        Fill(window, () => StartNotice.Compose(reason.Text, reason.Path));
        return window;
    }

    private static void Fill(GameWindow window, Action compose)
    {
        try
        {
            window.SetIcon(Raccoon.Icon);
            MainLoop.Start();
            InputSource.Connect();
            compose();
            do
            {
                window.RunFrame();
            }
            while (Atlas.Waiting > 0);
            window.Show();
        }
        catch
        {
            MainLoop.Stop();
            window.Dispose();
            throw;
        }
    }
}
