/*
 * Paints one whole frame or shadow several times, each time clipped to another strip, and groups
 * the strips into one joint. Figure and Shadow choose the strips and pass their paint routine to
 * Strips. Paint draws the frame from its inner shade outwards and calls PaintCorner for both upper
 * corners.
 */
namespace BrakmorTolvin.Art;

using static Theme.Room;

/// <summary>
/// The metal frame around a room and the shadow that room and card throw on the ground. Both are cut into strips, because their middle is
/// empty.
/// </summary>
public static class RoomFrame
{
    /// <summary>
    /// The strips meet at y 34 without overlapping. None runs along the bottom, where the frame is
    /// open.
    /// </summary>
    public static Joint Figure(Metal metal) => Strips($"roomframe.{metal}", brush => Paint(brush, metal),
        new(-14, -20, Width + 14, 34),
        new(-14, 34, 34, Height + 20),
        new(Width - 34, 34, Width + 14, Height + 20));

    public static Joint Shadow()
    {
        const float height = 246;
        return Strips("roomshadow", brush => brush.Shadow(Block(-3, 0, Width + 6, height, 28), 7, 8, .55f),
            new(-24, -16, 20, height + 34),
            new(Width - 20, -16, Width + 24, height + 34),
            new(20, height - 20, Width - 20, height + 34));
    }

    private static Joint Strips(string name, Action<Brush> paint, params Box[] cuts) => Joint.Group(
        [.. cuts.Select((cut, i) =>
            new Joint(Recipes.Picture($"{name}.{i}", cut, brush =>
            brush.Inside(Block(cut.Left, cut.Top, cut.Width, cut.Height, 0), () => paint(brush))), Stance.Origin))]);

    private static void Paint(Brush brush, Metal metal)
    {
        uint colour = Theme.MetalColour(metal);
        brush.Inside(RoomBox.Opening, () => brush.SoftLine(Block(8, 8, Width - 16, Height + 40, 20), Night, 16, 8, .42f));
        // The cut-out reaches down to Height + 50, past the band's own end at Height + 12, so no
        // lower bar is left.
        brush.Solid(Block(0, 0, Width, Height + 12, 27).Without(Block(10, 10, Width - 20, Height + 40, 18)), colour, 2.6f, 1.2f, .3f);
        brush.Line(Block(5, 5, Width - 10, Height + 30, 23), Dark(colour, .35f), 1.4f, .6f);
        // Seven rivets, evenly spread: the first is at x 64, the last at Width - 64.
        for (int i = 0; i < 7; i++)
        {
            brush.Solid(Circle(64 + i * (Width - 128) / 6, 5, 2.6f), Light(colour, .4f), 1);
        }
        PaintCorner(brush, metal, colour);
        brush.At(Width, 0, () => PaintCorner(brush, metal, colour), mirrored: true);
    }

    private static void PaintCorner(Brush brush, Metal metal, uint colour)
    {
        brush.Solid("M-5 50 V22 Q-5 -5 22 -5 H50 Q54 4 46 13 H26 Q13 13 13 26 V46 Q4 54 -5 50Z", Light(colour, .12f), 2.4f, .9f);
        // This relies on the order of the Metal values: those below Gold get a plain stud, while
        // Gold and above get a gem and two spikes.
        if (metal < Metal.Gold)
        {
            brush.Solid(Circle(10.5f, 10.5f, 4.5f), Light(colour, .45f), 2, .9f);
            return;
        }
        brush.Solid(Circle(10.5f, 10.5f, 7.5f), metal == Metal.Gold ? 0xFF4D6Bu : 0xB06BFFu, 2, .9f);
        brush.Solid("M26 -3 Q34 -16 40 -3Z", Light(colour, .2f), 1.8f);
        brush.Solid("M-3 26 Q-14 34 -3 40Z", Light(colour, .2f), 1.8f);
        if (metal == Metal.Platinum)
        {
            brush.Solid("M52 -3 L58 -15 L64 -3Z", 0xD8FFFF, 1.8f, 1);
        }
    }
}
