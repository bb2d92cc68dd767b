/*
 * Pushes the whole game to the top of the double range and checks that no amount turns infinite,
 * negative or NaN. One test buys all worlds, rooms and upgrades with the largest possible cash,
 * lets enormous absences pass, ends the world and starts again. AssertIsFinite gathers the totals
 * and room values and runs before and after that reset.
 */
namespace BrakmorTolvin.Rules.Tests;

/// <summary>The game's own numbers where nearly everything is owned, and more than a number can hold is earned.</summary>
public sealed class FarEndTests : IDisposable
{
    /// <summary>
    /// Loads the game data through ReadFiles before the game starts, so the real numbers are
    /// tested.
    /// </summary>
    private readonly PlayedGame m_game = new(static _ => PackedGameData.Load = PackedGameData.ReadFiles);

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void Numbers_stay_finite_and_the_game_goes_on()
    {
        m_game.Investors.AddSharesBonus(1e200);
        m_game.Give(double.MaxValue);
        m_game.Controller.PurchaseMulitplier = 50;
        foreach (CurrencyGeneratorList world in m_game.Rooms.GeneratorLists)
        {
            // The first world is owned from the start, so buying it is refused, while the others
            // must be sold.
            Assert.Equal(world.Index > 0, world.Purchase());
            foreach (CurrencyGenerator room in world.Generators)
            {
                Assert.True(room.Purchase());
                for (int purchase = 0; purchase < 100; purchase++)
                {
                    // Hands over the price first, so that 100 batches of 50 cannot fail for lack
                    // of money.
                    m_game.Give(room.Price);
                    Assert.True(room.PurchaseMore());
                }
            }
        }

        m_game.Upgrades.PurchaseAllAvailableUpgrades();
        Assert.True(m_game.Upgrades.HasPurchasedAllUpgrades);
        Assert.All(m_game.Investors.Upgrades, upgrade => Assert.True(m_game.Investors.Purchase(upgrade)));
        m_game.Play(5);
        m_game.Leave(TimeSpan.FromDays(100000));
        m_game.Restart(TimeSpan.FromDays(100000));
        AssertIsFinite();

        m_game.Controller.SharesSold();
        m_game.Restart();
        AssertIsFinite();
        Assert.True(m_game.Room(0).Purchase());
        m_game.Play(10);
        // One new room earns this within ten seconds because the investors survived the reset and
        // the restart.
        Assert.True(m_game.Cash > 1e190);
    }

    private void AssertIsFinite()
    {
        TolvinGameController game = m_game.Controller;
        double[] numbers =
        [
            game.CurrentCashTotal, game.CurrentCashLerpTotal, game.CurrentSessionCashTotal, game.LifeTimeEarnings,
            m_game.Investors.CurrentInvestorTotal, m_game.Investors.InvestorsGainedOnRestart, m_game.Investors.MaximumHumans,
            m_game.Rooms.TotalValuePerSecond(), game.EarningsInTimePeriod(1e9),
            .. m_game.Rooms.Generators.SelectMany(static room => (double[])
                [room.Price, room.CurrentCount, room.CurrentTimer, room.ModifiedValue, room.TimerPercentage]),
        ];
        // IsFinite turns down NaN as well as both infinities.
        Assert.All(numbers, static number => Assert.True(double.IsFinite(number) && number >= 0));
    }
}
