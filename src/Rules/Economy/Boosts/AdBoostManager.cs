namespace BrakmorTolvin.Rules;

/// <summary>The boosts that multiply all income for a while.</summary>
public sealed partial class AdBoostManager : SingletonInstance<AdBoostManager>
{
    /// <summary>1 while no boost runs.</summary>
    public int CurrentMultiplier { get; set; } = 1;

    /// <summary>The drone's boost, which takes the place of the other while it runs; else 1.</summary>
    public int ExtraMultiplier { get; set; } = 1;

    public int IncomeMultiplier => ExtraMultiplier >= 2 ? ExtraMultiplier : Math.Max(CurrentMultiplier, 1);

    /// <summary>How long <see cref="IncomeMultiplier"/> stays what it is; 0 when no boost runs that ends by itself.</summary>
    public double SecondsOfMultiplier => ExtraMultiplier >= 2 ? ExtraBoostTimeRemaining : 0;

    /// <summary>The boost ended while the player was away, and the income of that time hasn't been paid yet.</summary>
    public bool CompleteOnLogin { get; set; }

    public int PreviousMultiplier { get; set; } = 1;

    /// <summary>The part of the time away that the ended boost still covered.</summary>
    public double PreviousBonus { get; set; }

    public bool ExtraCompleteOnLogin { get; set; }

    public int ExtraPreviousMultiplier { get; set; } = 1;

    public double ExtraPreviousBonus { get; set; }

    /// <summary>The player was away to watch an advert, and needs no welcome.</summary>
    public bool ShowedAd { get; set; }
}
