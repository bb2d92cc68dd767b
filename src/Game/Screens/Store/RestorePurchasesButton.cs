/*
 * Turns a click on the button beside it into one restore at a time: the flag blocks further
 * presses until the awaited call ends, and a message then replaces the loading screen.
 */
using BrakmorTolvin.Store;

namespace BrakmorTolvin.Game;

/// <summary>Brings back what the player has bought to keep, and says how that ended.</summary>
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
        // Stays false if the restore throws, so the finally block then shows the error message,
        // and the exception still travels on to Forget.
        bool isDone = false;
        try
        {
            MessagePopup.ShowLoadingScreen();
            isDone = await PurchaseManager.Instance.RestorePurchases(true);
        }
        finally
        {
            m_isRestoring = false;
            if (isDone)
            {
                MessagePopup.ShowMessage("Store_Restored", "Store_Restore", false, "Misc_Ok");
            }
            else
            {
                MessagePopup.ShowErrorMessage("Dialog_PurchaseFailed", "Dialog_Title_Error");
            }
        }
    }
}
