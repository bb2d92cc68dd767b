namespace BrakmorTolvin.Tests;

/// <summary>
/// Plays as people do: opens whatever is new, buys what pays back soonest, several units at a time when cash allows, and ends the world
/// when the game advises it.
/// </summary>
public sealed class Person(Habits habits)
{
    /// <summary>The film of the end, in which nothing can be bought.</summary>
    private const double SecondsOfEnding = 20;

    /// <summary>Seconds for which the person saves up for something new, even when slow rooms pay later than hoped.</summary>
    private const double Patience = 20;

    /// <summary>Nobody waits for the best with cash in hand, while there is something that pays back at least this part as soon.</summary>
    private const double LeastReturn = 0.01;

    /// <summary>How often a held button buys in a second.</summary>
    private const int HeldPurchases = 10;

    /// <summary>A unit that costs less than this part of the cash is bought without thinking, with the button held.</summary>
    private const double SmallChange = 0.02;

    /// <summary>To look at another world, and to find one's way there.</summary>
    private const double SecondsToTravel = 2;

    /// <summary>Another world has to offer something this much better than the one in view.</summary>
    private const double WorthOfStaying = 3;

    /// <summary>Several units at once may cost this part of the cash. Dearer ones are bought singly, each where it pays most.</summary>
    private const double MostForMany = 0.25;

    private static readonly int[] s_quantities = [50, 10];

    private readonly TolvinGameController m_game = TolvinGameController.Instance;
    private readonly CurrencyGeneratorManager m_rooms = CurrencyGeneratorManager.Instance;
    private readonly InvestorManager m_mutants = InvestorManager.Instance;
    private readonly UpgradesManager m_upgrades = UpgradesManager.Instance;

    private readonly Pastimes m_pastimes = new(habits);
    private CurrencyGenerator? m_lastRoom;
    private int m_world;
    private double m_nextNews;
    private double m_secondsToSpend;
    private double m_secondsSaving;

    public Person()
        : this(Habits.Quick)
    {
    }

    /// <summary>Something was bought; tells whether it was a new thing and not just one more unit.</summary>
    public event Action<bool>? Bought;

    /// <summary>One second's taps.</summary>
    public void Act()
    {
        m_secondsToSpend = Math.Min(m_secondsToSpend + 1, Math.Max(habits.SecondsBetweenPurchases, 1));
        if (habits.IsImpatient ? m_mutants.InvestorsGainedOnRestart >= 1 : m_mutants.IsNewWorldWorthwhile)
        {
            m_pastimes.Nap();
            m_game.SharesSold();
            m_lastRoom = null;
            m_world = 0;
            m_secondsToSpend = -SecondsOfEnding;
        }

        if (m_secondsToSpend < 0)
        {
            return;
        }

        m_pastimes.Act(m_world);
        HoldButton();
        for (; m_secondsToSpend >= habits.SecondsBetweenPurchases; m_secondsToSpend -= habits.SecondsBetweenPurchases)
        {
            if (BuySomethingNew())
            {
                Bought?.Invoke(true);
            }
            else if (IsSaving() || !BuyUnits())
            {
                m_secondsSaving++;
                break;
            }

            m_secondsSaving = 0;
        }
    }

    private void HoldButton()
    {
        for (int purchase = 0; purchase < HeldPurchases; purchase++)
        {
            if (m_lastRoom is not { IsPurchased: true } room || room.Price > m_game.CurrentCashTotal * SmallChange
                || !BuyUnits(room, m_game.PurchaseMulitplier))
            {
                return;
            }
        }
    }

    private bool IsSaving() =>
        m_secondsSaving < Patience && m_nextNews - m_game.CurrentCashTotal < m_rooms.TotalValuePerSecond() * Patience;

    private bool BuySomethingNew()
    {
        m_nextNews = double.PositiveInfinity;
        Choose(1);
        foreach (CurrencyGeneratorList world in m_rooms.GeneratorLists)
        {
            if (!world.IsPurchased)
            {
                if (IsWithinReach(world.Price) && world.Purchase())
                {
                    Visit(world.Index);
                    return true;
                }

                break;
            }

            foreach (CurrencyGenerator room in world.Generators)
            {
                if (!room.IsPurchased && IsWithinReach(room.Price) && room.Purchase())
                {
                    Visit(world.Index);
                    return true;
                }
            }
        }

        foreach (QVListItem upgrade in m_upgrades.Upgrades)
        {
            if (!upgrade.IsPurchased && IsWithinReach(upgrade.Price))
            {
                return m_upgrades.PurchaseAllAvailableUpgrades().Count > 0;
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
        double within = m_game.CurrentCashTotal + m_rooms.TotalValuePerSecond() * Patience;
        CurrencyGenerator? best = null;
        double bestReturn = 0;
        double nextReturn = 0;
        double dearReturn = 0;
        foreach (CurrencyGenerator room in m_rooms.Generators)
        {
            if (!room.IsPurchased)
            {
                continue;
            }

            double value = GetReturn(room) * (room.GeneratorListIndex == m_world ? WorthOfStaying : 1);
            if (GetPrice(room, 1) > within)
            {
                dearReturn = Math.Max(dearReturn, value);
            }
            else if (value > bestReturn)
            {
                (best, bestReturn, nextReturn) = (room, value, bestReturn);
            }
            else
            {
                nextReturn = Math.Max(nextReturn, value);
            }
        }

        if (best is null || bestReturn < dearReturn * LeastReturn)
        {
            return false;
        }

        m_lastRoom = best;
        Visit(best.GeneratorListIndex);
        return BuyUnits(best, Array.Find(s_quantities, many => GetPrice(best, many) <= m_game.CurrentCashTotal * MostForMany
            && bestReturn / Power(best.Inflation, many) >= nextReturn * LeastReturn));
    }

    private bool BuyUnits(CurrencyGenerator room, int quantity)
    {
        Choose(Math.Max(quantity, 1));
        int level = room.CurrentLevel.Level;
        if (!room.PurchaseMore())
        {
            return false;
        }

        Bought?.Invoke(room.CurrentLevel.Level > level);
        return true;
    }

    private void Visit(int world)
    {
        m_secondsToSpend -= world == m_world ? 0 : SecondsToTravel;
        m_world = world;
    }

    /// <summary>How many units the player buys at once.</summary>
    private void Choose(int quantity)
    {
        if (m_game.PurchaseMulitplier != quantity)
        {
            m_game.PurchaseMulitplier = quantity;
        }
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
        room.CurrentBasePrice * room.Inflation * (Power(room.Inflation, (int)units) - 1) / (room.Inflation - 1);

    /// <summary>The same on every machine, which <see cref="Math.Pow"/> isn't.</summary>
    private static double Power(double value, int exponent)
    {
        double power = 1;
        for (; exponent > 0; exponent >>= 1, value *= value)
        {
            power *= (exponent & 1) == 1 ? value : 1;
        }

        return power;
    }
}
