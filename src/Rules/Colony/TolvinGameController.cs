using static BrakmorTolvin.Rules.TolvinConstants;

namespace BrakmorTolvin.Rules;

/// <summary>
/// The centre of the game: the player's currencies and counters, the saved profile, the end of the world, and the time that the
/// player was away. It wakes before the managers, which register with it.
/// </summary>
[ExecutionOrder(-100)]
public sealed partial class TolvinGameController : SingletonInstance<TolvinGameController>
{
    private int m_purchaseMultiplier = 1;
    private GameState m_state;

    /// <summary>The player has come to a screen.</summary>
    public event Action? StateChanged;

    /// <summary>The number of units to buy at once has been chosen.</summary>
    public event Action<int>? onChangePurchaseMultiplier;

    /// <summary>An environment was bought.</summary>
    public event Action<int>? SectorPurchased;

    /// <summary>The owners of the game data's tables.</summary>
    public GameDataOwners GameData { get; } = new();

    /// <summary>The parts of the saved profile that managers keep.</summary>
    public ProfileSections Profile { get; } = new();

    public GameState State
    {
        get => m_state;
        set
        {
            if (m_state == value)
            {
                return;
            }

            m_state = value;
            StateChanged?.Invoke();
        }
    }

    public GameMainState MainState { get; set; }

    /// <summary>How many units of a room the player buys at once. Setting it has every room quote its price anew.</summary>
    public int PurchaseMulitplier
    {
        get => m_purchaseMultiplier;
        set
        {
            m_purchaseMultiplier = Math.Max(value, 1);
            ForceBuyMulitplierUpdate();
        }
    }

    public int LifeTimeResets { get; private set; }

    /// <summary>Units bought in all rooms.</summary>
    public int LifeTimeUpgrades { get; set; }

    /// <summary>Purchases of gold with real money.</summary>
    public int LifeTimeGoldPurchaseCount { get; set; }

    /// <summary>Counts what the player did that is worth saving; the better of two profiles has more of it.</summary>
    public int SaveableActions { get; private set; }

    public int IncidentsFinished { get; set; }

    public int PestsSquished { get; set; }

    public int MaxUnlockedRoomsPrevious { get; private set; }

    public int MaxSilverRoomsPrevious { get; private set; }

    public int MaxGoldRoomsPrevious { get; private set; }

    public int MaxPlatinumRoomsPrevious { get; private set; }

    /// <summary>The player has bought an upgrade with investors.</summary>
    public bool EverGotMutantPerk { get; set; }

    public bool HasBought4xWheel { get; set; }

    /// <summary>The one free present with gold was given.</summary>
    public bool HasFreeFairyGold { get; set; }

    public bool HasBoughtGold { get; set; }

    public bool HasSeenStats { get; set; }

    public bool ConnectedToFacebook { get; set; }

    /// <summary>From this the looks of the rooms' inhabitants are drawn.</summary>
    public int EvolutionManagerSeed { get; private set; }

    /// <summary>In universal time, as all of these; local time is converted.</summary>
    public DateTime IVIDroneNextSeen { get; set => field = ProfileDates.ToUtc(value); }

    public DateTime SpecialEnemyLastSeen { get; set; }

    public DateTime WelcomeBackVideoNextAvailable { get; set; }

    public DateTime FTONextAvailable { get; set; }

    public int FTOLastShownOnSession { get; set; }

    /// <summary>Has every room quote its price anew.</summary>
    public void ForceBuyMulitplierUpdate() => onChangePurchaseMultiplier?.Invoke(m_purchaseMultiplier);

    /// <summary>Applies a bought upgrade.</summary>
    /// <param name="prePurchased">It was bought earlier and is being restored.</param>
    /// <param name="bulkBuy">More follow at once.</param>
    public void UpgradePurchased(QVListItem upgrade, bool prePurchased, bool bulkBuy)
    {
        CurrencyGeneratorManager rooms = CurrencyGeneratorManager.Instance;
        if (upgrade.UpgradeType == UpgradeType.Investor)
        {
            InvestorManager.Instance.UpgradeInvestorBonus(upgrade);
            return;
        }

        rooms.SetMultipliers(upgrade.ItemTopic, upgrade.UpgradeType, upgrade.Reward, bulkBuy);
        if (!prePurchased)
        {
            rooms.OnUpgraded();
        }
    }

    /// <summary>Raises the records of how many rooms there were of each rarity.</summary>
    public void UpdateMaximumRoomRarity()
    {
        Span<int> rooms = stackalloc int[(int)Rarity.Count];
        int unlocked = 0;
        for (int sector = 0; sector < NumEnvironments; sector++)
        {
            for (int room = 0; room < NumRooms; room++)
            {
                CurrencyGenerator generator = CurrencyGeneratorManager.Instance.GetGenerator(sector, room);
                rooms[(int)generator.CurrentLevel.Rarity]++;
                unlocked += generator.IsPurchased ? 1 : 0;
            }
        }

        MaxUnlockedRoomsPrevious = Math.Max(MaxUnlockedRoomsPrevious, unlocked);
        MaxSilverRoomsPrevious = Math.Max(MaxSilverRoomsPrevious, rooms[(int)Rarity.Silver]);
        MaxGoldRoomsPrevious = Math.Max(MaxGoldRoomsPrevious, rooms[(int)Rarity.Gold]);
        MaxPlatinumRoomsPrevious = Math.Max(MaxPlatinumRoomsPrevious, rooms[(int)Rarity.Platinum]);
    }

    internal void RaiseSectorPurchased(int sector) => SectorPurchased?.Invoke(sector);

    protected override void OnCreated()
    {
        base.OnCreated();
        DeclareSavedValues(m_savedValues);
    }

    protected override void OnStarted() => StartSocialPlatformLogin();

    protected override void OnFrame()
    {
        EaseCash();
        PassTime();
        Flush(false);
        SaveToCloud();
    }

    protected override void OnFocusChanged(bool focused)
    {
        if (focused)
        {
            ReturnToGame().Forget();
        }
        else
        {
            LeaveGame();
        }
    }

    /// <summary>Window close and signals come here as well as the quit dialog.</summary>
    protected override void OnQuitting()
    {
        SaveData(true);
        Quitting = true;
        SaveToCloud(atOnce: true);
        KeyValueStorage.Close();
        Cloud?.Finish();
    }
}
