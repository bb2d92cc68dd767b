using BrakmorTolvin.Notifications;
using BrakmorTolvin.Store;
using BrakmorTolvin.Talvex;

namespace BrakmorTolvin.Game;

/// <summary>Adds the backend to the start of a game that has one. Any other game isn't changed by a line of it.</summary>
internal static class BackendStart
{
    public static void Compose(GameLoader loader)
    {
        if (!VXOTalvexManager.HasBackend)
        {
            return;
        }

        CoreObjectManager.PushMessages = PushNotifications.Instance;
        var home = new SceneObject("Talvex");
        VXOForcedUpgradeHandler upgrade = home.Add<VXOForcedUpgradeHandler>();
        TalvexManager manager = home.Add<TalvexManager>();
        home.Add<AuthServiceManager>(services => services.AuthServiceHandlers = [home.Add<GUIDAuthHandler>()]);
        home.Add<CrashlyticsInit>();
        VXOTalvexManager backend = home.Add<VXOTalvexManager>(manager => manager.ForceUpgrade = upgrade);

        loader.During(GameLoaderState.TalvexStep, async () =>
        {
            backend.Connect();
            await backend.WaitForTalvexConnection();
            backend.LoginToTalvex();
        });
        loader.During(GameLoaderState.LoadRemoteDataStep, async () =>
        {
            await backend.RemoteConfigManager.LoadRemoteConfigsAndPayloads();
            loader.RemoteGameData = backend.RemoteConfigManager.Result.Payload;
        });
        loader.During(GameLoaderState.LoadProductCatalogueStep, () =>
        {
            // Not earlier: two requests for the configuration at once disturb each other, and the store would try again a minute later.
            var store = new TalvexStoreServer(manager);
            home.Add<ProductCatalogueConfig>(catalogue => catalogue.Server = store);

            // The inbox's handler fetches the messages for all.
            home.Add<StoreMessaging>(messaging =>
                (messaging.Server, messaging.RefreshMessagesOnLogin, messaging.RefreshMessagesOnResume) = (store, false, false));
            return Task.CompletedTask;
        });
        loader.During(GameLoaderState.TolvinGameControllerStep, () =>
        {
            SpecialEnemyMessageHandler.Instance.ProcessAssetBundle(backend.RemoteConfigManager.SpecialEnemies);
            EventModeManager.Instance.ApplyRemoteData(backend.RemoteConfigManager.Events);
            return Task.CompletedTask;
        });
    }
}
