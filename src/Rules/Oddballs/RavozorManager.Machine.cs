namespace BrakmorTolvin.Rules;

/// <content>
/// The machine that hands out oddballs. A draw is decided, paid and part of the profile before anything of it is shown: whoever ends
/// the program during the show keeps the prize.
/// </content>
public sealed partial class RavozorManager
{
    // The first two that everybody meets.
    private const int FirstRoom = (int)TopicType.Slots;
    private const int SecondRoom = (int)TopicType.Roulette;

    public event Action? OnFreeSpinGranted;

    /// <summary>The machine has drawn; tells whether the player knew the oddball already.</summary>
    public event Action<bool>? OnRavozorGatched;

    /// <summary>The player has bought a draw; gives what was paid in gold, 0 for a free one.</summary>
    public event Action<GatchaDraw, double>? DrawBought;

    /// <summary>The reward for a duplicate was paid.</summary>
    public event Action<Prize, double>? DuplicatePaid;

    /// <summary>The price of a draw in gold.</summary>
    public int GatchaCost { get; private set; } = 5;

    /// <summary>Draws that cost nothing.</summary>
    public int NumFreeSpins { get; private set; }

    /// <summary>Cash for a duplicate that is won and not paid yet.</summary>
    public double PendingCoinReward { get; private set; }

    public double PendingMutantReward { get; private set; }

    public double PendingGoldReward { get; private set; }

    /// <summary>The duplicate that was drawn last, until the player has taken its reward or traded it for another draw.</summary>
    public Ravozor? PendingDuplicate { get; private set; }

    /// <summary>A draw is being shown. Oddballs from elsewhere wait so long.</summary>
    public bool GatchaActive { get; set; }

    /// <summary>For developers: the machine gives only new ones, as long as there are any.</summary>
    public bool AlwaysUniqueRavozor { get; set; }

    public bool CanPayForDraw => NumFreeSpins > 0 || TolvinGameController.Instance.CurrentGoldTotal >= GatchaCost;

    public void AddFreeSpins(int amount)
    {
        NumFreeSpins += Math.Max(amount, 0);
        OnFreeSpinGranted?.Invoke();
    }

    public void UseFreeSpin() => NumFreeSpins = Math.Max(NumFreeSpins - 1, 0);

    /// <summary>Draws for a free spin, else for gold, and saves.</summary>
    /// <returns>None, and nothing is paid, when the player can't pay or there is nobody to draw.</returns>
    public GatchaDraw? BuyDraw()
    {
        if (!CanPayForDraw || Choose() is not { } oddball)
        {
            return null;
        }

        GatchaDraw draw = Keep(oddball);
        int cost = NumFreeSpins > 0 ? 0 : GatchaCost;
        if (cost == 0)
        {
            UseFreeSpin();
        }
        else
        {
            TolvinGameController.Instance.RemoveGold(cost);
        }

        DrawBought?.Invoke(draw, cost);
        return Finish(draw);
    }

    /// <summary>Gives a duplicate and its reward back for another draw, and saves.</summary>
    public GatchaDraw? DrawAgain()
    {
        if (PendingDuplicate is null || Choose() is not { } oddball)
        {
            return null;
        }

        ClearPendingRewards();
        PendingDuplicate = null;
        return Finish(Keep(oddball));
    }

    /// <summary>The player keeps the duplicate. Its reward follows with <see cref="CommitPendingRewards"/>.</summary>
    public void AcceptDuplicate()
    {
        if (PendingDuplicate is { } duplicate)
        {
            PendingDuplicate = null;
            AddRavozor(duplicate);
            TolvinGameController.Instance.SaveAction();
        }
    }

    /// <summary>Chooses the reward for a duplicate.</summary>
    public void GenerateRavozorDuplicateReward()
    {
        var chance = new ProportionChance<Prize>();
        chance.Add(Prize.Cash, m_duplicateRavozorCoinProportion);
        chance.Add(Prize.Shares, m_duplicateRavozorMutantProportion);
        chance.Add(Prize.Gold, m_duplicateRavozorGoldProportion);
        switch (chance.GetRandom(Prize.Cash))
        {
            case Prize.Shares:
                PendingMutantReward = Math.Max(InvestorManager.Instance.CurrentInvestorTotal * m_duplicateRavozorMutantReward, 1);
                break;
            case Prize.Gold:
                PendingGoldReward = m_duplicateRavozorGoldReward;
                break;
            default:
                double income = CurrencyGeneratorManager.Instance.TotalValuePerSecond();
                PendingCoinReward =
                    Amounts.Finite(Math.Max(income, m_duplicateRavozorCoinEarningsThreshold) * m_duplicateRavozorCoinReward);
                break;
        }
    }

    /// <summary>Pays what is owed for a duplicate. The caller saves.</summary>
    public void CommitPendingRewards()
    {
        (double cash, double mutants, double gold) = (PendingCoinReward, PendingMutantReward, PendingGoldReward);
        ClearPendingRewards();
        Pay(Prize.Cash, cash);
        Pay(Prize.Shares, mutants);
        Pay(Prize.Gold, gold);

        void Pay(Prize prize, double amount)
        {
            if (amount > 0)
            {
                Prizes.Pay(prize, amount);
                DuplicatePaid?.Invoke(prize, amount);
            }
        }
    }

    public void ClearPendingRewards() => (PendingCoinReward, PendingMutantReward, PendingGoldReward) = (0, 0, 0);

    /// <summary>Any whose environment was ever reached, known or not, each with its own chance.</summary>
    public Ravozor? GetRandomRavozor()
    {
        var chance = new ProportionChance<Ravozor?>();
        foreach (Ravozor oddball in m_ravozors.Where(IsWithinReach))
        {
            chance.Add(oddball, oddball.Data!.GatchaProportion);
        }

        return chance.GetRandom(null);
    }

    /// <summary>One that the player hasn't met, if any is within reach.</summary>
    public Ravozor? GetNewRavozor()
    {
        Ravozor[] strangers = [.. m_ravozors.Where(static oddball => IsWithinReach(oddball) && !oddball.IsUnlocked)];
        return strangers.Length > 0 ? strangers[RandomSource.Shared.Next(strangers.Length)] : GetRandomRavozor();
    }

    private Ravozor? Choose()
    {
        int? room = GetOwnedCount() switch { 0 => FirstRoom, 1 => SecondRoom, _ => null };
        if (room is not null)
        {
            // A gift may have come before the machine's.
            return GetRavozorForRoom(0, room.Value) is { IsUnlocked: false } next ? next
                : GetRavozorForRoom(0, FirstRoom) is { IsUnlocked: false } first ? first
                : GetRandomRavozor();
        }

        return AlwaysUniqueRavozor ? GetNewRavozor() : GetRandomRavozor();
    }

    /// <summary>Makes it the player's, without a word to anybody who might save before it is paid.</summary>
    private GatchaDraw Keep(Ravozor oddball)
    {
        bool isDuplicate = oddball.IsUnlocked;
        if (isDuplicate)
        {
            PendingDuplicate = oddball;
            GenerateRavozorDuplicateReward();
        }
        else
        {
            oddball.NumOwned++;
        }

        return new GatchaDraw(oddball, isDuplicate);
    }

    private GatchaDraw Finish(GatchaDraw draw)
    {
        if (!draw.IsDuplicate)
        {
            OnRavozorAdded?.Invoke(draw.Ravozor);
            CheckAchievements();
        }

        OnRavozorGatched?.Invoke(draw.IsDuplicate);
        TolvinGameController.Instance.SaveAction(forceFlush: true);
        return draw;
    }
}

/// <summary>What the machine has given.</summary>
/// <param name="IsDuplicate">The player knew it already, and gets a reward instead.</param>
public sealed record GatchaDraw(Ravozor Ravozor, bool IsDuplicate);
