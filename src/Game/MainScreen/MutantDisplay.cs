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
            WriteBonus();
        }
    }

    private void ForgetBonus() => m_shownBonus = double.NaN;

    private void WriteBonus()
    {
        Span<char> text = stackalloc char[64];
        text[0] = '+';
        int length = 1 + TolvinHelpers.WriteAmount(Math.Floor(m_shownBonus), text[1..^1]);
        text[length] = '%';
        Bonus.SetText(text[..(length + 1)]);
    }
}
