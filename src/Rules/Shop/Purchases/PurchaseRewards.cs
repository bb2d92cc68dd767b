using BrakmorTolvin.Store;

namespace BrakmorTolvin.Rules;

/// <summary>
/// Gives the player what a purchase brings. The reward and the purchase's id come into the same saved profile, so that a purchase that
/// is reported again brings nothing twice, and one whose reward was lost brings it again.
/// </summary>
public sealed class PurchaseRewards : SingletonInstance<PurchaseRewards>
{
    /// <summary>Platforms repeat what is new. Older ids only make the profile long.</summary>
    private const int IdsKept = 100;

    private readonly Dictionary<string, Func<PurchaseReward?>> m_grants = [];
    private readonly List<string> m_grantedIds = [];

    /// <summary>The player has got something, and it is saved.</summary>
    public event Action<PurchaseReward>? Rewarded;

    /// <summary>Gold that other services have credited.</summary>
    public OfferwallCredit Offerwall { get; } = new();

    /// <summary>Saved together with what was in them.</summary>
    private Presents Presents { get; } = new();

    /// <summary>
    /// Says what a product brings that is no pack of gold. The function changes all values before it tells anybody; it gives null when
    /// there is nothing to celebrate.
    /// </summary>
    public void Register(string productId, Func<PurchaseReward?> grant) => m_grants.Add(productId, grant);

    public bool IsKnown(Transaction transaction) => transaction.Product is { } product
        && (m_grants.ContainsKey(product.Identifier) || product.Category == PremiumCurrencyStoreProduct.Category);

    public GrantState GetGrantState(Transaction transaction) =>
        transaction.TransactionId is not { } id || !m_grantedIds.Contains(id) ? GrantState.Unknown
        : KeyValueStorage.IsBehind ? GrantState.Unsaved
        : GrantState.Saved;

    /// <summary>Grants a paid purchase, unless the player has got it already.</summary>
    public void Grant(Transaction transaction)
    {
        if (!IsKnown(transaction) || GetGrantState(transaction) != GrantState.Unknown)
        {
            return;
        }

        PurchaseReward? reward = null;
        TolvinGameController.Instance.ChangeAtOnce(() =>
        {
            Remember(transaction);
            if (transaction.Product is { } product && StoreManager.Instance.IAPManager.SecondsUntil(product) > 0)
            {
                // It was taken here and on another machine at the same time.
                return;
            }

            Presents.Take(transaction.Product);
            try
            {
                reward = m_grants.TryGetValue(transaction.Product!.Identifier, out Func<PurchaseReward?>? grant)
                    ? grant()
                    : GrantGold(transaction);
            }
            catch (Exception exception)
            {
                // Somebody who heard of it has failed. The player has got it all the same.
                Log.Error(GameLog.STORE, "After the reward of a purchase: {0}", exception);
            }
        });
        if (reward is not null)
        {
            Celebrate(reward);
        }
    }

    internal void Celebrate(PurchaseReward reward) => Rewarded?.Invoke(reward);

    protected override void OnCreated()
    {
        base.OnCreated();
        var values = new SavedValues();
        values.Count("TotalOfferwallCredit", () => Offerwall.TotalEarned, total => Offerwall.TotalEarned = total);
        values.Add("GrantedPurchases", () => m_grantedIds.ToList<object?>(), saved =>
        {
            m_grantedIds.Clear();
            m_grantedIds.AddRange(saved.GetList("GrantedPurchases").OfType<string>());
        });
        values.Add("Presents", () => Presents.Save(), saved => Presents.Load(saved.GetMap("Presents")));
        Presents.Load(null);
        LocalStore.Presents = Presents;
        Advertising.OfferwallAdCredited += Offerwall.OfferwallAdCredited;
        Advertising.OfferwallClosed += Offerwall.AwardOfferwallCredit;
        TolvinGameController controller = TolvinGameController.Instance;
        controller.Profile.Register("StoreData", values.Save, values.Load, () =>
        {
            // Neither the purchases nor the gold of the last progress are in this one.
            m_grantedIds.Clear();
            Offerwall.TotalEarned = 0;
            Presents.Load(null);
        });
        controller.ProfileLoaded += static () =>
        {
            PurchaseManager.Instance.RecheckGrants();
            LoadOfferCredits().Forget();
        };
    }

    protected override void OnDestroyed()
    {
        LocalStore.Presents = null;
        Advertising.OfferwallAdCredited -= Offerwall.OfferwallAdCredited;
        Advertising.OfferwallClosed -= Offerwall.AwardOfferwallCredit;
        base.OnDestroyed();
    }

    private static async Task LoadOfferCredits()
    {
        await Wait.Until(static () => Advertising.IsInitialised);
        Advertising.LoadOfferCredits();
    }

    private static PurchaseReward GrantGold(Transaction transaction)
    {
        int amount = PremiumCurrencyStoreProduct.GetSalesAmountFromPurchasingName(transaction.Product, transaction.GetPurchasingName());
        TolvinGameController controller = TolvinGameController.Instance;
        controller.LifeTimeGoldPurchaseCount++;

        // Who takes a little every day is still owed the first pack.
        controller.HasBoughtGold |= Presents.SecondsBetween(transaction.Product) <= 0;
        controller.AddGold(amount);
        return new PurchaseReward(TriggerOf(transaction.Product!.Identifier), amount);
    }

    private static string TriggerOf(string pack) => pack switch
    {
        "Small" => "pack2",
        "Medium" => "pack3",
        "Large" => "pack4",
        "XLarge" => "pack5",
        _ => "pack1",
    };

    private void Remember(Transaction transaction)
    {
        if (transaction.TransactionId is { } id)
        {
            m_grantedIds.Add(id);
            m_grantedIds.RemoveRange(0, Math.Max(m_grantedIds.Count - IdsKept, 0));
        }
    }
}
