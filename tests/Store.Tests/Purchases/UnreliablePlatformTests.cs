/*
 * Plays a game against a platform that loses, delays and repeats its answers, buying random packs
 * and killing the game now and then. Afterwards the platform is made reliable, what waits is
 * collected, and the gold is compared with what was paid. The seed drives both the platform and
 * the player.
 */
namespace BrakmorTolvin.Store.Tests;

public sealed class UnreliablePlatformTests : IDisposable
{
    private static readonly string[] s_packs = ["XSmall", "Small", "Medium", "Large", "XLarge"];

    private readonly Func<ProductCatalogue, IAPManager> m_ordinary = StoreManager.CreateIAPManager;

    public void Dispose() => StoreManager.CreateIAPManager = m_ordinary;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(6)]
    public void Whatever_the_platform_answers_each_paid_purchase_is_granted_once(int seed)
    {
        var platform = new UnreliablePlatform(seed);
        // Every manager made after a kill gets the same platform, which therefore still knows what
        // was paid. The factory has to be in place before the game is created.
        StoreManager.CreateIAPManager = catalogue => new IAPManager_AndroidNative(catalogue, platform);
        using var game = new PlayedGame();
        var random = new Random(seed);
        for (int step = 0; step < 30; step++)
        {
            StoreProduct product = StoreManager.Instance.Catalogue[s_packs[random.Next(s_packs.Length)]]!;
            PurchaseManager.Instance.PurchaseProduct(product).Forget();
            // Answers can be up to 60 seconds late, so with 0 to 89 seconds between purchases some
            // arrive during a later one.
            Play(random.Next(90));
            if (random.Next(4) == 0)
            {
                // Answers under way were meant for the game that dies now; the purchases
                // themselves stay with the platform.
                platform.Forget();
                game.Kill();
            }
        }

        // In the end all works, and the player collects what waits.
        platform.Unreliability = 0;
        // Long enough to outlast every answer that was delayed before.
        Play(400);
        StoreManager.Instance.UpdateProductInfo();
        Play(5);
        Assert.False(PurchaseManager.Instance.Busy);
        PurchaseManager.Instance.ProcessAnyPendingTransactions(false).Forget();
        Play(100);
        Assert.Equal(0, platform.Unfinished);
        Assert.Empty(PurchaseManager.Instance.PendingTransactions);
        Assert.NotEmpty(platform.Paid);
        // A lost grant would leave less gold than was paid for, and a double one more.
        int paid = platform.Paid.Sum(static id =>
            PremiumCurrencyStoreProduct.GetRegularAmount(StoreExtensions.GetProductFromProductBundleId(id)));
        Assert.Equal(paid, game.Controller.CurrentGoldTotal);

        // The next purchase works.
        Task<PurchaseResponse> next = PurchaseManager.Instance.PurchaseProduct(StoreManager.Instance.Catalogue["Small"]);
        Play(3);
        Assert.True(next.IsCompleted);

        void Play(double seconds)
        {
            // Small steps let the game and the platform take turns, so answers come between
            // frames.
            for (double passed = 0; passed < seconds; passed += .25)
            {
                game.Play(.25);
                platform.Act();
            }
        }
    }
}
