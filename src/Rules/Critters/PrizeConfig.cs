namespace BrakmorTolvin.Rules;

/// <summary>A prize that critters can leave.</summary>
/// <param name="Proportion">Its chance in proportion to the others.</param>
/// <param name="Amount">Seconds of income, a share of the investors, or gold.</param>
public readonly record struct PrizeConfig(float Proportion, float Amount);

/// <summary>What collectible characters do for the critters of their environment, as fractions.</summary>
public readonly record struct SectorPerk(float CoinDropAmount, float MutantDropAmount, float GoldChanceAmount);
