namespace BrakmorTolvin.Talvex;

/// <summary>The words for the services at which players can log in.</summary>
public static class AuthType
{
    public const string Anonymous = UserAuthService.Anonymous;
    public const string Guid = UserAuthService.Anonymous;
    public const string Facebook = "facebook";
    public const string AppleGameCentre = "apple_game_centre";
    public const string Netflix = "netflix";
    public const string Google = "google";
}

/// <summary>A login by a token.</summary>
public sealed class GuidFacebookParams
{
    public GuidFacebookParams() { }

    public GuidFacebookParams(string authType, string authToken, string platform) =>
        (AuthType, AuthToken, Platform) = (authType, authToken, platform);

    /// <summary>"guid" or "facebook"; anything else is ignored.</summary>
    public string? AuthType
    {
        get;
        set => field = value is Talvex.AuthType.Guid or Talvex.AuthType.Facebook ? value : field;
    }

    /// <summary>A secret.</summary>
    public string? AuthToken { get; set; }

    public string? Platform { get; set; }

    public override string ToString() => $"[{GetType().FullName}: AuthType={AuthType}, AuthToken=***, Platform={Platform}]";
}

/// <summary>A login by what a console of games says about its player.</summary>
public sealed record AppleGameCentreParams(
    string? PublicKeyUrl = null, string? AppBundleId = null, string? PlayerId = null, ulong Timestamp = 0, string? Salt = null,
    string? Signature = null, string? Platform = null)
{
    public override string ToString() =>
        $"[{GetType().FullName}: PublicKeyUrl={PublicKeyUrl}, AppBundleId={AppBundleId}, PlayerId={PlayerId}, Timestamp={Timestamp}, "
        + $"Salt=***, Signature=***, Platform={Platform}]";
}
