using BrakmorTolvin.Telemetry;

namespace BrakmorTolvin.Game;

/// <summary>
/// Puts the services in place that elsewhere belong to others: adverts and analytics. Here both stay on this machine, and both outlive the
/// scene.
/// </summary>
internal static class OutsideServices
{
    public static void Compose()
    {
        if (!Advertising.Exists)
        {
            new SceneObject(nameof(Advertising)).Add<Advertising>(static adverts => adverts.Providers = [new IronSourceProvider()]);
        }

        if (!Analytics.Exists)
        {
            new SceneObject(nameof(Analytics)).Add<Analytics>(static analytics =>
                analytics.Providers =
                    [new AppsFlyerAnalyticsProvider { EventHandler = new QVAppsFlyerProcessor() }, new AmazonAnalyticsProvider()]);
        }
    }
}
