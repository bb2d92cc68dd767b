using System.Diagnostics.CodeAnalysis;

namespace BrakmorTolvin.Core;

/// <summary>
/// A read-only table for indexes that are sparse but come in long runs, such as the code points with some property.
/// A lookup is a binary search over the runs.
/// </summary>
public class StaticCompactGapArray<T>
{
    private StaticCompactArraySpan[] m_arraySpans = [];
    private T[] m_array = [];

    public T this[int index] =>
        TryGetValue(index, out T? item) ? item : throw new IndexOutOfRangeException();

    public bool TryGetValue(int index, [MaybeNullWhen(false)] out T item)
    {
        item = default;
        if (m_arraySpans.Length == 0)
        {
            return false;
        }

        int lo = 0;
        int hi = m_arraySpans.Length - 1;
        while (lo != hi)
        {
            int mid = (lo + hi + 1) / 2;
            if (index < m_arraySpans[mid].Start)
            {
                hi = mid - 1;
            }
            else
            {
                lo = mid;
            }
        }

        StaticCompactArraySpan span = m_arraySpans[lo];
        if (index < span.Start || index >= span.Start + span.Count)
        {
            return false;
        }

        item = m_array[span.BufferIndex + index - span.Start];
        return true;
    }

    /// <summary>Fills the table anew: add all items in ascending order, then dispose the scope.</summary>
    public PopulatorScope GetPopulatorScope() => new(this);

    /// <summary>Collects the items of a table and writes them into it at the end.</summary>
    public sealed class PopulatorScope : IDisposable
    {
        private readonly StaticCompactGapArray<T> m_staticCompactGapArray;
        private readonly List<StaticCompactArraySpan> m_tmpCompactArraySpans = [];
        private readonly List<T> m_tmpItemList = [];
        private int m_validIndexStart;

        internal PopulatorScope(StaticCompactGapArray<T> array) => m_staticCompactGapArray = array;

        public void AddItem(int index, T item)
        {
            if (m_validIndexStart >= 1 && index == m_validIndexStart)
            {
                StaticCompactArraySpan last = m_tmpCompactArraySpans[^1];
                m_tmpCompactArraySpans[^1] = last with { Count = last.Count + 1 };
            }
            else
            {
                m_tmpCompactArraySpans.Add(new(index, 1, m_tmpItemList.Count));
            }

            m_tmpItemList.Add(item);
            m_validIndexStart = index + 1;
        }

        public void Dispose()
        {
            m_staticCompactGapArray.m_arraySpans = [.. m_tmpCompactArraySpans];
            m_staticCompactGapArray.m_array = [.. m_tmpItemList];
        }
    }
}

/// <summary>A run of consecutive indexes and where its elements begin in the packed array.</summary>
public readonly record struct StaticCompactArraySpan(int Start, int Count, int BufferIndex);
