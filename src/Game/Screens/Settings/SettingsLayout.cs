/*
 * Builds the settings popup from top to bottom, at fixed heights down to the links. Compose makes
 * the cards and hands the parts that act to components: AudioToggle for the switches,
 * LanguageSelector for the language, ColonyNumbers for the statistics and AboutController for
 * links, achievements and reset. The window starts with room for no links; AboutController
 * receives its rectangle, the rows and the condition of each link. The language list is composed
 * here as well, because the language card opens it.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Composes the settings: switches, the language, the player's statistics, and the way to help and credits.</summary>
public static class SettingsLayout
{
    private const float Width = 652;
    /// <summary>
    /// Where the rows of links begin: the credits card above starts at 606 and is 150 high, which
    /// leaves a gap of 18.
    /// </summary>
    private const float LinksTop = 774;
    private const float LinkHeight = 62;
    /// <summary>
    /// Height and gap together, so the rows lie 76 - 62 = 14 apart.
    /// </summary>
    private const float LinkPitch = 76;
    private const float FooterHeight = 56;
    private const float Left = 20;
    private const float Inner = Width - Left * 2;

    /// <summary>From one column of cards to the next.</summary>
    private const float Column = 310;
    /// <summary>
    /// Width of a card in one column. It is 8 less than Column, and the second card ends at 20 +
    /// 310 + 302 = 632, which leaves the same margin as on the left.
    /// </summary>
    private const float Half = 302;

    /// <summary>The window's height with so many rows of links.</summary>
    internal static float HeightWith(int rows) => Theme.Window.TitleHeight + LinksTop + rows * LinkPitch + FooterHeight + 18;

    /// <param name="layer">The canvas that holds the popups.</param>
    public static void Compose(SceneObject layer)
    {
        // Puts the stored sound settings into effect when the popup is composed, without waiting
        // for the player to open it.
        AudioSettings.Apply();
        (Popup popup, Window window) = layer.Popup(PopupNames.Settings, Width, HeightWith(0), "Settings_Title", Icon.Gear, 18);
        SceneObject page = window.Page;
        // Added before the cards, since the achievements card and the links bind their clicks to
        // its methods.
        AboutController about = popup.Object.Add<AboutController>();
        AddSwitches(page, 14);
        page.AchievementsCard(Left + Column, 96, about);
        AddLanguage(page, 178);
        AddNumbers(page, 270);
        AddCredits(page, 606);
        // The frame and not the page, because the height of the whole window depends on the rows
        // of links.
        about.Window = window.Frame.Rect!;
        AddLinks(page, about);
        AddFooter(window.Frame, about);
        LanguageListLayout.Compose(layer);
    }

    private static void AddSwitches(SceneObject page, float y)
    {
        // The only switch with a condition: the music cannot be changed while it is paused in
        // favour of the device's own. IsChangeable is a function, so the state is not fixed at
        // composing.
        page.SwitchCard(Left, y, Icon.Music, "Settings_Music",
            static () => AudioSettings.IsOn(AudioSelection.Music), static () => AudioSettings.Toggle(AudioSelection.Music))
            .IsChangeable = static () => !MusicManager.Instance.IsPausedForDeviceMusic;
        page.SwitchCard(Left + Column, y, Icon.Sound, "Settings_Sounds",
            static () => AudioSettings.IsOn(AudioSelection.Sound), static () => AudioSettings.Toggle(AudioSelection.Sound));
        // Lies 82 lower, a card's 74 and a gap of 8. With y at 14 that is 96, the height at which
        // Compose puts the achievements card beside it; move both together.
        page.SwitchCard(Left, y + 82, Icon.FullScreen, "Settings_Full_Screen", static () => Screen.IsFullScreen, Screen.ToggleFullScreen);
    }

    /// <summary>
    /// Serves full screen as well, for AudioToggle knows only the two functions it is given. The
    /// switch starts with what isOn says now.
    /// </summary>
    private static AudioToggle SwitchCard(this SceneObject page, float x, float y, Icon icon, string key, Func<bool> isOn, Action toggle) =>
        page.SmallCard(x, y, icon, key).Switch(208, 15, isOn()).Object
            .Add<AudioToggle>(setting => (setting.IsEnabled, setting.ToggleSetting) = (isOn, toggle));

    /// <summary>
    /// Has an arrow in place of the switch, as it leads elsewhere and holds no state.
    /// </summary>
    private static void AchievementsCard(this SceneObject page, float x, float y, AboutController about) =>
        page.SmallCard(x, y, Icon.Trophy, "Settings_Achievements")
            .IconButton(236, 9, 50, 52, Theme.Purple, Icon.Arrow, about.ShowAcheivementsUI);

    private static SceneObject SmallCard(this SceneObject page, float x, float y, Icon icon, string key)
    {
        SceneObject card = page.Card(x, y, Half, 74);
        card.Icon(38, 35, 42, icon);
        card.Label(70, 0, 134, 70, key, TextStyle.Name with { Size = 20 });
        return card;
    }

    private static void AddLanguage(SceneObject page, float y)
    {
        SceneObject card = page.Card(Left, y, Inner, 80);
        card.Icon(40, 38, 46, Icon.Language);
        card.Label(74, 0, 200, 76, "Settings_Language", TextStyle.Name with { Size = 22 });
        // The buttons stay without actions here; LanguageSelector attaches them. They lie 6 apart:
        // 280 + 50 = 330, then 336 to 540, then 546.
        QVButton previous = card.IconButton(280, 12, 50, 52, Theme.Purple, Icon.ArrowLeft);
        QVButton name = card.Button(336, 12, 204, 52, Theme.Purple, null, textSize: 21);
        QVButton next = card.IconButton(546, 12, 50, 52, Theme.Purple, Icon.Arrow);
        card.Add<LanguageSelector>(selector => (selector.NameButton, selector.PreviousButton, selector.NextButton) = (name, previous, next));
    }

    private static void AddNumbers(SceneObject page, float y)
    {
        AddHeading(page, y, "Settings_Numbers");
        // The labels are made empty, and ColonyNumbers is given each by its meaning, so a number
        // can change its place here without a change there.
        page.Add<ColonyNumbers>(numbers =>
        {
            numbers.SessionEarnings = Number(0, 0, Icon.Coin, "Settings_Session_Earnings");
            numbers.LifetimeEarnings = Number(1, 0, Icon.Chest, "Settings_Lifetime_Earnings");
            numbers.TotalResets = Number(0, 1, Icon.RedButton, "Settings_Worlds");
            numbers.TotalInvestors = Number(1, 1, Icon.Mutant, "Settings_Mutants");
            numbers.GoldRooms = Number(0, 2, Icon.Star, "Settings_Gold_Rooms");
            numbers.Pests = Number(1, 2, Icon.Gift, "Settings_Pests");
        });

        Label Number(int column, int row, Icon icon, string key)
        {
            // Rows are 94 apart for wells 84 high. With y at 270 the last begins at 270 + 44 + 188
            // = 502 and ends at 586, 20 above the credits card.
            SceneObject well = page.Well(Left + column * Column, y + 44 + row * 94, Half, 84);
            well.Icon(44, 42, 50, icon);
            well.Label(84, 14, 206, 28, key, TextStyle.Body);
            return well.Text(84, 40, 206, 34, "", new TextStyle(24, Theme.Ink));
        }
    }

    /// <summary>A text between two lines that take the room it leaves.</summary>
    private static void AddHeading(SceneObject page, float y, string key)
    {
        SceneObject row = page.AddRect("Heading", Left, y, Inner, 38);
        // The layout sets the widths, which is why the label and both lines are made with a width
        // of 0. The order of the calls is the order from left to right.
        row.Add<HorizontalLayout>(static layout => (layout.Spacing, layout.ControlsWidth, layout.Alignment) = (18, true, new(.5f)));
        AddLine();
        row.Label(0, 0, 0, 38, key, new TextStyle(21, Theme.MutedText).Centred);
        AddLine();

        // Equal flexible shares keep the text in the middle: each line takes half of what the text
        // and the two gaps of 18 leave, but no less than 20.
        void AddLine() => row.Plate(0, 0, 0, 5, Panels.Well(Theme.DarkSand, 2.5f))
            .Add<LayoutElement>(static line => (line.MinWidth, line.PreferredWidth, line.FlexibleWidth) = (20, 20, 1));
    }

    private static void AddCredits(SceneObject page, float y)
    {
        SceneObject card = page.Card(Left, y, Inner, 150, Theme.TitleBar);
        card.Mascot(92, 84, static stage => Raccoon.Portrait(Face.Happy, stage), .62f);
        card.Label(186, 22, 274, 66, "Settings_Credits_Title",
            TextStyle.On(Theme.TitleBar, 24) with { Anchor = TextAnchor.MiddleLeft, Wraps = true, IsParagraph = true });
        card.Label(186, 92, 400, 26, "Settings_Credits_Text", TextStyle.Body with { Colour = 0xDCCBFF, IsParagraph = true });
        // Looks the popup up at the click, so the credits may be composed after the settings, but
        // must be there by then.
        card.Button(468, 28, 126, 58, Theme.Amber, "Settings_Credits", static () =>
            PopupManager.Instance.Get(PopupNames.Credits)!.OpenPopup(), textSize: 21);
    }

    private static void AddLinks(SceneObject page, AboutController about)
    {
        // Made with no height of its own; the rows inside are stacked by the layout.
        SceneObject links = page.AddRect("Links", Left, LinksTop, Inner, 0);
        links.Add<VerticalLayout>(static layout => layout.Spacing = LinkPitch - LinkHeight);
        SceneObject first = links.ButtonRow();
        SceneObject second = links.ButtonRow();
        // The rows are handed over as well as the buttons, so that a row can be treated as a
        // whole, for instance in counting rows for HeightWith.
        about.LinkRows = [first, second];
        // Pairs each button with a function that tells whether it has a use. As functions they can
        // be asked again later, when consent or a service has changed the answer.
        about.LinkButtons =
        [
            (first.Link("Settings_Rate", about.OnRateClicked), static () => Links.HasShortLinks),
            (first.Link("Settings_More_Games", about.OnMoreGamesClicked), static () => Links.HasMoreGames),
            (first.Link("Settings_Saved_Games", about.OnGooglePlaySavedGamesClicked), static () =>
                AboutController.ShowSavedGames is not null),
            (second.Link("Settings_Help", about.OnSupportClicked), static () => Links.HasCustomerSupport),
            (second.Link("Settings_Privacy", about.OnPrivacyClicked), static () => ConsentManager.Instance.CanManageConsent),
        ];
    }

    /// <summary>The version, and, small and out of the way, the button that nobody presses by mistake.</summary>
    private static void AddFooter(SceneObject window, AboutController about)
    {
        SceneObject footer = window.AddRect("Footer", Left, 0, Inner, FooterHeight);
        // Hung from the bottom edge of the frame, so that the footer stays in place when the
        // window's height changes. The 18 here and FooterHeight are both counted in HeightWith.
        footer.Rect!.InsetFromEdge(Edge.Bottom, 18, FooterHeight);
        footer.Label(4, 0, 300, FooterHeight - 4, "Settings_Version", TextStyle.Body).SetParams(Parameters.AppVersion);
        // Only with a backend is there an ID to show. Its label starts empty, is filled through
        // TalvexIDDisplay, and ends at 412, 20 before the reset button.
        if (VXOTalvexManager.HasBackend)
        {
            Label id = footer.Text(Inner - 420, 0, 220, FooterHeight - 4, "", TextStyle.Body with { Anchor = TextAnchor.MiddleRight });
            footer.Add<TalvexIDDisplay>(display => display.Text = id);
        }

        footer.Button(Inner - 180, 4, 180, 46, Theme.Red, "Settings_Reset", about.OnResetClicked, textSize: 19);
    }

    private static SceneObject ButtonRow(this SceneObject links)
    {
        SceneObject row = links.AddRect("Row", 0, 0, Inner, LinkHeight);
        // Shares the row's width among its buttons: three of them get (612 - 2 * 15) / 3 = 194
        // each.
        row.Add<HorizontalLayout>(static layout => (layout.Spacing, layout.ControlsWidth, layout.ExpandsWidth) = (15, true, true));
        return row;
    }

    /// <summary>The buttons of a row share its width.</summary>
    private static QVButton Link(this SceneObject row, string key, Action clicked)
    {
        QVButton button = row.Button(0, 0, 100, LinkHeight, Theme.Purple, key, clicked, textSize: 22);
        // The same minimum and preferred width for all, so that the length of a text does not make
        // one button wider than its neighbours.
        button.Object.Add<LayoutElement>(static element => element.MinWidth = element.PreferredWidth = 100);
        return button;
    }
}
