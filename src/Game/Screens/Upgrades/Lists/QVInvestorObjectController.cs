namespace BrakmorTolvin.Game;

/// <summary>
/// Sells an upgrade for mutants, once the player has several times its price. Until then it tells how many, and from then on what the
/// mutants that it takes have earned.
/// </summary>
public sealed class QVInvestorObjectController : QVUpgradeObjectController
{
    /// <summary>A smaller loss isn't worth a word. Per cent.</summary>
    private const double LeastLoss = .05;

    public override bool AttemptPurchase() => InvestorManager.Instance.Purchase(Item);

    protected override bool UpdatePurchaseable() => InvestorManager.Instance.IsUnlocked(Item);

    protected override void Refresh()
    {
        base.Refresh();
        double loss = InvestorManager.Instance.GetIncomeLoss(Item);
        Row.Detail.Object.Active = !IsPurchaseable || loss >= LeastLoss;
        if (IsPurchaseable)
        {
            Row.Detail.SetText("Upgrades_Income_Loss", loss);
        }
        else
        {
            Row.Detail.SetText("Upgrades_Opens_At", TolvinHelpers.DescribeAmount(Item.Price * InvestorManager.UnlockFactor, false));
        }
    }
}
