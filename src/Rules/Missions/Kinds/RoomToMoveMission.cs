/*
 * Counts one step for each room purchase announced between Listen and StopListening, toward a
 * target that the type draws from MaxUnlockedRoomsPrevious. Draw runs before Begin calls Listen,
 * so the target is set before the first purchase can count.
 */
namespace BrakmorTolvin.Rules;

/// <summary>To buy rooms, each for its first unit.</summary>
public sealed class RoomToMoveMission() : CountingMission("m_toDo", "m_done")
{
    public override string GetTitle() => "Room_to_Move_Name";

    public override string GetDescription() => "Room_to_Move_Desc";

    protected override void Listen() => CurrencyGeneratorManager.Instance.OnCurrencyGeneratorPurchasedEvent += OnRoomPurchased;

    protected override void StopListening() => CurrencyGeneratorManager.Instance.OnCurrencyGeneratorPurchasedEvent -= OnRoomPurchased;

    private void OnRoomPurchased(CurrencyGenerator room) => Add();
}

/// <summary>Asks for as many as the player has had at once, or more.</summary>
public sealed class RoomToMoveType() : MissionType<RoomToMoveMission>(MissionCategory.UNLOCK)
{
    public override bool IsAvailable() => TolvinGameController.Instance.MaxUnlockedRoomsPrevious > 1;

    protected override int Draw(RoomToMoveMission mission)
    {
        (double factor, int gold) = Pick((1, 1), (1.2, 2), (1.5, 3), (1.7, 4), (2.0, 5));
        // Multiply cuts off the fraction: from 4 rooms, a factor of 1.2 gives 4.8 and so 4, while
        // 2.0 gives 8.
        mission.Target = Multiply(TolvinGameController.Instance.MaxUnlockedRoomsPrevious, factor);
        return gold;
    }
}
