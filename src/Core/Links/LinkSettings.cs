namespace BrakmorTolvin.Core;

/// <summary>
/// Where the pages outside the game live. Each address is a scheme and a host without a "/" at its end; without one the game doesn't
/// offer the page.
/// </summary>
public sealed class LinkSettings : DataAsset
{
    public string CrossPromotionAddress = "";
    public string ShortLinkAddress = "";
    public string SupportAddress = "";

    /// <summary>A whole page, unlike the others.</summary>
    public string PrivacyPolicyAddress = "";

    /// <summary>The page on which players see and change what is known of them.</summary>
    public string PrivacyChoicesAddress = "";
}
