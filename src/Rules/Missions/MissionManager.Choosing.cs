/*
 * Fills an empty slot whose wait is over with a mission of a random available kind. OnFrame asks
 * slot by slot, so each choice already sees the missions given to the slots before it. The
 * candidates are gathered in one shared list, which is good only for the choice in progress.
 */
namespace BrakmorTolvin.Rules;

/// <content>Chooses the next mission: an introduction as long as there is one, then another theme in each slot.</content>
public sealed partial class MissionManager
{
    /// <summary>Of two kinds with the same class of missions, the first that is available counts.</summary>
    private static readonly MissionType[] s_missionTypes =
    [
        new ComplexBuildType(),
        new PressItAgainType(),
        new ConquerType(),
        new CashMoneyType(),
        new MakeMineMutantsType(),
        new HighConversionType(),
        new HumanitarianType(),
        new BleepBorpBoomType(),
        new ChargeItUpType(),
        new GoldenPestType(),
        new PestProblemType(),
        new ClearThemOutType(),
        new PressItType(),
        new MovingInType(),
        new IncidentalType(),
        new RedecoratingType(),
        new UpgradeToRarityType(),
        new PerkedUpType(),
        new RoomToMoveType(),
    ];

    public static IReadOnlyList<MissionType> MissionTypes => s_missionTypes;

    /// <summary>
    /// The second try runs only if no introduction could be started, which gives introductions
    /// their precedence.
    /// </summary>
    private bool TryMakeNewMissionForSlot(MissionSlot slot) =>
        slot.Mission is null && slot.TimeToNext <= 0 && (TryStartMission(slot, true) || TryStartMission(slot, false));

    private bool TryStartMission(MissionSlot slot, bool isTutorial)
    {
        // Must come first: IsClassTaken also looks at this list, and leftovers from the last
        // choice would shut out their classes.
        m_candidates.Clear();
        foreach (MissionType type in s_missionTypes)
        {
            bool isWanted = isTutorial
                ? type.Category == MissionCategory.TUTORIAL
                : type.Category != MissionCategory.TUTORIAL && !MissionCategoryAlreadyExists(type.Category);
            // IsClassTaken sees the candidates found so far, so the order of s_missionTypes
            // decides between available kinds of one class.
            if (isWanted && !IsClassTaken(type.ConcreteType) && type.IsAvailable())
            {
                m_candidates.Add(type);
            }
        }

        // Creating the mission also draws its goal and starts its listening. Without a candidate
        // the slot stays empty and is tried again in a later frame.
        slot.Mission = m_candidates.GetRandom()?.CreateNewMission();
        return slot.Mission is not null;
    }

    /// <summary>
    /// A completed mission holds its theme until it is collected, as it stays in its slot till
    /// then.
    /// </summary>
    private bool MissionCategoryAlreadyExists(MissionCategory category)
    {
        foreach (MissionSlot slot in m_slots)
        {
            if (slot.Mission?.Category == category)
            {
                return true;
            }
        }

        return false;
    }

    private bool IsClassTaken(Type concreteType)
    {
        foreach (MissionSlot slot in m_slots)
        {
            if (slot.Mission?.GetType() == concreteType)
            {
                return true;
            }
        }

        foreach (MissionType candidate in m_candidates)
        {
            if (candidate.ConcreteType == concreteType)
            {
                return true;
            }
        }

        return false;
    }
}
