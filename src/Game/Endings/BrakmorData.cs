using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>One way for the world to end: its film and sound, and when it may come.</summary>
public sealed class BrakmorData : DatabaseEntry
{
    private int m_neighbours;

    public required Ending Film { get; init; }

    public required TolvinSound Sound { get; init; }

    /// <summary>Only a timed event brings it.</summary>
    public bool IsEventOnly { get; init; }

    /// <summary>So many worlds have to end first.</summary>
    public int MinNumResetsRequired { get; init; }

    public UsageState CurrentUsageState { get; set; }

    /// <summary>The film's figure.</summary>
    public Joint? LoadedTemplate { get; private set; }

    /// <summary>False as well when the window has become wider or narrower by a page since.</summary>
    public bool IsLoaded => LoadedTemplate is not null && m_neighbours == EnvironmentVisualsPool.CountNeighbours();

    public void Load()
    {
        if (!IsLoaded)
        {
            m_neighbours = EnvironmentVisualsPool.CountNeighbours();
            LoadedTemplate = Film.Figure(m_neighbours);
        }

        CurrentUsageState = UsageState.Loaded;
    }

    /// <summary>Gives the film a frame of its own, so that several in a row hold nothing up.</summary>
    public async Task LoadAsync(Action<BrakmorData>? onLoaded = null)
    {
        await Wait.NextFrame();
        Load();
        onLoaded?.Invoke(this);
    }

    public void Unload()
    {
        LoadedTemplate = null;
        CurrentUsageState = UsageState.Unloaded;
    }
}

public enum UsageState
{
    Unloaded,
    Loaded,

    /// <summary>On show.</summary>
    InUse,
    PendingUnload,
}
