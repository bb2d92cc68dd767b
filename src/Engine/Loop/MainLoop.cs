namespace BrakmorTolvin.Engine;

/// <summary>
/// Runs the game frame by frame on one thread. The program calls <see cref="RunFrame"/> for every picture; a test calls it as
/// often as it likes, on a clock of its own.
/// </summary>
public static class MainLoop
{
    /// <summary>A longer gap between two frames means that the machine slept.</summary>
    public const double SleepGap = 5;

    private const int MostFixedStepsPerFrame = 8;

    private static readonly MainThread s_thread = new();
    private static double s_lastFrame;
    private static DateTimeOffset s_lastFrameDate;
    private static float s_fixedDebt;

    /// <summary>Raised before the components hear of it.</summary>
    public static event Action<bool>? PauseChanged;

    public static event Action<bool>? FocusChanged;

    public static event Action? Quitting;

    /// <summary>Raised once, before the objects go, so that plain objects can end with the engine as well.</summary>
    public static event Action? Stopping;

    public static bool IsPaused { get; private set; }

    public static bool IsFocused { get; private set; }

    public static bool IsQuitting { get; private set; }

    /// <summary>The game has asked to end; the program does so after the frame.</summary>
    public static bool IsQuitWanted { get; private set; }

    /// <summary>Makes the calling thread the main thread and begins to count time.</summary>
    public static void Start()
    {
        SynchronizationContext.SetSynchronizationContext(s_thread);
        s_thread.TakeOver();
        Time.Start();
        s_lastFrame = 0;
        s_lastFrameDate = Time.Clock.GetUtcNow();
        s_fixedDebt = 0;
        IsPaused = false;
        IsFocused = true;
        IsQuitting = false;
        IsQuitWanted = false;
    }

    /// <summary>Runs one frame with the real time that has passed since the last one.</summary>
    public static void RunFrame()
    {
        double now = Time.SinceStart;
        double passed = now - s_lastFrame;
        s_lastFrame = now;

        // On some systems the clock that measures frames stands still while the machine sleeps; dates go on everywhere.
        DateTimeOffset date = Time.Clock.GetUtcNow();
        double passedByDate = (date - s_lastFrameDate).TotalSeconds;
        s_lastFrameDate = date;
        if (Math.Max(passed, passedByDate) > SleepGap)
        {
            PassSleep();
            passed = 0;
        }

        Time.Advance((float)passed);
        RunFixedSteps();
        Pointer.Dispatch();
        Keyboard.Dispatch();
        s_thread.RunPosted();
        Waiters.Frame.Run();
        TweenRun.RunAll();
        Scenes.Callbacks.RunFrame();
        Scenes.Callbacks.RunLateFrame();
        Layout.Run();
        Sound.PassFrame();
    }

    /// <summary>Ends the frame after its picture has been drawn.</summary>
    public static void EndFrame()
    {
        Waiters.EndOfFrame.Run();
        Scenes.DestroyWaiting();
    }

    /// <summary>Tells the game that its window was hidden (true) or shown again (false).</summary>
    public static void SetHidden(bool hidden)
    {
        if (hidden)
        {
            SetFocus(false);
            SetPause(true);
        }
        else
        {
            SetPause(false);
            SetFocus(true);
        }
    }

    /// <summary>Asks the program to end as if its window was closed.</summary>
    public static void RequestQuit() => IsQuitWanted = true;

    /// <summary>Tells the game that the process is about to end.</summary>
    public static void Quit()
    {
        if (IsQuitting)
        {
            return;
        }

        IsQuitting = true;
        Guard(Quitting);

        // What has just come to its end, such as a video, is paid before the game saves.
        Waiters.Frame.Run();
        Scenes.Callbacks.RunQuitting();
    }

    /// <summary>Destroys every object and drops every wait. A new <see cref="Start"/> begins from nothing.</summary>
    public static void Stop()
    {
        foreach (Action listener in Delegate.EnumerateInvocationList(Stopping))
        {
            Guard(listener);
        }

        Stopping = null;
        Scenes.Reset();
        Atlas.Clear();
        Layout.Clear();
        Pointer.Clear();
        Keyboard.Clear();
        Waiters.Clear();
        TweenRun.Clear();
        Sound.Reset();
        s_thread.Clear();
        PauseChanged = null;
        FocusChanged = null;
        Quitting = null;
    }

    public static bool IsMainThread => s_thread.IsCurrent;

    /// <summary>Runs an action on the main thread, in the next frame.</summary>
    public static void Post(Action action) => s_thread.Post(static state => ((Action)state!)(), action);

    private static void PassSleep()
    {
        if (IsPaused)
        {
            return;
        }

        SetHidden(true);
        SetHidden(false);
    }

    private static void RunFixedSteps()
    {
        s_fixedDebt = Math.Min(s_fixedDebt + Time.Delta, MostFixedStepsPerFrame * Time.FixedDelta);
        while (s_fixedDebt >= Time.FixedDelta)
        {
            s_fixedDebt -= Time.FixedDelta;
            Scenes.Callbacks.RunFixedStep();
        }
    }

    private static void SetPause(bool paused)
    {
        if (IsPaused == paused)
        {
            return;
        }

        IsPaused = paused;
        Guard(PauseChanged, paused);
        Scenes.Callbacks.RunPauseChanged(paused);
    }

    private static void SetFocus(bool focused)
    {
        if (IsFocused == focused)
        {
            return;
        }

        IsFocused = focused;
        Guard(FocusChanged, focused);
        Scenes.Callbacks.RunFocusChanged(focused);
    }

    private static void Guard(Action? listeners)
    {
        try
        {
            listeners?.Invoke();
        }
        catch (Exception exception)
        {
            Faults.Report(exception, "Main loop");
        }
    }

    private static void Guard(Action<bool>? listeners, bool value)
    {
        try
        {
            listeners?.Invoke(value);
        }
        catch (Exception exception)
        {
            Faults.Report(exception, "Main loop");
        }
    }
}
