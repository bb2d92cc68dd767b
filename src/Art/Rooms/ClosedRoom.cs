namespace BrakmorTolvin.Art;

using static Theme.Room;

/// <summary>A room that nobody has opened yet: its furniture stands in the dark behind two strips of tape.</summary>
public static class ClosedRoom
{
    private static readonly Picture s_darkness = Recipes.Picture("closed.darkness", new(0, 0, Width, Height + 6), brush => brush.Flat(RoomBox.Opening, 0x1E1440, .66f), .5f);

    /// <summary>What a RoomArt shows otherwise; the frame belongs on top, and the tape on the frame.</summary>
    public static Joint Figure(RoomArt room, Scenery world) => Joint.Group(
        new Joint(room.Box(world, Metal.Bronze), Stance.Origin),
        new Joint(s_darkness, Stance.Origin));

    /// <summary>Two crossed strips. The offer to open the room covers their middle.</summary>
    public static Joint Tape() => Joint.Group(Strip(9), Strip(-9));

    private static Joint Strip(float turn)
    {
        // Only the ends are seen, so the middle is not baked.
        const float length = 170;
        Picture end = Recipes.Picture("closed.tape", new(-6, -6, length, 32), brush =>
        {
            Shape strip = Block(0, 0, length + 20, 21, 3);
            brush.Shadow(strip, 3, 3, .5f);
            brush.Flat(strip, Honey);
            brush.Inside(strip, () =>
            {
                for (int i = -1; i < 7; i++)
                {
                    brush.Flat(Quad(i * 28, 21, i * 28 + 13, 21, i * 28 + 27, 0, i * 28 + 14, 0), Theme.Ink);
                }
            });
            brush.Line(strip, Theme.Ink, 2);
        }, 1.2f);
        return new(null, new Stance(Width / 2, 94, turn),
            new Joint(end, new Stance(4 - Width / 2, -10)),
            new Joint(end, new Stance(Width / 2 - 4, -10, 0, -1)));
    }
}
