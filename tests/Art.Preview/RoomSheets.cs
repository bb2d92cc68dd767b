/*
 * Stacks six rooms on one page, 208 units apart, through WorldSheets.ComposeRoom and
 * ComposeClosed. They share one Burrow as their world.
 */
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Preview;

/// <summary>Five rooms without their cards, and one that is still closed.</summary>
internal static class RoomSheets
{
    /// <summary>
    /// With first = 5 this shows rooms 5 to 9 and, at y 1080, room 8 once more as closed. The list
    /// must reach index first + 3, or the indexer throws.
    /// </summary>
    public static Joint Compose(int first, Metal metal)
    {
        Burrow world = new();
        return Joint.Group(
        [
            .. Rooms.All.Skip(first).Take(5).Select((room, i) => WorldSheets.ComposeRoom(world, room, metal, i, 40 + i * 208)),
            ComposeClosed(world, Rooms.All[first + 3], 40 + 5 * 208),
        ]);
    }

    public static Joint ComposeClosed(Scenery world, RoomArt room, float y) => new(null, new Stance(Theme.Room.Left, y),
        ClosedRoom.Figure(room, world),
        RoomFrame.Figure(Metal.Silver),
        ClosedRoom.Tape(),
        Fitting.Fit(Panels.Card(Theme.Plum, throwsShadow: true), 130, 52, 370, 82),
        Fitting.Mark(Icon.Lock, 170, 89, 46),
        Fitting.Text(room.GetType().Name, 204, 85, 22),
        Fitting.Text("New room", 204, 110, 16, 0xCDBBEB),
        Fitting.Button(350, 62, 138, 60, Theme.Green, "3.5 T", 21, Icon.Coin));
}
