/*
 * Counts open scopes in static state and touches the display's timeout only when the count leaves
 * 0 or comes back to it. Push and Pop can also be called directly, but they share the count with
 * the instances, so each push needs exactly one pop.
 */
namespace BrakmorTolvin.Core;

/// <summary>Keeps the display on from the first open scope until the last one is closed. The game itself doesn't use it.</summary>
public sealed class SleepSupressionScope : IDisposable
{
    public const int NEVER_SLEEP = -1;

    private static int s_supressionCount;
    private static int s_prevTimeout;

    public SleepSupressionScope() => Push();

    public static void Push()
    {
        if (s_supressionCount == 0)
        {
            Log.Info(LogID.PLATFORM, "Suppressing sleep timeout");
            // Read before it is overwritten, and only by the first push; a nested one would save
            // NEVER_SLEEP.
            s_prevTimeout = ScreenUtils.Display.SleepTimeout;
            ScreenUtils.Display.SleepTimeout = NEVER_SLEEP;
        }

        s_supressionCount++;
        Log.Verbose(LogID.PLATFORM, "SleepSupressionScope.Push = {0}", s_supressionCount);
    }

    public static void Pop()
    {
        s_supressionCount--;
        if (s_supressionCount == 0)
        {
            Log.Info(LogID.PLATFORM, "Restoring sleep timeout {0}", s_prevTimeout);
            ScreenUtils.Display.SleepTimeout = s_prevTimeout;
        }

        Log.Verbose(LogID.PLATFORM, "SleepSupressionScope.Pop = {0}", s_supressionCount);
        // A pop without a push leaves the timeout alone, and going back to 0 lets the next push
        // save it again.
        if (s_supressionCount < 0)
        {
            Log.Error(LogID.PLATFORM, "Sleep Suppression is < 0! {0}", s_supressionCount);
            s_supressionCount = 0;
        }
    }

    public void Dispose() => Pop();
}
