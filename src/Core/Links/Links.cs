namespace BrakmorTolvin.Core;

/// <summary>Builds the addresses of the pages that the game opens in the browser.</summary>
public static class Links
{
    private static readonly LinkSettings s_defaultSettings = new();
    private static readonly List<ISupportInfoProvider> s_supportInfoProviders = [new DefaultSupportInfoProvider()];

    private static LinkSettings Settings => ConfigManager.Instance.GetConfig<LinkSettings>() ?? s_defaultSettings;

    private static string ShortName => Parameters.AppShortName.ToLower();

    public static bool HasMoreGames => Settings.CrossPromotionAddress.Length > 0;

    public static bool HasShortLinks => Settings.ShortLinkAddress.Length > 0;

    public static bool HasCustomerSupport => Settings.SupportAddress.Length > 0;

    /// <summary>Empty without such a page.</summary>
    public static string PrivacyPolicy => Settings.PrivacyPolicyAddress;

    /// <summary>Empty without such a page; otherwise arguments can be appended.</summary>
    public static string PrivacyChoices => Settings.PrivacyChoicesAddress;

    public static string MoreGames() => $"{Settings.CrossPromotionAddress}/moregames/play?games={ShortName}";

    public static string RateGame() => $"{Settings.ShortLinkAddress}/play/{ShortName}";

    public static string ManageSubscriptions() => $"{Settings.ShortLinkAddress}/{ShortName}/manageplaysub";

    /// <summary>The support page, told about the player's game and machine.</summary>
    public static string CustomerSupport()
    {
        OrderedDictionary<string, string> arguments = [];
        foreach (ISupportInfoProvider provider in s_supportInfoProviders)
        {
            provider.AppendSupportArgs(arguments);
        }

        return $"{Settings.SupportAddress}?{string.Join('&', arguments.Select(static item => $"{item.Key}={Uri.EscapeDataString(item.Value)}"))}";
    }

    public static void RegisterSupportInfoProvider(ISupportInfoProvider provider) => s_supportInfoProviders.Add(provider);
}
