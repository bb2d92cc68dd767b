using static BrakmorTolvin.Rules.TolvinConstants;

namespace BrakmorTolvin.Rules;

/// <content>Reads the economy's tables. Each either takes effect as a whole or fails with a <see cref="FormatException"/>.</content>
public sealed partial class CurrencyGeneratorManager
{
    /// <summary>A new run begins with this, and nothing else can be bought then.</summary>
    private const double MostForFirstRoom = TolvinGameController.StartingCashAmount;

    /// <summary>Seconds that a new room works at least for its payout.</summary>
    private const double ShortestCycle = .1;

    /// <summary>How many times its price a unit earns in a cycle, at most. Beyond it every number of the game would be at its end.</summary>
    private const double MostGain = 1000;

    /// <summary>One row per room, environment by environment.</summary>
    public void LoadCurrencyGeneratorData(GameTable gameData)
    {
        const int NumGenerators = NumEnvironments * NumRooms;
        if (gameData.Count != NumGenerators)
        {
            throw new FormatException(
                $"Unequal number of rows in generator game data. Expecting {NumGenerators}, got {gameData.Count}");
        }

        // A trial on a room that belongs to nobody, so that a bad row leaves the real ones as they are.
        var trial = new CurrencyGenerator(this, m_generatorLists[0], TopicType.Slots);
        for (int index = 0; index < gameData.Count; index++)
        {
            ValueMap row = gameData[index];
            trial.SetData(row);
            bool isInPlace = row.GetEnum("Games", TopicType.All) == (TopicType)(index % NumRooms)
                && row.GetText("locationId") == $"Location{index / NumRooms + 1}";
            if (!isInPlace || trial.ObjectId == "")
            {
                throw new FormatException($"Room {index} of the generator game data is out of place.");
            }

            if (trial.StartingTime < ShortestCycle || trial.StartingValue > MostGain * Math.Max(trial.StartingPrice, 1))
            {
                throw new FormatException($"Room {index} pays more than any price could ask.");
            }

            if (index == 0 && trial.StartingPrice > MostForFirstRoom)
            {
                throw new FormatException($"Nobody could buy the first room for {trial.StartingPrice}.");
            }
        }

        if (gameData.Chunk(NumRooms).Any(static rows => rows.DistinctBy(static row => row.GetText("ObjectId")).Count() < NumRooms))
        {
            throw new FormatException("Two rooms of one environment share an ObjectId.");
        }

        for (int index = 0; index < gameData.Count; index++)
        {
            m_generators[index].SetData(gameData[index]);
        }
    }

    /// <summary>One row per environment.</summary>
    public void LoadGeneratorListData(GameTable gameData)
    {
        if (gameData.Count != NumEnvironments)
        {
            throw new FormatException(
                $"Unequal number of rows in generator list game data. Expecting {NumEnvironments}, got {gameData.Count}");
        }

        foreach (ValueMap row in gameData)
        {
            row.GetAmount("Cost");
        }

        for (int index = 0; index < NumEnvironments; index++)
        {
            m_generatorLists[index].SetData(gameData[index]);
        }
    }

    public void LoadGameLevelData(GameTable levelData)
    {
        m_levels = GeneratorLevel.ReadAll(levelData);
        foreach (CurrencyGenerator room in m_generators)
        {
            room.ForgetLevels();
            room.FinishRestoring();
        }
    }

    /// <summary>Rarities without a row earn nothing extra.</summary>
    public void LoadEnvironmentMultiplierData(GameTable gameData)
    {
        var bonuses = gameData.ToDictionary(
            static row => row.GetEnum("Rarity", Rarity.Bronze),
            static row => new RarityBonus(row.GetAmount("TotalMultiplier"), row.GetAmount("DeltaMultiplier")));
        for (Rarity rarity = Rarity.Bronze; rarity < Rarity.Count; rarity++)
        {
            m_rarityBonuses[(int)rarity] = bonuses.GetValueOrDefault(rarity, RarityBonus.None);
        }
    }
}
