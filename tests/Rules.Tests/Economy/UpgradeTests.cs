/*
 * Checks what buying upgrades does to a room's cycle, payout and unit count, and that the result
 * survives restarts, kills and changes to the upgrade table. A unit in room 0 starts with a
 * 10-second cycle that pays 10, and the upgrade Faster, at a price of 200, halves the cycle. The
 * tests buy through PlayedGame or straight from the upgrades manager, then compare cash and room
 * values before and after. Each test has its own game and disposes it.
 */
namespace BrakmorTolvin.Rules.Tests;

public sealed class UpgradeTests : IDisposable
{
    private readonly PlayedGame m_game = new();

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void A_speed_up_keeps_the_running_cycle_going()
    {
        m_game.Buy(0);
        m_game.Play(3);
        m_game.BuyUpgrade("Faster");
        double cash = m_game.Cash;
        // The 3 seconds already run are kept as seconds, not as a share of the cycle: 3 + 2 fills
        // the new 5-second cycle. Keeping 30 percent would leave 3.5 seconds to go and pay nothing
        // yet.
        m_game.Play(2);
        Assert.Equal(cash + 10, m_game.Cash);
        m_game.Play(100);
        // A hundred seconds make 20 cycles of 10 on top of the first 10.
        Assert.Equal(cash + 210, m_game.Cash);
    }

    [Fact]
    public void A_cycle_that_a_speed_up_ends_is_paid_at_once()
    {
        m_game.Buy(0);
        m_game.Play(8);
        m_game.Give(200);
        double cash = m_game.Cash - 200;
        m_game.Upgrades.Purchase(m_game.Upgrades.GetUpgrade("Faster")!);
        // The 200 given covers the price, so the difference is pure payout. 8 seconds at the new
        // pace are 1.6 cycles of 10, hence 16.
        Assert.Equal(cash + 16, m_game.Cash, 1e-6);
    }

    [Fact]
    public void Restarts_change_nothing_about_units_speed_and_payout()
    {
        m_game.Buy(0, 6);
        m_game.BuyUpgrade("FiveMore");
        m_game.BuyUpgrade("Faster");
        m_game.BuyUpgrade("AllProfit");
        CurrencyGenerator room = m_game.Room(0);
        (double CurrentCount, double CurrentTimer, double ModifiedValue, int Level, double Price) before = (room.CurrentCount,
            room.CurrentTimer, room.ModifiedValue, room.CurrentLevel.Level, room.Price);
        // 6 bought and 5 given units make 11, and the payout is 11 * 10 * 3 * 1.5 = 495 for a
        // cycle of 2.5 seconds.
        Assert.Equal((11, 2.5, 11 * 10 * 3 * 1.5, 1), (room.CurrentCount, room.CurrentTimer, room.ModifiedValue, room.CurrentLevel.Level));

        for (int restart = 0; restart < 3; restart++)
        {
            m_game.Restart();
            // The room is fetched again so that the values come from the loaded game. An upgrade
            // applied a second time on loading would show as a higher count or payout, or a
            // shorter cycle.
            room = m_game.Room(0);
            Assert.Equal(before, (room.CurrentCount, room.CurrentTimer, room.ModifiedValue, room.CurrentLevel.Level, room.Price));
        }

        double cash = m_game.Cash;
        m_game.Play(25);
        // 25 seconds hold ten cycles of 2.5.
        Assert.Equal(cash + 10 * room.ModifiedValue, m_game.Cash, 1e-6);
    }

    [Fact]
    public void Buy_all_takes_what_the_money_allows_and_is_saved()
    {
        m_game.Give(396 + 100);
        double shown = 0;
        m_game.Room(0).OnDataChanged += room => shown = room.CurrentTimer;
        string[] told = [];
        m_game.Upgrades.OnUpgradePurchaseFromUI += upgrades => told = [.. upgrades.Select(static upgrade => upgrade.ObjectId)];
        m_game.Upgrades.PurchaseAllAvailableUpgrades();
        // The event brings the whole batch in one call, in the order of purchase.
        Assert.Equal(["Profit100", "Faster"], told);
        Assert.Equal(5, shown);
        Assert.False(m_game.Upgrades.CanPurchaseUpgrade());
        m_game.Kill();
        // After the kill the two bought upgrades are no longer offered, and the 200 left over is
        // too little for either of the others.
        Assert.Equal(["FiveMore", "AllProfit"], m_game.Upgrades.Upgrades.Offered.Select(static upgrade => upgrade.ObjectId));
        Assert.Equal(200, m_game.Cash);
        Assert.Equal(2, m_game.Upgrades.MaxUpgradesPrevious);
    }

    [Fact]
    public void Who_follows_the_upgrades_knows_how_far_earlier_worlds_came_when_a_colony_is_loaded()
    {
        int known = 0;
        // The value is read inside the handler, so the test fails if Changed is raised before
        // MaxUpgradesPrevious has been loaded.
        m_game.Upgrades.Upgrades.Changed += () => known = m_game.Upgrades.MaxUpgradesPrevious;
        m_game.Upgrades.FromDictionary(new() { ["MaxUpgradesPrevious"] = 3 });
        Assert.Equal(3, known);
    }

    [Fact]
    public void Bought_upgrades_are_found_again_by_name_when_the_table_changes()
    {
        m_game.BuyUpgrade("Faster");
        // Row 0 stays in place and the others are turned round, so a purchase stored by its
        // position would come back as a different upgrade.
        m_game.Data = PlainGameData.With("Upgrades", static rows => rows.Reverse(1, rows.Count - 1));
        m_game.Restart();
        Assert.Equal("Faster", Assert.Single(m_game.Upgrades.Upgrades, static upgrade => upgrade.IsPurchased).ObjectId);
        // This takes out the row of Faster. A saved purchase whose name is gone is dropped and
        // isn't passed on to the row that moves up.
        m_game.Data = PlainGameData.With("Upgrades", static rows => rows.RemoveAt(2));
        m_game.Restart();
        Assert.Equal(0, m_game.Upgrades.Upgrades.NumPurchased);
    }
}
