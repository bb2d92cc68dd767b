/*
 * Links a transaction to the purchasing entry it was bought through, and leads from such an entry
 * or a store id back to the product. The name of a purchase is read from its entry, which is found
 * among the product's own entries by the transaction's ProductIdentifier.
 */
using BrakmorTolvin.Store;

namespace BrakmorTolvin.Rules;

/// <summary>Finds the way from purchases to products and back.</summary>
public static class StoreExtensions
{
    /// <summary>Empty when the catalogue doesn't know any more how it was bought.</summary>
    public static string GetPurchasingName(this Transaction? transaction) => transaction.GetPurchasing()?.Name ?? "";

    /// <summary>
    /// A null transaction, or one without a product, ends in null here instead of an exception.
    /// </summary>
    public static Purchasing? GetPurchasing(this Transaction? transaction) =>
        transaction?.Product?.GetPurchasingFromProductBundleID(transaction.ProductIdentifier);

    /// <summary>
    /// Compares the GooglePlay id alone; of several equal ids the first entry wins.
    /// </summary>
    public static Purchasing? GetPurchasingFromProductBundleID(this StoreProduct product, string? productBundleId) =>
        product.ProductPurchasing.Find(entry => entry.GooglePlay == productBundleId);

    /// <param name="purchasingName">Empty for the usual way.</param>
    public static Purchasing? GetPurchasingFromName(this StoreProduct product, string? purchasingName) =>
        string.IsNullOrEmpty(purchasingName)
            ? product.DefaultPurchaseInformation
            : product.ProductPurchasing.Find(entry => entry.Name == purchasingName);

    public static StoreProduct? GetProductFromProductBundleId(string productBundleId) =>
        PurchaseManager.Instance.ProductCatalogue.GetProductFromPurchaseProductIdentifier(productBundleId);

    public static StoreProduct? GetProductFromPurchasing(this Purchasing purchasing) =>
        PurchaseManager.Instance.ProductCatalogue.Products.Find(product => product.ProductPurchasing.Contains(purchasing));
}
