/*
 * Builds animated figures from tools and machines, each a list of pieces that are placed by
 * functions of time. The Paint methods draw the still shapes, mostly from back to front, so that
 * later shapes hide the ends and seams of earlier ones. Children follow their parent's stance,
 * whereas neighbours in the list move on their own. Where pieces must act together, they use the
 * same function of time, as hammer and anvil do with Blow, since no state passes between them.
 */
namespace BrakmorTolvin.Art;

/// <summary>Tools and machines that one day answered back.</summary>
internal static class Workshop
{
    /// <summary>
    /// Used for the body and for the lids in Blink, so that a closed eye blends into the metal.
    /// </summary>
    private const uint Anchor = 0x5A78C8;
    private const uint Anvil = 0x7A80A8;
    private const uint Brass = 0xFFC04A;
    private const uint Robot = 0xFF9A4A;

    /// <summary>Everybody else in this album sways. He tries.</summary>
    public static readonly OddballArt AnchorAndy = new("AnchorAndy", new(Manner.Late, Treat.Bubble, 0x8FE0FF), pieces =>
    [
        pieces.Piece(PaintChain, time => new(0, -112, Wave(time, 1.5f, 8))),
        pieces.Piece(PaintAnchor, time => new(0, 0, 0, 1, 1 + Wave(time, 1.3f, .006f)),
            pieces.Blink(0, -56, 9, 7, Anchor)),
    ]);

    /// <summary>
    /// Both pieces read the same Blow. At 1 the anvil is 1.05 wide and .92 tall, which brings its
    /// top from -80 to about -74; the hammer's pivot sinks from -104 to -92, and its head reaches
    /// 18 below that, also about -74 before the turn. The tea is no child of the anvil, so the blow
    /// doesn't squash it.
    /// </summary>
    public static readonly OddballArt AnvilAnna = new("AnvilAnna", new(Manner.Late, Treat.Spark, 0xFFC52E), pieces =>
    [
        pieces.Piece(PaintAnvil, time => new(0, 0, 0, 1 + Blow(time) * .05f, 1 - Blow(time) * .08f)),
        pieces.Piece(PaintHammer, time => new(34, -104 + Blow(time) * 12, -26 * Blow(time) - 4)),
        pieces.Held(PaintAnvilTea, -50, -32, 5, 2),
    ]);

    /// <summary>She winds herself up and down, and never off.</summary>
    public static readonly OddballArt NutAndBolt = new("NutAndBolt", new(Manner.Twirl, Treat.Bolt, 0xFFC04A), pieces =>
    [
        pieces.Piece(PaintBolt, time => new(0, 0, Wave(time, 1.9f, 2.5f)),
            pieces.Blink(0, -103, 9, 6, 0xC6D2F0),
            pieces.Piece(PaintNut, time => new(0, -38 + Wave(time, 1.1f, 9), 0, 1 + Wave(time, 2.2f, .04f), 1))),
    ]);

    /// <summary>
    /// The outer piece has no picture and only carries sledge and robot along together. The robot
    /// leans further on top of that: the constant parts of both turns add up to -6.2. Its body ends
    /// at -6, so the shift of -16 puts it at -22, just below the plank's upper edge at -24.
    /// </summary>
    public static readonly OddballArt SledgeBot = new("SledgeBot", new(Manner.Topple, Treat.Bolt, 0xFF9A4A), pieces =>
    [
        pieces.Piece(null, time => new(Wave(time, 1.4f, 6), 0, Wave(time, 1.4f, 2, 1) - 1.7f),
            pieces.Piece(PaintSledge),
            pieces.Piece(PaintSledgeRobot, time => new(2, -16, Wave(time, 1.4f, 5, 2) - 4.5f),
                pieces.Held(PaintRobotArm, -26, -36, 18, 5))),
    ]);

    /// <summary>1 at the moment when the hammer lands.</summary>
    private static float Blow(double time) => Swell(Rush(time % 2.1f, 1.5f, 1.8f));

    /// <summary>
    /// Drawn from the end that hangs in the anchor's ring, so that the chain swings around 0, 0. It
    /// is listed before the anchor and lies behind it.
    /// </summary>
    private static void PaintChain(Brush brush)
    {
        foreach ((float x, float y, float turn) in ((float, float, float)[])[(10, 2, 60), (22, 8, 20), (30, 18, 80)])
        {
            brush.At(x, y, () =>
            {
                brush.Line(Oval(0, 0, 9, 5), Outline, 6.5f);
                brush.Line(Oval(0, 0, 9, 5), Steel, 3);
            }, 1, turn);
        }
    }

    private static void PaintAnchor(Brush brush)
    {
        // The ring is stroked twice; 11 under 6.5 leaves an outline of 2.25 on each side.
        brush.Line(Circle(0, -110, 11), Outline, 11);
        brush.Line(Circle(0, -110, 11), Anchor, 6.5f);
        brush.Tube("M-32 -88 H32", Anchor, 10, 4.6f);
        brush.Solid(Circle(-34, -88, 8), Honey, 2.4f, 1);
        brush.Solid(Circle(34, -88, 8), Honey, 2.4f, 1);
        // The flukes are joined to the arms as one shape before painting, so a single outline runs
        // around them and no line crosses where they meet. The shank comes later and covers the
        // middle.
        Shape arms = Thick("M-48 -34 C-42 4 -16 -4 0 -6 C16 -4 42 4 48 -34", 14);
        brush.Solid(arms.With("M-62 -28 L-46 -52 L-30 -30Z").With("M62 -28 L46 -52 L30 -30Z"), Anchor, 2.8f, .9f);
        brush.Solid("M-13 -98 H13 C12 -82 24 -76 23 -54 C22 -38 13 -32 13 -6 Q0 4 -13 -6 C-13 -32 -22 -38 -23 -54 "
            + "C-24 -76 -12 -82 -13 -98Z", Anchor, 2.8f, .9f);
        brush.Eyes(0, -56, 9, 7);
        brush.Line("M-19 -66 H-3 M19 -66 H3", Outline, 4.4f);
        brush.Line("M-7 -43 Q0 -47 7 -43", 0x2A1A58, 3.2f);
        brush.Solid("M0 -26 L-16 -35 V-17Z M0 -26 L16 -35 V-17Z", 0xFF5A8A, 2.2f, 1);
        brush.Solid(Circle(0, -26, 5), 0xFF5A8A, 2, 1);
    }

    private static void PaintAnvil(Brush brush)
    {
        brush.Solid("M-30 0 C-30 -14 -18 -16 -18 -26 H20 C20 -16 32 -14 32 0 Q0 6 -30 0Z", Dark(Anvil, .15f), 2.8f, .8f);
        // Reaches down to -24, over the foot's top at -26, so no gap opens between the two.
        brush.Solid("M-38 -76 H40 V-70 C52 -70 64 -70 72 -72 C68 -52 50 -42 36 -40 C32 -28 26 -24 20 -24 H-18 C-28 -26 -36 -34 -38 -44Z",
            Anvil, 2.8f, 1);
        brush.Solid(Block(-41, -80, 84, 10, 3), 0xC6D0F0, 2.4f, 1);
        brush.HappyEyes(-4, -52, 12, 6.5f);
        brush.Blush(-4, -42, 20);
        brush.Smile(-4, -44, 7.5f);
        // A bump, well looked after.
        brush.Solid("M-25 -79 C-27 -108 5 -108 3 -79Z", 0xFF7A96, 2.4f, 1);
        // -11 is the middle of the bump, which spans -25 to 3. The two bars cross at 0, 0, so the
        // turn tilts the plaster in place.
        brush.At(-11, -90, () =>
        {
            brush.Solid(Block(-10, -3, 20, 6, 3), 0xFFE8C0, 1.6f, .5f);
            brush.Solid(Block(-3, -10, 6, 20, 3), 0xFFE8C0, 1.6f, .5f);
        }, 1, 38);
    }

    /// <summary>
    /// 0, 0 lies in the head and not at the grip, so a turn swings the far end of the handle while
    /// the head stays near its place.
    /// </summary>
    private static void PaintHammer(Brush brush)
    {
        brush.Tube("M2 0 L34 -8", 0xD9975A, 5, 4);
        brush.Solid(Block(-12, -12, 17, 30, 4), 0xF0414E, 2.6f, 1);
    }

    private static void PaintAnvilTea(Brush brush)
    {
        brush.Line("M-12 -10 Q-22 -10 -19 -2 Q-16 3 -10 2", Outline, 5.6f);
        brush.Line("M-12 -10 Q-22 -10 -19 -2 Q-16 3 -10 2", 0xFFE95A, 2.8f);
        brush.Solid("M-14 -14 H14 Q13 8 0 9 Q-13 8 -14 -14Z", 0xFFE95A, 2.4f, .9f);
        brush.Solid(Oval(0, -14, 14, 4), 0xB9723A, 1.8f);
        // Painted last, in the anvil's colour: the hand that holds the cup.
        brush.Solid(Circle(12, 0, 7), Anvil, 2.2f, 1);
    }

    private static void PaintBolt(Brush brush)
    {
        brush.Shoes(0x8A6BE0, 9);
        brush.Solid("M-15 -88 L-19 -82 L-15 -76 L-19 -70 L-15 -64 L-19 -58 L-15 -52 L-19 -46 L-15 -40 L-19 -34 L-15 -28 L-19 -22 L-12 -12 "
            + "H12 L19 -22 L15 -28 L19 -34 L15 -40 L19 -46 L15 -52 L19 -58 L15 -64 L19 -70 L15 -76 L19 -82 L15 -88Z", 0xA8B4DC, 2.6f, .9f);
        // The thread lines start at -81, -69 and so on down to -21. The step of 12 is that of the
        // notches in the shaft's edge, so change them together.
        for (int i = 0; i < 6; i++)
        {
            brush.Line($"M-17 {-81 + i * 12} L17 {-76 + i * 12}", 0x6A74A8, 2.6f);
        }
        // This fill is also the lid colour given to Blink, and the eyes below use Blink's numbers.
        brush.Solid("M-36 -110 L-27 -120 H27 L36 -110 V-95 L27 -86 H-27 L-36 -95Z", 0xC6D2F0, 2.8f, 1);
        brush.Eyes(0, -103, 9, 6);
        brush.Line("M-5 -93 Q0 -89 5 -93", 0x4A2A68, 2.8f);
        brush.Blush(0, -95, 18);
    }

    /// <summary>
    /// A child of the bolt, so it tilts along. It slides around -38: a wave of 9 puts it at -29,
    /// one of -9 at -47, both on the thread. At 68 it is wider than the shaft's 38 and hides the
    /// part behind it.
    /// </summary>
    private static void PaintNut(Brush brush)
    {
        // The arms begin inside the nut's outline, and the nut painted next covers their ends.
        brush.Tube("M-28 -2 Q-44 -4 -40 -20 M28 -2 Q44 -4 40 -20", Brass, 5, 4);
        brush.Solid("M-34 0 L-24 -16 H24 L34 0 L24 16 H-24Z", Brass, 2.8f, 1);
        brush.HappyEyes(0, -3, 9, 5.5f);
        brush.Blush(0, 4, 17);
        brush.Smile(0, 3, 6);
    }

    private static void PaintSledge(Brush brush)
    {
        brush.Tube("M-36 -6 V-18 M30 -6 V-18", 0x8A5638, 5, 4);
        brush.Line("M48 -3 H-50 C-70 -3 -72 -32 -54 -32 C-46 -32 -46 -22 -52 -20", Outline, 9.5f);
        brush.Line("M48 -3 H-50 C-70 -3 -72 -32 -54 -32 C-46 -32 -46 -22 -52 -20", 0xF0414E, 5);
        // Comes after the struts to hide their tops, which reach -18 while the plank ends at -15.
        brush.Solid(Block(-46, -24, 92, 9, 3), 0xD9975A, 2.6f, .9f);
    }

    private static void PaintSledgeRobot(Brush brush)
    {
        // The loose end of the scarf goes behind the body; the band around the neck is painted
        // last of all.
        brush.Solid("M24 -48 C44 -52 48 -38 64 -46 C62 -34 60 -32 62 -26 C46 -20 40 -34 24 -34Z", 0x58C8F0, 2.4f, .9f);
        brush.Solid(Block(-24, -44, 48, 38, 7), Robot, 2.8f, 1);
        brush.Solid(Circle(0, -22, 13), 0xFFF4E4, 2.2f, .4f);
        brush.Write("3", 0, -14, 23, 0xE8304E);
        // Starts at -88, below the head's upper edge at -90, so that the head covers its foot.
        brush.Line("M14 -88 L20 -104", Outline, 3.6f);
        brush.Solid(Circle(21, -106, 5), 0x8FE04A, 2, 1);
        brush.Solid(Block(-27, -90, 54, 40, 11), Robot, 2.8f, 1);
        brush.Solid(Block(-21, -83, 42, 26, 8), 0x3A2A68, 2, .6f);
        brush.Flat(Circle(-10, -72, 5.5f), 0x8FFFE8);
        brush.Flat(Circle(10, -72, 5.5f), 0x8FFFE8);
        brush.Line("M-7 -62 Q0 -58 7 -62", 0x8FFFE8, 2.6f);
        // Closes the gap between the head, which ends at -50, and the body, which starts at -44.
        brush.Line("M-24 -46 Q0 -38 24 -46", Outline, 11);
        brush.Line("M-24 -46 Q0 -38 24 -46", 0x58C8F0, 7);
    }

    /// <summary>
    /// Drawn from the shoulder outwards; the claw comes second and covers the end of the tube.
    /// </summary>
    private static void PaintRobotArm(Brush brush)
    {
        brush.Tube("M6 4 L-16 -12", 0xB8C4E4, 6, 4);
        brush.Solid("M-16 -6 C-26 -6 -30 -18 -22 -24 L-19 -15 L-12 -22 C-6 -14 -10 -6 -16 -6Z", 0xDCE6FA, 2.2f, 1);
    }
}
