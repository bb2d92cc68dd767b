/*
 * Turns the backend's answer about consent into an object that game code can read. Create is the
 * only way in: it makes an empty object and has Load fill it, which hands the texts to
 * LoadMessages and the rules to LoadScheme. Optional words that are missing or unknown fall back
 * to defaults, while an unknown status stops everything with a FormatException. After loading,
 * only UserAction changes, when ConsentService records the player's answer.
 */
namespace BrakmorTolvin.Talvex;

/// <summary>Which rules for private data hold for the player, what they have answered, and the words to ask them with.</summary>
public sealed class Consent
{
    public const string DEFAULT_MESSAGE_KEY = "CONSENT_MESSAGE_DEFAULT";
    public const string INCENTIVISED_MESSAGE_KEY = "CONSENT_MESSAGE_INCENTIVISED";
    public const string MESSAGE_TYPE_KEY = "message_type";
    public const string MESSAGE_VALUE_KEY = "message";

    /// <summary>
    /// Keys are compared without regard to case, so "consent_message_default" finds the same text
    /// as the constant.
    /// </summary>
    private readonly Dictionary<string, string> m_keyedLocalisedStrings = new(StringComparer.OrdinalIgnoreCase);

    public ConsentStatus Status { get; private set; }

    /// <summary>
    /// Set explicitly, because the enum's zero value is Rejected and would pass for an answer.
    /// </summary>
    public ConsentAction UserAction { get; internal set; } = ConsentAction.None;

    public UserConsentActionType UserActionType { get; private set; }

    public ConsentAdsInteraction AdsInteraction { get; private set; }

    public string? Name { get; private set; }

    public int Priority { get; private set; }

    public string? RegulatorySchemeID { get; private set; }

    public bool IsIncentivised { get; private set; }

    public List<ConsentAdsInteraction> ExtraOptions { get; } = [];

    public string DefaultMessage => GetKeyedMessage(DEFAULT_MESSAGE_KEY);

    public string IncentivisedMessage => GetKeyedMessage(INCENTIVISED_MESSAGE_KEY);

    /// <summary>
    /// An unknown key gives an empty text, never null.
    /// </summary>
    public string GetKeyedMessage(string key) => m_keyedLocalisedStrings.GetValueOrDefault(key, "");

    /// <summary>None when there is nothing to consent to, or when something is missing.</summary>
    /// <exception cref="FormatException">The backend speaks of things that this version doesn't know.</exception>
    public static Consent? Create(ValueMap data)
    {
        // Only an entry that is present and null means that there is nothing to consent to. A
        // missing entry isn't caught here and goes on to Load.
        if (data.TryGetValue("consent", out object? given) && given is null)
        {
            return null;
        }

        var consent = new Consent();
        try
        {
            consent.Load(data);
            return consent;
        }
        catch (Exception exception) when (exception is KeyNotFoundException or InvalidCastException or OverflowException)
        {
            // The half-filled object is dropped. FormatException isn't in the filter and reaches
            // the caller, who must be ready for it.
            Log.Error(LogID.TALVEX, "{0}", exception.Message);
            return null;
        }
    }

    public override string ToString() =>
        $"Consent entity: [Name]: {Name}, [Priority]: {Priority}, [Scheme ID]: {RegulatorySchemeID}, [User Action Type]: {UserActionType}, "
        + $"[Status]: {Status}, [User Action]: {UserAction}, [Is Incentivised]: {IsIncentivised}, [Default String]: {DefaultMessage}, "
        + $"[Extra options]: {string.Join(',', ExtraOptions)}";

    private void Load(ValueMap data)
    {
        LoadMessages(data.ToList("messages"));
        ValueMap details = data.ToObject("consent");
        Name = details.ToText("name");
        Priority = details.ToInt("priority");
        // The status stands beside "consent", not inside it. A value that isn't text counts as
        // unrecognised too.
        Status = ConsentHelpers.TryParseConsentStatus(data["status"] as string, out ConsentStatus status) ? status
            : throw new FormatException(
                "[TALVEX CONSENT SERVICE] Response from the server has an unrecognised status - client/server API mismatch");
        // The answer is optional: when it is missing or unknown, UserAction stays None.
        if (ConsentHelpers.TryParseConsentAction(data.GetValueOrDefault("action") as string, out ConsentAction action))
        {
            UserAction = action;
        }

        // Without a scheme its properties keep their defaults: UserMustOptIn, no interaction with
        // adverts and no extra options.
        if (details.ToObject("consent_scheme")["opt"] is ValueMap scheme)
        {
            LoadScheme(scheme);
        }
    }

    private void LoadMessages(List<object?> messages)
    {
        foreach (object? entry in messages)
        {
            // An entry that is no map, null included, fails the whole load, whereas a map without
            // a type or text is merely skipped below.
            ValueMap message = entry as ValueMap ?? throw new FormatException(
                "[TALVEX CONSENT SERVICE] Response from server has malformed messages payload - message entries aren't dictionaries.");
            if (message.GetValueOrDefault(MESSAGE_TYPE_KEY) is string type && message.GetValueOrDefault(MESSAGE_VALUE_KEY) is string text)
            {
                // When a type comes twice, the later text replaces the earlier one.
                m_keyedLocalisedStrings[type] = text;
            }
        }
    }

    private void LoadScheme(ValueMap scheme)
    {
        // Spelled as the backend spells it.
        IsIncentivised = scheme.GetValueOrDefault("incenvitised") is true;
        RegulatorySchemeID = scheme.GetValueOrDefault("scheme_id") as string;
        string? adsWord = scheme.GetValueOrDefault("ads_interaction") as string;
        AdsInteraction = ConsentHelpers.TryParseConsentAdsInteraction(adsWord, out ConsentAdsInteraction ads) ? ads : default;
        string? typeWord = scheme.GetValueOrDefault("user_action_type") as string;
        // An unknown or missing word becomes UserMustOptIn, the enum's zero value.
        UserActionType = ConsentHelpers.TryParseUserConsentRequirement(typeWord, out UserConsentActionType type) ? type : default;
        // A missing list counts as empty. Unknown words and "none" are left out, so "none",
        // "set_consent" and "other" give just SetConsent.
        foreach (object? option in scheme.GetValueOrDefault("extra_options") as List<object?> ?? [])
        {
            if (ConsentHelpers.TryParseConsentAdsInteraction(option as string, out ConsentAdsInteraction extra)
                && extra != ConsentAdsInteraction.None)
            {
                ExtraOptions.Add(extra);
            }
        }
    }
}
