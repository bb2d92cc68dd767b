// Makes src/UI/Text/Unicode/UnicodeData.txt from the Unicode Character Database (Debian package unicode-data):
//   dotnet run --project tools/UnicodeData -- DATABASE_FOLDER src/UI/Text/Unicode/UnicodeData.txt
using System.Globalization;

const int LastCodeUnit = 0xFFFF;

if (args is not [var database, var output])
{
    Console.Error.WriteLine("Usage: UnicodeData DATABASE_FOLDER OUTPUT_FILE");
    return 1;
}

string[] lines =
[
    "# Facts about single UTF-16 code units, made by tools/UnicodeData. Code points are hexadecimal.",
    "# Source: " + File.ReadLines(Path.Combine(database, "extracted/DerivedBidiClass.txt")).First().Trim('#', ' '),
    "@bidi first last class (what isn't listed is L)",
    .. BidiClasses(),
    "@arabic letter isolated [final | initial medial final]",
    .. ArabicForms(),
    "@brackets opening closing",
    .. Brackets(),
];
File.WriteAllText(output, string.Join('\n', lines) + '\n');
return 0;

IEnumerable<string> BidiClasses()
{
    string[] classes = new string[LastCodeUnit + 1];
    foreach (string[] fields in Read("extracted/DerivedBidiClass.txt"))
    {
        string[] range = fields[0].Split("..");
        for (int i = Hex(range[0]), last = Hex(range[^1]); i <= last && i <= LastCodeUnit; i++)
        {
            classes[i] = fields[1];
        }
    }

    for (int first = 0; first <= LastCodeUnit;)
    {
        int last = first;
        while (last < LastCodeUnit && classes[last + 1] == classes[first])
        {
            last++;
        }

        if (classes[first] is not (null or "L"))
        {
            yield return $"{first:X4} {last:X4} {classes[first]}";
        }

        first = last + 1;
    }
}

// A presentation form names its place in the word and the one letter that it stands for: "<initial> 0628".
IEnumerable<string> ArabicForms()
{
    var forms = new SortedDictionary<int, Dictionary<string, int>>();
    foreach (string[] fields in Read("UnicodeData.txt"))
    {
        if (fields[5].Split(' ') is ["<isolated>" or "<initial>" or "<medial>" or "<final>", string letter]
            && Hex(letter) is >= 0x0600 and <= 0x06FF and var code)
        {
            forms.TryAdd(code, []);
            forms[code][fields[5].Split(' ')[0]] = Hex(fields[0]);
        }
    }

    // The shaper joins lam and alef before it looks for forms, so the ligature counts as a letter.
    forms[0xFEFB] = new() { ["<isolated>"] = 0xFEFB, ["<final>"] = 0xFEFC };

    string[] order = ["<isolated>", "<initial>", "<medial>", "<final>"];
    return forms.Select(letter => string.Join(' ',
        order.Where(letter.Value.ContainsKey).Select(form => letter.Value[form]).Prepend(letter.Key)
            .Select(code => code.ToString("X4"))));
}

// Quotation marks are no brackets to the database, but are mirrored the same way.
IEnumerable<string> Brackets() => Read("BidiBrackets.txt")
    .Where(fields => fields[2] == "o" && Hex(fields[0]) <= LastCodeUnit)
    .Select(fields => $"{fields[0]} {fields[1]}")
    .Concat(["00AB 00BB", "2039 203A"])
    .Order(StringComparer.Ordinal);

IEnumerable<string[]> Read(string file) => File.ReadLines(Path.Combine(database, file))
    .Select(line => line.Split('#')[0])
    .Where(line => line.Length > 0)
    .Select(line => line.Split(';', StringSplitOptions.TrimEntries));

static int Hex(string text) => int.Parse(text, NumberStyles.HexNumber, CultureInfo.InvariantCulture);
