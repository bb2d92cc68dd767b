namespace BrakmorTolvin.Rules;

/// <summary>The figures by which the better of two profiles is found, the most important first.</summary>
/// <param name="LifetimeMutants">Investors ever received.</param>
/// <param name="CurrentHumans">Investors that the next end of the world would pay.</param>
public sealed record ProfileStats(
    double LifetimeEarnings, double LifetimeMutants, double CurrentHumans, double CurrentSessionCash, int LifetimeResets,
        int SaveableActions) : IComparable<ProfileStats>
{
    public double TotalMutants => LifetimeMutants + CurrentHumans;

    private (double, double, int, double, double, int) Order =>
        (TotalMutants, LifetimeEarnings, LifetimeResets, CurrentHumans, CurrentSessionCash, SaveableActions);

    public static bool operator >(ProfileStats a, ProfileStats b) => a.CompareTo(b) > 0;

    public static bool operator <(ProfileStats a, ProfileStats b) => b > a;

    public int CompareTo(ProfileStats? other) => other is null ? 1 : Order.CompareTo(other.Order);

    /// <summary>Null when the profile lacks one of the figures; only the actions may be missing.</summary>
    public static ProfileStats? Read(ValueMap? profile)
    {
        if (profile?.GetMap("InvestorData") is not { } investors
            || !Has(profile, "LifeTimeEarnings", "CurrentSessionCashTotal", "LifeTimeResets")
            || !Has(investors, "LifeTimeInvestorsEarned", "InvestorsGainedOnRestart"))
        {
            return null;
        }

        return new ProfileStats(
            profile.GetDouble("LifeTimeEarnings"), investors.GetDouble("LifeTimeInvestorsEarned"),
            investors.GetDouble("InvestorsGainedOnRestart"), profile.GetDouble("CurrentSessionCashTotal"),
            profile.GetInt("LifeTimeResets"), profile.GetInt("SaveableActions"));
    }

    private static bool Has(ValueMap map, params ReadOnlySpan<string> keys)
    {
        foreach (string key in keys)
        {
            if (map.GetValueOrDefault(key) is not (long or double or int))
            {
                return false;
            }
        }

        return true;
    }
}
