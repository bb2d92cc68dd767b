/*
 * Builds the tutorial's speech on a canvas of its own, and the box that asks for a rating among
 * the other popups. Within the speech, the spotlight comes first and the page with the raccoon
 * after it, so he stays bright above the shade. Compose hands the parts to
 * TutorialPopupController, which fills in the text and picks a mood. Before each speech that
 * controller calls MakeRoom, which moves raccoon and card together so that they keep off the
 * target where the page has room.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Composes the raccoon who explains the game: he looks over a card with what he says, and a hand points at what he means.</summary>
internal static class TutorialLayout
{
    private const float Width = 650;
    private const float CardTop = 318;
    private const float CardHeight = 216;
    /// <summary>
    /// Raccoon and card count as one block of 318 + 216 = 534, which MakeRoom moves as a whole.
    /// </summary>
    private const float Height = CardTop + CardHeight;
    private const float Left = (Theme.Page.Width - Width) / 2;

    /// <summary>Where he speaks when nothing is in the way.</summary>
    private const float UsualTop = 560;
    private const float Gap = 80;
    private const int BackPriority = 50;

    /// <summary>
    /// The controller compares the index in this list with the number of the part's facial
    /// expression, so the order has to follow that enum.
    /// </summary>
    private static readonly RaccoonPose[] s_moods =
    [
        RaccoonPose.Greeting,
        RaccoonPose.Triumph with { Face = Face.Grin },
        RaccoonPose.Scheming,
    ];

    public static void Compose(TolvinUIController controller)
    {
        SceneObject popups = controller.Object;
        MessageBox question = DialogLayout.Box(popups, "RateGamePopup");
        popups.Add<RateGamePopup>(rating => rating.Box = question);
        SceneObject layer = Canvas.Create("Speech", ScreenLayers.Speech);
        Popup popup = layer.Popup("Tutorial", hasShade: false);
        popup.LeavesGameAlive = true;
        Spotlight spotlight = ComposeSpotlight(popup.Object);
        SceneObject page = popup.Object.AddRect("Window", static rect => rect.Centre(Theme.Page.Width, Theme.Page.Height));
        page.Add<FadeGroup>();
        SceneObject speaker = page.AddRect("Speaker", Left, UsualTop, Width, Height);
        // All moods stand on the same spot; the controller leaves one of them active when he
        // speaks.
        SceneObject[] moods = [.. s_moods.Select(pose => speaker.Mascot(392, CardTop + 150, stage =>
            Raccoon.Figure(pose with { Stage = stage }), 1.45f))];
        // Added after the moods, so the card covers the lower part of the raccoon.
        SceneObject card = speaker.Plate(0, CardTop, Width, CardHeight, Panels.Card(Theme.WindowFace, 32, 9, true));
        card.Pill(28, -24, 214, 48, Theme.Purple).Label(12, 0, 190, 44, "Doc_Name", TextStyle.On(Theme.Purple, 23));
        Label text = card.Text(34, 34, Width - 68, 124, "", new TextStyle(29, Theme.Ink) { Wraps = true, IsParagraph = true });
        text.Object.Add<UILocalise>();
        SceneObject next = card.AddRect("Next", Width - 96, CardHeight - 64, 72, 42);
        next.Fill(Pills.Pill(Theme.Purple, 42)).Icon(36, 20, 26, Icon.Arrow);
        next.Add<Pulse>(static pulse => pulse.Strength = .08f);
        // The controller subscribes to events of popup and spotlight when it is created, so both
        // are handed over as it is added.
        popup.Object.Add<TutorialPopupController>(speech =>
        {
            (speech.Popup, speech.Text, speech.ExpressionStates) = (popup, text, moods);
            (speech.TapToContinueVisual, speech.Spotlight, speech.Speaker) = (next, spotlight, speaker.Rect!);
        });
    }

    /// <summary>Moves the raccoon off what he speaks about.</summary>
    public static void MakeRoom(CanvasRect speaker, SceneObject? target)
    {
        float top = UsualTop;
        if (target is not null)
        {
            // The page itself is still growing while the raccoon arrives.
            SceneObject popup = speaker.Object.Parent!.Parent!;
            Box box = target.Rect!.BoxIn(popup);
            // The page is centred in the popup, so its final top follows from the popup's centre,
            // whatever its size is at the moment.
            float pageTop = popup.Rect!.Box.Centre.Y - Theme.Page.Height / 2;
            // A target in the upper half sends him below it, and one in the lower half above it,
            // but he leaves his usual place only if he must. A target that ends at 600 gives
            // max(560, 680) = 680, and one that starts at 900 gives min(560, 900 - 80 - 534) =
            // 286.
            top = box.Centre.Y - pageTop < Theme.Page.Height / 2
                ? MathF.Max(top, box.Bottom - pageTop + Gap)
                : MathF.Min(top, box.Top - pageTop - Gap - Height);
        }

        // Staying on the page wins over keeping the gap.
        speaker.Place(Left, Math.Clamp(top, 0, Theme.Page.Height - Height), Width, Height);
    }

    private static Spotlight ComposeSpotlight(SceneObject popup)
    {
        SceneObject shade = popup.AddRect("Shade");
        shade.Add<FadeGroup>();
        SceneObject dark = shade.AddRect("Dark");
        // The borders make up the shade and the middle stays unfilled, which is the hole.
        ShadeWithHole hole = dark.Add<ShadeWithHole>(static shade => shade.FillCenter = false);
        dark.Fill(Shades.Even, ((Colour)Theme.Shade).WithAlpha(.55f));
        // Has no size until Spotlight.Refresh lays it around the target.
        SceneObject frame = shade.AddRect("Frame", 0, 0, 0, 0).Fill(Panels.GoldenEdge(12));
        SceneObject hand = shade.Hand(0, 0);
        shade.Add<BackButtonController>(static back => back.Priority = BackPriority);
        // Shares its object with the back button's controller, and covers dark, frame and hand as
        // their parent.
        return shade.Add<Spotlight>(spotlight => (spotlight.Shade, spotlight.Frame, spotlight.Hand) = (hole, frame.Rect!, hand));
    }
}
