namespace BrakmorTolvin.Core;

/// <summary>
/// An entry of the journal store. It is live: every change made through it is journalled under its key, until it
/// is removed from the store.
/// </summary>
public abstract class KeyValue
{
    private readonly string m_key;
    private KeyValueStorage? m_storage;

    private protected KeyValue(string key, KeyValueStorage? storage) => (m_key, m_storage) = (key, storage);

    public string Key => m_key;

    public void Remove()
    {
        m_storage?.RemoveKey(m_key);
        m_storage = null;
    }

    /// <summary>The one record that sets this entry as it stands.</summary>
    internal abstract Command ToCommand();

    private protected void Journal(string command, params ReadOnlySpan<Value> arguments) =>
        m_storage?.AddCommand(command, m_key, arguments);

    private protected static Value Checked(Value value) =>
        value?.Data is null ? throw new ArgumentException("A value without a datum can't be stored.") : value;
}
