/*
 * Measures which part of the first environment's rooms was ever bought, and uses that one figure
 * for the share, for completion and for whether the mission is offered.
 */
namespace BrakmorTolvin.Rules;

/// <summary>To have bought every room of the first environment, each in any run.</summary>
public sealed class ComplexBuildMission : Mission
{
    internal static float Progress
    {
        // Counted afresh at each call, so nothing has to be saved. With 4 of 10 rooms bought it
        // gives 0.4.
        get
        {
            IReadOnlyList<CurrencyGenerator> rooms = CurrencyGeneratorManager.Instance.GeneratorLists[0].Generators;
            int bought = 0;
            for (int room = 0; room < rooms.Count; room++)
            {
                bought += rooms[room].EverPurchased ? 1 : 0;
            }

            return bought / (float)rooms.Count;
        }
    }

    public override string GetTitle() => "Complex_Builder_Name";

    public override string GetDescription() => "Complex_Builder_Desc";

    protected override void Listen() => CurrencyGeneratorManager.Instance.OnCurrencyGeneratorPurchasedEvent += OnRoomPurchased;

    protected override void StopListening() => CurrencyGeneratorManager.Instance.OnCurrencyGeneratorPurchasedEvent -= OnRoomPurchased;

    protected override float MeasureShare() => Progress;

    /// <summary>
    /// The room passed in doesn't matter, since the whole environment is counted again.
    /// </summary>
    private void OnRoomPurchased(CurrencyGenerator room)
    {
        if (Progress >= 1)
        {
            SetCompleted();
        }
    }
}

public sealed class ComplexBuildType : OneTimeMissionType<ComplexBuildMission>
{
    protected override bool IsPossible() => ComplexBuildMission.Progress < 1;
}
