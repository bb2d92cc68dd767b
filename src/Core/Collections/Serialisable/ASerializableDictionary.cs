/*
 * Wraps a dictionary and keeps a flag beside it that tells when the content may have changed.
 * Reads go straight to m_dict; the setter, Add, Remove and Clear also raise m_keyValueListDirty.
 * AStoredDictionary derives from this class, rebuilds its key and value lists only while the flag
 * is up, and lowers it afterwards. Code in a derived class that writes to m_dict directly must
 * therefore raise the flag itself, or the change isn't stored.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>A dictionary that components and assets carry as a stored field. The game itself doesn't use it.</summary>
public abstract class ASerializableDictionary<K, V> : IDictionary<K, V>, IReadOnlyDictionary<K, V>
    where K : notnull
{
    [NotStored]
    protected readonly Dictionary<K, V> m_dict = [];

    /// <summary>True when the stored form may not match the dictionary.</summary>
    [NotStored]
    protected bool m_keyValueListDirty;

    public V this[K key]
    {
        get => m_dict[key];
        set
        {
            m_dict[key] = value;
            m_keyValueListDirty = true;
        }
    }

    public Dictionary<K, V>.KeyCollection Keys => m_dict.Keys;

    public Dictionary<K, V>.ValueCollection Values => m_dict.Values;

    public int Count => m_dict.Count;

    public bool IsReadOnly => false;

    ICollection<K> IDictionary<K, V>.Keys => m_dict.Keys;

    ICollection<V> IDictionary<K, V>.Values => m_dict.Values;

    IEnumerable<K> IReadOnlyDictionary<K, V>.Keys => m_dict.Keys;

    IEnumerable<V> IReadOnlyDictionary<K, V>.Values => m_dict.Values;

    /// <summary>
    /// The dictionary implements the pair-wise methods explicitly, so they are reached only through
    /// this interface.
    /// </summary>
    private ICollection<KeyValuePair<K, V>> Pairs => m_dict;

    public void Add(K key, V value)
    {
        // Throws on a key that is already present, before the flag is touched.
        m_dict.Add(key, value);
        m_keyValueListDirty = true;
    }

    public void Add(KeyValuePair<K, V> item) => Add(item.Key, item.Value);

    public bool Remove(K key) => MarkIf(m_dict.Remove(key));

    /// <summary>
    /// Removes the key only if its value equals that of the item as well.
    /// </summary>
    public bool Remove(KeyValuePair<K, V> item) => MarkIf(Pairs.Remove(item));

    public void Clear()
    {
        m_dict.Clear();
        m_keyValueListDirty = true;
    }

    public bool ContainsKey(K key) => m_dict.ContainsKey(key);

    public bool TryGetValue(K key, [MaybeNullWhen(false)] out V value) => m_dict.TryGetValue(key, out value);

    public bool Contains(KeyValuePair<K, V> item) => Pairs.Contains(item);

    public void CopyTo(KeyValuePair<K, V>[] array, int arrayIndex) => Pairs.CopyTo(array, arrayIndex);

    public Dictionary<K, V>.Enumerator GetEnumerator() => m_dict.GetEnumerator();

    IEnumerator<KeyValuePair<K, V>> IEnumerable<KeyValuePair<K, V>>.GetEnumerator() => m_dict.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => m_dict.GetEnumerator();

    private bool MarkIf(bool changed)
    {
        // Or-ing keeps an earlier change on record when this removal finds nothing.
        m_keyValueListDirty |= changed;
        return changed;
    }
}
