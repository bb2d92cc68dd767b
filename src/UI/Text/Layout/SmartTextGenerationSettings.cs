using System.Numerics;
using BrakmorTolvin.Engine;
using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.UI;

/// <summary>Everything beside the text itself that its layout depends on. Lengths are in design units.</summary>
public record struct SmartTextGenerationSettings
{
    public Font? font;
    public Vector2 pivot;

    /// <summary>Width and height of the box.</summary>
    public Vector2 generationExtents;
    public HorizontalWrapMode horizontalOverflow;
    public VerticalWrapMode verticalOverflow;
    public bool resizeTextForBestFit;

    /// <summary>Best fit looks at the width alone and keeps to the smallest size, for texts that are cut off after one line.</summary>
    public bool fitsOneLine;
    public int resizeTextMinSize;
    public int resizeTextMaxSize;
    public TextAnchor textAnchor;

    /// <summary>
    /// For wrapped texts: paragraphs that read to the left stand at the other side of the box. A single line stays with what is around it,
    /// unless <see cref="mirrorsSingleLine"/> is set as well.
    /// </summary>
    public bool mirrorsAnchor;
    public bool mirrorsSingleLine;
    public FontStyle fontStyle;
    public bool richText;

    /// <summary>Read the tags of plain texts in place of those of rich text.</summary>
    public bool plainMarkup;

    /// <summary>A factor on the height of each line but the first.</summary>
    public float lineSpacing;

    /// <summary>Added to every letter's advance, as a share of the font size.</summary>
    public float characterSpacing;
    public int fontSize;
    public Colour color;

    /// <summary>Align the drawn parts of letters, not the room that they take.</summary>
    public bool alignByGeometry;
    public BidiMode bidiMode;

    /// <summary>Narrow the text until no paragraph ends in a short line.</summary>
    public bool unruntWordFit;

    /// <summary>The share of the width below which a line is short.</summary>
    public float unruntRatio;
    public bool cacheForInputField;
}
