using BrakmorTolvin.Engine;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Preview;

/// <summary>Names the texts on show that are so long that they are written much smaller than meant, or cut off.</summary>
internal static class SqueezedTexts
{
    private const float SmallestShare = .72f;

    public static void Report(string language)
    {
        foreach (Label label in Scenes.FindAll<Label>())
        {
            SmartTextGenerator.SimpleDynamicArray<SmartTextGenerator.PlacedGlyph> letters = label.cachedSmartTextGenerator.Glyphs;
            bool isShown = label.IsActiveAndEnabled && label.Object.World.GetDeterminant() != 0;
            if (isShown && letters.Length > 0 && letters.Items[0].Size < label.Size * SmallestShare)
            {
                Console.WriteLine($"{language}: {letters.Items[0].Size} of {label.Size}: {label.Text}");
            }
        }
    }
}
