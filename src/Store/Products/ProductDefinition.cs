using System.Globalization;

namespace BrakmorTolvin.Store;

/// <summary>
/// A product as catalogues describe it. Reading one checks all of it, so that a bad description never changes half a product.
/// </summary>
internal sealed record ProductDefinition(
    string Identifier, string Category, string Description, bool Consumable, bool Subscription, List<Purchasing> Purchasing,
        Dictionary<string, string> Properties, string? DefaultPurchasing)
{
    /// <exception cref="FormatException">Something is missing or of the wrong kind.</exception>
    public static ProductDefinition Read(ValueMap source)
    {
        string identifier = Need<string>(source, "identifier");
        if (identifier.Length == 0)
        {
            throw new FormatException("A product has no identifier.");
        }

        return new ProductDefinition(
            identifier,
            Need<string>(source, "category"),
            Need<string>(source, "description"),
            Need<bool>(source, "consumable"),
            source.ContainsKey("subscription") && Need<bool>(source, "subscription"),
            [.. (source.GetValueOrDefault("purchaseInformation") as List<object?> ?? []).OfType<ValueMap>().Select(ReadPurchasing)],
            (source.GetValueOrDefault("properties") as ValueMap ?? [])
                .ToDictionary(static pair => pair.Key, static pair => ToText(pair.Value)),
            source.GetValueOrDefault("defaultPurchasing") as string);
    }

    public static string ToText(object? value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

    private static Purchasing ReadPurchasing(ValueMap source)
    {
        var purchasing = new Purchasing { Name = Need<string>(source, "name") };
        foreach (StoreType store in Enum.GetValues<StoreType>())
        {
            if (source.GetValueOrDefault(store.ToString()) is { } id)
            {
                purchasing[store] = ToText(id);
            }
        }

        return purchasing;
    }

    private static T Need<T>(ValueMap source, string key) => source.GetValueOrDefault(key) is T value
        ? value
        : throw new FormatException($"\"{key}\" of product \"{source.GetValueOrDefault("identifier")}\" is missing or of the wrong kind.");
}
