/*
 * Checks what the program reports about its install, build, player language and platform.
 * PlatformTest supplies an empty data folder and a ProjectConfig with version 1.2.3, and its
 * Restart drops the loaded save and starts the main loop again, which shows what was really kept
 * on disk. The language test swaps the static PlayerCulture.Current and restores it afterwards.
 */
using System.Globalization;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core.Tests;

public sealed class DeviceTests : PlatformTest
{
    [Fact]
    public void Every_start_and_every_return_counts_as_a_session()
    {
        // The start made by the test base is session 1. Two returns from hidden make it 3, and the
        // restart makes it 4, which also proves that the count is stored.
        Assert.Equal(1, Parameters.SessionCount);
        for (int times = 0; times < 2; times++)
        {
            MainLoop.SetHidden(true);
            MainLoop.SetHidden(false);
        }

        Assert.Equal(3, Parameters.SessionCount);
        Restart();
        Assert.Equal(4, Parameters.SessionCount);
    }

    [Fact]
    public void The_device_id_is_kept_per_install()
    {
        string id = Parameters.UDID;
        Assert.Equal(32, id.Length);
        Restart();
        Assert.Equal(id, Parameters.UDID);
    }

    [Fact]
    public void The_version_text_names_a_local_build()
    {
        Assert.Equal("v1.2.3 (local-build)", Parameters.GetFormattedVersionString());
        // With no build number set the text falls back to "local-build". The config is changed in
        // place, so the string must be built anew on each call.
        ProjectConfig.Instance.m_buildNumber = "77";
        Assert.Equal("v1.2.3 (77)", Parameters.GetFormattedVersionString());
        Parameters.LogAll();
    }

    /// <summary>
    /// A header lists the player's code first, then English at 0.7 and anything else at 0.5. When
    /// the code is already "en", English is not repeated. Hindi is recognised as a system language
    /// but still asks for "en", as an unknown language does. A culture without a region, such as
    /// "de", reports "unknown" for it.
    /// </summary>
    [Theory]
    [InlineData("en-GB", "en", "GB", SystemLanguage.English, "en,*;q=0.5", "en")]
    [InlineData("zh-TW", "zh", "TW", SystemLanguage.ChineseTraditional, "zh-TW,en;q=0.7,*;q=0.5", "zh-TW")]
    [InlineData("zh-Hans-SG", "zh", "SG", SystemLanguage.ChineseSimplified, "zh-CN,en;q=0.7,*;q=0.5", "zh-CN")]
    [InlineData("nb-NO", "nb", "NO", SystemLanguage.Norwegian, "no,en;q=0.7,*;q=0.5", "no")]
    [InlineData("hi-IN", "hi", "IN", SystemLanguage.Hindi, "en,*;q=0.5", "en")]
    [InlineData("fil-PH", "fil", "PH", SystemLanguage.Unknown, "en,*;q=0.5", "en")]
    [InlineData("de", "de", "unknown", SystemLanguage.German, "de,en;q=0.7,*;q=0.5", "de")]
    [InlineData("", "en", "unknown", SystemLanguage.Unknown, "en,*;q=0.5", "en")]
    public void The_players_language_is_told_in_every_form(
        string culture, string language, string region, SystemLanguage system, string header, string code)
    {
        CultureInfo before = PlayerCulture.Current;
        PlayerCulture.Current = CultureInfo.GetCultureInfo(culture);
        try
        {
            Assert.Equal((language, region), (Parameters.Language, Parameters.Locale));
            Assert.Equal(system, SystemLanguageHeaderMappings.Current);
            Assert.Equal(header, SystemLanguageHeaderMappings.GetHeaderStringFromSystemLanguage(system));
            Assert.Equal(code, SystemLanguageHeaderMappings.GetCodeFromSystemLanguage(system));
        }
        finally
        {
            PlayerCulture.Current = before;
        }
    }

    [Fact]
    public void Platforms_are_named_from_the_lowest_bit()
    {
        // The names follow bit order and not the order of the operands, so Android comes first
        // although PC is written first.
        Assert.Equal("Android, PC", PlatformUtility.ToString(PlatformUtility.Platform.PC | PlatformUtility.Platform.Android));
        Assert.True(PlatformUtility.IsAllPlatform(PlatformUtility.Platform.Everything));
        Assert.False(PlatformUtility.IsValidForActivePlatform(PlatformUtility.Platform.Android));
    }
}
