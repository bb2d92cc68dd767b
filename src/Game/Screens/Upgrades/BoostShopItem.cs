using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>Sells an item of the gold shop.</summary>
public sealed class BoostShopItem : QVListObjectController
{
    private ShopObjectController m_item = null!;

    public void SetData(ShopObjectController item)
    {
        m_item = item;
        (Icon icon, uint colour) = item.ObjectId switch
        {
            "InvestorClaim" => (Icon.Mutant, Theme.DoneBar),
            "TimeWarp7" => (Icon.Clock, Theme.Blue),
            "Wheel4x" => (Icon.Wheel, Theme.Pink),
            _ => (Icon.Coin, Theme.Amber),
        };
        Show(item.ObjectId, item.Amount, item.Price, icon, colour);
    }

    public override bool AttemptPurchase() => m_item.OnPurchase();

    protected override bool UpdatePurchaseable() => m_item.IsPurchaseable;
}
