using System.Globalization;

namespace BrakmorTolvin.Rules;

/// <summary>Helpers for sets, and for maps whose values are texts.</summary>
public static class CollectionExt
{
    public static List<T> ToList<T>(this HashSet<T> set) => [.. set];

    public static HashSet<T> Except<T>(this HashSet<T> hashSet, HashSet<T> otherHashset)
    {
        HashSet<T> rest = [.. hashSet];
        rest.ExceptWith(otherHashset);
        return rest;
    }

    /// <summary>Reads a whole number, a number, a switch or a text; nothing for a missing key and any other type.</summary>
    /// <exception cref="FormatException">The stored text is no such value.</exception>
    public static T? GetValue<T>(this Dictionary<int, object> dictionary, int key)
    {
        if (!dictionary.TryGetValue(key, out object? value))
        {
            return default;
        }

        object? result = default(T) switch
        {
            int => int.Parse((string)value, CultureInfo.InvariantCulture),
            float => float.Parse((string)value, CultureInfo.InvariantCulture),
            bool => bool.Parse((string)value),
            _ => typeof(T) == typeof(string) ? value : null,
        };
        return result is T found ? found : default;
    }
}
