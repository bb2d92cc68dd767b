/*
 * Feeds billing records as JSON to the classes that wrap them, and checks how they treat numbers
 * given as text, text given as numbers, and missing fields.
 */
namespace BrakmorTolvin.Store.Tests;

public sealed class PlatformRecordTests
{
    /// <summary>
    /// Micros are millionths, so 2500000 is 2.5, but the same digits as text count as 0. An
    /// introductory price goes before the ordinary one and marks the product as discounted.
    /// </summary>
    [Theory]
    [InlineData("{'price': '2 NZ$', 'price_amount_micros': 2500000}", 2.5, "2 NZ$", false)]
    [InlineData("{'price': '2 NZ$', 'price_amount_micros': '2500000'}", 0, "2 NZ$", false)]
    [InlineData("{'price': 'a', 'introductoryPrice': 'b', 'introductoryPriceAmountMicros': 1000000}", 1, "b", true)]
    [InlineData("{'price': 7}", 0, "", false)]
    public void Prices_are_read(string json, double price, string text, bool isDiscounted)
    {
        var product = new AndroidSkuInfo((ValueMap)JSON.Deserialise(json.Replace('\'', '"'))!);
        Assert.Equal((decimal)price, product.GetPrice(true));
        Assert.Equal(text, product.GetLocalisedPrice(true));
        Assert.Equal(isDiscounted, product.GetDiscounted());
    }

    [Fact]
    public void Purchases_are_read()
    {
        const string Json = """{"orderId": 12, "purchaseState": 2, "acknowledged": "true", "signature": "s"}""";
        var purchase = new AndroidPurchase((ValueMap)JSON.Deserialise(Json)!, Json, "other");
        // The number 12 is read as text, "true" as a truth value, and the signature inside the
        // JSON wins over the one passed beside it.
        Assert.Equal(("12", "s", true, AndroidPurchase.AndroidPurchaseState.Refunded),
            (purchase.OrderId, purchase.Signature, purchase.IsAcknowledged, purchase.PurchaseState));
    }
}
