using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>
/// Helpers for lists that are worked on every frame. Those whose name begins with Fast give up the order of the
/// elements for speed.
/// </summary>
public static partial class ListUtils
{
    public static bool Empty<T>(this ICollection<T> list) => list.Count == 0;

    public static bool EmptyOrNull<T>(this ICollection<T>? list) => list is null || list.Count == 0;

    public static void Add<T>(this List<T> list, T item, int count)
    {
        for (; count > 0; count--)
        {
            list.Add(item);
        }
    }

    public static void AddIfNotExist<T>(this IList<T> list, T item)
    {
        if (!list.Contains(item))
        {
            list.Add(item);
        }
    }

    /// <summary>The first element or the default value. An extension would hide the one that throws.</summary>
    public static T? First<T>(IList<T> list) => list.Count == 0 ? default : list[0];

    /// <summary>The element <paramref name="countBack"/> places before the end, or the default value.</summary>
    public static T? Last<T>(IList<T> list, int countBack = 0) =>
        countBack >= list.Count ? default : list[list.Count - 1 - countBack];

    public static T PopLast<T>(this IList<T> list)
    {
        T last = list[^1];
        list.RemoveAt(list.Count - 1);
        return last;
    }

    public static void SwapIndex<T>(this IList<T> list, int a, int b) => (list[a], list[b]) = (list[b], list[a]);

    public static int CountIf<T>(this IList<T> list, Predicate<T> predicate)
    {
        int count = 0;
        for (int i = 0; i < list.Count; i++)
        {
            if (predicate(list[i]))
            {
                count++;
            }
        }

        return count;
    }

    public static bool ContainsReference<T>(this IReadOnlyList<T> list, T item)
        where T : class? => list.IndexOfReference(item) >= 0;

    public static int IndexOfReference<T>(this IReadOnlyList<T> list, T item)
        where T : class?
    {
        for (int i = 0; i < list.Count; i++)
        {
            if (ReferenceEquals(list[i], item))
            {
                return i;
            }
        }

        return -1;
    }

    public static bool ContainsValue<T>(this IReadOnlyList<T> list, T item) => list.IndexOfValue(item) >= 0;

    public static int IndexOfValue<T>(this IReadOnlyList<T> list, T item)
    {
        for (int i = 0; i < list.Count; i++)
        {
            if (EqualityComparer<T>.Default.Equals(list[i], item))
            {
                return i;
            }
        }

        return -1;
    }

    public static TTo[] CastDownToArray<TFrom, TTo>(this IList<TFrom> list) => [.. list.Cast<TTo>()];

    /// <summary>Switches the objects of all components that are still alive.</summary>
    public static void SetActive(this IReadOnlyList<Component?> components, bool active)
    {
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is { IsDestroyed: false } component)
            {
                component.Object.Active = active;
            }
        }
    }

    /// <summary>Switches all objects that are still alive.</summary>
    public static void SetActive(this IReadOnlyList<SceneObject?> objects, bool active)
    {
        for (int i = 0; i < objects.Count; i++)
        {
            if (objects[i] is { IsDestroyed: false } item)
            {
                item.Active = active;
            }
        }
    }

    /// <summary>Cuts the list, or fills it with default values.</summary>
    public static void Resize<T>(this IList<T> list, int targetSize)
    {
        while (list.Count > targetSize)
        {
            list.RemoveAt(list.Count - 1);
        }

        while (list.Count < targetSize)
        {
            list.Add(default!);
        }
    }
}
