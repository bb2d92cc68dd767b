using Marks = BrakmorTolvin.Localisation.ThaiReformatting;

namespace BrakmorTolvin.UI;

/// <summary>Moves the vowels and tone marks of Thai text in a paragraph's working text.</summary>
public static class ThaiReformatting
{
    public static void Process(BidiContextSegment contextSegment)
    {
        char[] text = contextSegment.Context.Text;
        for (int i = contextSegment.Start + 1; i < contextSegment.End; i++)
        {
            Marks.FixCharacter(text, i, text[i - 1]);
        }
    }
}
