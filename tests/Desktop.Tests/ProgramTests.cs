/*
 * Runs the built executable as a child process and judges it by its exit code, its output and the
 * files it leaves. Start launches it, the waiting helpers poll for a sign of how far it has come,
 * Kill sends it a signal, and Listen waits for its end and gathers what it said. The tests that
 * need a data folder pass their own with --data-dir. One test also opens the store in this
 * process, through the static DataFolder.Path, and closes it again each time.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Text;
using BrakmorTolvin.Core;
using BrakmorTolvin.Tests;

namespace BrakmorTolvin.Desktop.Tests;

/// <summary>Starts the real program, as a player or a system would.</summary>
public sealed partial class ProgramTests : IDisposable
{
    private readonly string m_folder = Directory.CreateTempSubdirectory().FullName;

    private string Store => Path.Combine(m_folder, "Shared.storage");

    public void Dispose() => Directory.Delete(m_folder, true);

    /// <summary>
    /// The blanks split each row into separate arguments. Help that was asked for ends with 0, a
    /// wrong command line with 2, and the text may come on either stream because Listen joins them.
    /// </summary>
    [Theory]
    [InlineData("--help", 0, "--data-dir DIR")]
    [InlineData("--data-dir", 2, "--data-dir needs a value.")]
    [InlineData("--after soon", 2, "\"soon\" is not a number")]
    [InlineData("--fly high", 2, "Unknown option \"--fly\".")]
    public async Task Command_line_is_explained(string arguments, int code, string text)
    {
        using Process game = Start(arguments.Split(' '));
        string said = await Listen(game);

        Assert.Equal(code, game.ExitCode);
        Assert.Contains(text, said);
    }

    [Theory]
    [InlineData("en_US:en")]
    [InlineData("UTF-8")]
    public async Task Starts_where_the_language_is_set_wrongly(string language)
    {
        using Process game = Start(["--help"], ("LC_ALL", language));
        await Listen(game);

        Assert.Equal(0, game.ExitCode);
    }

    /// <summary>
    /// The variable is set for the child only, so this process keeps its screen. The second one
    /// makes Mesa report OpenGL 2.1, which is below the 3.3 that is needed.
    /// </summary>
    [OnScreenTheory]
    [InlineData("DISPLAY", "", "Brakmor Tolvin needs a screen, and there is none here.")]
    [InlineData("MESA_GL_VERSION_OVERRIDE", "2.1", "Brakmor Tolvin needs OpenGL 3.3, which this screen does not offer.")]
    public async Task What_the_window_lacks_is_told_in_one_sentence(string variable, string value, string sentence)
    {
        using Process game = Start(["--data-dir", m_folder], (variable, value));
        string said = await Listen(game);

        Assert.Equal(1, game.ExitCode);
        // Equal rather than Contains, so that any further output on either stream, such as a stack
        // trace, fails the test.
        Assert.Equal(sentence, said.Trim());
    }

    [OnScreenFact]
    public async Task Shows_a_picture_refuses_a_second_copy_and_ends_in_order()
    {
        using Process game = Start(["--data-dir", m_folder]);
        // The lock file shows that the first copy holds the folder. Without this wait the second
        // copy might get there first.
        await WaitForFile(Path.Combine(m_folder, "lock"));
        using Process second = Start(["--data-dir", m_folder]);
        // Only one line is read, as reading to the end would wait for a program that is still
        // showing its window.
        Assert.Contains("already running", await second.StandardError.ReadLineAsync());

        // It says so in a window as well, and would wait until somebody has read that.
        Kill(second.Id, 15);
        await Listen(second);
        Assert.Equal(1, second.ExitCode);

        // The program has listened to signals for a while when its store appears.
        await WaitForFile(Store);
        Kill(game.Id, 15);
        await Listen(game);
        // For a process that a signal ends outright .NET reports 128 + 15 = 143, so 0 means that
        // the program caught the signal and closed by itself.
        Assert.Equal(0, game.ExitCode);

        // No signal is sent this time, so the program has to end by itself after taking the
        // picture.
        string picture = Path.Combine(m_folder, "picture.png");
        using Process third = Start(["--data-dir", m_folder, "--screenshot", picture, "--after", "1"]);
        await Listen(third);
        Assert.Equal(0, third.ExitCode);
        // A PNG of one plain colour is far smaller than this, so the size tells a drawn scene from
        // a blank one.
        Assert.True(new FileInfo(picture).Length > 50_000, "The picture is empty.");
    }

    [OnScreenFact]
    public async Task Does_not_begin_anew_while_the_colony_cannot_be_read()
    {
        File.WriteAllText(Store, "a colony");
        // FileShare.None makes the child's attempt to open the store fail for as long as this
        // block lasts. On Unix it is an advisory lock, which .NET programs heed among themselves.
        using (File.Open(Store, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            using Process game = Start(["--data-dir", m_folder]);
            Assert.Contains("can't be read now", await game.StandardError.ReadLineAsync());
            Kill(game.Id, 15);
            await Listen(game);
            Assert.Equal(1, game.ExitCode);
        }

        // Read only after the handle is closed. Unchanged text proves that the program has not
        // replaced a store it could not read.
        Assert.Equal("a colony", File.ReadAllText(Store));
    }

    [OnScreenFact]
    public async Task Saves_the_last_moment_when_the_system_ends_it()
    {
        // Whoever has played is not held up by the opening, in which nothing is saved.
        DataFolder.Path = m_folder;
        KeyValueStorage.SetValue("SavedState", """{"CurrentCashTotal":9,"LifeTimeResets":1,"LevelupObjectData":{}}""");
        // The store has to be written and closed before the child opens the same folder.
        KeyValueStorage.Close();
        using Process game = Start(["--data-dir", m_folder]);
        // The state written above has no such key, so finding it proves that the program itself
        // has saved once.
        await WaitUntil(() => IsStored("TimeStampUtc"));

        // Nothing is bought and so nothing saved in these seconds.
        await Task.Delay(3000);
        // The save seen above is now at least three seconds old, while the range below allows only
        // two. The stamp can therefore pass only if the signal caused a new save.
        double end = (DateTime.UtcNow - DateTime.UnixEpoch).TotalSeconds;
        Kill(game.Id, 15);
        await Listen(game);

        var profile = (Dictionary<string, object?>)JSON.Deserialise((string?)KeyValueStorage.GetValue("SavedState", null))!;
        KeyValueStorage.Close();
        Assert.InRange((double)profile["TimeStampUtc"]!, end - 2, (DateTime.UtcNow - DateTime.UnixEpoch).TotalSeconds);
    }

    [OnScreenFact]
    public async Task Plays_with_a_backend_and_stays_the_same_player()
    {
        using var backend = new FakeBackend();
        // The settings lie beside the executable, where other tests start it too, so they are
        // deleted even when this test fails.
        string settings = backend.Connect(Path.Combine(AppContext.BaseDirectory, "assets"));
        try
        {
            for (int start = 1; start <= 2; start++)
            {
                using Process game = Start(["--data-dir", m_folder]);
                // The backend counts over both runs, so the second run has to add a request of its
                // own before it is stopped.
                await WaitUntil(() => backend.CountOf("/device/set") >= start && IsStored("TALX_user_id"));
                Kill(game.Id, 15);
                string said = await Listen(game);
                Assert.Equal(0, game.ExitCode);
                Assert.Equal(start, backend.CountOf("/device/set"));
                // Leaving out the first letter catches both "Error" and "error".
                Assert.DoesNotContain("rror", said);
                Assert.DoesNotContain(backend.Accounts[0].Logins[0].Token, said);
            }
        }
        finally
        {
            File.Delete(settings);
        }

        // Two starts have led to one account, so the second one came back as the same player.
        FakeAccount player = Assert.Single(backend.Accounts);
        // Looks for the login token as plain UTF-8 bytes in each file directly in the data folder.
        Assert.DoesNotContain(Directory.GetFiles(m_folder), file =>
            File.ReadAllBytes(file).AsSpan().IndexOf(Encoding.UTF8.GetBytes(player.Logins[0].Token)) >= 0);
    }

    /// <summary>
    /// Searches the raw bytes of the file, so the store need not be opened here while the child is
    /// using it.
    /// </summary>
    private bool IsStored(string key) => File.ReadAllBytes(Store).AsSpan().IndexOf(Encoding.UTF8.GetBytes(key)) >= 0;

    private static Process Start(string[] arguments, (string Name, string Value)? variable = null)
    {
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "BrakmorTolvin"), arguments)
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        // The child inherits the environment of this process, with this one variable replaced or
        // added.
        if (variable is { } set)
        {
            start.Environment[set.Name] = set.Value;
        }

        return Process.Start(start)!;
    }

    private static async Task<string> Listen(Process game)
    {
        // Both reads begin before the wait. A child that fills a pipe which nobody empties would
        // block and never exit.
        Task<string> output = game.StandardOutput.ReadToEndAsync();
        Task<string> errors = game.StandardError.ReadToEndAsync();
        using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(60));
        try
        {
            await game.WaitForExitAsync(patience.Token);
        }
        finally
        {
            // After 60 seconds the wait throws, and this ends the hanging child. For a process
            // that has already exited it does nothing.
            game.Kill();
        }

        return await output + await errors;
    }

    private static async Task WaitForFile(string file)
    {
        await WaitUntil(() => File.Exists(file));
        // WaitUntil does not tell whether it gave up, so the file is checked once more to fail
        // with a clear message.
        Assert.True(File.Exists(file), $"The program has made no {Path.GetFileName(file)}.");
    }

    /// <summary>Goes on after a minute in any case.</summary>
    private static async Task WaitUntil(Func<bool> condition)
    {
        // 1200 tries of 50 ms make 60 seconds. The condition is checked before the first delay, so
        // nothing is lost if it already holds.
        for (int tries = 0; tries < 1200 && !condition(); tries++)
        {
            await Task.Delay(50);
        }
    }

    /// <summary>
    /// Process.Kill sends SIGKILL on Unix, which no program can catch. Signal 15, SIGTERM, lets it
    /// close in order.
    /// </summary>
    [LibraryImport("libc", EntryPoint = "kill")]
    private static partial int Kill(int process, int signal);
}
