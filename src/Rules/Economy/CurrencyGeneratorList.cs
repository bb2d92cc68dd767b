/*
 * Ties ten rooms into one environment that is bought as a whole and pays a shared bonus for its
 * weakest room. The rooms are created with the environment and live as long as it does; SetData
 * later gives the price and the id. Whenever a room gains units it calls UpdateRarityBonus, which
 * works out the rarity anew. The rooms read the resulting multiplier back in their ModifiedValue,
 * so one room's level can change the payout of all ten.
 */
using static BrakmorTolvin.Rules.TolvinConstants;

namespace BrakmorTolvin.Rules;

/// <summary>One environment with its ten rooms. The first is always owned, the others are bought and lost with each run.</summary>
public sealed class CurrencyGeneratorList
{
    private readonly CurrencyGeneratorManager m_manager;
    private readonly CurrencyGenerator[] m_generators;

    public CurrencyGeneratorList(CurrencyGeneratorManager manager, int index)
    {
        m_manager = manager;
        Index = index;
        IsPurchased = EverPurchased = index == 0;
        // A room's position equals its TopicType value, the number that GetGenerator takes. Each
        // room asks the manager for level 0 while it is constructed, so GetLevel must work by
        // then.
        m_generators = [.. Enumerable.Range(0, NumRooms).Select(room => new CurrencyGenerator(manager, this, (TopicType)room))];
    }

    /// <summary>The environment has reached another rarity in play.</summary>
    public event Action<CurrencyGeneratorList>? OnEnvironmentRarityChanged;

    /// <summary>From 0 to 5.</summary>
    public int Index { get; }

    public string ObjectId { get; private set; } = "";

    public double Price { get; private set; }

    public bool IsPurchased { get; private set; }

    /// <summary>Owned in this or an earlier run.</summary>
    public bool EverPurchased { get; private set; }

    /// <summary>The lowest rarity among the rooms; bronze while one is missing.</summary>
    public Rarity EnvironmentRarity { get; private set; }

    public double EnvironmentRarityMultiplier => m_manager.GetEnvironmentMultiplier(EnvironmentRarity).TotalMultiplier;

    /// <summary>
    /// Looks at the cash alone; Purchase tests for ownership.
    /// </summary>
    public bool IsPurchaseable => Price <= TolvinGameController.Instance.CurrentCashTotal;

    /// <summary>The key of the text that names the environment.</summary>
    public string Name => ObjectId + "_Name";

    public string Description => ObjectId + "_Description";

    public IReadOnlyList<CurrencyGenerator> Generators => m_generators;

    public CurrencyGenerator GetGenerator(int room) => m_generators[room];

    public CurrencyGenerator? GetGenerator(string objectId) => Array.Find(m_generators, room => room.ObjectId == objectId);

    public void SetData(ValueMap row)
    {
        Price = row.GetAmount("Cost");
        ObjectId = row.GetText("ObjectId");
    }

    public bool Purchase()
    {
        TolvinGameController controller = TolvinGameController.Instance;
        // Ownership is tested first, so buying an owned environment again takes no cash.
        if (IsPurchased || !controller.RemoveCash(Price))
        {
            return false;
        }

        Restore(true, true);
        m_manager.NoteOwnedLists();
        controller.SaveAction();
        controller.ForceBuyMulitplierUpdate();
        controller.ReportAchievement(AchievementIds.OfEnvironment(Index), 100);
        controller.RaiseSectorPurchased(Index);
        return true;
    }

    /// <summary>Owns the environment and all its rooms without paying.</summary>
    public void DebugUnlock()
    {
        Restore(true, true);
        TolvinGameController.Instance.ForceBuyMulitplierUpdate();
        foreach (CurrencyGenerator room in m_generators)
        {
            // Skips rooms already bought. The others call UpdateRarityBonus themselves while they
            // unlock.
            room.DebugUnlock();
        }

        m_manager.NoteOwnedLists();
        TolvinGameController.Instance.RaiseSectorPurchased(Index);
    }

    /// <summary>Follows the rooms' levels. Silently: as when progress is loaded.</summary>
    public void UpdateRarityBonus(bool silent)
    {
        // Starts at the top and only sinks: nine Platinum rooms and one Silver give Silver, while
        // a single unbought room gives Bronze at once.
        Rarity rarity = Rarity.Platinum;
        foreach (CurrencyGenerator room in m_generators)
        {
            if (!room.IsPurchased)
            {
                rarity = Rarity.Bronze;
                break;
            }

            rarity = room.CurrentLevel.Rarity < rarity ? room.CurrentLevel.Rarity : rarity;
        }

        if (rarity == EnvironmentRarity)
        {
            return;
        }

        SetRarity(rarity);
        if (!silent)
        {
            OnEnvironmentRarityChanged?.Invoke(this);
        }
    }

    public void ResetData()
    {
        // EverPurchased stays as it is, so the environment is still known as owned in an earlier
        // run.
        IsPurchased = Index == 0;
        if (Index > 0)
        {
            SetRarity(Rarity.Bronze);
        }
    }

    internal void Restore(bool isPurchased, bool everPurchased)
    {
        IsPurchased = isPurchased || Index == 0;
        // Owning implies having owned: Restore(true, false) sets both flags.
        EverPurchased = everPurchased || IsPurchased;
    }

    private void SetRarity(Rarity rarity)
    {
        EnvironmentRarity = rarity;
        foreach (CurrencyGenerator room in m_generators)
        {
            // The multiplier is part of each room's payout, so all report a change, even when the
            // update is silent.
            room.FireOnDataChangedEvent();
        }
    }
}
