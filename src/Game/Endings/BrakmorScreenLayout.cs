/*
 * Builds the whole screen once, under the popup layer, and wires it together. The stage, the board
 * and the reward come from their own layouts, and the objects they return are handed to
 * BrakmorScreenController, which switches them later. The behaviours added at the end tie
 * animation states to the screen and to the return of the input.
 */
using BrakmorTolvin.Art;
using Parts = BrakmorTolvin.Game.BrakmorScreenAnimation.Parts;

namespace BrakmorTolvin.Game;

/// <summary>Composes the screen with the red button: the stage, what stands on it in letters, the film, and the morning after.</summary>
public static class BrakmorScreenLayout
{
    /// <summary>
    /// The pairs are time and opacity: 0 at the start, 1 after .3 seconds. The exit clip runs the
    /// other way in .4 seconds.
    /// </summary>
    private static readonly Clip s_enter = new Clip("brakmor_enter", .3f).Alpha("", [(0, 0), (.3f, 1)]);
    private static readonly Clip s_exit = new Clip("brakmor_exit", .4f).Alpha("", [(0, 1), (.4f, 0)]);

    /// <param name="layer">The canvas that holds the popups.</param>
    public static void Compose(SceneObject layer)
    {
        Popup popup = layer.Screen(PopupNames.Brakmor, s_enter, s_exit);
        SceneObject screen = popup.Object;
        SceneObject place = screen.AddRect(Parts.Place);
        CanvasGroup controls = place.Add<CanvasGroup>();
        BrakmorStage stage = BrakmorStageLayout.Compose(place.Page("Scene", isScenery: true));
        BrakmorBoard board = BrakmorBoardLayout.Compose(place.Page("Page"), popup);
        SceneObject film = screen.Page("CataclysmLocator", isScenery: true);
        SceneObject morning = screen.Page(Parts.Morning, isScenery: true);
        ChangingFigure.CreateScenery(morning, "Scenery", NewWorld.Figure);
        morning.Mascot(0, 0, NewWorld.Cast);
        AddVeil(screen, Parts.Flash, Colours.White);
        AddVeil(screen, Parts.Veil, Colours.Night);
        BrakmorReward reward = BrakmorRewardLayout.Compose(screen.Page(Parts.Reward), popup);
        // Composed apart from the screen, so it doesn't vanish with it; the controller switches it
        // off itself in OnDisabled.
        SceneObject hurryArea = HurryArea.Compose("BrakmorHurry");

        Animator animator = screen.Add<Animator>(static animator => animator.Definition = BrakmorScreenAnimation.Definition);
        // OnCreated already subscribes to Popup and Animator, so the references go in through this
        // callback and not after Add has returned.
        BrakmorScreenController controller = screen.Add<BrakmorScreenController>(controller =>
        {
            (controller.Popup, controller.Animator, controller.InputShield) = (popup, animator, controls);
            (controller.CataclysmLocator, controller.CataclysmCharacterController, controller.Reward) = (film, stage.Survivors, reward);
            (controller.TutorialBackgroundNodes, controller.NonTutorialBackgroundNodes) = ([stage.FirstWorld], [stage.Evening]);
            (controller.HurryArea, controller.Hand) = (hurryArea, stage.Hand);
            // ShowNodes hides these during CauseBrakmor and BrakmorIntro, so a newcomer sees
            // neither the veterans' part of the board nor the company.
            controller.NonTutorialNodes = [.. board.ForVeterans, stage.Company];
            (controller.MutationHeader, controller.MutationBonus) = (board.MutationHeader, board.MutationBonus);
            (controller.CataclysmWarning, controller.DetonationGain) = (board.CataclysmWarning, board.DetonationGain);
        });
        hurryArea.Get<Button>()!.Clicked += controller.Hurry;
        // All three share one handler. Whether a click opens or detonates depends on CurrentState,
        // not on the button that was hit.
        foreach (QVButton button in (QVButton[])[stage.RedButton, board.Lift, board.Press])
        {
            button.Clicked += controller.OnRedButtonClicked;
        }

        screen.Add<BrakmorScreenBehaviour>(static behaviour =>
            behaviour.States = [BrakmorScreenAnimation.Opening, BrakmorScreenAnimation.Closing]);
        // Leaving either state ends the block that Detonate began. The behaviour looks up the
        // animator and the controller on its own object, so it belongs on the screen beside them.
        screen.Add<BrakmorSequenceBehaviour>(static behaviour =>
            (behaviour.States, behaviour.UnblockInputOnExit) = ([BrakmorScreenAnimation.NewWorld, BrakmorScreenAnimation.NufAwakening],
                true));
        layer.Add<BrakmorScreenPreloader>();
    }

    private static void AddVeil(SceneObject screen, string name, uint colour)
    {
        SceneObject veil = screen.AddRect(name, static rect => rect.Stretch(-4));
        veil.Add<FadeGroup>();
        veil.Fill(Shades.Even, colour);
    }

    private static SceneObject Page(this SceneObject parent, string name, bool isScenery = false)
    {
        // Pages share one size and centre, so the same coordinates mean the same spot on each of
        // them.
        SceneObject page = parent.AddRect(name, static rect => rect.Centre(Theme.Page.Width, Theme.Page.Height));
        if (isScenery)
        {
            page.Add<TallPage>();
        }

        return page;
    }
}
