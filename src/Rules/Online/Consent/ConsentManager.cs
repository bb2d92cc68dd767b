using BrakmorTolvin.Talvex;

namespace BrakmorTolvin.Rules;

/// <summary>
/// Finds out whether the player has to be asked for consent, and hands the answer to all who need it. One no is a no to everything, and so
/// is an answer that can't be had.
/// </summary>
public sealed class ConsentManager : SimpleSingleton<ConsentManager>
{
    private const string NoAdvertisingId = "null";
    private const double MostSecondsForAnswer = 4;
    private const double LeastSecondsBetweenQuestions = 60;
    private const double MostSecondsBetweenQuestions = 60 * 60;

    private IReadOnlyList<AConsentManagementPlatform> m_platforms = [];

    /// <summary>The platform whose answers count.</summary>
    public AConsentManagementPlatform? ActivePlatform { get; private set; }

    /// <summary>Everybody has been told.</summary>
    public bool IsInitialised { get; private set; }

    public ConsentGatheringStatus ConsentGatheringStatus => ActivePlatform?.ConsentStatus ?? ConsentGatheringStatus.UNKNOWN;

    public bool CanShowPersonalisedAds => !IsRefused;

    /// <summary>There is a way to change an earlier answer. A game without a backend has never asked.</summary>
    public bool CanManageConsent => VXOTalvexManager.HasBackend && ActivePlatform is { CanManageConsent: true };

    /// <summary>The device's number for advertisers, as far as the player allows, else the text "null". It has no place in a log.</summary>
    public static string AdvertisingIDProcessed =>
        Exists && Instance is { IsInitialised: true, IsRefused: false } && Parameters.IsAdvertisingTrackingEnabled
            && Parameters.AdvertisingID is { Length: > 0 } id ? id : NoAdvertisingId;

    public static string AnalyticsUserStatus =>
        !Exists || !Instance.IsInitialised ? "None"
        : ATTConsentManager.RequiresATT ? $"ATT~{ATTConsentManager.GetCurrentAuthorisationStatus()}"
        : Instance.ActivePlatform!.GetAnalyticsUserStatus();

    private bool IsRefused =>
        ConsentGatheringStatus is ConsentGatheringStatus.UNKNOWN or ConsentGatheringStatus.REQUIRED
        || (ATTConsentManager.RequiresATT && !ATTConsentManager.IsAuthorised)
        || ActivePlatform!.GetConsentStatus(ConsentType.Any) == false
        || ActivePlatform.GetConsentStatus(ConsentType.PersonalisedAds) == false
        || ActivePlatform.GetConsentStatus(ConsentType.DoNotSell) == false;

    /// <summary>Asks the platforms. The first that has something to say counts, else the last.</summary>
    public async Task<AConsentManagementPlatform> Initialise(IReadOnlyList<AConsentManagementPlatform> consentPlatforms)
    {
        m_platforms = consentPlatforms;
        ActivePlatform ??= m_platforms[^1];
        if (VXOTalvexManager.HasBackend)
        {
            await RequestLatestConsentStatus();
        }

        ActivePlatform = Choose();
        Log.Info(GameLog.CONSENT, "active platform set  [m_activePlatform:{0}]", ActivePlatform.GetType().Name);
        return ActivePlatform;
    }

    /// <summary>Lets the player answer, if they have to, and tells everybody.</summary>
    public async Task ShowConsentForm()
    {
        try
        {
            if (ConsentGatheringStatus == ConsentGatheringStatus.REQUIRED)
            {
                await ActivePlatform!.DoConsentFlow();
            }

            await ATTConsentManager.RequestAuthorisation();
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            Log.Error(GameLog.CONSENT, "The player can't be asked for consent, which counts as no: {0}", exception.Message);
        }

        PropagateConsentStatus();
    }

    /// <summary>
    /// A player whose login or answer comes after the start has their earlier choice back with it. A question waits for the next start:
    /// nobody is asked in the middle of a game.
    /// </summary>
    public async Task TakeUpLater()
    {
        for (double pause = LeastSecondsBetweenQuestions; !ConsentManagementPlatform_Corvane.HasAnswer;
            pause = Math.Min(pause * 2, MostSecondsBetweenQuestions))
        {
            await Wait.Until(ConsentManagementPlatform_Corvane.IsLoggedIn);
            await RequestLatestConsentStatus();
            if (!ConsentManagementPlatform_Corvane.HasAnswer)
            {
                // An answer that takes its time counts as well.
                await Wait.RealSeconds(pause);
            }
        }

        ActivePlatform = Choose();
        if (ConsentGatheringStatus != ConsentGatheringStatus.REQUIRED)
        {
            PropagateConsentStatus();
        }
    }

    /// <summary>Lets the player change an earlier answer, and tells everybody what has come of it.</summary>
    public void OpenManageConsentLink() => ActivePlatform?.OpenManageConsentLink(PropagateConsentStatus);

    /// <summary>The player's answer; none where nobody had to ask.</summary>
    public bool? GetConsentStatus(ConsentType type)
    {
        bool? isAllowed = IsRefused ? false : ActivePlatform!.GetConsentStatus(type);
        return type == ConsentType.DoNotSell ? !isAllowed : isAllowed;
    }

    private static async Task Ask(AConsentManagementPlatform platform)
    {
        try
        {
            await platform.RequestLatestConsentInformation();
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            Log.Error(GameLog.CONSENT, "{0} can't tell about consent: {1}", platform.GetType().Name, exception.Message);
        }
    }

    private Task RequestLatestConsentStatus() => NetworkState.CurrentState == NetworkState.Status.Online
        ? Task.WhenAny(Task.WhenAll(m_platforms.Select(Ask)), Wait.RealSeconds(MostSecondsForAnswer))
        : Task.CompletedTask;

    private AConsentManagementPlatform Choose()
    {
        AConsentManagementPlatform? chosen = null;
        foreach (AConsentManagementPlatform platform in m_platforms)
        {
            if (platform is { RequestResult: true, ConsentStatus: ConsentGatheringStatus.REQUIRED or ConsentGatheringStatus.OBTAINED }
                && (chosen is null
                    || (platform.ActiveConsentType == "do_not_sell" && chosen.ConsentStatus != ConsentGatheringStatus.REQUIRED)))
            {
                chosen = platform;
            }
        }

        return chosen ?? m_platforms[^1];
    }

    private void PropagateConsentStatus()
    {
        if (ConsentGatheringStatus == ConsentGatheringStatus.OBTAINED)
        {
            ActivePlatform!.ReportConsentStatus();
        }

        if (GetConsentStatus(ConsentType.PersonalisedAds) is { } personalisedAds)
        {
            Advertising.SetConsentedToPersonalisedAds(personalisedAds);
        }

        if (GetConsentStatus(ConsentType.DoNotSell) is { } doNotSell)
        {
            Advertising.SetDoNotSell(doNotSell);
            FacebookConsentManager.SetFacebookLimitDataUsageFlag(doNotSell);
        }

        IsInitialised = true;
        Log.Info(GameLog.CONSENT, "{0}", Describe());
    }

    /// <summary>Who plays on which machine isn't told.</summary>
    private string Describe() => $"""

        ===Corvane Consent Report===
        Active Platform: {ActivePlatform?.GetType().Name} ({ActivePlatform?.ActiveConsentType})
        NetworkState: {NetworkState.CurrentState}
        ===Privacy States===
        Has User Consent: {NullableToString(GetConsentStatus(ConsentType.PersonalisedAds))}
        Do Not Sell: {NullableToString(GetConsentStatus(ConsentType.DoNotSell))}
        Meta LDU (LimitDataUsage): {NullableToString(FacebookConsentManager.SetLDU)}
        ATT: {(ATTConsentManager.RequiresATT ? ATTConsentManager.GetCurrentAuthorisationStatus() : "n/a")}
        ANX PrivacyStatus: {AnalyticsUserStatus}

        {ActivePlatform?.DebugOutput()}
        """;

    private static string NullableToString(bool? value) => value?.ToString() ?? "no value set";
}
