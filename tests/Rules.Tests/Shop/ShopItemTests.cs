namespace BrakmorTolvin.Rules.Tests;

public sealed class ShopItemTests
{
    [Fact]
    public void An_item_is_paid_before_it_is_granted()
    {
        using var game = new PlayedGame();
        game.Buy(0);
        ShopObjectController week = Item("TimeWarp7");
        Assert.False(week.OnPurchase());
        Assert.Equal(4, game.Cash);

        game.Controller.AddGold(150);
        Assert.False(Item("TimeWarp1").OnPurchase());
        Assert.True(week.OnPurchase());
        Assert.Equal((4 + 604800, 50), (game.Cash, game.Controller.CurrentGoldTotal));

        static ShopObjectController Item(string objectId) =>
            new(new ValueMap { ["ObjectId"] = objectId, ["Cost"] = 100, ["CashType"] = "Gold" });
    }

    [Theory]
    [InlineData(350, 10, 5, true)]
    [InlineData(350, 10, 180, false)]
    [InlineData(10, 50, 50, true)]
    [InlineData(10, 50, 51, false)]
    public void A_wheels_field_may_lie_across_its_top(float from, float to, float angle, bool isIn) =>
        Assert.Equal(isIn, new SpinWheelData(from, to, 4).InZone(angle));
}
