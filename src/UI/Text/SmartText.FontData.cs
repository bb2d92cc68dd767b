/*
 * Exposes fields of m_fontData as properties whose setters go through Set, which marks drawing and
 * layout as dirty only when the value differs. The next layout reads the values again through
 * GetGenerationSettings. The two font properties also call RefreshActiveFont, because layout uses
 * activeFont and not these fields. Writing through fontData skips both steps, so the caller has to
 * take them.
 */
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

// The values of the font data that a change of needs a new layout.
public sealed partial class SmartText
{
    /// <summary>None for the font that the whole game is written in.</summary>
    public Font? font
    {
        get => fontData.font;
        set
        {
            Set(ref m_fontData.font, value);
            RefreshActiveFont();
        }
    }

    /// <summary>
    /// A name that isn't empty wins over font while a GlobalFontList exists; otherwise font counts,
    /// and Fonts.Main if that is null.
    /// </summary>
    public string? globalFont
    {
        get => fontData.globalFont;
        set
        {
            Set(ref m_fontData.globalFont, value);
            // Has to follow Set, since it reads the name from the stored font data.
            RefreshActiveFont();
        }
    }

    public bool supportRichText
    {
        get => fontData.richText;
        set => Set(ref m_fontData.richText, value);
    }

    public bool resizeTextForBestFit
    {
        get => fontData.bestFit;
        set => Set(ref m_fontData.bestFit, value);
    }

    public int resizeTextMinSize
    {
        get => fontData.minSize;
        set => Set(ref m_fontData.minSize, value);
    }

    public int resizeTextMaxSize
    {
        get => fontData.maxSize;
        set => Set(ref m_fontData.maxSize, value);
    }

    public bool alignByGeometry
    {
        get => fontData.alignByGeometry;
        set => Set(ref m_fontData.alignByGeometry, value);
    }

    public TextAnchor alignment
    {
        get => fontData.alignment;
        set => Set(ref m_fontData.alignment, value);
    }

    public int fontSize
    {
        get => fontData.fontSize;
        set => Set(ref m_fontData.fontSize, value);
    }

    public FontStyle fontStyle
    {
        get => fontData.fontStyle;
        set => Set(ref m_fontData.fontStyle, value);
    }

    public HorizontalWrapMode horizontalOverflow
    {
        get => fontData.horizontalOverflow;
        set => Set(ref m_fontData.horizontalOverflow, value);
    }

    public VerticalWrapMode verticalOverflow
    {
        get => fontData.verticalOverflow;
        set => Set(ref m_fontData.verticalOverflow, value);
    }

    /// <summary>
    /// Set uses the default comparer, for which NaN equals NaN, so even setting that twice asks for
    /// only one layout.
    /// </summary>
    public float lineSpacing
    {
        get => fontData.lineSpacing;
        set => Set(ref m_fontData.lineSpacing, value);
    }
}
