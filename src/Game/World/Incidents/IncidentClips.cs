/*
 * Defines the two animator state machines of an incident: Card for what lies over the room, Room
 * for the ringleader inside it. Both get the same states and transitions from Acts and differ in
 * their clips, so one health value and the same trigger names steer them together.
 * RoomIncidentAnimations sets that value and the triggers. The clips answer with named events, of
 * which it handles Activate3DContent, Kill3DContent and Kill2DContent, while IncidentLayout
 * handles Hurt and Farewell.
 */
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>The acts of an incident: it bursts in, is hurt by every tap, gives up, and the room's people cheer before it reopens.</summary>
internal static class IncidentClips
{
    public const string Hurt = "Hurt";
    public const string Farewell = "Farewell";

    private const string Idle = "Idle";
    private const string Ending = "Ending";
    /// <summary>
    /// A path of object names below the animator's object, so it has to match the names given in
    /// IncidentLayout.ComposeRoom.
    /// </summary>
    private const string Ringleader = "Spot/Ringleader";
    private const float EntranceSeconds = .5f;
    private const float HitSeconds = .3f;
    private const float RescueTime = .45f;
    private const float EndingSeconds = 2.2f;

    /// <summary>The card of the closed room, which also leads the other parts through their acts.</summary>
    public static AnimatorDefinition Card { get; } = Acts(
        new Clip(RoomIncidentAnimations.Intro, .45f)
            .Scale("Closed", [(0, .7f), (.35f, 1, Ease.OutBack)])
            .Alpha("Closed", [(0, 0), (.2f, 1)])
            .Event(.3f, "Activate3DContent"),
        Clip.Empty,
        new Clip(Ending, EndingSeconds)
            .Alpha("Closed", [(0, 1), (.25f, 0)])
            .Event(RescueTime, "Kill3DContent")
            .Event(EndingSeconds, "Kill2DContent"));

    public static AnimatorDefinition Room(IncidentArt art) => Acts(
        new Clip(RoomIncidentAnimations.Intro, EntranceSeconds).Move(Ringleader, IncidentArt.Enter),
        new Clip(RoomIncidentAnimations.Hit, HitSeconds).Move(Ringleader, IncidentArt.Hit).Event(0, Hurt),
        new Clip(Ending, IncidentArt.ExitSeconds).Move(Ringleader, art.Leave).Event(0, Farewell));

    /// <summary>
    /// Ending has no trigger and is taken once health is 0 or less. A last tap sets health before
    /// it triggers Hit, so the condition on Hit fails and the end plays instead.
    /// </summary>
    private static AnimatorDefinition Acts(Clip intro, Clip hit, Clip ending) => new(
        [new(Idle), new(RoomIncidentAnimations.Intro, intro), new(RoomIncidentAnimations.Hit, hit), new(Ending, ending)],
        [
            new(Ending, When: static animator => !GoesOn(animator)),
            new(RoomIncidentAnimations.Intro, Trigger: RoomIncidentAnimations.Intro, When: GoesOn),
            new(RoomIncidentAnimations.Hit, Trigger: RoomIncidentAnimations.Hit, When: GoesOn),
            new(Idle, From: RoomIncidentAnimations.Intro, AtEnd: true),
            new(Idle, From: RoomIncidentAnimations.Hit, AtEnd: true),
        ]);

    private static bool GoesOn(Animator animator) => animator.Get(RoomIncidentAnimations.Health) > 0;

    /// <summary>
    /// Samples motion separately for each of the five properties, so it must give the same stance
    /// whenever it is asked for the same time.
    /// </summary>
    private static Clip Move(this Clip clip, string part, Func<double, Stance> motion) => clip
        .X(part, Curve.Of(time => motion(time).X))
        .Y(part, Curve.Of(time => motion(time).Y))
        .Angle(part, Curve.Of(time => motion(time).Turn))
        .ScaleX(part, Curve.Of(time => motion(time).ScaleX))
        .ScaleY(part, Curve.Of(time => motion(time).ScaleY));
}
