using System.Globalization;

namespace BrakmorTolvin.Talvex;

/// <summary>
/// Reads fields that an answer must have, converting where a value can be converted. A field that is missing or unreadable fails the
/// whole call; only <see cref="OrNone"/> lets one part of an answer be lost alone.
/// </summary>
internal static class AnswerValues
{
    private const string Mask = "***";

    public static string ToText(this ValueMap answer, string key) => Convert.ToString(answer[key], CultureInfo.InvariantCulture) ?? "";

    public static int ToInt(this ValueMap answer, string key) => Convert.ToInt32(answer[key], CultureInfo.InvariantCulture);

    public static long ToLong(this ValueMap answer, string key) => Convert.ToInt64(answer[key], CultureInfo.InvariantCulture);

    public static bool ToFlag(this ValueMap answer, string key) => Convert.ToBoolean(answer[key], CultureInfo.InvariantCulture);

    public static DateTime ToDate(this ValueMap answer, string key) => Convert.ToDateTime(answer[key], CultureInfo.InvariantCulture);

    /// <summary>None when there is no such field.</summary>
    public static int? ToOptionalInt(this ValueMap answer, string key) => answer.ContainsKey(key) ? answer.ToInt(key) : null;

    /// <inheritdoc cref="ToOptionalInt"/>
    public static string? ToOptionalText(this ValueMap answer, string key) => answer.ContainsKey(key) ? answer.ToText(key) : null;

    /// <inheritdoc cref="ToOptionalInt"/>
    public static DateTime? ToOptionalDate(this ValueMap answer, string key) => answer.ContainsKey(key) ? answer.ToDate(key) : null;

    public static ValueMap ToObject(this ValueMap answer, string key) => AsObject(answer[key]);

    public static List<object?> ToList(this ValueMap answer, string key) =>
        answer[key] as List<object?> ?? throw new FormatException($"\"{key}\" is no list.");

    public static ValueMap AsObject(object? value) => value as ValueMap ?? throw new FormatException("An object is missing in the answer.");

    /// <summary>What the reader makes; none, with a line in the log, when it meets a value of a hopeless kind.</summary>
    public static T? OrNone<T>(Func<T?> read) where T : class
    {
        try
        {
            return read();
        }
        catch (InvalidCastException exception)
        {
            Log.Error(LogID.TALVEX, "{0}", exception.Message);
            return null;
        }
    }

    /// <summary>The JSON of a part of an answer, without its secrets.</summary>
    public static string Describe(object? value) => JSON.Serialise(WithoutSecrets(value));

    private static object? WithoutSecrets(object? value) => value switch
    {
        ValueMap map => map.ToDictionary(
            static pair => pair.Key, static pair => pair.Key is "token" or "session_id" ? Mask : WithoutSecrets(pair.Value)),
        List<object?> list => list.ConvertAll(WithoutSecrets),
        _ => value,
    };
}
