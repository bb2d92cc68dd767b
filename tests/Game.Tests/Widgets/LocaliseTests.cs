/*
 * Tests how labels turn keys into texts and follow the language. The constructor makes two labels:
 * m_bound treats its text as a key, while m_plain shows what it is given. The language belongs to
 * the shared LocalisationManager, so tests wait for a change or reload to finish before they read
 * a label.
 */
using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game.Tests;

public sealed class LocaliseTests : ScreenTest
{
    private readonly Label m_bound;
    private readonly Label m_plain;

    public LocaliseTests()
    {
        m_bound = Layer.Label(0, 0, 300, 40, "Misc_Yes", TextStyle.Body);
        m_plain = Layer.Text(0, 0, 300, 40, "Misc_Ok", TextStyle.Body);
    }

    [Fact]
    public void A_bound_text_translates_and_a_plain_one_shows_what_it_gets()
    {
        Assert.Equal("Yes", m_bound.Text);
        m_bound.SetText("Misc_No");
        m_plain.SetText("12");
        Assert.Equal(("No", "12"), (m_bound.Text, m_plain.Text));

        // With a value to fill in, the plain label looks up the key as well.
        m_bound.SetText("Piggybank_To_Go", 7);
        m_plain.SetText("Piggybank_To_Go", 8);
        Assert.Equal(("7 to go", "8 to go"), (m_bound.Text, m_plain.Text));

        m_bound.SetParams((object?)null).SetKey("Settings_Version").Translate();
        Assert.Contains("7", m_bound.Text);
    }

    [Fact]
    public void A_text_of_the_scene_is_its_own_key()
    {
        // The text already on the label, "Misc_Ok", becomes the key, and the translation is there
        // without a frame in between.
        m_plain.Object.Add<UILocalise>();
        Assert.Equal("OK", m_plain.Text);
    }

    [Fact]
    public void Follows_the_language_only_while_it_is_on()
    {
        m_bound.SetKey("Misc_No");
        m_bound.Object.Active = false;
        Task reload = LocalisationManager.Instance.InitialiseAsync();
        // Frames go on during the reload, so a label that listened while switched off would change
        // here. It keeps "Yes" until it is switched on again.
        while (!reload.IsCompleted)
        {
            RunFrame();
        }

        Assert.Equal("Yes", m_bound.Text);
        m_bound.Object.Active = true;
        Assert.Equal("No", m_bound.Text);
    }

    [Theory]
    [InlineData("chinese_simplified", HanStyle.SimplifiedChinese)]
    [InlineData("chinese_traditional", HanStyle.TraditionalChinese)]
    public async Task Chinese_has_its_own_letter_forms(string language, HanStyle expected)
    {
        GameScreens.Register();
        await LocalisationManager.Instance.ChangeLanguage(language);
        Assert.Equal(expected, Fonts.Han);
        await LocalisationManager.Instance.ChangeLanguage("english");
        Assert.Equal(HanStyle.Japanese, Fonts.Han);
    }

    /// <summary>
    /// The text has more placeholders than the one value given, and the error of formatting is
    /// passed on.
    /// </summary>
    [Fact]
    public void A_value_too_few_reaches_the_caller() =>
        Assert.Throws<FormatException>(() => m_bound.SetText("Dialog_Sell_Shares_Confirm_Description", "one"));
}
