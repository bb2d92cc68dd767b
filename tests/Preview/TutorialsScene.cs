/*
 * Registers a scene for each tutorial type, whose loading sets off Show. Show loads the game on
 * top, waits for it, buys a first room and then starts the tutorial. Nothing awaits that task, so
 * the tutorial appears some frames after the scene was loaded.
 */
using BrakmorTolvin.Engine;
using BrakmorTolvin.Game;
using BrakmorTolvin.Rules;

namespace BrakmorTolvin.Preview;

/// <summary>The raccoon explains one thing, such as "Tutorial.UnlockUpgrades".</summary>
internal static class TutorialsScene
{
    public static void Register()
    {
        foreach (TutorialType type in Enum.GetValues<TutorialType>())
        {
            Scenes.Register("Tutorial." + type, () => Show(type).Forget());
        }
    }

    private static async Task Show(TutorialType type)
    {
        Scenes.Load(GameScenes.Bootstrap, additive: true);
        await Wait.Until(static () => GameLoader.Exists && GameLoader.Instance.LoadState == GameLoaderState.GameLoaded);
        // The cash comes before the purchases, which go on until the room has reached level 1.
        TolvinGameController.Instance.AddCash(1000, true);
        CurrencyGenerator room = CurrencyGeneratorManager.Instance.GetGenerator(0, 0);
        room.Purchase();
        while (room.CurrentLevel.Level < 1)
        {
            room.PurchaseMore();
        }

        if (type == TutorialType.UseBrakmor)
        {
            PopupManager.Instance.Get(PopupNames.Brakmor)!.OpenPopup();
        }

        await Wait.Seconds(.5);
        // What the manager remembers of this tutorial is dropped before it is started.
        TutorialManager.Instance.Forget(type);
        TutorialManager.Instance.StartTutorial(type);
    }
}
