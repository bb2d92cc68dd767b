/*
 * Builds the headers and bodies of the requests that go to the game server. CreateRequestBody
 * first puts the session into the message when the request demands one, then either returns plain
 * JSON or adds version and nonce, serialises the message, hashes it and wraps it. GetHasher
 * supplies the keyed hash function.
 */
using System.Security.Cryptography;
using System.Text;
using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.Talvex;

/// <summary>Wraps requests into the envelope that the backend expects: the message, the game's key, and a hash of the message.</summary>
public sealed class TalvexRequestManager(
    string gameServerURL, string appKey, byte[] appSecret, byte[] controlBytes, IRequestErrorHandler<Error> errorHandler)
    : ARequestManager<Error>(gameServerURL, appSecret, errorHandler, new TalvexResponseHandlerRegistry())
{
    public const string SESSION_HEADER = "session_id";
    public const string LANGUAGE_ACCEPT_HEADER = "Accept-Language";

    // Set before the base constructor runs, which asks for it.
    private readonly byte[] m_controlBytes = controlBytes;
    private UserService? m_userService;

    /// <summary>Empty as long as the game has no language.</summary>
    public static string LanguageAcceptHeader =>
        LocalisationManager.Exists && LocalisationManager.Instance.CurrentLanguage.Length > 0
            ? LocalisationManager.Instance.CurrentLanguageDetails.AcceptHeader : "";

    protected override byte[] ControlBytes => m_controlBytes;

    protected override OrderedDictionary<string, string> ConstructRequestHeaders(Request request)
    {
        OrderedDictionary<string, string> headers = base.ConstructRequestHeaders(request);
        if (LanguageAcceptHeader is { Length: > 0 } languages)
        {
            headers[LANGUAGE_ACCEPT_HEADER] = languages;
        }

        return headers;
    }

    protected override (byte[] Body, byte[] Signed) CreateRequestBody(Request request, string nonce)
    {
        // The session id written into this map is what TalvexRequestErrorHandler later finds in
        // RequestData and compares with the current user's.
        ValueMap message = request.RequestData;
        if (request.Flags.HasFlag(Request.Options.RequireAuth))
        {
            m_userService ??= CoreObjectManager.GetService<UserService>();
            message[SESSION_HEADER] = m_userService is { IsCurrentUserAuthenticated: true } users
                ? users.CurrentUser!.SessionID
                : throw new OperationCanceledException("Authorisation required for request but user is not authenticated.");
        }

        if (request.Flags.HasFlag((Request.Options)TalvexRequestOptions.NoVerification))
        {
            return (ToJson(message), []);
        }

        message["app_version"] = Parameters.AppVersion is var version && version != Parameters.UnknownParamString ? version : "1.0";
        message["nonce"] = nonce;
        // Version and nonce must be in the message by now, because the hash covers just these
        // bytes. The envelope serialises the same message again, so a change to it after this line
        // would make message and hash disagree.
        byte[] signed = ToJson(message);
        var envelope = new ValueMap { ["msg"] = message, ["key"] = appKey, ["hash"] = CreateRequestHash(signed) };
        return (ToJson(envelope), signed);
    }

    /// <summary>
    /// The key is the lowercase hex text of the mixed bytes, not the bytes themselves: 0x0A 0xFF
    /// would become the four characters "0aff".
    /// </summary>
    protected override HMAC GetHasher(byte[] secret, byte[] constant) =>
        new HMACSHA1(Encoding.ASCII.GetBytes(Convert.ToHexStringLower(Mix(secret, constant))));
}
