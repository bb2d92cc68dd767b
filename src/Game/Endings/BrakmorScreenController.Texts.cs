using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <content>What the screen says of the gain.</content>
public sealed partial class BrakmorScreenController
{
    private const float SecondsBetweenRefreshes = .5f;

    private (double Gain, double Owned, bool IsSmall, double Missing) m_told = (double.NaN, 0, false, 0);
    private float m_sinceRefresh;

    public Label MutationHeader { get; set; } = null!;

    public Label MutationBonus { get; set; } = null!;

    /// <summary>What the raccoon thinks of it.</summary>
    public Label CataclysmWarning { get; set; } = null!;

    /// <summary>What the next end of the world pays.</summary>
    public RollingNumber DetonationGain { get; set; } = null!;

    /// <summary>What each investor brings there: upgrades of that end with this world.</summary>
    private static double NewWorldsBonus => SettingsManager.Instance.StartingInvestorBonus;

    /// <summary>Shows what has changed since the last time. All numbers change together, as the raccoon speaks of them.</summary>
    public void RefreshData()
    {
        (double Gain, double Owned, bool IsSmall, double Missing) now = (Investors.WholeGain, Investors.WholeInvestors, IsGainSmall,
            Investors.WholeGain < 1 ? Math.Floor(Investors.EarningsUntilNextInvestor) : 0);
        if (now != m_told)
        {
            m_told = now;
            WriteTexts();
        }
    }

    internal static string Write(double value, bool shortSuffix) => TolvinHelpers.DescribeAmount(Math.Floor(value), shortSuffix);

    protected override void OnStarted() => LocalisationManager.OnLanguageChangedEvent += WriteTexts;

    protected override void OnDestroyed() => LocalisationManager.OnLanguageChangedEvent -= WriteTexts;

    private void WriteTexts()
    {
        DetonationGain.Show(Investors.WholeGain);
        MutationHeader.SetText("Shares_Current_Shares", Write(Investors.WholeInvestors, true));
        MutationBonus.SetText("Shares_Bonus_Per_Share", NewWorldsBonus);
        Advise(Investors.WholeGain);
    }

    private void Advise(double gain)
    {
        // Beside all that the older worlds have earned, what the next one takes can be too little to count.
        if (gain < 1 && Investors.EarningsUntilNextInvestor is >= 1 and var missing)
        {
            CataclysmWarning.SetText("Brakmor_No_Gain", TolvinHelpers.DescribeAmount(missing));
        }
        else if (IsGainSmall)
        {
            double richer = gain * NewWorldsBonus / (100 + Investors.WholeInvestors * NewWorldsBonus) * 100;
            CataclysmWarning.SetText("Dialog_25_Percent_Min_Shares_Description", richer < 1 ? "<1" : Write(richer, false));
        }
        else
        {
            CataclysmWarning.SetText("Dialog_Sell_Shares_Confirm_Description", Write(gain, false), Write(gain * NewWorldsBonus, false));
        }
    }
}
