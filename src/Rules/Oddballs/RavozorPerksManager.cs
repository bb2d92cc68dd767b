/*
 * Keeps the set of oddballs that are unlocked and whose room is purchased, and derives from it the
 * totals for rooms, environments and the drone. New oddballs, bought rooms, a loaded profile and
 * the end of the world arrive as events. Each handler changes the set first and then calls Apply,
 * which adds up the affected totals from the whole set and passes them on. That order matters,
 * because Apply sees only what is in the set.
 */
using static BrakmorTolvin.Rules.TolvinConstants;

namespace BrakmorTolvin.Rules;

/// <summary>
/// Lets every oddball that the player has met help the economy for as long as its room is owned, and tells rooms, critters and the
/// video drone how much that comes to.
/// </summary>
public sealed class RavozorPerksManager : SingletonInstance<RavozorPerksManager>
{
    /// <summary>
    /// Whatever is in here had Data when it came in, as IsHelping demands it. The methods that read
    /// the set rely on that.
    /// </summary>
    private readonly HashSet<Ravozor> m_activePerks = [];
    private readonly RoomPerk[,] m_roomPerks = new RoomPerk[NumEnvironments, NumRooms];
    private readonly SectorPerk[] m_sectorPerks = new SectorPerk[NumEnvironments];

    public event Action<Ravozor>? OnPerkAdded;

    public event Action<Ravozor>? OnPerkRemoved;

    /// <summary>The oddballs that help at the moment.</summary>
    public IReadOnlySet<Ravozor> ActivePerks => m_activePerks;

    /// <summary>Added to what the video drone multiplies by.</summary>
    public int DronePerk { get; private set; }

    public RoomPerk GetRoomPerk(int environment, int room) => m_roomPerks[environment, room];

    public SectorPerk GetSectorPerk(int environment) => m_sectorPerks[environment];

    protected override void OnCreated()
    {
        base.OnCreated();
        RavozorManager oddballs = RavozorManager.Instance;
        oddballs.OnRavozorAdded += oddball => CheckRavozorPerk(oddball);
        oddballs.OnRavozorRemoved += RemovePerks;
        oddballs.OnRavozorProfileLoaded += Rebuild;
        // A room without an oddball yields null here, which IsHelping turns down.
        CurrencyGeneratorManager.Instance.OnCurrencyGeneratorPurchasedEvent += room =>
            CheckRavozorPerk(oddballs.GetRavozorForRoom(room.GeneratorListIndex, (int)room.ItemTopic));
    }

    private void CheckRavozorPerk(Ravozor? oddball)
    {
        // Add returns false for one that helps already, so a duplicate neither raises the totals
        // nor is announced again.
        if (IsHelping(oddball) && m_activePerks.Add(oddball!))
        {
            Log.Info(GameLog.ECONOMY, "Adding perk for {0}", oddball!.Data!.ResourcesName);
            Apply(oddball!.Data!);
            OnPerkAdded?.Invoke(oddball);
        }
    }

    /// <summary>
    /// Doesn't ask whether the room is still owned: at the end of the world the help stops
    /// regardless. Oddballs outside the set are passed over, including those without Data.
    /// </summary>
    private void RemovePerks(Ravozor oddball)
    {
        if (m_activePerks.Remove(oddball))
        {
            Log.Info(GameLog.ECONOMY, "Removing perk for {0}", oddball.Data!.ResourcesName);
            Apply(oddball.Data!);
            OnPerkRemoved?.Invoke(oddball);
        }
    }

    /// <summary>Another profile may own other rooms.</summary>
    private void Rebuild()
    {
        // Compares instead of starting from nothing, so an oddball that helped before and still
        // does causes no event.
        foreach (Ravozor oddball in RavozorManager.Instance.Ravozors)
        {
            if (IsHelping(oddball))
            {
                CheckRavozorPerk(oddball);
            }
            else
            {
                RemovePerks(oddball);
            }
        }
    }

    private static bool IsHelping(Ravozor? oddball) => oddball is { IsUnlocked: true, Data: { } data }
        && CurrencyGeneratorManager.Instance.GetGenerator(data.Environment, (int)data.Room).IsPurchased;

    /// <summary>Adds up anew whatever one oddball's coming or going changes.</summary>
    private void Apply(RavozorData changed)
    {
        switch (changed.PerkData.Type)
        {
            case RavozorPerkType.GlobalRoomPerkBoost:
                // This kind counts for the same room in every environment, so all of them need new
                // totals.
                for (int environment = 0; environment < NumEnvironments; environment++)
                {
                    SetRoom(environment, (int)changed.Room);
                }

                break;
            case RavozorPerkType.BaseOutputIncrease:
                SetRoom(changed.Environment, (int)changed.Room);
                break;
            case RavozorPerkType.IVIDroneMultiplier:
                // Each parameter is rounded before it is added: two of 1.4 give 1 + 1 = 2, not 3.
                DronePerk = m_activePerks.Sum(static oddball =>
                    oddball.Data!.PerkData is { Type: RavozorPerkType.IVIDroneMultiplier } perk ? perk.Whole : 0);
                FairieManager.Instance.DroneIVIParams.MultiplierBonus = DronePerk;
                break;
            // The remaining kinds, for coins, mutants and gold, concern the environment as a
            // whole.
            default:
                SetSector(changed.Environment);
                break;
        }
    }

    /// <summary>
    /// The first sum takes only the oddball of this very room, the second those of the same room in
    /// any environment. Two global boosts of 0.5 for one kind of room, from environments 0 and 2,
    /// give 1.0 in each environment.
    /// </summary>
    private void SetRoom(int environment, int room)
    {
        var perk = new RoomPerk(
            Sum(RavozorPerkType.BaseOutputIncrease, data => data.Environment == environment && (int)data.Room == room),
            Sum(RavozorPerkType.GlobalRoomPerkBoost, data => (int)data.Room == room));
        m_roomPerks[environment, room] = perk;
        CurrencyGenerator generator = CurrencyGeneratorManager.Instance.GetGenerator(environment, room);
        generator.RavozorPerk = perk;
        // Comes after the assignment, so that listeners find the new perk.
        generator.FireOnDataChangedEvent();
    }

    private void SetSector(int environment)
    {
        m_sectorPerks[environment] = new SectorPerk(
            Of(RavozorPerkType.CoinDropIncrease),
            Of(RavozorPerkType.MutantDropIncrease),
            Of(RavozorPerkType.GoldChanceIncrease));
        FairieManager.Instance.OnRavozorPerkChanged(environment, m_sectorPerks[environment]);

        float Of(RavozorPerkType type) => Sum(type, data => data.Environment == environment);
    }

    /// <summary>
    /// Parameters are added, not multiplied: 0.25 and 0.5 give 0.75. With no match the sum is 0,
    /// which is how a total falls back when its last oddball leaves.
    /// </summary>
    private float Sum(RavozorPerkType type, Func<RavozorData, bool> isConcerned)
    {
        float sum = 0;
        foreach (Ravozor oddball in m_activePerks)
        {
            sum += oddball.Data!.PerkData.Type == type && isConcerned(oddball.Data) ? oddball.Data.PerkData.Parameter : 0;
        }

        return sum;
    }
}
