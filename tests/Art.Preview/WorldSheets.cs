/*
 * Composes the sheets that show whole worlds, and the pieces other sheets borrow: Widened centres
 * a page in a wide window, ComposeRoom dresses one room in a world's scenery.
 */
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Preview;

/// <summary>Each world on the page, in a wide window, and at the end of its column.</summary>
internal static class WorldSheets
{
    /// <summary>
    /// Program picks the wide page by this ending, so a sheet composed with Widened needs it in its
    /// name.
    /// </summary>
    public const string WideSuffix = "-wide";

    /// <summary>A window of 16 : 9.</summary>
    public const float WideWidth = Theme.Page.Height * 16 / 9;

    /// <summary>
    /// Three sheets per world, then one with the known sights, four to a row. The list is built
    /// anew on each read.
    /// </summary>
    public static IEnumerable<KeyValuePair<string, Func<Joint>>> All => Worlds.All.SelectMany(world => new Dictionary<string, Func<Joint>>
    {
        [world.Name] = () => MainSheet.Compose(world),
        [world.Name + WideSuffix] = () => Widened(MainSheet.Compose(world, 2)),
        [world.Name + "-end"] = () => MainSheet.ComposeEnd(world),
    }).Append(new("sights", static () => Joint.Group([.. Sights.Known.Select(static (icon, index) =>
        new Joint(null, Stance.Sized(100 + index % 4 * 170, 240 + index / 4 * 250, 2), Sights.Of(icon)))])));

    /// <summary>In the middle of a wide window.</summary>
    public static Joint Widened(Joint page) => new(null, new Stance((WideWidth - Theme.Page.Width) / 2, 0), page);

    /// <summary>
    /// The order is the depth: shadow and fringe lie behind the box, light falls on its
    /// inhabitants, the frame covers the edges, and walker and growth pass in front.
    /// </summary>
    public static Joint ComposeRoom(Scenery world, RoomArt room, Metal metal, int index, float y) =>
        new(null, new Stance(Theme.Room.Left, y),
        RoomFrame.Shadow(),
        world.Fringe(index),
        new Joint(room.Box(world, metal), Stance.Origin),
        room.Living(world, metal),
        world.RoomLight(index),
        RoomFrame.Figure(metal),
        world.Walker(index),
        world.Growth(index));
}
