/*
 * Builds a two by two board of small living rooms for the page it is given. Figure makes the four
 * rooms and works out their places; Miniature stacks a soft shadow, the baked room, the frame and
 * a pulsing glow, in that order, so that the frame lies over the room's rim. The rooms share one
 * Burrow.
 */
namespace BrakmorTolvin.Art;

/// <summary>Four living rooms at half size, so that the game is in its first picture.</summary>
internal static class MiniatureRooms
{
    private const float Size = .52f;
    private const float Width = 328;
    private const float Height = 94;

    private static readonly Burrow s_world = new();

    public static Joint Figure(string page)
    {
        RoomArt[] rooms = [new Greenhouse(), new Canteen(), new Laundry(), new Laboratory()];
        // Columns are 344 apart and rows 109, so room 3 stands at 24 + 344 = 368, 934 + 109 =
        // 1043.
        return Joint.Group([.. rooms.Select((room, i) => Miniature(page, room, 24 + i % 2 * 344, 934 + i / 2 * 109, i))]);
    }

    private static Joint Miniature(string page, RoomArt room, float x, float y, int index)
    {
        Picture hole = Recipes.Picture("miniature.hole", new(-14, -14, Width + 14, Height + 18), brush =>
            brush.Shadow(Block(-4, -2, Width + 8, Height + 4, 16), 3, 6, .6f), .5f, page);
        Picture edge = Recipes.Picture("miniature.edge", new(-6, -6, Width + 6, Height + 6), PaintEdge, 1, page);
        var life = Joint.Group(new Joint(room.Box(s_world, Metal.Bronze), Stance.Origin), room.Living(s_world, Metal.Bronze));
        return new(null, new Stance(x, y),
            new Joint(hole, Stance.Origin),
            new Joint(null, Stance.Sized(0, -1, Size), life.BakedFor(page, Size)),
            new Joint(edge, Stance.Origin),
            Lights.Glow(Width / 2, 36, 150, 50, 0xFFD88A, time => .22f + Wave(time, 2, .04f, index)).BakedFor(page, 1));
    }

    private static void PaintEdge(Brush brush)
    {
        Shape edge = Block(1, 1, Width - 2, Height - 2, 13);
        brush.Line(edge, 0x5A2A20, 9);
        brush.Line(edge, 0xF0A860, 5);
        brush.Line($"M16 0 H{Width - 16}", White, 1.6f, .7f);
    }
}
