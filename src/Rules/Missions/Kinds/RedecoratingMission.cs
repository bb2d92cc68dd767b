/*
 * Adds up units bought for one kind of room, whichever environment they are in. The type offers
 * only kinds that the player has ever bought in at least two environments, and scales the target
 * with the furthest environment purchased.
 */
using static BrakmorTolvin.Rules.TolvinConstants;

namespace BrakmorTolvin.Rules;

/// <summary>To buy units of rooms of a kind, in any environment.</summary>
public sealed class RedecoratingMission : CountingMission
{
    public RedecoratingMission()
        : base("m_toGet", "m_got") =>
        SaveChoice("m_roomType", 0, NumRooms - 1, () => RoomType, room => RoomType = room);

    /// <summary>From 0 to 9.</summary>
    public int RoomType { get; set; }

    /// <summary>
    /// RoomType counts from 0 and the text keys from 1, so type 0 uses Redecorating_1_Name.
    /// </summary>
    public override string GetTitle() => $"Redecorating_{RoomType + 1}_Name";

    public override string GetDescription() => $"Redecorating_{RoomType + 1}_Desc";

    protected override void Listen() => CurrencyGeneratorManager.Instance.UnitsPurchased += OnUnitsPurchased;

    protected override void StopListening() => CurrencyGeneratorManager.Instance.UnitsPurchased -= OnUnitsPurchased;

    /// <summary>
    /// The units in the purchase count, not the purchase itself: buying 25 at once adds 25.
    /// </summary>
    private void OnUnitsPurchased(CurrencyGenerator room, PurchaseInfo purchase)
    {
        if ((int)room.ItemTopic == RoomType)
        {
            Add(purchase.NumPurchased);
        }
    }
}

/// <summary>For rooms that the player has had in two environments.</summary>
public sealed class RedecoratingType() : MissionType<RedecoratingMission>(MissionCategory.TAPPING)
{
    public override bool IsAvailable()
    {
        for (int room = 0; room < NumRooms; room++)
        {
            if (IsKnown(room))
            {
                return true;
            }
        }

        return false;
    }

    protected override int Draw(RedecoratingMission mission)
    {
        mission.RoomType = Pick<int>([.. Enumerable.Range(0, NumRooms).Where(IsKnown)]);
        (int units, int gold) = Pick((200, 1), (400, 2), (600, 3));
        // With 400 drawn and a furthest environment index of 2, the target is 800; the gold stays
        // 2.
        mission.Target = units * CurrencyGeneratorManager.Instance.MaxGeneratorListPurchased;
        return gold;
    }

    /// <summary>
    /// Each environment adds at most one, however many units were bought there.
    /// </summary>
    private static bool IsKnown(int room)
    {
        int environments = 0;
        for (int sector = 0; sector < NumEnvironments; sector++)
        {
            environments += CurrencyGeneratorManager.Instance.GetGenerator(sector, room).EverPurchased ? 1 : 0;
        }

        return environments > 1;
    }
}
