/*
 * Turns a tap on a present into a payment: a roll picks the prize and a raw amount, the amount is
 * scaled to the player's income or investors, and the result is paid, counted and announced.
 * Ordinary rolls read a table with a row for each environment, which is copied from the defaults
 * and then altered by perks, so it has to be renewed when the defaults change. Visitors and event
 * critters have rolls of their own, which can fall back on the ordinary one.
 */
using static BrakmorTolvin.Rules.TolvinConstants;

namespace BrakmorTolvin.Rules;

/// <content>What a tapped present pays.</content>
public sealed partial class FairieManager
{
    /// <summary>
    /// ResetPrizes reads this many defaults, so the array below needs at least as many entries.
    /// </summary>
    private const int NumPrizesInData = 5;

    private readonly PrizeConfig[] m_defaultPrizeData = [new(70, .1f), new(19.5f, .05f), new(.5f, 1), default, default];
    private readonly PrizeConfig[,] m_currentPrizeData = new PrizeConfig[NumEnvironments, NumPrizesInData];

    /// <summary>A present has paid gold.</summary>
    public event Action<double>? GoldFromPest;

    /// <summary>A present has paid. Gives its name and its environment.</summary>
    public event Action<string, int>? PestDestroyed;

    /// <summary>Pays for a tap on a present. The caller saves.</summary>
    /// <returns>What was paid; none when the present has nothing to give.</returns>
    public PaidPrize? CreatePrize(FairiePresent present)
    {
        (Prize prize, float amount) = Roll(present);
        // Leaves before anything is counted or announced, and before the free gold is used up.
        if (prize == Prize.None || amount == 0)
        {
            return null;
        }

        TolvinGameController controller = TolvinGameController.Instance;
        TutorialManager tutorials = TutorialManager.Instance;
        // Once presents with gold are unlocked, the first payout becomes one gold, whatever was
        // rolled.
        bool isFirstGold = !controller.HasFreeFairyGold && tutorials.IsUnlocked(Unlockable.PresentsWithGold);
        if (isFirstGold)
        {
            (prize, amount) = (Prize.Gold, 1);
            controller.HasFreeFairyGold = true;
        }

        // Cash is a share of the income per second, and at least 1 is paid: with an amount of 0.1,
        // an income of 200 pays 20, while an income of 5 gives 0.5 and is raised to 1. Shares
        // follow the investors in the same way; other prizes are paid as rolled.
        double value = prize switch
        {
            // An incident may have stopped the only room.
            Prize.Cash => Math.Max(CurrencyGeneratorManager.Instance.TotalValuePerSecond() * amount, 1),
            Prize.Shares => Math.Max(InvestorManager.Instance.CurrentInvestorTotal * amount, 1),
            _ => amount,
        };
        controller.PestsSquished++;
        Prizes.Pay(prize, value);
        controller.ReportPestAchievement();
        if (prize == Prize.Gold)
        {
            GoldFromPest?.Invoke(value);
        }

        PestDestroyed?.Invoke(present.Name, present.SectorIndex);
        if (isFirstGold)
        {
            tutorials.StartTutorial(TutorialType.UnlockShop);
        }
        else if (prize == Prize.Cash)
        {
            tutorials.StartTutorial(TutorialType.Presents2);
        }

        return new PaidPrize(prize, Prizes.Describe(prize, value));
    }

    /// <summary>Another collectible character helps an environment, or one has stopped.</summary>
    public void OnRavozorPerkChanged(int sector, SectorPerk perk)
    {
        // Works from the defaults each time, so perks don't pile up; the perk passed in has to
        // hold the whole effect, not an increase.
        ResetPrizes(sector);
        PrizeConfig cash = m_defaultPrizeData[(int)Prize.Cash];
        PrizeConfig shares = m_defaultPrizeData[(int)Prize.Shares];
        PrizeConfig gold = m_defaultPrizeData[(int)Prize.Gold];
        // What gold gains is taken in halves from cash and shares. With the initial defaults and a
        // gold chance of 2, this is 0.5 * 2 = 1: gold rises to 1.5, cash falls to 69.5 and shares
        // to 19.
        float more = gold.Proportion * MathF.Max(perk.GoldChanceAmount, 0);
        m_currentPrizeData[sector, (int)Prize.Cash] = new(Math.Clamp(cash.Proportion - more / 2, 0, 100),
            cash.Amount * (perk.CoinDropAmount + 1));
        m_currentPrizeData[sector, (int)Prize.Shares] = new(Math.Clamp(shares.Proportion - more / 2, 0, 100),
            shares.Amount * (perk.MutantDropAmount + 1));
        m_currentPrizeData[sector, (int)Prize.Gold] = gold with { Proportion = Math.Clamp(gold.Proportion + more, 0, 100) };
    }

    /// <summary>
    /// A visitor is matched first, so its own prize settings decide. Event critters still around
    /// when the event is completed pay ordinary prizes.
    /// </summary>
    private (Prize Prize, float Amount) Roll(FairiePresent present) => present switch
    {
        SpecialEnemy special => GenerateSpecialPrizeAmount(special),
        { IsEvent: true } when !EventModeManager.Instance.IsCompleted => GenerateEventAmount(present.SectorIndex),
        _ => GeneratePrizeAmount(present.SectorIndex),
    };

    private (Prize Prize, float Amount) GeneratePrizeAmount(int sector)
    {
        var chance = new ProportionChance<Prize>();
        Add(Prize.Cash, Unlockable.PresentsWithCoins);
        Add(Prize.Shares, Unlockable.PresentsWithShares);
        Add(Prize.Gold, Unlockable.PresentsWithGold);
        Prize prize = chance.GetRandom(Prize.Cash);
        return (prize, m_currentPrizeData[sector, (int)prize].Amount);

        void Add(Prize prize, Unlockable needed)
        {
            if (TutorialManager.Instance.IsUnlocked(needed))
            {
                chance.Add(prize, m_currentPrizeData[sector, (int)prize].Proportion);
            }
        }
    }

    /// <summary>
    /// The upper bound of Next is exclusive, hence the + 1: a range of 2 to 4 gives 2, 3 or 4.
    /// </summary>
    private (Prize Prize, float Amount) GenerateEventAmount(int sector) =>
        EventModeManager.Instance.ActiveEvent is { CurrencyData: not null, TokenIconData: not null, PestCurrencyRange: var range }
            ? (Prize.Event, RandomSource.Shared.Next(range.Least, range.Most + 1))
            : GeneratePrizeAmount(sector);

    private (Prize Prize, float Amount) GenerateSpecialPrizeAmount(SpecialEnemy present)
    {
        (Prize prize, float amount) = (present.Visitor.PrizeType, present.Visitor.PrizeAmount);
        if (prize == Prize.None)
        {
            return GeneratePrizeAmount(present.SectorIndex);
        }

        // An amount of zero means the environment's own amount. The event draw may fall back on an
        // ordinary prize, so the prize is taken over together with the amount.
        if (amount == 0)
        {
            (prize, amount) = prize == Prize.Event
                ? GenerateEventAmount(present.SectorIndex)
                : (prize, m_currentPrizeData[present.SectorIndex, (int)prize].Amount);
        }

        return (prize, present.IsFinalTap ? amount * present.Visitor.FinalTapMultiplier : amount);
    }

    private void ResetPrizes()
    {
        for (int sector = 0; sector < NumEnvironments; sector++)
        {
            ResetPrizes(sector);
        }
    }

    private void ResetPrizes(int sector)
    {
        for (int prize = 0; prize < NumPrizesInData; prize++)
        {
            m_currentPrizeData[sector, prize] = m_defaultPrizeData[prize];
        }
    }
}

/// <summary>A prize that the player has, and the text that tells of it.</summary>
public sealed record PaidPrize(Prize Prize, string Text);
