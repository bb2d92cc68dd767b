/*
 * Thin wrappers around the .NET checks for text and enumerations.
 */
using System.Diagnostics.CodeAnalysis;

namespace BrakmorTolvin.Rules;

public static partial class TolvinHelpers
{
    public static bool IsNullOrWhiteSpace([NotNullWhen(false)] string? text) => string.IsNullOrWhiteSpace(text);

    public static bool TryParseEnum<T>(string? value, out T result) where T : struct, Enum => TryParseEnum(value, false, out result);

    /// <summary>
    /// A number written as text also succeeds, even when no member has it.
    /// </summary>
    public static bool TryParseEnum<T>(string? value, bool ignoreCase, out T result) where T : struct, Enum =>
        Enum.TryParse(value, ignoreCase, out result);
}
