using System.Numerics;

namespace BrakmorTolvin.Art;

using static Theme.Room;

/// <summary>A room that nobody has opened yet: its furniture stands in the dark behind two strips of tape.</summary>
public static class ClosedRoom
{
    /// <summary>Where the strips cross: in the middle of what the card leaves free.</summary>
    private const float Crossing = 90;

    public static Vector2 PadlockPlace => new(Width / 2, Crossing);

    private static readonly Picture s_darkness = Recipes.Picture("closed.darkness", new(0, 0, Width, Height + 6), brush =>
        brush.Flat(RoomBox.Opening, 0x1E1440, .66f), .5f);

    private static readonly Picture s_padlock = Recipes.Picture("closed.padlock", new(-46, -46, 46, 52), static brush =>
    {
        brush.Shadow(Circle(0, 0, 37), 4, 4, .45f);
        brush.Solid(Circle(0, 0, 37), Theme.Plum, 2.8f, .8f, .4f, 4);
        Icons.PaintAt(brush, Icon.Lock, 0, -2, .8f);
    }, 1.2f);

    /// <summary>What a RoomArt shows otherwise; the frame belongs on top, and the tape on the frame.</summary>
    public static Joint Figure(RoomArt room, Scenery world) => Joint.Group(
        new Joint(room.Box(world, Metal.Bronze), Stance.Origin),
        new Joint(s_darkness, Stance.Origin));

    /// <summary>Two strips that cross behind the padlock.</summary>
    public static Joint Tape() => Joint.Group(Strips(), new Joint(null, new Stance(PadlockPlace.X, PadlockPlace.Y), Padlock()));

    public static Joint Strips() => Joint.Group(Strip(9), Strip(-9));

    /// <summary>Around 0, 0, so that it can be rattled at.</summary>
    public static Joint Padlock() => new(s_padlock, Stance.Origin);

    private static Joint Strip(float turn)
    {
        const float length = Width / 2 + 4;
        Picture half = Recipes.Picture("closed.tape", new(-6, -6, length, 32), brush =>
        {
            Shape strip = Block(0, 0, length + 20, 21, 3);
            brush.Shadow(strip, 3, 3, .5f);
            brush.Flat(strip, Honey);
            brush.Inside(strip, () =>
            {
                for (int i = -1; i < length / 28; i++)
                {
                    brush.Flat(Quad(i * 28, 21, i * 28 + 13, 21, i * 28 + 27, 0, i * 28 + 14, 0), Theme.Ink);
                }
            });
            brush.Line(strip, Theme.Ink, 2);
        }, 1.2f);
        return new(null, new Stance(Width / 2, Crossing, turn),
            new Joint(half, new Stance(4 - Width / 2, -10)),
            new Joint(half, new Stance(Width / 2 - 4, -10, 0, -1)));
    }
}
