/*
 * Capitalises a rich text in one pass from left to right: the stretches between the parsed tags go
 * through the cultured formatter, while the tags are copied unchanged.
 */
using System.Diagnostics.CodeAnalysis;
using BrakmorTolvin.Core;
using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.UI;

/// <summary>Writes a rich text in capitals and leaves its markup alone.</summary>
public static class RichTextCapitalise
{
    /// <summary>
    /// Shared by all calls, so two of them must not overlap.
    /// </summary>
    private static readonly List<SmartTextParser.Tag> s_tags = [];

    [return: NotNullIfNotNull(nameof(text))]
    public static string? ToUpperRichText(string? text)
    {
        if (text is null)
        {
            return null;
        }

        SmartTextParser.Parse(text, s_tags);
        using var scope = new SharedStringBuilderScope();
        int start = 0;
        foreach (SmartTextParser.Tag tag in s_tags)
        {
            // With "a<b>c", "A" and then "<b>" are appended here; "c" is left to the call after
            // the loop.
            CulturedCapitaliseFormatter.ToUpper(text, start, tag.TagStart, scope.Builder);
            scope.Builder.Append(text, tag.TagStart, tag.ContentStart - tag.TagStart);
            start = tag.ContentStart;
        }

        CulturedCapitaliseFormatter.ToUpper(text, start, text.Length, scope.Builder);
        return scope.ToString();
    }
}
