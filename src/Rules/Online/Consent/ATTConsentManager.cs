namespace BrakmorTolvin.Rules;

/// <summary>
/// The permission to follow the player across programs, which some systems ask for themselves. A desktop doesn't, so it isn't required.
/// </summary>
public static class ATTConsentManager
{
    private const string StatusKey = "att.status";

    public enum AuthorisationStatus
    {
        NotDetermined = 0,
        Restricted = 1,
        Denied = 2,
        Authorized = 3,
    }

    /// <summary>The system asks. Without its yes, every other answer counts as no.</summary>
    public static bool RequiresATT { get; set; }

    public static bool IsAuthorised => GetCurrentAuthorisationStatus() == AuthorisationStatus.Authorized;

    public static bool IsAuthorisationDetermined => GetCurrentAuthorisationStatus() != AuthorisationStatus.NotDetermined;

    public static AuthorisationStatus GetCurrentAuthorisationStatus() => (AuthorisationStatus)Preferences.GetInt(StatusKey);
}
