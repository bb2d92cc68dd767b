/*
 * Builds two popups around the same oddball card. Compose makes the one with a cross and a
 * background that closes it, ComposeResult the one with scenery, confetti and up to two answers
 * side by side. Both get their page from AddPage and the card from AddCard, whose type parameter
 * chooses the component that receives the parts. Buttons that call this component can be made only
 * after AddCard has returned it. ComposeResult leaves its answers at 0, 0, so ArrangeAnswers has
 * to run once it is known which are shown.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Composes an oddball's card, once to be opened from the album and once for the moment of meeting.</summary>
internal static class OddballCardLayout
{
    public const float FrameThickness = 17;
    public const float FrameRadius = 38;
    /// <summary>
    /// 460 - 2 * 12 = 436, the card without its inset on both sides.
    /// </summary>
    public const float PictureWidth = CardWidth - Inset * 2;
    public const float PictureHeight = 420;

    private const float Inset = 12;
    private const float CardWidth = 460;
    private const float CardHeight = 556;
    private const float CardLeft = (Theme.Page.Width - CardWidth) / 2;
    private const float CardTop = 178;
    /// <summary>
    /// 178 + 556 + 26 = 760. The panel ends at 760 + 236 = 996, which leaves 64 before the answers
    /// at 1060.
    /// </summary>
    private const float InfoTop = CardTop + CardHeight + 26;
    private const float InfoLeft = 50;
    private const float InfoWidth = Theme.Page.Width - InfoLeft * 2;
    private const float InfoHeight = 236;
    private const float AnswerTop = 1060;
    private const float AnswerHeight = 100;
    private const float SideAnswerWidth = 250;
    private const float Gap = 18;

    public static void Compose(SceneObject layer)
    {
        Popup popup = layer.Popup(PopupNames.Oddball);
        SceneObject page = AddPage(popup);
        // Added before the card, so it lies behind it and takes the clicks beside it.
        page.AddRect("CloseArea").Add<Button>(button => button.Clicked += popup.ClosePopup);
        RavozorUIIndividualPopup card = AddCard<RavozorUIIndividualPopup>(page, popup);
        QVButton cross = page.IconButton(CardLeft + CardWidth - 32, CardTop - 24, Theme.Window.CloseSize, Theme.Window.CloseSize, Theme.Red,
            Icon.Close, card.OnCloseClicked).WithSound(TolvinSound.close);
        cross.Object.Add<BackButtonController>(static back => back.Priority = Ui.BackButtonPriority);
    }

    public static void ComposeResult(SceneObject layer)
    {
        Popup popup = layer.Popup(PopupNames.OddballResult);
        popup.FillsWindow = true;
        // Needs the popup to have an object named Shade. The scenery goes there and not on the
        // page, so the page's FadeGroup doesn't include it.
        SceneObject stage = popup.Object.Find("Shade")!.AddRect("Stage", static rect => rect.Centre(Theme.Page.Width, Theme.Page.Height));
        stage.Add<TallPage>();
        ChangingFigure.CreateScenery(stage, "Scenery", OddballParty.Figure);
        SceneObject page = AddPage(popup);
        Label title = page.Label(20, 62, 680, 92, "Oddball_New_Title", new TextStyle(70, Theme.GoldOnDark) { Rim = 0x6A1038 }.Centred);
        // Has no size and serves as an origin for the snips. It is added before the card and so
        // lies behind it.
        SceneObject confetti = page.AddRect("Confetti", 0, 0, 0, 0);
        ChangingFigure.CreateScenery(confetti, "Snips", OddballParty.Confetti);
        RavozorUIResultPopup card = AddCard<RavozorUIResultPopup>(page, popup);
        // Shares the place of the info panel that AddCard made, 36 in from its sides, and lies
        // over it because it is added later.
        Label duplicate = page.Label(InfoLeft + 36, InfoTop + 20, InfoWidth - 72, InfoHeight - 44, "Oddball_Duplicate_Text",
            new TextStyle(27, Theme.Ink) { Wraps = true }.Centred);
        QVButton share = page.Button(0, 0, SideAnswerWidth, AnswerHeight, Theme.Purple, "Oddball_Share", card.OnShareClicked,
            Icon.Share, 30);
        QVButton video = page.Button(0, 0, SideAnswerWidth, AnswerHeight, Theme.Purple, "Oddball_Try_Again", card.OnVideoClicked,
            Icon.Video, 28);
        QVButton accept = page.Button(0, 0, SideAnswerWidth, AnswerHeight, Theme.Green, "Oddball_New_Button", card.OnCloseClicked, null, 36)
            .WithCallToAction();
        accept.CallToActionEnabled = true;
        accept.Object.Add<BackButtonController>(static back => back.Priority = Ui.BackButtonPriority);
        (card.Title, card.Duplicate, card.NewParticles) = (title, duplicate, confetti);
        (card.ShareButton, card.ActualVideoButton, card.ActualRecycleButton) = (share, video, accept);
    }

    /// <summary>The green answer takes the room that the other one leaves.</summary>
    public static void ArrangeAnswers(RavozorUIResultPopup card)
    {
        // With another answer the green one starts at 50 + 250 + 18 = 318, alone at 50. Its right
        // edge is that of the info panel in both cases. The buttons' Active must be set before
        // this is read.
        bool hasOther = card.ShareButton.Object.Active || card.ActualVideoButton.Object.Active;
        float left = hasOther ? InfoLeft + SideAnswerWidth + Gap : InfoLeft;
        // Both get the same place, which suits one of them being shown at a time.
        foreach (QVButton other in (QVButton[])[card.ShareButton, card.ActualVideoButton])
        {
            other.Object.Rect!.Place(InfoLeft, AnswerTop, SideAnswerWidth, AnswerHeight);
        }

        card.ActualRecycleButton.Object.Rect!.Place(left, AnswerTop, InfoLeft + InfoWidth - left, AnswerHeight);
    }

    private static SceneObject AddPage(Popup popup)
    {
        SceneObject page = popup.Object.AddRect("Window", static rect => rect.Centre(Theme.Page.Width, Theme.Page.Height));
        page.Add<FadeGroup>();
        return page;
    }

    /// <summary>
    /// Makes what both popups share: the front with the picture, the name and the stars, and the
    /// info panel below. The component goes on the popup's own object, not on the page, and takes
    /// the same parts for either type because T derives from RavozorUIIndividualPopup.
    /// </summary>
    private static T AddCard<T>(SceneObject page, Popup popup) where T : RavozorUIIndividualPopup, new()
    {
        SceneObject front = page.AddRect("Card", CardLeft, CardTop, CardWidth, CardHeight);
        front.Add<Touchable>();
        front.AddRect("Back").Fill(Panels.Card(Theme.GoldOnDark, FrameRadius, 6, throwsShadow: true));
        // Home, Locator and Frame are added in this order, so the frame lies over what the first
        // two hold, and the ribbon over the frame.
        Sprite home = front.AddRect("Home", Inset, Inset, 0, 0).Add<Sprite>();
        SceneObject locator = front.AddRect("Locator", CardWidth / 2, PictureHeight - 20, 0, 0);
        SceneObject frame = front.AddRect("Frame");
        SceneObject ribbon = front.Plate(16, PictureHeight + 6, CardWidth - 32, 66, Ribbons.Ribbon(Theme.Purple, 66));
        Label name = ribbon.Text(16, 0, CardWidth - 64, 62, "", TextStyle.On(Theme.Purple, 38));
        SceneObject pill = front.Pill(CardWidth / 2 - 84, PictureHeight + 82, 168, 38);
        // Each place has an empty star with a full one over it. Only the full ones are handed on,
        // so hiding one bares the empty star. The centres are 27, 65, 103 and 141, which leaves 27
        // at both ends of the pill's 168.
        SceneObject[] stars = [.. Enumerable.Range(0, 4).Select(index =>
        {
            pill.Icon(27 + index * 38, 19, 32, Icon.EmptyStar);
            return pill.Icon(27 + index * 38, 19, 32, Icon.Star).Object;
        })];

        SceneObject info = page.Card(InfoLeft, InfoTop, InfoWidth, InfoHeight, Theme.Cream);
        info.Add<Touchable>();
        Label location = info.Text(24, 18, InfoWidth - 48, 32, "", new TextStyle(23, Theme.MutedText).Centred);
        Label perk = info.Text(24, 52, InfoWidth - 48, 84, "", new TextStyle(33, Theme.GainOnCream) { Wraps = true }.Centred);
        Label description = info.Text(24, 146, InfoWidth - 48, 68, "", new TextStyle(22, Theme.Ink) { Wraps = true }.Centred);
        return popup.Object.Add<T>(card =>
        {
            (card.Popup, card.Name, card.Location, card.Perk, card.Description) = (popup, name, location, perk, description);
            (card.Locator, card.Frame, card.Home, card.Stars) = (locator, frame, home, stars);
        });
    }
}
