namespace BrakmorTolvin.Talvex;

/// <summary>Asks the backend which consent the player has to give, and tells it what they answered.</summary>
public sealed class ConsentService : OnlineService
{
    public const string ConsentPlatformIdentifier = "android";

    public Consent? CurrentConsent { get; private set; }

    /// <summary>The backend has answered the last question. Otherwise no consent doesn't mean that none is needed.</summary>
    public bool HasAnswered { get; private set; }

    /// <summary>That system asks by itself from this version on.</summary>
    public Version MinimumIOSVersionForATT { get; } = new(14, 5);

    public override string ServiceURLName => "consent";

    public override string ServiceVersionString => "v1";

    public override void Start(ARequestManager<Error> requestManager, IOnlineServiceManager serviceManager)
    {
        base.Start(requestManager, serviceManager);
        CurrentConsent = null;
    }

    /// <summary>None when the backend can't be asked or there is nothing to consent to.</summary>
    /// <exception cref="FormatException">The backend speaks of things that this version doesn't know.</exception>
    public async Task<Consent?> CheckConsentStatus(string? consentPlatform = null)
    {
        HasAnswered = false;
        IResponse<Error>? response = await m_requestManager.PostAsync(Call("check", consentPlatform));
        if (response.GetData() is not { } data)
        {
            return null;
        }

        CurrentConsent = Consent.Create(data);
        HasAnswered = true;
        return CurrentConsent;
    }

    /// <summary>False when the backend hasn't taken the answer.</summary>
    public async Task<bool> UpdateConsent(ConsentAction action, string? consentPlatform = null)
    {
        if (action == ConsentAction.None)
        {
            Log.Error(LogID.TALVEX,
                "Consent updates must have a valid consent action. You can't say the user hasn't provided an action.");
            return false;
        }

        CurrentConsent?.UserAction = action;
        Request request = Call("update", consentPlatform).SetArgument("action", ConsentHelpers.ToTalvexString(action));
        return await m_requestManager.PostAsync(request) is { IsSuccessful: true };
    }

    private Request Call(string call, string? consentPlatform) => CallForPlayer(call)
        .SetArgument("platform", string.IsNullOrEmpty(consentPlatform) ? ConsentPlatformIdentifier : consentPlatform);
}
