using BrakmorTolvin.Store;

namespace BrakmorTolvin.Game;

/// <summary>
/// Tells a player on a machine where nothing is sold that this is a present, and asks whether to take it. Who has taken gold before
/// knows it.
/// </summary>
public static class LocalStoreQuestion
{
    public static void Register() => LocalStore.Ask = static _ =>
        TolvinGameController.Exists && TolvinGameController.Instance.LifeTimeGoldPurchaseCount > 0 ? Task.FromResult(true) : Ask();

    private static async Task<bool> Ask()
    {
        bool? answer = null;
        MessagePopup.ShowMessage("Store_Present_Message", "Store_Present_Title", true, "Store_Present_Take", "Misc_No",
            () => answer = true, () => answer = false);
        MessageBox box = MessagePopup.Instance.Box;
        int message = box.MessageCount;
        await Wait.Until(() => answer is not null || box.MessageCount != message);
        return answer == true;
    }
}
