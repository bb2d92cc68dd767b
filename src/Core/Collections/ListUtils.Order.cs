using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

public static partial class ListUtils
{
    public static T? RandomItem<T>(this IReadOnlyList<T> list) =>
        list.Count == 0 ? default : list[RandomSource.Shared.Next(list.Count)];

    /// <summary>A random element from <paramref name="startIndex"/> on, or null.</summary>
    public static object? RandomItem(this Array array, int startIndex) =>
        startIndex >= array.Length ? null : array.GetValue(RandomSource.Shared.Next(startIndex, array.Length));

    public static T? RandomAndRemove<T>(this IList<T> list)
    {
        if (list.Count == 0)
        {
            return default;
        }

        int index = RandomSource.Shared.Next(list.Count);
        T item = list[index];
        list.FastEraseAt(index);
        return item;
    }

    /// <param name="chance">The shared one by default.</param>
    public static void Shuffle<T>(this IList<T> list, RandomSource? chance = null)
    {
        chance ??= RandomSource.Shared;
        for (int n = list.Count; n > 1; n--)
        {
            list.SwapIndex(chance.Next(n), n - 1);
        }
    }

    /// <summary>Brings a random selection of <paramref name="n"/> elements to the front.</summary>
    public static void ShuffleForN<T>(this IList<T> list, int n)
    {
        for (int i = 0; i < Math.Min(n, list.Count); i++)
        {
            list.SwapIndex(i, RandomSource.Shared.Next(i, list.Count));
        }
    }

    /// <summary>Sorts in place and keeps the order of equal elements; for short or nearly sorted lists.</summary>
    public static void InsertionSort<T>(this IList<T> list, Comparison<T> comparison)
    {
        for (int i = 1; i < list.Count; i++)
        {
            T item = list[i];
            int j = i;
            for (; j > 0 && comparison(list[j - 1], item) > 0; j--)
            {
                list[j] = list[j - 1];
            }

            list[j] = item;
        }
    }

    public static void InsertionSort<T>(this IList<T> list, IComparer<T> comparer) =>
        list.InsertionSort(comparer.Compare);

    public static void InsertionSort<T>(this IList<T> list)
        where T : IComparable<T> => list.InsertionSort(Comparer<T>.Default);
}
