/*
 * Counts boosts of at least MultiplierToGet, whether they come from a spin or from extending the
 * current boost. Both events end in OnChoseZone, which decides whether Add is called.
 */
namespace BrakmorTolvin.Rules;

/// <summary>To win a certain boost on the wheel, or a better one, once or more often.</summary>
public sealed class ChargeItUpMission : CountingMission
{
    public ChargeItUpMission()
        : base("m_timesToGet", "m_progress") =>
        SaveChoice("m_multiplierToGet", 2, 5, () => MultiplierToGet, multiplier => MultiplierToGet = multiplier);

    public int MultiplierToGet { get; set; } = 4;

    public override string GetTitle() => Target == 1 ? "Charge_it_Up!_Name" : "Four_Times_the_Fun!_Name";

    public override string GetDescription() => Target == 1 ? "Charge_it_Up!_Desc" : "Four_Times_the_Fun!_Desc";

    /// <summary>
    /// The single-win text needs the multiplier, the other one the number of wins.
    /// </summary>
    public override object? GetDescriptionParam() => Target == 1 ? MultiplierToGet : Target;

    protected override void Listen()
    {
        AdBoostManager.Instance.ChoseZone += OnChoseZone;
        AdBoostManager.Instance.Extended += OnExtended;
    }

    protected override void StopListening()
    {
        AdBoostManager.Instance.ChoseZone -= OnChoseZone;
        AdBoostManager.Instance.Extended -= OnExtended;
    }

    /// <summary>Who has the best already can't spin, only add time.</summary>
    private void OnExtended() => OnChoseZone(AdBoostManager.Instance.CurrentMultiplier);

    /// <summary>
    /// A better boost counts too: when 3 is asked for, 3 and 4 both add one, and 2 adds nothing.
    /// </summary>
    private void OnChoseZone(int multiplier)
    {
        if (multiplier >= MultiplierToGet)
        {
            Add();
        }
    }
}

/// <summary>For players who know the wheel.</summary>
public sealed class ChargeItUpType() : MissionType<ChargeItUpMission>(MissionCategory.IVI)
{
    public override bool IsAvailable() => TutorialManager.Instance.IsComplete(TutorialType.UsePressureGauge);

    /// <summary>
    /// An even choice of two kinds: several wins at 4, paying as much gold as the target, or one
    /// win, at 3 for 1 gold or at 4 for 2.
    /// </summary>
    protected override int Draw(ChargeItUpMission mission)
    {
        (mission.MultiplierToGet, mission.Target, int gold) = Pick(false, true)
            ? Pick((4, 2, 2), (4, 3, 3), (4, 4, 4))
            : Pick((3, 1, 1), (4, 1, 2));
        return gold;
    }
}
