using BrakmorTolvin.Localisation;
using BrakmorTolvin.Talvex;

namespace BrakmorTolvin.Rules;

/// <summary>Fetches the game's data from the backend, or what an earlier start has fetched, and keeps it for those who need it.</summary>
public sealed class RemoteConfigManager
{
    public const int RemoteConfigAppVersion = 8;

    /// <summary>It lies on the disk, except for what could never be had.</summary>
    private const double MostSecondsForKeptData = 1;
    private const double MostSecondsForNewData = 3;

    private const string GameData = "GameData";
    private const string SpecialEnemy = "SpecialEnemy";
    private const string EventData = "EventData";
    private const string LocalisationData = "LocalisationData";

    /// <summary>The tables of the game as JSON.</summary>
    public LoadResult Result { get; private set; }

    /// <summary>A JSON list of special visitors; none when there are no new ones.</summary>
    public string? SpecialEnemies { get; private set; }

    /// <summary>A JSON list of what has changed about timed events; none when nothing has.</summary>
    public string? Events { get; private set; }

    private static RemoteConfigService? Service => CoreObjectManager.GetService<RemoteConfigService>();

    /// <summary>
    /// What an earlier start has kept is read first, and the backend's newer data takes its place if it comes soon. What comes later is
    /// kept for the next start.
    /// </summary>
    public async Task LoadRemoteConfigsAndPayloads()
    {
        if (Service is not { } service)
        {
            return;
        }

        service.AppVersionForConfigs = RemoteConfigAppVersion;
        if (service.Resources.Count > 0)
        {
            await AtMost(MostSecondsForKeptData, service.DownloadConfigPayloads());
            LoadTables(service);
        }

        if (VXOTalvexManager.Instance.AllSystemsOnline)
        {
            await AtMost(MostSecondsForNewData, RequestConfigs(service));
        }
    }

    private static async Task AtMost(double seconds, Task work)
    {
        if (await Task.WhenAny(work, Wait.RealSeconds(seconds)) == work)
        {
            await work;
            return;
        }

        work.Forget();
    }

    private async Task RequestConfigs(RemoteConfigService service)
    {
        Say("Start RequestLatestConfig forceGetAll false");
        OnRequestConfigComplete(service, await service.RequestLatestConfig(false));
        if (Result.IsRemoteDataLoaded)
        {
            return;
        }

        await Wait.NextFrame();
        Say("Start RequestLatestConfig forceGetAll true");
        OnRequestConfigComplete(service, await service.RequestLatestConfig(true));
    }

    private void OnRequestConfigComplete(RemoteConfigService service, bool wasSuccessful)
    {
        if (!service.ConfigLoadedFromServer)
        {
            Say("RequestLatestConfig failed, and what was known stays");
            return;
        }

        // A download that can't be had costs nothing but itself.
        Say(wasSuccessful ? "RequestLatestConfig success, loading data" : "RequestLatestConfig has brought a part, loading data");
        LoadTables(service);
        LoadLocalisationData(service).Forget();
    }

    private void LoadTables(RemoteConfigService service)
    {
        Result = new LoadResult(ReadText(service, GameData, "game_data", Result.Payload));
        SpecialEnemies = ReadText(service, SpecialEnemy, "special_enemies", SpecialEnemies);
        Events = ReadText(service, EventData, "event_data", Events);
    }

    private static async Task LoadLocalisationData(RemoteConfigService service)
    {
        using AssetArchive? archive = Open(service, LocalisationData);
        if (archive?.ReadText("BaseLocalisationManifest.asset") is { } text
            && LocalisationBaseManifest.Parse(text) is { SupportedLanguages.Count: > 0 } manifest)
        {
            await new LocalisationBaseOverrideManifest().Initialise(manifest, archive.ReadText);
        }
    }

    /// <summary>What is known stays when there is nothing better, and goes when the backend has withdrawn it.</summary>
    private static string? ReadText(RemoteConfigService service, string resource, string name, string? known)
    {
        if (service.GetResource(resource) is null)
        {
            return null;
        }

        using AssetArchive? archive = Open(service, resource);
        if (archive?.ReadText(name) is not { } text)
        {
            return known;
        }

        Log.Info(GameLog.GAME_LOADER, "[RemoteConfigManager] {0} payload loaded successfully", resource);
        return text;
    }

    private static AssetArchive? Open(RemoteConfigService service, string name)
    {
        RemoteConfigResource? resource = service.GetResource(name);
        AssetArchive? archive = resource?.Payload?.OpenArchive();
        if (archive is not null && resource?.PayloadDescription is { } payload)
        {
            Log.Info(GameLog.GAME_LOADER, "[RemoteConfigManager] Downloaded payload: [Alias:{0}, Version:{1}] ",
                payload.Alias, payload.Version);
        }

        return archive;
    }

    private static void Say(string message) => Log.Info(GameLog.GAME_LOADER, "[GameLoader] {0}", message);

    /// <summary>What the last load has brought.</summary>
    public readonly record struct LoadResult(string? Payload)
    {
        public bool IsRemoteDataLoaded => !string.IsNullOrEmpty(Payload);
    }
}
