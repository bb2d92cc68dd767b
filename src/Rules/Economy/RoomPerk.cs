namespace BrakmorTolvin.Rules;

/// <summary>What a collectible or an event adds to one room, as fractions.</summary>
/// <param name="BonusOutput">Added to the room's whole payout.</param>
/// <param name="BonusUpgrade">Added to the effect of its profit upgrades.</param>
public readonly record struct RoomPerk(double BonusOutput, double BonusUpgrade);
