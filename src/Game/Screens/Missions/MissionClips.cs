/*
 * Holds the keyframes of a mission's row, as times and values with an optional easing, and a jump
 * for the mascot. MissionPopulator plays the first three clips by name, and the parts they move
 * are the objects that MissionsLayout calls Active, Light and Party.
 */
namespace BrakmorTolvin.Game;

/// <summary>How a mission comes, stays and goes. The light lies behind its card, the party before it.</summary>
internal static class MissionClips
{
    private const string Card = "Active";
    private const string Light = "Light";
    private const string Party = "Party";

    public static readonly Clip Default = new Clip("mascot_mission_default", 0)
        .Alpha(Card, [(0, 1)])
        .Scale(Card, [(0, 1)])
        .Alpha(Light, [(0, 0)])
        .Alpha(Party, [(0, 0)]);

    public static readonly Clip New = new Clip("mascot_mission_new", .9f)
        .Alpha(Card, [(0, 0), (.3f, 0), (.42f, 1)])
        .Scale(Card, [(0, .6f), (.3f, .6f), (.65f, 1, Ease.OutBack)])
        .Alpha(Light, [(0, 0), (.35f, 0), (.5f, 1), (.9f, 0)])
        .Scale(Light, [(0, 1)])
        .Alpha(Party, [(0, 0)]);

    /// <summary>
    /// Ends with the card, the light and the party all at alpha 0, so Default has to be played
    /// afterwards to bring the card back.
    /// </summary>
    public static readonly Clip Collect = new Clip("mascot_mission_collect", 1.5f)
        .Scale(Card, [(0, 1), (.12f, .95f, Ease.Out), (.4f, 1.06f, Ease.OutBack), (1.05f, 1.04f), (1.4f, .3f, Ease.InBack)])
        .Alpha(Card, [(0, 1), (1.15f, 1), (1.4f, 0)])
        .Alpha(Light, [(0, 0), (.14f, 1), (1, 1), (1.5f, 0)])
        .Scale(Light, [(0, .4f), (.5f, 1.1f, Ease.OutBack), (1.5f, 1.25f)])
        .Alpha(Party, [(0, 0), (.1f, 1), (1.1f, 1), (1.5f, 0)]);

    /// <summary>The raccoon shares the player's joy.</summary>
    public static readonly Clip Cheer = new Clip("mascot_cheer", .9f)
        .Y("", [(0, 72), (.16f, 26, Ease.Out), (.34f, 72, Ease.In), (.5f, 40, Ease.Out), (.68f, 72, Ease.In), (.9f, 72)]);
}
