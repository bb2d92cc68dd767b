using System.Globalization;
using BrakmorTolvin.Store;

namespace BrakmorTolvin.Rules;

/// <summary>
/// How much gold is in a pack. What is shown and what is paid come from the same rule: the name of the way in which it is sold.
/// </summary>
public static class PremiumCurrencyStoreProduct
{
    public const string Category = "PremiumCurrency";

    /// <summary>What a name says of the amount; the first that fits counts.</summary>
    private static readonly (string Name, float Factor)[] s_bonuses =
        [("First", 2), ("first", 2), ("20", 1.2f), ("33", 1.33f), ("50", 1.5f)];

    public static List<StoreProduct> GetPremiumCurrencyStoreProducts(ProductCatalogue catalogue) =>
        catalogue.Products.FindAll(static product => product is { Category: Category, Enabled: true });

    public static int GetRegularAmount(StoreProduct? product) => GetNumber(product, "Amount");

    public static bool IsHotDeal(StoreProduct? product) => GetNumber(product, "HotDeal") != 0;

    /// <summary>What the pack brings now.</summary>
    public static int GetSalesAmount(StoreProduct? product) =>
        GetSalesAmountFromPurchasingName(product, product?.PurchaseInformation?.Name ?? "");

    public static int GetPremiumCurrency(StoreProduct? product) => GetSalesAmount(product);

    /// <summary>What the pack brings when it is bought in the way of this name, in whole tens unless it is less than ten.</summary>
    public static int GetSalesAmountFromPurchasingName(StoreProduct? product, string purchasingName)
    {
        float factor = Array.Find(s_bonuses, bonus => purchasingName.Contains(bonus.Name, StringComparison.Ordinal)).Factor;
        float amount = MathF.Round(GetRegularAmount(product) * (factor > 0 ? factor : 1));
        return amount < 10 ? (int)amount : RoundToInt(amount / 10) * 10;
    }

    public static int RoundToInt(float value) => (int)MathF.Floor(value + .5f);

    /// <summary>A mistake in the catalogue neither costs the player gold nor gives more than anybody could spend.</summary>
    private static int GetNumber(StoreProduct? product, string property) =>
        int.TryParse(product?.Properties.GetValueOrDefault(property), CultureInfo.InvariantCulture, out int number)
            ? Math.Clamp(number, 0, 1_000_000)
            : 0;
}
