/*
 * Prints a line for each visible label in the loaded scenes that looks squeezed. Report picks the
 * labels, and Find judges the glyphs that the label's own generator last placed, so texts must
 * have been laid out before.
 */
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Preview;

/// <summary>Names the texts on show that are too long: written much smaller than meant, ended by dots, or taller than their place.</summary>
internal static class SqueezedTexts
{
    private const float SmallestShare = .72f;

    public static void Report(string language)
    {
        foreach (Label label in Scenes.FindAll<Label>())
        {
            // A world matrix with determinant 0, as when something is scaled to nothing, leaves
            // nothing to see.
            if (label.IsActiveAndEnabled && label.Object.World.GetDeterminant() != 0 && Find(label) is { } fault)
            {
                Console.WriteLine($"{language}: {fault}: {label.Text.ReplaceLineEndings(" / ")}");
            }
        }
    }

    private static string? Find(Label label)
    {
        SmartTextGenerator.SimpleDynamicArray<SmartTextGenerator.PlacedGlyph> all = label.cachedSmartTextGenerator.Glyphs;
        SmartTextGenerator.PlacedGlyph[] letters = all.Items[..all.Length];
        if (letters.Length == 0)
        {
            return null;
        }

        int size = letters[0].Size;
        Glyph? dots = Fonts.Main.Find('…');
        if (!label.Text.Contains('…') && letters.Any(letter => letter.Glyph == dots))
        {
            return "cut";
        }

        if (size < label.Size * SmallestShare)
        {
            return $"{size} of {label.Size}";
        }

        // The pens span one line less than the text has, hence the added size: pens 30 apart at
        // size 20 give 50, too tall for a place under 40.
        float height = letters[^1].Pen.Y - letters[0].Pen.Y + size;
        return label.Overflow == HorizontalWrapMode.Wrap && height > label.Object.Rect!.Height + size / 2f ? "too tall" : null;
    }
}
