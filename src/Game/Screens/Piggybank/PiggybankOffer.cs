using BrakmorTolvin.Store;

namespace BrakmorTolvin.Game;

/// <summary>Lets the piggy bank's screen sell what the store has under its name, at the price of the moment.</summary>
public sealed class PiggybankOffer : Component
{
    protected override void OnEnabled()
    {
        StoreManager.StoreUpdated += Refresh;
        Refresh();
    }

    protected override void OnDisabled() => StoreManager.StoreUpdated -= Refresh;

    private static void Refresh()
    {
        StoreProduct? product = StoreManager.Instance.Catalogue[PiggybankManager.PiggybankProductID];
        string price = product is { Enabled: true } ? product.PurchaseInformation?.Pricing?.GetLocalisedPrice(true) ?? "" : "";
        PiggybankPopup.Instance.SetOffer(price, () => QVPurchaseManager.Instance.PurchaseProduct(product),
            () => product is null ? 0 : PresentTimer.GetSecondsLeft(product));
    }
}
