namespace BrakmorTolvin.UI.Tests;

public class UnicodeDataTests
{
    [Theory]
    [InlineData('a', BidiType.L)]
    [InlineData('\u05D0', BidiType.R)]
    [InlineData('\u0628', BidiType.AL)]
    [InlineData('7', BidiType.EN)]
    [InlineData('\u0663', BidiType.AN)]
    [InlineData('\n', BidiType.B)]
    [InlineData('\uF701', BidiType.L)]
    [InlineData('\uD83D', BidiType.L)]
    public void KnowsReadingDirection(char c, BidiType type) => Assert.Equal(type, UnicodeData.Instance.GetBidiType(c));

    [Fact]
    public void EmptyTableReadsLeftToRight() => Assert.Equal(BidiType.L, new UnicodeData().GetBidiType('\u05D0'));

    [Fact]
    public void LettersThatDoNotJoinForwardHaveTwoForms()
    {
        Assert.True(UnicodeData.Instance.GetVariants('\u0628', out var beh));
        Assert.True(UnicodeData.Instance.GetVariants('\u0627', out var alef));

        Assert.Equal(new ArabicLetterVariant('\uFE8F', '\uFE91', '\uFE92', '\uFE90'), beh);
        Assert.Equal(new ArabicLetterVariant('\uFE8D', '\uFE8E'), alef);
        Assert.False(UnicodeData.Instance.GetVariants('a', out _));
    }

    [Fact]
    public void BracketsKnowTheirPartnerAndMarkupSignsAreNone()
    {
        Assert.True(UnicodeData.Instance.TryGetBracketData(')', out var closing));
        Assert.Equal(new BracketData('(', Opening: false), closing);
        Assert.False(UnicodeData.Instance.TryGetBracketData('<', out _));
    }

    [Theory]
    [InlineData('\u2E7F', true)]
    [InlineData('\u2E80', false)]
    [InlineData('\uABFF', false)]
    [InlineData('\uAC00', true)]
    [InlineData('\uF8FF', true)]
    [InlineData('\uF900', false)]
    [InlineData('\uFB00', true)]
    public void KnowsScriptsWithoutSpaces(char c, bool expected) =>
        Assert.Equal(expected, UnicodeData.IsWordSpacingCharacter(c));
}
