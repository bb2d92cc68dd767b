using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <content>What the screen says of the gain.</content>
public sealed partial class BrakmorScreenController
{
    private const float SecondsBetweenRefreshes = .5f;

    private (double Gain, double Owned, bool IsSmall) m_told = (double.NaN, 0, false);
    private float m_sinceRefresh;

    public Label MutationHeader { get; set; } = null!;

    public Label MutationBonus { get; set; } = null!;

    /// <summary>What the raccoon thinks of it.</summary>
    public Label CataclysmWarning { get; set; } = null!;

    /// <summary>What the next end of the world pays.</summary>
    public RollingNumber DetonationGain { get; set; } = null!;

    /// <summary>Shows what has changed since the last time. All numbers change together, as the raccoon speaks of them.</summary>
    public void RefreshData()
    {
        (double Gain, double Owned, bool IsSmall) now = (Investors.WholeGain, Investors.WholeInvestors, IsGainSmall);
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
        double gain = Investors.WholeGain;

        // Upgrades of what each one brings end with this world.
        double bonus = SettingsManager.Instance.StartingInvestorBonus;
        DetonationGain.Show(gain);
        MutationHeader.SetText("Shares_Current_Shares", Write(Investors.WholeInvestors, true));
        MutationBonus.SetText("Shares_Bonus_Per_Share", bonus);
        if (IsGainSmall)
        {
            CataclysmWarning.SetText("Dialog_25_Percent_Min_Shares_Description");
        }
        else
        {
            CataclysmWarning.SetText("Dialog_Sell_Shares_Confirm_Description", Write(gain, false), Write(gain * bonus, false));
        }
    }
}
