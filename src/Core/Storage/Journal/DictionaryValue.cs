/*
 * Holds the items in a dictionary and passes changes to the inherited Journal method as commands
 * for a single item, a removal, a clearing or the whole content. Setting an equal value or
 * removing an absent key records nothing. ToCommand gives the whole content as one command, from
 * which a compaction writes the entry anew.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace BrakmorTolvin.Core;

/// <summary>A journal store entry that holds values under text keys.</summary>
public sealed class DictionaryValue : KeyValue, IDictionary<string, Value>
{
    private readonly Dictionary<string, Value> m_collection = [];

    /// <summary>
    /// Records all items in one command after the loop, also when there are none. A duplicate key
    /// throws before that, so nothing is recorded.
    /// </summary>
    internal DictionaryValue(string key, KeyValueStorage? storage, IEnumerable<KeyValuePair<string, Value>> pairs)
        : base(key, storage)
    {
        foreach ((string? itemKey, Value? value) in pairs)
        {
            m_collection.Add(itemKey, Checked(value));
        }

        Journal(Command.Dictionary.BulkSet, ToArguments());
    }

    public int Count => m_collection.Count;

    public bool IsReadOnly => false;

    public ICollection<string> Keys => m_collection.Keys;

    public ICollection<Value> Values => m_collection.Values;

    /// <summary>The value under the key, or null when there is none.</summary>
    [AllowNull]
    public Value this[string key]
    {
        get => m_collection.GetValueOrDefault(key)!;
        set
        {
            // Comes first, so that a throw here leaves both journal and dictionary unchanged.
            Checked(value!);
            // An equal value needs no record, though the new instance still replaces the old one
            // below.
            if (!m_collection.TryGetValue(key, out Value? present) || !present.Equals(value))
            {
                Journal(Command.Dictionary.Add, key, value!);
            }

            m_collection[key] = value!;
        }
    }

    /// <summary>Adds the item; a key that is present must hold an equal value.</summary>
    public void Add(string key, Value value)
    {
        if (m_collection.TryGetValue(key, out Value? present) && present.Equals(value))
        {
            return;
        }

        // Throws when the key holds a different value, and so has to run before the change is
        // recorded. With 1 under "a", adding 1 again does nothing, while adding 2 throws.
        m_collection.Add(key, Checked(value));
        Journal(Command.Dictionary.Add, key, value);
    }

    public void Add(KeyValuePair<string, Value> item) => Add(item.Key, item.Value);

    public bool Remove(string key)
    {
        if (!m_collection.Remove(key))
        {
            return false;
        }

        Journal(Command.Dictionary.Remove, key);
        return true;
    }

    public bool Remove(KeyValuePair<string, Value> item) => Contains(item) && Remove(item.Key);

    public void Clear()
    {
        m_collection.Clear();
        Journal(Command.Dictionary.Clear);
    }

    public Value? Get(string key) => m_collection.GetValueOrDefault(key);

    /// <summary>
    /// An absent key gives the type's default, such as 0 for int.
    /// </summary>
    public T? Get<T>(string key) => Get<T?>(key, default);

    public T Get<T>(string key, T defaultValue) => TryGetValue<T>(key, out T? value) ? value : defaultValue;

    public bool TryGetValue(string key, [MaybeNullWhen(false)] out Value value) =>
        m_collection.TryGetValue(key, out value);

    public bool TryGetValue<T>(string key, [MaybeNullWhen(false)] out T value)
    {
        // The cast only unboxes: a boxed int asked for as long throws InvalidCastException.
        value = m_collection.TryGetValue(key, out Value? present) ? (T)present.Data! : default;
        // Asks for the entry, not its datum, so an entry whose Data is null still counts as found.
        return present is not null;
    }

    public bool ContainsKey(string key) => m_collection.ContainsKey(key);

    public bool Contains(KeyValuePair<string, Value> item) =>
        m_collection.TryGetValue(item.Key, out Value? present) && present.Equals(item.Value);

    public void CopyTo(KeyValuePair<string, Value>[] array, int arrayIndex) =>
        ((ICollection<KeyValuePair<string, Value>>)m_collection).CopyTo(array, arrayIndex);

    public IEnumerator<KeyValuePair<string, Value>> GetEnumerator() => m_collection.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    internal override Command ToCommand() => new(Command.Dictionary.BulkSet, Key, ToArguments());

    /// <summary>Item keys and item values alternately.</summary>
    private Value[] ToArguments()
    {
        // Two places per item: a=1 and b=2 become a, 1, b, 2.
        var arguments = new Value[m_collection.Count * 2];
        int i = 0;
        foreach ((string? key, Value? value) in m_collection)
        {
            arguments[i++] = key;
            arguments[i++] = value;
        }

        return arguments;
    }
}
