namespace BrakmorTolvin.Store;

/// <content>Reads and writes catalogues.</content>
public sealed partial class ProductCatalogue
{
    /// <summary>The format of the catalogues that are written and understood.</summary>
    public const int Version = 1;

    private const string PackedFile = "data/ProductCatalogue.json";

    /// <summary>The classes that a catalogue may name.</summary>
    private static readonly Dictionary<string, Func<StoreProduct>> s_classes = new()
    {
        [nameof(StoreProduct)] = static () => new StoreProduct(),
    };

    /// <summary>The catalogue that comes with the program.</summary>
    public static ProductCatalogue LoadPacked() => Read(Resources.Load<byte[]>(PackedFile));

    /// <summary>A catalogue with the products of a text, or with none when that is bad.</summary>
    public static ProductCatalogue Read(byte[]? text)
    {
        var catalogue = new ProductCatalogue();
        try
        {
            foreach ((ValueMap definition, Func<StoreProduct> create) in Check(JSON.Deserialise(text) as ValueMap))
            {
                StoreProduct product = create();
                product.Load(definition);
                catalogue.Products.Add(product);
            }
        }
        catch (FormatException exception)
        {
            Log.Error(LogID.STORE, "The game's own catalogue can't be used: {0}", exception.Message);
        }

        return catalogue;
    }

    /// <summary>Lets catalogues name a class of products.</summary>
    public static void RegisterClass<T>() where T : StoreProduct, new() => s_classes[typeof(T).Name] = static () => new T();

    /// <summary>Takes over the descriptions that are kept on this machine.</summary>
    public void LoadCatalogue()
    {
        if (StoreProduct.Records is not { } records)
        {
            return;
        }

        string[] products = [.. records.Keys.Where(static key => key.StartsWith(StoreProduct.RecordPrefix, StringComparison.Ordinal))];
        foreach (string key in products)
        {
            if (records.GetDictionary(key)?.GetString(StoreProduct.IdentifierKey) is not { } identifier)
            {
                continue;
            }

            if (!TryGetProduct(identifier, out StoreProduct? product))
            {
                product = new StoreProduct();
                Products.Add(product);
            }

            product.Construct(identifier);
        }

        State = CatalogueState.Cached;
    }

    /// <summary>Takes over a catalogue from the server: what it names is on offer, and nothing else. A bad one changes nothing.</summary>
    public bool Load(ValueMap? catalogueDefinition)
    {
        List<(ValueMap Definition, Func<StoreProduct> Create)> products;
        try
        {
            products = Check(catalogueDefinition);
        }
        catch (FormatException exception)
        {
            Log.Info(LogID.STORE, "ProductCatalogue: {0}", exception.Message);
            CatalogueUpdateFailed?.Invoke();
            return false;
        }

        Products.ForEach(static product => product.Enabled = false);
        foreach ((ValueMap definition, Func<StoreProduct> create) in products)
        {
            FindOrAdd((string)definition["identifier"]!, create, ClassOf(definition)).Load(definition);
        }

        foreach ((ValueMap definition, _) in products)
        {
            this[(string)definition["identifier"]!]!.Enabled = true;
        }

        if (DefaultSave.Instance.HasUnsavedModifications)
        {
            DefaultSave.Instance.Save();
        }

        State = CatalogueState.Latest;
        m_isLoaded = true;
        Log.Info(LogID.STORE, "ProductCatalogue: Updated");
        CatalogueUpdated?.Invoke();
        return true;
    }

    public ValueMap Export() => new()
    {
        ["products"] = Products.Select(static object? (product) => product.Save()).ToList(),
        ["version"] = (long)Version,
    };

    /// <summary>Forgets all that is kept of products on this machine; those in memory stay.</summary>
    public void RestoreDefaults() => StoreProduct.Records?.Clear();

    /// <summary>The products that a catalogue describes, without those of classes that this program doesn't know.</summary>
    /// <exception cref="FormatException">Something in it is bad.</exception>
    private static List<(ValueMap Definition, Func<StoreProduct> Create)> Check(ValueMap? catalogue)
    {
        if (catalogue is null)
        {
            throw new FormatException("load failed, no catalogue definition");
        }

        if (catalogue.TryGetValue("version", out object? version) && version is not (long)Version)
        {
            throw new FormatException("load failed, version mismatch - catalogue ignored");
        }

        if (!catalogue.TryGetValue("products", out object? value))
        {
            throw new FormatException("cant find products");
        }

        if (value is not List<object?> definitions)
        {
            throw new FormatException("load failed, productDefinitions is not returning the correct object");
        }

        List<(ValueMap, Func<StoreProduct>)> products = [];
        foreach (ValueMap definition in definitions.OfType<ValueMap>().Where(static definition => definition.ContainsKey("identifier")))
        {
            if (s_classes.TryGetValue(ClassOf(definition), out Func<StoreProduct>? create))
            {
                ProductDefinition.Read(definition);
                products.Add((definition, create));
            }
        }

        return products;
    }

    private static string ClassOf(ValueMap definition) =>
        definition.ContainsKey("class") ? definition["class"] as string ?? "" : nameof(StoreProduct);

    private StoreProduct FindOrAdd(string identifier, Func<StoreProduct> create, string className)
    {
        if (TryGetProduct(identifier, out StoreProduct? known) && known.GetType().Name == className)
        {
            return known;
        }

        StoreProduct added = create();
        added.Construct(identifier);
        Products.Add(added);
        if (known is not null)
        {
            Products.Remove(known);
        }

        return added;
    }
}
