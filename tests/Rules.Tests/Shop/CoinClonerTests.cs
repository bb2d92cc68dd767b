/*
 * Checks how the multiplier and the cost of coin cloners move with each purchase, what a restart
 * and a load make of them, and that one without a price cannot be bought.
 */
namespace BrakmorTolvin.Rules.Tests;

public sealed class CoinClonerTests
{
    [Fact]
    public void Each_one_adds_to_all_income_and_makes_the_next_dearer()
    {
        using var game = new PlayedGame();
        ShopManager shop = ShopManager.Instance;
        List<(double, int)> seen = [];
        for (int number = 0; number < 4; number++)
        {
            // Both values are read before the purchase, so the first pair is the state with no
            // cloner and the last the state after three.
            seen.Add((shop.CoinClonerMultiplier, shop.GetCoinClonerCost()));
            shop.MultiplierPurchased();
        }

        Assert.Equal([(1, 50), (2, 50), (4, 50), (6, 100)], seen);
        game.Buy(0);
        game.Restart();
        Assert.Equal(80, game.Room(0).ModifiedValue);
        // The stored multiplier of 50 is not taken over: it comes out as 6, while the count of 2
        // is kept.
        ShopManager.Instance.FromDictionary(new ValueMap { ["MultipliersPurchased"] = 2L, ["CoinClonerMultiplier"] = 50L });
        Assert.Equal((6, 2), (ShopManager.Instance.CoinClonerMultiplier, ShopManager.Instance.NumCoinCloners));
    }

    [Fact]
    public void Without_a_price_it_is_not_sold()
    {
        using var game = new PlayedGame(data: PlainGameData.Without("CoinCloner"));
        game.Controller.AddGold(1e6);
        Assert.False(ShopManager.Instance.IsCoinClonerForSale);
        Assert.False(game.Controller.RemoveGold(ShopManager.Instance.GetCoinClonerCost()));
    }
}
