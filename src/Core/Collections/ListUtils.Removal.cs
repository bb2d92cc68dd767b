using System.Diagnostics.CodeAnalysis;

namespace BrakmorTolvin.Core;

public static partial class ListUtils
{
    /// <summary>Moves the last element into the place of the removed one.</summary>
    public static void FastEraseAt<T>(this IList<T> list, int index)
    {
        list[index] = list[^1];
        list.RemoveAt(list.Count - 1);
    }

    /// <inheritdoc cref="FastEraseAt"/>
    public static bool FastErase<T>(this IList<T> list, T item)
    {
        int index = list.IndexOf(item);
        if (index < 0)
        {
            return false;
        }

        list.FastEraseAt(index);
        return true;
    }

    /// <summary>Removes all matches in one pass from the last element to the first.</summary>
    public static void FastRemoveAll<T>(this List<T> list, Predicate<T> predicate)
    {
        using var scope = new FastRemoveScope<T>(list);
        while (scope.GetNext(out T? item))
        {
            if (predicate(item))
            {
                scope.RemoveCurrent();
            }
        }
    }

    /// <summary>Removes what the other collection contains and keeps the order.</summary>
    public static void Exclude<T>(this List<T> list, ICollection<T> excluded) => list.RemoveAll(excluded.Contains);

    /// <summary>Removes what the other collection contains.</summary>
    public static void FastExclude<T>(this List<T> list, ICollection<T> excluded) =>
        list.FastRemoveAll(excluded.Contains);

    /// <summary>
    /// Walks a list from its last element to the first and removes some on the way; the list is cut once, at the end.
    /// Nothing else may change the list meanwhile.
    /// </summary>
    public struct FastRemoveScope<T>(List<T> list) : IDisposable
    {
        private readonly List<T> m_list = list;
        private readonly T[] m_backingArray = list.GetBackingArray();
        private int m_index = list.Count;
        private int m_finalCount = list.Count;

        public bool GetNext([MaybeNullWhen(false)] out T item)
        {
            if (m_index == 0)
            {
                item = default;
                return false;
            }

            item = m_backingArray[--m_index];
            return true;
        }

        /// <summary>Removes the element that was handed out last; once for each.</summary>
        public void RemoveCurrent() => m_backingArray[m_index] = m_backingArray[--m_finalCount];

        public readonly void Dispose() => m_list.RemoveRange(m_finalCount, m_list.Count - m_finalCount);
    }
}
