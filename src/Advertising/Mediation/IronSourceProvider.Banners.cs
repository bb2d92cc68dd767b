/*
 * Holds the provider's single banner: LoadBanner makes it if the Service has banners, and its
 * destruction clears the field for the next one.
 */
namespace BrakmorTolvin.Adverts;

/// <content>The one banner. The game itself doesn't use it.</content>
public sealed partial class IronSourceProvider
{
    public const string DEFAULT_PLACEMENT_BANNER = "DefaultBanner";

    private IronSourceBanner? m_banner;

    public override Banner? LoadBanner(Banner.AdPosition position, Banner.AdSize size, string placementId)
    {
        if (m_banner is null && Service is IBannerAdverts service)
        {
            var banner = new IronSourceBanner(service, position, size, placementId.Length > 0 ? placementId : DEFAULT_PLACEMENT_BANNER);
            // A banner for which the service had nothing to fetch isn't kept, so a later call
            // tries again.
            if (banner.Exists)
            {
                m_banner = banner;
                banner.OnDestroyed += _ => m_banner = null;
            }
        }

        return m_banner;
    }

    public override Banner? GetExistingBanner() => m_banner;
}
