/*
 * Defines the animator for the whole screen: a list of states with their clips, then the
 * transitions between them. Still and Scenes give a clip its resting values, and each state adds
 * the tracks that differ. The usual path is Arrival, Setup, Opening, Armed, Detonation, Cataclysm,
 * NewWorld and Awake; Closing leads back to Setup, and so does NufAwakening. Clips also raise
 * named events that start the film, the count and the controls at set times. Parts holds the
 * object paths, which have to match the names that the layouts give.
 */
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>
/// The course of the screen with the red button: the glass opens and falls shut again, or the button goes down, the film runs, and a
/// new world wakes. Every state says for all parts where they are, so that any of them can follow any other.
/// </summary>
internal static class BrakmorScreenAnimation
{
    // Triggers and switches.
    public const string Press1 = "press_01";
    /// <summary>
    /// Its transition names no state to leave, and neither does that of press_01, so the table
    /// itself doesn't tie the detonation to Armed.
    /// </summary>
    public const string Press2 = "press_02";
    /// <summary>
    /// Counts in Opening and Armed, the states with a transition for it, and leads to Closing from
    /// both.
    /// </summary>
    public const string ResetScreen = "reset_screen";
    public const string CataclysmComplete = "cataclysm_complete";
    /// <summary>
    /// A switch that is read when Cataclysm ends, not a trigger: it chooses NufAwakening, which
    /// returns to Setup, over NewWorld.
    /// </summary>
    public const string NufEvent = "nuf_event";

    // States.
    public const string Arrival = "arrival";
    public const string Setup = "investors_setup";
    /// <summary>
    /// Lasts .6 seconds. Armed follows the same glass movement from .6 onwards, so the glass
    /// doesn't jump between the two; a new length here needs the same offset there.
    /// </summary>
    public const string Opening = "cover_opening";
    public const string Armed = "armed";
    public const string Closing = "cover_closing";
    /// <summary>
    /// Lasts 1.5 seconds, .05 more than FilmStart, so that the event that starts the film comes
    /// before the state ends. The veil is full by then and hides the change of scene.
    /// </summary>
    public const string Detonation = "detonation";
    public const string Cataclysm = "cataclysm";
    /// <summary>
    /// The veil begins full while EndFilm is raised at 0, and clears between .7 and 1.7. The wake
    /// button is full size at 4.1 + .9 = 5, just before OnButtonSequenceComplete at 5.1.
    /// </summary>
    public const string NewWorld = "new_world";
    /// <summary>
    /// Has no clip and no transition of its own out.
    /// </summary>
    public const string Awake = "awake";
    public const string NufAwakening = "nuf_awakening";

    /// <summary>The nerve of a player who has lifted the glass lasts this long.</summary>
    private const float ArmedSeconds = 12;

    /// <summary>No film is longer. One that never reports its end doesn't keep the player from the new world.</summary>
    private const float LongestFilm = 15;

    private const float FilmStart = 1.45f;
    /// <summary>
    /// The count appears and CountUp is raised .25 earlier, at 1.75, just as the title reaches full
    /// size.
    /// </summary>
    private const float CountStart = 2;
    /// <summary>
    /// At a pace of 1, the count of 2 seconds that begins at 1.75 is over at 3.75, so the changes
    /// come in after it. A longer count needs a later end here.
    /// </summary>
    private const float CountEnd = 4.1f;

    /// <summary>
    /// From Cataclysm, the two transitions that ask for NufEvent stand ahead of the two plain ones,
    /// which would match as well. Both pairs come with a trigger and with AtEnd, so a film that
    /// reports its end and one that runs out of time lead to the same place.
    /// </summary>
    public static AnimatorDefinition Definition { get; } = new(
        [
            new(Arrival, Still(Arrival, .55f, false)
                .Y(Parts.Top, [(0, -280), (.5f, 0, Ease.OutBack)])
                .Y(Parts.Board, [(0, 480), (.55f, 0, Ease.OutBack)])),
            new(Setup, Still(Setup, .1f, false)),
            new(Opening, Still(Opening, .6f, true).Follow(Parts.Glass, BrakmorConsole.Open)),
            new(Armed, Still(Armed, ArmedSeconds, true).Follow(Parts.Glass, static time => BrakmorConsole.Open(time + .6))),
            new(Closing, Still(Closing, .4f, false)
                .Follow(Parts.Glass, BrakmorConsole.Close)
                .Event(.4f, "OnRedButtonClosed")),
            new(Detonation, Still(Detonation, FilmStart + .05f, true)
                .Follow(Parts.Glass, static time => BrakmorConsole.Open(time + 2))
                .Follow(Parts.Cap, BrakmorConsole.Press)
                .Y(Parts.Top, [(.1f, 0), (.5f, -400, Ease.InBack)])
                .Alpha(Parts.Flash, [(.04f, 0), (.08f, .85f), (.4f, 0, Ease.Out)])
                .Scale(Parts.Mascot, [(0, 0)])
                .Scale(Parts.ThrilledMascot, [(0, 1)])
                .Y(Parts.Board, [(.05f, 0), (.55f, 520, Ease.InBack)])
                .X(Parts.Stage, Curve.Of(static time => StageX + Tremble(time, 47)))
                .Y(Parts.Stage, Curve.Of(static time => StageY + Tremble(time, 61)))
                .Scale(Parts.Stage, [(.3f, 1), (FilmStart, 1.35f, Ease.In)])
                .Alpha(Parts.Veil, [(FilmStart - .3f, 0), (FilmStart, 1, Ease.In)])
                .Event(FilmStart, "OnBrakmorCataclysmStart")),
            new(Cataclysm, Scenes(Cataclysm, LongestFilm).Alpha(Parts.Veil, [(.05f, 1), (.45f, 0)])),
            new(NewWorld, Scenes(NewWorld, 5.2f, hasMorning: true)
                .Event(0, "EndFilm")
                .Alpha(Parts.Veil, [(.7f, 1), (1.7f, 0)])
                .Scale(Parts.Title, [(1.3f, 0), (1.75f, 1, Ease.OutBack)])
                .Scale(Parts.Count, [(CountStart - .25f, 0), (CountStart, 1, Ease.OutBack)])
                .Event(CountStart - .25f, nameof(BrakmorReward.CountUp))
                .Event(CountEnd, "OnMutantsApplied")
                .Y(Parts.Changes, [(CountEnd, 520), (CountEnd + .45f, 0, Ease.OutBack)])

                // A tall window shows where it waits.
                .Scale(Parts.Changes, [(CountEnd, 0), (CountEnd + .05f, 1)])
                .Scale(Parts.Wake, [(CountEnd + .5f, 0), (CountEnd + .9f, 1, Ease.OutBack)])
                .Event(5.1f, "OnButtonSequenceComplete")),
            new(Awake),
            new(NufAwakening, Still(NufAwakening, 1.7f, false)
                .Event(0, "EndFilm")
                .Alpha(Parts.Veil, [(.5f, 1), (1.5f, 0)])
                .Event(1.6f, "OnButtonSequenceComplete")),
        ],
        [
            new(Detonation, Trigger: Press2),
            new(Opening, Trigger: Press1),
            new(Setup, From: Arrival, AtEnd: true),
            new(Closing, From: Opening, Trigger: ResetScreen),
            new(Armed, From: Opening, AtEnd: true),
            new(Closing, From: Armed, Trigger: ResetScreen),
            new(Closing, From: Armed, AtEnd: true),
            new(Setup, From: Closing, AtEnd: true),
            new(Cataclysm, From: Detonation, AtEnd: true),
            new(NufAwakening, From: Cataclysm, Trigger: CataclysmComplete, When: static animator => animator.Is(NufEvent)),
            new(NufAwakening, From: Cataclysm, AtEnd: true, When: static animator => animator.Is(NufEvent)),
            new(NewWorld, From: Cataclysm, Trigger: CataclysmComplete),
            new(NewWorld, From: Cataclysm, AtEnd: true),
            new(Awake, From: NewWorld, AtEnd: true),
            new(Setup, From: NufAwakening, AtEnd: true),
        ]);

    /// <summary>The stage turns and grows around the red button.</summary>
    private static float StageX => BrakmorConsole.Place.X;

    private static float StageY => BrakmorConsole.Place.Y;

    /// <summary>The place with the button, at rest. Tracks that are added later have the last word.</summary>
    private static Clip Still(string name, float length, bool isArmed) => Scenes(name, length, hasPlace: true)
        .Show(Parts.Quiet, !isArmed)
        .Show(Parts.Ringing, isArmed)
        .Show(Parts.CalmFriends, !isArmed)
        .Show(Parts.ScaredFriends, isArmed)
        .Scale(Parts.Mascot, [(0, 1)])
        .Scale(Parts.ThrilledMascot, [(0, 0)])
        .Show(Parts.LiftButton, !isArmed)
        .Show(Parts.PressButton, isArmed)
        .Follow(Parts.Glass, static _ => Stance.Origin)
        .Follow(Parts.Cap, static _ => Stance.Origin)
        .Y(Parts.Top, [(0, 0)])
        .Y(Parts.Board, [(0, 0)])
        .X(Parts.Stage, [(0, StageX)])
        .Y(Parts.Stage, [(0, StageY)])
        .Scale(Parts.Stage, [(0, 1)]);

    /// <summary>
    /// The base of each clip. With neither flag, as in Cataclysm, the place, the morning and the
    /// reward are all hidden and leave the view to the film. Flash and veil start clear, so a state
    /// that needs them adds its own track.
    /// </summary>
    private static Clip Scenes(string name, float length, bool hasPlace = false, bool hasMorning = false) => new Clip(name, length)
        .Show(Parts.Place, hasPlace)
        .Show(Parts.Morning, hasMorning)
        .Show(Parts.Reward, hasMorning)
        .Alpha(Parts.Flash, [(0, 0)])
        .Alpha(Parts.Veil, [(0, 0)]);

    /// <summary>
    /// The swing grows with the square of time: 0 at the start, 3.75 at half of FilmStart and 15 at
    /// FilmStart. X and Y use different speeds, 47 and 61, so the stage doesn't shake along one
    /// line.
    /// </summary>
    private static float Tremble(float time, float speed) => MathF.Sin(time * speed) * 15 * time * time / (FilmStart * FilmStart);

    /// <summary>The paths of what moves, below the popup.</summary>
    public static class Parts
    {
        public const string Place = "Place";
        public const string Stage = "Place/Scene/Stage";
        public const string Quiet = Stage + "/Quiet";
        public const string Ringing = Stage + "/Ringing";
        public const string Glass = Stage + "/Console/Glass";
        public const string Cap = Stage + "/Console/Cap";
        public const string CalmFriends = Stage + "/Company/CalmFriends";
        public const string ScaredFriends = Stage + "/Company/ScaredFriends";
        public const string Mascot = Stage + "/Company/Mascot";
        public const string ThrilledMascot = Stage + "/Company/ThrilledMascot";
        public const string Top = "Place/Page/Top";
        public const string Board = "Place/Page/Board";
        /// <summary>
        /// BrakmorBoardLayout passes this name and "Press" to its RedButton as plain text, so a
        /// change has to be made in both places.
        /// </summary>
        public const string LiftButton = Board + "/Lift";
        public const string PressButton = Board + "/Press";
        public const string Morning = "Morning";
        public const string Flash = "Flash";
        public const string Veil = "Veil";
        public const string Reward = "Reward";
        public const string Title = Reward + "/Title";
        public const string Count = Reward + "/Count";
        public const string Changes = Reward + "/Changes";
        public const string Wake = Reward + "/Wake";
    }
}
