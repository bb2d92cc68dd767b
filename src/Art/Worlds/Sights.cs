/*
 * Builds small, partly moving versions of big pictures from elsewhere in the game. A table maps
 * each icon to a function that puts the pieces together; Find turns an upgrade's picture name into
 * an icon if the table has it, and Of then runs the function. Small gives every sight its shadow,
 * shrinks the pieces around their foot and bakes them for that size.
 */
namespace BrakmorTolvin.Art;

/// <summary>
/// What the steps of Doc's master plan put on the horizon, each under the icon that stands for it in the list of upgrades. A sight is
/// about 60 wide and has its foot on 0, 0.
/// </summary>
public static class Sights
{
    /// <summary>
    /// The values are functions, so a sight is built only when Of asks for it, and anew each time.
    /// Offsets and movements are in the big picture's own units and shrink with it: the saucer's
    /// bobbing of 5 shows as 5 * .31, about 1.5. The wheel turns 14 degrees a second, and the
    /// remainder of 360 is taken while the time is still a double, so the angle stays exact however
    /// long the game runs.
    /// </summary>
    private static readonly Dictionary<Icon, Func<Joint>> s_all = new()
    {
        [Icon.RedButton] = static () => Small(.33f, Standing(RedButton.Figure(), -58)),
        [Icon.Robot] = static () => Small(.62f, Robots.Giant(0, -4)),
        [Icon.Stratos] = static () =>
            Small(.31f, new Joint(null, static time => new(0, -90 + Wave(time, 1.3f, 5), -7), Saucers.Ship(0xFF6FB5))),
        [Icon.Space] = static () => Small(.18f, new Joint(MoonRocket.Hull, Stance.Origin), new Joint(MoonRocket.Pane, new Stance(0, -256))),
        [Icon.Wheel] = static () => Small(.2f,
            new Joint(LuckyWheel.Stand, new Stance(0, -240)),
            new Joint(PrizeWheel.Disc, static time => new(0, -190, (float)(time * 14 % 360)))),
        [Icon.Question] = static () => Small(.15f, new Joint(null, static time => new(0, -250 + Wave(time, 1.1f, 8)), BlackHole.Eye())),
        [Icon.Medal] = static () => Small(.2f, Raccoon.Figure(RaccoonPose.Triumph)),
        [Icon.Forge] = static () => Small(.11f, new Joint(Volcano.Mountain(), Stance.Origin), Effects.Steam(0, -340, 5, 0xFFB08A, 3, 150)),
        [Icon.Leaf] = static () =>
            Small(.12f, new Joint(SecondSun.Toadstool(), static time => new(0, 0, 0, 1 + Wave(time, 2, .02f), 1 - Wave(time, 2, .02f)))),
        [Icon.Capsule] = static () => Small(.17f, CapsuleMachine.Back, CapsuleMachine.Front),
        [Icon.GoldBars] = static () =>
            Small(.155f, new Joint(Piggybank.Body, Stance.Origin), new Joint(Piggybank.SavingsOf(1), Stance.Origin),
            new Joint(Piggybank.Porthole, Stance.Origin), new Joint(Piggybank.Head, Stance.Origin)),
        [Icon.Star] = static () =>
            Small(.22f, new Joint(null, static time => new(0, -160 + Wave(time, .9f, 8), Wave(time, .7f, 5)), SecondSun.Face())),
        [Icon.Flask] = static () => Small(.62f, new Joint(FriendTank.Goop, Stance.Origin), new Joint(FriendTank.Glass, Stance.Origin)),
        [Icon.Gift] = static () => Small(.24f, new Joint(Capsules.Large(Metal.Platinum), static time => new(0, -118, Wave(time, 1.7f, 6)))),
        [Icon.Chest] = static () => Small(.29f, new Joint(GoldPacks.Of("XLarge"), new Stance(0, -18))),
        [Icon.Bolt] = static () => Small(.105f, new Joint(Logo.Picture, static time => new(0, -330 + Wave(time, 1.2f, 8)))),
    };

    /// <summary>
    /// Every icon listed here can be passed to Of.
    /// </summary>
    public static IEnumerable<Icon> Known => s_all.Keys;

    /// <summary>The sight that the picture of an upgrade stands for; most have none.</summary>
    public static Icon? Find(string picture) => Enum.TryParse(picture, out Icon icon) && s_all.ContainsKey(icon) ? icon : null;

    /// <summary>
    /// Throws a KeyNotFoundException for an icon that is not in the table, so take the icon from
    /// Find or Known.
    /// </summary>
    public static Joint Of(Icon icon) => s_all[icon]();

    /// <summary>
    /// Moves a whole figure before Small shrinks it: -58 at a size of .33 lifts it by about 19.
    /// </summary>
    private static Joint Standing(Joint figure, float y) => new(null, new Stance(0, y), figure);

    /// <summary>Baked no larger than it is shown.</summary>
    private static Joint Small(float size, params IReadOnlyList<Joint> pieces) =>
        Joint.Group(Lights.Shadow(0, 0, 34, 6, .45f), new Joint(null, Stance.Sized(0, 0, size),
            Joint.Group(pieces).BakedFor("sights", size)));
}
