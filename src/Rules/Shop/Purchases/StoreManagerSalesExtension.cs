using BrakmorTolvin.Store;

namespace BrakmorTolvin.Rules;

/// <summary>The sales that apply to something in the store.</summary>
public static class StoreManagerSalesExtension
{
    private static readonly List<SaleInformation> s_activeSales = [];

    /// <summary>A sale was seen for the first time.</summary>
    public static event Action<SaleInformation>? SaleEnabledEvent;

    public static event Action<SaleInformation>? SaleDisabledEvent;

    /// <summary>Looks which sales there are, and tells of those that are new or gone. The caller must not change the list.</summary>
    public static IReadOnlyList<SaleInformation> ActiveSales(this StoreManager store)
    {
        if (store.Catalogue.Products.Count == 0)
        {
            return s_activeSales;
        }

        List<SaleInformation>? gone = null;
        for (int index = s_activeSales.Count - 1; index >= 0; index--)
        {
            if (!IsOnProduct(store.Catalogue, s_activeSales[index]))
            {
                (gone ??= []).Add(s_activeSales[index]);
                s_activeSales.RemoveAt(index);
            }
        }

        List<SaleInformation>? added = null;
        foreach (StoreProduct product in store.Catalogue.Products)
        {
            if (product.Sale is { } sale && !s_activeSales.Contains(sale))
            {
                s_activeSales.Add(sale);
                (added ??= []).Add(sale);
            }
        }

        // Whoever hears of it asks for the sales again.
        gone?.ForEach(static sale => SaleDisabledEvent?.Invoke(sale));
        added?.ForEach(static sale => SaleEnabledEvent?.Invoke(sale));
        return s_activeSales;
    }

    /// <summary>The most important sale; of several the first.</summary>
    public static SaleInformation? GetHighestPrioritySale(IReadOnlyList<SaleInformation> sales) =>
        sales.MaxBy(static sale => sale.Priority);

    private static bool IsOnProduct(ProductCatalogue catalogue, SaleInformation sale)
    {
        foreach (StoreProduct product in catalogue.Products)
        {
            if (product.Sale == sale)
            {
                return true;
            }
        }

        return false;
    }
}
