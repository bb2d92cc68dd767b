using BrakmorTolvin.Core;

namespace BrakmorTolvin.UI;

internal static class KeyedList
{
    /// <summary>Fills a lookup from a list. Of entries with one key the first counts.</summary>
    public static void Fill<T>(Dictionary<string, T> lookup, IEnumerable<T> items, Func<T, string> keyOf)
    {
        lookup.Clear();
        foreach (T item in items)
        {
            if (!lookup.TryAdd(keyOf(item), item))
            {
                Log.Warning(LogID.UI, "The key '{0}' is given twice; the first one counts.", keyOf(item));
            }
        }
    }
}
