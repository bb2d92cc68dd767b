using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>
/// Keeps the scenery of every environment that was seen, so that a second visit costs nothing. What isn't shown waits in the container,
/// switched off.
/// </summary>
public sealed class EnvironmentVisualsPool : VisualsPool<EnvironmentVisualsPool>
{
    private readonly EnvironmentVisual?[] m_resources = new EnvironmentVisual?[TolvinConstants.NumEnvironments];
    private int m_neighbours;

    /// <summary>The window shows more, or less, beside the page than the scenery was made for.</summary>
    public bool IsOutdated => m_neighbours != CountNeighbours();

    /// <summary>How many pages of scenery fit beside the page in the present window.</summary>
    public static int CountNeighbours()
    {
        float beside = (Screen.Size.X / Screen.Scale - Theme.Page.Width) / 2;
        return (int)MathF.Ceiling(MathF.Max(beside, 0) / Theme.Page.Width);
    }

    /// <summary>The scenery of an environment, or none for another place.</summary>
    public EnvironmentVisual? GetResource(int environment)
    {
        if (environment is < 0 or >= TolvinConstants.NumEnvironments)
        {
            return null;
        }

        FitToWindow();
        return m_resources[environment] ??= EnvironmentVisual.Create(Container!, Worlds.All[environment], m_neighbours);
    }

    public void ReturnResource(EnvironmentVisual? visual)
    {
        if (visual is null)
        {
            return;
        }

        foreach (SceneObject part in visual.Parts)
        {
            part.Reparent(Container);
        }
    }

    private void FitToWindow()
    {
        if (!IsOutdated)
        {
            return;
        }

        m_neighbours = CountNeighbours();
        foreach (EnvironmentVisual? visual in m_resources)
        {
            foreach (SceneObject part in visual?.Parts ?? [])
            {
                part.DestroyNow();
            }
        }

        Array.Clear(m_resources);
    }
}
