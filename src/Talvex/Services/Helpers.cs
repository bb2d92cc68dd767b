/*
 * Looks up single fields in an answer's map by key and type, and writes whole answers into the log
 * as indented text. TryGetTypedValue sends the number types to TryGetNumericValue, which converts
 * between them, while other types must match exactly. When a lookup fails, both return false and
 * leave the caller's default in the out value. LogResponse and AppendValue call each other to walk
 * nested maps and lists, sharing one StringBuilder.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text;

namespace BrakmorTolvin.Talvex;

/// <summary>Reads fields out of answers. A field that is missing or of another kind is simply not there.</summary>
public static class Helpers
{
    public static readonly DateTime EpochTimeStamp = DateTime.UnixEpoch;

    /// <summary>
    /// Checked against both the type asked for and the type found. A bool, a decimal or the text
    /// "12" is therefore no number here, and the lookup returns false.
    /// </summary>
    private static readonly HashSet<Type> s_numericOutputTypes =
        [typeof(byte), typeof(short), typeof(int), typeof(long), typeof(float), typeof(double)];

    /// <exception cref="OverflowException">The number doesn't fit into the type that is asked for.</exception>
    public static bool TryGetTypedValue<T>(ValueMap? dictionary, string key, [NotNullWhen(true)] out T? value) =>
        TryGetTypedValue(dictionary, key, default, out value);

    /// <inheritdoc cref="TryGetTypedValue{T}(ValueMap?, string, out T)"/>
    public static bool TryGetTypedValue<T>(ValueMap? dictionary, string key, T? defaultValue, [NotNullWhen(true)] out T? value)
    {
        if (s_numericOutputTypes.Contains(typeof(T)))
        {
            return TryGetNumericValue(dictionary, key, defaultValue, out value);
        }

        if (dictionary is not null && dictionary.TryGetValue(key, out object? found) && found is T typed)
        {
            value = typed;
            return true;
        }

        value = defaultValue;
        return false;
    }

    /// <inheritdoc cref="TryGetTypedValue{T}(ValueMap?, string, out T)"/>
    public static bool TryGetNumericValue<T>(ValueMap? dictionary, string key, T? defaultValue, [NotNullWhen(true)] out T? value)
    {
        value = defaultValue;
        if (dictionary?.GetValueOrDefault(key) is not { } number || !s_numericOutputTypes.Contains(number.GetType()))
        {
            return false;
        }

        // A cast would fail on a boxed value of another number type, so it is converted. Fractions
        // asked for as whole numbers round to the nearest, halves to the even one: 2.5 gives 2 and
        // 3.5 gives 4.
        value = (T)Convert.ChangeType(number, typeof(T), CultureInfo.InvariantCulture);
        return true;
    }

    public static DateTime EpochTimeToUTCTime(long seconds) => EpochTimeStamp.AddSeconds(seconds);

    /// <summary>
    /// The items 5 and 7 give "[0: 5, 1: 7, ]"; an empty list gives "[]" and null an empty text.
    /// </summary>
    public static string ListToString<T>(IReadOnlyList<T>? list) =>
        list is null ? "" : $"[{string.Concat(list.Select(static (item, index) => $"{index}: {item}, "))}]";

    /// <summary>Writes an answer into the log. Never hand it one that holds a session or a token.</summary>
    public static void LogResponse(ValueMap? dictionary, int indent = 0, StringBuilder? builder = null)
    {
        if (dictionary is null)
        {
            return;
        }

        StringBuilder text = builder ?? new StringBuilder();
        text.Append('\t', indent).AppendLine("{");
        foreach ((string key, object? value) in dictionary)
        {
            text.Append('\t', indent + 1).Append(key).Append(": ");
            AppendValue(text, value, indent + 1);
        }

        text.Append('\t', indent).AppendLine("}");
        // Only the outermost call made its own builder, so only it logs. Nested calls get the
        // builder passed in, which keeps one answer in one log entry.
        if (builder is null)
        {
            Log.Info(LogID.TALVEX, "{0}", text);
        }
    }

    private static void AppendValue(StringBuilder text, object? value, int indent)
    {
        switch (value)
        {
            case ValueMap map:
                // AppendLine runs before the call and ends the "key: " line, so the nested brace
                // starts on its own line.
                LogResponse(map, indent, text.AppendLine());
                break;
            case IList list:
                text.AppendLine().Append('\t', indent).AppendLine("{");
                foreach (object? item in list)
                {
                    AppendValue(text, item, indent + 1);
                }

                text.Append('\t', indent).AppendLine("}");
                break;
            default:
                text.AppendLine(Convert.ToString(value, CultureInfo.InvariantCulture));
                break;
        }
    }
}
