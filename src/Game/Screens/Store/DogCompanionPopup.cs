using BrakmorTolvin.Store;

namespace BrakmorTolvin.Game;

/// <summary>Introduces the dog to players who haven't got one, now and then when they come back from a screen.</summary>
public sealed class DogCompanionPopup : OfferPopup<DogCompanionPopup>
{
    protected override StoreProduct? Product => DogCompanionManager.Product;

    protected override void OnCreated()
    {
        base.OnCreated();
        PopupManager.Instance.ScreenClosed += () => OpenWhenCalm(DogCompanionManager.Instance.TryUseOffer).Forget();
    }
}
