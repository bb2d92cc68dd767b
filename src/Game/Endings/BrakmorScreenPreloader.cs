using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>
/// Has the pictures of the end of the world painted while the player still thinks about it, and gives their place in the memory back
/// afterwards.
/// </summary>
public sealed class BrakmorScreenPreloader : Component
{
    protected override void OnStarted()
    {
        if (PopupManager.Instance.Get(PopupNames.Brakmor) is not { } popup)
        {
            return;
        }

        popup.OnEnterAnimationEnd += static () =>
        {
            CataclysmDataManager.Instance.LoadedBrakmors.ForEach(static scenario => Paint(scenario.LoadedTemplate!));
            Paint(NewWorld.Figure(EnvironmentVisualsPool.CountNeighbours()));
        };
        popup.OnExitAnimationEnd += static () =>
        {
            Atlas.Free(Ending.Page);
            Atlas.Free(NewWorld.Page);
        };
    }

    private static void Paint(Joint figure)
    {
        foreach (Picture picture in figure.AllPictures())
        {
            // Asking for its place is what gets it painted.
            picture.TryGetRegion(out _, out _);
        }
    }
}
