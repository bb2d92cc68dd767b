namespace BrakmorTolvin.Core;

/// <summary>Orders by the first comparer that tells two elements apart. The game itself doesn't use it.</summary>
public sealed class CompositeSorter<T>(params IComparer<T>[] comparers) : IComparer<T>
{
    private readonly IComparer<T>[] m_comparers = comparers;

    public int Compare(T? x, T? y)
    {
        foreach (IComparer<T> comparer in m_comparers)
        {
            int result = comparer.Compare(x, y);
            if (result != 0)
            {
                return result;
            }
        }

        return 0;
    }
}
