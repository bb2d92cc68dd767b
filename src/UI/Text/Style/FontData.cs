using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>The font of a rich text and how it fills its rectangle.</summary>
public record struct FontData()
{
    public static FontData defaultFontData => new();

    /// <summary>A name in the <see cref="GlobalFontList"/>, which wins over <see cref="font"/>.</summary>
    public string? globalFont;

    /// <summary>None for the font that the whole game is written in.</summary>
    public Font? font;

    public int fontSize = 14;

    public FontStyle fontStyle;

    public bool bestFit;

    public int minSize = 10;

    public int maxSize = 40;

    public bool alignByGeometry;

    public TextAnchor alignment;

    public bool richText = true;

    public HorizontalWrapMode horizontalOverflow;

    public VerticalWrapMode verticalOverflow;

    public float lineSpacing = 1;

    public float characterSpacing;

    public bool unruntWordFit;

    public float unruntRatio = 0.2f;
}
