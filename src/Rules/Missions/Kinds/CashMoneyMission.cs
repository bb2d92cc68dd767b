/*
 * Completes on the shop's CoinClonerPurchased event, while the share shown before that compares
 * the player's gold with the cloner's price.
 */
namespace BrakmorTolvin.Rules;

/// <summary>To buy a coin cloner.</summary>
public sealed class CashMoneyMission : Mission
{
    public override string GetTitle() => "Cash_Money_Name";

    public override string GetDescription() => "Cash_Money_Desc";

    protected override void Listen() => ShopManager.Instance.CoinClonerPurchased += SetCompleted;

    protected override void StopListening() => ShopManager.Instance.CoinClonerPurchased -= SetCompleted;

    protected override float MeasureShare() =>
        (float)(TolvinGameController.Instance.CurrentGoldTotal / ShopManager.Instance.GetCoinClonerCost());
}

/// <summary>For players without one who have half of its price.</summary>
public sealed class CashMoneyType : OneTimeMissionType<CashMoneyMission>
{
    /// <summary>
    /// A multiplier above 1 rules the mission out, as does a cloner that is not for sale. At a
    /// price of 100, 50 gold is enough.
    /// </summary>
    protected override bool IsPossible() =>
        TutorialManager.Instance.IsUnlocked(Unlockable.ShopScreen)
        && ShopManager.Instance is { IsCoinClonerForSale: true, CoinClonerMultiplier: <= 1 } shop
        && TolvinGameController.Instance.CurrentGoldTotal >= shop.GetCoinClonerCost() / 2;
}
