using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>
/// Has the pictures of the screen with the red button painted before they are seen: the screen's own soon after the start, the films
/// while the player still thinks about it. The films' place in the memory is given back afterwards.
/// </summary>
public sealed class BrakmorScreenPreloader : Component
{
    private const double SecondsAfterStart = 6;

    protected override void OnStarted()
    {
        if (PopupManager.Instance.Get(PopupNames.Brakmor) is not { } popup)
        {
            return;
        }

        PaintScreen().Forget();
        popup.OnEnterAnimationEnd += PaintFilms;
        popup.OnExitAnimationEnd += static () =>
        {
            Atlas.Free(Ending.Page);
            Atlas.Free(NewWorld.Page);
        };
    }

    private static async Task PaintScreen()
    {
        await Wait.RealSeconds(SecondsAfterStart);
        await Atlas.Preload(BrakmorScenery.Figure(EnvironmentVisualsPool.CountNeighbours()).AllPictures());
        await Atlas.Preload(Joint.Group(BrakmorConsole.Pedestal(true), BrakmorConsole.Cap(), BrakmorConsole.Glass()).AllPictures());
    }

    private static void PaintFilms()
    {
        foreach (BrakmorData scenario in CataclysmDataManager.Instance.LoadedBrakmors)
        {
            Atlas.Preload(scenario.LoadedTemplate!.AllPictures()).Forget();
        }

        Atlas.Preload(NewWorld.Figure(EnvironmentVisualsPool.CountNeighbours()).AllPictures()).Forget();
    }
}
