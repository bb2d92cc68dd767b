using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

public sealed partial class SmartTextGenerator
{
    /// <summary>Room for the caret behind the last letter.</summary>
    internal const float LineEndWidth = 2;

    /// <summary>One entry of a line: a letter, an inline image, or the mark that ends the line.</summary>
    private struct CharData
    {
        /// <summary>Its place in the text.</summary>
        public int CharIndex;

        /// <summary>The character; for an inline image 0 minus its number in the image set.</summary>
        public int Index;
        public float Advance;
        public int Size;
        public Colour Color;

        /// <summary>None for images and line ends.</summary>
        public Glyph? Glyph;

        /// <summary>Draws nothing, but gives the caret a place at the end of the line.</summary>
        public static CharData LineEnd(int charIndex, int character) =>
            new() { CharIndex = charIndex, Index = character, Advance = LineEndWidth };
    }

    /// <summary>How letters look at one point of the text.</summary>
    private struct Style
    {
        public FontStyle FontStyle;
        public int FontSize;

        /// <summary>The height that inline images are sized to.</summary>
        public int GlyphHeight;
        public int CharacterSpacing;
        public Colour Color;
    }
}
