using System.Globalization;
using BrakmorTolvin.Desktop;

CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;

Options options;
try
{
    options = Options.Parse(args);
}
catch (ArgumentException exception)
{
    Console.Error.WriteLine(exception.Message);
    Console.Error.WriteLine(Options.Help);
    return 2;
}

if (options.ShowsHelp)
{
    Console.WriteLine(Options.Help);
    return 0;
}

string folder = options.DataFolder ?? Path.Combine(
    Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "BrakmorTolvin");
try
{
    Directory.CreateDirectory(folder);
    Run();
    return 0;
}
catch (StartUpException exception)
{
    Console.Error.WriteLine(exception.Message);
    return 1;
}
catch (Exception exception)
{
    Console.Error.WriteLine(CrashLog.Write(folder, exception));
    return 1;
}

void Run()
{
    using var signals = new EndSignals();
    using var window = new GameWindow();
    MainLoop.Start();
    Sound.Open(new SoundDevice());
    Composer.Compose();
    Scenes.Load("Game");
    if (options.Screenshot is { } file)
    {
        SaveScreenshot(file, options.ScreenshotAfter).Forget();
    }

    window.RunFrame();
    window.Show();
    while (!window.IsCloseWanted && !signals.IsEndWanted)
    {
        window.RunFrame();
    }

    signals.StartCountdown();
    MainLoop.Quit();
    Preferences.Save();
    MainLoop.Stop();

    async Task SaveScreenshot(string path, double after)
    {
        await Wait.RealSeconds(after);
        File.WriteAllBytes(path, (await Screenshot.Take()).ToPng());
        signals.End();
    }
}
