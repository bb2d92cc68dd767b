using System.Globalization;

namespace BrakmorTolvin.Rules;

/// <summary>
/// Reads rows of game data and saved progress. A missing key gives the value that the caller names; a value of the wrong kind never
/// fails, except where a method says so.
/// </summary>
public static class ValueMapExtensions
{
    public static string GetText(this ValueMap map, string key, string otherwise = "") =>
        map.TryGetValue(key, out object? value) ? Convert.ToString(value, CultureInfo.InvariantCulture) ?? otherwise : otherwise;

    public static int GetInt(this ValueMap map, string key, int otherwise = 0) =>
        map.TryGetValue(key, out object? value) ? JSONTools.ReadInt(value) : otherwise;

    public static double GetDouble(this ValueMap map, string key, double otherwise = 0) =>
        map.TryGetValue(key, out object? value) ? Amounts.Finite(JSONTools.ReadDouble(value)) : otherwise;

    public static bool GetBool(this ValueMap map, string key, bool otherwise = false) =>
        map.TryGetValue(key, out object? value) ? ToBool(value, otherwise) : otherwise;

    public static ValueMap? GetMap(this ValueMap map, string key) => map.GetValueOrDefault(key) as ValueMap;

    public static List<object?> GetList(this ValueMap map, string key) => map.GetValueOrDefault(key) as List<object?> ?? [];

    /// <exception cref="FormatException">The name is no member of the enumeration.</exception>
    public static T GetEnum<T>(this ValueMap map, string key, T otherwise = default) where T : struct, Enum =>
        !map.ContainsKey(key) ? otherwise
        : Enum.TryParse(map.GetText(key), out T value) && Enum.IsDefined(value) ? value
        : throw new FormatException($"\"{map.GetText(key)}\" in column \"{key}\" is no {typeof(T).Name}.");

    /// <summary>A number that the game can't do without, such as a price.</summary>
    /// <exception cref="FormatException">The number is missing, negative or not finite.</exception>
    public static double GetAmount(this ValueMap map, string key)
    {
        double amount = map.TryGetValue(key, out object? value) ? JSONTools.ReadDouble(value) : double.NaN;
        bool isNumber = value is not string text || double.TryParse(text, CultureInfo.InvariantCulture, out _);
        return isNumber && value is not null && double.IsFinite(amount) && amount >= 0
            ? amount
            : throw new FormatException($"\"{map.GetText(key)}\" in column \"{key}\" is no amount.");
    }

    public static bool ToBool(object? value, bool otherwise) => value switch
    {
        bool flag => flag,
        string text => bool.TryParse(text, out bool flag) ? flag : otherwise,
        long number => number != 0,
        double number => number != 0,
        _ => otherwise,
    };
}
