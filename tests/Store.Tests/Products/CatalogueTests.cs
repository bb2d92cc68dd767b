namespace BrakmorTolvin.Store.Tests;

public sealed class CatalogueTests : StoreTest
{
    private const string Gem = """
        {'identifier': 'Gem', 'category': 'Gems', 'description': 'One', 'consumable': true, 'properties': {'Amount': 5},
            'purchaseInformation': [{'name': 'A', 'GooglePlay': 'gem'}], 'defaultPurchasing': 'A'}
        """;

    public static TheoryData<string> BadCatalogues =>
    [
        "{'version': 2, 'products': []}",
        "{'version': 1}",
        "{'products': {}}",
        $"{{'products': [{Gem}, {{'identifier': 'Small'}}]}}",
        $"{{'products': [{Gem.Replace("true", "'yes'")}]}}",
        $"{{'products': [{Gem.Replace("'name': 'A', ", "")}]}}",
        $"{{'products': [{Gem.Replace("'Gem'", "''")}]}}",
    ];

    [Theory]
    [MemberData(nameof(BadCatalogues))]
    public void A_bad_catalogue_changes_nothing(string text)
    {
        string before = JSON.Serialise(Catalogue.Export());
        int failures = 0;
        Catalogue.CatalogueUpdateFailed += () => failures++;
        Assert.False(Catalogue.Load(Parse(text)));
        Assert.False(Catalogue.Load(null));
        Assert.Equal(2, failures);
        Assert.Equal(before, JSON.Serialise(Catalogue.Export()));
        Restart();
        Assert.All(Catalogue.Products, static product => Assert.True(product.Enabled));
        Assert.Equal(PurchaseState.Success, Buy("Small"));
    }

    [Fact]
    public void A_catalogue_from_the_server_decides_what_is_on_offer_and_stays()
    {
        Assert.True(Catalogue.Load(Parse($"{{'version': 1, 'products': [{Gem}]}}")));
        Check();
        Restart();
        Check();
        Assert.Equal(CatalogueState.Cached, Catalogue.State);
        Assert.Equal(PurchaseState.Failed, Buy("Small"));

        void Check()
        {
            Assert.Equal(["Gem"], Catalogue.Products.Where(static product => product.Enabled).Select(static product => product.Identifier));
            Assert.Equal("5", Catalogue["Gem"]!.Properties["Amount"]);
            Assert.Equal(PurchaseState.Success, Buy("Gem"));
        }
    }

    [Fact]
    public void What_is_written_can_be_read()
    {
        string written = JSON.Serialise(Catalogue.Export());
        Assert.True(Catalogue.Load((ValueMap)JSON.Deserialise(written)!));
        Assert.Equal(written, JSON.Serialise(Catalogue.Export()));
    }
}
