using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <content>What the screen says of the gain.</content>
public sealed partial class BrakmorScreenController
{
    private const float SecondsBetweenRefreshes = .5f;

    private (double Gain, double Owned, Advice Advice) m_told = (double.NaN, 0, default);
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
        (double Gain, double Owned, Advice Advice) now = (Investors.WholeGain, Investors.WholeInvestors, Advise());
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
        Advice advice = Advise();
        CataclysmWarning.SetText(advice.Key, advice.First, advice.Second);
    }

    private static Advice Advise()
    {
        double gain = Investors.WholeGain;
        if (gain < 1)
        {
            return new("Brakmor_No_Gain", TolvinHelpers.DescribeAmount(Investors.EarningsUntilNextInvestor));
        }

        return IsGainSmall
            ? new("Dialog_25_Percent_Min_Shares_Description",
                Write(gain * NewWorldsBonus / (100 + Investors.WholeInvestors * NewWorldsBonus) * 100, false))
            : new("Dialog_Sell_Shares_Confirm_Description", Write(gain, false), Write(gain * NewWorldsBonus, false));
    }

    /// <summary>The raccoon's words, and what fills them.</summary>
    private readonly record struct Advice(string Key, string First, string Second = "");
}
