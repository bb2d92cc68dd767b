using BrakmorTolvin.Store;

namespace BrakmorTolvin.Rules;

/// <summary>What the store shows now, and in which place.</summary>
/// <param name="Hero">The large offer at the top: an event's pack, the dog, the piggy bank, or else the largest pack.</param>
/// <param name="Places">The others, in their order.</param>
public sealed record StorePage(StoreProduct? Hero, IReadOnlyList<StoreProduct> Places)
{
    /// <summary>As many as a player takes in at a glance.</summary>
    public const int MostPlaces = 5;

    private const string LargestPack = "XLarge";

    /// <param name="hasEventOffer">An event puts its own pack at the top.</param>
    public static StorePage Arrange(ProductCatalogue catalogue, bool hasEventOffer)
    {
        StoreProduct? piggybank = PiggybankManager.Instance.IsEnabled ? Find(catalogue, PiggybankManager.PiggybankProductID) : null;
        StoreProduct? dog = DogCompanionManager.Instance.IsPuchased || !DogCompanionManager.Instance.IsEnabled
            ? null
            : Find(catalogue, DogCompanionManager.DogCompanionProductID);
        List<StoreProduct> packs = PremiumCurrencyStoreProduct.GetPremiumCurrencyStoreProducts(catalogue);
        StoreProduct? hero = hasEventOffer && (dog is null || !IsPending(dog)) ? packs.FirstOrDefault()
            : dog ?? piggybank ?? packs.FirstOrDefault();
        bool isPack = hero is not null && packs.Contains(hero);
        List<StoreProduct> places = piggybank is null || hero == piggybank ? [] : [piggybank];
        foreach (StoreProduct pack in Enumerable.Reverse(packs))
        {
            bool isFirstPurchase = pack == packs[^1];
            if (places.Count < MostPlaces
                && !(isPack && pack.Description == LargestPack)
                && (!isFirstPurchase || !TolvinGameController.Instance.HasBoughtGold || IsPending(pack)))
            {
                places.Add(pack);
            }
        }

        return new StorePage(hero, places);
    }

    private static StoreProduct? Find(ProductCatalogue catalogue, string id) => catalogue[id] is { Enabled: true } product ? product : null;

    private static bool IsPending(StoreProduct product) => PurchaseManager.Instance.FindTransactionState(product, false)
        is Transaction.TransactionState.PendingPayment or Transaction.TransactionState.PendingConsume;
}
