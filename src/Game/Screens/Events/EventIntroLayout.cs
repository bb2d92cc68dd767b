/*
 * Builds the popup that EventIntroController drives: two raccoon poses in the same spot, and a
 * speech bubble with a text and one button. The texts start empty, since the controller sets them
 * whenever it turns a page.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Composes the raccoon who introduces an event.</summary>
internal static class EventIntroLayout
{
    private const float BubbleHeight = 264;

    /// <param name="layer">The canvas that holds the popups.</param>
    public static void Compose(SceneObject layer)
    {
        Popup popup = layer.Popup(PopupNames.EventIntro);
        SceneObject window = popup.Object.AddRect("Window", static rect => rect.Centre(640, 760, 0, 60));
        window.Add<FadeGroup>();
        SceneObject first = window.AddRect("First");
        first.Mascot(300, 700, static age => Raccoon.Figure(RaccoonPose.Triumph with { Stage = age }));
        SceneObject second = window.AddRect("Second");
        second.Mascot(300, 700, static age => Raccoon.Figure(RaccoonPose.Lecture with { Stage = age }));
        SceneObject bubble = window.Plate(10, 0, 620, BubbleHeight, SpeechBubbles.Bubble);
        bubble.Picture(370, BubbleHeight, SpeechBubbles.Tail);
        Label text = bubble.Label(30, 16, 560, 150, "", new TextStyle(25, Theme.Ink) { Wraps = true }.Centred);
        // The order of the poses matters: the controller shows the one at page % 2, so pages 0 and
        // 2 get the first and page 1 the second.
        EventIntroController controller = popup.Object.Add<EventIntroController>(item =>
            (item.Popup, item.Text, item.ExpressionStates) = (popup, text, [first, second]));
        // Made after the controller, because the button needs its OnTapped; the label is then
        // fetched from the button's face so that its wording can change.
        controller.TapToContinueButton = bubble.Button(190, BubbleHeight - 88, 240, 64, Theme.Green, "Event_Intro_Next", controller.OnTapped, null, 25);
        controller.ButtonText = controller.TapToContinueButton.Face!.Object.GetBelow<Label>()!;
        controller.TapToContinueButton.Object.Add<BackButtonController>(static back => back.Priority = Ui.BackButtonPriority);
    }
}
