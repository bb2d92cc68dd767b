/*
 * Hands the whole mutant count to its rolling number each frame, but rewrites the bonus text only
 * when the modifier has changed, which spares formatting and translation. Enabling or a change of
 * language forces a rewrite.
 */
using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Shows how many mutants the player has, and what they add to all income.</summary>
public sealed class MutantDisplay : Component
{
    private double m_shownBonus = double.NaN;

    public RollingNumber Amount { get; set; } = null!;

    public Label Bonus { get; set; } = null!;

    protected override void OnEnabled()
    {
        LocalisationManager.OnLanguageChangedEvent += ForgetBonus;
        ForgetBonus();
    }

    protected override void OnDisabled() => LocalisationManager.OnLanguageChangedEvent -= ForgetBonus;

    protected override void OnFrame()
    {
        InvestorManager investors = InvestorManager.Instance;
        Amount.Show(investors.WholeInvestors);
        if (m_shownBonus != investors.WholeInvestorModifier)
        {
            m_shownBonus = investors.WholeInvestorModifier;
            string percent = TolvinHelpers.DescribeAmount(Math.Floor(m_shownBonus));
            Bonus.Text = "+" + LocalisationManager.Instance.TranslateWithParameter("Misc_Percent", percent);
        }
    }

    /// <summary>
    /// NaN is unequal to every number, so the next frame's comparison fails and the text is written
    /// again, even with an unchanged bonus.
    /// </summary>
    private void ForgetBonus() => m_shownBonus = double.NaN;
}
