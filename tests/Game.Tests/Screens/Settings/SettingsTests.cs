/*
 * Plays the settings popup: languages, sound switches, statistics, the reset, links and full
 * screen. The constructor supplies two languages, starts a game, composes the popup into it and
 * opens it, and the tests then search its controls by type and order. Much of what they change is
 * shared by the whole process, such as preferences, the default save and the resources. Dispose
 * therefore ends the game, abandons the default save and unloads the language files.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.Core;
using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game.Tests;

public sealed class SettingsTests : IDisposable
{
    private readonly PlayedGame m_game;
    private readonly SceneObject m_popup;

    public SettingsTests()
    {
        // The languages are put in place before the game is made, so that it finds both when it
        // starts. German has just the one text that the test looks for.
        Resources.Put("strings/BaseLocalisationManifest", "english\ngerman\n");
        Resources.Put("strings/german", "Settings_Title\tEinstellungen\n");
        m_game = new PlayedGame();
        using (Composition.Begin())
        {
            SettingsLayout.Compose(ScreenLayers.Compose());
        }

        m_game.RunFrame();
        Popup popup = PopupManager.Instance.Get(PopupNames.Settings)!;
        popup.OpenPopup();
        m_game.Play(1);
        m_popup = popup.Object;
    }

    public void Dispose()
    {
        m_game.Dispose();
        DefaultSave.Abandon();
        Resources.Unload<string>("strings/BaseLocalisationManifest");
        Resources.Unload<string>("strings/german");
    }

    [Fact]
    public void Another_language_shows_at_once_and_stays()
    {
        LanguageSelector selector = m_popup.GetBelow<LanguageSelector>()!;
        selector.NextButton.OnPointerClick();
        m_game.Play(1);
        Assert.Equal("Deutsch", selector.NameButton.Object.GetBelow<Label>()!.Text);
        // The open popup must change its texts by itself, as it is neither closed nor opened
        // again.
        Assert.Contains(m_popup.GetAllBelow<Label>(), static label => label.Text == "Einstellungen");
        Assert.Equal("german", DefaultSave.Instance.GetString(LocalisationManager.LANGUAGE_KEY, null));

        selector.NameButton.OnPointerClick();
        m_game.Play(1);
        Popup list = PopupManager.Instance.Get(PopupNames.Languages)!;
        Assert.True(list.IsOpen);
        // The entry is found by its label, so the order of the list doesn't matter. Single also
        // fails if a language is listed twice.
        list.Object.GetAllBelow<QVButton>().Single(static button => button.Object.GetBelow<Label>()?.Text == "English").OnPointerClick();
        m_game.Play(1);
        Assert.Equal((false, "english"), (list.IsOpen, LocalisationManager.Instance.CurrentLanguage));
    }

    [Fact]
    public void Music_and_sounds_are_switched_apart_and_at_once()
    {
        // The switches come in the order of the layout: music, effects, then full screen, which
        // another test takes as number 2. A new switch between them would shift these numbers.
        QVToggle[] switches = [.. m_popup.GetAllBelow<QVToggle>()];
        switches[0].OnPointerClick();
        // The fallback is 1, so a setting that was never written counts as switched on.
        Assert.Equal((0, 1), (Preferences.GetInt("MusicSetting", 1), Preferences.GetInt("SoundSetting", 1)));
        Assert.Equal((true, false), (SoundGroup.Music.IsMuted, SoundGroup.Effects.IsMuted));
        switches[0].OnPointerClick();
        switches[1].OnPointerClick();
        Assert.Equal((1, 0), (Preferences.GetInt("MusicSetting", 1), Preferences.GetInt("SoundSetting", 1)));
        Assert.Equal((false, true), (SoundGroup.Music.IsMuted, SoundGroup.Effects.IsMuted));
    }

    [Fact]
    public void Statistics_drop_zeros_only_for_the_running_world()
    {
        // The game starts with 4 in cash, so this brings it to exactly 3 million. The number of
        // the running world drops its zeros to "3 Million", while the lifetime number keeps two
        // decimals.
        m_game.Give(3e6 - 4);
        m_game.RunFrame();
        ColonyNumbers numbers = m_popup.GetBelow<ColonyNumbers>()!;
        Assert.Equal(("3 Million", "1"), (numbers.SessionEarnings.Text, numbers.TotalResets.Text));
        m_game.Give(4);
        m_game.RunFrame();
        Assert.Equal("3.00 Million", numbers.LifetimeEarnings.Text);
    }

    [Fact]
    public void All_is_lost_only_by_the_red_answer_and_never_by_escape()
    {
        m_game.Give(100);
        AboutController about = m_popup.Get<AboutController>()!;
        about.OnResetClicked();
        m_game.Play(1);
        // The back button answers the question with no. Nothing may be lost: 100 given and 4 from
        // the start make 104.
        Assert.True(TolvinUIController.Instance.PressBackButton());
        m_game.Play(1);
        Assert.False(MessagePopup.Instance.Popup.IsOpen);
        Assert.Equal(104, m_game.Cash);

        about.OnResetClicked();
        m_game.Play(1);
        QVButton danger = MessagePopup.Instance.Box.Buttons[1];
        // The colour is checked before the click, which proves that the button at index 1 is the
        // dangerous one. After it only the 4 of a fresh start are left.
        Assert.Equal(Theme.Red, danger.Face!.Colour);
        danger.OnPointerClick();
        Assert.Equal(4, m_game.Cash);
    }

    [Fact]
    public void Pages_without_an_address_have_no_button()
    {
        AboutController about = m_popup.Get<AboutController>()!;
        Assert.DoesNotContain(about.LinkButtons, static link => link.Button.Object.Active);
        float height = about.Window.Height;

        var settings = new LinkSettings { SupportAddress = "https://help.example.org" };
        ConfigManager.Instance.SetConfig(settings);
        // Hiding the popup and opening it again makes it look at the addresses anew, as the links
        // are chosen on opening.
        m_popup.Active = false;
        PopupManager.Instance.Get(PopupNames.Settings)!.OpenPopup();
        // The settings are shared, so they are taken out before the checks, where a failure would
        // leave them in.
        ConfigManager.Instance.AllConfigs.Remove(settings);
        Assert.Single(about.LinkButtons, static link => link.Button.Object.Active);
        // The window has to grow by the button, or the link would lie over other content.
        Assert.True(about.Window.Height > height);
    }

    [Fact]
    public void A_switch_follows_what_a_key_has_changed()
    {
        QVToggle fullScreen = m_popup.GetAllBelow<QVToggle>().ElementAt(2);
        // The screen is changed past the switch, as a key would do it, and the switch catches up
        // in the next frame. The second change also returns the shared screen state to a window.
        Screen.ToggleFullScreen();
        m_game.RunFrame();
        Assert.True(fullScreen.IsOn);
        Screen.ToggleFullScreen();
        m_game.RunFrame();
        Assert.Equal((false, false), (fullScreen.IsOn, Screen.IsFullScreen));
    }
}
