
namespace BrakmorTolvin.Tests;

/// <summary>
/// Plays as people do: opens whatever is new, buys what pays back soonest, several units at a time when cash allows, and ends the world
/// when that doubles the income.
/// </summary>
public sealed class Person
{
    private const int PurchasesPerSecond = 2;
    private const int TapsPerSecond = 5;

    /// <summary>A new world has to be this many times as rich.</summary>
    private const double WorthwhileGain = 2;

    /// <summary>Seconds for which the person saves up for something new.</summary>
    private const double Patience = 20;

    private static readonly int[] s_quantities = [50, 10];

    private readonly TolvinGameController m_game = TolvinGameController.Instance;
    private readonly CurrencyGeneratorManager m_rooms = CurrencyGeneratorManager.Instance;
    private readonly InvestorManager m_mutants = InvestorManager.Instance;
    private readonly UpgradesManager m_upgrades = UpgradesManager.Instance;

    private double m_nextNews;

    /// <summary>Something was bought; tells whether it was a new thing and not just one more unit.</summary>
    public event Action<bool>? Bought;

    /// <summary>One second's taps.</summary>
    public void Act()
    {
        if (IsEndOfWorldWorthIt())
        {
            m_game.SharesSold();
        }

        EndIncidents();
        for (int purchase = 0; purchase < PurchasesPerSecond; purchase++)
        {
            if (BuySomethingNew())
            {
                Bought?.Invoke(true);
            }
            else if (m_nextNews - m_game.CurrentCashTotal < m_rooms.TotalValuePerSecond() * Patience || !BuyUnits())
            {
                break;
            }
        }
    }

    /// <summary>Rooms that an incident has stopped come first.</summary>
    private static void EndIncidents()
    {
        IncidentsManager incidents = IncidentsManager.Instance;
        if (!incidents.IncidentsActive)
        {
            return;
        }

        Incident incident = incidents.Incidents[0];
        incident.StartIncident();
        for (int tap = 0; tap < TapsPerSecond && incident.Health > 0; tap++)
        {
            incident.OnIncidentTapped();
        }

        if (incident.Health <= 0)
        {
            incidents.DestroyIncident(incident);
        }
    }

    private bool IsEndOfWorldWorthIt()
    {
        double bonus = m_mutants.Bonus / 100;
        double now = 1 + m_mutants.CurrentInvestorTotal * bonus;
        return (now + m_mutants.InvestorsGainedOnRestart * bonus) / now >= WorthwhileGain;
    }

    private bool BuySomethingNew()
    {
        m_nextNews = double.PositiveInfinity;
        foreach (CurrencyGeneratorList world in m_rooms.GeneratorLists)
        {
            if (!world.IsPurchased)
            {
                if (IsWithinReach(world.Price) && world.Purchase())
                {
                    return true;
                }

                break;
            }

            foreach (CurrencyGenerator room in world.Generators)
            {
                if (!room.IsPurchased && IsWithinReach(room.Price) && room.Purchase())
                {
                    return true;
                }
            }
        }

        foreach (QVListItem upgrade in m_upgrades.Upgrades)
        {
            if (!upgrade.IsPurchased && IsWithinReach(upgrade.Price) && m_upgrades.Purchase(upgrade))
            {
                return true;
            }
        }

        foreach (QVListItem upgrade in m_mutants.Upgrades)
        {
            // Mutants that are spent raise no income any more, so only a small part of them goes into upgrades.
            if (!upgrade.IsPurchased && upgrade.Price * 20 <= m_mutants.CurrentInvestorTotal && m_mutants.Purchase(upgrade))
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>Remembers the cheapest thing that is still too dear.</summary>
    private bool IsWithinReach(double price)
    {
        if (price <= m_game.CurrentCashTotal)
        {
            return true;
        }

        m_nextNews = Math.Min(m_nextNews, price);
        return false;
    }

    private bool BuyUnits()
    {
        CurrencyGenerator? best = null;
        double bestReturn = 0;
        foreach (CurrencyGenerator room in m_rooms.Generators)
        {
            if (room.IsPurchased && GetReturn(room) is var value && value > bestReturn)
            {
                (best, bestReturn) = (room, value);
            }
        }

        if (best is null)
        {
            return false;
        }

        int quantity = Array.Find(s_quantities, many => GetPrice(best, many) <= m_game.CurrentCashTotal);
        m_game.PurchaseMulitplier = Math.Max(quantity, 1);
        int level = best.CurrentLevel.Level;
        bool isBought = best.PurchaseMore();
        m_game.PurchaseMulitplier = 1;
        if (isBought)
        {
            Bought?.Invoke(best.CurrentLevel.Level > level);
        }

        return isBought;
    }

    /// <summary>Income gained for each coin: by the next unit, or by all units up to the next level, whichever is better.</summary>
    private double GetReturn(CurrencyGenerator room)
    {
        double income = room.ValuePerSecond;
        double count = room.CurrentCount;
        double byUnit = income / count / GetPrice(room, 1);
        if (room.CurrentLevel.MaxLevel)
        {
            return byUnit;
        }

        GeneratorLevel next = m_rooms.GetLevel(room.CurrentLevel.Level + 1);
        double factor = next is { Bonus: >= 2, Type: UpgradeType.Profit } ? 2 * next.Bonus
            : next is { Bonus: >= 2, Type: UpgradeType.Speed } ? 4 : 2;
        double byLevel = income * (factor * next.XP / count - 1) / GetPrice(room, next.XP - count);
        return Math.Max(byUnit, byLevel);
    }

    private static double GetPrice(CurrencyGenerator room, double units) =>
        room.CurrentBasePrice * room.Inflation * (Math.Pow(room.Inflation, units) - 1) / (room.Inflation - 1);
}
