namespace BrakmorTolvin.Rules;

/// <summary>What the player has got for a purchase, to be celebrated.</summary>
/// <param name="Trigger">Names the celebration: "pack1" to "pack5", "gold_stash" or "dog".</param>
public sealed record PurchaseReward(string Trigger, int Gold = 0);
