using BrakmorTolvin.Store;

namespace BrakmorTolvin.Game;

/// <summary>Introduces the dog to players who haven't got one, now and then when they come back from a screen.</summary>
public sealed class DogCompanionPopup : OfferPopup<DogCompanionPopup>
{
    protected override StoreProduct? Product => DogCompanionManager.Product;

    protected override void OnStarted() => PopupManager.Instance.ScreenClosed += static () => Instance.AttemptPopupShow().Forget();

    /// <summary>Waits until the other screen has gone, and leaves it when the player has opened the next.</summary>
    private async Task AttemptPopupShow()
    {
        await Wait.RealSeconds(.3);
        if (!PopupManager.Instance.IsAnyOpen && !TolvinUIController.Instance.IsInputBlocked && DogCompanionManager.Instance.TryUseOffer())
        {
            OpenModalPopup();
        }
    }
}
