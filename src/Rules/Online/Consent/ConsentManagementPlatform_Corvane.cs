/*
 * Keeps the player's consent as two sources: the backend's record, and an answer that the backend
 * hasn't taken yet. RequestLatestConsentInformation comes first, since only it can leave offline
 * mode and decide that a question is needed. DoConsentFlow then puts the answer into
 * m_pendingConsentAction, which GetConsentStatus prefers to the record. ReportConsentStatus sends
 * it through WriteConsentStatus, which clears it once the backend has accepted it.
 */
using BrakmorTolvin.Talvex;

namespace BrakmorTolvin.Rules;

/// <summary>
/// Asks the backend which rules hold for the player, and tells it the answer. As long as the backend can't be asked, every answer is no.
/// </summary>
public sealed class ConsentManagementPlatform_Corvane(IConsentFlow consentFlow) : AConsentManagementPlatform
{
    private const string PromptKey = "CONSENT_BUTTON_PROMPT";
    private const double MostSecondsForLogin = 3;

    /// <summary>
    /// A type without an entry matches no record, so GetConsentStatus gives null for it when
    /// online. ConsentType.Any needs none, as it matches every record.
    /// </summary>
    private static readonly Dictionary<ConsentType, ConsentAdsInteraction> s_bindingPairs = new()
    {
        [ConsentType.PersonalisedAds] = ConsentAdsInteraction.SetConsent,
        [ConsentType.DataUsage] = ConsentAdsInteraction.SetConsent,
        [ConsentType.DoNotSell] = ConsentAdsInteraction.SetDoNotSell,
    };

    private bool m_offlineMode = true;
    private bool m_mustAsk;

    /// <summary>The player's answer, until the backend has taken it.</summary>
    private ConsentAction m_pendingConsentAction = ConsentAction.None;

    public override bool IsApprovedCMP => false;

    /// <summary>
    /// The first match wins, so order matters: an id with "ios14" whose options contain
    /// SetDoNotSell gives "do_not_sell", not "att". ConsentManager gives "do_not_sell" precedence
    /// when it chooses a platform.
    /// </summary>
    public override string ActiveConsentType => Current switch
    {
        null => "none",
        { RegulatorySchemeID: { } id } when Has(id, "gdpr") => "gdpr",
        { RegulatorySchemeID: { } id } when Has(id, "AdDoNotSell") => "do_not_sell",
        { ExtraOptions: var options } when options.Contains(ConsentAdsInteraction.SetDoNotSell) => "do_not_sell",
        { RegulatorySchemeID: { } id } when Has(id, "ios14") => "att",
        _ => "unknown",
    };

    /// <summary>
    /// OBTAINED means only that a record exists and no question is open, so it also covers players
    /// who may opt out and were never asked.
    /// </summary>
    public override ConsentGatheringStatus ConsentStatus =>
        m_mustAsk ? ConsentGatheringStatus.REQUIRED
        : Current is null ? ConsentGatheringStatus.NOT_REQUIRED
        : ConsentGatheringStatus.OBTAINED;

    /// <summary>The backend knows whose consent it is asked about.</summary>
    public static bool IsLoggedIn() => CoreObjectManager.GetService<UserService>() is { CurrentUser.TalvexID: > 0 };

    /// <summary>The backend has told which rules hold.</summary>
    public static bool HasAnswer => Service is { HasAnswered: true };

    public bool HasPendingConsent => m_pendingConsentAction != ConsentAction.None;

    private static ConsentService? Service => CoreObjectManager.GetService<ConsentService>();

    private Consent? Current => m_offlineMode ? null : Service?.CurrentConsent;

    /// <summary>
    /// The three fields are reset first, so a request that fails midway leaves the platform offline
    /// and without a result. A pending answer isn't reset and so survives a repeated request.
    /// </summary>
    public override async Task RequestLatestConsentInformation()
    {
        (RequestResult, m_offlineMode, m_mustAsk) = (false, true, false);
        // ConsentManager gives the platforms 4 seconds together, so a login that takes all 3
        // leaves about 1 for the backend. A later answer isn't cancelled and still sets the fields
        // below.
        double end = Time.UnscaledNow + MostSecondsForLogin;
        await Wait.Until(() => IsLoggedIn() || !CanLogIn() || Time.UnscaledNow >= end);
        if (!IsLoggedIn() || Service is not { } service)
        {
            Log.Info(GameLog.CONSENT, "[Corvane] set offline mode - talvex not ready");
            return;
        }

        Consent? consent = await service.CheckConsentStatus();
        // Set before the null check: a backend that answered without a record leaves the platform
        // online, where GetConsentStatus gives null instead of false.
        m_offlineMode = !service.HasAnswered;
        if (consent is null)
        {
            Log.Info(GameLog.CONSENT, "[Corvane] No consent. Stop");
            return;
        }

        // Neither an unsent answer nor a recorded one is asked for again. With UserCanOptOut the
        // player counts as having agreed, and that OptIn waits to be reported; other types need
        // the question.
        if (!HasPendingConsent && consent.UserAction == ConsentAction.None)
        {
            m_mustAsk = consent.UserActionType != UserConsentActionType.UserCanOptOut;
            m_pendingConsentAction = m_mustAsk ? ConsentAction.None : ConsentAction.OptIn;
        }

        RequestResult = true;
    }

    public override async Task DoConsentFlow()
    {
        // Needs a record, so call it only while ConsentStatus is REQUIRED, as ConsentManager does.
        Consent consent = Current!;
        ConsentFlowResult result = await consentFlow.DoConsentFlow(
            new ConsentContext(consent.RegulatorySchemeID ?? "", consent.DefaultMessage, consent.GetKeyedMessage(PromptKey)));
        // Any result but Accepted counts as a refusal.
        m_pendingConsentAction = result == ConsentFlowResult.Accepted ? ConsentAction.OptIn : ConsentAction.Rejected;
        m_mustAsk = false;
        Log.Info(GameLog.CONSENT, "[Corvane] PropagateConsentStatusToOtherSystems - User choice: {0}", m_pendingConsentAction);
    }

    public override void ReportConsentStatus()
    {
        // A system that asks itself has the last word: no yes goes out before its own, and its no takes back an earlier yes.
        if (ATTConsentManager.RequiresATT && !ATTConsentManager.IsAuthorised && GetConsentStatus(ConsentType.Any) == true)
        {
            // The system hasn't asked yet, so nothing is sent and a pending yes waits for a later
            // report.
            if (!ATTConsentManager.IsAuthorisationDetermined)
            {
                return;
            }

            m_pendingConsentAction = ConsentAction.Rejected;
        }

        if (HasPendingConsent)
        {
            WriteConsentStatus().Forget();
        }
    }

    /// <summary>An answer that doesn't arrive is kept for the next report.</summary>
    public async Task WriteConsentStatus()
    {
        // The field can change during the await. If OptIn is being sent when Rejected replaces it,
        // the comparison below fails and Rejected stays pending.
        ConsentAction action = m_pendingConsentAction;
        bool isTaken = await Service!.UpdateConsent(action);
        if (isTaken && action == m_pendingConsentAction)
        {
            m_pendingConsentAction = ConsentAction.None;
        }

        Log.Info(GameLog.CONSENT, "[Corvane] WriteConsentStatus {0} {1}", isTaken ? "success" : "failed", action);
    }

    /// <summary>
    /// True means allowed for each type, DoNotSell included; ConsentManager.GetConsentStatus
    /// inverts that one. Null means that no record covers the type or that the question is still
    /// open.
    /// </summary>
    public override bool? GetConsentStatus(ConsentType type)
    {
        if (m_offlineMode)
        {
            return false;
        }

        if (Current is not { } consent || !DoesConsentModelContainConsentType(type, consent))
        {
            return null;
        }

        return (HasPendingConsent ? m_pendingConsentAction : consent.UserAction) switch
        {
            ConsentAction.OptIn => true,
            ConsentAction.None => consent.UserActionType == UserConsentActionType.UserCanOptOut ? true : null,
            _ => false,
        };
    }

    /// <summary>
    /// A record with UserMustOptIn and a yes gives "OptIn~Authorized"; an unanswered one that must
    /// be asked gives "None".
    /// </summary>
    public override string GetAnalyticsUserStatus() => m_mustAsk || Current is not { } consent ? "None"
        : (consent.UserActionType == UserConsentActionType.UserMustOptIn ? "OptIn~" : "OptOut~")
            + (GetConsentStatus(ConsentType.Any) == true ? "Authorized" : "Rejected");

    public override string DebugOutput() => $"""
        ===Corvane Platform Details===
        Mode: {(m_offlineMode ? "offline" : "online")}
        Consent entity: {(Current is { } consent
            ? $"[{consent.Name}, {consent.Priority}, {consent.RegulatorySchemeID}, {consent.UserActionType}, {consent.Status}, "
                + $"{consent.UserAction}, [{string.Join(',', consent.ExtraOptions)}]]"
            : "null")}
        """;

    private static bool Has(string id, string part) => id.Contains(part, StringComparison.OrdinalIgnoreCase);

    private static bool CanLogIn() => CoreObjectManager.ServiceManager is TalvexManager { IsReady: true };

    /// <summary>
    /// PersonalisedAds and DataUsage share SetConsent, so one record covers both. Under "att" only
    /// ExtraOptions count, not the record's main interaction.
    /// </summary>
    private bool DoesConsentModelContainConsentType(ConsentType type, Consent consent) => type == ConsentType.Any
        || (s_bindingPairs.TryGetValue(type, out ConsentAdsInteraction interaction)
            && (consent.ExtraOptions.Contains(interaction)
                || (consent.AdsInteraction == interaction && ActiveConsentType != "att")));
}
