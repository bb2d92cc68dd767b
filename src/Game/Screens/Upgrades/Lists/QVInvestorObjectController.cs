namespace BrakmorTolvin.Game;

/// <summary>Sells an upgrade for mutants, once the player has several times its price. Until then it tells how many.</summary>
public sealed class QVInvestorObjectController : QVUpgradeObjectController
{
    public override bool AttemptPurchase() => InvestorManager.Instance.Purchase(Item);

    protected override bool UpdatePurchaseable() => InvestorManager.Instance.IsUnlocked(Item);

    protected override void Refresh()
    {
        base.Refresh();
        Row.Detail.Object.Active = !IsPurchaseable;
        Row.Detail.SetText("Upgrades_Opens_At",
            TolvinHelpers.DescribeAmount(Item.Price * InvestorManager.UnlockFactor, false));
    }
}
