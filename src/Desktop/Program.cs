/*
 * Runs the game from the command line to the exit code: 0 for a normal end or the help text, 1 for
 * a failure and 2 for arguments that can't be read. Once the arguments and the game's folder are
 * checked, it takes the lock on the data folder, opens the stores and hands the window to Run.
 * Failures from there on reach the outer catch, which uses Run again for a window with the reason.
 */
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

if (!Directory.Exists(Resources.Folder))
{
    const string Lack = "The game's files are missing. If you have opened it inside the archive, please unpack that first.";
    Console.Error.WriteLine(Lack);
    WindowFaults.Tell(Lack);
    return 1;
}

// Has to come before the lock, the stores and the preferences, which are opened after it.
if (options.DataFolder is { } folder)
{
    DataFolder.Path = folder;
}

// For exceptions that no catch below gets, such as those of other threads.
AppDomain.CurrentDomain.UnhandledException += static (_, fault) =>
{
    Console.Error.WriteLine(CrashLog.Write((Exception)fault.ExceptionObject).Message);
    Environment.Exit(1);
};

using var signals = new EndSignals();
try
{
    if (!DataFolderLock.TryTake())
    {
        throw new StopException("Brakmor Tolvin is already running.", "Dialog_Start_Running");
    }

    OpenStores();
    if (options.Link is { } link)
    {
        DeepLinks.Activate(link);
    }

    Run(Opening.Run, static window =>
    {
        MainLoop.Quit();
        // Saving comes last, so that anything Remember changes in the preferences is still
        // written.
        window.Remember();
        Preferences.Save();
    });
    return 0;
}
catch (Exception exception)
{
    // A StopException is an expected reason and is shown as it is; only other exceptions go
    // through the crash log.
    StopException reason = exception as StopException ?? CrashLog.Write(exception);
    Console.Error.WriteLine(reason.Message);
    Explain(reason);
    return 1;
}

// If open throws, the finally below isn't reached, so Opening stops the main loop and disposes the
// window itself.
void Run(Func<GameWindow> open, Action<GameWindow> end)
{
    using GameWindow window = open();
    try
    {
        if (options.Screenshot is { } file)
        {
            SaveScreenshot(file, options.ScreenshotAfter).Forget();
        }

        // Set anew for each window. The one that explains a failure thereby replaces the game's
        // handler, which would use a window already disposed.
        WindowMessages.End = () => end(window);
        while (!window.IsCloseWanted && !signals.IsEndWanted && !MainLoop.IsQuitWanted)
        {
            window.RunFrame();
        }

        signals.StartCountdown();
        end(window);
    }
    finally
    {
        MainLoop.Stop();
    }
}

// Nobody begins anew because another program keeps the colony to itself for a moment.
static void OpenStores()
{
    try
    {
        OpenLibraryStore();
        KeyValueStorage.Open();
    }
    catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
    {
        throw new StopException($"The game's files can't be read now: {exception.Message}", "Dialog_Start_Failed", DataFolder.Path);
    }
}

static void OpenLibraryStore()
{
    try
    {
        _ = DefaultSave.Instance;
    }
    catch
    {
        // The message to the player will look for its language there.
        DefaultSave.SetCustomDefaultSave(new KeyValueSaveMemoryStream(DefaultSave.SAVE_NAME));
        // Thrown on unchanged, so that OpenStores can still recognise a file error and name the
        // data folder.
        throw;
    }
}

// Who has started the game by a click sees no terminal.
void Explain(StopException reason)
{
    try
    {
        Run(() => Opening.Explain(reason), static _ => { });
    }
    catch (Exception exception)
    {
        Console.Error.WriteLine($"No window can be shown: {exception.Message}");
        WindowFaults.Tell(reason.Message);
    }
}

async Task SaveScreenshot(string path, double after)
{
    try
    {
        await Wait.RealSeconds(after);
        File.WriteAllBytes(path, (await Screenshot.Take()).ToPng());
    }
    finally
    {
        // Even when no picture could be saved the program is told to end, as nobody may be there
        // to close the window.
        signals.End();
    }
}
