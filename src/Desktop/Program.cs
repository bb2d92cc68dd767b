using System.Globalization;
using System.Reflection;
using BrakmorTolvin.Core;
using BrakmorTolvin.Desktop;

Application.OnSubsystemRegistration();
Resources.Put(ProjectConfig.ASSET_NAME, ProjectConfig.Of(Assembly.GetExecutingAssembly()));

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

if (options.DataFolder is { } folder)
{
    DataFolder.Path = folder;
}

AppDomain.CurrentDomain.UnhandledException += static (_, fault) =>
{
    Console.Error.WriteLine(CrashLog.Write((Exception)fault.ExceptionObject));
    Environment.Exit(1);
};

try
{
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
    Console.Error.WriteLine(CrashLog.Write(exception));
    return 1;
}

void Run()
{
    if (!DataFolderLock.TryTake())
    {
        throw new StartUpException("Brakmor Tolvin is already running.");
    }

    using var signals = new EndSignals();
    using GameWindow window = Opening.Run();
    if (options.Screenshot is { } file)
    {
        SaveScreenshot(file, options.ScreenshotAfter).Forget();
    }

    while (!window.IsCloseWanted && !signals.IsEndWanted && !MainLoop.IsQuitWanted)
    {
        window.RunFrame();
    }

    signals.StartCountdown();
    MainLoop.Quit();
    Preferences.Save();
    MainLoop.Stop();

    async Task SaveScreenshot(string path, double after)
    {
        try
        {
            await Wait.RealSeconds(after);
            File.WriteAllBytes(path, (await Screenshot.Take()).ToPng());
        }
        finally
        {
            signals.End();
        }
    }
}
