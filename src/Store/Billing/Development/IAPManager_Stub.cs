/*
 * Passes store requests on to a behaviour in the scene and turns its answers into the events of
 * the base class. A request goes to Behaviour, which keeps the purchases and later calls one of
 * the public callbacks here; these exist because the methods that raise the events are protected.
 * Finishing is the exception: its event is raised within the call.
 */
namespace BrakmorTolvin.Store;

/// <summary>
/// A store for developers, which answers as it is told to: with a success, a failure, or a payment that comes later. The game itself
/// doesn't use it.
/// </summary>
public sealed class IAPManager_Stub : IAPManager
{
    public IAPManager_Stub(ProductCatalogue products)
        : base(products)
    {
        Behaviour = new SceneObject("[IAPManager_StubBehaviour]").Add<IAPManager_StubBehaviour>();
        Behaviour.Initialise(this);
    }

    public IAPManager_StubBehaviour Behaviour { get; }

    public override bool StoreReady => Behaviour.IsStoreReady;

    public override void RequestInfoForProducts() => Behaviour.RequestProductInformation();

    public override bool PurchaseProduct(StoreProduct product, Purchasing purchasing)
    {
        Behaviour.PurchaseProduct(product, purchasing);
        return StoreReady;
    }

    public override void QueryPurchases() => Behaviour.RestorePurchases();

    /// <summary>
    /// The flag makes the behaviour report consumed purchases too, which QueryPurchases leaves out.
    /// It is set before the request, and OnRestorePurchasesFinished clears it once the answer has
    /// come.
    /// </summary>
    public override void RestorePurchases()
    {
        RestoringPurchases = true;
        Behaviour.RestorePurchases();
    }

    public override void FinishTransaction(Transaction transaction)
    {
        Behaviour.FinishTransaction(transaction);
        OnPurchaseFinished(transaction);
    }

    public override void ClearPurchases() => Behaviour.ClearPurchases();

    public void ProductInformationSucceededCallback() => OnProductInformationRequestSucceeded();

    public void PurchaseSucceededCallback(Transaction transaction) => OnPurchaseSucceeded(transaction);

    public void PaymentPendingCallback(Transaction transaction) => OnPaymentPending(transaction);

    public void PurchaseFailedCallback(string error) => OnPurchaseFailed(error, PurchaseFailReason.DebugFailed);

    public void RestorePurchasesCallback() => OnRestorePurchasesFinished();
}
