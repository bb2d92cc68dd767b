
/*
 * Gives each test the composed screen layers and a data folder of its own, and clears both away
 * afterwards. The constructor sets the folder and drops the default save before composing, and
 * Dispose undoes this after the base class has shut down.
 */
namespace BrakmorTolvin.Game.Tests;

/// <summary>The layers that lie over the game, without the game.</summary>
public abstract class ScreenTest : CanvasTest
{
    protected ScreenTest()
    {
        DataFolder.Path = Path.Combine(Path.GetTempPath(), "screen-" + Guid.NewGuid().ToString("N"));
        DefaultSave.Abandon();
        new SceneObject("ObjectPools").Add<ObjectPoolManager>();
        using (Composition.Begin())
        {
            Layer = ScreenLayers.Compose();
        }
    }

    protected SceneObject Layer { get; }

    protected static bool IsBlocked => TolvinUIController.Instance.IsInputBlocked;

    public override void Dispose()
    {
        base.Dispose();
        DefaultSave.Abandon();
        if (Directory.Exists(DataFolder.Path))
        {
            Directory.Delete(DataFolder.Path, true);
        }

        GC.SuppressFinalize(this);
        // Comes last, so that a failure here leaves no folder behind.
        Assert.Empty(Errors);
    }
}
