namespace BrakmorTolvin.Game;

/// <summary>The steps of the start, in their order.</summary>
public enum GameLoaderState
{
    None,
    TalvexStep,
    LoadRemoteDataStep,
    LoadProductCatalogueStep,
    TolvinGameControllerStep,
    CloudStep,
    ConsentStep,
    TutorialStep,
    WelcomeBackStep,
    EventIntroStep,
    DeferredPurchaseStep,
    GameLoaded,
}
