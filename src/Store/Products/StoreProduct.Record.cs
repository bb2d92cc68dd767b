/*
 * Keeps a product's flags, purchase count and last description in a dictionary of its own within
 * the library save store. Initialise and Construct bind that dictionary to m_record, which the
 * properties read and write directly, so one of them has to run before anything is set that should
 * last. Load ends with Remember, and Construct later loads what that saved.
 */
namespace BrakmorTolvin.Store;

/// <content>What is kept of a product on this machine: a record in the library save store.</content>
public partial class StoreProduct
{
    internal const string RecordPrefix = "st:p:";
    internal const string IdentifierKey = "i";
    internal const string DefinitionKey = "df";

    private const string StoreKey = "cv.store";

    /// <summary>
    /// Belongs to no save until BindRecord replaces it; what is set before then isn't carried over.
    /// </summary>
    private KVSDictionary m_record = new();

    /// <summary>The product is offered.</summary>
    public bool Enabled
    {
        // Without an entry the product counts as offered.
        get => m_record.GetBool("e", true);
        set => m_record.SetBool("e", value);
    }

    public bool Purchased
    {
        get => m_record.GetBool("p");
        set => m_record.SetBool("p", value);
    }

    public bool New
    {
        get => m_record.GetBool("n", true);
        set => m_record.SetBool("n", value);
    }

    public bool Discontinued
    {
        get => m_record.GetBool("d");
        set => m_record.SetBool("d", value);
    }

    public int PurchaseCount
    {
        get => m_record.GetInt("pc");
        set => m_record.SetInt("pc", value);
    }

    internal static KVSDictionary? Records => DefaultSave.Instance.GetDictionary(StoreKey);

    /// <summary>Finds the record of a product that comes with the program.</summary>
    public void Initialise()
    {
        BindRecord();
        UpdateStoreIdentifier();
    }

    /// <summary>Becomes the product of that name, as a catalogue has last described it on this machine.</summary>
    public virtual void Construct(string identifier)
    {
        Identifier = identifier;
        BindRecord();
        if (m_record.GetString(DefinitionKey) is not { } saved)
        {
            // Without a saved description only the identifier and the record have changed.
            return;
        }

        try
        {
            if (JSON.Deserialise(saved) is ValueMap definition)
            {
                // Should this throw a FormatException, the new identifier and record stay.
                Load(definition);
            }
        }
        catch (FormatException exception)
        {
            Log.Error(LogID.STORE, "The saved description of {0} is left out: {1}", identifier, exception.Message);
        }
    }

    /// <summary>
    /// PurchaseManager calls this once the platform reports payment, before the game grants
    /// anything, so Purchased doesn't prove that the player has got it. Bundled products mark their
    /// own records first.
    /// </summary>
    public virtual void OnPurchased(Transaction transaction)
    {
        BundleProducts.ForEach(product => product.OnPurchased(transaction));
        Purchased = true;
        Log.Info(LogID.STORE, "StoreProduct: Purchased - {0}", this);
    }

    public virtual void OnRestored(Transaction transaction)
    {
        BundleProducts.ForEach(product => product.OnRestored(transaction));
        Purchased = true;
    }

    /// <summary>
    /// Identifier has to be set before: "gems" leads to the record "st:p:gems" inside "cv.store".
    /// </summary>
    private void BindRecord() =>
        m_record = DefaultSave.Instance.GetDictionary(StoreKey, true)!.GetDictionary(RecordPrefix + Identifier, true)!;

    private void Remember(ValueMap definition)
    {
        m_record.SetString(IdentifierKey, Identifier);
        m_record.SetString(DefinitionKey, JSON.Serialise(definition));
    }
}
