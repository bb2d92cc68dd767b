/*
 * Counts IviDroneDestroyed events until the target is met; the type decides who is offered the
 * mission and draws its target and gold.
 */
namespace BrakmorTolvin.Rules;

/// <summary>To watch the video drone's videos.</summary>
public sealed class BleepBorpBoomMission() : CountingMission("m_timesToDestroy", "m_timesDestroyed")
{
    public override string GetTitle() => Target > 1 ? "Bleep_Blorp_Boom!_2" : "Bleep_Blorp_Boom!_1";

    public override string GetDescription() => GetTitle() + "_Desc";

    protected override void Listen() => FairieManager.Instance.IviDroneDestroyed += OnDroneDestroyed;

    protected override void StopListening() => FairieManager.Instance.IviDroneDestroyed -= OnDroneDestroyed;

    private void OnDroneDestroyed() => Add();
}

/// <summary>For players to whom the drone comes.</summary>
public sealed class BleepBorpBoomType() : MissionType<BleepBorpBoomMission>(MissionCategory.IVI)
{
    /// <summary>
    /// All three must hold: at least one reset, as many unlocked rooms as the drone's own
    /// parameters ask for, and the finished space tutorial.
    /// </summary>
    public override bool IsAvailable() =>
        TolvinGameController.Instance.LifeTimeResets > 0
        && CurrencyGeneratorManager.Instance.NumGeneratorsUnlocked >= FairieManager.Instance.DroneIVIParams.IVIMinGeneratorsToUnlock
        && TutorialManager.Instance.IsComplete(TutorialType.GoToSpace);

    /// <summary>
    /// Each pair is target and gold, so three videos pay 3.
    /// </summary>
    protected override int Draw(BleepBorpBoomMission mission)
    {
        (mission.Target, int gold) = Pick((1, 1), (2, 2), (3, 3), (4, 4));
        return gold;
    }
}
