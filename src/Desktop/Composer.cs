using BrakmorTolvin.Art;
using BrakmorTolvin.Game;

namespace BrakmorTolvin.Desktop;

/// <summary>Puts the game together: its scenes and the services that they use.</summary>
internal static class Composer
{
    public static void Compose() => Scenes.Register("Game", static () =>
    {
        SceneObject page = Canvas.Create("Game").AddRect("Page", static rect =>
        {
            rect.Pivot = default;
            rect.Centre(Theme.Page.Width, Theme.Page.Height);
        });
        foreach (Joint joint in ComposeBurrow())
        {
            FigureView.Create(page, joint);
        }
    });

    private static IEnumerable<Joint> ComposeBurrow()
    {
        const int Neighbours = 1;
        Burrow world = new();
        RoomArt[] rooms = [new Greenhouse(), new Canteen(), new Laundry()];
        yield return Put(world.Depth(Neighbours), 0, 190);
        for (int row = -1; row < 5; row++)
        {
            yield return Put(world.Ground(row, Neighbours), 0, Theme.Room.FirstTop + row * Theme.Room.Pitch);
        }

        for (int index = 0; index < rooms.Length; index++)
        {
            Metal metal = (Metal)index;
            yield return new Joint(null, new Stance(Theme.Room.Left, Theme.Room.FirstTop + index * Theme.Room.Pitch),
                RoomFrame.Shadow(true), world.Fringe(index), new Joint(rooms[index].Box(world, metal), Stance.Origin),
                rooms[index].Living(world, metal), RoomFrame.Figure(metal), world.Walker(index), world.Growth(index));
        }

        yield return Put(world.Header(Neighbours), 0, Theme.Page.TallHeader);
    }

    private static Joint Put(Joint joint, float x, float y) => new(null, new Stance(x, y), joint);
}
