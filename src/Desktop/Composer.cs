using BrakmorTolvin.Core;
using BrakmorTolvin.Game;
using BrakmorTolvin.Notifications;
using BrakmorTolvin.Synth;

namespace BrakmorTolvin.Desktop;

/// <summary>Puts the game together: its scenes and the services that they use.</summary>
internal static class Composer
{
    /// <summary>Done when all sounds are rendered, which the first start of a game does in the background.</summary>
    public static Task Rendering { get; private set; } = Task.CompletedTask;

    public static void Compose()
    {
        GameScreens.Register();
        SoundBank.Source = ReadSounds;
        AdvertisingManager.Adverts = new HouseAdverts();
        LocalNotifications.CreatePlatform = static () => new LocalNotificationsPlatform_Desktop();
    }

    /// <summary>Goes on to render sounds that are new since the last start. None of it happens on the main thread.</summary>
    private static async Task<SoundBank> ReadSounds()
    {
        SoundLibrary library = await Task.Run(static () => new SoundLibrary(Resources.Folder, Path.Combine(DataFolder.Path, "music")));
        Rendering = Task.Run(() => library.PrepareAllAsync());
        Rendering.Forget();
        return new SoundBank(library.Takes, library.Track);
    }
}
