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
            if (!ReferenceEquals(fontData.font, value))
            {
                fontData.font = value;
                RefreshActiveFont();
                SetAllDirty();
            }
        }
    }

    public string? globalFont
    {
        get => fontData.globalFont;
        set
        {
            if (fontData.globalFont != value)
            {
                fontData.globalFont = value;
                RefreshActiveFont();
                SetAllDirty();
            }
        }
    }

    public bool supportRichText
    {
        get => fontData.richText;
        set => Change(fontData.richText, value, static (data, value) => data.richText = value);
    }

    public bool resizeTextForBestFit
    {
        get => fontData.bestFit;
        set => Change(fontData.bestFit, value, static (data, value) => data.bestFit = value);
    }

    public int resizeTextMinSize
    {
        get => fontData.minSize;
        set => Change(fontData.minSize, value, static (data, value) => data.minSize = value);
    }

    public int resizeTextMaxSize
    {
        get => fontData.maxSize;
        set => Change(fontData.maxSize, value, static (data, value) => data.maxSize = value);
    }

    public bool alignByGeometry
    {
        get => fontData.alignByGeometry;
        set => Change(fontData.alignByGeometry, value, static (data, value) => data.alignByGeometry = value);
    }

    public TextAnchor alignment
    {
        get => fontData.alignment;
        set => Change(fontData.alignment, value, static (data, value) => data.alignment = value);
    }

    public int fontSize
    {
        get => fontData.fontSize;
        set => Change(fontData.fontSize, value, static (data, value) => data.fontSize = value);
    }

    public FontStyle fontStyle
    {
        get => fontData.fontStyle;
        set => Change(fontData.fontStyle, value, static (data, value) => data.fontStyle = value);
    }

    public HorizontalWrapMode horizontalOverflow
    {
        get => fontData.horizontalOverflow;
        set => Change(fontData.horizontalOverflow, value, static (data, value) => data.horizontalOverflow = value);
    }

    public VerticalWrapMode verticalOverflow
    {
        get => fontData.verticalOverflow;
        set => Change(fontData.verticalOverflow, value, static (data, value) => data.verticalOverflow = value);
    }

    public float lineSpacing
    {
        get => fontData.lineSpacing;
        set => Change(fontData.lineSpacing, value, static (data, value) => data.lineSpacing = value);
    }

    private void Change<T>(T current, T value, Action<FontData, T> store)
    {
        if (!EqualityComparer<T>.Default.Equals(current, value))
        {
            store(fontData, value);
            SetAllDirty();
        }
    }
}
