namespace BrakmorTolvin.Rules;

/// <summary>Random picks, shuffling and removal. Chance is <see cref="RandomSource.Shared"/> unless named, one draw a pick.</summary>
public static class ArrayExtensions
{
    public static T? GetRandom<T>(this List<T>? list) => list is { Count: > 0 } ? list[RandomSource.Shared.Next(list.Count)] : default;

    public static T? GetRandom<T>(this T[]? array) => array is { Length: > 0 } ? array[RandomSource.Shared.Next(array.Length)] : default;

    public static T? RemoveRandom<T>(this List<T>? list) =>
        list is { Count: > 0 } ? list.TakeAt(RandomSource.Shared.Next(list.Count)) : default;

    public static T? RemoveLast<T>(this List<T> list) => list.Count > 0 ? list.TakeAt(list.Count - 1) : default;

    public static T Last<T>(this List<T> list) => list[^1];

    /// <summary>Draws once for each position, also for the last one: a saved seed gives the same order again.</summary>
    public static void Shuffle<T>(this List<T> list, RandomSource? chance = null)
    {
        chance ??= RandomSource.Shared;
        for (int index = 0; index < list.Count; index++)
        {
            int other = chance.Next(index, list.Count);
            (list[index], list[other]) = (list[other], list[index]);
        }
    }

    /// <summary>Removes one equal element for each item.</summary>
    public static void RemoveRange<T>(this List<T> list, IEnumerable<T> items)
    {
        foreach (T item in items)
        {
            list.Remove(item);
        }
    }

    /// <summary>Removes what the condition holds for, and returns it.</summary>
    public static List<T> RemoveIf<T>(this List<T> list, Predicate<T> pred)
    {
        List<T> removed = list.FindAll(pred);
        list.RemoveRange(removed);
        return removed;
    }

    public static int CountIf<T>(this List<T> list, Predicate<T> pred)
    {
        int count = 0;
        foreach (T item in list)
        {
            count += pred(item) ? 1 : 0;
        }

        return count;
    }

    /// <summary>An empty entry is never found.</summary>
    public static bool Contains<T>(this T[] array, T element)
    {
        foreach (T item in array)
        {
            if (item is not null && item.Equals(element))
            {
                return true;
            }
        }

        return false;
    }

    /// <exception cref="InvalidCastException">An entry is of another type.</exception>
    public static T[] Cast<T>(this Array array) => [.. Enumerable.Cast<T>(array)];

    public static void Set<T>(this T[] array, T value) => Array.Fill(array, value);

    private static T TakeAt<T>(this List<T> list, int index)
    {
        T item = list[index];
        list.RemoveAt(index);
        return item;
    }
}
