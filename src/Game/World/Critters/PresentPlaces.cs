namespace BrakmorTolvin.Game;

/// <summary>Where presents walk: anchors on the horizon of the page, or nowhere while the game has no page.</summary>
internal static class PresentPlaces
{
    public static SceneObject? OfEffects => Page?.PresentParticlesContainer;

    private static Sector? Page => Sector.Exists ? Sector.Instance : null;

    public static SceneObject? Of(FairiePresent present) => present switch
    {
        IVIPresent => Page?.IviLocator,
        SpecialEnemy => Page?.SpecialPresentLocator,
        _ => Page?.PresentLocators[present.SectorIndex],
    };

    public static void ShowSpecialVisitorIn(int sector)
    {
        if (Page is { } page)
        {
            page.SpecialPresentSector = sector;
            page.SpecialPresentLocator?.Active = page.SectorIndex == sector;
        }
    }
}
