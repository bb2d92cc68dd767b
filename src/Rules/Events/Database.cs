using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace BrakmorTolvin.Rules;

/// <summary>Content of one kind in its order, found by place, id or chance.</summary>
/// <param name="random">The game's shared chance when there is none.</param>
public class Database<T>(string name, IReadOnlyList<T> list, RandomSource? random = null) : Database, IReadOnlyList<T>
    where T : DatabaseEntry
{
    private IReadOnlyList<T> m_list = list;
    private Dictionary<string, T>? m_dict;

    public int Count => m_list.Count;

    /// <summary>Takes the place of what is not found; the first entry by default.</summary>
    public T? Fallback
    {
        get => field ?? (m_list.Count > 0 ? m_list[0] : null);
        init;
    }

    protected RandomSource Random => random ?? RandomSource.Shared;

    /// <exception cref="ArgumentOutOfRangeException">There is no such place.</exception>
    public T this[int index] => m_list[index];

    /// <summary>None, with a warning, when there is no such entry.</summary>
    public T? this[string id]
    {
        get
        {
            if (TryGetValue(id, out T? value))
            {
                return value;
            }

            Log.Warning(GameLog.GAME_DATA, "Could not find definition with string ID {0} in {1}", id, name);
            return null;
        }
    }

    /// <param name="allowFallback">Gives <see cref="Fallback"/> for an id that nothing has.</param>
    public bool TryGetValue(string id, [NotNullWhen(true)] out T? value, bool allowFallback = false)
    {
        m_dict ??= CreateStringIdLookup();
        if (!m_dict.TryGetValue(id, out value) && allowFallback)
        {
            value = Fallback;
        }

        return value is not null;
    }

    public bool Contains(string id) => TryGetValue(id, out _);

    public virtual T? GetRandom() => Pick(m_list);

    /// <summary>Puts an entry in the place of the one with its id, if there is one. Only for copies of the packed content.</summary>
    public void Replace(T entry)
    {
        m_list = [.. m_list.Select(old => old.ID == entry.ID ? entry : old)];
        m_dict = null;
    }

    public IEnumerator<T> GetEnumerator() => m_list.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    protected TItem? Pick<TItem>(IReadOnlyList<TItem> items) where TItem : class =>
        items.Count > 0 ? items[Random.Next(items.Count)] : null;

    private Dictionary<string, T> CreateStringIdLookup()
    {
        var entries = new Dictionary<string, T>(m_list.Count);
        foreach (T entry in m_list)
        {
            if (!entries.TryAdd(entry.ID, entry))
            {
                Log.Error(GameLog.GAME_DATA, "{0} already contains key: {1}. Why are you trying to add it again?", name, entry.ID);
            }
        }

        return entries;
    }
}

/// <summary>Any content database.</summary>
public abstract class Database
{
    internal Database Copy() => (Database)MemberwiseClone();
}
