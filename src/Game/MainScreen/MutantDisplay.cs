namespace BrakmorTolvin.Game;

/// <summary>Shows how many mutants the player has.</summary>
public sealed class MutantDisplay : Component
{
    public RollingNumber Amount { get; set; } = null!;

    protected override void OnEnabled()
    {
        InvestorManager.Instance.OnCurrentInvestorTotalChanged += Refresh;
        Refresh();
    }

    protected override void OnDisabled() => InvestorManager.Instance.OnCurrentInvestorTotalChanged -= Refresh;

    private void Refresh() => Amount.Show(InvestorManager.Instance.CurrentInvestorTotal);
}
