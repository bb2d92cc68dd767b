/*
 * Fills the list of oddballs from the game data and carries the player's progress to and from the
 * profile. An oddball's index in the list is its number, which ties together its data row, its
 * record and its saved key. Loading also settles a draw that was cut short: the duplicate is
 * counted as accepted and its reward is paid.
 */
namespace BrakmorTolvin.Rules;

/// <content>Game data and saved progress.</content>
public sealed partial class RavozorManager
{
    private const string NumOwnedKey = "RavozorsOwned";

    // Seconds of income.
    private float m_duplicateRavozorCoinReward = 15;

    // A share of the investors.
    private float m_duplicateRavozorMutantReward = .06f;
    private float m_duplicateRavozorGoldReward = 10;
    /// <summary>
    /// The three proportions are weights against each other. With these defaults they add up to
    /// 100, so cash comes in 79 of 100 cases.
    /// </summary>
    private float m_duplicateRavozorCoinProportion = 79;
    private float m_duplicateRavozorMutantProportion = 19;
    private float m_duplicateRavozorGoldProportion = 2;

    // The least income per second that the reward in cash counts with.
    private double m_duplicateRavozorCoinEarningsThreshold = 200_000;

    /// <summary>Tells whether a character has looks. One without is never met.</summary>
    public Func<string, bool> IsKnown { get; set; } = static _ => true;

    public void SetupRavozorData(GameTable rows)
    {
        // All rows are read before any record changes, so a row that throws leaves the records as
        // they were. A row without looks becomes null but keeps its place, or the numbers after it
        // would shift.
        RavozorData?[] read = [.. rows.Select(row => IsKnown(row.GetText("Resource")) ? RavozorData.Read(row) : null)];
        AddRecords(read.Length);
        for (int index = 0; index < read.Length; index++)
        {
            m_ravozors[index].Data = read[index];
        }
    }

    public void SetupRavozorSettings(GameTable rows)
    {
        var table = new NumberTable("Setting");
        table.Whole("GatchaCost", value => GatchaCost = value);
        table.Number("DuplicateRavozorCoinReward", value => m_duplicateRavozorCoinReward = value);
        table.Number("DuplicateRavozorMutantReward", value => m_duplicateRavozorMutantReward = value);
        table.Number("DuplicateRavozorGoldReward", value => m_duplicateRavozorGoldReward = value);
        table.Number("DuplicateRavozorCoinProportion", value => m_duplicateRavozorCoinProportion = value);
        table.Number("DuplicateRavozorMutantProportion", value => m_duplicateRavozorMutantProportion = value);
        table.Number("DuplicateRavozorGoldProportion", value => m_duplicateRavozorGoldProportion = value);
        table.Amount("DuplicateRavozorCoinEarningsThreshold", value => m_duplicateRavozorCoinEarningsThreshold = value);
        table.Read(rows);
    }

    /// <summary>
    /// Saves -1 when no duplicate is pending, since 0 is the number of the first oddball.
    /// </summary>
    public ValueMap ToDictionary() => new()
    {
        [NumOwnedKey] = m_ravozors.Where(static oddball => oddball.IsValid)
            .ToDictionary(static oddball => oddball.Key, static object? (oddball) => oddball.NumOwned),
        ["NumFreeSpins"] = NumFreeSpins,
        ["PendingCoinReward"] = PendingCoinReward,
        ["PendingMutantReward"] = PendingMutantReward,
        ["PendingGoldReward"] = PendingGoldReward,
        ["PendingDuplicate"] = PendingDuplicate?.RavozorID ?? -1,
    };

    /// <summary>Restores what the player has, and pays at once what the machine still owed when the game ended.</summary>
    public void FromDictionary(ValueMap section)
    {
        if (section.GetMap(NumOwnedKey) is { } owned)
        {
            AddRecords(owned.Count);
            foreach (Ravozor oddball in m_ravozors)
            {
                // An oddball that the profile doesn't mention keeps its present count, and a
                // negative count becomes 0.
                oddball.NumOwned = Math.Max(owned.GetInt(oddball.Key, oddball.NumOwned), 0);
            }
        }

        NumFreeSpins = Math.Max(section.GetInt("NumFreeSpins"), 0);
        PendingCoinReward = section.GetDouble("PendingCoinReward");
        PendingMutantReward = section.GetDouble("PendingMutantReward");
        PendingGoldReward = section.GetDouble("PendingGoldReward");
        int duplicate = section.GetInt("PendingDuplicate", -1);
        PendingDuplicate = null;
        if (duplicate >= 0 && duplicate < m_ravozors.Count)
        {
            // Must follow the loop above, which would overwrite the increase: a saved count of 2
            // becomes 3 here. No OnRavozorAdded is raised, as OnRavozorProfileLoaded below has the
            // perks checked for all oddballs.
            m_ravozors[duplicate].NumOwned++;
        }

        CommitPendingRewards();
        OnRavozorProfileLoaded?.Invoke();
        CheckAchievements();
    }

    /// <summary>
    /// Only ever lengthens the list, so existing records keep their counts. With 3 records and a
    /// count of 5 it adds numbers 3 and 4.
    /// </summary>
    private void AddRecords(int count)
    {
        while (m_ravozors.Count < count)
        {
            m_ravozors.Add(new Ravozor(m_ravozors.Count));
        }
    }
}
