using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>The font of a rich text and how it fills its rectangle.</summary>
public sealed record FontData
{
    public static FontData defaultFontData => new();

    /// <summary>A name in the <see cref="GlobalFontList"/>, which wins over <see cref="font"/>.</summary>
    public string? globalFont { get; set; }

    /// <summary>None for the font that the whole game is written in.</summary>
    public Font? font { get; set; }

    public int fontSize { get; set; } = 14;

    public FontStyle fontStyle { get; set; }

    public bool bestFit { get; set; }

    public int minSize { get; set; } = 10;

    public int maxSize { get; set; } = 40;

    public bool alignByGeometry { get; set; }

    public TextAnchor alignment { get; set; }

    public bool richText { get; set; } = true;

    public HorizontalWrapMode horizontalOverflow { get; set; }

    public VerticalWrapMode verticalOverflow { get; set; }

    public float lineSpacing { get; set; } = 1;

    public float characterSpacing { get; set; }

    public bool unruntWordFit { get; set; }

    public float unruntRatio { get; set; } = 0.2f;
}
