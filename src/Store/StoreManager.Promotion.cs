/*
 * Passes requests about promoted products on to IAPManager and turns the answers into events. A
 * request returns nothing itself: its result comes in through one of the public On... methods,
 * which raises the matching success or failure event. The order of the products is also kept here,
 * emptied when a request starts and filled again by a successful answer.
 */
namespace BrakmorTolvin.Store;

/// <content>Products that a platform's own store promotes; only some platforms do, and the others never answer.</content>
public sealed partial class StoreManager
{
    /// <summary>
    /// The events are static and outlive any one listener, so a listener that goes away has to
    /// unsubscribe or it is kept alive and still called.
    /// </summary>
    public static event Action<PromotedProductVisibility>? UpdatePromotedProductVisibilitySuccess;

    public static event Action? UpdatePromotedProductVisibilityFail;

    public static event Action<PromotedProductVisibility>? FetchPromotedProductVisibilitySuccess;

    public static event Action? FetchPromotedProductVisibilityFail;

    public static event Action? UpdatePromotedProductsOrderSuccess;

    public static event Action? UpdatePromotedProductsOrderFail;

    public static event Action? FetchPromotedProductsOrderSuccess;

    public static event Action? FetchPromotedProductsOrderFail;

    public static event Action<string, int>? AppStorePaymentInfoReceieved;

    /// <summary>
    /// Each successful answer puts a new list here, so read the property anew instead of holding on
    /// to the list.
    /// </summary>
    public List<string> PromotedProductOrder { get; private set; } = [];

    public List<PromotedProductVisibility> PromotedProductVisibilityList { get; } = [];

    public bool SupportsAppStorePromotion => IAPManager.SupportsAppStorePromotion();

    public bool CanContinueAppStorePurchase => IAPManager.CanContinueAppStorePurchase();

    /// <summary>
    /// Looks only in the local list and asks no platform. A product that isn't listed gets a new
    /// entry of unknown visibility, which isn't added to the list; the result is never null.
    /// </summary>
    public PromotedProductVisibility GetPromotedProductVisibility(string productId) =>
        PromotedProductVisibilityList.Find(item => item.ProductId == productId)
        ?? new PromotedProductVisibility(productId, PromotedProductVisibility.PRODUCT_UNKNOWN_VISIBILITY);

    public void FetchProductVisibility(string productId) => IAPManager.FetchPromotedProductVisibility(productId);

    public void UpdatePromotedProductVisibility(PromotedProductVisibility visibility) =>
        IAPManager.UpdatePromotedProductVisibility(visibility);

    public void FetchPromotedProductsOrder()
    {
        // Emptied before the call, so that an answer arriving during the call isn't wiped. After a
        // failure the list stays empty and shows no outdated order.
        PromotedProductOrder.Clear();
        IAPManager.FetchPromotedProductOrder();
    }

    public void UpdatePromotedProductsOrder(List<string> productIds)
    {
        // The wanted order isn't stored here; the list is filled from the order that the answer
        // brings.
        PromotedProductOrder.Clear();
        IAPManager.UpdatePromotedProductOrder(productIds);
    }

    public void ContinueAppStorePurchase() => IAPManager.ContinueAppStorePurchase();

    public void OnUpdatePromotedProductVisibilitySuccess(PromotedProductVisibility visibility) =>
        UpdatePromotedProductVisibilitySuccess?.Invoke(visibility);

    public void OnUpdatePromotedProductVisibilityFail() => UpdatePromotedProductVisibilityFail?.Invoke();

    public void OnFetchPromotedProductVisibilitySuccess(PromotedProductVisibility visibility) =>
        FetchPromotedProductVisibilitySuccess?.Invoke(visibility);

    public void OnFetchPromotedProductVisibilityFail() => FetchPromotedProductVisibilityFail?.Invoke();

    public void OnUpdatePromotedProductOrderSuccess(IList<string> order)
    {
        // Copied, so later changes to the caller's list don't show here, and set before the event,
        // which carries no order: its listeners read the property.
        PromotedProductOrder = [.. order];
        UpdatePromotedProductsOrderSuccess?.Invoke();
    }

    public void OnUpdatePromotedProductOrderFail() => UpdatePromotedProductsOrderFail?.Invoke();

    public void OnFetchPromotedProductOrderSuccess(IList<string> order)
    {
        PromotedProductOrder = [.. order];
        FetchPromotedProductsOrderSuccess?.Invoke();
    }

    public void OnFetchPromotedProductOrderFail() => FetchPromotedProductsOrderFail?.Invoke();

    public void OnAppStorePaymentInfoReceieved(string productId, int state) => AppStorePaymentInfoReceieved?.Invoke(productId, state);
}
