/*
 * Builds the stage on which worlds end and returns the parts that the controller needs to switch
 * or listen to. Alternatives are created side by side at the same place: two backgrounds, a quiet
 * and a ringing pedestal, a calm and a scared company. Apart from the hand, nothing is hidden
 * here; the controller chooses the background and shows or hides the company as a whole. Positions
 * derive from BrakmorConsole.Place, so the pedestal, display, button and hand move together.
 */
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>What the screen with the red button needs of its stage.</summary>
/// <param name="FirstWorld">The sunny world of a newcomer, in place of <paramref name="Evening"/>.</param>
/// <param name="Company">The mascot and its friends.</param>
internal sealed record BrakmorStage(SceneObject FirstWorld, SceneObject Evening, SceneObject Company, CataclysmCharacters Survivors,
    QVButton RedButton, SceneObject Hand);

/// <summary>Composes the place where worlds end: sky, console and everybody who is there.</summary>
internal static class BrakmorStageLayout
{
    /// <summary>Its path below the screen.</summary>
    public const string RedButton = BrakmorScreenAnimation.Parts.Stage + "/Console/RedButton";

    /// <summary>
    /// Height of the ground in page units. The people's parent stands here, so each of them walks
    /// at a height of 0 within it.
    /// </summary>
    private const float PeopleGround = 852;

    /// <summary>Brings the hills under the console.</summary>
    private const float FirstWorldLift = -74;

    /// <summary>
    /// Six looks for at most five people by default, so each spawning leaves one of them out.
    /// </summary>
    private static readonly FolkLook[] s_firstPeople =
    [
        new(0xFFC42B) { Hat = Hat.HardHat },
        new(0x4FA8F0),
        new(0xF25F4C) { Hat = Hat.Straw },
        new(0x5CC24A) { Hat = Hat.Headphones },
        new(0xB07BF0) { Hat = Hat.Beanie },
        new(0xF4F2FF) { Hat = Hat.Chef, Skin = 0xC98A5E },
    ];

    public static BrakmorStage Compose(SceneObject scene)
    {
        // It trembles and grows around the button.
        SceneObject stage = scene.AddRect("Stage", 0, 0, Theme.Page.Width, Theme.Page.Height);
        // The pivot is a fraction of the page, hence the divisions: a button halfway across would
        // give .5.
        stage.Rect!.PivotAt(BrakmorConsole.Place.X / Theme.Page.Width, BrakmorConsole.Place.Y / Theme.Page.Height);
        SceneObject firstWorld = ChangingFigure.CreateScenery(stage, "FirstWorld", NewWorld.Figure);
        firstWorld.Rect!.AnchoredPosition = new(0, FirstWorldLift);
        SceneObject evening = ChangingFigure.CreateScenery(stage, "Evening", BrakmorScenery.Figure);
        // Parents without size at the origin let their children use page coordinates, and let a
        // whole group be switched as one.
        SceneObject quiet = stage.AddRect("Quiet", 0, 0, 0, 0);
        SceneObject ringing = stage.AddRect("Ringing", 0, 0, 0, 0);
        AddPedestal(quiet, false);
        AddPedestal(ringing, true);
        QVButton redButton = AddConsole(stage);
        CataclysmCharacters survivors = stage.AddRect("CataclysmCharacters", 0, PeopleGround, 0,
            0).Add<CataclysmCharacters>(static people =>
        {
            // Someone at 500 is right of the middle at 330 and sets off to the left; someone at
            // 100 sets off to the right.
            people.Characters = s_firstPeople;
            (people.LeftPoint, people.MiddlePoint, people.RightPoint) = (40, 330, 690);
        });
        SceneObject company = stage.AddRect("Company", 0, 0, 0, 0);
        AddMascot(company, "Mascot", RaccoonPose.Lecture);
        AddMascot(company, "ThrilledMascot", RaccoonPose.Triumph);
        company.AddRect("CalmFriends", 0, 0, 0, 0).Figure(0, 0, Friends(Mood.Cheering, FolkGesture.Cheer));
        company.AddRect("ScaredFriends", 0, 0, 0, 0).Figure(0, 0, Friends(Mood.Scared, FolkGesture.Panic));
        // Hangs below Ringing and not below the stage, so it shares the visibility of the ringing
        // pedestal.
        ChangingFigure.CreateScenery(ringing, "AlarmLight", BrakmorScenery.AlarmLight);
        SceneObject hand = stage.Hand(BrakmorConsole.Place.X + 76, BrakmorConsole.Place.Y + 10);
        // Stays hidden until OnTutorialWaiting shows it; Detonate hides it again.
        hand.Active = false;
        return new BrakmorStage(firstWorld, evening, company, survivors, redButton, hand);
    }

    private static void AddPedestal(SceneObject parent, bool rings)
    {
        parent.Figure(0, 0, Joint.Group(
            new Joint(null, BrakmorConsole.LeftSiren, BrakmorScenery.Siren(rings)),
            new Joint(null, BrakmorConsole.RightSiren, BrakmorScenery.Siren(rings)),
            new Joint(null, BrakmorConsole.Place, BrakmorConsole.Pedestal(rings))));
        // The box is measured from the pedestal's place, which is therefore added to get stage
        // coordinates.
        Box display = BrakmorConsole.Display;
        parent.AddRect("Display", BrakmorConsole.Place.X + display.Left, BrakmorConsole.Place.Y + display.Top, display.Width,
            display.Height)
            .Write(rings ? "Brakmor_Armed" : "Brakmor_Ready", new TextStyle(28, Theme.GoldOnDark).Centred);
    }

    private static QVButton AddConsole(SceneObject stage)
    {
        // The origin lies on the button's place, so cap, glass and touch area are given relative
        // to it. The names Console and RedButton also make up the RedButton path above and must
        // change together with it.
        SceneObject console = stage.AddRect("Console", BrakmorConsole.Place.X, BrakmorConsole.Place.Y, 0, 0);
        FigureView.Create(new SceneObject("Cap", console), BrakmorConsole.Cap());
        FigureView.Create(new SceneObject("Glass", console), BrakmorConsole.Glass());
        Box touch = BrakmorConsole.Touch;
        return console.AddRect("RedButton", touch.Left, touch.Top, touch.Width, touch.Height).Add<QVButton>();
    }

    private static void AddMascot(SceneObject parent, string name, RaccoonPose pose) => parent.Mascot(0, 0, stage =>
        new Joint(null, BrakmorConsole.MascotPlace, Raccoon.Figure(pose with { TailLeft = true, Stage = stage }))).Name = name;

    /// <summary>
    /// The differing arguments, 1 and 2, keep the two friends from making exactly the same
    /// movement.
    /// </summary>
    private static Joint Friends(Mood mood, Func<float, FolkGesture> gesture) => Joint.Group(
        Friend(690, 806, .92f, new(0x4FA8F0) { Hat = Hat.HardHat, Mood = mood }, gesture(1)),
        Friend(626, 826, 1.15f, new(0xFFC42B) { Skin = FolkLook.MutantSkin, Antennae = true, SecondNose = true, Mood = mood }, gesture(2)));

    /// <summary>
    /// The negative width mirrors the figure without distorting it: a size of .92 becomes -.92 by
    /// .92.
    /// </summary>
    private static Joint Friend(float x, float y, float size, FolkLook look, FolkGesture gesture) =>
        new(null, new Stance(x, y, 0, -size, size), Folk.Figure(look, gesture));
}
