/*
 * Counts purchases that lift a room from below a chosen rarity to that rarity or above. The type
 * picks the rarity among those with enough rooms in the controller's records, then scales the
 * target from the same record. The rarity is saved with the mission, since the titles and the
 * counting both depend on it.
 */
namespace BrakmorTolvin.Rules;

/// <summary>To buy rooms up to a rarity.</summary>
public sealed class UpgradeToRarityMission : CountingMission
{
    /// <summary>
    /// A saved number outside Silver to Platinum throws a FormatException, on which LoadSlot leaves
    /// the slot without a mission.
    /// </summary>
    public UpgradeToRarityMission()
        : base("m_toDo", "m_done") =>
        SaveChoice("m_rarity", (int)Rarity.Silver, (int)Rarity.Platinum, () => (int)Rarity, rarity => Rarity = (Rarity)rarity);

    public Rarity Rarity { get; set; } = Rarity.Silver;

    private string Key => Rarity switch
    {
        Rarity.Silver => "Silver_Lining",
        Rarity.Gold => "Golden_Ladies",
        _ => "So_Shiny!",
    };

    public override string GetTitle() => Key + "_Name";

    public override string GetDescription() => Key + "_Desc";

    protected override void Listen() => CurrencyGeneratorManager.Instance.UnitsPurchased += OnUnitsPurchased;

    protected override void StopListening() => CurrencyGeneratorManager.Instance.UnitsPurchased -= OnUnitsPurchased;

    /// <summary>Who buys many units at once may pass a rarity by, and has reached it all the same.</summary>
    private void OnUnitsPurchased(CurrencyGenerator room, PurchaseInfo purchase)
    {
        // Both halves are needed, so a room counts only when it crosses the line. For Gold, a
        // purchase from Silver to Platinum counts, and a later one from Gold to Platinum doesn't.
        if (purchase.PreviousLevel.Rarity < Rarity && purchase.CurrentLevel.Rarity >= Rarity)
        {
            Add();
        }
    }
}

/// <summary>For rarities of which the player has had a number of rooms at once.</summary>
public sealed class UpgradeToRarityType() : MissionType<UpgradeToRarityMission>(MissionCategory.UNLOCK)
{
    private const int RoomsNeeded = 10;

    private static readonly Rarity[] s_rarities = [Rarity.Silver, Rarity.Gold, Rarity.Platinum];

    public override bool IsAvailable() => Array.Exists(s_rarities, IsKnown);

    protected override int Draw(UpgradeToRarityMission mission)
    {
        // Needs IsAvailable to hold, or there would be nothing to pick from. The rarity must be
        // set before the target, which is read from its record.
        mission.Rarity = Pick<Rarity>(Array.FindAll(s_rarities, IsKnown));
        (double factor, int gold) = Pick((1, 1), (1.2, 2), (1.5, 3));
        // At least 10, as IsKnown asks for that many; 13 rooms at 1.5 give 19.5, cut to 19.
        mission.Target = Multiply(MostRooms(mission.Rarity), factor);
        return gold;
    }

    private static bool IsKnown(Rarity rarity) => MostRooms(rarity) >= RoomsNeeded;

    private static int MostRooms(Rarity rarity) => rarity switch
    {
        Rarity.Silver => TolvinGameController.Instance.MaxSilverRoomsPrevious,
        Rarity.Gold => TolvinGameController.Instance.MaxGoldRoomsPrevious,
        _ => TolvinGameController.Instance.MaxPlatinumRoomsPrevious,
    };
}
