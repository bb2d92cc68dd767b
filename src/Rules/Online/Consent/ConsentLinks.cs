using BrakmorTolvin.Talvex;

namespace BrakmorTolvin.Rules;

/// <summary>The pages about private data. Each is empty in a build that has no such page.</summary>
public static class ConsentLinks
{
    /// <summary>Opens them where the system's browser shouldn't.</summary>
    public static IConsentLinkOpener? Opener { get; set; }

    public static string PrivacyPolicy => FixTalvexURL(Links.PrivacyPolicy);

    /// <summary>
    /// The player's choices and data, which are one page. It is told which player comes, because these are theirs to change.
    /// </summary>
    public static string Manage
    {
        get
        {
            if (Links.PrivacyChoices.Length == 0)
            {
                return "";
            }

            string player = VXOTalvexManager.Exists && VXOTalvexManager.Instance.TalvexID is > 0 and var id ? $"&currentid={id}" : "";
            return FixTalvexURL($"{Links.PrivacyChoices}?app={Uri.EscapeDataString(Parameters.AppShortName)}"
                + $"&platform={ConsentService.ConsentPlatformIdentifier}"
                + $"&advertisingid={Uri.EscapeDataString(ConsentManager.AdvertisingIDProcessed)}{player}");
        }
    }

    public static void Open(string url)
    {
        if (Opener is { } opener)
        {
            opener.OpenURL(url);
        }
        else
        {
            Browser.Open(url);
        }
    }

    /// <summary>A backend for tests has support pages for tests.</summary>
    public static string FixTalvexURL(string url) =>
        ConnectionConfig.Current?.ServerURL is not { } server ? url
        : server.Contains("test") ? url.Replace("//support.", "//support-test.")
        : server.Contains("staging") ? url.Replace("//support.", "//support-staging.")
        : url;
}

/// <summary>Shows a page about private data in its own way. The game itself doesn't use it.</summary>
public interface IConsentLinkOpener
{
    void OpenURL(string url);
}
