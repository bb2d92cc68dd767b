namespace BrakmorTolvin.Core;

/// <summary>Where the pages outside the game live. Each address is a scheme and a host without a "/" at its end.</summary>
public sealed class LinkSettings : DataAsset
{
    public string CrossPromotionAddress = "https://games.example.com";
    public string ShortLinkAddress = "https://go.example.com";
    public string SupportAddress = "https://support.example.com";
}
