/*
 * Writes rooms and environments to two separate entries of the profile and reads them back.
 * Environments are known by their position in a list, rooms by their id within an environment.
 * Restoring takes two stages: the FromDictionary methods bring back the raw state, and
 * FinishRestoring then derives levels, rarity bonuses and counts, which need rooms, environments
 * and upgrades in place.
 */
using static BrakmorTolvin.Rules.TolvinConstants;

namespace BrakmorTolvin.Rules;

/// <content>Rooms and environments in the saved profile.</content>
public sealed partial class CurrencyGeneratorManager
{
    public ValueMap CurrencyGeneratorsToDictionary()
    {
        List<object?> lists = [];
        foreach (CurrencyGeneratorList list in m_generatorLists)
        {
            ValueMap rooms = [];
            foreach (CurrencyGenerator room in list.Generators)
            {
                room.ToDictionary(rooms);
            }

            lists.Add(new ValueMap { ["LevelUpObjects"] = rooms });
        }

        return new ValueMap { ["CasinoObjectsData"] = lists, ["MaxGeneratorPurchased"] = MaxGeneratorPurchased };
    }

    /// <summary>Restores the rooms. Their levels follow in <see cref="FinishRestoring"/>, after the upgrades that add units.</summary>
    public void CurrencyGeneratorsFromDictionary(ValueMap data)
    {
        // This clears the upgrade multipliers as well, so upgrades restored earlier would lose
        // their effect. Rooms that the save lacks stay as the reset leaves them.
        ResetRooms();
        // Entries beyond the last environment are dropped, an entry that is no map counts as
        // empty, and an id that no room has is skipped.
        foreach ((int index, object? entry) in data.GetList("CasinoObjectsData").Take(NumEnvironments).Index())
        {
            foreach ((string objectId, object? saved) in (entry as ValueMap)?.GetMap("LevelUpObjects") ?? [])
            {
                if (saved is ValueMap room)
                {
                    m_generatorLists[index].GetGenerator(objectId)?.FromDictionary(room);
                }
            }
        }

        MaxGeneratorPurchased = data.GetInt("MaxGeneratorPurchased", MaxGeneratorPurchased);
    }

    public ValueMap GeneratorListsToDictionary() => new()
    {
        ["Purchased"] = m_generatorLists.Select(static object? (list) => list.IsPurchased.ToString()).ToList(),
        ["EverPurchased"] = m_generatorLists.Select(static object? (list) => list.EverPurchased.ToString()).ToList(),
        ["MaxCasinoPurchased"] = MaxGeneratorListPurchased,
    };

    public void GeneratorListsFromDictionary(ValueMap data)
    {
        List<object?> purchased = data.GetList("Purchased");
        List<object?> everPurchased = data.GetList("EverPurchased");
        foreach (CurrencyGeneratorList list in m_generatorLists)
        {
            list.Restore(Flag(purchased, list.Index), Flag(everPurchased, list.Index));
        }

        // A saved number outside the environments would be no valid index, so it is clamped first.
        // NoteOwnedLists then raises it where ownership proves more: a saved 1 with environment 3
        // owned ends as 3.
        MaxGeneratorListPurchased = Math.Clamp(data.GetInt("MaxCasinoPurchased", MaxGeneratorListPurchased), 0, NumEnvironments - 1);
        NoteOwnedLists();

        static bool Flag(List<object?> flags, int index) => index < flags.Count && ValueMapExtensions.ToBool(flags[index], false);
    }

    /// <summary>When all that adds to the rooms is restored.</summary>
    public void FinishRestoring()
    {
        foreach (CurrencyGenerator room in m_generators)
        {
            room.FinishRestoring();
        }

        foreach (CurrencyGeneratorList list in m_generatorLists)
        {
            list.UpdateRarityBonus(true);
        }

        // Only rooms in owned environments count, so this needs both restored.
        UpdateNumGeneratorsUnlocked();
    }
}
