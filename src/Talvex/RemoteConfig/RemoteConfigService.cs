using System.Globalization;

namespace BrakmorTolvin.Talvex;

/// <summary>
/// Fetches the resources that the backend has for the game, and their downloads. The last set is known at the next start, with or without
/// a network.
/// </summary>
public abstract class ARemoteConfigService : OnlineService
{
    private const string c_offlineResourcesKey = "talx:rc:r";

    private Dictionary<string, RemoteConfigResource> m_resources = [];
    private Task m_lastRequest = Task.CompletedTask;

    public IReadOnlyDictionary<string, RemoteConfigResource> Resources => m_resources;

    /// <summary>All downloads have ended, well or not.</summary>
    public bool ConfigPayloadsLoaded { get; set; }

    /// <summary>The resources are of this start, not of an earlier one.</summary>
    public bool ConfigLoadedFromServer { get; set; }

    protected abstract string Call { get; }

    protected abstract object AppVersion { get; }

    public override void Start(ARequestManager<Error> requestManager, IOnlineServiceManager serviceManager)
    {
        base.Start(requestManager, serviceManager);
        ConfigPayloadsLoaded = false;
        LoadOfflineResources();
    }

    public override void Stop() => DisposeLoadedResources();

    public RemoteConfigResource? GetResource(string resourceName) => m_resources.GetValueOrDefault(resourceName);

    /// <summary>True when there is an answer and every download went well. Without an answer the old resources stay.</summary>
    /// <param name="forceGetAll">Doesn't tell the backend what is known already.</param>
    public Task<bool> RequestLatestConfig(bool forceGetAll)
    {
        Task<bool> request = RequestAfter(m_lastRequest, forceGetAll);
        m_lastRequest = request;
        return request;
    }

    /// <summary>Two requests at once would take the resources out of each other's hands.</summary>
    private async Task<bool> RequestAfter(Task previous, bool forceGetAll)
    {
        await previous.ConfigureAwait(ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.SuppressThrowing);
        ConfigPayloadsLoaded = false;
        ConfigLoadedFromServer = false;
        Request request = new Request(GetServiceURL(Call))
            .SetArgument("app_version_num", AppVersion)
            .SetArgument("platform", "android");
        if (!forceGetAll)
        {
            request.SetArgument("resource_versions", m_resources.ToDictionary(static item => item.Key, static item => item.Value.Version));
        }

        IResponse<Error>? response = await m_requestManager.PostAsync(request);
        if (!Helpers.TryGetTypedValue(response.GetData(), "resources", out List<object?>? entries))
        {
            return false;
        }

        Dictionary<string, RemoteConfigResource> resources = [];
        foreach (ValueMap entry in entries.OfType<ValueMap>())
        {
            if (!Helpers.TryGetTypedValue(entry, "resource_name", out string? name))
            {
                continue;
            }

            // One that is known keeps its download unless there is another.
            m_resources.Remove(name, out RemoteConfigResource? resource);
            resource ??= new RemoteConfigResource();
            if (resource.LoadFromDataTree(entry, online: true))
            {
                resources[name] = resource;
            }
            else
            {
                resource.ReleasePayload();
            }
        }

        DisposeLoadedResources();
        m_resources = resources;
        bool isWhole = await DownloadConfigPayloads(true);
        Keep(resources.Values);
        return isWhole;
    }

    /// <summary>Downloads what the resources of an earlier start point to.</summary>
    public Task<bool> DownloadConfigPayloads() => DownloadConfigPayloads(false);

    public async Task<bool> DownloadConfigPayloads(bool online)
    {
        await Task.WhenAll(m_resources.Values.Select(static resource => resource.DownloadPayload(false)).ToArray());
        return CheckLoadedStateAndNotify(online);
    }

    /// <summary>Counts once for every request; later calls give false.</summary>
    public bool CheckLoadedStateAndNotify(bool isOnline)
    {
        if (ConfigPayloadsLoaded)
        {
            return false;
        }

        ConfigLoadedFromServer |= isOnline;
        ConfigPayloadsLoaded = true;
        return m_resources.Values.All(static resource => resource.PayloadLoadedState != RemoteConfigResource.PayloadState.Error);
    }

    public void LoadOfflineResources()
    {
        DisposeLoadedResources();
        foreach (RemoteConfigResource resource in ReadKept())
        {
            m_resources[resource.Name] = resource;
        }
    }

    public void DisposeLoadedResources()
    {
        foreach (RemoteConfigResource resource in m_resources.Values)
        {
            resource.ReleasePayload();
        }

        m_resources.Clear();
    }

    private static List<RemoteConfigResource> ReadKept()
    {
        object? kept = null;
        try
        {
            kept = JSON.Deserialise(DefaultSave.Instance.GetString(c_offlineResourcesKey));
        }
        catch (FormatException)
        {
            Log.Warning(LogID.TALVEX, "The resources of the last start are damaged and left out.");
        }

        List<RemoteConfigResource> resources = [];
        foreach (ValueMap entry in (kept as List<object?> ?? []).OfType<ValueMap>())
        {
            var resource = new RemoteConfigResource();
            if (resource.LoadFromDataTree(entry, online: false))
            {
                resources.Add(resource);
            }
        }

        return resources;
    }

    /// <summary>A resource whose new download can't be had stays as it was kept before.</summary>
    private static void Keep(IEnumerable<RemoteConfigResource> resources)
    {
        List<RemoteConfigResource> before = ReadKept();
        string text = JSON.Serialise(resources.Select(resource =>
            (resource.PayloadLoadedState is RemoteConfigResource.PayloadState.Error or RemoteConfigResource.PayloadState.Pending
                && before.Find(kept => kept.Name == resource.Name) is { } kept ? kept : resource).ToDataTree()).ToList());
        if (text != DefaultSave.Instance.GetString(c_offlineResourcesKey))
        {
            DefaultSave.Instance.SetString(c_offlineResourcesKey, text);
            DefaultSave.Instance.Save();
        }
    }
}

/// <summary>The resources of the backend, as the game uses them.</summary>
public sealed class RemoteConfigService : ARemoteConfigService
{
    private string m_appVersionNumber = "0";

    public override string ServiceURLName => "remote_app_config";

    public override string ServiceVersionString => "v2";

    /// <summary>Which resources the backend chooses; 0 when it was set to something that is no number.</summary>
    public int AppVersionForConfigs
    {
        get => int.TryParse(m_appVersionNumber, CultureInfo.InvariantCulture, out int number) ? number : 0;
        set => m_appVersionNumber = value.ToString(CultureInfo.InvariantCulture);
    }

    protected override string Call => "get";

    protected override object AppVersion => m_appVersionNumber;

    public void SetAppVersionNumber(int number) => AppVersionForConfigs = number;

    public void SetAppVersionNumber(string number) => m_appVersionNumber = number;
}
