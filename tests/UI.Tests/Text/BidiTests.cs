/*
 * Checks the handling of mixed text directions in two steps. ProcessRTL fills a BidiContext with
 * levels, paragraph directions and mirrored characters; ResolveDisplayOrder then turns a line of
 * that context into drawing order. Even levels run left to right, odd ones right to left. The
 * context is used again by later calls, so its results have to be read before the next ProcessRTL.
 */
using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.UI.Tests;

// Hebrew letters stand for right-to-left text: א ב ג.
public class BidiTests
{
    private readonly BidiContext m_context = new(256);

    /// <summary>
    /// A digit per character is expected, or "-" for a negative level, as the override character
    /// U+202E gets. In the first case one Hebrew letter makes the whole paragraph right to left
    /// although Latin comes first, so the Latin letters are at 2 instead of 0. A "$" before a
    /// number takes the number's level.
    /// </summary>
    [Theory]
    [InlineData("abc\u05D0", BidiMode.DetectFromText, "2221")]
    [InlineData("\u05D0  \u05D1", BidiMode.LeftToRight, "1001")]
    [InlineData("a(b)c", BidiMode.RightToLeft, "22222")]
    [InlineData("(\u05D0)", BidiMode.RightToLeft, "111")]
    [InlineData("a\u05D01b", BidiMode.LeftToRight, "0120")]
    [InlineData("\u05D0$12", BidiMode.RightToLeft, "1222")]
    [InlineData("\u0628 1,2", BidiMode.RightToLeft, "11222")]
    [InlineData("12", BidiMode.LeftToRight, "00")]
    [InlineData("(12)", BidiMode.RightToLeft, "1221")]
    [InlineData("a\u202Eb", BidiMode.LeftToRight, "0-0")]
    public void Resolves_levels(string text, BidiMode mode, string levels)
    {
        BidiEmbedding.ProcessRTL(text, mode, characterReformatting: true, m_context);

        Assert.Equal(levels, string.Concat(m_context.EmbeddingLevels.Take(text.Length).Select(l => l < 0 ? "-" : $"{l}")));
    }

    /// <summary>
    /// Only brackets at odd levels are swapped. Those around b belong to the Latin run and stay.
    /// </summary>
    [Fact]
    public void Brackets_in_right_to_left_text_are_mirrored()
    {
        BidiEmbedding.ProcessRTL("(\u05D0) a(b)", BidiMode.RightToLeft, characterReformatting: true, m_context);

        Assert.Equal(")\u05D0( a(b)", new string(m_context.Text, 0, m_context.Length));
    }

    [Fact]
    public void Each_paragraph_has_its_own_direction()
    {
        BidiEmbedding.ProcessRTL("ab\n\u05D0", BidiMode.DetectFromText, characterReformatting: true, m_context);

        // The line break belongs to the paragraph it ends. The text has four characters, so index
        // 4 is the place just behind it, which takes the last paragraph's level.
        Assert.Equal([0, 0, 0, 1, 1], Enumerable.Range(0, 5).Select(i => (int)m_context.GetParagraphLevel(i)));
        Assert.Equal(1, m_context.EmbeddingLevels[4]);

        // Off gives level 0 even for a Hebrew letter, and nothing of the previous text's direction
        // remains.
        BidiEmbedding.ProcessRTL("\u05D0", BidiMode.Off, characterReformatting: false, m_context);
        Assert.Equal(0, m_context.GetParagraphLevel(0));
    }

    [Fact]
    public void First_strong_letter_decides_for_single_paragraph()
    {
        // The digit has no direction of its own, so the Arabic letter decides. Empty text counts
        // as left to right.
        Assert.Equal(1, BidiEmbedding.ResolveParagraph("1 \u0628 a", m_context, arabicReformatting: true));
        Assert.Equal(0, BidiEmbedding.ResolveParagraph("", m_context, arabicReformatting: true));
    }

    /// <summary>
    /// Numbers are character indices from left to right, and "&lt;" marks right to left. In "ab  "
    /// the trailing spaces follow the paragraph's direction, so they go to the far left, while a
    /// and b keep their order.
    /// </summary>
    [Theory]
    [InlineData("abc", BidiMode.LeftToRight, "0 1 2")]
    [InlineData("a\u05D01b", BidiMode.LeftToRight, "0 2 1< 3")]
    [InlineData("\u05D0\u05D1  ", BidiMode.RightToLeft, "3< 2< 1< 0<")]
    [InlineData("\u05D0 ab", BidiMode.RightToLeft, "2 3 1< 0<")]
    [InlineData("ab  ", BidiMode.RightToLeft, "3< 2< 0 1")]
    public void Line_is_drawn_left_to_right(string text, BidiMode mode, string expected)
    {
        BidiEmbedding.ProcessRTL(text, mode, characterReformatting: true, m_context);

        Assert.Equal(expected, Order(new BidiContextSegment(m_context, 0, text.Length), []));
    }

    [Fact]
    public void Undrawn_characters_take_no_place()
    {
        BidiEmbedding.ProcessRTL("\u05D0<b>\u05D1 ", BidiMode.RightToLeft, characterReformatting: true, m_context);

        // The line covers seven places, one more than the text has characters. Without the three
        // skipped ones four remain, and they are numbered anew from 0 to 3.
        Assert.Equal("3< 2< 1< 0<", Order(new BidiContextSegment(m_context, 0, 7), [1, 2, 3]));
    }

    /// <summary>
    /// Compares the real ordering with a plain one on 500 random lines of 1 to 11 characters with
    /// levels 0 to 4. The fixed seed makes a failure repeatable. ProcessRTL only prepares the
    /// context here; its levels are overwritten afterwards.
    /// </summary>
    [Fact]
    public void Drawing_order_equals_turning_runs_around()
    {
        var random = new Random(5);
        for (int round = 0; round < 500; round++)
        {
            int length = random.Next(1, 12);
            BidiEmbedding.ProcessRTL(new string('a', length), BidiMode.LeftToRight, false, m_context);
            for (int i = 0; i < length; i++)
            {
                m_context.EmbeddingLevels[i] = (sbyte)random.Next(0, 5);
            }

            List<(int Index, bool)> order = [];
            BidiLineReordering.ResolveDisplayOrder(new BidiContextSegment(m_context, 0, length), 0, [], order);

            Assert.Equal(TurnRunsAround(m_context.EmbeddingLevels[..length]), order.Select(entry => entry.Index));
        }
    }

    /// <summary>
    /// Goes from the highest level down to 1 and reverses each run of characters at that level or
    /// above. Levels 0 1 2 2 give 0 1 3 2 after level 2 and 0 2 3 1 after level 1. The array must
    /// not be empty, since Max would throw.
    /// </summary>
    private static int[] TurnRunsAround(sbyte[] levels)
    {
        int[] order = Enumerable.Range(0, levels.Length).ToArray();
        for (sbyte level = levels.Max(); level > 0; level--)
        {
            for (int i = 0; i < order.Length; i++)
            {
                int end = i;
                // Levels are looked up through order, because earlier rounds have already moved
                // characters.
                while (end < order.Length && levels[order[end]] >= level)
                {
                    end++;
                }

                Array.Reverse(order, i, end - i);
                // Continues behind the run just reversed, which would otherwise be turned again in
                // part. Without a run, end equals i and Max keeps i from stepping back, which
                // would loop forever.
                i = Math.Max(i, end - 1);
            }
        }

        return order;
    }

    private string Order(BidiContextSegment line, List<int> skipList)
    {
        List<(int Index, bool IsRightToLeft)> order = [];
        BidiLineReordering.ResolveDisplayOrder(line, m_context.GetParagraphLevel(line.Start), skipList, order);
        return string.Join(' ', order.Select(entry => entry.Index + (entry.IsRightToLeft ? "<" : "")));
    }
}
