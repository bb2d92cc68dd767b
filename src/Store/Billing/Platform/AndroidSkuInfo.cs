/*
 * Reads the details of a product from parsed JSON and answers price questions from them, with or
 * without the introductory price. Each price exists twice, as a text ready to show and as an
 * amount in millionths. Whether there is a discount depends on the introductory text alone.
 */
namespace BrakmorTolvin.Store;

/// <summary>What the platform tells of a product, above all its price.</summary>
public sealed class AndroidSkuInfo(ValueMap product) : IPurchaseInformation
{
    /// <summary>
    /// A double, so that the division keeps the fraction: 1,990,000 gives 1.99, where whole numbers
    /// would give 1.
    /// </summary>
    private const double MicrosPerUnit = 1_000_000;

    public string? ProductId { get; } = product.GetValueOrDefault("productId") as string;

    public string? Price { get; } = product.GetValueOrDefault("price") as string;

    public string? Type { get; } = product.GetValueOrDefault("type") as string;

    public string? Description { get; } = product.GetValueOrDefault("description") as string;

    public string? Title { get; } = product.GetValueOrDefault("title") as string;

    public string? PriceCurrencyCode { get; } = product.GetValueOrDefault("price_currency_code") as string;

    /// <summary>In millionths.</summary>
    public long PriceAmountMicros { get; } = product.GetValueOrDefault("price_amount_micros") as long? ?? 0;

    public string? SubscriptionPeriod { get; } = product.GetValueOrDefault("subscriptionPeriod") as string;

    public string? FreeTrialPeriod { get; } = product.GetValueOrDefault("freeTrialPeriod") as string;

    /// <summary>A lower price to begin with.</summary>
    public string? IntroductoryPrice { get; } = product.GetValueOrDefault("introductoryPrice") as string;

    public long IntroductoryPriceAmountMicros { get; } = product.GetValueOrDefault("introductoryPriceAmountMicros") as long? ?? 0;

    public decimal GetPriceNotDiscounted() => (decimal)(PriceAmountMicros / MicrosPerUnit);

    public decimal GetPriceDiscounted() => (decimal)(IntroductoryPriceAmountMicros / MicrosPerUnit);

    /// <summary>
    /// With 4,990,000 and an introductory 1,990,000, asking with the discount gives 1.99 and
    /// without it 4.99. If there is no introductory text, both give 4.99.
    /// </summary>
    public decimal GetPrice(bool includeDiscount) => includeDiscount && GetDiscounted() ? GetPriceDiscounted() : GetPriceNotDiscounted();

    public string GetLocalisedPrice(bool includeDiscount) => (includeDiscount && GetDiscounted() ? IntroductoryPrice : Price) ?? "";

    /// <summary>
    /// Doesn't check for a discount and gives 0 when no introductory amount was sent, so ask
    /// GetDiscounted first.
    /// </summary>
    public decimal GetDiscountedPrice() => GetPriceDiscounted();

    public string? GetLocalisedDiscountPrice() => IntroductoryPrice;

    public string? GetCurrencyCode() => PriceCurrencyCode;

    public bool GetDiscounted() => !string.IsNullOrEmpty(IntroductoryPrice);
}
