namespace BrakmorTolvin.Rules;

/// <summary>
/// The piggy bank saves gold whenever the player buys certain upgrades. Breaking it costs money and pays all that is inside: the store
/// calls <see cref="Claim"/> once that money has come.
/// </summary>
public sealed partial class PiggybankManager : SingletonInstance<PiggybankManager>
{
    /// <summary>What is in a new one.</summary>
    public const int DefaultGoldAmount = 100;

    private readonly Dictionary<RewardMoment, int> m_rewardAmount =
        Enum.GetValues<RewardMoment>().ToDictionary(static moment => moment, static _ => 1);

    private int m_unlockOnBrakmor = 3;
    private int m_goldOnLastPopupShow = DefaultGoldAmount;

    /// <summary>What the player does to put gold in. Game data names them.</summary>
    public enum RewardMoment
    {
        RoomPerkPurchase,
    }

    /// <summary>Gold has come in; gives how much.</summary>
    public event Action<int>? OnGoldChanged;

    /// <summary>The bank was broken, and the player has the gold; gives how much.</summary>
    public event Action<int>? Claimed;

    /// <summary>The player should see what has come together.</summary>
    public event Action? PopupDue;

    /// <summary>The product of the store that breaks the bank.</summary>
    public static string PiggybankProductID { get; set; } = "piggybank";

    /// <summary>For developers: every player has it.</summary>
    public bool IsEnabledForAll { get; set; }

    public int Gold { get; private set; } = DefaultGoldAmount;

    public int MaxGold { get; private set; } = 1250;

    /// <summary>With this much the bank calls to be broken.</summary>
    public int CTAGoldLimit { get; private set; } = 200;

    /// <summary>Seconds after which a player who has left it whole is reminded.</summary>
    public int TimeBetweenShow { get; private set; } = 259200;

    /// <summary>When that is, in universal time.</summary>
    public DateTime NextPopupShow { get; private set; }

    /// <summary>Older versions of the game ask for it.</summary>
    public bool FirstGoldInPiggyBank { get; private set; }

    /// <summary>There is more in it than in a new one.</summary>
    public bool HasSavings => IsEnabled && Gold > DefaultGoldAmount;

    public bool IsFull => Gold >= MaxGold;

    /// <summary>The player has come far enough.</summary>
    public bool IsEnabled => IsEnabledForAll
        || (TolvinGameController.Instance.LifeTimeResets >= m_unlockOnBrakmor && TutorialManager.Instance.IsUnlocked(Unlockable.ShopScreen));

    public int GetRewardAmount(RewardMoment moment) => m_rewardAmount.GetValueOrDefault(moment);

    /// <summary>Puts in what the player has earned; whoever calls saves.</summary>
    /// <param name="count">How often at once.</param>
    public void AddGold(RewardMoment moment, int count)
    {
        if (IsEnabled)
        {
            AddGold((int)Math.Min((long)count * GetRewardAmount(moment), MaxGold));
        }
    }

    /// <summary>Puts gold in, as far as there is room.</summary>
    public void AddGold(int delta)
    {
        delta = Math.Min(delta, MaxGold - Gold);
        if (delta > 0)
        {
            Gold += delta;
            OnGoldChanged?.Invoke(delta);
        }
    }

    /// <summary>The player has paid: gives out everything and is safely saved when it returns. What was paid for is always granted.</summary>
    public void Claim()
    {
        int gold = Gold;
        Gold = DefaultGoldAmount;
        m_goldOnLastPopupShow = DefaultGoldAmount;
        TolvinGameController.Instance.AddGold(gold);
        TolvinGameController.Instance.SaveAction(true);
        Claimed?.Invoke(gold);
    }

    /// <summary>Called at a moment when the player does nothing else: once it is all but full, the bank shows itself.</summary>
    public void AttemptShowPopup()
    {
        bool isNews = m_goldOnLastPopupShow < CTAGoldLimit;
        if (!IsEnabled || Gold < CTAGoldLimit || !(isNews || Time.UtcNow >= NextPopupShow))
        {
            return;
        }

        m_goldOnLastPopupShow = Gold;
        NextPopupShow = Time.UtcNow.AddSeconds(TimeBetweenShow);
        TolvinGameController.Instance.SaveAction();
        PopupDue?.Invoke();
    }
}
