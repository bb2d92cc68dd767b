namespace BrakmorTolvin.Rules;

/// <summary>A purchase of units of a room.</summary>
/// <param name="IsUnlocked">The room was bought, not just added to.</param>
public sealed record PurchaseInfo(
    bool IsUnlocked, int NumPurchased, GeneratorLevel PreviousLevel, GeneratorLevel CurrentLevel, double PreviousCount,
        double CurrentCount);
