namespace BrakmorTolvin.UI;

/// <summary>Finds the few tags that the game's own texts use, such as "&lt;size=56&gt;" and "&lt;color=#f8e16b&gt;".</summary>
public static class PlainTextParser
{
    private static readonly SmartTextParser.TagName[] s_names =
    [
        new("b", SmartTextParser.TagType.Bold),
        new("i", SmartTextParser.TagType.Italic),
        new("size", SmartTextParser.TagType.Size),
        new("color", SmartTextParser.TagType.Color),
    ];

    public static void Parse(ReadOnlySpan<char> text, List<SmartTextParser.Tag> result) => SmartTextParser.Parse(text, result, s_names);
}
