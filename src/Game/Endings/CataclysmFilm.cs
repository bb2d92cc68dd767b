using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>The film of one way for the world to end, which has to be loaded before it can be shown.</summary>
public sealed class CataclysmFilm(BrakmorData data, Ending film, TolvinSound sound)
{
    private int m_neighbours;

    public BrakmorData Data => data;

    public Ending Film => film;

    public TolvinSound Sound => sound;

    public UsageState CurrentUsageState { get; set; }

    /// <summary>The film's figure.</summary>
    public Joint? LoadedTemplate { get; private set; }

    /// <summary>False as well when the window has become wider or narrower by a page since.</summary>
    public bool IsLoaded => LoadedTemplate is not null && m_neighbours == EnvironmentVisualsPool.CountNeighbours();

    public void Load()
    {
        FitToWindow();
        CurrentUsageState = UsageState.Loaded;
    }

    /// <summary>The film's figure for the window as it is now.</summary>
    public Joint FitToWindow()
    {
        if (!IsLoaded)
        {
            m_neighbours = EnvironmentVisualsPool.CountNeighbours();
            Film.Mascot = MascotEvolution.GetCurrentDefinition();
            LoadedTemplate = Film.Figure(m_neighbours);
        }

        return LoadedTemplate!;
    }

    /// <summary>Gives the film a frame of its own, so that several in a row hold nothing up.</summary>
    public async Task LoadAsync(Action<CataclysmFilm>? onLoaded = null)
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
