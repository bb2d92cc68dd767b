/*
 * Shares a queue of text builders between threads, formats numbers and text, and searches strings.
 * Format borrows its builder through SharedStringBuilderScope, which calls Pop on first use and
 * Push at its end. The searches take and return indexes of the whole text, with -1 for no match.
 */
using System.Collections.Concurrent;
using System.Text;

namespace BrakmorTolvin.Core;

/// <summary>Text formatting through pooled builders, and character searches. Safe from any thread.</summary>
public static class StringUtils
{
    private static readonly ConcurrentQueue<StringBuilder> s_sharedStringBuilders = new([new StringBuilder()]);

    /// <summary>
    /// An empty queue gives a new builder, which joins the pool once it is pushed.
    /// </summary>
    public static StringBuilder Pop() =>
        s_sharedStringBuilders.TryDequeue(out StringBuilder? builder) ? builder : new StringBuilder();

    public static void Push(StringBuilder? builder)
    {
        if (builder is not null)
        {
            // Cleared before it is queued, because another thread may take it at once; the caller
            // must not touch it afterwards.
            s_sharedStringBuilders.Enqueue(builder.Clear());
        }
    }

    /// <summary>The composite format with its arguments in the process culture.</summary>
    public static string Format(string format, params ReadOnlySpan<object?> parameters)
    {
        using var scope = new SharedStringBuilderScope();
        // The text is made before the scope ends, which clears the builder.
        return scope.Builder.AppendFormat(null, format, parameters).ToString();
    }

    public static string FormatThousandSeperator(long value) => value.ToString("#,0");

    /// <summary>
    /// Rounds to a whole number: 1234.6 gives 1,235 where the culture groups with commas.
    /// </summary>
    public static string FormatThousandSeperator(float value) => value.ToString("#,0");

    /// <summary>The bytes of a text of hexadecimal digit pairs.</summary>
    public static byte[] HexToByteArray(string hex)
    {
        // The even part is decoded first, so "0G1" fails with a FormatException for its bad digit,
        // and "0A1" for its missing partner.
        byte[] bytes = Convert.FromHexString(hex.AsSpan(0, hex.Length & ~1));
        return int.IsEvenInteger(hex.Length)
            ? bytes
            : throw new ArgumentOutOfRangeException(nameof(hex), "The last digit has no partner.");
    }

    /// <summary>The first index from <paramref name="startIndex"/> on that matches, or -1.</summary>
    public static int IndexOf(string text, int startIndex, Predicate<char> match)
    {
        // A start equal to the length gives -1, but one beyond it throws at text[i].
        for (int i = startIndex; i != text.Length; i++)
        {
            if (match(text[i]))
            {
                return i;
            }
        }

        return -1;
    }

    /// <summary>The last index from <paramref name="startIndex"/> down that matches, or -1.</summary>
    public static int LastIndexOf(string text, int startIndex, Predicate<char> match)
    {
        for (int i = startIndex; i != -1; i--)
        {
            if (match(text[i]))
            {
                return i;
            }
        }

        return -1;
    }

    public static int IndexNotOf(string text, char value, int startIndex = 0) =>
        FromStart(text.AsSpan(startIndex).IndexOfAnyExcept(value), startIndex);

    public static int IndexNotOfAny(string text, char[] anyOf, int startIndex = 0) =>
        FromStart(text.AsSpan(startIndex).IndexOfAnyExcept(anyOf), startIndex);

    public static int LastIndexNotOf(string text, char value) => LastIndexNotOf(text, value, text.Length - 1);

    /// <summary>
    /// The start is inclusive, hence the + 1. An empty text comes with -1 from the shorter
    /// overload, which makes an empty slice and returns -1. The slice begins at 0, so its index
    /// needs no shift.
    /// </summary>
    public static int LastIndexNotOf(string text, char value, int startIndex) =>
        text.AsSpan(0, startIndex + 1).LastIndexOfAnyExcept(value);

    public static int LastIndexNotOfAny(string text, char[] anyOf) => LastIndexNotOfAny(text, anyOf, text.Length - 1);

    public static int LastIndexNotOfAny(string text, char[] anyOf, int startIndex) =>
        text.AsSpan(0, startIndex + 1).LastIndexOfAnyExcept(anyOf);

    /// <summary>
    /// Turns an index of the slice into one of the text: for "xxaab" without 'a' from 2 on, 2
    /// becomes 4. Adding the start to -1 would hide that nothing was found.
    /// </summary>
    private static int FromStart(int found, int startIndex) => found < 0 ? -1 : found + startIndex;
}
