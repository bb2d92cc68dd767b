/*
 * Checks when waits end and where the code after them goes on. RunFrame drives the clock and the
 * waiting tasks, so a test can run a frame and look at the result at once.
 */
namespace BrakmorTolvin.Engine.Tests;

public sealed class WaitTests : EngineTest
{
    [Fact]
    public void Waits_end_within_the_frame_in_which_they_are_due()
    {
        List<string> done = [];
        // Note runs up to its await right away and returns. The entry is added later, when a frame
        // completes the wait.
        Note(Wait.NextFrame(), "frame");
        Note(Wait.Seconds(1), "game second");
        Note(Wait.RealSeconds(1), "real second");
        bool open = false;
        Note(Wait.Until(() => open), "condition");

        RunFrame();
        Assert.Equal(["frame"], done);

        // At a scale of 0 game time stands still, so this second counts only for RealSeconds.
        Time.Scale = 0;
        RunFrame(1);
        Assert.Equal(["frame", "real second"], done);

        open = true;
        Time.Scale = 1;
        RunFrame(1);
        Assert.Equal(["frame", "real second", "game second", "condition"], done);

        async void Note(Task wait, string what)
        {
            await wait;
            done.Add(what);
        }
    }

    [Fact]
    public void A_cancelled_wait_ends_quietly_and_an_unobserved_error_is_reported()
    {
        using var source = new CancellationTokenSource();
        Wait.Seconds(10, source.Token).Forget();
        source.Cancel();
        Fail().Forget();
        RunFrames(2);
        // A single error shows that the cancelled wait reported nothing, while the exception
        // thrown after NextFrame was passed on by Forget.
        Assert.IsType<InvalidOperationException>(Assert.Single(Errors));

        static async Task Fail()
        {
            await Wait.NextFrame();
            throw new InvalidOperationException();
        }
    }

    [Fact]
    public void Work_of_other_threads_comes_back_to_the_main_thread()
    {
        int thread = 0;
        Task work = Run();
        // The main thread has to keep running frames, since they carry the rest of Run. Blocking
        // on the task here would wait forever.
        while (!work.IsCompleted)
        {
            Thread.Sleep(1);
            RunFrame();
        }

        Assert.Equal(Environment.CurrentManagedThreadId, thread);

        async Task Run()
        {
            await Task.Run(static () => Thread.Sleep(1));
            thread = Environment.CurrentManagedThreadId;
        }
    }

    [Fact]
    public void A_machine_that_slept_pauses_and_resumes_the_game()
    {
        List<string> signals = [];
        MainLoop.PauseChanged += paused => signals.Add($"pause {paused}");
        MainLoop.FocusChanged += focused => signals.Add($"focus {focused}");
        RunFrame();
        RunFrame(3600);
        // One frame of 3600 seconds is taken for sleep: all four signals come within it, and the
        // delta is 0 instead of an hour.
        Assert.Equal(["focus False", "pause True", "pause False", "focus True"], signals);
        Assert.Equal(0, Time.UnscaledDelta);
    }
}
