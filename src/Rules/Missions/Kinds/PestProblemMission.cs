/*
 * Counts destroyed pests that pass two filters, one on the name and one on the environment, each
 * of which can be left open. Two types draw the same mission: PestProblemType sets the kind of
 * pest, ClearThemOutType the environment. The texts follow from whichever filter is set.
 */
using BrakmorTolvin.Localisation;
using static BrakmorTolvin.Rules.TolvinConstants;

namespace BrakmorTolvin.Rules;

/// <summary>To take the presents from critters: from any, from those of a kind, or from those of an environment.</summary>
public sealed class PestProblemMission : CountingMission
{
    public const string AnyPest = "any";
    public const int AnySector = -1;

    public PestProblemMission()
        : base("m_required", "m_done")
    {
        // The fallback is AnyPest, so a record without this entry loads as a mission for all
        // critters.
        Values.Add("m_pestType", () => PestType, record => PestType = record.GetText("m_pestType", AnyPest));
        SaveChoice("m_requiredSector", AnySector, NumEnvironments - 1, () => RequiredSector, sector => RequiredSector = sector);
    }

    /// <summary>A part of the critter's name.</summary>
    public string PestType { get; set; } = AnyPest;

    public int RequiredSector { get; set; } = AnySector;

    /// <summary>
    /// The title for one environment is the bare key, without the suffix that the others carry.
    /// </summary>
    public override string GetTitle() => RequiredSector == AnySector ? Key + "_Name" : Key;

    public override string GetDescription() => Key + "_Desc";

    /// <summary>
    /// Sectors count from 0 but the text keys from 1, so sector 0 reads Location1_Name.
    /// </summary>
    public override object? GetDescriptionParam() =>
        RequiredSector == AnySector ? Target : LocalisationManager.Instance.Translate($"Location{RequiredSector + 1}_Name");

    /// <summary>
    /// The sector is looked at first, so it decides the text even if a kind is set as well.
    /// </summary>
    private string Key => (RequiredSector, PestType) switch
    {
        (not AnySector, _) => "Clear_Them_Out",
        (_, "char_present_vulture") => "Pesticide_1",
        (_, "char_present_cockroach") => "Pesticide_2",
        (_, "char_present_rat") => "Pesticide_3",
        _ => "Pest_Problem",
    };

    protected override void Listen() => FairieManager.Instance.PestDestroyed += OnPestDestroyed;

    protected override void StopListening() => FairieManager.Instance.PestDestroyed -= OnPestDestroyed;

    /// <summary>
    /// PestType need only be contained in the name, so longer names with the same part count too.
    /// </summary>
    private void OnPestDestroyed(string name, int sector)
    {
        if ((PestType == AnyPest || name.Contains(PestType)) && (RequiredSector == AnySector || RequiredSector == sector))
        {
            Add();
        }
    }
}

/// <summary>The more environments the player has seen, the more critters.</summary>
public sealed class PestProblemType() : MissionType<PestProblemMission>(MissionCategory.PEST)
{
    private const int PerSector = 50;

    private static readonly int[] s_rewards = [1, 2, 3, 4, 5];

    public override bool IsAvailable() => CountSectors() > 0;

    /// <summary>
    /// Three environments bought beyond the first ask for 150 critters and pay 3. The index needs
    /// at least one, which IsAvailable ensures.
    /// </summary>
    protected override int Draw(PestProblemMission mission)
    {
        int sectors = CountSectors();
        mission.PestType = Pick(PestProblemMission.AnyPest, "char_present_rat", "char_present_vulture", "char_present_cockroach");
        mission.Target = PerSector * sectors;
        return s_rewards[sectors - 1];
    }

    private static int CountSectors()
    {
        int sectors = 0;
        for (int sector = 1; sector < NumEnvironments; sector++)
        {
            sectors += CurrencyGeneratorManager.Instance.GeneratorLists[sector].EverPurchased ? 1 : 0;
        }

        return sectors;
    }
}

/// <summary>All in one environment.</summary>
public sealed class ClearThemOutType() : MissionType<PestProblemMission>(MissionCategory.PEST)
{
    public override bool IsAvailable() => CurrencyGeneratorManager.Instance.MaxGeneratorListPurchased > 0;

    /// <summary>
    /// PestType keeps its default, so all kinds count. The upper bound of Next is exclusive; the +
    /// 1 lets the furthest environment be drawn, so a maximum of 2 gives 0, 1 or 2.
    /// </summary>
    protected override int Draw(PestProblemMission mission)
    {
        mission.RequiredSector = RandomSource.Shared.Next(CurrencyGeneratorManager.Instance.MaxGeneratorListPurchased + 1);
        mission.Target = 100;
        return 2;
    }
}
