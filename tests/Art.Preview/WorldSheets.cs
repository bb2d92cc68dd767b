using BrakmorTolvin.Art;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Preview;

/// <summary>Each world as the game shows it, once on the page and once in a wide window, its column's end, and the medallions.</summary>
public static class WorldSheets
{
    private static readonly RoomArt[] s_rooms = [new Greenhouse(), new Canteen(), new Laundry(), new Laboratory()];

    /// <summary>A window of 16 : 9.</summary>
    public const float WideWidth = Theme.Page.Height * 16 / 9;

    public const string WideSuffix = "-wide";

    private static readonly Picture s_card = Recipes.Picture("preview.card", new(-10, 160, 640, 260), brush =>
        brush.Solid(Shapes.Block(-3, Theme.Room.CardTop, Theme.Room.Width + 6, Theme.Room.CardHeight, Theme.Radius.Card), Theme.Cream, 3));

    public static IEnumerable<KeyValuePair<string, Func<Joint>>> All =>
    [
        .. Worlds.All.Select(world => KeyValuePair.Create(world.Name, () => Compose(world))),
        .. Worlds.All.Select(world => KeyValuePair.Create(world.Name + WideSuffix, () => ComposeWide(world))),
        .. Worlds.All.Select(world => KeyValuePair.Create($"{world.Name}-end", () => ComposeEnd(world))),
        KeyValuePair.Create("medallions", ComposeMedallions),
    ];

    public static Joint Compose(Scenery world, int neighbours = 0) => Joint.Group(
    [
        new Joint(null, new Stance(0, 190), world.Depth(neighbours)),
        .. Enumerable.Range(-1, 5).Select(row => new Joint(null, new Stance(0, Theme.Room.FirstTop + row * Theme.Room.Pitch), world.Ground(row, neighbours))),
        .. Enumerable.Range(0, 3).Select(i => Room(world, s_rooms[i], (Metal)i, i, Theme.Room.FirstTop + i * Theme.Room.Pitch)),
        new Joint(null, new Stance(0, Theme.Page.TallHeader), world.Header(neighbours)),
        world.Air(neighbours),
    ]);

    public static Joint Room(Scenery world, RoomArt room, Metal metal, int index, float y) => new(null, new Stance(Theme.Room.Left, y),
        RoomFrame.Shadow(true),
        world.Fringe(index),
        new Joint(room.Box(world, metal), Stance.Origin),
        room.Living(world, metal),
        world.RoomLight(index),
        RoomFrame.Figure(metal),
        new Joint(s_card, Stance.Origin),
        world.Walker(index),
        world.Growth(index));

    private static Joint ComposeWide(Scenery world) => new(null, new Stance((WideWidth - Theme.Page.Width) / 2, 0), Compose(world, 2));

    private static Joint ComposeEnd(Scenery world) => Joint.Group(
        new Joint(null, new Stance(0, 190), world.Depth()),
        new Joint(null, new Stance(0, 60), world.Ground(1)),
        new Joint(null, new Stance(0, 60 + Theme.Room.Pitch), world.Ground(2)),
        new Joint(null, new Stance(0, 60 + 2 * Theme.Room.Pitch), world.Foundation()),
        Room(world, s_rooms[3], Metal.Platinum, 0, 60),
        Room(world, s_rooms[1], Metal.Gold, 1, 60 + Theme.Room.Pitch),
        world.Air());

    private static Joint ComposeMedallions()
    {
        Func<float, bool, Picture>[] medallions = [.. Worlds.All.Select<Scenery, Func<float, bool, Picture>>(world => (size, locked) => Medallions.Of(world, size, locked)), Medallions.Rocket];
        return Joint.Group([.. medallions.SelectMany((medallion, i) => new[]
        {
            new Joint(medallion(32, false), new Stance(60 + i * 100, 60)),
            new Joint(medallion(32, true), new Stance(60 + i * 100, 120)),
            new Joint(medallion(90, false), new Stance(60 + i * 100, 220)),
            new Joint(medallion(90, true), new Stance(60 + i * 100, 340)),
        })]);
    }
}
