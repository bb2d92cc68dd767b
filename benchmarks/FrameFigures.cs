using System.Diagnostics;
using BrakmorTolvin.Desktop;
using BrakmorTolvin.Engine;
using BrakmorTolvin.Game;

namespace BrakmorTolvin.Benchmarks;

/// <summary>What one view of the game costs, frame by frame, in a real window.</summary>
internal static class FrameFigures
{
    public static void Measure(GameWindow window, string name, int frames)
    {
        CloseOffers(window);
        Figures.AtLeast(name, 1000 / Figures.Time(frames, window.RunFrame), "fps", 120);
        Figures.AtMost($"{name}, update and batch", Figures.Time(frames, static () =>
        {
            MainLoop.RunFrame();
            Graphics.Compose();
            MainLoop.EndFrame();
        }), "ms", 3);
        Figures.AtMost($"{name}, memory allocated", MeasureMemory(window.RunFrame, frames), "bytes", 0);
    }

    /// <summary>Some open by themselves, and the view behind them stands still.</summary>
    private static void CloseOffers(GameWindow window)
    {
        while (PopupManager.Instance.Popups.Find(static popup => popup is { Object.Active: true }) is { } offer)
        {
            if (offer.IsOpen)
            {
                offer.ClosePopup();
            }

            window.RunFrame();
        }
    }

    /// <summary>What the whole process takes of the processor while nobody touches the game, beside what it takes in play.</summary>
    public static void MeasureIdling(GameWindow window)
    {
        const int Rounds = 3;
        window.Show();
        while (!Composer.Rendering.IsCompleted)
        {
            window.RunFrame();
        }

        double played = 0;
        double idled = 0;
        for (int round = 0; round < Rounds; round++)
        {
            // On a busy machine the frames of play come late, which must not make them look cheaper.
            window.TimeToRest = TimeSpan.MaxValue;
            (double spent, _, int frames) = MeasureProcessor(window);
            played += spent / frames * 60;

            window.TimeToRest = TimeSpan.Zero;
            (spent, double passed, _) = MeasureProcessor(window);
            idled += spent / passed;
        }

        // Half the frames are half the work. The rest is room for systems that count a process's time in coarse steps.
        Figures.AtMost("Idling, processor time against play", idled / played, "times", 0.75);
    }

    private static (double Spent, double Passed, int Frames) MeasureProcessor(GameWindow window)
    {
        const int Seconds = 3;
        TimeSpan before = Environment.CpuUsage.TotalTime;
        long start = Stopwatch.GetTimestamp();
        int frames = 0;
        for (; Stopwatch.GetElapsedTime(start).TotalSeconds < Seconds; frames++)
        {
            window.RunFrame();
        }

        return ((Environment.CpuUsage.TotalTime - before).TotalSeconds, Stopwatch.GetElapsedTime(start).TotalSeconds, frames);
    }

    /// <summary>
    /// A few small objects go away when the runtime has optimised the code that makes them, which comes late on a busy machine. So a frame
    /// that allocates gets some more chances.
    /// </summary>
    public static long MeasureMemory(Action runFrame, int frames)
    {
        long allocated = long.MaxValue;
        for (int round = 0; round < 25 && allocated > 0; round++)
        {
            allocated = MeasureMemoryOnce(runFrame, frames);
        }

        return allocated;
    }

    /// <summary>The median frame: now and then one saves, a number changes its text, or a critter arrives.</summary>
    private static long MeasureMemoryOnce(Action runFrame, int frames)
    {
        long[] allocated = new long[frames];
        for (int frame = 0; frame < frames; frame++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            runFrame();
            allocated[frame] = GC.GetAllocatedBytesForCurrentThread() - before;
        }

        Array.Sort(allocated);
        return allocated[frames / 2];
    }
}
