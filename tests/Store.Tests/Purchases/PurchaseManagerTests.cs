/*
 * Follows purchases through the manager, the handler that grants them and a simulated platform
 * that remembers payments. A purchase is paid on the platform, granted by the handler and then
 * finished, and the tests interrupt this path at different places. Platform.Paid tells how often
 * money was taken, Platform.Unfinished what the platform still holds, and Handler.Granted what the
 * player got.
 */
namespace BrakmorTolvin.Store.Tests;

public sealed class PurchaseManagerTests : StoreTest
{
    [Fact]
    public void A_purchase_is_granted_and_finished()
    {
        Assert.Equal(PurchaseState.Success, Buy("Small"));
        Assert.Equal(["Small"], Handler.Granted);
        Assert.Equal(0, Platform.Unfinished);
        Assert.False(Purchases.TransactionsPending || Purchases.Busy);
        Assert.True(Catalogue["Small"]!.Purchased);
    }

    [Fact]
    public void What_is_paid_later_waits_to_be_collected_and_blocks_nothing()
    {
        Platform.DelaysPayment = true;
        Assert.Equal(PurchaseState.PaymentPending, Buy("Large"));
        Assert.Equal(PurchaseState.PaymentPending, Buy("Large"));
        Assert.Empty(Handler.Granted);

        // From here on the platform reports the purchase of "Large" as paid, which the manager
        // learns through UpdateProductInfo.
        Platform.DelaysPayment = false;
        Assert.Equal(PurchaseState.Success, Buy("Small"));
        StoreManager.Instance.UpdateProductInfo();
        Pass(3);
        Assert.Equal("Large", Purchases.PendingConsumeTransactions.Single().Product!.Identifier);
        Assert.Equal(PurchaseState.Success, Buy("Large"));
        Assert.Equal(["Small", "Large"], Handler.Granted);
        // One payment for each product: the repeated purchases of "Large" asked about or collected
        // the first one.
        Assert.Equal(2, Platform.Paid.Count);
    }

    [Fact]
    public void A_late_payment_has_its_number_only_then_and_is_collected_once()
    {
        Platform.DelaysPayment = true;
        Buy("Large");
        Platform.PayAll();
        StoreManager.Instance.UpdateProductInfo();
        Pass(3);
        // The order's number arrives only with the payment, and must not turn the one purchase
        // into two transactions.
        Assert.Equal("Large", Purchases.PendingTransactions.Single().Product!.Identifier);
        Assert.Equal(PurchaseState.Success, Buy("Large"));
        Assert.Equal(["Large"], Handler.Granted);
        Assert.Single(Platform.Paid);
    }

    [Fact]
    public void A_payment_that_lapses_can_be_made_anew()
    {
        Platform.DelaysPayment = true;
        Buy("Large");
        Platform.Lapse();
        Platform.DelaysPayment = false;
        // Restoring asks the platform, which no longer has the purchase; the manager then lets go
        // of its pending one.
        Purchases.RestorePurchases(true).Forget();
        Pass(3);
        Assert.Equal(PurchaseState.Success, Buy("Large"));
    }

    [Fact]
    public void A_reward_that_fails_is_kept_for_another_try()
    {
        Handler.Fails = true;
        Assert.Equal(PurchaseState.Failed, Buy("Small"));
        Assert.Equal(1, Platform.Unfinished);
        // The restart brings a new handler that does not fail, while the platform keeps the
        // unfinished purchase. Buying again grants that one, so there is still a single payment.
        Restart();
        Assert.Equal(PurchaseState.Success, Buy("Small"));
        Assert.Single(Platform.Paid);
        Assert.Equal(0, Platform.Unfinished);
    }

    [Fact]
    public void What_is_paid_is_never_to_be_paid_again()
    {
        Handler.Fails = true;
        Buy("Small");
        Transaction paid = Purchases.PendingConsumeTransactions.Single();
        // It carries the same product and number as the paid one, like a late message that payment
        // is still pending. The paid transaction must not fall back to that state.
        Transaction late = new Transaction.Builder().SetProduct(paid.Product).SetTransactionId(paid.TransactionId).Build();
        Purchases.CreateOrUpdateTransaction(late, Transaction.TransactionState.PendingPayment);
        Assert.False(Purchases.PaymentsPending);
        Assert.Same(paid, Purchases.PendingConsumeTransactions.Single());
    }

    [Fact]
    public void A_purchase_that_no_catalogue_knows_waits_for_one_that_does()
    {
        // The purchase goes straight to the platform under an id that is in no catalogue, so it
        // can be neither granted nor finished yet.
        Platform.Purchase("gold_of_tomorrow", false);
        Pass(2);
        Assert.Equal(1, Platform.Unfinished);
        Catalogue.Load(Parse("""
            {'version': 1, 'products': [{'identifier': 'New', 'category': 'PremiumCurrency', 'description': '', 'consumable': true,
                'purchaseInformation': [{'name': 'A', 'GooglePlay': 'gold_of_tomorrow'}], 'defaultPurchasing': 'A'}]}
            """));
        Pass(3);
        Assert.Equal(PurchaseState.Success, Buy("New"));
        Assert.Single(Platform.Paid);
    }

    [Fact]
    public void Restoring_brings_back_what_stays_with_the_player()
    {
        Buy("Dog");
        Buy("Small");
        Restart();
        Assert.False(Purchases.TransactionsPending);
        Purchases.RestorePurchases(true).Forget();
        Pass(3);
        // "Small" was consumed and is gone from the platform, whereas "Dog" is only acknowledged
        // and stays owned. The handler is new since the restart, so the list holds nothing but the
        // restored grant.
        Assert.Equal(["Dog again"], Handler.Granted);
    }

    [Fact]
    public void Second_purchases_wait_their_turn()
    {
        Task<PurchaseResponse> first = Purchases.PurchaseProduct(Catalogue["Small"]);
        Task<PurchaseResponse> second = Purchases.PurchaseProduct(Catalogue["Small"]);
        // The second call is answered at once, while the first is still under way, and only one
        // grant follows.
        Assert.True(second.IsCompletedSuccessfully);
        Assert.False(first.IsCompleted);
        Pass(3);
        Assert.Single(Handler.Granted);
    }
}
