namespace BrakmorTolvin.Store;

/// <summary>How a purchase has ended.</summary>
public enum PurchaseState
{
    Success = 0,
    Failed = 1,
    Cancelled = 2,
    PaymentPending = 6,
}

/// <param name="Context">Tells more, such as the reason of a failure.</param>
public readonly record struct PurchaseResponse(PurchaseState State, object? Context = null);
