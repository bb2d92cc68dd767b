using System.Numerics;
using BrakmorTolvin.Engine;
using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.UI;

/// <summary>
/// A text of the game: names, prices, counters, sentences. It understands &lt;size&gt;, &lt;color&gt;, &lt;b&gt; and &lt;i&gt;, and finds
/// the
/// reading direction by itself.
/// </summary>
public sealed class Label : TextGraphic, IColoured
{
    private char[] m_characters = [];
    private int m_length;
    private string? m_text = "";
    private float m_size = 17;
    private Colour m_colour = Colour.White;
    private TextAnchor m_alignment = TextAnchor.MiddleCentre;
    private HorizontalWrapMode m_overflow = HorizontalWrapMode.Overflow;
    private float m_smallestSize;
    private bool m_isParagraph;

    public string Text
    {
        get => m_text ??= Characters.ToString();
        set
        {
            Store(value);
            m_text = value;
        }
    }

    /// <summary>In whole design units.</summary>
    public float Size
    {
        get => m_size;
        set => Set(ref m_size, value);
    }

    public Colour Colour
    {
        get => m_colour;
        set => Set(ref m_colour, value);
    }

    public TextAnchor Alignment
    {
        get => m_alignment;
        set => Set(ref m_alignment, value);
    }

    /// <summary>What happens to lines that are wider than the rectangle.</summary>
    public HorizontalWrapMode Overflow
    {
        get => m_overflow;
        set => Set(ref m_overflow, value);
    }

    /// <summary>
    /// Lets a text that is too long for its rectangle shrink down to this size; 0 keeps the size. What still doesn't fit into one
    /// line ends in dots.
    /// </summary>
    public float SmallestSize
    {
        get => m_smallestSize;
        set => Set(ref m_smallestSize, value);
    }

    /// <summary>
    /// A text that is read for itself, such as speech: one that reads to the left stands at the right, even if it is a single line.
    /// </summary>
    public bool IsParagraph
    {
        get => m_isParagraph;
        set => Set(ref m_isParagraph, value);
    }

    protected override ReadOnlySpan<char> Characters => m_characters.AsSpan(0, m_length);

    /// <summary>
    /// Sets the text without making a string, for what changes all the time. It takes no strings: the game gives those as keys, to
    /// be translated.
    /// </summary>
    public void SetText(Span<char> text) => Store(text);

    public override SmartTextGenerationSettings GetGenerationSettings(Vector2 extents)
    {
        bool fits = m_smallestSize > 0 && m_smallestSize < m_size;
        bool wraps = m_overflow == HorizontalWrapMode.Wrap;
        return new SmartTextGenerationSettings
        {
            font = Font,
            pivot = Object.Rect?.Pivot ?? new Vector2(0.5f),
            generationExtents = extents,
            horizontalOverflow = fits && !wraps ? HorizontalWrapMode.Ellipsis : m_overflow,
            verticalOverflow = VerticalWrapMode.Overflow,
            resizeTextForBestFit = fits,
            fitsOneLine = !wraps,
            resizeTextMinSize = (int)m_smallestSize,
            resizeTextMaxSize = (int)m_size,
            fontSize = (int)m_size,
            textAnchor = m_alignment,
            mirrorsAnchor = wraps || m_isParagraph,
            mirrorsSingleLine = m_isParagraph,
            lineSpacing = 1,
            color = m_colour,
            plainMarkup = true,
            bidiMode = ReadingDirection.NeedsBidi(Characters) ? BidiMode.DetectFromText : BidiMode.Off,
        };
    }

    private void Store(ReadOnlySpan<char> text)
    {
        if (text.SequenceEqual(Characters))
        {
            return;
        }

        if (text.Length > m_characters.Length)
        {
            m_characters = new char[Math.Max(16, (int)BitOperations.RoundUpToPowerOf2((uint)text.Length))];
        }

        text.CopyTo(m_characters);
        m_length = text.Length;
        m_text = null;
        SetAllDirty();
    }
}
