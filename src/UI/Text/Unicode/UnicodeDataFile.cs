/*
 * Turns an embedded text resource into the three lookups of a UnicodeData. Load reads the whole
 * text, Parse cuts it into sections and fields, and one reader per section fills a lookup through
 * its populator scope. Position alone tells the sections apart: classes, then letters, then
 * brackets.
 */
using System.Globalization;
using BrakmorTolvin.Core;

namespace BrakmorTolvin.UI;

/// <summary>Reads the character tables that tools/UnicodeData makes.</summary>
internal static class UnicodeDataFile
{
    public static UnicodeData Load(string name)
    {
        using Stream stream = typeof(UnicodeDataFile).Assembly.GetManifestResourceStream(name)
            ?? throw new FileNotFoundException("The game's character tables are missing.", name);
        using var reader = new StreamReader(stream);
        return Parse(reader.ReadToEnd());
    }

    private static UnicodeData Parse(string file)
    {
        // Text before the first '@' is dropped, as is the first non-empty line of each section.
        // The '@' line therefore needs a heading, or the section's first row would be lost.
        string[][][] sections = file.Split('@')[1..].Select(section =>
            section.Split('\n', StringSplitOptions.RemoveEmptyEntries)[1..].Select(line => line.Split(' ')).ToArray()).ToArray();
        return new UnicodeData(ReadClasses(sections[0]), ReadLetters(sections[1]), ReadBrackets(sections[2]));
    }

    private static UnicodeDataLookup ReadClasses(string[][] lines)
    {
        var lookup = new UnicodeDataLookup();
        using StaticCompactGapArray<UnicodeDataItem>.PopulatorScope scope = lookup.GetPopulatorScope();
        foreach (string[] line in lines)
        {
            var item = new UnicodeDataItem(Enum.Parse<BidiType>(line[2]));
            // Both ends count: "0041 005A L" adds 26 items. The counter is an int because a char
            // would wrap after FFFF and never pass the end.
            for (int i = Char(line[0]), last = Char(line[1]); i <= last; i++)
            {
                scope.AddItem(i, item);
            }
        }

        return lookup;
    }

    private static ArabicLetterVariantLookup ReadLetters(string[][] lines)
    {
        var lookup = new ArabicLetterVariantLookup();
        using StaticCompactGapArray<ArabicLetterVariant>.PopulatorScope scope = lookup.GetPopulatorScope();
        foreach (string[] line in lines)
        {
            // With three fields, as in "0627 FE8D FE8E", FE8D serves as isolated and initial form,
            // FE8E as medial and final.
            scope.AddItem(Char(line[0]), line.Length == 5
                ? new ArabicLetterVariant(Char(line[1]), Char(line[2]), Char(line[3]), Char(line[4]))
                : new ArabicLetterVariant(Char(line[1]), Char(line[^1])));
        }

        return lookup;
    }

    private static BracketDataLookup ReadBrackets(string[][] lines)
    {
        // Each line yields two entries; sorting hands them to the scope in ascending order,
        // whatever the order of the lines.
        var brackets = new SortedDictionary<char, BracketData>();
        foreach (string[] line in lines)
        {
            brackets[Char(line[0])] = new BracketData(Char(line[1]), Opening: true);
            brackets[Char(line[1])] = new BracketData(Char(line[0]), Opening: false);
        }

        var lookup = new BracketDataLookup();
        using StaticCompactGapArray<BracketData>.PopulatorScope scope = lookup.GetPopulatorScope();
        foreach ((char bracket, BracketData data) in brackets)
        {
            scope.AddItem(bracket, data);
        }

        return lookup;
    }

    private static char Char(string hex) => (char)ushort.Parse(hex, NumberStyles.HexNumber, CultureInfo.InvariantCulture);
}
