namespace BrakmorTolvin.Art;

/// <summary>All rooms, in the order in which every world opens them.</summary>
public static class Rooms
{
    public static IReadOnlyList<RoomArt> All { get; } =
    [
        new Greenhouse(),
        new Canteen(),
        new Laundry(),
        new Arcade(),
        new Gym(),
        new Cinema(),
        new Laboratory(),
        new Brewery(),
        new RobotWorkshop(),
        new Reactor(),
    ];
}
