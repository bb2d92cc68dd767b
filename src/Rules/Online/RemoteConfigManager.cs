using BrakmorTolvin.Localisation;
using BrakmorTolvin.Talvex;

namespace BrakmorTolvin.Rules;

/// <summary>Fetches the game's data from the backend, or what an earlier start has fetched, and keeps it for those who need it.</summary>
public sealed class RemoteConfigManager
{
    public const int RemoteConfigAppVersion = 8;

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

    public async Task LoadRemoteConfigsAndPayloads()
    {
        if (Service is not { } service)
        {
            return;
        }

        if (VXOTalvexManager.Instance.AllSystemsOnline)
        {
            await RequestConfigs(service);
        }

        string[] names = [GameData, SpecialEnemy, EventData];
        if (!Result.IsRemoteDataLoaded
            && names.Any(name => service.GetResource(name) is not null)
            && await service.DownloadConfigPayloads())
        {
            LoadTables(service);
        }
    }

    private async Task RequestConfigs(RemoteConfigService service)
    {
        service.AppVersionForConfigs = RemoteConfigAppVersion;
        Say("Start RequestLatestConfig forceGetAll false");
        OnRequestConfigComplete(service, await service.RequestLatestConfig(false));
        if (Result.IsRemoteDataLoaded)
        {
            return;
        }

        await Wait.NextFrame();
        Say("Start RequestLatestConfig forceGetAll true");
        OnRequestConfigComplete(service, await service.RequestLatestConfig(true));
        if (!Result.IsRemoteDataLoaded)
        {
            Say("RequestLatestConfig failed, try loading refresh data");
        }
    }

    private void OnRequestConfigComplete(RemoteConfigService service, bool wasSuccessful)
    {
        if (!wasSuccessful)
        {
            return;
        }

        Say("RequestLatestConfig success, loading data");
        LoadTables(service);
        LoadLocalisationData(service).Forget();
    }

    private void LoadTables(RemoteConfigService service)
    {
        Result = new LoadResult(ReadText(service, GameData, "game_data") ?? Result.Payload);
        SpecialEnemies = ReadText(service, SpecialEnemy, "special_enemies") ?? SpecialEnemies;
        Events = ReadText(service, EventData, "event_data") ?? Events;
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

    private static string? ReadText(RemoteConfigService service, string resource, string name)
    {
        using AssetArchive? archive = Open(service, resource);
        string? text = archive?.ReadText(name);
        if (text is not null)
        {
            Log.Info(GameLog.GAME_LOADER, "[RemoteConfigManager] {0} payload loaded successfully", resource);
        }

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
