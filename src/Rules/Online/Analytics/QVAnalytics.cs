using BrakmorTolvin.Telemetry;

namespace BrakmorTolvin.Rules;

/// <summary>
/// Begins to count once the player has answered about consent. Nobody's session waits for attribution, which only starts when the
/// player doesn't mind.
/// </summary>
public sealed class QVAnalytics : SimpleSingleton<QVAnalytics>
{
    private bool m_hasConsent;

    /// <summary>The first answer starts everything; later ones change nothing in this run.</summary>
    public void SetConsent(ConsentManager consent)
    {
        if (!m_hasConsent)
        {
            m_hasConsent = true;
            Start(consent).Forget();
        }
    }

    /// <summary>Tells attribution alone. The game itself doesn't use it.</summary>
    public static void SendEventDirectToUA(AnalyticEvent analyticEvent) =>
        Analytics.Instance.Providers.OfType<AppsFlyerAnalyticsProvider>().FirstOrDefault()?.Send(analyticEvent);

    private static async Task Start(ConsentManager consent)
    {
        Analytics.Instance.BootFlowComplete();
        if (consent.GetConsentStatus(ConsentType.DataUsage) != false)
        {
            await new AppsFlyerInit().Init(new AppsFlyerInit.InitSettings
            {
                isApprovedCMP = consent.ActivePlatform?.IsApprovedCMP == true,
                isGDPR = consent.ActivePlatform?.ActiveConsentType == "gdpr",
                dataUsage = consent.GetConsentStatus(ConsentType.DataUsage),
                personalisedAds = consent.GetConsentStatus(ConsentType.PersonalisedAds),
            });
        }

        UserInfoEvent();
    }

    /// <summary>Tells what the game runs on and which advert has brought the player, and nothing of who that is.</summary>
    private static void UserInfoEvent()
    {
        AppsFlyerManager origin = AppsFlyerManager.Instance;
        AnalyticsHelper.UserInfoEvent()
            .AddString("OSVersion", Parameters.OsVersion)
            .AddString("PrivacyStatus", ConsentManager.AnalyticsUserStatus)
            .AddString(ParameterIDs.OverallIDs.MEDIA_SOURCE, origin.MediaSource)
            .AddString(ParameterIDs.OverallIDs.AD_NETWORK_PUBLISHER_ID, origin.SiteID)
            .AddString(ParameterIDs.OverallIDs.AD_CAMPAIGN, origin.Campaign)
            .AddString("AdSetID", origin.AdsetID)
            .AddString("AdSetName", origin.AdsetName)
            .Send();
    }
}
