using BrakmorTolvin.Store;

namespace BrakmorTolvin.Rules;

/// <summary>Knows whether the player has the dog, and when it is offered.</summary>
public sealed class DogCompanionManager : SingletonInstance<DogCompanionManager>
{
    private readonly OfferSchedule m_schedule = new();
    private bool m_purchased;

    /// <summary>The dog has come, or is gone with its progress.</summary>
    public event Action? Changed;

    public static string DogCompanionProductID { get; set; } = "Dog";

    public static StoreProduct? Product => StoreManager.Instance.Catalogue[DogCompanionProductID];

    /// <summary>The player has come as far as to the store.</summary>
    public bool IsEnabled => TutorialManager.Instance.IsUnlocked(Unlockable.ShopScreen);

    /// <summary>The dog lives here. One that is paid and waits to be collected doesn't yet.</summary>
    public bool IsPuchased { get; private set; }

    /// <summary>Tells whether the offer opens now by itself, and counts that.</summary>
    public bool TryUseOffer()
    {
        if (m_purchased || !IsEnabled || Product is not { Enabled: true } || !m_schedule.IsDue)
        {
            return false;
        }

        m_schedule.Use();
        return true;
    }

    /// <summary>The player gets the dog. What was paid for is always granted.</summary>
    public PurchaseReward? Claim()
    {
        if (m_purchased)
        {
            return null;
        }

        SetPurchased(true);
        return new PurchaseReward("dog");
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        var values = new SavedValues();
        values.Add("DogCompanionPurchased", () => m_purchased, saved => SetPurchased(saved.GetBool("DogCompanionPurchased")));
        values.Moment("NextAvailable", 9, () => m_schedule.NextAvailable, moment => m_schedule.NextAvailable = moment);
        values.Count("LastShownOnSession", () => m_schedule.LastShownOnSession, session => m_schedule.LastShownOnSession = session);
        TolvinGameController controller = TolvinGameController.Instance;
        controller.GameData.Register("Brakmordog", m_schedule.Read);
        controller.Profile.Register("DogCompanionData", values.Save, values.Load, () => SetPurchased(false));
        PurchaseRewards.Instance.Register(DogCompanionProductID, Claim);
        PurchaseManager.Instance.OnTransactionChange += OnTransactionChange;
    }

    protected override void OnDestroyed()
    {
        if (PurchaseManager.Exists)
        {
            PurchaseManager.Instance.OnTransactionChange -= OnTransactionChange;
        }
    }

    private void OnTransactionChange(Transaction transaction)
    {
        if (transaction.Product == Product)
        {
            SetPurchased(m_purchased);
        }
    }

    private void SetPurchased(bool isPurchased)
    {
        m_purchased = isPurchased;
        IsPuchased = isPurchased && PurchaseManager.Instance.FindPendingTransactionForProduct(Product) is null;
        Changed?.Invoke();
    }
}
