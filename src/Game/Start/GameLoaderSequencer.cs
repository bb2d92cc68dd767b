namespace BrakmorTolvin.Game;

/// <summary>
/// Runs pieces of work one after the other, for others to wait on. It is never done when one of them fails. The game itself doesn't use it:
/// its start is <c>GameLoader</c>.
/// </summary>
public sealed class GameLoaderSequencer
{
    public bool IsDone { get; private set; }

    public static GameLoaderSequencer New(params Func<Task>[] tasks)
    {
        var sequencer = new GameLoaderSequencer();
        sequencer.Run(tasks).Forget();
        return sequencer;
    }

    /// <summary>Ends when all of them are done.</summary>
    public static Task Yield(params GameLoaderSequencer[] sequencers) =>
        Wait.Until(() => Array.TrueForAll(sequencers, static sequencer => sequencer.IsDone));

    private async Task Run(Func<Task>[] tasks)
    {
        await Wait.NextFrame();
        foreach (Func<Task> task in tasks)
        {
            await task();
        }

        IsDone = true;
    }
}
