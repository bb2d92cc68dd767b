namespace BrakmorTolvin.Store;

/// <summary>
/// Something that the store sells: what it is, the ways to buy it, and which of these applies now. Whether it is on offer and was
/// bought is kept on this machine.
/// </summary>
public partial class StoreProduct
{
    public string Identifier { get; set; } = "";

    /// <summary>Tells the game what kind of thing it is.</summary>
    public string Category { get; set; } = "";

    /// <summary>A short mark, such as the size of a pack.</summary>
    public string Description { get; set; } = "";

    /// <summary>Can be bought again and again.</summary>
    public bool Consumable { get; set; }

    public bool Subscription { get; set; }

    public List<Purchasing> ProductPurchasing { get; private set; } = [];

    public Dictionary<string, string> Properties { get; private set; } = [];

    /// <summary>Products that are bought with this one.</summary>
    public List<StoreProduct> BundleProducts { get; } = [];

    public string DefaultPurchasing { get; set; } = "";

    /// <summary>The usual way to buy it.</summary>
    public Purchasing? DefaultPurchaseInformation { get; private set; }

    /// <summary>The way to buy it now: that of the sale, if there is one.</summary>
    public Purchasing? PurchaseInformation { get; private set; }

    public bool OnSale => PurchaseInformation != DefaultPurchaseInformation;

    /// <summary>The sale that applies. One for which the product has no purchasing entry changes nothing.</summary>
    public SaleInformation? Sale
    {
        get;
        set
        {
            Purchasing? purchasing = value is null
                ? DefaultPurchaseInformation
                : ProductPurchasing.Find(entry => entry.Name == value.Name);
            if (value is null || purchasing is not null)
            {
                field = value;
                PurchaseInformation = purchasing;
            }
        }
    }

    /// <summary>Takes a description from a catalogue. Sales and prices have to be given anew afterwards.</summary>
    /// <exception cref="FormatException">The description is bad, and nothing has changed.</exception>
    public virtual bool Load(ValueMap definition)
    {
        var read = ProductDefinition.Read(definition);
        (Identifier, Category, Description) = (read.Identifier, read.Category, read.Description);
        (Consumable, Subscription) = (read.Consumable, read.Subscription);
        (ProductPurchasing, Properties) = (read.Purchasing, read.Properties);
        DefaultPurchasing = read.DefaultPurchasing ?? DefaultPurchasing;
        DefaultPurchaseInformation = null;
        Sale = null;
        Remember(definition);
        UpdateStoreIdentifier();
        return true;
    }

    /// <summary>The description as catalogues have it.</summary>
    public virtual ValueMap Save()
    {
        ValueMap definition = new()
        {
            ["identifier"] = Identifier,
            ["name"] = Identifier,
            ["category"] = Category,
            ["description"] = Description,
            ["consumable"] = Consumable,
            ["subscription"] = Subscription,
        };
        if (GetType() != typeof(StoreProduct))
        {
            definition["class"] = GetType().Name;
        }

        definition["purchaseInformation"] = ProductPurchasing.Select(static object? (entry) =>
        {
            ValueMap purchasing = new() { ["name"] = entry.Name };
            foreach (StoreType store in Enum.GetValues<StoreType>())
            {
                purchasing[store.ToString()] = string.IsNullOrEmpty(entry[store]) ? null : entry[store];
            }

            return purchasing;
        }).ToList();
        definition["properties"] = Properties.ToDictionary(static pair => pair.Key, static object? (pair) => pair.Value);
        definition["defaultPurchasing"] = DefaultPurchasing;
        return definition;
    }

    /// <summary>Finds the usual way to buy the product by its name.</summary>
    public void UpdateStoreIdentifier()
    {
        if (ProductPurchasing.Find(entry => entry.Name == DefaultPurchasing) is { } purchasing)
        {
            DefaultPurchaseInformation = purchasing;
            PurchaseInformation ??= purchasing;
        }
    }

    public override string ToString() => $"{Identifier} ({Category})";
}
