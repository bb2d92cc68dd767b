/*
 * Measures the engine with thousands of sprites that drift about a canvas. Both measurements share
 * one window, but each fills a scene through Fill, which starts the main loop, and stops the loop
 * at its end. The first times only update and batching, the second whole frames of the window and
 * their allocations.
 */
using System.Numerics;
using BrakmorTolvin.Desktop;
using BrakmorTolvin.Engine;
using SkiaSharp;

namespace BrakmorTolvin.Benchmarks;

/// <summary>Frames and memory, in a real window.</summary>
internal static class EngineFigures
{
    /// <summary>
    /// Hues lie 9 degrees apart, so the last of the forty is at 351 and none repeats. Fill deals
    /// them out in turn.
    /// </summary>
    private static readonly Picture[] s_pictures = [.. Enumerable.Range(0, 40).Select(static index =>
        new Picture($"item {index}", new Box(-16, -16, 16, 16), canvas =>
        {
            using var paint = new SKPaint { IsAntialias = true, Color = SKColor.FromHsv(index * 9, 80, 100) };
            canvas.DrawCircle(0, 0, 15, paint);
        }))];

    public static void Run()
    {
        using var window = new GameWindow(720, 1280);
        MeasureObjects();
        MeasureSprites(window);
    }

    private static void MeasureObjects()
    {
        Fill(5000);
        // Calls the steps of a frame by hand, so whatever else window.RunFrame does stays out of
        // this figure.
        double spent = Figures.Time(300, static () =>
        {
            MainLoop.RunFrame();
            Graphics.Compose();
            MainLoop.EndFrame();
        });
        Figures.AtMost("5,000 moving objects, update and batch", spent, "ms", 2);
        MainLoop.Stop();
    }

    private static void MeasureSprites(GameWindow window)
    {
        const int Frames = 300;
        Fill(3000);
        window.RunFrame();
        double spent = Figures.Time(Frames, window.RunFrame);
        Figures.AtLeast("3,000 moving sprites", 1000 / spent, "fps", 60);

        // A mean, not a median: 300 bytes in just one of the 300 frames show as 1 and break the
        // limit of 0.
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int frame = 0; frame < Frames; frame++)
        {
            window.RunFrame();
        }

        Figures.AtMost("Memory allocated in a steady frame", (GC.GetAllocatedBytesForCurrentThread() - before) / (double)Frames, "bytes",
            0);
        MainLoop.Stop();
    }

    private static void Fill(int count)
    {
        MainLoop.Start();
        SceneObject top = Canvas.Create("Top");
        var random = new RandomSource(7);
        for (int index = 0; index < count; index++)
        {
            var item = new SceneObject("Item", top) { Position = new Vector2(random.Next(0, 720), random.Next(0, 1280)) };
            item.Add<Sprite>(sprite => sprite.Picture = s_pictures[index % s_pictures.Length]);
            item.Add<Wanderer>(wanderer => wanderer.Speed = new Vector2(random.Next(-90f, 90f), random.Next(-90f, 90f)));
        }
    }

    private sealed class Wanderer : Component
    {
        public Vector2 Speed { get; set; }

        protected override void OnFrame()
        {
            Vector2 next = Object.Position + Speed * Time.Delta;
            // A position beyond the edge is still taken, and only the speed turns. At 90 a second
            // and 1/60 s a frame, 719.5 goes to 721 and then back to 719.5.
            Speed = new Vector2(next.X is < 0 or > 720 ? -Speed.X : Speed.X, next.Y is < 0 or > 1280 ? -Speed.Y : Speed.Y);
            Object.Position = next;
        }
    }
}
