namespace BrakmorTolvin.Rules;

/// <summary>The price of a coin cloner in gold, from a number of owned ones on.</summary>
public sealed record CoinClonerCost(int NumCoinCloners, int Cost);
