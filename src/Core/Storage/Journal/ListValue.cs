/*
 * Keeps a list in memory and journals each change to it as a command that a replay can repeat. The
 * constructor journals the whole list, and later calls journal only their own step. Values pass
 * through Checked first, so one without a datum throws before the list or the journal changes.
 */
using System.Collections;

namespace BrakmorTolvin.Core;

/// <summary>A journal store entry that holds a list of values.</summary>
public sealed class ListValue : KeyValue, IList<Value>
{
    private readonly List<Value> m_collection;

    internal ListValue(string key, KeyValueStorage? storage, IEnumerable<Value> values)
        : base(key, storage)
    {
        m_collection = [.. values.Select(Checked)];
        Journal(Command.List.BulkSet, [.. m_collection]);
    }

    public int Count => m_collection.Count;

    public bool IsReadOnly => false;

    public Value this[int index]
    {
        get => m_collection[index];
        set
        {
            // Checked ahead of RemoveAt, so that a bad value can't cost the old item. The
            // replacement is journalled as a removal and an insertion.
            Checked(value);
            RemoveAt(index);
            Insert(index, value);
        }
    }

    public void Add(Value item)
    {
        m_collection.Add(Checked(item));
        Journal(Command.List.Add, item);
    }

    public void Insert(int index, Value item)
    {
        // The list changes first: an index out of range throws here and is never journalled.
        m_collection.Insert(index, Checked(item));
        Journal(Command.List.Insert, index, item);
    }

    public void RemoveAt(int index)
    {
        m_collection.RemoveAt(index);
        Journal(Command.List.RemoveAt, index);
    }

    public bool Remove(Value item)
    {
        // Journalled even when no item matches; replaying it then removes nothing.
        Journal(Command.List.Remove, Checked(item));
        return m_collection.Remove(item);
    }

    public void Clear()
    {
        m_collection.Clear();
        Journal(Command.List.Clear);
    }

    public bool Contains(Value item) => m_collection.Contains(item);

    public int IndexOf(Value item) => m_collection.IndexOf(item);

    public void CopyTo(Value[] array, int arrayIndex) => m_collection.CopyTo(array, arrayIndex);

    public IEnumerator<Value> GetEnumerator() => m_collection.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    internal override Command ToCommand() => new(Command.List.BulkSet, Key, [.. m_collection]);
}
