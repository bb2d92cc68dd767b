namespace BrakmorTolvin.Engine;

/// <summary>Waits of the main loop: what follows an awaited one runs on the main thread, within a frame.</summary>
public static class Wait
{
    private static readonly Func<bool> s_now = static () => true;

    public static Task NextFrame(CancellationToken cancellation = default) => Waiters.Frame.Add(s_now, cancellation);

    public static Task Frames(int count, CancellationToken cancellation = default)
    {
        int last = Time.FrameCount + count;
        return count <= 0 ? Task.CompletedTask : Waiters.Frame.Add(() => Time.FrameCount >= last, cancellation);
    }

    /// <summary>Until this frame's picture has been drawn.</summary>
    public static Task EndOfFrame(CancellationToken cancellation = default) => Waiters.EndOfFrame.Add(s_now, cancellation);

    /// <summary>Until a condition holds; it is tested at once and then in every frame.</summary>
    public static Task Until(Func<bool> condition, CancellationToken cancellation = default) =>
        cancellation.IsCancellationRequested ? Task.FromCanceled(cancellation)
        : condition() ? Task.CompletedTask
        : Waiters.Frame.Add(condition, cancellation);

    /// <summary>Seconds of game time, which stands still while <see cref="Time.Scale"/> is 0.</summary>
    public static Task Seconds(double seconds, CancellationToken cancellation = default)
    {
        double end = Time.Now + seconds;
        return Waiters.Frame.Add(() => Time.Now >= end, cancellation);
    }

    /// <summary>Seconds of real time.</summary>
    public static Task RealSeconds(double seconds, CancellationToken cancellation = default)
    {
        double end = Time.UnscaledNow + seconds;
        return Waiters.Frame.Add(() => Time.UnscaledNow >= end, cancellation);
    }

    /// <summary>Lets a task run on its own; an error in it is reported.</summary>
    public static void Forget(this Task task) => _ = Observe(task);

    // Not "async void", which a host such as a test runner would wait for, also after the loop has dropped the task.
    private static async Task Observe(Task task)
    {
        try
        {
            await task;
        }
        catch (OperationCanceledException)
        {
            // Whoever cancelled knows about it.
        }
        catch (Exception exception)
        {
            Faults.Report(exception, "Unobserved task");
        }
    }
}
