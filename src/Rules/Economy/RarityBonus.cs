namespace BrakmorTolvin.Rules;

/// <summary>What an environment earns for its rarity.</summary>
/// <param name="TotalMultiplier">Multiplies the payout of its rooms.</param>
/// <param name="DeltaMultiplier">The gain over the rarity below, told to the player.</param>
public sealed record RarityBonus(double TotalMultiplier, double DeltaMultiplier)
{
    public static RarityBonus None { get; } = new(1, 1);
}
