namespace BrakmorTolvin.Rules;

/// <summary>To get oddballs from the machine.</summary>
public sealed class MovingInMission : CountingMission
{
    public MovingInMission()
        : base("m_toGet", "m_got") =>
        Values.Flag("m_mustBeDuplicate", () => MustBeDuplicate, flag => MustBeDuplicate = flag);

    /// <summary>Only oddballs count that the player knew before.</summary>
    public bool MustBeDuplicate { get; set; }

    private string Key => (MustBeDuplicate, Target > 1) switch
    {
        (true, true) => "Oddball_Duplicate_1",
        (true, false) => "Oddball_Duplicate_2",
        (false, true) => "Moving_in!_1",
        (false, false) => "Moving_in!_2",
    };

    public override string GetTitle() => Key + "_Name";

    public override string GetDescription() => Key + "_Desc";

    protected override void Listen() => RavozorManager.Instance.OnRavozorGatched += OnRavozorGatched;

    protected override void StopListening() => RavozorManager.Instance.OnRavozorGatched -= OnRavozorGatched;

    private void OnRavozorGatched(bool isDuplicate)
    {
        if (isDuplicate || !MustBeDuplicate)
        {
            Add();
        }
    }
}

/// <summary>
/// For players who have found the machine and can still meet somebody new there. To others a draw is only worth it for the mission, which
/// pays less.
/// </summary>
public sealed class MovingInType() : MissionType<MovingInMission>(MissionCategory.ODDBALL)
{
    public override bool IsAvailable() =>
        TutorialManager.Instance.IsComplete(TutorialType.GoToSpace)
        && RavozorManager.Instance.GetOwnedCount() > 0 && !RavozorManager.Instance.IsAllUnlockedUpToEnvironment();

    protected override int Draw(MovingInMission mission)
    {
        mission.MustBeDuplicate = Pick(false, true);
        (mission.Target, int gold) = Pick((1, 1), (2, 1), (3, 2), (4, 2), (5, 3));
        return gold;
    }
}
