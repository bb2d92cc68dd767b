/*
 * Defines the vocabulary of consent and translates between the backend's words and the enums. Each
 * TryParse method reports an unknown or null word by returning false, and the caller decides
 * whether that is an error. Only actions are also translated back, since they are what the game
 * sends. Words must match exactly, including case.
 */
namespace BrakmorTolvin.Talvex;

/// <summary>Whether the player has answered.</summary>
public enum ConsentStatus
{
    NoneProvided = 0,
    Pending = 1,
    Provided = 2,
}

/// <summary>What the player has answered.</summary>
public enum ConsentAction
{
    /// <summary>
    /// The zero value, so an action that is never set reads as a refusal. Use None for "no answer
    /// yet".
    /// </summary>
    Rejected = 0,
    OptIn = 1,
    OptOut = 2,
    None = 3,
}

/// <summary>What the law where the player lives lets them do.</summary>
public enum UserConsentActionType
{
    UserMustOptIn = 0,
    UserCanOptOut = 1,
}

/// <summary>What the answer means for adverts.</summary>
public enum ConsentAdsInteraction
{
    None = 0,
    SetConsent = 1,
    SetDoNotSell = 2,
}

/// <summary>The names of known rules.</summary>
public static class ConsentRegulatorySchemeID
{
    public const string GDPR = "GDPR";
    public const string CCPA = "CCPA";
    public const string iOS14 = "iOS14";
}

public static class ConsentPlatform
{
    public const string IOS_OLD = "iosold";
}

/// <summary>Knows the backend's words.</summary>
public static class ConsentHelpers
{
    /// <summary>
    /// Read in both directions, so each action needs one word of its own: OptIn becomes "opt_in"
    /// and is read back as OptIn.
    /// </summary>
    private static readonly Dictionary<string, ConsentAction> s_actions = new()
    {
        ["rejected"] = ConsentAction.Rejected,
        ["opt_in"] = ConsentAction.OptIn,
        ["opt_out"] = ConsentAction.OptOut,
        ["none"] = ConsentAction.None,
    };

    public static string ToTalvexString(ConsentAction action)
    {
        foreach ((string word, ConsentAction known) in s_actions)
        {
            if (known == action)
            {
                return word;
            }
        }

        // Reached by a value that isn't in the table, such as a new member added to the enum
        // alone.
        throw new FormatException($"[TALVEX CONSENT SERVICE] Action to string {action} not supported. Update service code.");
    }

    public static bool TryParseConsentAction(string? word, out ConsentAction action)
    {
        if (word is not null && s_actions.TryGetValue(word, out action))
        {
            return true;
        }

        // Written out because the default value would be Rejected.
        action = ConsentAction.None;
        return false;
    }

    /// <summary>
    /// On failure the status is NoneProvided, the same as for "needed", so the returned bool has to
    /// be checked.
    /// </summary>
    public static bool TryParseConsentStatus(string? word, out ConsentStatus status) => Find(out status, word switch
    {
        "needed" => ConsentStatus.NoneProvided,
        "pending" => ConsentStatus.Pending,
        "completed" => ConsentStatus.Provided,
        _ => null,
    });

    /// <summary>
    /// The words are those of two actions, but here they name what the player may do, not what they
    /// did.
    /// </summary>
    public static bool TryParseUserConsentRequirement(string? word, out UserConsentActionType type) => Find(out type, word switch
    {
        "opt_in" => UserConsentActionType.UserMustOptIn,
        "opt_out" => UserConsentActionType.UserCanOptOut,
        _ => null,
    });

    public static bool TryParseConsentAdsInteraction(string? word, out ConsentAdsInteraction interaction) =>
        Find(out interaction, word switch
        {
            "none" => ConsentAdsInteraction.None,
            "set_consent" => ConsentAdsInteraction.SetConsent,
            "set_do_not_sell" => ConsentAdsInteraction.SetDoNotSell,
            _ => null,
        });

    /// <summary>
    /// Null stands for an unknown word. It becomes the enum's zero value together with false.
    /// </summary>
    private static bool Find<T>(out T value, T? found) where T : struct
    {
        value = found ?? default;
        return found is not null;
    }
}
