using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <content>What the screen says of the gain.</content>
public sealed partial class BrakmorScreenController
{
    public Label MutationHeader { get; set; } = null!;

    public Label MutationBonus { get; set; } = null!;

    /// <summary>What the raccoon thinks of it.</summary>
    public Label CataclysmWarning { get; set; } = null!;

    /// <summary>What the next end of the world pays.</summary>
    public RollingNumber DetonationGain { get; set; } = null!;

    public void RefreshData()
    {
        double gain = Investors.InvestorsGainedOnRestart;
        MutationHeader.SetText("Shares_Current_Shares", Write(Investors.CurrentInvestorTotal, true));
        MutationBonus.SetText("Shares_Bonus_Per_Share", Investors.Bonus);
        if (IsGainSmall)
        {
            CataclysmWarning.SetText("Dialog_25_Percent_Min_Shares_Description");
        }
        else
        {
            CataclysmWarning.SetText("Dialog_Sell_Shares_Confirm_Description", Write(gain, false), Write(gain * Investors.Bonus, false));
        }
    }

    internal static string Write(double value, bool shortSuffix) => TolvinHelpers.PrettyPrintDoubleWithLabelStrippingZeros(value, 0, shortSuffix);

    protected override void OnStarted() => LocalisationManager.OnLanguageChangedEvent += RefreshData;

    protected override void OnDestroyed() => LocalisationManager.OnLanguageChangedEvent -= RefreshData;

    private void OnPurchaseMade(QVListItem upgrade) => RefreshData();
}
