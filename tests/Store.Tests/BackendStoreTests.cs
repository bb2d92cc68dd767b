/*
 * Takes a catalogue and a sale from the test backend through the real server class into the store.
 * Everything is published before the log-in; then the catalogue and message components get the
 * same server, and frames run until both have had their effect.
 */
using BrakmorTolvin.Game;

namespace BrakmorTolvin.Store.Tests;

public sealed class BackendStoreTests : BackendTest
{
    [Fact]
    public void Catalogue_and_sales_come_from_the_backend()
    {
        TakeThread();
        var packed = ProductCatalogue.LoadPacked();
        // The changed amount tells the downloaded catalogue from the packed one it is made of.
        packed["Small"]!.Properties["Amount"] = "110";
        Backend.Publish("ProductCatalogue", new() { ["catalogue"] = JSON.Serialise(packed.Export()) });

        // A download that is missing elsewhere keeps nothing away.
        Backend.Publish("SpecialEnemy", archive: ("special_enemies", "[]"));
        Backend.Files.Remove("/files/SpecialEnemy.zip");
        Backend.Send(10, new ValueMap { ["sale"] = """{"name": "Sale20", "productsIdentifiers": ["Small"]}""" },
            expires: new DateTimeOffset(Time.UtcNow.AddDays(1)).ToUnixTimeSeconds());

        new SceneObject("Store").Add<StoreManager>();
        LogIn();
        var server = new TalvexStoreServer(Manager);
        new SceneObject("Catalogue").Add<ProductCatalogueConfig>(config => config.Server = server);
        new SceneObject("Sales").Add<StoreMessaging>(messaging => messaging.Server = server);
        // Both must hold at once: the sale has to stay on the product whose catalogue entry was
        // replaced.
        Until(static () => StoreManager.Instance.Catalogue["Small"] is { OnSale: true } pack && pack.Properties["Amount"] == "110");
    }
}
