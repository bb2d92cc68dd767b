using System.Numerics;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI.Tests;

/// <summary>Lays texts out and tells what each line shows.</summary>
public abstract class LayoutTest
{
    protected SmartTextGenerator Generator { get; } = new();

    protected static SmartTextGenerationSettings Settings { get; } = new()
    {
        font = Fonts.Main,
        fontSize = 20,
        lineSpacing = 1,
        color = Colour.White,
        richText = true,
        verticalOverflow = VerticalWrapMode.Overflow,
    };

    protected static float WidthOf(string text) => new SmartTextGenerator().GetPreferredWidth(text, Settings);

    /// <summary>A box that is as wide as a text and as high as a number of lines.</summary>
    protected static Vector2 BoxFor(string text, int lines = 1) => new(WidthOf(text) + 0.01f, Fonts.Main.LineHeight * 20 * lines);

    /// <summary>The shown letters from left to right, lines parted by "|".</summary>
    protected string Show(string text, SmartTextGenerationSettings settings)
    {
        Generator.Populate(text, settings);
        Dictionary<Glyph, char> names = [];
        foreach (char letter in text + "…()")
        {
            if (Fonts.Main.Find(letter) is { IsBlank: false } glyph)
            {
                names.TryAdd(glyph, letter);
            }
        }

        IEnumerable<SmartTextGenerator.PlacedGlyph> letters = Generator.Glyphs.Items.Take(Generator.Glyphs.Length);
        return string.Join('|', letters.GroupBy(static letter => letter.Pen.Y).OrderBy(static line => line.Key)
            .Select(line => string.Concat(line.OrderBy(static letter => letter.Pen.X).Select(letter =>
                names.GetValueOrDefault(letter.Glyph, '?')))));
    }
}
