/*
 * Answers questions about the rooms and environments from their present state, and keeps the
 * counts of what is owned. NumGeneratorsUnlocked is a stored number, so it is right only once
 * UpdateNumGeneratorsUnlocked has run after a change, as it does when a room is bought and at the
 * end of restoring. The two records, for rooms and for the farthest environment, are only ever
 * raised here.
 */
using static BrakmorTolvin.Rules.TolvinConstants;

namespace BrakmorTolvin.Rules;

/// <content>Counts and totals that the rest of the game asks for.</content>
public sealed partial class CurrencyGeneratorManager
{
    /// <summary>The owned environments, in a list that the next call fills anew.</summary>
    public IReadOnlyList<CurrencyGeneratorList> GetPurchaseGeneratorLists()
    {
        // The list is shared between calls, so clearing it also empties what an earlier caller
        // still holds, and a foreach running over it would throw.
        m_purchasedGeneratorLists.Clear();
        foreach (CurrencyGeneratorList list in m_generatorLists)
        {
            if (list.IsPurchased)
            {
                m_purchasedGeneratorLists.Add(list);
            }
        }

        return m_purchasedGeneratorLists;
    }

    /// <summary>
    /// An environment shows before it is owned only if the one before it is owned. With 0 and 1
    /// owned, 2 is visible whether or not it can be bought, while 3 stays invisible. Environment 0
    /// has none before it, so until it is owned it counts as invisible. A negative index gets an
    /// answer, but one past the last environment throws.
    /// </summary>
    public PurchaseState GetPurchaseState(int index)
    {
        if (index < 0)
        {
            return PurchaseState.NotPurchasableInvisible;
        }

        CurrencyGeneratorList list = m_generatorLists[index];
        return (list.IsPurchased, list.IsPurchaseable, index > 0 && m_generatorLists[index - 1].IsPurchased) switch
        {
            (true, _, _) => PurchaseState.Purchased,
            (_, true, true) => PurchaseState.PurchasableVisible,
            (_, true, false) => PurchaseState.PurchasableInvisible,
            (_, false, true) => PurchaseState.NotPurchasableVisible,
            _ => PurchaseState.NotPurchasableInvisible,
        };
    }

    public void UpdateNumGeneratorsUnlocked()
    {
        int rooms = 0;
        for (int sector = 0; sector < NumEnvironments; sector++)
        {
            rooms += GetNumGeneratorsUnlocked(sector);
        }

        NumGeneratorsUnlocked = rooms;
        // The count can fall, since ResetData sets it to 0, but the record stays: 12 rooms once
        // and 3 now leave 12.
        MaxGeneratorPurchased = Math.Max(MaxGeneratorPurchased, rooms);
    }

    /// <summary>Rooms bought in an environment; 0 when it isn't owned.</summary>
    public int GetNumGeneratorsUnlocked(int sector) =>
        GetGeneratorList(sector) is { IsPurchased: true } list ? list.Generators.Count(static room => room.IsPurchased) : 0;

    /// <summary>Units of all rooms together.</summary>
    public int GetTotalGeneratorsCount() => (int)Math.Min(m_generators.Sum(static room => room.CurrentCount), int.MaxValue);

    /// <summary>
    /// Rooms that aren't bought are asked too, unlike in TotalValuePerSecond, so what they
    /// contribute is decided in CurrencyGenerator.
    /// </summary>
    public double AmountEarned(double totalSeconds, bool includeRemainder) =>
        Amounts.Finite(m_generators.Sum(room => room.AmountEarned(totalSeconds, includeRemainder)));

    public double TotalValuePerSecond()
    {
        double value = 0;
        foreach (CurrencyGenerator room in m_generators)
        {
            value += room.IsPurchased ? room.ValuePerSecond : 0;
        }

        return Amounts.Finite(value);
    }

    /// <summary>The first room that has reached a level.</summary>
    public CurrencyGenerator? GetCurrencyGeneratorWithLevel(int level) =>
        Array.Find(m_generators, room => room.GeneratorList.IsPurchased && room.IsPurchased && room.CurrentLevel.Level >= level);

    /// <summary>Rooms of an environment with a rarity, or with that or a higher one.</summary>
    public int CountCurrencyGeneratorOfRarity(Rarity rarity, int generatorIndex, bool includeHigherRarity) =>
        m_generatorLists[generatorIndex].Generators.Count(room =>
            room.CurrentLevel.Rarity == rarity || (includeHigherRarity && room.CurrentLevel.Rarity > rarity));

    /// <summary>
    /// Owning 0 and 3 gives 3, but an earlier 4 stays 4.
    /// </summary>
    internal void NoteOwnedLists()
    {
        foreach (CurrencyGeneratorList list in m_generatorLists)
        {
            if (list.IsPurchased)
            {
                MaxGeneratorListPurchased = Math.Max(MaxGeneratorListPurchased, list.Index);
            }
        }
    }
}
