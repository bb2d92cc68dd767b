/*
 * Runs a single purchase from the press of a button to its closing message. PurchaseProduct turns
 * away a call while another product is active, then hands over to an async method that shows the
 * loading screen, awaits the store's answer and picks what to show for its state. The active
 * product is both the lock and what IsActivePurchase compares with.
 */
using BrakmorTolvin.Store;

namespace BrakmorTolvin.Game;

/// <summary>Every buy button of the game starts its purchase here: one at a time, and the player always hears how it ended.</summary>
public sealed class QVPurchaseManager : SingletonInstance<QVPurchaseManager>
{
    private StoreProduct? m_activeProduct;

    /// <summary>
    /// Without the null check, asking about no product would give true whenever nothing is being
    /// bought.
    /// </summary>
    public bool IsActivePurchase(StoreProduct? product) => product is not null && product == m_activeProduct;

    public bool IsActivePurchase(Transaction? transaction) => IsActivePurchase(transaction?.Product);

    /// <summary>Buys a product, or collects what was paid for it earlier.</summary>
    public void PurchaseProduct(StoreProduct? product)
    {
        // The network check stands last because it may show an error, which should appear only for
        // a purchase that could otherwise start.
        if (m_activeProduct is null && product is not null
            && !(StoreManager.Instance.IAPManager.NeedsNetwork && ViewHelpers.ShowErrorIfOffine()))
        {
            Purchase(product).Forget();
        }
    }

    private async Task Purchase(StoreProduct product)
    {
        // Set before the first await, so a second press already finds the lock taken.
        m_activeProduct = product;
        try
        {
            MessagePopup.ShowLoadingScreen();
            PurchaseResponse response = await PurchaseManager.Instance.PurchaseProduct(product);
            switch (response.State)
            {
                case Store.PurchaseState.Success or Store.PurchaseState.Cancelled:
                    MessagePopup.CloseLoadingScreen();
                    break;
                case Store.PurchaseState.PaymentPending:
                    MessagePopup.ShowErrorMessage("Store_PendingDesc", "Store_PendingTitle");
                    break;
                default:
                    // A context that is not a string becomes null here and is logged as such.
                    ShowFailure(response.Context as string);
                    break;
            }
        }
        catch (Exception exception)
        {
            ShowFailure(exception.ToString());
        }
        finally
        {
            // Runs after an exception too; otherwise the lock would stay and refuse later
            // purchases.
            m_activeProduct = null;
        }
    }

    private static void ShowFailure(string? reason)
    {
        Log.Error(GameLog.STORE, "error - {0}", reason);
        MessagePopup.ShowErrorMessage("Dialog_PurchaseFailed", "Dialog_Title_Error");
    }
}
