/*
 * Hands sale messages to the store through an inbox that stands in for the server, and checks
 * which sale a product then shows. Tell replaces all messages and has them processed at once,
 * while Sale and Message build them with an expiry counted in seconds from the current game time.
 */
namespace BrakmorTolvin.Store.Tests;

public sealed class SaleTests : StoreTest
{
    private readonly Inbox m_inbox = new();
    private readonly StoreMessaging m_messaging;

    public SaleTests()
    {
        m_messaging = new SceneObject("Messages").Add<StoreMessaging>(messaging => messaging.Server = m_inbox);
        RunFrame();
    }

    [Fact]
    public void The_most_important_sale_applies_until_it_ends()
    {
        Tell(Sale("Sale20", 5, 600), Sale("Sale50", 10, 300));
        Assert.Equal("gold_small_sale50", Catalogue["Small"]!.PurchaseInformation!.GooglePlay);
        Assert.False(Catalogue["Medium"]!.OnSale);
        // At 370 seconds the sale of 300 is over and the one of 600 takes its place; at 740 both
        // are.
        Pass(370);
        Assert.Equal("Sale20", Catalogue["Small"]!.PurchaseInformation!.Name);
        Pass(370);
        Assert.False(Catalogue["Small"]!.OnSale);
    }

    [Fact]
    public void A_sale_is_over_with_its_message_and_survives_a_new_catalogue()
    {
        StoreMessage message = Sale("Sale20", 0, 600);
        Tell(message);
        // The catalogue is replaced by an equal one, and the sale has to be put on the new
        // products.
        Catalogue.Load(Catalogue.Export());
        SaleInformation? sale = Catalogue["Small"]!.Sale;
        Tell(message);
        Assert.NotNull(sale);
        // Hearing the same message again must keep the very same sale object.
        Assert.Same(sale, Catalogue["Small"]!.Sale);
        // Without its message the sale ends, though its 600 seconds are not over.
        Tell();
        Assert.False(Catalogue["Small"]!.OnSale);
    }

    [Theory]
    [InlineData(null, 600)]
    [InlineData("", 600)]
    [InlineData("[]", 600)]
    [InlineData("{'priority': 1}", 600)]
    [InlineData("{'name': null}", 600)]
    [InlineData("{'name': 'Sale50', 'priority': 'high', 'productsIdentifiers': ['Small']}", 600)]
    [InlineData("{'name': 'Sale50', 'productsIdentifiers': ['Small']}", 1e18)]
    public void A_bad_message_harms_no_other(string? sale, double seconds)
    {
        // The good message comes last, so a bad one that stopped the processing would keep it
        // away.
        Tell(new StoreMessage(10, 0, null), Message(sale, seconds), Sale("Sale20", 0, 600));
        Assert.Equal("Sale20", Catalogue["Small"]!.PurchaseInformation!.Name);
        Assert.Single(m_messaging.Sales);
    }

    /// <summary>
    /// Every good sale also names a number and an unknown product, which must not keep it from
    /// "Small".
    /// </summary>
    private static StoreMessage Sale(string name, int priority, double seconds) =>
        Message($"{{'name': '{name}', 'priority': {priority}, 'productsIdentifiers': ['Small', 7, 'Unknown']}}", seconds);

    private static StoreMessage Message(string? sale, double seconds) => new(
        10, (long)((Time.UtcNow - DateTime.UnixEpoch).TotalSeconds + seconds), new ValueMap { ["sale"] = sale?.Replace('\'', '"') });

    private void Tell(params StoreMessage[] messages)
    {
        TakeThread();
        m_inbox.Messages = messages;
        m_messaging.ProcessStoreMessages();
    }

    /// <summary>
    /// It is ready and signed in from the start and never changes, so its events need no
    /// subscribers, and it has no configuration to offer.
    /// </summary>
    private sealed class Inbox : IStoreServer
    {
        public event Action<bool>? ReadyStateChanged { add { } remove { } }

        public event Action? SignedIn { add { } remove { } }

        public bool IsReady => true;

        public bool IsSignedIn => true;

        public bool HasLatestConfig => true;

        public IReadOnlyList<StoreMessage> Messages { get; set; } = [];

        public Task<bool> RefreshMessages() => Task.FromResult(true);

        public Task<bool> RequestLatestConfig(bool isForced) => Task.FromResult(true);

        public string? GetConfigValue(string resource, string key) => null;
    }
}
