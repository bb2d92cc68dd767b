/*
 * Buys one product while noting moments of the game, at each event of the purchase and after each
 * frame, then replays from every noted moment what a player would find after the program had died
 * there. The results have to change just once, from nothing bought to bought, and never show a
 * double grant.
 */
namespace BrakmorTolvin.Store.Tests;

public sealed class KilledPurchaseTests : IDisposable
{
    private readonly PlayedGame m_game = new();

    public void Dispose()
    {
        m_game.Dispose();
        // The question is a static hook, which would otherwise reach into later tests.
        LocalStore.Ask = null;
    }

    [Theory]
    [InlineData("XSmall", 5)]
    [InlineData("Dog", 0)]
    public void A_program_that_dies_at_any_step_of_a_purchase_grants_it_once(string productId, int gold)
    {
        m_game.Play(2);
        using var moments = new Moments(m_game);
        // The player agrees at once, and the moment of the question is noted too.
        LocalStore.Ask = _ => Note(Task.FromResult(true));
        PurchaseManager store = PurchaseManager.Instance;
        store.OnTransactionChange += _ => moments.Note();
        m_game.Controller.GoldChangedEvent += _ => moments.Note();
        DogCompanionManager.Instance.Changed += moments.Note;
        PurchaseRewards.Instance.Rewarded += _ => moments.Note();

        store.PurchaseProduct(StoreManager.Instance.Catalogue[productId]).Forget();
        for (int frame = 0; frame < 10; frame++)
        {
            m_game.RunFrame();
            moments.Note();
        }

        Assert.Equal((gold, productId == "Dog"), Read());

        // Up to some moment nothing was bought; from there on the player always gets it.
        List<(double Gold, bool HasDog)> states = moments.Replay(() =>
        {
            m_game.Play(2);
            PurchaseManager.Instance.ProcessAnyPendingTransactions(false).Forget();
            m_game.Play(2);
            Assert.Empty(PurchaseManager.Instance.PendingTransactions);
            // A second death after the pending purchases were processed shows whether the grant
            // itself was stored.
            m_game.Kill();
            m_game.Play(2);
            return Read();
        });
        int bought = states.IndexOf((gold, productId == "Dog"));
        // The first moment must come before the purchase, hence at least 1; if no replay granted
        // anything, IndexOf gives -1 and fails here too.
        Assert.InRange(bought, 1, 8);
        Assert.All(states.Take(bought), static state => Assert.Equal((0, false), state));
        // For XSmall every later state has exactly 5 gold; a second grant would give 10.
        Assert.All(states.Skip(bought), state => Assert.Equal((gold, productId == "Dog"), state));

        T Note<T>(T value)
        {
            moments.Note();
            return value;
        }
    }

    private (double Gold, bool HasDog) Read() => (m_game.Controller.CurrentGoldTotal, DogCompanionManager.Instance.IsPuchased);
}
