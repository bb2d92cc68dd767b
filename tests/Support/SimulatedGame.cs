
namespace BrakmorTolvin.Tests;

/// <summary>The game's own rules, without a window and without saving, as fast as they run.</summary>
public sealed class SimulatedGame : IDisposable
{
    /// <summary>Seconds of a frame; shorter than any cycle that pays as a whole.</summary>
    private const double Frame = 0.25;

    public SimulatedGame()
    {
        Time.Clock = Clock;
        MainLoop.Start();
        // The same tables give the same report.
        RandomSource.Shared.State = 1;
        GameScenes.Register();
        Scenes.Load(GameScenes.Bootstrap);
        while (GameLoader.Instance.LoadState != GameLoaderState.GameLoaded)
        {
            Play(Frame);
        }

        // Nothing is written from here on.
        TolvinGameController.Instance.Quitting = true;
    }

    public SimulatedClock Clock { get; } = new();

    public void Play(double seconds)
    {
        for (double left = seconds; left > 0; left -= Frame)
        {
            Clock.Advance(Frame);
            MainLoop.RunFrame();
            MainLoop.EndFrame();
        }
    }

    public void Leave(double seconds)
    {
        MainLoop.SetHidden(true);
        Clock.Advance(seconds);
        MainLoop.SetHidden(false);
    }

    public void Dispose()
    {
        MainLoop.Stop();
        Time.Clock = TimeProvider.System;
    }
}
