using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>
/// Stores a dictionary as a list of keys and a parallel list of values. The lists are filled only for storing, and only
/// after a change; <typeparamref name="S"/> is the form that a value has in them.
/// </summary>
public abstract class AStoredDictionary<K, V, S> : ASerializableDictionary<K, V>, IStoredCallbacks
    where K : notnull
{
    private readonly List<K> m_keys = [];
    private readonly List<S> m_values = [];

    public void OnBeforeStored()
    {
        if (!m_keyValueListDirty)
        {
            return;
        }

        m_keys.Clear();
        m_values.Clear();
        foreach ((K key, V value) in m_dict)
        {
            m_keys.Add(key);
            m_values.Add(Pack(value));
        }

        m_keyValueListDirty = false;
    }

    public void OnAfterRestored()
    {
        m_dict.Clear();
        FillUp(m_values, m_keys.Count);
        for (int i = 0; i < m_keys.Count; i++)
        {
            m_dict[m_keys[i]] = Unpack(m_values[i]);
        }

        Release(m_keys);
        Release(m_values);
        m_keyValueListDirty = true;
    }

    /// <summary>Takes the two lists as they were stored.</summary>
    internal void Restore(IEnumerable<K> keys, IEnumerable<S> values)
    {
        m_keys.AddRange(keys);
        m_values.AddRange(values);
        OnAfterRestored();
    }

    protected abstract S Pack(V value);

    protected abstract V Unpack(S stored);

    /// <summary>May add values that the stored list lacks; a missing value is an error otherwise.</summary>
    protected virtual void FillUp(List<S> values, int keyCount)
    {
    }

    private static void Release<T>(List<T> list)
    {
        list.Clear();
        list.Capacity = 0;
    }
}
