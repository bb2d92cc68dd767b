using BrakmorTolvin.Talvex;

namespace BrakmorTolvin.Rules;

/// <summary>The pages about private data. Each is empty in a build that has no such page.</summary>
public static class ConsentLinks
{
    public static string PrivacyPolicy => FixTalvexURL(Links.PrivacyPolicy);

    /// <summary>Tells the page which player comes, because it is theirs to change.</summary>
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

    /// <summary>A backend for tests has support pages for tests.</summary>
    public static string FixTalvexURL(string url) =>
        ConnectionConfig.Current?.ServerURL is not { } server ? url
        : server.Contains("test") ? url.Replace("//support.", "//support-test.")
        : server.Contains("staging") ? url.Replace("//support.", "//support-staging.")
        : url;
}
