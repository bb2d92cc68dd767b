/*
 * Sets up the store's managers, a granting handler and a simulated billing platform for each test,
 * in a data folder of its own. Time moves only through Pass, which lets the platform answer and
 * then runs a frame. Restart ends the game and starts another one on the same folder and platform,
 * so a test can see what was kept.
 */
namespace BrakmorTolvin.Store.Tests;

/// <summary>Offers the store without a game, on a platform that works unless the test says otherwise.</summary>
public abstract class StoreTest : EngineTest
{
    /// <summary>
    /// Field initialisers run before the constructor, so this is still the factory that Start
    /// replaces.
    /// </summary>
    private readonly Func<ProductCatalogue, IAPManager> m_ordinary = StoreManager.CreateIAPManager;

    protected StoreTest()
    {
        DataFolder.Path = Directory.CreateTempSubdirectory("store").FullName;
        Start();
    }

    /// <summary>
    /// One platform lasts for the whole test, restarts included. With these settings each answer
    /// comes once, without delay, and no purchase is cancelled.
    /// </summary>
    protected UnreliablePlatform Platform { get; } = new(1) { Unreliability = 0, Cancels = false };

    protected ProductCatalogue Catalogue
    {
        get
        {
            TakeThread();
            return StoreManager.Instance.Catalogue;
        }
    }

    protected PurchaseManager Purchases
    {
        get
        {
            TakeThread();
            return PurchaseManager.Instance;
        }
    }

    /// <summary>
    /// Each Start makes a new one, so after a restart Granted is empty and Fails is false.
    /// </summary>
    protected Granter Handler { get; private set; } = null!;

    public override void Dispose()
    {
        base.Dispose();
        StoreManager.CreateIAPManager = m_ordinary;
        DefaultSave.Abandon();
        // The folder goes last, once the engine and the save are done with it.
        Directory.Delete(DataFolder.Path, true);
    }

    protected static ValueMap Parse(string json) => (ValueMap)JSON.Deserialise(json.Replace('\'', '"'))!;

    protected void Restart()
    {
        MainLoop.Stop();
        // What was not yet stored is dropped, as the next game must find only what is in the
        // folder.
        DefaultSave.Abandon();
        MainLoop.Start();
        Start();
    }

    /// <summary>Lets time pass, and the platform answer.</summary>
    protected void Pass(double seconds = 1)
    {
        TakeThread();
        for (double passed = 0; passed < seconds; passed += .5)
        {
            // The platform goes first, so what the game asked for in one frame is answered before
            // the next. Pass(2) makes four such rounds.
            Platform.Act();
            RunFrame(.5);
        }

        Assert.Empty(Errors);
    }

    protected PurchaseState Buy(string product)
    {
        PurchaseState? state = null;
        TakeThread();
        Run().Forget();
        Pass(2);
        // If the purchase has not ended within two seconds, state is still null and this throws.
        return state!.Value;

        async Task Run() => state = (await Purchases.PurchaseProduct(Catalogue[product])).State;
    }

    private void Start()
    {
        // The factory must be replaced before the StoreManager is added.
        StoreManager.CreateIAPManager = catalogue => new IAPManager_AndroidNative(catalogue, Platform);
        var store = new SceneObject("Store");
        store.Add<StoreManager>();
        store.Add<PurchaseManager>();
        Handler = store.Add<Granter>();
        Pass(2);
    }

    /// <summary>Notes what it is asked to grant.</summary>
    protected sealed class Granter : DefaultCorvaneFlowHandler
    {
        public List<string> Granted { get; } = [];

        public bool Fails { get; set; }

        public override Task<PurchaseResponse> PurchaseCompleteFlow(Transaction transaction, bool restoredPurchase)
        {
            if (Fails)
            {
                // It fails before anything is noted, so Granted lists only purchases that got past
                // this point.
                throw new InvalidOperationException("No.");
            }

            Granted.Add(transaction.Product!.Identifier + (restoredPurchase ? " again" : ""));
            return base.PurchaseCompleteFlow(transaction, restoredPurchase);
        }

        public override Task RewardFlow(Transaction transaction) => Task.CompletedTask;
    }
}
