/*
 * Counts BrakmorHappened events up to the target. Two types offer this same mission: one is a
 * one-time type tied to the unlocked Brakmor screen, the other draws a target for players with
 * more resets behind them.
 */
namespace BrakmorTolvin.Rules;

/// <summary>To end the world.</summary>
public sealed class PressItMission() : CountingMission("m_timesToDo", "m_timesDone")
{
    public override string GetTitle() => Target > 1 ? "Press_it!_1_Name" : "Press_it!_2_Name";

    public override string GetDescription() => Target > 1 ? "Press_it!_1_Desc" : "Press_it!_2_Desc";

    protected override void Listen() => TolvinGameController.Instance.BrakmorHappened += OnBrakmorHappened;

    protected override void StopListening() => TolvinGameController.Instance.BrakmorHappened -= OnBrakmorHappened;

    private void OnBrakmorHappened() => Add();
}

public sealed class PressItAgainType : OneTimeMissionType<PressItMission>
{
    protected override bool IsPossible() => TutorialManager.Instance.IsUnlocked(Unlockable.BrakmorScreen);
}

public sealed class PressItType() : MissionType<PressItMission>(MissionCategory.RESET)
{
    /// <summary>
    /// Holds from the third reset on.
    /// </summary>
    public override bool IsAvailable() => TolvinGameController.Instance.LifeTimeResets > 2;

    /// <summary>
    /// Gold equals the target, so ending the world three times pays 3.
    /// </summary>
    protected override int Draw(PressItMission mission)
    {
        (mission.Target, int gold) = Pick((1, 1), (2, 2), (3, 3), (4, 4));
        return gold;
    }
}
