namespace BrakmorTolvin.Game;

/// <summary>Where presents walk: anchors of the shown page, or nowhere while the game has no page.</summary>
internal static class PresentPlaces
{
    public static SceneObject? Of(int sector) => null;

    public static SceneObject? OfDrone => null;

    public static SceneObject? OfSpecialVisitor => null;

    public static void ShowSpecialVisitorIn(int sector)
    {
    }
}
