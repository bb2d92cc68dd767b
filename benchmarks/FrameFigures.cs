using BrakmorTolvin.Desktop;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Benchmarks;

/// <summary>What one view of the game costs, frame by frame, in a real window.</summary>
internal static class FrameFigures
{
    public static void Measure(GameWindow window, string name, int frames)
    {
        Figures.AtLeast(name, 1000 / Figures.Time(frames, window.RunFrame), "fps", 120);
        Figures.AtMost($"{name}, update and batch", Figures.Time(frames, static () =>
        {
            MainLoop.RunFrame();
            Graphics.Compose();
            MainLoop.EndFrame();
        }), "ms", 3);
        Figures.AtMost($"{name}, memory allocated", MeasureMemory(window.RunFrame, frames), "bytes", 0);
    }

    /// <summary>What the whole process takes of the processor while the shown window runs at its own pace.</summary>
    public static void MeasureIdling(GameWindow window)
    {
        const int Rate = 60;
        const int Frames = 5 * Rate;
        window.Show();
        while (!Composer.Rendering.IsCompleted)
        {
            window.RunFrame();
        }

        TimeSpan before = Environment.CpuUsage.TotalTime;
        for (int frame = 0; frame < Frames; frame++)
        {
            window.RunFrame();
        }

        // Counted by frames, so that a busy machine, on which they come late, doesn't make it look cheaper.
        double spent = (Environment.CpuUsage.TotalTime - before).TotalSeconds;
        Figures.AtMost("Idling at 60 frames a second", spent * Rate / Frames, "cores", 1);
    }

    /// <summary>
    /// A few small objects go away when the runtime has optimised the code that makes them, which comes late on a busy machine. So a frame
    /// that allocates gets some more chances.
    /// </summary>
    public static long MeasureMemory(Action runFrame, int frames)
    {
        long allocated = long.MaxValue;
        for (int round = 0; round < 5 && allocated > 0; round++)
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
