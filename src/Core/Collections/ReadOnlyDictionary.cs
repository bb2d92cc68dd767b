/*
 * Forwards reads to the wrapped dictionary without copying, so its key comparison and its
 * exceptions apply here too. The members that would change it are explicit interface
 * implementations: they can be called only through the interfaces, and they throw before the
 * wrapped dictionary is reached.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace BrakmorTolvin.Core;

/// <summary>A live view of a dictionary through which nothing can be changed. The game itself doesn't use it.</summary>
public sealed class ReadOnlyDictionary<TKey, TValue>(IDictionary<TKey, TValue> dictionary) : IDictionary<TKey, TValue>
    where TKey : notnull
{
    private readonly IDictionary<TKey, TValue> m_dictionary = dictionary;

    /// <summary>
    /// The inner dictionary is not handed to anyone, so a view made this way stays empty.
    /// </summary>
    public ReadOnlyDictionary()
        : this(new Dictionary<TKey, TValue>())
    {
    }

    public TValue this[TKey key] => m_dictionary[key];

    /// <summary>
    /// The interface demands a setter, which the public indexer can leave out.
    /// </summary>
    TValue IDictionary<TKey, TValue>.this[TKey key]
    {
        get => m_dictionary[key];
        set => throw ReadOnlyException();
    }

    public ICollection<TKey> Keys => m_dictionary.Keys;

    public ICollection<TValue> Values => m_dictionary.Values;

    public int Count => m_dictionary.Count;

    /// <summary>
    /// True even if the wrapped dictionary is writable, so callers can test it before an Add or
    /// Remove that would throw.
    /// </summary>
    public bool IsReadOnly => true;

    public bool ContainsKey(TKey key) => m_dictionary.ContainsKey(key);

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value) =>
        m_dictionary.TryGetValue(key, out value);

    public bool Contains(KeyValuePair<TKey, TValue> item) => m_dictionary.Contains(item);

    public void CopyTo(KeyValuePair<TKey, TValue>[] array, int arrayIndex) => m_dictionary.CopyTo(array, arrayIndex);

    public IEnumerator<KeyValuePair<TKey, TValue>> GetEnumerator() => m_dictionary.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    void IDictionary<TKey, TValue>.Add(TKey key, TValue value) => throw ReadOnlyException();

    bool IDictionary<TKey, TValue>.Remove(TKey key) => throw ReadOnlyException();

    void ICollection<KeyValuePair<TKey, TValue>>.Add(KeyValuePair<TKey, TValue> item) => throw ReadOnlyException();

    void ICollection<KeyValuePair<TKey, TValue>>.Clear() => throw ReadOnlyException();

    bool ICollection<KeyValuePair<TKey, TValue>>.Remove(KeyValuePair<TKey, TValue> item) => throw ReadOnlyException();

    /// <summary>
    /// Returns the exception rather than throwing it, so one throw expression can be the body of
    /// void and bool members alike.
    /// </summary>
    private static NotSupportedException ReadOnlyException() => new("This dictionary is read-only");
}
