/*
 * Maps the name of a sheet to the function that composes it, and holds the few sheets that have no
 * class of their own. Program walks through All, calls the entries that were asked for and names
 * the output after the key. The other sheet classes supply the rest, either as single methods or,
 * for oddballs and worlds, as whole lists that are joined on here.
 */
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Preview;

/// <summary>The pictures that this tool can draw, by name.</summary>
public static class Sheets
{
    /// <summary>
    /// ToDictionary throws on a repeated key, so a name must be unique across the three lists, and
    /// a clash fails as soon as this class is first used. Names that end in WorldSheets.WideSuffix
    /// get the wide page in Program.
    /// </summary>
    public static IReadOnlyDictionary<string, Func<Joint>> All { get; } = new Dictionary<string, Func<Joint>>
    {
        ["raccoon"] = ComposeRaccoons,
        ["folk"] = ComposeFolk,
        ["loading"] = ComposeLoading,
        ["loading-wide"] = () => WorldSheets.Widened(LoadingScenery.Figure(2)),
        ["rooms"] = () => RoomSheets.Compose(0, Metal.Bronze),
        ["rooms2"] = () => RoomSheets.Compose(5, Metal.Bronze),
        ["rooms.gold"] = () => RoomSheets.Compose(0, Metal.Gold),
        ["rooms.gold2"] = () => RoomSheets.Compose(5, Metal.Gold),
        ["rooms.platinum"] = () => RoomSheets.Compose(0, Metal.Platinum),
        ["rooms.platinum2"] = () => RoomSheets.Compose(5, Metal.Platinum),
        ["incidents"] = () => IncidentSheets.Compose(0),
        ["incidents2"] = () => IncidentSheets.Compose(2),
        ["critters"] = CritterSheets.Compose,
        ["shop"] = ShopSheet.Compose,
        ["brakmor"] = () => BrakmorSheet.Compose(false),
        ["brakmor.open"] = () => BrakmorSheet.Compose(true),
        ["raccoon.stages"] = BrakmorSheet.ComposeStages,
        ["folk.evolution"] = BrakmorSheet.ComposeEvolution,
        ["icons"] = KitSheets.ComposeIcons,
        ["kit"] = KitSheets.ComposeKit,
        ["missions"] = PopupSheets.ComposeMissions,
        ["settings"] = PopupSheets.ComposeSettings,
        ["events"] = EventSheets.ComposeStages,
        ["events.outside"] = EventSheets.ComposeDecorations,
    }.Concat(OddballSheets.All).Concat(WorldSheets.All).ToDictionary();

    /// <summary>
    /// Wraps the figure in a joint without a picture, so the figure keeps its own stance and
    /// movement. Its origin lands on x, y whatever the scale.
    /// </summary>
    private static Joint Put(Joint joint, float x, float y, float scale = 1) => new(null, Stance.Sized(x, y, scale), joint);

    private static Joint ComposeRaccoons() => Joint.Group(
        Put(Raccoon.Figure(RaccoonPose.Lecture), 170, 420, 1.2f),
        Put(Raccoon.Figure(RaccoonPose.Triumph), 520, 420, 1.2f),
        Put(Raccoon.Figure(RaccoonPose.Greeting), 170, 820, 1.2f),
        Put(Raccoon.Figure(RaccoonPose.Scheming), 520, 820, 1.2f),
        Put(Raccoon.Figure(new() { Face = Face.Shocked, LeftArm = ArmPose.PointSide, RightArm = ArmPose.Hold }), 170, 1220, 1.2f),
        Put(Raccoon.Figure(new() { Face = Face.Asleep, TailLeft = true }), 520, 1220, 1.2f));

    /// <summary>
    /// Hats run four to a row: hat 5 stands at x 270, y 450. Suits repeat after six, and hats 4, 9,
    /// 14 and so on wear a mask. The two extra folk at y 910 stand where hats 14 and 15 would, so a
    /// fifteenth hat would overlap them.
    /// </summary>
    private static Joint ComposeFolk()
    {
        Hat[] hats = Enum.GetValues<Hat>();
        uint[] suits = [0xFFC42B, 0xF25F4C, 0x5CC24A, 0x4FA8F0, 0xB07BF0, 0xF4F2FF];
        return Joint.Group(
        [
            .. hats.Select((hat, i) => Put(
                Folk.Figure(new(suits[i % 6]) { Hat = hat, Mask = i % 5 == 4 }, FolkGesture.Idle(i)),
                90 + i % 4 * 180, 220 + i / 4 * 230, 1.8f)),
            Put(Folk.Figure(new(0xB07BF0) { Skin = FolkLook.MutantSkin, Antennae = true, SecondNose = true, ExtraArms = true,
                Glows = true }, FolkGesture.Cheer()), 450, 910, 1.8f),
            Put(Folk.Figure(new(0x4FA8F0) { Mood = Mood.Scared }, FolkGesture.Idle()), 630, 910, 1.8f),
            Put(Logo.Figure(), 470, 1060, .6f),
            Put(RedButton.Figure(), 250, 1180),
        ]);
    }

    /// <summary>
    /// The bar is drawn full, with 90 units free on either side of a 720 wide page.
    /// </summary>
    private static Joint ComposeLoading() => Joint.Group(
        LoadingScenery.Figure(),
        Fitting.Bar(90, 1166, 540, 42, 1, Theme.Amber));
}
