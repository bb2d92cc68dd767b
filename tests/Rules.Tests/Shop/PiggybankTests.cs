/*
 * Follows the piggybank from filling to Claim, across restarts, a kill, a hard reset and a smaller
 * limit. Three cheap upgrades are added to the plain data so that purchases can feed it. It holds
 * 100 from the start and takes savings from upgrades only after EndWorlds, which the tests
 * therefore call first.
 */
namespace BrakmorTolvin.Rules.Tests;

public sealed class PiggybankTests : IDisposable
{
    private readonly PlayedGame m_game = new(data: PlainGameData.With("Upgrades", static rows =>
    {
        for (int index = 0; index < 3; index++)
        {
            rows.Add(new List<object?> { $"Saver{index}", "Slots", 1, "", "Profit", 1, "Money", 1 });
        }
    }));

    private static PiggybankManager Bank => PiggybankManager.Instance;

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void Upgrades_fill_it_and_a_payment_breaks_it()
    {
        m_game.BuyUpgrade("Saver0");
        Assert.Equal((false, 100), (Bank.HasSavings, Bank.Gold));
        EndWorlds();
        List<int> coins = [];
        Bank.OnGoldChanged += coins.Add;
        m_game.BuyUpgrade("Saver0");
        m_game.BuyUpgrade("Profit100");
        m_game.Give(2);
        m_game.Upgrades.PurchaseAllAvailableUpgrades();
        Bank.AddGold(1_000_000);
        Bank.AddGold(1);
        // The event tells the amount added, not the balance. Upgrades bring 100 to 103, the
        // million is cut to the 1147 that still fit below 1250, and the last coin finds no room
        // and raises no event.
        Assert.Equal([1, 2, 1147], coins);
        Assert.True(Bank.IsFull);

        m_game.Restart();
        Assert.Equal(1250, Bank.Gold);
        Bank.Claim();
        m_game.Kill();
        Assert.Equal((100, 1250), (Bank.Gold, m_game.Controller.CurrentGoldTotal));
    }

    [Fact]
    public void What_was_paid_for_is_granted_even_after_a_hard_reset()
    {
        EndWorlds();
        Bank.AddGold(50);
        m_game.Controller.HardResetGame();
        Assert.False(Bank.IsEnabled);
        Bank.Claim();
        // The reset disables the bank but leaves its 100 + 50 gold to be claimed.
        Assert.Equal(150, m_game.Controller.CurrentGoldTotal);
    }

    [Fact]
    public void A_smaller_bank_takes_no_savings_away()
    {
        EndWorlds();
        Bank.AddGold(700);
        m_game.Data = PlainGameData.WithPacked("PiggybankData");
        m_game.Restart();
        Bank.AddGold(1);
        // The new limit of 150 stops further savings, but the 800 already there are not cut down
        // to it.
        Assert.Equal((800, 150, true), (Bank.Gold, Bank.MaxGold, Bank.IsFull));
    }

    [Fact]
    public void It_shows_itself_once_it_is_nearly_full_and_then_rarely()
    {
        int shows = 0;
        EndWorlds();
        Bank.PopupDue += () => shows++;
        // The visits bring the bank to 100, 199, 200 and 210, and each returns the total of shows
        // so far. It shows at 200 and then stays quiet until days have passed. After Claim it
        // starts from 100 and shows at 200 again without a wait.
        Assert.Equal([0, 0, 1, 1], [Visit(0), Visit(99), Visit(1), Visit(10)]);
        m_game.Sleep(TimeSpan.FromDays(3));
        Assert.Equal([2, 2], [Visit(1), Visit(0)]);
        Bank.Claim();
        Assert.Equal([2, 3], [Visit(0), Visit(100)]);

        int Visit(int gold)
        {
            Bank.AddGold(gold);
            Bank.AttemptShowPopup();
            return shows;
        }
    }

    private void EndWorlds()
    {
        for (int world = 0; world < 3; world++)
        {
            m_game.Controller.SharesSold();
        }
    }
}
