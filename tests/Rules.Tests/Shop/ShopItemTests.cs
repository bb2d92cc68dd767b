/*
 * Checks when a time warp is refused and what it pays with and without boosts, and which angles
 * belong to a field of the wheel.
 */
namespace BrakmorTolvin.Rules.Tests;

public sealed class ShopItemTests
{
    [Fact]
    public void An_item_is_paid_before_it_is_granted()
    {
        using var game = new PlayedGame();
        ShopObjectController week = Item("TimeWarp7");
        game.Controller.AddGold(150);
        // The gold is enough here, but without a room there is no income to warp. After that the
        // room is there and the gold is not.
        Assert.False(week.OnPurchase());
        game.Buy(0);
        game.Controller.RemoveGold(150);
        Assert.False(week.OnPurchase());
        Assert.Equal(4, game.Cash);

        game.Controller.AddGold(150);
        Assert.False(Item("TimeWarp1").OnPurchase());
        Assert.True(week.OnPurchase());
        // Seven days are 604800 seconds at 1 cash each, and of the 150 gold only the week's 100
        // are gone, so the refused TimeWarp1 took nothing.
        Assert.Equal((4 + 604800, 50), (game.Cash, game.Controller.CurrentGoldTotal));

        // Boosts count for as long as they last: x3 for the first of a week's 168 hours, then x2 for another.
        AdBoostManager.Instance.SetMultiplier(2);
        AdBoostManager.Instance.SetExtraMultiplier(3, 3600);
        game.Controller.AddGold(50);
        Assert.True(week.OnPurchase());
        // The second week brings 3600 x 3 + 3600 x 2 + 597600 = 615600, which is 604800 + 3 x
        // 3600.
        Assert.Equal(4 + 604800 * 2 + 3600 * 3, game.Cash, 1e-3);

        static ShopObjectController Item(string objectId) =>
            new(new ValueMap { ["ObjectId"] = objectId, ["Cost"] = 100, ["CashType"] = "Gold" });
    }

    /// <summary>
    /// A field from 350 to 10 passes through 0, so 5 is inside and 180 is not. The end itself
    /// belongs to the field: 50 is in, 51 is out.
    /// </summary>
    [Theory]
    [InlineData(350, 10, 5, true)]
    [InlineData(350, 10, 180, false)]
    [InlineData(10, 50, 50, true)]
    [InlineData(10, 50, 51, false)]
    public void A_wheels_field_may_lie_across_its_top(float from, float to, float angle, bool isIn) =>
        Assert.Equal(isIn, new SpinWheelData(from, to, 4).InZone(angle));
}
