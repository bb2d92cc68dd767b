using BrakmorTolvin.Desktop;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Benchmarks;

/// <summary>What one view of the game costs, frame by frame, in a real window.</summary>
internal static class FrameFigures
{
    public static void Measure(GameWindow window, string name, int frames)
    {
        Figures.AtLeast(name, 1000 / Figures.Time(frames, window.RunFrame), "fps", 60);
        Figures.AtMost($"{name}, update and batch", Figures.Time(frames, static () =>
        {
            MainLoop.RunFrame();
            Graphics.Compose();
            MainLoop.EndFrame();
        }), "ms", 3);
        Figures.AtMost($"{name}, memory allocated", MeasureMemory(window, frames), "bytes", 0);
    }

    /// <summary>The median frame: now and then one saves, a number changes its text, or a critter arrives.</summary>
    private static double MeasureMemory(GameWindow window, int frames)
    {
        long[] allocated = new long[frames];
        for (int frame = 0; frame < frames; frame++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            window.RunFrame();
            allocated[frame] = GC.GetAllocatedBytesForCurrentThread() - before;
        }

        Array.Sort(allocated);
        return allocated[frames / 2];
    }
}
