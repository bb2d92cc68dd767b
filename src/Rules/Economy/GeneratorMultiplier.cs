namespace BrakmorTolvin.Rules;

/// <summary>What the bought upgrades add to all rooms of one kind.</summary>
public sealed class GeneratorMultiplier
{
    /// <summary>Per cent added to the payout.</summary>
    public double Profit { get; private set; }

    /// <summary>How often the cycle is halved.</summary>
    public int Speed { get; private set; }

    /// <summary>Extra units of every such room.</summary>
    public double Count { get; private set; }

    public void Add(UpgradeType upgrade, double bonus)
    {
        switch (upgrade)
        {
            case UpgradeType.Profit:
                Profit = Amounts.Finite(Profit + bonus);
                break;
            case UpgradeType.Speed:
                Speed++;
                break;
            case UpgradeType.Game:
                Count = Amounts.Finite(Count + bonus);
                break;
        }
    }

    public void Reset() => (Profit, Speed, Count) = (0, 0, 0);
}
