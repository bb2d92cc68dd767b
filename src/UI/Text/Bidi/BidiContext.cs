namespace BrakmorTolvin.UI;

/// <summary>
/// The working store of one text while it is laid out: its characters, which shaping rewrites in place, their classes
/// and embedding levels, and its paragraphs. Reused from text to text.
/// </summary>
public sealed class BidiContext(int capacity)
{
    public int Capacity { get; } = capacity;

    public int Length { get; set; }

    public char[] Text { get; } = new char[capacity];

    /// <summary>A level for each character, -1 for invisible formatting, and one for the end of the text.</summary>
    public sbyte[] EmbeddingLevels { get; } = new sbyte[capacity + 1];

    public BidiType[] BidiTypes { get; } = new BidiType[capacity + 1];

    /// <summary>Whether classes, levels and paragraphs belong to the current text.</summary>
    public bool IsBidi { get; set; }

    public List<Paragraph> Paragraphs { get; } = [];

    public sbyte GetParagraphLevel(int charIndex)
    {
        if (!IsBidi || Paragraphs.Count == 0)
        {
            return 0;
        }

        // They follow each other without gaps.
        int first = 0;
        for (int last = Paragraphs.Count - 1; first < last;)
        {
            int middle = (first + last) / 2;
            (first, last) = charIndex < Paragraphs[middle].End ? (first, middle) : (middle + 1, last);
        }

        return Paragraphs[first].ParagraphLevel;
    }

    internal void SetText(ReadOnlySpan<char> text)
    {
        text.CopyTo(Text);
        Length = text.Length;
        Paragraphs.Clear();
    }

    /// <summary>A range of characters with one base direction.</summary>
    public readonly record struct Paragraph(int Start, int End, sbyte ParagraphLevel);
}

/// <summary>A paragraph or a line of a context's text; <see cref="End"/> is exclusive.</summary>
public readonly record struct BidiContextSegment(BidiContext Context, int Start, int End);
