namespace BrakmorTolvin.Rules;

/// <summary>
/// The permission to follow the player across programs, which some systems ask for themselves. A desktop doesn't, so it isn't required.
/// The game itself doesn't use it.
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

    /// <summary>A form that tells, before the system asks, what it is about.</summary>
    private static ConsentManagementPlatform_Google? s_googlePlatform;

    /// <summary>The system asks. Without its yes, every other answer counts as no.</summary>
    public static bool RequiresATT { get; set; }

    /// <summary>
    /// Shows the system's question and ends with the answer. The program sets it together with <see cref="RequiresATT"/>.
    /// </summary>
    public static Func<Task<AuthorisationStatus>>? Prompt { get; set; }

    public static bool IsAuthorised => GetCurrentAuthorisationStatus() == AuthorisationStatus.Authorized;

    public static bool IsAuthorisationDetermined => GetCurrentAuthorisationStatus() != AuthorisationStatus.NotDetermined;

    public static AuthorisationStatus GetCurrentAuthorisationStatus() => (AuthorisationStatus)Preferences.GetInt(StatusKey);

    internal static void SetGooglePlatform(ConsentManagementPlatform_Google? platform) => s_googlePlatform = platform;

    /// <summary>Has the system ask a player who hasn't answered yet. Systems ask once, so the answer is kept.</summary>
    public static async Task<AuthorisationStatus> RequestAuthorisation()
    {
        if (RequiresATT && !IsAuthorisationDetermined && Prompt is { } prompt)
        {
            if (s_googlePlatform is { } form)
            {
                await form.DoConsentFlow();
            }

            OnAuthorizationCallback(await prompt());
        }

        return GetCurrentAuthorisationStatus();
    }

    /// <summary>Also for a program that sees before the start that the player has changed the system's settings.</summary>
    public static void OnAuthorizationCallback(AuthorisationStatus status) => Preferences.SetInt(StatusKey, (int)status);
}
