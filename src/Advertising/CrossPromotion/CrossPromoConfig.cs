using System.Globalization;

namespace BrakmorTolvin.Adverts;

/// <summary>Where the studio's other games are presented. Without it nothing is asked for and nothing shown.</summary>
public sealed class CrossPromoConfig : DataAsset
{
    /// <summary>A scheme and a host without a "/" at its end. Only https is accepted.</summary>
    public string ServerAddress = "";

    /// <summary>The hosts whose pages may be shown, beside the server's own.</summary>
    public List<string> PageHosts = [];

    public bool BackButtonCloses = true;

    private string m_currentLanguage = "";

    static CrossPromoConfig() => DataAssetReader.Register<CrossPromoConfig>();

    public void SetLanguage(string language) => m_currentLanguage = language.ToLowerInvariant();

    public string GetUrl(CrossPromo crosspromo)
    {
        if (m_currentLanguage.Length == 0)
        {
            SetLanguage(SystemLanguageHeaderMappings.GetCodeFromSystemLanguage(SystemLanguageHeaderMappings.Current));
        }

        (string Name, string Value)[] arguments =
        [
            ("games[]", Parameters.AppShortName),
            ("sessions", Write(Parameters.SessionCount)),
            ("last_id", Write(crosspromo.PreviousPromo)),
            ("platform", Parameters.OS),
            ("hardware", Parameters.DeviceName),
            ("version", Parameters.AppVersion),
            ("resolution", $"{Write((int)Screen.Size.X)}x{Write((int)Screen.Size.Y)}"),
            ("seconds_since_last", Write(crosspromo.DiffTime)),
            ("os_version", Parameters.OsVersion),
            ("locale", Parameters.Locale),
            ("xpromo_version", "2"),
            ("language", m_currentLanguage),
        ];
        return $"{ServerAddress}/xpromo/?"
            + string.Join('&', arguments.Select(static item => $"{item.Name}={Uri.EscapeDataString(item.Value)}"));
    }

    /// <summary>The server chooses the page, but not from anywhere.</summary>
    public bool IsAllowed(Uri page) => page.Scheme == Uri.UriSchemeHttps
        && (PageHosts.Contains(page.Host, StringComparer.OrdinalIgnoreCase)
            || (Uri.TryCreate(ServerAddress, UriKind.Absolute, out Uri? server) && server.Host == page.Host));

    private static string Write(long number) => number.ToString(CultureInfo.InvariantCulture);
}
