/*
 * Checks how the amount of gold in a pack follows from its Amount text and the name of the sale.
 */
using BrakmorTolvin.Store;

namespace BrakmorTolvin.Rules.Tests;

public sealed class GoldPackTests
{
    /// <summary>
    /// The first number in a sale's name is the percentage on top, but first50 doubles. Larger
    /// results go to the nearest ten with halves upwards, so 133 gives 130 and 125 gives 130; 7.5
    /// becomes 8. Negative amounts and text give 0, and huge ones are capped without overflow.
    /// </summary>
    [Theory]
    [InlineData("100", "Default", 100)]
    [InlineData("100", "", 100)]
    [InlineData("100", "Sale20", 120)]
    [InlineData("100", "Sale33", 130)]
    [InlineData("100", "Sale33or50", 130)]
    [InlineData("100", "first50", 200)]
    [InlineData("125", "Default", 130)]
    [InlineData("5", "Default", 5)]
    [InlineData("5", "Sale50", 8)]
    [InlineData("-300", "Default", 0)]
    [InlineData("2000000000", "Sale50", 1_500_000)]
    [InlineData("115", "Default", 120)]
    [InlineData("a lot", "Sale50", 0)]
    public void The_name_of_the_sale_says_how_much_is_in_a_pack(string amount, string purchasing, int gold)
    {
        var pack = new StoreProduct { Properties = { ["Amount"] = amount } };
        Assert.Equal(gold, PremiumCurrencyStoreProduct.GetSalesAmountFromPurchasingName(pack, purchasing));
    }
}
