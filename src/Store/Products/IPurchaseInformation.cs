namespace BrakmorTolvin.Store;

/// <summary>What the platform asks for a product.</summary>
public interface IPurchaseInformation
{
    decimal GetPrice(bool includeDiscount);

    /// <summary>The price as the player reads it.</summary>
    string GetLocalisedPrice(bool includeDiscount);

    decimal GetDiscountedPrice();

    string? GetLocalisedDiscountPrice();

    string? GetCurrencyCode();

    bool GetDiscounted();
}
