using BrakmorTolvin.Store;

namespace BrakmorTolvin.Rules;

/// <summary>The game's end of every purchase. It lives beside the <see cref="PurchaseManager"/>, longer than the game's scene.</summary>
public sealed class QVPurchaseFlowHandler : DefaultCorvaneFlowHandler
{
    public override async Task<PurchaseResponse> PurchaseCompleteFlow(Transaction transaction, bool restoredPurchase)
    {
        await WaitForProfile();
        if (!PurchaseRewards.Instance.IsKnown(transaction))
        {
            return new PurchaseResponse(Store.PurchaseState.Failed, $"This version of the game doesn't know {transaction.Product}.");
        }

        if (GetGrantState(transaction) == GrantState.Unknown)
        {
            PurchaseAnalyticsFlow(transaction, restoredPurchase, new PurchaseVariables());
            await RewardFlow(transaction);
        }

        return new PurchaseResponse(Store.PurchaseState.Success);
    }

    public override Task<PurchaseResponse> PaymentPendingFlow(Transaction transaction)
    {
        PaymentPendingAnalyticsFlow(transaction);
        return base.PaymentPendingFlow(transaction);
    }

    public override GrantState GetGrantState(Transaction transaction) =>
        PurchaseRewards.Exists ? PurchaseRewards.Instance.GetGrantState(transaction) : GrantState.Unknown;

    public override async Task RewardFlow(Transaction transaction)
    {
        await WaitForProfile();
        PurchaseRewards.Instance.Grant(transaction);
    }

    /// <summary>Grants something that wasn't bought, such as a present by the player support.</summary>
    public void CustomerSupportReward(Transaction transaction) => RewardFlow(transaction).Forget();

    protected override void ModifyPurchaseAnalyticsEvent(Transaction transaction, PurchaseReport purchaseEvent) =>
        purchaseEvent.Attributes["Gold"] =
            PremiumCurrencyStoreProduct.GetSalesAmountFromPurchasingName(transaction.Product, transaction.GetPurchasingName());

    /// <summary>A reward goes into the profile that the player goes on with, and nowhere else.</summary>
    private static Task WaitForProfile() => Wait.Until(static () => TolvinGameController.Exists && TolvinGameController.Instance.CanSave);
}
