using System.Numerics;
using BrakmorTolvin.Engine;
using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.UI;

/// <summary>
/// Lays a text out: tags, reading direction, lines, fitting sizes and alignment. All texts share its working memory, so that
/// a layout allocates nothing; it runs on the main thread only.
/// </summary>
public sealed partial class SmartTextGenerator
{
    private const int BIDI_CONTEXT_DEFAULT_CAPACITY = 128;
    private const int LargestFontSize = 512;

    private static char[] s_withoutTags = [];

    private readonly List<SmartTextParser.Tag> m_tagList = [];
    private readonly List<ImageRect> m_images = [];
    private readonly SimpleDynamicArray<PlacedGlyph> m_glyphs;
    private SmartTextGenerationSettings m_settings;
    private AInlineImageSet? m_imageSet;
    private char[] m_text = [];
    private int m_textLength = -1;
    private int m_syllables;
    private BidiContext m_bidiContext = new(0);
    private bool m_sizeIsCached;
    private bool m_geometryIsCached;
    private float m_cachedWidth;
    private float m_cachedHeight;
    private int m_charCount;

    /// <param name="capacity">Letters to make room for.</param>
    public SmartTextGenerator(int capacity = 16) => m_glyphs = new(capacity);

    /// <summary>What is drawn, apart from inline images.</summary>
    public SimpleDynamicArray<PlacedGlyph> Glyphs => m_glyphs;

    /// <summary>The box around everything that is drawn, with room for borders. A long text is taken to be as wide as can be.</summary>
    public Box Bounds
    {
        get
        {
            var bounds = new Box(float.MaxValue, float.MaxValue, float.MinValue, float.MinValue);
            if (IsLong)
            {
                const float Far = 100_000;
                bounds = new Box(-Far, m_glyphs.Items[0].Pen.Y, Far, m_glyphs.Items[m_glyphs.Length - 1].Pen.Y).Grown(LargestFontSize);
            }
            else
            {
                foreach (ref readonly PlacedGlyph letter in m_glyphs.Used)
                {
                    bounds = bounds.Around(letter.Glyph.Ink.Scaled(letter.Size).Moved(letter.Pen).Grown(letter.Size * 0.25f));
                }
            }

            foreach (ImageRect image in m_images)
            {
                bounds = bounds.Around(image.Box);
            }

            return bounds;
        }
    }

    /// <summary>Of a long text, the letters whose lines may be seen through a box of window pixels.</summary>
    internal Range FindLetters(in Box clip, in Matrix3x2 world)
    {
        if (!IsLong || !Matrix3x2.Invert(world, out Matrix3x2 inverse))
        {
            return Range.All;
        }

        Box seen = clip.Transformed(inverse).Grown(LargestFontSize / 4f);
        return FindLine(seen.Top)..FindLine(seen.Bottom);
    }

    public IReadOnlyList<ImageRect> Images => m_images;

    /// <summary>Everything that takes part in the lines: blanks, images and line ends count as well.</summary>
    public int CharacterCount => m_charCount;

    public Vector2 ComputedDimension => m_sizeIsCached ? new Vector2(m_cachedWidth, m_cachedHeight) : Vector2.Zero;

    /// <summary>Not worth a look at each of its letters.</summary>
    private bool IsLong => m_glyphs.Length >= 2000;

    private ReadOnlySpan<char> Text => m_text.AsSpan(0, Math.Max(0, m_textLength));

    public void Invalidate()
    {
        m_geometryIsCached = m_sizeIsCached = false;
        m_unchanged = default;
    }

    public bool IsBaseDirectionRTL(int charIndex) => m_bidiContext.GetParagraphLevel(charIndex) == 1;

    public float GetPreferredWidth(ReadOnlySpan<char> text, in SmartTextGenerationSettings settings, AInlineImageSet? imageSet = null)
    {
        Measure(text, settings, imageSet);
        return m_cachedWidth;
    }

    public float GetPreferredHeight(ReadOnlySpan<char> text, in SmartTextGenerationSettings settings, AInlineImageSet? imageSet = null)
    {
        Measure(text, settings, imageSet);
        return m_cachedHeight;
    }

    /// <summary>Places every letter and image of the text within the box of the settings, unless that is done already.</summary>
    public void Populate(ReadOnlySpan<char> text, in SmartTextGenerationSettings settings, AInlineImageSet? imageSet = null)
    {
        HandleTextAndSettingsChanged(text, settings, imageSet);
        if (m_geometryIsCached)
        {
            return;
        }

        m_images.Clear();
        m_cachedWidth = 0;
        PrepareInputFieldCache();
        int fontSize = m_settings.fontSize;
        if (m_settings.resizeTextForBestFit)
        {
            fontSize = CalculateBestFitFontSize();
        }
        else if (m_settings.unruntWordFit && m_settings.horizontalOverflow == HorizontalWrapMode.Wrap)
        {
            CalculateUnruntWidthRatio();
        }

        DrawLines(fontSize, settings.generationExtents.X);
        m_settings.generationExtents = settings.generationExtents;
        m_geometryIsCached = m_sizeIsCached = true;
    }

    /// <summary>The first letter on or below a height. Lines come in their order, from the top.</summary>
    private int FindLine(float y)
    {
        int low = 0;
        for (int high = m_glyphs.Length; low < high;)
        {
            int middle = (low + high) / 2;
            (low, high) = m_glyphs.Items[middle].Pen.Y < y ? (middle + 1, high) : (low, middle);
        }

        return low;
    }

    private void Measure(ReadOnlySpan<char> text, in SmartTextGenerationSettings settings, AInlineImageSet? imageSet)
    {
        HandleTextAndSettingsChanged(text, settings, imageSet);
        if (!m_sizeIsCached)
        {
            CalculateDimension(m_settings.fontSize);
            m_sizeIsCached = true;
        }
    }

    /// <summary>The width is that of the longest line before wrapping, the height that after it.</summary>
    private void CalculateDimension(int fontSize)
    {
        s_totals.Start(m_settings.lineSpacing);
        TextWalker(fontSize, LayoutMode.LayoutOnly, s_addToTotals);
        m_cachedWidth = s_totals.Width;
        if (m_settings.horizontalOverflow == HorizontalWrapMode.Wrap && m_settings.generationExtents.X < m_cachedWidth)
        {
            s_totals.Start(m_settings.lineSpacing);
            TextWalkerWordWrap(fontSize, LayoutMode.LayoutOnly, s_addToTotals);
        }

        m_cachedHeight = s_totals.Height;
    }

    private void HandleTextAndSettingsChanged(ReadOnlySpan<char> text, in SmartTextGenerationSettings settings, AInlineImageSet? imageSet)
    {
        bool isSameText = text.Length == m_textLength && m_syllables == Syllables.Version && text.SequenceEqual(Text);
        if (isSameText && settings == m_settings && ReferenceEquals(imageSet, m_imageSet))
        {
            return;
        }

        (int Start, int End) unchanged = m_inputField is not null && m_geometryIsCached && settings == m_settings
            ? FindUnchanged(text) : default;
        Invalidate();
        m_unchanged = unchanged;
        bool isSameReading = isSameText && settings.bidiMode == m_settings.bidiMode
            && settings.richText == m_settings.richText && settings.plainMarkup == m_settings.plainMarkup;
        m_settings = settings;
        m_imageSet = imageSet;
        if (!isSameReading)
        {
            Read(text);
        }
    }

    /// <summary>Finds tags, shapes letters and resolves the reading direction. The text keeps its length in all that.</summary>
    private void Read(ReadOnlySpan<char> text)
    {
        if (text.Length > m_text.Length)
        {
            m_text = new char[BitOperations.RoundUpToPowerOf2((uint)text.Length)];
        }

        text.CopyTo(m_text);
        m_textLength = text.Length;
        if (m_bidiContext.Capacity < Math.Max(1, text.Length))
        {
            m_bidiContext = new BidiContext(Math.Max(BIDI_CONTEXT_DEFAULT_CAPACITY,
                (int)BitOperations.RoundUpToPowerOf2((uint)text.Length)));
        }

        m_tagList.Clear();
        if (m_settings.plainMarkup)
        {
            PlainTextParser.Parse(text, m_tagList);
        }
        else if (m_settings.richText)
        {
            SmartTextParser.Parse(text, m_tagList);
        }

        BidiEmbedding.ProcessRTL(HideTags(text), m_settings.bidiMode, m_settings.bidiMode != BidiMode.Off, m_bidiContext);
        Syllables.MakeRoom();
        m_syllables = Syllables.Version;
        SyllableJoining.Process(m_bidiContext.Text.AsSpan(0, text.Length));
    }

    /// <summary>The letters of a tag must not take part in finding the reading direction; what it stands for must.</summary>
    private ReadOnlySpan<char> HideTags(ReadOnlySpan<char> text)
    {
        if (m_tagList.Count == 0)
        {
            return text;
        }

        if (s_withoutTags.Length < text.Length)
        {
            s_withoutTags = new char[BitOperations.RoundUpToPowerOf2((uint)text.Length)];
        }

        text.CopyTo(s_withoutTags);
        foreach (SmartTextParser.Tag tag in m_tagList)
        {
            s_withoutTags.AsSpan(tag.TagStart..tag.ContentStart).Fill(UnicodeData.NonChar);
            s_withoutTags[tag.ContentStart - 1] = tag.Type switch
            {
                SmartTextParser.TagType.Image => '\uFFFC',
                SmartTextParser.TagType.LessThan => '<',
                SmartTextParser.TagType.GreaterThan => '>',
                SmartTextParser.TagType.NonBreakingSpace => '\u00A0',
                _ => UnicodeData.NonChar,
            };
        }

        return s_withoutTags.AsSpan(0, text.Length);
    }

    /// <summary>A letter with its pen's place: the start of the baseline, in the coordinates of the text's rectangle.</summary>
    /// <param name="CharIndex">Counts all entries of the text in reading order; effects run along it.</param>
    public readonly record struct PlacedGlyph(Glyph Glyph, Vector2 Pen, int Size, Colour Color, int CharIndex);

    /// <summary>An inline image with its place in the coordinates of the text's rectangle.</summary>
    public readonly record struct ImageRect(Picture Image, Box Box, bool InheritColour, int CharIndex, Colour ImageColour);
}
