namespace BrakmorTolvin.Talvex;

/// <summary>Keeps the copy of the player's private document on this machine.</summary>
public interface IPrivateUserStateLocalDataHandler
{
    /// <summary>The version of the document, whether the backend has this very copy, and the document.</summary>
    (string? Version, bool IsWrittenToServer, ValueMap? Data) LoadLocalData();

    /// <param name="data">None to leave the document as it is.</param>
    void SaveLocalData(string version, bool writtenToServer, ValueMap? data);
}

/// <summary>Keeps it in the library save store.</summary>
public sealed class GenericPrivateUserStateLocalDataHandler : IPrivateUserStateLocalDataHandler
{
    private const string VersionKey = "talx:us:ver";
    private const string SyncedKey = "talx:us:synced";
    private const string DataKey = "talx:us:curr";

    public (string? Version, bool IsWrittenToServer, ValueMap? Data) LoadLocalData()
    {
        KeyValueSave store = DefaultSave.Instance;
        ValueMap? data = null;
        try
        {
            data = JSON.Deserialise(store.GetString(DataKey)) as ValueMap;
        }
        catch (FormatException)
        {
            Log.Warning(LogID.TALVEX, "The private document on this machine is damaged and left out.");
        }

        return (store.GetString(VersionKey), store.GetBool(SyncedKey), data);
    }

    public void SaveLocalData(string version, bool writtenToServer, ValueMap? data)
    {
        KeyValueSave store = DefaultSave.Instance;
        store.SetString(VersionKey, version);
        if (data is not null)
        {
            store.SetString(DataKey, JSON.Serialise(data));
        }

        store.SetBool(SyncedKey, writtenToServer);
        if (store.HasUnsavedModifications)
        {
            store.Save();
        }
    }
}
