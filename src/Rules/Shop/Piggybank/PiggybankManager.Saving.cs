/*
 * Connects the bank to the game when it is created: its values go into the profile, its settings
 * come from game data, and the store and upgrades call back. A purchase then empties it through
 * Claim, while bought upgrades fill it through AddGold.
 */
namespace BrakmorTolvin.Rules;

/// <content>Its game data and its part of the profile.</content>
public sealed partial class PiggybankManager
{
    protected override void OnCreated()
    {
        base.OnCreated();
        var values = new SavedValues();
        // SetGold lifts a low amount to 100 but doesn't cap at MaxGold: 40 loads as 100, while
        // 1400 stays 1400.
        values.Count("PiggybankGold", () => Gold, SetGold);
        values.Flag("FirstGoldInPiggyBank", () => FirstGoldInPiggyBank, flag => FirstGoldInPiggyBank = flag);
        values.Moment("NextTimePopupShow", 8, () => NextPopupShow, moment => NextPopupShow = moment);
        values.Count("GoldOnLastPopup", () => m_goldOnLastPopupShow, gold => m_goldOnLastPopupShow = gold);

        TolvinGameController controller = TolvinGameController.Instance;
        controller.GameData.Register("PiggybankData", LoadData);
        // The last callback runs when the profile lacks this part, and resets only the gold.
        controller.Profile.Register("PiggybankData", values.Save, values.Load, () => SetGold(DefaultGoldAmount));
        PurchaseRewards.Instance.Register(PiggybankProductID, () =>
        {
            // Read before Claim, which sets Gold back to 100; otherwise the reward would report
            // 100.
            int gold = Gold;
            Claim();
            return new PurchaseReward("gold_stash", gold);
        });
        UpgradesManager.Instance.OnUpgradePurchaseFromUI += bought =>
            AddGold(RewardMoment.RoomPerkPurchase, bought.Count(static upgrade => upgrade.HasPiggybankGold));
    }

    private void LoadData(GameTable rows)
    {
        var table = new NumberTable("Key");
        table.Whole("UnlockOnBrakmor", value => m_unlockOnBrakmor = value);
        table.Whole("MaximumGold", value => MaxGold = value);
        table.Whole("CTAGoldLimit", value => CTAGoldLimit = value);
        table.Whole("TimeBetweenPopupShow", value => TimeBetweenShow = value);
        // Each moment has its own key, such as GoldFromRoomPerkPurchase.
        foreach (RewardMoment moment in Enum.GetValues<RewardMoment>())
        {
            table.Whole($"GoldFrom{moment}", value => m_rewardAmount[moment] = value);
        }

        table.Read(rows);
    }

    /// <summary>What came together when there was more room stays the player's.</summary>
    private void SetGold(int gold) => Gold = Math.Max(gold, DefaultGoldAmount);
}
