/*
 * Checks the character tables behind text layout: reading direction, Arabic letter forms, bracket
 * partners and word spacing.
 */
namespace BrakmorTolvin.UI.Tests;

public class UnicodeDataTests
{
    /// <summary>
    /// A private-use character and half of a surrogate pair both count as left to right.
    /// </summary>
    [Theory]
    [InlineData('a', BidiType.L)]
    [InlineData('\u05D0', BidiType.R)]
    [InlineData('\u0628', BidiType.AL)]
    [InlineData('7', BidiType.EN)]
    [InlineData('\u0663', BidiType.AN)]
    [InlineData('\n', BidiType.B)]
    [InlineData('\uF701', BidiType.L)]
    [InlineData('\uD83D', BidiType.L)]
    public void Knows_reading_direction(char c, BidiType type) => Assert.Equal(type, UnicodeData.Instance.GetBidiType(c));

    /// <summary>
    /// Even a Hebrew letter falls back to left to right when no data is loaded.
    /// </summary>
    [Fact]
    public void Empty_table_reads_left_to_right() => Assert.Equal(BidiType.L, new UnicodeData().GetBidiType('\u05D0'));

    [Fact]
    public void Letters_that_do_not_join_forward_have_two_forms()
    {
        Assert.True(UnicodeData.Instance.GetVariants('\u0628', out ArabicLetterVariant beh));
        Assert.True(UnicodeData.Instance.GetVariants('\u0627', out ArabicLetterVariant alef));

        // The forms are isolated, initial, medial and final. Alef has only isolated and final
        // ones.
        Assert.Equal(new ArabicLetterVariant('\uFE8F', '\uFE91', '\uFE92', '\uFE90'), beh);
        Assert.Equal(new ArabicLetterVariant('\uFE8D', '\uFE8E'), alef);
        Assert.False(UnicodeData.Instance.GetVariants('a', out _));
    }

    [Fact]
    public void Brackets_know_their_partner_and_markup_signs_are_none()
    {
        Assert.True(UnicodeData.Instance.TryGetBracketData(')', out BracketData closing));
        // Opening describes the bracket that was asked about, not its partner.
        Assert.Equal(new BracketData('(', Opening: false), closing);
        Assert.False(UnicodeData.Instance.TryGetBracketData('<', out _));
    }

    /// <summary>
    /// The values lie on both sides of each border, such as ABFF and AC00. True means that words
    /// are parted by spaces.
    /// </summary>
    [Theory]
    [InlineData('\u2E7F', true)]
    [InlineData('\u2E80', false)]
    [InlineData('\uABFF', false)]
    [InlineData('\uAC00', true)]
    [InlineData('\uF8FF', true)]
    [InlineData('\uF900', false)]
    [InlineData('\uFB00', true)]
    public void Knows_scripts_without_spaces(char c, bool expected) =>
        Assert.Equal(expected, UnicodeData.IsWordSpacingCharacter(c));
}
