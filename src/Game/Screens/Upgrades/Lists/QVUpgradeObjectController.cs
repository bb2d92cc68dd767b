/*
 * Ties a card to one upgrade at a time, whose price is compared with the player's cash total.
 */
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>Sells an upgrade for cash.</summary>
public class QVUpgradeObjectController : QVListObjectController
{
    public QVListItem Item { get; private set; } = null!;

    public void SetData(QVListItem item)
    {
        // Must come before Show, which calls UpdatePurchaseable, and that reads Item.
        Item = item;
        (Icon icon, uint colour) = PerksImageDatabase.Find(item);
        Show(item.ObjectId, item.Reward, item.Price, icon, colour);
    }

    public override bool AttemptPurchase() => UpgradesManager.Instance.Purchase(Item);

    /// <summary>
    /// Cash equal to the price is enough.
    /// </summary>
    protected override bool UpdatePurchaseable() => Item.Price <= TolvinGameController.Instance.CurrentCashTotal;
}
