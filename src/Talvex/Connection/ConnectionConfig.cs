namespace BrakmorTolvin.Talvex;

/// <summary>
/// Where the backend is and how it knows the game. The values belong to a deployment; without them the game plays on its own.
/// They stand in "assets/ConfigManagerData.json":
/// <code>
/// { "AllConfigs": [{ "$type": "ConnectionConfig", "ServerURL": "https://...", "AppKey": "...",
///     "AppSecretBytes": { "Bytes": "(base 64)" }, "ControlBytes": { "Bytes": "(base 64)" } }] }
/// </code>
/// A "LinkSettings" belongs beside it: it says where players get a newer game when the backend asks for one.
/// </summary>
public sealed class ConnectionConfig : DataAsset
{
    public string AppKey = "";
    public SpecialByteArray AppSecretBytes;

    /// <summary>16 bytes that backend and game mix into the secret.</summary>
    public SpecialByteArray ControlBytes;

    public string ServerURL = "";

    static ConnectionConfig() => DataAssetReader.Register<ConnectionConfig>();

    /// <summary>The settings of this build; none when it has no backend.</summary>
    public static ConnectionConfig? Current =>
        ConfigManager.Instance.GetConfig<ConnectionConfig>() is { ServerURL.Length: > 0 } config ? config : null;

    /// <summary>Says what hinders a connection, and nothing when all is there.</summary>
    public string? FindFault() =>
        !IsAddress(ServerURL) ? "its address is no http or https address"
        : AppKey.Length == 0 ? "its key is missing"
        : AppSecretBytes.Bytes is not { Length: > 0 } ? "its secret is missing"
        : ControlBytes.Bytes is not { Length: 16 } ? "its control bytes are missing or not 16"
        : null;

    /// <param name="fullName">"production" instead of "prod".</param>
    public string GetEnvironmentName(bool fullName)
    {
        string host = new Uri(ServerURL).Host.ToLowerInvariant();
        return host.Contains("test") ? "test"
            : host.Contains("staging") ? "staging"
            : host.Contains("prod") ? fullName ? "production" : "prod"
            : "unknown";
    }

    /// <summary>Whether the backend may send the game to another address: never from a protected connection to an open one.</summary>
    public bool AllowsRedirectTo(string address) => IsAddress(address) && IsAsSafe(new Uri(address));

    /// <summary>Whether something may be had from there: over an open connection only if the backend's is one too.</summary>
    public bool IsAsSafe(Uri address) =>
        address.Scheme == Uri.UriSchemeHttps || (address.Scheme == Uri.UriSchemeHttp && new Uri(ServerURL).Scheme == Uri.UriSchemeHttp);

    /// <summary>Paths are appended to it, so it ends before any query.</summary>
    private static bool IsAddress(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out Uri? url)
        && (url.Scheme == Uri.UriSchemeHttps || url.Scheme == Uri.UriSchemeHttp)
        && url.UserInfo.Length + url.Query.Length + url.Fragment.Length == 0;
}

/// <summary>Bytes of a setting, written as base 64 in its file.</summary>
public struct SpecialByteArray
{
    public byte[]? Bytes;
}
