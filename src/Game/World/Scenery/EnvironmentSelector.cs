/*
 * Swaps the scenery on the page when the sector index changes. The pieces belong to
 * EnvironmentVisualsPool: the old ones go back to its container, the new ones are hung at this
 * component's locators. A window resize takes the same path, but only if the number of
 * neighbouring pages has changed.
 */
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>Hangs the scenery of the shown environment into the page.</summary>
public sealed class EnvironmentSelector : Component
{
    public Sector? RootNode { get; set; }

    public GroundView? Ground { get; set; }

    public SceneObject? HorizonLocator { get; set; }

    public SceneObject? AirLocator { get; set; }

    public IReadOnlyList<SceneObject> ForegroundLocators { get; set; } = [];

    /// <summary>In place of those while the environment isn't owned.</summary>
    public IReadOnlyList<SceneObject> WildernessLocators { get; set; } = [];

    public IReadOnlyList<SceneObject> OverlayLocators { get; set; } = [];

    /// <summary>The board with the environment's name.</summary>
    public SceneObject? EnvironmentImage { get; set; }

    public EnvironmentVisual? CurrentVisual { get; private set; }

    public void OnSectorIndexChanged(int currentIndex)
    {
        EnvironmentVisualsPool pool = EnvironmentVisualsPool.Instance;
        // Returning comes first: if the same environment is chosen again, a later return would
        // take the pieces just hung off the page.
        pool.ReturnResource(CurrentVisual);
        CurrentVisual = pool.GetResource(currentIndex);
        // An index outside the environments gives no scenery. Leaving here also keeps it from
        // indexing Worlds.All.
        if (CurrentVisual is not { } visual)
        {
            return;
        }

        Ground?.Show(Worlds.All[currentIndex]);
        visual.Horizon.Reparent(HorizonLocator);
        visual.Air.Reparent(AirLocator);
        Hang(visual.Foregrounds, ForegroundLocators);
        Hang(visual.Wilderness, WildernessLocators);
        Hang(visual.Overlays, OverlayLocators);
        EnvironmentImage?.Fill(WorldSigns.Sign(Worlds.All[currentIndex].Palette.Sign));
    }

    protected override void OnCreated() => RootNode!.OnSectorIndexChangedEvent += OnSectorIndexChanged;

    protected override void OnEnabled() => Screen.Resized += FollowWindow;

    protected override void OnDisabled() => Screen.Resized -= FollowWindow;

    /// <summary>
    /// Pairs by position, and the shorter list sets the end; a part without a locator stays in the
    /// pool's container.
    /// </summary>
    private static void Hang(IReadOnlyList<SceneObject> parts, IReadOnlyList<SceneObject> locators)
    {
        for (int index = 0; index < Math.Min(parts.Count, locators.Count); index++)
        {
            parts[index].Reparent(locators[index]);
        }
    }

    /// <summary>
    /// Asking the pool again makes it destroy and rebuild the outdated scenery. A resize missed
    /// while disabled is caught at the next sector change, since GetResource checks the fit too.
    /// </summary>
    private void FollowWindow()
    {
        if (CurrentVisual is not null && EnvironmentVisualsPool.Instance.IsOutdated)
        {
            OnSectorIndexChanged(RootNode!.SectorIndex);
        }
    }
}
