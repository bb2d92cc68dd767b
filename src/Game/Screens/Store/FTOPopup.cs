using BrakmorTolvin.Store;

namespace BrakmorTolvin.Game;

/// <summary>Offers a first pack of gold to players who have never taken one.</summary>
public sealed class FTOPopup : OfferPopup<FTOPopup>
{
    protected override StoreProduct? Product => FirstTimeOffer.Product;

    public void AttemptShowFTOPopup()
    {
        if (FirstTimeOffer.Instance.TryUse())
        {
            OpenModalPopup();
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        TolvinUIController.Instance.arrowSelector?.CameHome += () => OpenWhenCalm(FirstTimeOffer.Instance.TryUse).Forget();
    }
}
