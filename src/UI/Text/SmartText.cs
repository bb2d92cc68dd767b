/*
 * Holds the content and settings of a rich text and hands them to the layout and drawing of
 * TextGraphic. Setters go through Set or SetAllDirty, and the next layout collects the values with
 * GetGenerationSettings. While enabled, the text also listens to the language, its image set and
 * the lists of master colours and global fonts, whose changes alter the result without altering
 * any field here. Those handlers invalidate both generators before they ask for a new layout.
 */
using System.Numerics;
using BrakmorTolvin.Engine;
using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.UI;

/// <summary>A text with markup, inline images, named styles and a chosen reading direction.</summary>
public sealed partial class SmartText : TextGraphic, IColoured
{
    private FontData m_fontData = FontData.defaultFontData;
    private string m_text = "";
    private BidiSetting m_bidiSetting;
    private AInlineImageSet? m_imageSet;
    private Colour m_colour = Colour.White;
    private bool m_cacheForInputField;

    /// <summary>
    /// True between OnEnabled and OnDisabled. StartListening and StopListening do nothing without
    /// it, so a disabled text can change its image set without subscribing to anything.
    /// </summary>
    [NotStored]
    private bool m_isListening;

    /// <summary>How a text finds its reading direction.</summary>
    public enum BidiSetting
    {
        /// <summary>
        /// The numbers matter because rtlMode casts between the two enums: 0, 2 and 3 mean the same
        /// in both, so renumbering one would change what the other selects.
        /// </summary>
        Off = 0,
        UseGlobalFlag = 2,
        DetectFromText = 3,
        LeftToRight = 4,
        RightToLeft = 5,
    }

    /// <summary>Older names of the first values of <see cref="BidiSetting"/>.</summary>
    public enum RightToLeftMode
    {
        Never,
        Always,
        CheckGlobalFlag,
        DetectFromText,
    }

    /// <summary>
    /// What is not offered as a property of the text itself is set here, followed by <see cref="TextGraphic.SetAllDirty"/>.
    /// </summary>
    public ref FontData fontData => ref m_fontData;

    /// <summary>The font that is really used.</summary>
    [field: NotStored]
    public Font? activeFont { get; private set; }

    /// <summary>
    /// Null is stored as an empty string. Strings are compared by content, so setting an equal text
    /// again costs no layout.
    /// </summary>
    public string text
    {
        get => m_text;
        set => Set(ref m_text, value ?? "");
    }

    public Colour color
    {
        get => m_colour;
        set => Set(ref m_colour, value);
    }

    Colour IColoured.Colour
    {
        get => color;
        set => color = value;
    }

    public AInlineImageSet? imageSet
    {
        get => m_imageSet;
        set
        {
            if (!ReferenceEquals(m_imageSet, value))
            {
                // Must run while the field still holds the old set; otherwise the handler would
                // stay on that set and be removed from the new one.
                StopListening();
                m_imageSet = value;
                StartListening();
                SetAllDirty();
            }
        }
    }

    public BidiSetting bidiSetting
    {
        get => m_bidiSetting;
        set => Set(ref m_bidiSetting, value);
    }

    /// <summary>
    /// Another view of bidiSetting without a state of its own. LeftToRight and RightToLeft read as
    /// 4 and 5, which have no name in this enum.
    /// </summary>
    public RightToLeftMode rtlMode
    {
        get => (RightToLeftMode)m_bidiSetting;
        set => bidiSetting = (BidiSetting)value;
    }

    /// <summary>Also makes the tables that an input field needs.</summary>
    public bool cacheForInputField
    {
        get => m_cacheForInputField;
        set => Set(ref m_cacheForInputField, value);
    }

    protected override ReadOnlySpan<char> Characters => m_text;

    protected override AInlineImageSet? Images => m_imageSet;

    protected override Font? Font => activeFont;

    /// <summary>
    /// Called for drawing with the size of the rectangle, and for measuring with zero for each
    /// extent that is left open. UseGlobalFlag is resolved here, at the time of the call, which is
    /// why a change of language has to bring about a new layout. Without a rectangle the pivot is
    /// the centre.
    /// </summary>
    public override SmartTextGenerationSettings GetGenerationSettings(Vector2 extents) => new()
    {
        font = activeFont,
        pivot = Object.Rect?.Pivot ?? new Vector2(0.5f),
        generationExtents = extents,
        fontSize = fontData.fontSize,
        resizeTextMinSize = fontData.minSize,
        resizeTextMaxSize = fontData.maxSize,
        resizeTextForBestFit = fontData.bestFit,
        bidiMode = m_bidiSetting switch
        {
            BidiSetting.UseGlobalFlag => s_bidiMode,
            BidiSetting.DetectFromText => BidiMode.DetectFromText,
            BidiSetting.LeftToRight => BidiMode.LeftToRight,
            BidiSetting.RightToLeft => BidiMode.RightToLeft,
            _ => BidiMode.Off,
        },
        textAnchor = fontData.alignment,
        alignByGeometry = fontData.alignByGeometry,
        richText = fontData.richText,
        lineSpacing = fontData.lineSpacing,
        characterSpacing = fontData.characterSpacing,
        fontStyle = fontData.fontStyle,
        horizontalOverflow = fontData.horizontalOverflow,
        verticalOverflow = fontData.verticalOverflow,
        unruntWordFit = fontData.unruntWordFit,
        unruntRatio = fontData.unruntRatio,
        color = m_colour,
        cacheForInputField = m_cacheForInputField,
    };

    /// <summary>
    /// The fallback to the text's own font covers a missing name or list, not a name the list
    /// doesn't know: that leaves activeFont null, and Draw then shows nothing.
    /// </summary>
    public void RefreshActiveFont() => activeFont = !string.IsNullOrEmpty(fontData.globalFont) && GlobalFontList.Instance is { } fonts
        ? fonts.GetFont(fontData.globalFont).Font
        : fontData.font ?? Fonts.Main;

    protected override void OnEnabled()
    {
        // Set first, because StartListening returns at once without it.
        m_isListening = true;
        StartListening();
        // Changes made while the text was disabled raised no handler here, so the font and both
        // generators are renewed now.
        GlobalFontListChanged();
    }

    protected override void OnDisabled()
    {
        // Comes before the flag is cleared, or nothing would be unsubscribed.
        StopListening();
        m_isListening = false;
    }

    private void StartListening()
    {
        if (!m_isListening)
        {
            return;
        }

        // This event is static and would keep the text alive for as long as it stayed subscribed,
        // so each subscription here needs its counterpart in StopListening.
        LanguageSettingChanged += GlobalFontListChanged;
        m_imageSet?.OnImageSetChanged += ColourSetChanged;
        MasterColourList.Instance?.OverrideSetChanged += ColourSetChanged;
        GlobalFontList.Instance?.OverrideSetChanged += GlobalFontListChanged;
    }

    private void StopListening()
    {
        if (!m_isListening)
        {
            return;
        }

        LanguageSettingChanged -= GlobalFontListChanged;
        m_imageSet?.OnImageSetChanged -= ColourSetChanged;
        MasterColourList.Instance?.OverrideSetChanged -= ColourSetChanged;
        GlobalFontList.Instance?.OverrideSetChanged -= GlobalFontListChanged;
    }

    /// <summary>The text and its settings are the same, but names in them now mean something else.</summary>
    private void ColourSetChanged()
    {
        // SetAllDirty only causes the generators to be asked again, with text and settings that
        // may equal the previous ones, so their earlier results are invalidated first.
        cachedSmartTextGenerator.Invalidate();
        cachedSmartTextGeneratorForLayout.Invalidate();
        SetAllDirty();
    }

    private void GlobalFontListChanged()
    {
        // The font comes first, so that whatever is laid out after the invalidation gets the new
        // one through GetGenerationSettings.
        RefreshActiveFont();
        ColourSetChanged();
    }
}
