namespace BrakmorTolvin.Game;

public static class SceneObjectExtensions
{
    /// <summary>Hangs an object exactly where a locator is, as large as that and not turned.</summary>
    public static void Reparent(this SceneObject? item, SceneObject? locator)
    {
        if (item is not null)
        {
            item.SetParent(locator);
            item.Placement = Placement.Identity;
        }
    }
}
