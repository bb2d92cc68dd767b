namespace BrakmorTolvin.Store;

/// <summary>Whether the player has got what a transaction bought.</summary>
public enum GrantState
{
    /// <summary>Not yet, or nobody remembers.</summary>
    Unknown,

    /// <summary>The player has got it, and it would be lost if the program ended now.</summary>
    Unsaved,

    Saved,
}

/// <summary>Gives the player what was bought. The game has one, on the object of the <see cref="PurchaseManager"/>.</summary>
public interface IPurchaseFlowHandler
{
    /// <summary>
    /// Grants a paid transaction, and saves that, before it answers. Only after <see cref="PurchaseState.Failed"/>, which means that
    /// nothing was granted, is it asked again.
    /// </summary>
    /// <param name="restoredPurchase">The player owned it before.</param>
    Task<PurchaseResponse> PurchaseCompleteFlow(Transaction transaction, bool restoredPurchase);

    /// <summary>The transaction will be paid later.</summary>
    Task<PurchaseResponse> PaymentPendingFlow(Transaction transaction);

    /// <summary>Platforms report a purchase again when they haven't heard that it is finished.</summary>
    GrantState GetGrantState(Transaction transaction) => GrantState.Unknown;
}
