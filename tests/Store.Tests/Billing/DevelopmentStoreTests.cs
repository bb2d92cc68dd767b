/*
 * Drives the development store, which needs no billing platform, through its purchase modes and
 * its price request. The constructor subscribes to its three events, which write into one shared
 * list, so a test compares both what was heard and in which order.
 */
using static BrakmorTolvin.Store.IAPManager_StubBehaviour;

namespace BrakmorTolvin.Store.Tests;

public sealed class DevelopmentStoreTests : EngineTest
{
    private readonly IAPManager_Stub m_store = new(ProductCatalogue.LoadPacked());
    private readonly List<string> m_heard = [];

    public DevelopmentStoreTests()
    {
        Preferences.Open(null);
        m_store.PurchaseSucceeded += _ => m_heard.Add("paid");
        m_store.PaymentPending += _ => m_heard.Add("pending");
        m_store.PurchaseFailed += (_, reason) => m_heard.Add(reason.ToString());
    }

    [Theory]
    [InlineData(PurchaseModeType.Success, "paid")]
    [InlineData(PurchaseModeType.Fail, "DebugFailed")]
    [InlineData(PurchaseModeType.SuccessDelayedAuto, "pending paid")]
    [InlineData(PurchaseModeType.FailDelayedAuto, "pending DebugFailed")]
    [InlineData(PurchaseModeType.SuccessDelayedManual, "pending")]
    public void It_answers_as_it_is_told(PurchaseModeType mode, string answers)
    {
        TakeThread();
        m_store.Behaviour.PurchaseMode = mode;
        StoreProduct product = m_store.Catalogue["Small"]!;
        Assert.True(m_store.PurchaseProduct(product));
        // Twenty seconds are enough for the automatic modes to settle; in the manual mode nobody
        // settles the payment, and it stays at "pending".
        RunFrames(20, 1);
        Assert.Equal(answers, string.Join(" ", m_heard));
        // A failed purchase leaves no record behind, whereas a paid or still pending one does.
        Assert.Equal(mode is PurchaseModeType.Fail or PurchaseModeType.FailDelayedAuto, Preferences.GetText("IAPManager_Stub.Records", "[]") == "[]");
    }

    [Fact]
    public void Prices_are_ready_after_a_second()
    {
        TakeThread();
        m_store.RequestInfoForProducts();
        RunFrames(2, 1);
        Assert.Equal("$1.99", m_store.Catalogue["Small"]!.PurchaseInformation!.Pricing!.GetLocalisedPrice(true));
    }
}
