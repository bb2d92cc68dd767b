/*
 * Supplies the Lunar New Year scene: a still backdrop, what drifts through its air, and a group
 * for the horizon. The private Paint methods take a position and a size, so the same gate and
 * guest serve both the backdrop and the small pictures that joints show. Lanterns and Dragon build
 * the moving parts for Air and OnHorizon, which differ in area, number, size and speed. Positions
 * are worked out from the time alone, so nothing has to be updated or reset between frames.
 */
namespace BrakmorTolvin.Art;

/// <summary>Lanterns, gates with curved roofs, and a dragon of paper that winds through the air.</summary>
internal static class LunarFeast
{
    private const uint Red = 0xF0344A;
    private const uint Gold = 0xFFC83A;
    private const uint Jade = 0x2EB89A;

    /// <summary>
    /// The bounds must hold the whole gate at this scale. Its roof reaches 56 * .86 = 48 to either
    /// side, and its ridge rises to 2 - 128 * .86 = -108.
    /// </summary>
    private static readonly Picture s_gate = Recipes.Picture("event.gate", new(-52, -124, 52, 8), static brush =>
        PaintGate(brush, 0, 2, .86f), 1.5f);

    private static readonly Picture s_guest = Recipes.Picture("event.mole.lunar", new(-42, -84, 42, 10), PaintGuest, 1.5f);

    private static readonly Picture s_skyLantern = Recipes.Picture("event.skylantern", new(-26, -28, 26, 28), static brush =>
    {
        // The halo spans y -23 to 27 and x -25 to 25, just within the picture's bounds. A larger
        // radius would be cut off at the edge.
        brush.Halo(0, 2, 25, 0xFFB040, .55f);
        Shape paper = "M-12 -4 C-14 -21 14 -21 12 -4 L8 12 H-8Z";
        brush.Solid(paper, 0xFF6A3A, 0, .5f);
        brush.Inside(paper, () => brush.Halo(0, 12, 20, 0xFFF4A0));
        brush.Line("M-4 -16 Q-7 -4 -3.4 11 M4 -16 Q7 -4 3.4 11", 0xC8402A, 1.4f, .7f);
        brush.Line(paper, 0x8A2030, 2.2f);
    }, 1.5f);

    private static readonly Picture s_head = Recipes.Picture("event.dragon.head", new(-44, -54, 78, 40), static brush =>
    {
        // The layers go from back to front: mane and horns, lower jaw, the dark mouth, then the
        // upper jaw, whose edge hides the top of the mouth. The teeth must follow the upper jaw,
        // because they hang from its edge.
        brush.Solid("M8 -26 Q-12 -36 -26 -28 Q-18 -22 -20 -16 Q-32 -16 -38 -6 Q-24 -5 -22 1 Q-32 8 -32 18 Q-18 14 -12 17 "
            + "Q-10 28 2 30 L16 4Z", Jade, 2.6f, .8f);
        brush.Tube("M6 -22 Q-2 -38 -18 -42 M-4 -35 Q-2 -44 6 -47", Gold, 5, 4);
        brush.Solid("M-2 4 Q12 28 40 22 Q52 18 50 9 L16 2Z", Red, 2.6f, .8f);
        brush.Flat("M12 4 L48 7 Q42 16 28 15 Q16 13 12 4Z", 0x6A1030);
        brush.Solid("M-12 8 C-16 -18 2 -30 20 -24 Q28 -17 38 -16 Q54 -20 62 -9 Q66 4 52 6 L14 7 Q2 16 -12 8Z", Red, 2.6f, .8f);
        brush.Flat("M22 6 l5 7 l5 -7Z M35 6 l4 6 l5 -6Z M48 5 l3 7 l5 -8Z", White);
        brush.Line("M58 0 Q72 -4 72 -18", Gold, 3.4f);
        brush.Solid(Oval(54, -11, 5, 4), Gold, 1.8f);
        brush.Eye(20, -13, 8.5f, .4f);
        brush.Line("M9 -23 Q20 -29 30 -19", Gold, 5);
    }, 1.5f);

    private static readonly Picture s_link = Recipes.Picture("event.dragon.link", new(-20, -30, 20, 20), static brush =>
    {
        brush.Solid("M-11 -8 L-9 -25 L2 -16 L10 -8Z", Jade, 2.2f, .8f);
        // The oval is 30 wide, and Dragon sets its links 17 apart, so neighbours overlap and the
        // body has no gaps. Keep this in mind when changing either.
        Shape body = Oval(0, 0, 15, 14);
        brush.Solid(body, Red, 0, .8f);
        brush.Inside(body, () => brush.Flat(Oval(0, 16, 16, 10), Gold));
        brush.Line(body, Dark(Red, .62f), 2.4f);
    }, 1.5f);

    private static readonly Picture s_tail = Recipes.Picture("event.dragon.tail", new(-44, -24, 10, 24), static brush =>
        brush.Solid("M6 -8 Q-14 -22 -40 -18 Q-30 -10 -32 -4 Q-42 0 -40 8 Q-28 6 -24 10 Q-26 16 -20 20 Q-6 16 6 8Z", Gold, 2.4f, .8f), 1.5f);

    public static Picture Stage { get; } = EventStages.Make("lanterns", [0x2A0E4A, 0x8A1E5A, 0xF0703A], static brush =>
    {
        brush.Halo(326, 210, 210, 0xFFC86A, .7f);
        brush.Solid(Circle(326, 206, 112), 0xFFE8A8, 3, .4f, .2f);
        brush.Flat(Circle(250, 216, 15), 0xFFD890);
        brush.Flat(Circle(396, 170, 20), 0xFFD890);
        brush.Flat(Circle(274, 158, 9), 0xFFD890);
        brush.Solid("M-20 268 Q60 220 140 250 T330 262 T520 248 T680 262 V400 H-20Z", 0x9A2A5A, 3, .5f, .4f);
        brush.Solid("M-20 -20 H680 V96 Q650 70 632 104 L622 128 L610 92 Q580 66 540 74 "
            + "L530 96 L520 70 Q420 34 326 36 Q230 34 150 66 L138 100 L126 70 Q80 64 56 84 L40 134 L24 92 Q0 74 -20 92Z",
            0x4A1A58, 3, .5f, .4f);
        PaintHouse(brush, 168, 262, .9f);
        PaintHouse(brush, 492, 258, .8f);
        // The cords end at y 90, inside the lanterns' own cords, which begin at 112 - 32 * .8 =
        // 86.4 and 108 - 32 * .7 = 85.6. Whoever moves a lantern has to move its cord as well.
        brush.Line("M176 56 V90 M478 50 V90", 0x2A0E3A, 3);
        PaintLantern(brush, 176, 112, .8f);
        PaintLantern(brush, 478, 108, .7f);
        brush.Solid("M-20 334 Q200 312 360 332 T680 328 V420 H-20Z", 0xFFB46E, 3, .8f, .3f);
        PaintGate(brush, 70, 344, 1.5f);
        PaintGate(brush, 582, 344, 1.5f);
        brush.At(600, 362, () => PaintGuest(brush), 1.1f);
    });

    /// <summary>
    /// The dragon's right end lies far outside the scene because it is the head's goal. When the
    /// loop ends, the tail is still 158 behind, at 912 - 158 = 754, and so has left the window of
    /// 652 before it jumps back.
    /// </summary>
    public static Joint Air() => Joint.Group(
        Lanterns(new Box(0, 90, EventStages.Width, 290), 8, 1.2f),
        Dragon(-120, EventStages.Width + 260, 176, .8f, 16));

    public static Joint OnHorizon() => Joint.Group(
        Lanterns(new Box(-500, -150, 1220, -20), 16, 1),
        Dragon(-560, 1500, -84, .62f, 30),
        new Joint(s_gate, new Stance(180, 2)),
        new Joint(s_guest, Stance.Sized(112, 8, .8f)));

    private static void PaintLantern(Brush brush, float x, float y, float size) => brush.At(x, y, () =>
    {
        brush.Line("M0 -32 V-20 M0 20 V36", 0x8A4A0A, 3);
        brush.Halo(0, 0, 44, 0xFFA040, .5f);
        brush.Solid(Oval(0, 0, 24, 20), Red, 2.8f, .9f);
        brush.Line("M0 -19 V19 M-9 -18 Q-17 0 -9 18 M9 -18 Q17 0 9 18", 0xFFB04A, 2.2f, .8f);
        // The two caps are painted after the ribs and cover their ends at y -19 to -18 and 18 to
        // 19.
        brush.Solid(Block(-10, -23, 20, 7, 2), Gold, 2.2f);
        brush.Solid(Block(-10, 16, 20, 7, 2), Gold, 2.2f);
        brush.Solid("M-4 24 H4 L6 38 H-6Z", Gold, 2);
    }, size);

    public static void PaintSmallLantern(Brush brush, uint colour)
    {
        brush.Line("M0 8 V15", 0xB06A1A, 3);
        brush.Solid(Oval(0, 2, 8, 7), colour, 1.8f, .9f);
        brush.Solid(Block(-4, -7, 8, 4, 1.5f), Gold, 1.4f);
    }

    private static void PaintGate(Brush brush, float x, float foot, float size) => brush.At(x, foot, () =>
    {
        brush.Solid(Block(-33, -84, 10, 86, 2), Red, 2.6f, .8f);
        brush.Solid(Block(23, -84, 10, 86, 2), Red, 2.6f, .8f);
        brush.Solid(Block(-40, -88, 80, 12, 3), Red, 2.6f, .8f);
        brush.Solid("M-56 -106 Q-34 -100 -24 -122 H24 Q34 -100 56 -106 Q54 -90 40 -88 H-40 Q-54 -90 -56 -106Z", Jade, 2.6f, .8f);
        brush.Line("M-14 -119 Q-18 -102 -26 -93 M0 -119 V-93 M14 -119 Q18 -102 26 -93", 0x14705E, 2.4f, .6f);
        brush.Solid(Block(-26, -128, 52, 8, 4), Gold, 2.4f);
        // The footings come after the posts and hide their lower ends.
        brush.Solid(Block(-37, -7, 18, 10, 2), 0xB89AD0, 2.4f);
        brush.Solid(Block(19, -7, 18, 10, 2), 0xB89AD0, 2.4f);
        PaintLantern(brush, 0, -52, .62f);
    }, size);

    /// <summary>
    /// Cap and envelope are painted as the mole's dress, so they lie over its body but behind the
    /// hill and the paws, which Mole.Paint adds later.
    /// </summary>
    private static void PaintGuest(Brush brush) => Mole.Paint(brush, () =>
    {
        brush.Solid("M-20 -46 C-20 -68 20 -68 20 -46 Q0 -54 -20 -46Z", Red, 2.4f, .8f);
        brush.Solid(Circle(0, -64, 4.6f), Gold, 2);
        Icons.PaintAt(brush, Icon.Envelope, 27, -22, .46f, 6);
    });

    private static void PaintHouse(Brush brush, float x, float foot, float size) => brush.At(x, foot, () =>
    {
        brush.Solid(Block(-26, -34, 52, 40, 2), 0xB83A62, 2.6f);
        brush.Solid("M-40 -38 Q-26 -36 -18 -52 H18 Q26 -36 40 -38 Q38 -28 30 -27 H-30 Q-38 -28 -40 -38Z", 0x5A2A70, 2.6f, .7f);
        brush.Solid(Circle(0, -8, 9), 0xFFD65A, 2.4f);
        brush.Line("M0 -16 V0 M-8 -8 H8", 0x8A2A4A, 2);
    }, size);

    private static Joint Lanterns(Box area, int count, float largest) => Effects.Group(count, i =>
    {
        // The area is divided into as many columns as there are lanterns, and chance only shifts a
        // lantern within its own. With 8 over a width of 652 a column is 81.5 wide, so they can't
        // all gather in one place.
        float home = area.Left + (i + Scatter.Of(i * 3 + 2)) / count * area.Width;
        float seconds = Scatter.Between(i, 11, 18);
        float size = Scatter.Between(i * 5 + 1, .55f, 1) * largest;
        return new Joint(s_skyLantern, time =>
        {
            float rise = Loop(time, seconds, Scatter.Of(i * 7 + 1));
            // Rise is subtracted from the bottom because y grows downwards. The opacity is three
            // times the swell, capped at 1, so a lantern is fully visible as soon as the swell
            // reaches a third.
            return Stance.Sized(home + Wave(time, .7f, 9, i), area.Bottom - rise * area.Height, size, Wave(time, 1.1f, 6, i),
                MathF.Min(1, Swell(rise) * 3));
        });
    });

    /// <summary>It flies from the left to the right, and its body follows the head along the same curve.</summary>
    private static Joint Dragon(float left, float right, float y, float size, float seconds)
    {
        const int Links = 11;
        const float Pitch = 17;
        // The order runs from tail to head, so that a piece covers the one behind it. Link 0 is
        // the last, 11 * 17 = 187 behind the head, and link 10 the first, 17 behind. The shares
        // grow from .62 + .38 / 5 = .696 at link 0 to 1 at link 4, which tapers the body towards
        // the tail.
        return Joint.Group(
        [
            Piece(s_tail, (Links + .6f) * Pitch, .8f),
            .. Enumerable.Range(0, Links).Select(i => Piece(s_link, (Links - i) * Pitch, .62f + .38f * MathF.Min(1, (i + 1) / 5f))),
            Piece(s_head, 0, 1),
        ]);

        Joint Piece(Picture picture, float behind, float share) => new(picture, time =>
        {
            // The delay is a distance, not a time: a piece is placed further back on the curve,
            // and its height follows from its own x. That is why the body passes through the same
            // bends as the head.
            float way = left + Loop(time, seconds) * (right - left) - behind * size;
            (float sin, float cos) = MathF.SinCos(way * .03f / size);
            // The angle is that of the curve's slope. The height is sin(way * .03 / size) * 20 *
            // size, and its derivative is 20 * .03 * cos = .6 * cos, at most 31 degrees. Changing
            // the 20 or the .03 means changing the .6, or the pieces no longer point along their
            // path.
            return Stance.Sized(way, y + sin * 20 * size, size * share, MathF.Atan(cos * .6f) * 180 / MathF.PI);
        });
    }
}
