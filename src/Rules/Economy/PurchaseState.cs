namespace BrakmorTolvin.Rules;

/// <summary>How an environment is offered: the player sees the one behind the last that is owned.</summary>
public enum PurchaseState
{
    Purchased,
    PurchasableVisible,
    PurchasableInvisible,
    NotPurchasableVisible,
    NotPurchasableInvisible,
}
