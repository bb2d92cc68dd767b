using BrakmorTolvin.Store;

namespace BrakmorTolvin.Game;

/// <summary>Brings back what the player has bought to keep.</summary>
public sealed class RestorePurchasesButton : Component
{
    private bool m_isRestoring;

    public void OnButtonPressed()
    {
        if (!m_isRestoring)
        {
            Restore().Forget();
        }
    }

    protected override void OnCreated() => Get<Button>()!.Clicked += OnButtonPressed;

    private async Task Restore()
    {
        m_isRestoring = true;
        try
        {
            MessagePopup.ShowLoadingScreen();
            await PurchaseManager.Instance.RestorePurchases(true);
        }
        finally
        {
            MessagePopup.CloseLoadingScreen();
            m_isRestoring = false;
        }
    }
}
