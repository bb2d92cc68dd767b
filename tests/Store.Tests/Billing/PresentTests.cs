/*
 * Plays a whole game over days of its clock and asks for every pack again and again, to see which
 * presents are due. TakeAll makes one such round, and the tests move the clock between rounds by
 * restarting, sleeping, killing the game or changing the date.
 */
namespace BrakmorTolvin.Store.Tests;

public sealed class PresentTests : IDisposable
{
    private static readonly string[] s_packs = ["XSmall", "Small", "Medium", "Large", "XLarge"];

    private readonly PlayedGame m_game = new();

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void Each_comes_together_by_itself_and_the_smallest_is_there_every_day()
    {
        m_game.Play(1);
        Assert.Equal("XSmall", TakeAll());
        Assert.Equal("", TakeAll());
        m_game.Restart(TimeSpan.FromHours(22));
        Assert.Equal("XSmall", TakeAll());
        m_game.Sleep(TimeSpan.FromDays(2));
        Assert.Equal("XSmall Small", TakeAll());
        m_game.Kill(TimeSpan.FromDays(21));
        Assert.Equal("XSmall Small Medium Large XLarge", TakeAll());
        Assert.Equal("", TakeAll());
        // XSmall came four times for 5, Small twice for 10, and the others once each, 140 in all.
        Assert.Equal(4 * 5 + 2 * 10 + 20 + 30 + 50, m_game.Controller.CurrentGoldTotal);
    }

    [Fact]
    public void A_clock_that_is_turned_back_and_forth_brings_everything_once()
    {
        m_game.Play(1);
        m_game.Restart(TimeSpan.FromDays(30));
        TakeAll();
        // Added up, the changes stand at -30, 0, -10, -5, -405 and 0 days, so the date never gets
        // past the one on which everything was taken. Only the further day after the loop brings
        // something.
        foreach (int days in (int[])[-30, 30, -10, 5, -400, 405])
        {
            m_game.Clock.ChangeDate(TimeSpan.FromDays(days));
            m_game.Restart();
            Assert.Equal("", TakeAll());
        }

        m_game.Restart(TimeSpan.FromDays(1));
        Assert.Equal("XSmall", TakeAll());
    }

    /// <summary>Asks for every pack, and gives the names of those that came.</summary>
    private string TakeAll()
    {
        List<string> taken = [];
        foreach (string pack in s_packs)
        {
            double gold = m_game.Controller.CurrentGoldTotal;
            m_game.TakeThread();
            PurchaseManager.Instance.PurchaseProduct(StoreManager.Instance.Catalogue[pack]).Forget();
            m_game.Play(2);
            // The answer to the purchase is not awaited; a pack counts as taken if the gold has
            // grown within two seconds.
            if (m_game.Controller.CurrentGoldTotal > gold)
            {
                taken.Add(pack);
            }
        }

        return string.Join(" ", taken);
    }
}
