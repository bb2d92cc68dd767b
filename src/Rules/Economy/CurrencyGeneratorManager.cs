using static BrakmorTolvin.Rules.TolvinConstants;

namespace BrakmorTolvin.Rules;

/// <summary>The whole room economy: six environments, sixty rooms, and what multiplies their income.</summary>
public sealed partial class CurrencyGeneratorManager : SingletonInstance<CurrencyGeneratorManager>
{
    private readonly GeneratorMultiplier[] m_multipliers = [.. Enumerable.Range(0, NumRooms).Select(static _ => new GeneratorMultiplier())];
    private readonly RarityBonus[] m_rarityBonuses = [.. Enumerable.Repeat(RarityBonus.None, (int)Rarity.Count)];
    private readonly List<CurrencyGeneratorList> m_purchasedGeneratorLists = [];
    private readonly CurrencyGeneratorList[] m_generatorLists;
    private readonly CurrencyGenerator[] m_generators;
    private GeneratorLevel[] m_levels = [new()];

    public CurrencyGeneratorManager()
    {
        m_generatorLists = [.. Enumerable.Range(0, NumEnvironments).Select(index => new CurrencyGeneratorList(this, index))];
        m_generators = [.. m_generatorLists.SelectMany(static list => list.Generators)];
    }

    /// <summary>The effect of the bought upgrades has changed.</summary>
    public event Action? OnMultiplierChanged;

    /// <summary>A room was bought.</summary>
    public event Action<CurrencyGenerator>? OnCurrencyGeneratorPurchasedEvent;

    /// <summary>Units of a room were bought, the first ones included.</summary>
    public event Action<CurrencyGenerator, PurchaseInfo>? UnitsPurchased;

    /// <summary>All rooms, environment by environment.</summary>
    public IReadOnlyList<CurrencyGenerator> Generators => m_generators;

    public IReadOnlyList<CurrencyGeneratorList> GeneratorLists => m_generatorLists;

    /// <summary>Rooms bought in owned environments.</summary>
    public int NumGeneratorsUnlocked { get; private set; }

    /// <summary>The most rooms that were ever owned at once.</summary>
    public int MaxGeneratorPurchased { get; private set; }

    /// <summary>The farthest environment that was ever owned.</summary>
    public int MaxGeneratorListPurchased { get; private set; }

    public bool IsAnyGameSuperSpeed
    {
        get
        {
            foreach (CurrencyGenerator room in m_generators)
            {
                if (room.IsSuperSpeed)
                {
                    return true;
                }
            }

            return false;
        }
    }

    public CurrencyGenerator GetGenerator(int sectorIndex, int roomIndex) => m_generators[sectorIndex * NumRooms + roomIndex];

    public CurrencyGeneratorList? GetGeneratorList(int index) => index is >= 0 and < NumEnvironments ? m_generatorLists[index] : null;

    public GeneratorLevel GetLevel(int level) => m_levels[level];

    /// <summary>The highest level that so many units reach.</summary>
    public GeneratorLevel GetLevelForCount(double count)
    {
        int level = m_levels.Length - 1;
        while (level > 0 && m_levels[level].XP > count)
        {
            level--;
        }

        return m_levels[level];
    }

    /// <summary>Per cent of profit, the factor of speed, or the number of extra units for a kind of room.</summary>
    public double GetMultiplier(TopicType topic, UpgradeType upgrade) => upgrade switch
    {
        UpgradeType.Profit => m_multipliers[(int)topic].Profit,
        UpgradeType.Speed => Math.ScaleB(1, m_multipliers[(int)topic].Speed),
        UpgradeType.Game => m_multipliers[(int)topic].Count,
        _ => 0,
    };

    public RarityBonus GetEnvironmentMultiplier(Rarity rarity) => m_rarityBonuses[(int)rarity];

    /// <summary>Applies a bought upgrade to the rooms of its kind.</summary>
    public void SetMultipliers(TopicType topic, UpgradeType upgrade, double bonus, bool bulkBuy = false)
    {
        for (int room = 0; room < NumRooms; room++)
        {
            if (topic == TopicType.All || (int)topic == room)
            {
                m_multipliers[room].Add(upgrade, bonus);
            }
        }

        if (!bulkBuy)
        {
            OnMultiplierChanged?.Invoke();
        }
    }

    /// <summary>Lets time pass in every room.</summary>
    public void AddTime(double seconds)
    {
        foreach (CurrencyGenerator room in m_generators)
        {
            room.Update(seconds);
        }
    }

    /// <summary>Something that multiplies the income of all rooms has changed.</summary>
    public void Refresh()
    {
        foreach (CurrencyGenerator room in m_generators)
        {
            room.FireOnDataChangedEvent();
        }
    }

    public void OnUpgraded()
    {
        foreach (CurrencyGenerator room in m_generators)
        {
            room.OnUpgraded();
        }

        foreach (CurrencyGeneratorList list in m_generatorLists)
        {
            list.UpdateRarityBonus(false);
        }
    }

    internal void RaiseUnitsPurchased(CurrencyGenerator generator, PurchaseInfo purchase) => UnitsPurchased?.Invoke(generator, purchase);

    public void OnCurrencyGeneratorPurchased(CurrencyGenerator generator)
    {
        UpdateNumGeneratorsUnlocked();
        OnCurrencyGeneratorPurchasedEvent?.Invoke(generator);
    }

    /// <summary>Back to the start of a run. What was ever reached stays.</summary>
    public void ResetData()
    {
        foreach (CurrencyGeneratorList list in m_generatorLists)
        {
            list.ResetData();
        }

        ResetRooms();
        NumGeneratorsUnlocked = 0;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        TolvinGameController controller = TolvinGameController.Instance;
        controller.GameData.Register("Casinos", LoadGeneratorListData);
        controller.GameData.Register("EnvironmentRarityMultipliers", LoadEnvironmentMultiplierData);
        controller.GameData.Register("Games", LoadCurrencyGeneratorData);
        controller.GameData.Register("GameLevels", LoadGameLevelData);
        controller.Profile.Register("CasinoData", GeneratorListsToDictionary, GeneratorListsFromDictionary);
        controller.Profile.Register("LevelupObjectData", CurrencyGeneratorsToDictionary, CurrencyGeneratorsFromDictionary);
        controller.onChangePurchaseMultiplier += amount =>
        {
            foreach (CurrencyGenerator room in m_generators)
            {
                room.OnPurchaseMultiplierChanged(amount);
            }
        };
    }

    protected override void OnFrame()
    {
        if (TolvinGameController.Instance.IsEarning)
        {
            AddTime(Time.UnscaledDelta);
        }
    }

    private void ResetRooms()
    {
        foreach (GeneratorMultiplier multiplier in m_multipliers)
        {
            multiplier.Reset();
        }

        foreach (CurrencyGenerator room in m_generators)
        {
            room.ResetData();
        }
    }
}
