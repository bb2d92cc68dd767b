using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.Rules;

/// <summary>Pays what incidents and critters leave behind, and says so.</summary>
public static class Prizes
{
    /// <summary>Doesn't save: the caller does, when all that belongs to the prize is done.</summary>
    public static void Pay(Prize prize, double amount)
    {
        TolvinGameController controller = TolvinGameController.Instance;
        switch (prize)
        {
            case Prize.Cash:
                controller.AddCash(amount);
                break;
            case Prize.Shares:
                InvestorManager.Instance.AddSharesBonus(amount);
                break;
            case Prize.Gold:
                controller.AddGold(amount);
                break;
            case Prize.Event:
                controller.AddEventCurrency((int)Math.Round(amount));
                break;
        }
    }

    /// <summary>"+ 1.5 Million", or nothing for a prize without an amount.</summary>
    public static string Describe(Prize prize, double amount) => prize switch
    {
        Prize.Cash => "+ " + TolvinHelpers.DescribeAmount(amount),
        Prize.Shares => "+ " + TolvinHelpers.DescribeAmount(Math.Floor(amount)),
        Prize.Gold => $"+ {TolvinHelpers.PrettyPrintDouble(Math.Round(amount), 0, true)} {LocalisationManager.Instance.Translate("Fairie_GoldBonus")}",
        Prize.Event => $"+ {TolvinHelpers.PrettyPrintDouble(Math.Round(amount), 0, true)}",
        _ => "",
    };
}
