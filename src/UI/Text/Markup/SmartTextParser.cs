namespace BrakmorTolvin.UI;

/// <summary>
/// Finds the markup tags of rich text. The text itself stays as it is; layout walks it and steps over the tags. A text whose
/// tags aren't properly nested has none at all, and shows them as characters.
/// </summary>
public static class SmartTextParser
{
    private static readonly TagName[] s_names =
    [
        new("b", TagType.Bold),
        new("i", TagType.Italic),
        new("s", TagType.Scale),
        new("c", TagType.Color),
        new("img", TagType.Image, OnlySelfClosing: true),
        new("lt", TagType.LessThan, OnlySelfClosing: true),
        new("gt", TagType.GreaterThan, OnlySelfClosing: true),
        new("zwsp", TagType.ZeroWidthSpace, OnlySelfClosing: true),
        new("nbsp", TagType.NonBreakingSpace, OnlySelfClosing: true),
        new("cs", TagType.CustomStyle),
    ];

    private static readonly Stack<TagType> s_tagNestingStackCache = [];

    /// <summary>What a tag does.</summary>
    public enum TagType
    {
        Bold,
        Italic,
        Scale,
        Color,
        Image,
        CustomStyle,
        LessThan,
        GreaterThan,
        ZeroWidthSpace,
        NonBreakingSpace,

        /// <summary>A size in design units, known to the markup of plain texts only.</summary>
        Size,
    }

    /// <summary>Whether a tag begins a range, ends one or stands alone.</summary>
    public enum TagMode
    {
        Opening,
        Closing,
        SelfClosing,
    }

    private static ReadOnlySpan<char> Delimiter => " />=\n\r\t";

    private static ReadOnlySpan<char> WhiteSpaceDelimiter => " \n\r\t";

    public static void Parse(ReadOnlySpan<char> text, List<Tag> result) => Parse(text, result, s_names);

    /// <summary>The text after the "=" of a tag, or nothing.</summary>
    public static string GetAttributeValue(ReadOnlySpan<char> text, in Tag tag) => GetAttribute(text, tag).ToString();

    internal static ReadOnlySpan<char> GetAttribute(ReadOnlySpan<char> text, in Tag tag)
    {
        int end = tag.ContentStart - (tag.Mode == TagMode.SelfClosing ? 2 : 1);
        return tag.AttributeStart < end && text[tag.AttributeStart] == '='
            ? text[(tag.AttributeStart + 1)..end].TrimEnd(WhiteSpaceDelimiter)
            : default;
    }

    internal static void Parse(ReadOnlySpan<char> text, List<Tag> result, TagName[] names)
    {
        result.Clear();
        int current = 0;
        while (ParseTag(text, ref current, result, names)) { }

        if (!IsNested(result))
        {
            result.Clear();
        }
    }

    private static bool ParseTag(ReadOnlySpan<char> text, ref int current, List<Tag> result, TagName[] names)
    {
        int start = IndexOf(text, '<', current);
        int end = start < 0 ? -1 : IndexOf(text, '>', start);
        if (end < 0)
        {
            return false;
        }

        TagMode mode = text[end - 1] == '/' && end - 1 > start + 1 ? TagMode.SelfClosing
            : text[start + 1] == '/' ? TagMode.Closing
            : TagMode.Opening;
        int nameStart = mode == TagMode.Closing ? start + 2 : start + 1;
        int nameEnd = nameStart + text[nameStart..].IndexOfAny(Delimiter);
        foreach (TagName name in names)
        {
            if (name.Fits(mode) && text[nameStart..nameEnd].Equals(name.Text, StringComparison.OrdinalIgnoreCase))
            {
                result.Add(new Tag(name.Type, mode, start, nameEnd, end + 1));
                current = end + 1;
                return true;
            }
        }

        current = nameStart;
        return true;
    }

    private static int IndexOf(ReadOnlySpan<char> text, char wanted, int from)
    {
        int found = text[from..].IndexOf(wanted);
        return found < 0 ? -1 : from + found;
    }

    private static bool IsNested(List<Tag> tags)
    {
        s_tagNestingStackCache.Clear();
        foreach (Tag tag in tags)
        {
            if (tag.Mode == TagMode.Opening)
            {
                s_tagNestingStackCache.Push(tag.Type);
            }
            else if (tag.Mode == TagMode.Closing && (!s_tagNestingStackCache.TryPop(out TagType open) || open != tag.Type))
            {
                return false;
            }
        }

        return s_tagNestingStackCache.Count == 0;
    }

    /// <summary>Where a tag stands: its "&lt;", what follows its name, and the text after it.</summary>
    public readonly record struct Tag(TagType Type, TagMode Mode, int TagStart, int AttributeStart, int ContentStart)
    {
        public override string ToString() =>
            $"[Tag type={Type} mode={Mode} tagStart={TagStart} attributeStart={AttributeStart} contentStart={ContentStart}]";
    }

    internal readonly record struct TagName(string Text, TagType Type, bool OnlySelfClosing = false)
    {
        public bool Fits(TagMode mode) => !OnlySelfClosing || mode == TagMode.SelfClosing;
    }
}
