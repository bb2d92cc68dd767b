/*
 * Boils the pending transactions down to one line of text and hides its container when there is
 * nothing to tell. Refresh goes through the whole list each time, on enabling and on each
 * transaction change, so no count has to be kept in step.
 */
using BrakmorTolvin.Store;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Says for all products together that something paid is on its way, or waits to be collected.</summary>
public sealed class IAPPurchasePending : Component
{
    /// <summary>Shown while there is something to say.</summary>
    public SceneObject PendingContainer { get; set; } = null!;

    public Label PendingText { get; set; } = null!;

    public void Refresh()
    {
        string? key = null;
        foreach (Transaction transaction in PurchaseManager.Instance.PendingTransactions)
        {
            if (transaction.State == Transaction.TransactionState.PendingPayment)
            {
                // Collecting outranks waiting in whatever order the transactions come: this fills
                // only an empty key, while the branch below overwrites it. One of each gives
                // "Welcome_Back_Collect".
                key ??= "Store_Pending";
            }
            else if (transaction.State == Transaction.TransactionState.PendingConsume
                && !QVPurchaseManager.Instance.IsActivePurchase(transaction))
            {
                key = "Welcome_Back_Collect";
            }
        }

        PendingContainer.Active = key is not null;
        if (key is not null)
        {
            PendingText.SetText(key);
        }
    }

    protected override void OnEnabled()
    {
        PurchaseManager.Instance.OnTransactionChange += OnTransactionChange;
        Refresh();
    }

    protected override void OnDisabled()
    {
        // The manager may be gone before this component is, so it is asked for only while it
        // exists.
        if (PurchaseManager.Exists)
        {
            PurchaseManager.Instance.OnTransactionChange -= OnTransactionChange;
        }
    }

    private void OnTransactionChange(Transaction transaction) => Refresh();
}
