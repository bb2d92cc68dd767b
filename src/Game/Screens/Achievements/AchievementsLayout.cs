/*
 * Builds two separate things from the same card measures. Compose fills the popup with a progress
 * bar and a scrolling list of one card per achievement, and hands both to AchievementList.
 * ComposeNotice builds the banner under the money display and wires it to AchievementNotice. Both
 * take their pair of labels from Texts, which leaves them empty for the components to fill.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Composes the popup with all achievements, and the banner that tells of a new one.</summary>
public static class AchievementsLayout
{
    private const float Width = 652;
    private const float Height = 962;
    private const float Margin = 20;
    private const float Inner = Width - Margin * 2;
    private const float ListTop = 72;
    private const float CardHeight = 88;
    private const float TextLeft = 94;

    /// <param name="layer">The canvas that holds the popups.</param>
    public static void Compose(SceneObject layer)
    {
        (_, Window window) = layer.Popup(PopupNames.Achievements, Width, Height, "Settings_Achievements", Icon.Trophy, 37);
        ProgressBar progress = window.Page.Bar(Margin, 18, Inner, 38, Theme.DoneBar);
        // What is left below the title, the 72 above the list and a gap of 24 at the bottom.
        const float ListHeight = Height - Theme.Window.TitleHeight - ListTop - 24;
        SceneObject content = window.Page.ScrollList(Margin, ListTop, Inner, ListHeight).Content!.Object;
        AchievementCard[] cards = [.. Achievement.All.Select(item => Card(content, item))];
        window.Page.Add<AchievementList>(list => (list.Cards, list.Progress) = (cards, progress));
    }

    /// <param name="top">The column below whose upper edge the player's money stands.</param>
    internal static void ComposeNotice(SceneObject top)
    {
        const float NoticeWidth = 480;
        const float Left = (Theme.Page.Width - NoticeWidth) / 2;
        SceneObject place = top.AddRect("AchievementNotice", Left, Theme.Hud.Cash.Bottom + 8, NoticeWidth, CardHeight);
        // The name must match the one in AchievementNotice.Banner, whose tracks move and fade this
        // child while its parent, which holds the player, stays in place.
        SceneObject banner = place.AddRect("Banner").Fill(Panels.Card(Theme.ReadyCard, throwsShadow: true));
        banner.Add<FadeGroup>();
        // Trophy and gold merely fill the tile until AchievementNotice.Show puts in the icon and
        // colour of the achievement.
        SceneObject tile = banner.Tile(48, 42, 66, Icon.Trophy, Theme.Gold);
        (Label name, Label text) = Texts(banner, NoticeWidth);
        banner.Icon(NoticeWidth - 44, 42, 54, Icon.Trophy);
        ClipPlayer player = place.Add<ClipPlayer>(static player => player.Main = AchievementNotice.Banner);
        place.Add<AchievementNotice>(notice => (notice.Player, notice.Tile, notice.Name, notice.Text) = (player, tile, name, text));
    }

    private static AchievementCard Card(SceneObject content, Achievement item)
    {
        float width = content.Rect!.Width;
        SceneObject card = content.Card(0, 0, width, CardHeight);
        card.Tile(48, 42, 66, item.Icon, item.Colour);
        (Label name, Label text) = Texts(card, width);
        return new AchievementCard(card, name, text, card.Picture(width - 40, 42, Pills.Done(20)).Object);
    }

    /// <summary>
    /// The 80 kept free at the right hold the trophy of the banner or the tick of a card: a banner
    /// 480 wide leaves 480 - 94 - 80 = 306 for text.
    /// </summary>
    private static (Label Name, Label Text) Texts(SceneObject card, float width) => (
        card.Text(TextLeft, 12, width - TextLeft - 80, 30, "", TextStyle.Name),
        card.Text(TextLeft, 42, width - TextLeft - 80, 28, "", TextStyle.Body));
}
