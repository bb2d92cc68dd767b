/*
 * Measures how much rendering sounds in the background slows the frames, then what it costs to
 * load, render, mix and hold them. MeasureFrames alternates quiet rounds with rounds beside a
 * rendering task and compares their medians. MeasureMemoryAndMixing needs no window: it opens the
 * sound with an Ear, which hands it the mixer to call directly. Both use the same temporary
 * folder, and each starts and stops the main loop itself.
 */
using System.Diagnostics;
using BrakmorTolvin.Desktop;
using BrakmorTolvin.Engine;
using BrakmorTolvin.Game;
using BrakmorTolvin.Synth;

namespace BrakmorTolvin.Benchmarks;

/// <summary>What sound costs: memory, mixing, and the frames during which it is rendered.</summary>
internal static class SoundFigures
{
    // Rounds with and without rendering take turns, so that whatever else the machine does weighs on both.
    private const int Rounds = 10;
    private const int FramesPerRound = 60;

    public static void Run()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        MeasureFrames(folder);
        MeasureMemoryAndMixing(folder);
        Directory.Delete(folder, true);
    }

    private static void MeasureFrames(string folder)
    {
        using var window = new GameWindow(720, 1280);
        MainLoop.Start();
        Composer.Compose();
        Scenes.Load(GameScenes.Game);
        // Runs a frame before it first asks, since the count may be 0 until something has been
        // drawn.
        do
        {
            window.RunFrame();
        }
        while (Atlas.Waiting > 0);

        SoundLibrary library = new(Resources.Folder, folder);
        List<Round> quiet = [];
        List<Round> busy = [];
        for (int round = 0; round < Rounds; round++)
        {
            quiet.Add(RunFrames(window));
            // A cancelled source cannot be used again, so each round has its own.
            using var end = new CancellationTokenSource();
            var rendering = Task.Run(() => library.PrepareAllAsync(end.Token));
            busy.Add(RunFrames(window));
            end.Cancel();
            // The continuation completes however the rendering ended, so a cancellation does not
            // throw here. Waiting for it keeps the rendering out of the next quiet round.
            rendering.ContinueWith(static _ => { }).Wait();
        }

        Figures.AtMost("Rendering sounds adds to a usual frame", Compare(static round => round.Usual), "ms", 1);

        // Not of all rounds together: the machine's own hiccups would decide. A frame may take 16 ms before anybody notices.
        Figures.AtMost("It adds to the slowest of each second", Compare(static round => round.Slowest), "ms", 8);
        MainLoop.Stop();

        // Medians of 5.4 ms busy and 5 ms quiet give 0.4; noise can make it negative.
        double Compare(Func<Round, double> figure) => Middle(busy.Select(figure)) - Middle(quiet.Select(figure));
    }

    private static Round RunFrames(GameWindow window)
    {
        double[] spent = new double[FramesPerRound];
        for (int frame = 0; frame < FramesPerRound; frame++)
        {
            long start = Stopwatch.GetTimestamp();
            window.RunFrame();
            spent[frame] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }

        return new Round(Middle(spent), spent.Max());
    }

    private static double Middle(IEnumerable<double> figures)
    {
        double[] sorted = [.. figures.Order()];
        // Of an even count this is the upper middle one: index 5 of ten rounds. There must be at
        // least one figure.
        return sorted[sorted.Length / 2];
    }

    private static void MeasureMemoryAndMixing(string folder)
    {
        const int Voices = 20;
        const int Block = 480;
        MainLoop.Start();
        var ear = new Ear();
        Sound.Open(ear);
        // Forces a collection, as the count at the end does, so that garbage is in neither.
        long before = GC.GetTotalMemory(true);
        long start = Stopwatch.GetTimestamp();
        SoundLibrary library = new(Resources.Folder, folder);
        Figures.AtMost("Reading all scores, on a worker thread", Stopwatch.GetElapsedTime(start).TotalMilliseconds, "ms", 1000);
        start = Stopwatch.GetTimestamp();
        library.PrepareAllAsync().Wait();
        Figures.AtMost("Rendering all sounds, once for music", Stopwatch.GetElapsedTime(start).TotalSeconds, "s", 60);

        Sound.Play(library.Track("Main0")!, SoundGroup.Music, isLoop: true);
        Sound.Play(library.Track("Wheel")!, SoundGroup.Music, isLoop: true);
        // Two tracks are playing already, so up to 18 effects make the twenty voices.
        foreach (string name in library.EffectNames.Take(Voices - 2))
        {
            Sound.Play(library.Effect(name)!, SoundGroup.Effects, isLoop: true);
        }

        float[] output = new float[Block * 2];
        double spent = Figures.Time(2000, () => ear.Mixer!.Mix(output));
        // Divides the mixing time by the time that the block lasts. At a rate of 48,000, say, 480
        // steps last 10 ms, and 0.5 ms of mixing would be 5 %.
        Figures.AtMost("Mixing twenty voices, share of a core", spent / (1000.0 * Block / SoundMixer.Rate) * 100, "%", 5);
        Figures.AtMost("All sound in memory", (GC.GetTotalMemory(true) - before) / 1e6, "MB", 60);
        // Without this the library could be collected before the count above, and its sounds would
        // be missing from it.
        GC.KeepAlive(library);
        MainLoop.Stop();
    }

    /// <summary>
    /// Plays nothing and only keeps the mixer, which is null until Start is called.
    /// </summary>
    private sealed class Ear : ISoundDevice
    {
        public SoundMixer? Mixer { get; private set; }

        public bool Start(SoundMixer mixer)
        {
            Mixer = mixer;
            return true;
        }

        public void Dispose() { }
    }

    /// <summary>The frames of a second, in milliseconds.</summary>
    private readonly record struct Round(double Usual, double Slowest);
}
