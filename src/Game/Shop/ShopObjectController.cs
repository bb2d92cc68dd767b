/*
 * Reads one row of the shop's table and carries out its purchase: find what the item grants, take
 * the price, grant it, save.
 */
namespace BrakmorTolvin.Game;

/// <summary>One item of the shop's table, and what buying it brings.</summary>
public sealed class ShopObjectController(ValueMap row)
{
    /// <summary>
    /// 7 * 24 * 3600, for the seven days of TimeWarp7.
    /// </summary>
    private const double SecondsInWeek = 604800;

    public string ObjectId { get; } = row.GetText("ObjectId");

    public CashType CashType { get; } = row.GetEnum<CashType>("CashType");

    public double Price { get; } = row.GetAmount("Cost");

    /// <summary>
    /// Tells only whether the price can be paid now; OnPurchase relies on the result of the payment
    /// itself.
    /// </summary>
    public bool IsPurchaseable => CashType switch
    {
        CashType.Money => Price <= TolvinGameController.Instance.CurrentCashTotal,
        CashType.Gold => Price <= TolvinGameController.Instance.CurrentGoldTotal,
        _ => false,
    };

    /// <summary>Pays and then grants the item. An item that the game doesn't know costs nothing.</summary>
    public bool OnPurchase()
    {
        TolvinGameController controller = TolvinGameController.Instance;
        // Only picks the action. The earnings of TimeWarp7 are worked out when it runs, after the
        // payment.
        Action? grant = ObjectId switch
        {
            "InvestorClaim" => controller.InvestorsClaimed,
            "TimeWarp7" => () => controller.AddCash(controller.EarningsInTimePeriod(SecondsInWeek)),
            "Multiplier3x" => ShopManager.Instance.MultiplierPurchased,
            "Wheel4x" => () => controller.HasBought4xWheel = true,
            _ => null,
        };
        // The order matters: with no grant the payment is not even tried.
        if (grant is null || !PurchaseReceipt())
        {
            return false;
        }

        grant();
        // Counted and saved after the grant, so that the save holds both the payment and the item.
        controller.SaveableActions++;
        controller.SaveData(false);
        return true;
    }

    private bool PurchaseReceipt() => CashType switch
    {
        CashType.Money => TolvinGameController.Instance.RemoveCash(Price),
        CashType.Gold => TolvinGameController.Instance.RemoveGold(Price),
        _ => false,
    };
}
