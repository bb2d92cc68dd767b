/*
 * Saves the investors and restores them in an order that matters, because the property setters and
 * the upgrades act on values set before them. The setters of the first three amounts turn
 * negatives into 0 and raise their events at once, while the rest is still unrestored.
 */
namespace BrakmorTolvin.Rules;

/// <content>The investors in the saved profile.</content>
public sealed partial class InvestorManager
{
    public ValueMap ToDictionary() => new()
    {
        ["CurrentInvestorTotal"] = CurrentInvestorTotal,
        ["LifeTimeInvestorsEarned"] = LifeTimeInvestorsEarned,
        ["InvestorsGainedOnRestart"] = InvestorsGainedOnRestart,
        ["MaximumHumans"] = MaximumHumans,
        ["MutantPerks"] = MutantPerks,
        ["MaximumMutantPerks"] = MaximumMutantPerks,
        ["LifeTimeEarningsAtLastReset"] = LifeTimeEarningsAtLastReset,
        ["LifeTimeInvestorsAtLastReset"] = LifeTimeInvestorsAtLastReset,
        ["RoomsPaid"] = m_roomsPaid,
        ["InvestorUpgrades"] = Upgrades.ToDictionary(),
    };

    public void FromDictionary(ValueMap data)
    {
        CurrentInvestorTotal = data.GetDouble("CurrentInvestorTotal");
        LifeTimeInvestorsEarned = data.GetDouble("LifeTimeInvestorsEarned");
        InvestorsGainedOnRestart = data.GetDouble("InvestorsGainedOnRestart");
        // Replaces the record from before loading, but never with less than the present gain: a
        // saved 8 with a gain of 12 gives 12.
        MaximumHumans = Math.Max(data.GetDouble("MaximumHumans"), InvestorsGainedOnRestart);
        LifeTimeEarningsAtLastReset = data.GetDouble("LifeTimeEarningsAtLastReset");
        LifeTimeInvestorsAtLastReset = data.GetDouble("LifeTimeInvestorsAtLastReset");
        // A negative number would make GainFromRooms pay for rooms that don't exist.
        m_roomsPaid = Math.Max(data.GetInt("RoomsPaid"), 0);
        // Has to precede the upgrades, since UpgradeInvestorBonus adds to the Bonus it finds.
        Bonus = SettingsManager.Instance.StartingInvestorBonus;
        Upgrades.FromDictionary(
            data.GetMap("InvestorUpgrades") ?? [],
            static upgrade => TolvinGameController.Instance.UpgradePurchased(upgrade, true, false));
        // MutantPerks is counted from the upgrades, so they come first.
        MaximumMutantPerks = Math.Max(data.GetInt("MaximumMutantPerks"), MutantPerks);
    }
}
