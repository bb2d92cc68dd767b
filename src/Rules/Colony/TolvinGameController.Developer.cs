namespace BrakmorTolvin.Rules;

/// <content>Shortcuts of the developer menu.</content>
public sealed partial class TolvinGameController
{
    /// <summary>Makes the player rich.</summary>
    public async Task OnQADebug()
    {
        AddCash(1e100);
        AddGold(1000);

        // Until then the investors have been counted anew.
        await Wait.Seconds(1);
        InvestorsClaimed();
    }

    public void QASharesSold()
    {
        InvestorManager.Instance.AddSharesBonus(1e25);
        SaveData(false);
    }
}
