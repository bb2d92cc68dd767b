/*
 * Checks buying rooms and environments and the income they bring, from a newcomer's first purchase
 * to amounts at the limit of a double. A game starts with 4 in cash, just the price of the first
 * room. Tests about prices call Purchase on the room itself, while the others use PlayedGame.Buy,
 * which covers the price and leaves the starting cash alone. Time then moves with Play, RunFrame
 * or Leave, and the cash or the room's own values are compared with sums worked out by hand.
 */
namespace BrakmorTolvin.Rules.Tests;

public sealed class RoomTests : IDisposable
{
    private readonly PlayedGame m_game = new();

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void A_newcomer_buys_the_first_room_and_lives_on_it()
    {
        CurrencyGenerator room = m_game.Room(0);
        Assert.True(room.Purchase());
        Assert.Equal(0, m_game.Cash);
        // A unit costs 1.07 times the one before.
        Assert.Equal(4 * 1.07, room.Price, 1e-9);

        m_game.Play(9.5);
        Assert.Equal(0, m_game.Cash);
        m_game.Play(10);
        Assert.Equal(10, m_game.Cash);
        // 19.5 seconds hold one full cycle of ten, which paid 10, and 9.5 seconds of the next.
        Assert.Equal(0.95, room.TimerPercentage, 1e-6);
        Assert.Equal(10 + 0.8 - 9.5, room.RemainingTime, 1e-6);
    }

    [Fact]
    public void Nothing_is_sold_without_the_money()
    {
        Assert.False(m_game.Room(1).Purchase());
        Assert.False(m_game.Room(0).PurchaseMore());
        Assert.False(m_game.Rooms.GetGeneratorList(1)!.Purchase());
        // A negative or NaN price is refused as well, since removing -5 would add money.
        Assert.False(m_game.Controller.RemoveCash(-5));
        Assert.False(m_game.Controller.RemoveCash(double.NaN));
        Assert.Equal(4, m_game.Cash);
    }

    [Fact]
    public void A_batch_costs_the_sum_of_its_units()
    {
        m_game.Buy(0);
        m_game.Controller.PurchaseMulitplier = 10;
        CurrencyGenerator room = m_game.Room(0);
        // One unit is owned, so the next ten cost 4 * 1.07 to the powers 1 to 10.
        Assert.Equal(Enumerable.Range(1, 10).Sum(static unit => 4 * Math.Pow(1.07, unit)), room.Price, 1e-9);

        PurchaseInfo? info = null;
        room.OnPurchased += (_, purchase) => info = purchase;
        m_game.Buy(0);
        // The purchase goes from 1 to 11 units and passes the first level, which begins at 10.
        Assert.Equal(new PurchaseInfo(false, 10, m_game.Rooms.GetLevel(0), m_game.Rooms.GetLevel(1), 1, 11), info);
        Assert.Equal(4 * Math.Pow(1.07, 10), room.CurrentBasePrice, 1e-9);
    }

    [Fact]
    public void Levels_halve_the_cycle_and_bring_their_bonus()
    {
        List<(int, int)> levels = [];
        m_game.Room(0).OnLevelUp += (_, from, to) => levels.Add((from, to));
        CurrencyGenerator room = m_game.Buy(0, 25);

        // 25 units pass two levels, reported one after the other and not as a single jump from 0
        // to 2.
        Assert.Equal([(0, 1), (1, 2)], levels);
        Assert.Equal(10 / 8.0, room.CurrentTimer);
        Assert.Equal(25 * 10 * 3, room.ModifiedValue);
        Assert.Equal(Rarity.Gold, room.CurrentLevel.Rarity);

        // 25 units would earn 25 a second without them.
        Assert.Equal(room.ValuePerSecond, 25 * m_game.Rooms.GetLevel(1).IncomeFactor * m_game.Rooms.GetLevel(2).IncomeFactor);
    }

    [Fact]
    public void A_fast_room_pays_in_every_frame_and_the_counter_glides_up()
    {
        m_game.Buy(0, 50);
        m_game.BuyUpgrade("Faster");
        Assert.True(m_game.Room(0).IsSuperSpeed);

        double cash = m_game.Cash;
        double spendable = m_game.Controller.CurrentCashTotal;
        m_game.RunFrame(0.1);
        Assert.Equal(m_game.Room(0).ValuePerSecond * 0.1, m_game.Cash - cash, 1e-3);
        // The spendable total follows the real cash with a delay and may not jump to it within one
        // frame.
        Assert.InRange(m_game.Controller.CurrentCashTotal, spendable, m_game.Cash - 1);

        m_game.Leave(default);
        m_game.Room(0).IsActive = false;
        m_game.Play(60);
        // With the room stopped nothing new comes in, so the counter has a minute to catch up
        // exactly.
        Assert.Equal(m_game.Cash, m_game.Controller.CurrentCashTotal);
    }

    [Fact]
    public void A_stopped_room_pays_nothing()
    {
        m_game.Buy(0).IsActive = false;
        m_game.Play(60);
        m_game.Leave(TimeSpan.FromHours(1));
        // Neither play nor an hour away adds anything to the starting 4.
        Assert.Equal(4, m_game.Cash);
    }

    [Fact]
    public void An_environment_is_as_rare_as_its_poorest_room()
    {
        CurrencyGeneratorList environment = m_game.Rooms.GetGeneratorList(0)!;
        List<Rarity> reached = [];
        environment.OnEnvironmentRarityChanged += list => reached.Add(list.EnvironmentRarity);
        for (int room = 0; room < 10; room++)
        {
            // Room 4 stays at 10 units, which is silver, and holds the environment there while the
            // other nine reach gold with 25.
            m_game.Buy(room, room == 4 ? 10 : 25);
        }

        Assert.Equal(2, environment.EnvironmentRarityMultiplier);
        m_game.Buy(4, 15);
        Assert.Equal([Rarity.Silver, Rarity.Gold], reached);
        // 25 units * 10 * 3 from the room's levels, times 6 for an environment that is gold
        // throughout.
        Assert.Equal(25 * 10 * 3 * 6, m_game.Room(4).ModifiedValue);
        Assert.Equal((10, 2, 10, 0), (
            m_game.Controller.MaxUnlockedRoomsPrevious,
            m_game.Controller.MaxSilverRoomsPrevious,
            m_game.Controller.MaxGoldRoomsPrevious,
            m_game.Controller.MaxPlatinumRoomsPrevious));
    }

    [Fact]
    public void Environments_are_offered_one_by_one()
    {
        Assert.Equal(PurchaseState.NotPurchasableVisible, m_game.Rooms.GetPurchaseState(1));
        m_game.Give(2e6);
        // Enough money alone does not show the third environment; it becomes visible when the
        // second is bought.
        Assert.Equal(PurchaseState.PurchasableInvisible, m_game.Rooms.GetPurchaseState(2));
        Assert.True(m_game.Rooms.GetGeneratorList(1)!.Purchase());
        Assert.False(m_game.Rooms.GetGeneratorList(1)!.Purchase());
        Assert.Equal(PurchaseState.PurchasableVisible, m_game.Rooms.GetPurchaseState(2));
        Assert.Equal(100, LocalSocialPlatform.GetProgress("environment_2"));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(50)]
    public void A_frame_of_the_whole_complex_allocates_nothing(int units)
    {
        for (int room = 0; room < 60; room++)
        {
            // Spreads 60 rooms over six environments of ten: 23, for example, is room 3 of
            // environment 2.
            m_game.Buy(room % 10, units, room / 10);
        }

        Garbage.AssertNone(() =>
        {
            // 1000 frames make 16 seconds, longer than the first room's ten-second cycle, so
            // payments are covered too.
            for (int frame = 0; frame < 1000; frame++)
            {
                m_game.Rooms.AddTime(0.016);
                m_game.Investors.CalculateNewInvestors();
            }
        });
    }

    [Fact]
    public void Money_never_leaves_the_finite_numbers()
    {
        m_game.Buy(0);
        m_game.Give(double.MaxValue);
        m_game.Give(double.PositiveInfinity);
        m_game.Give(double.NaN);
        m_game.Controller.AddGold(double.NaN);
        // Cash stops at the largest double instead of overflowing, and the infinite and NaN gifts
        // leave it there.
        Assert.Equal(double.MaxValue, m_game.Cash);
        Assert.Equal(0, m_game.Controller.CurrentGoldTotal);

        m_game.Restart();
        // The largest double also has to survive being written to the profile and read back.
        Assert.Equal(double.MaxValue, m_game.Cash);
    }
}
