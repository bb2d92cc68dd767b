namespace BrakmorTolvin.Store;

/// <summary>Why a purchase has failed.</summary>
public enum PurchaseFailReason
{
    Success,
    Cancelled,
    StoreUnavailable,
    UnknownProduct,
    DebugFailed,
    Other,
}
