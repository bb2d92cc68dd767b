namespace BrakmorTolvin.Game;

/// <summary>A purchase whose effect is still playing. What it changes is shown at the height of the effect.</summary>
public sealed record LevelUpVisuals(PurchaseInfo PurchaseInfo, UpgradeEffectsPool.Effect Effect);
