/*
 * Checks that entries are picked by the platform the tests run on, whichever that is.
 */
namespace BrakmorTolvin.Core.Tests;

public class PlatformSpecificCollectionTests
{
    [Fact]
    public void First_entry_of_the_running_platform_wins()
    {
        var collection = new PlatformSpecificCollection<SinglePlatformCollection<int>, int>();
        // With no entry for the platform, each call gives a new collection, not a shared one.
        Assert.NotSame(collection.GetCurrentPlatformEntries(), collection.GetCurrentPlatformEntries());

        PlatformUtility.Platform here = PlatformUtility.GetActivePlatform();
        var first = new SinglePlatformCollection<int> { TargetPlatform = here };
        collection.AllPlatformCollections =
        [
            new() { TargetPlatform = PlatformUtility.Platform.Unknown, CollectionElements = [1] },
            first,
            new() { TargetPlatform = here, CollectionElements = [2] },
        ];
        // Compares references, so neither the entry for another platform nor the later one for
        // this platform may be used or merged in.
        Assert.Same(first.CollectionElements, collection.GetCurrentPlatformEntries());
    }
}
