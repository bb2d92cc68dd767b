/*
 * Deals the items on offer out to a fixed set of cards, again on each opening of the page and
 * after each purchase made on a card.
 */
namespace BrakmorTolvin.Game;

/// <summary>The page with what gold buys: a card for each item that is on offer.</summary>
public sealed class BoostStoreController : Component
{
    public List<BoostShopItem> BoostItems { get; init; } = [];

    public void Refresh()
    {
        int shown = 0;
        foreach (ShopObjectController item in ShopManager.Instance.Items)
        {
            // Only a filled card moves the count on, so skipped items leave no hole, and offers
            // beyond the last card aren't shown.
            if (item.IsOffered && shown < BoostItems.Count)
            {
                BoostItems[shown++].SetData(item);
            }
        }

        for (int index = shown; index < BoostItems.Count; index++)
        {
            BoostItems[index].Hide();
        }
    }

    protected override void OnCreated()
    {
        foreach (BoostShopItem item in BoostItems)
        {
            // The handlers hold the card, not its item, because Refresh may give the card another
            // item.
            item.Row.Button.Clicked += () =>
            {
                if (item.AttemptPurchase())
                {
                    Refresh();
                }
            };
            item.Row.Button.Refused += () =>
            {
                if (item.LacksGold)
                {
                    TolvinUIController.Instance.OpenIAPStore();
                }
            };
        }
    }

    protected override void OnEnabled() => Refresh();
}
