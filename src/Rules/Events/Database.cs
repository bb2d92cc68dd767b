using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace BrakmorTolvin.Rules;

/// <summary>Content of one kind in its order, found by place, id or chance.</summary>
/// <param name="random">The game's shared chance when there is none.</param>
public class Database<T>(string name, IReadOnlyList<T> list, RandomSource? random = null) : IReadOnlyList<T> where T : DatabaseEntry
{
    private Dictionary<string, T>? m_dict;

    public int Count => list.Count;

    /// <summary>Takes the place of what is not found; the first entry by default.</summary>
    public T? Fallback
    {
        get => field ?? (list.Count > 0 ? list[0] : null);
        init;
    }

    protected RandomSource Random => random ?? RandomSource.Shared;

    /// <exception cref="ArgumentOutOfRangeException">There is no such place.</exception>
    public T this[int index] => list[index];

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

    public virtual T? GetRandom() => Pick(list);

    public IEnumerator<T> GetEnumerator() => list.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    protected TItem? Pick<TItem>(IReadOnlyList<TItem> items) where TItem : class =>
        items.Count > 0 ? items[Random.Next(items.Count)] : null;

    private Dictionary<string, T> CreateStringIdLookup()
    {
        var entries = new Dictionary<string, T>(list.Count);
        foreach (T entry in list)
        {
            if (!entries.TryAdd(entry.ID, entry))
            {
                Log.Error(GameLog.GAME_DATA, "{0} already contains key: {1}. Why are you trying to add it again?", name, entry.ID);
            }
        }

        return entries;
    }
}
