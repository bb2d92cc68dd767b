namespace BrakmorTolvin.Game;

/// <summary>Shows everyone who comes on the horizon of the page.</summary>
public sealed class PresentViews : Component
{
    protected override void OnCreated() => FairieManager.Instance.PresentSpawned += Show;

    private static void Show(FairiePresent present)
    {
        if (present is SpecialEnemy)
        {
            PresentPlaces.ShowSpecialVisitorIn(present.SectorIndex);
        }

        if (PresentPlaces.Of(present) is { } place)
        {
            // Its time may be over before anybody has looked at its world.
            present.Removed += PresentLayout.Compose(place, present).OnRemoved;
        }
    }
}
