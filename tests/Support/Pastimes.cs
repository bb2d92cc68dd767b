using BrakmorTolvin.Store;

namespace BrakmorTolvin.Tests;

/// <summary>What a <see cref="Person"/> does besides buying for cash: taps what moves, takes what there is, and spends gold.</summary>
internal sealed class Pastimes(Habits habits)
{
    /// <summary>Dearer coin copiers bring less than what else gold buys.</summary>
    private const int DearestCoinCloner = 100;

    private const int MuchGold = 200;
    private const int DrawsBetweenNaps = 8;
    private const int EndingsBeforeDog = 4;

    /// <summary>What the store gives, without the questions and the saving of a real purchase.</summary>
    private readonly Presents m_presents = new();

    private readonly VideoWatcher? m_videos = habits.WatchesVideos ? new VideoWatcher() : null;
    private int m_seconds;
    private int m_draws;

    /// <param name="world">The one that is in view.</param>
    public void Act(int world)
    {
        m_seconds++;
        DogIAPController.Instance.SectorIndex = world;
        m_videos?.Act();
        SpinForFree();
        EndIncidents();
        if (m_seconds % habits.SecondsBetweenCritters == 0)
        {
            FairieManager.Instance.GetEarliestSpawnedFairy(world)?.OnTapPrize();
        }

        if (m_seconds % 60 == 0)
        {
            CollectMissions();
            TakeDog();
            TakePresents();
            SpendGold();
        }
    }

    private static void SpinForFree()
    {
        AdBoostManager wheel = AdBoostManager.Instance;
        if (!wheel.HasSpunWheelOnce)
        {
            wheel.StartSpin();
            wheel.FinishSpin();
        }
    }

    /// <summary>Rooms that an incident has stopped come first.</summary>
    private void EndIncidents()
    {
        IncidentsManager incidents = IncidentsManager.Instance;
        if (!incidents.IncidentsActive)
        {
            return;
        }

        Incident incident = incidents.Incidents[0];
        incident.StartIncident();
        for (int tap = 0; tap < habits.TapsPerSecond && incident.Health > 0; tap++)
        {
            incident.OnIncidentTapped();
        }

        if (incident.Health <= 0)
        {
            incidents.DestroyIncident(incident);
        }
    }

    private static void CollectMissions()
    {
        MissionManager missions = MissionManager.Instance;
        for (int slot = 0; slot < missions.GetNumMissionSlots(); slot++)
        {
            missions.GetMissionSlot(slot)!.Mission?.Collect();
        }
    }

    private void TakePresents()
    {
        PiggybankManager pig = PiggybankManager.Instance;
        foreach (StoreProduct product in StoreManager.Instance.Catalogue.Products)
        {
            if (!TutorialManager.Instance.IsUnlocked(Unlockable.ShopScreen)
                || Presents.SecondsBetween(product) <= 0 || m_presents.SecondsUntil(product) > 0)
            {
                continue;
            }

            if (product.Identifier != PiggybankManager.PiggybankProductID)
            {
                m_presents.Take(product);
                TolvinGameController.Instance.AddGold(PremiumCurrencyStoreProduct.GetRegularAmount(product));
            }
            else if (pig.IsEnabled && pig.Gold >= pig.CTAGoldLimit)
            {
                m_presents.Take(product);
                pig.Claim();
            }
        }
    }

    /// <summary>The dog comes when it is offered, and catches critters from then on.</summary>
    private static void TakeDog()
    {
        DogCompanionManager dog = DogCompanionManager.Instance;
        if (!dog.IsPuchased && dog.IsEnabled && TolvinGameController.Instance.LifeTimeResets >= EndingsBeforeDog)
        {
            dog.Claim();
        }
    }

    /// <summary>Coin copiers as long as they are cheap; then everybody whom the oddball machine has, and long naps, in turn.</summary>
    private void SpendGold()
    {
        while (Buy(ShopObjectController.Multiplier3x, DearestCoinCloner) || (habits.WatchesVideos && Buy(ShopObjectController.Wheel4x)))
        {
        }

        // Whoever has more than enough doesn't wait for the best moment.
        while (TolvinGameController.Instance.CurrentGoldTotal >= MuchGold && Buy(ShopObjectController.TimeWarp7))
        {
        }

        RavozorManager oddballs = RavozorManager.Instance;
        if (Find(ShopObjectController.Multiplier3x).Price <= DearestCoinCloner)
        {
            return;
        }

        while (oddballs.CanPayForDraw && !oddballs.IsAllUnlockedUpToEnvironment() && m_draws < DrawsBetweenNaps)
        {
            m_draws++;
            if (oddballs.BuyDraw() is { IsDuplicate: true })
            {
                oddballs.AcceptDuplicate();
                oddballs.CommitPendingRewards();
            }
        }
    }

    /// <summary>The rooms never earn more than right before the end of the world.</summary>
    public void Nap()
    {
        if ((m_draws >= DrawsBetweenNaps || RavozorManager.Instance.IsAllUnlockedUpToEnvironment()) && Buy(ShopObjectController.TimeWarp7))
        {
            m_draws = 0;
        }
    }

    private static ShopObjectController Find(string item) => ShopManager.Instance.Items.First(offer => offer.ObjectId == item);

    private static bool Buy(string item, double most = double.PositiveInfinity) =>
        Find(item) is { IsPurchaseable: true } offer && offer.Price <= most && offer.OnPurchase();
}
