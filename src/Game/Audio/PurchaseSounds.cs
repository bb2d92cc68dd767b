/*
 * Turns purchase events into sound: on start it subscribes once to the managers of rooms, sectors,
 * upgrades and investors, and from then on each handler plays its effect at a fixed volume.
 */
namespace BrakmorTolvin.Game;

/// <summary>What the player hears of purchases and of what they lead to.</summary>
public sealed class PurchaseSounds : Component
{
    private const float RoomVolume = .175f;
    private const float UpgradeVolume = .15f;
    private const float EnvironmentVolume = .225f;
    private const float TrophyVolume = .3f;

    protected override void OnStarted()
    {
        CurrencyGeneratorManager rooms = CurrencyGeneratorManager.Instance;
        rooms.OnCurrencyGeneratorPurchasedEvent += static room => room.OnPurchasedSound.Play(RoomVolume);
        foreach (CurrencyGeneratorList environment in rooms.GeneratorLists)
        {
            // The lists are gone through once, so a list added later would have no trophy sound.
            environment.OnEnvironmentRarityChanged += static changed => PlayTrophy(changed.EnvironmentRarity);
        }

        // If the chosen take is still playing, it starts again instead of sounding twice.
        TolvinGameController.Instance.SectorPurchased += static _ =>
            SoundManager.Instance.PlaySoundType(TolvinSound.buyComplex, EnvironmentVolume, isShowcase: true, overridePrevious: true);
        UpgradesManager.Instance.OnUpgradePurchaseFromUI += static _ => TolvinSound.buyUpgrade.Play(UpgradeVolume);
        InvestorManager.Instance.PurchaseMade += static _ => TolvinSound.buyUpgrade.Play(UpgradeVolume);
    }

    private static void PlayTrophy(Rarity rarity)
    {
        // Any other rarity gives null, so a change to it stays silent.
        TolvinSound? sound = rarity switch
        {
            Rarity.Silver => TolvinSound.silverTrophy,
            Rarity.Gold => TolvinSound.goldTrophy,
            Rarity.Platinum => TolvinSound.platinumTrophy,
            _ => null,
        };
        sound?.Play(TrophyVolume);
    }
}
