/*
 * Holds one named resource: its texts, the description of its download and the download itself.
 * LoadFromDataTree fills it from an answer or a kept copy, DownloadPayload then fetches what the
 * description points to, and ToDataTree gives back a tree with the same keys for keeping. The
 * object owns its Payload and disposes of it when it is replaced or no longer matches the
 * description.
 */
namespace BrakmorTolvin.Talvex;

/// <summary>Something that the backend hands the game: texts under keys, and perhaps a download.</summary>
public sealed class RemoteConfigResource
{
    /// <summary>Where the values come from.</summary>
    public enum ResourceState
    {
        NotInitialised = 0,

        /// <summary>From an earlier start.</summary>
        LoadedOffline = 1,

        LoadedOnline = 2,
    }

    /// <summary>How far the download is.</summary>
    public enum PayloadState
    {
        None = 0,
        Pending = 1,
        Error = 2,
        Downloaded = 3,
    }

    public string Name { get; private set; } = "";

    public string Version { get; private set; } = "";

    public ResourceState State { get; private set; }

    public Dictionary<string, string> ResourceData { get; } = [];

    public PayloadDescription? PayloadDescription { get; private set; }

    public PayloadDownload? Payload { get; private set; }

    /// <summary>
    /// Worked out from the two properties on each read: a description without a payload is Pending,
    /// and one whose payload has an empty Error is Downloaded.
    /// </summary>
    public PayloadState PayloadLoadedState =>
        PayloadDescription is null ? PayloadState.None
        : Payload is null ? PayloadState.Pending
        : Payload.Error.Length > 0 ? PayloadState.Error : PayloadState.Downloaded;

    /// <summary>
    /// The default stands in for a missing key; a text that is empty is returned as it is.
    /// </summary>
    public string? GetResourceValue(string key, string? defaultSetting = null) => ResourceData.GetValueOrDefault(key) ?? defaultSetting;

    /// <summary>False, and nothing changes, for an object without a name and a version.</summary>
    public bool LoadFromDataTree(ValueMap tree, bool online)
    {
        if (!Helpers.TryGetTypedValue(tree, "resource_version", out string? version)
            || !Helpers.TryGetTypedValue(tree, "resource_name", out string? name))
        {
            return false;
        }

        (Version, Name, State) = (version, name, online ? ResourceState.LoadedOnline : ResourceState.LoadedOffline);
        // Without key_values the old texts stay; with them all old ones are replaced, and values
        // that aren't text are left out.
        if (Helpers.TryGetTypedValue(tree, "key_values", out ValueMap? values))
        {
            ResourceData.Clear();
            foreach ((string key, object? value) in values)
            {
                if (value is string text)
                {
                    ResourceData[key] = text;
                }
            }
        }

        PayloadDescription? payload = Helpers.TryGetTypedValue(tree, "payload", out ValueMap? description)
            ? PayloadDescription.CreateFromDataTree(description) : null;
        // An equal hash and CRC are taken to mean the same content, so the download at hand stays
        // and needn't be fetched again.
        if (payload is not null && PayloadDescription is { } known && known.Hash == payload.Hash && known.CRC == payload.CRC)
        {
            return true;
        }

        PayloadDescription = payload;
        // Returns the state to Pending, or None without a description, until DownloadPayload runs.
        ReleasePayload();
        return true;
    }

    public ValueMap ToDataTree()
    {
        // The live dictionary goes into the tree, not a copy.
        var tree = new ValueMap { ["resource_name"] = Name, ["resource_version"] = Version, ["key_values"] = ResourceData };
        if (PayloadDescription is not null)
        {
            tree["payload"] = PayloadDescription.ToDataTree();
        }

        return tree;
    }

    /// <summary>Downloads what isn't there yet, or couldn't be had before.</summary>
    public async Task DownloadPayload(bool force)
    {
        PayloadDescription? wanted = PayloadDescription;
        if (wanted is null || !force && Payload is { Error.Length: 0 })
        {
            return;
        }

        DownloadResult result = await WWWDownloader.DownloadPayload(wanted, this);
        // The description can change during the wait; a result for the earlier one is then not
        // taken over.
        if (PayloadDescription == wanted)
        {
            ReleasePayload();
            Payload = result.WebRequest;
        }
    }

    public override string ToString() => $"[RemoteConfigResource: Name={Name}, Version={Version}, State={State}, "
        + $"ResourceData={JSON.Serialise(ResourceData)}, PayloadDescription={PayloadDescription}]";

    internal void ReleasePayload()
    {
        Payload?.Dispose();
        Payload = null;
    }
}
