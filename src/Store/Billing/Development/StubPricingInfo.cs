/*
 * Gives one fixed price, with no discount, whatever the caller asks for.
 */
using System.Globalization;

namespace BrakmorTolvin.Store;

/// <summary>The price of everything in the development store.</summary>
public sealed class StubPricingInfo(float price, string currencyCode) : IPurchaseInformation
{
    /// <summary>
    /// The conversion rounds to about seven significant digits, so 1.99f becomes exactly 1.99.
    /// </summary>
    private readonly decimal m_price = (decimal)price;
    /// <summary>
    /// The dollar sign is fixed, but the separators follow the player's culture: "$1.99" or
    /// "$1,99".
    /// </summary>
    private readonly string m_formattedPrice = "$" + price.ToString("N2", CultureInfo.CurrentCulture);

    public decimal GetPrice(bool includeDiscount) => m_price;

    public string GetLocalisedPrice(bool includeDiscount) => m_formattedPrice;

    public decimal GetDiscountedPrice() => m_price;

    public string GetLocalisedDiscountPrice() => m_formattedPrice;

    public string GetCurrencyCode() => currencyCode;

    public bool GetDiscounted() => false;
}
