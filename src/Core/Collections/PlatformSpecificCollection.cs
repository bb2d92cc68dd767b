namespace BrakmorTolvin.Core;

/// <summary>Entries for each platform, of which the running one's are picked. The game itself doesn't use it.</summary>
public class PlatformSpecificCollection<SinglePlatformCollection_Type, EntryType>
    where SinglePlatformCollection_Type : SinglePlatformCollection<EntryType>
{
    public List<SinglePlatformCollection_Type> AllPlatformCollections = [];

    /// <summary>The stored list itself, or a new empty one when the platform has none.</summary>
    public List<EntryType> GetCurrentPlatformEntries()
    {
        PlatformUtility.Platform platform = PlatformUtility.GetActivePlatform();
        return AllPlatformCollections.Find(entries => entries.TargetPlatform == platform)?.CollectionElements ?? [];
    }
}

/// <summary>The entries for one platform.</summary>
public class SinglePlatformCollection<EntryType>
{
    public PlatformUtility.Platform TargetPlatform;
    public List<EntryType> CollectionElements = [];
}
