/*
 * Builds five animated characters, each a static OddballArt made of a name, a small set of traits
 * and a function that returns its joints. A joint pairs drawing code, which works around its own
 * origin, with a pose, often a function from time to Stance, so looks and motion can change
 * separately. Joints nested in another are placed relative to it, and the lists run from back to
 * front. Lift and Dispute work out the less simple motions; neither keeps state, so what they
 * return depends on time alone.
 */
namespace BrakmorTolvin.Art;

/// <summary>Those who fit in no drawer.</summary>
internal static class Eccentrics
{
    /// <summary>
    /// PaintGhost reads this, while the hand in PaintUmbrella spells out the same value; change
    /// both to keep them alike.
    /// </summary>
    private const uint Sheet = 0xF8F6FF;

    /// <summary>
    /// Jets, jetpack and granny subtract the same Lift(time), so three separate joints rise as one.
    /// The knitting leaves it out because it is nested in granny and already moves with her; adding
    /// it would count the climb twice. The jets sit at -24, the underside of the tanks in
    /// PaintJetpack: -72 + 48 = -24.
    /// </summary>
    public static readonly OddballArt GranTurbo = new("GranTurbo", new(Manner.Somersault, Treat.Heart, 0xFF6B9A), pieces =>
    [
        pieces.Piece(PaintJets, time => new(0, -24 - Lift(time), 0, 1, 1 + Wave(time, 31, .18f))),
        pieces.Piece(PaintJetpack, time => new(0, -Lift(time))),
        pieces.Piece(PaintGranny, time => new(0, -Lift(time)),
            pieces.Blink(0, -70, 9.5f, 6, 0xF6C49A),
            pieces.Piece(PaintKnitting, time => new(0, -34 + Wave(time, 23, 1.5f), Wave(time, 23, 5)))),
    ]);

    /// <summary>
    /// Blink repeats the place, gap and size that PaintMushroomProfessor gives to Eyes (0, -45,
    /// 8.5, 6.4) and the colour of the stem. The lids fit only while both sets of numbers agree;
    /// GranTurbo and TaxGoblin depend on the same match.
    /// </summary>
    public static readonly OddballArt ProfMould = new("ProfMould", new(Manner.Bow, Treat.Paper, 0xFFF8E4), pieces =>
    [
        pieces.Body(PaintMushroomProfessor,
            pieces.Blink(0, -45, 8.5f, 6.4f, 0xFFF0D8),
            pieces.Held(PaintPointer, 28, -34, 10)),
    ]);

    /// <summary>
    /// The boots are a joint of their own without a time function, so they stay on the ground while
    /// the ghost bobs and sways. The umbrella is nested in the ghost and goes along.
    /// </summary>
    public static readonly OddballArt Boots = new("Boots", new(Manner.Hop, Treat.Drop, 0x6AC0F8), pieces =>
    [
        pieces.Piece(brush => brush.Boots(0xFFC52E)),
        pieces.Piece(PaintGhost, time => new(0, Wave(time, 2, 2.5f), Wave(time, 1.3f, 3)),
            pieces.Held(PaintUmbrella, 32, -50, 7)),
    ]);

    /// <summary>Both want the hat, and neither does.</summary>
    public static readonly OddballArt YesNo = new("YesNo", new(Manner.Tremble, Treat.Star, 0x58C8F0), pieces =>
    [
        pieces.Body(PaintTwoHeads,
            pieces.Held(PaintBothSign, 0, -24, 6, 2.1f),
            pieces.Piece(PaintDisputedHat, Dispute)),
    ]);

    /// <summary>
    /// The pen is nested in the ledger and follows its swing. Its sideways sweep runs at speed 9
    /// and its bobbing at 18, two bobs to a sweep, which looks like writing.
    /// </summary>
    public static readonly OddballArt TaxGoblin = new("TaxGoblin", new(Manner.Hop, Treat.Paper, 0xD8F5C0), pieces =>
    [
        pieces.Body(PaintGoblin,
            pieces.Blink(0, -68, 11, 8, 0x8FE04A),
            pieces.Held(PaintLedger, 6, -26, 3, 2,
                pieces.Piece(brush => brush.Tube("M-5 8 L7 -14", 0x58C8F0, 4, 2.6f),
                    time => new(24 + Wave(time, 9, 4), -4 + Wave(time, 18, 1.5f), Wave(time, 9, 10))))),
    ]);

    /// <summary>
    /// A slow bob plus a fast, tiny rattle. The constant 2 equals the reach of the slow part, which
    /// therefore stays between 0 and 4 instead of pulling granny below her resting height.
    /// </summary>
    private static float Lift(double time) => 2 + Wave(time, 2.6f, 2, -1.57f) + Wave(time, 37, .4f);

    /// <summary>
    /// Carries the hat from the left head to the right and back every five seconds. It rests on the
    /// left until 2, on the right from 2.5 to 4.5, and is home at 5, where the next round starts
    /// without a jump. At beat 3, away is 1 and flight 0: x = -25 + 50 = 25, y = -101, tilt = -8 +
    /// 16 = 8.
    /// </summary>
    private static Stance Dispute(double time)
    {
        double beat = time % 5;
        // Subtracting the second ramp brings away back from 1 to 0. Its two ends put the hat at x
        // -25 and 25, the centres of the heads in PaintTwoHeads.
        float away = Ramp(beat, 2, 2.5f) - Ramp(beat, 4.5f, 5);
        // These windows must match the ramps above, or the hat would slide across without leaving
        // the head.
        float flight = Swell(Rush(beat, 2, 2.5f)) + Swell(Rush(beat, 4.5f, 5));
        return new(-25 + away * 50, -101 - flight * 14, -8 + away * 16 + flight * 12);
    }

    private static void PaintJets(Brush brush)
    {
        foreach (int side in Faces.Sides)
        {
            // The flame hangs from y 0, so the vertical scaling in GranTurbo stretches its tip and
            // leaves its root at the tank. On side -1 it runs from -41 to -25 with the point at
            // -33.
            brush.Solid($"M{side * 33 - 8} 0 H{side * 33 + 8} L{side * 33} 26Z", 0xFF9A2E, 2, .9f);
            brush.Solid($"M{side * 33 - 4} 0 H{side * 33 + 4} L{side * 33} 15Z", 0xFFF08A, 0);
        }
    }

    private static void PaintJetpack(Brush brush)
    {
        foreach (int side in Faces.Sides)
        {
            // The fin comes first so that the tank covers its inner edge.
            brush.Solid($"M{side * 36} -66 C{side * 50} -62 {side * 64} -48 {side * 68} -30 L{side * 40} -38Z", 0xF0414E, 2.4f, 1);
            brush.Solid(Block(side * 33 - 11, -72, 22, 48, 10), Steel, 2.4f, .9f);
            brush.Solid(Block(side * 33 - 11, -52, 22, 8, 1), 0xF0414E, 1.8f);
        }
    }

    private static void PaintGranny(Brush brush)
    {
        brush.Shoes(0xB06BFF, 9);
        brush.Solid("M-26 -10 C-28 -40 -18 -52 0 -52 C18 -52 28 -40 26 -10 Q0 -4 -26 -10Z", 0xB06BFF, 2.6f);
        for (int i = 0; i < 9; i++)
        {
            // Rows of five: i % 5 picks the column, the whole-number division i / 5 the row. For i
            // = 7 that is x = -18 + 2 * 9 = 0 and y = -24 + 9 = -15.
            brush.Flat(Circle(-18 + i % 5 * 9, -24 + i / 5 * 9, 2), White, .8f);
        }
        brush.Solid(Oval(0, -104, 13, 11), 0xEDEAFA, 2.2f, .5f);
        brush.Solid(Oval(0, -74, 29, 27), 0xEDEAFA, 2.4f, .5f);
        brush.Solid("M-22 -68 C-22 -92 22 -92 22 -68 C22 -46 -22 -46 -22 -68Z", 0xF6C49A, 2);
        brush.Eyes(0, -70, 9.5f, 6);
        // The rings share the centres of the eyes. With radius 9.4 at 9.5 from the middle they
        // almost touch, and the line width closes the gap like a bridge.
        brush.Line(Circle(-9.5f, -70, 9.4f), 0xF0414E, 2.6f);
        brush.Line(Circle(9.5f, -70, 9.4f), 0xF0414E, 2.6f);
        brush.Blush(0, -59, 14);
        brush.Smile(0, -60, 6);
    }

    private static void PaintKnitting(Brush brush)
    {
        brush.Tube("M-20 -12 L6 8 M20 -12 L-6 8", 0xFFC52E, 2.6f, 2.4f);
        brush.Solid("M-10 2 H10 L12 24 Q4 20 0 25 Q-6 20 -12 25Z", 0x5CC8A0, 2);
        brush.Line("M-9 9 H10 M-10 16 H11", 0xFFF4B0, 2.4f);
        brush.Solid(Circle(-16, -4, 6), 0xF6C49A, 1.8f);
        brush.Solid(Circle(16, -4, 6), 0xF6C49A, 1.8f);
    }

    private static void PaintMushroomProfessor(Brush brush)
    {
        brush.Shoes(0x8A5638, 9);
        brush.Solid("M-22 -8 C-28 -36 -18 -64 0 -64 C18 -64 28 -36 22 -8 Q0 -2 -22 -8Z", 0xFFF0D8, 2.6f, .5f);
        brush.Solid("M-24 -10 Q-28 -30 -20 -34 L-6 -10Z M24 -10 Q28 -30 20 -34 L6 -10Z", 0x8A6BE0, 2.2f);
        // Painted after the stem, whose top at -64 disappears under the cap, and before the eyes,
        // which the cap must not cover.
        brush.Solid("M-50 -60 C-50 -116 50 -116 50 -60 Q0 -44 -50 -60Z", 0x58C0A8, 2.8f, .9f);
        // The cast gives the collection expression a type, which foreach cannot supply by itself.
        foreach ((float x, float y, float r) in ((float, float, float)[])[(-26f, -78f, 9f), (8f, -92f, 11f), (32f, -72f, 7f)])
        {
            brush.Solid(Oval(x, y, r, r * .8f), 0xE8FFE8, 1.6f, .5f);
        }
        brush.Eyes(0, -45, 8.5f, 6.4f);
        brush.Line(Circle(8.5f, -45, 9.4f), Honey, 3);
        brush.Line("M17 -40 Q22 -26 15 -20", Honey, 1.8f);
        brush.Solid("M0 -34 Q-14 -40 -18 -29 Q-8 -26 0 -31 Q8 -26 18 -29 Q14 -40 0 -34Z", 0xB0A0C0, 1.8f);
    }

    /// <summary>
    /// The hand lies at 0, 0, the point Held turns the drawing about, so the stick swings from the
    /// fist. Drawn last, it also hides the lower end.
    /// </summary>
    private static void PaintPointer(Brush brush)
    {
        brush.Tube("M0 0 L16 -40", 0xB9793F, 3, 3);
        brush.Solid(Circle(16, -42, 4.4f), 0xF0414E, 1.8f);
        brush.Solid(Circle(0, 0, 7), 0xFFF0D8, 2);
    }

    private static void PaintGhost(Brush brush)
    {
        // The hem hangs to -14 while the boots reach up to -24, an overlap that outlasts the bob
        // of 2.5 and keeps a gap from opening.
        brush.Solid("M-34 -14 C-36 -64 -30 -102 0 -102 C30 -102 36 -64 34 -14 Q26 -24 17 -14 Q8 -24 0 -14 Q-8 -24 -17 -14 "
            + "Q-26 -24 -34 -14Z", Sheet, 2.6f, .4f, .55f);
        foreach (int side in Faces.Sides)
        {
            brush.Flat(Oval(side * 10, -68, 6, 9), 0x3A2458);
            // Shifted by -2 on both sides, not by side * 2, so the light falls on both eyes from
            // the same direction.
            brush.Flat(Circle(side * 10 - 2, -72, 2.2f), White);
        }
        brush.Blush(0, -54, 19);
        brush.Flat(Oval(0, -50, 5, 6.4f), 0x3A2458);
    }

    private static void PaintUmbrella(Brush brush)
    {
        brush.Tube("M0 8 V-40", 0x8A5638, 3, 3);
        brush.Solid("M-32 -34 C-26 -62 26 -62 32 -34 Q24 -40 16 -34 Q8 -40 0 -34 Q-8 -40 -16 -34 Q-24 -40 -32 -34Z", 0xFF6B8A, 2.4f, .9f);
        brush.Line("M0 -54 Q-12 -48 -15 -36 M0 -54 Q12 -48 15 -36", 0x9A2A50, 2, .6f);
        brush.Solid(Circle(0, 0, 7), 0xF8F6FF, 2, .4f);
    }

    private static void PaintTwoHeads(Brush brush)
    {
        brush.Shoes(0xFF7A45, 13);
        brush.Solid("M-30 -12 C-32 -40 -20 -54 0 -54 C20 -54 32 -40 30 -12 Q0 -6 -30 -12Z", 0x8A6BE0, 2.6f);
        // The necks have the colour of the body and blend into it; the heads follow and cover the
        // upper ends.
        brush.Tube("M-12 -48 L-22 -66 M12 -48 L22 -66", 0x8A6BE0, 14, 4.6f);
        brush.Solid(Oval(-25, -82, 23, 22), 0xFFB04A, 2.6f, .9f);
        brush.Solid(Oval(25, -82, 23, 22), 0x58C8F0, 2.6f, .9f);
        brush.Eyes(-25, -86, 7.5f, 6, .4f);
        brush.Eyes(25, -86, 7.5f, 6, -.4f);
        brush.Smile(-25, -76, 8);
        // Y grows downward, so a curve whose middle is higher than its ends is a frown. The brows
        // in the next line drop by 4 towards each other and make this head the cross one.
        brush.Line("M17 -69 Q25 -77 33 -69", 0x1A3A6A, 3.4f);
        brush.Line("M12 -96 L22 -92 M38 -96 L28 -92", 0x1A3A6A, 3.4f);
    }

    /// <summary>
    /// The brim is centred on 0, 0, so Dispute places and tilts the hat by the spot where it
    /// touches the head.
    /// </summary>
    private static void PaintDisputedHat(Brush brush)
    {
        brush.Solid("M-13 -1 L-11 -18 Q0 -23 11 -18 L13 -1Z", 0xF0304E, 2.4f, 1);
        brush.Line("M-12 -5 H12", 0xFFE95A, 4.4f);
        brush.Solid(Oval(0, 0, 21, 4.5f), 0xF0304E, 2.4f, 1);
        brush.Solid("M9 -6 C8 -18 14 -26 24 -26 C24 -18 18 -10 9 -6Z", 0x8FE04A, 2, 1);
    }

    private static void PaintBothSign(Brush brush)
    {
        // The halves run from -32 to -1 and from 1 to 32. Their middles, -32 + 15.5 = -16.5 and 1
        // + 15.5 = 16.5, are where the words go.
        brush.Solid(Block(-32, -8, 31, 20, 4), 0x7ED94F, 2.2f);
        brush.Solid(Block(1, -8, 31, 20, 4), 0xF0414E, 2.2f);
        brush.Write("YES", -16.5f, 7, 12, White);
        brush.Write("NO", 16.5f, 7, 12, White);
    }

    private static void PaintGoblin(Brush brush)
    {
        brush.Shoes(0x4A3F80, 10);
        brush.Solid("M-24 -10 C-26 -36 -16 -48 0 -48 C16 -48 26 -36 24 -10Z", 0x4A5A98, 2.4f);
        brush.Solid("M-24 -72 L-60 -88 Q-50 -58 -22 -56Z M24 -72 L60 -88 Q50 -58 22 -56Z", 0x7ED94F, 2.4f);
        // Covers the roots of the ears; the cap then covers the top of the head.
        brush.Solid("M-30 -66 C-32 -100 32 -100 30 -66 C28 -42 -28 -42 -30 -66Z", 0x8FE04A, 2.8f, .8f);
        brush.Solid("M-33 -82 Q0 -108 33 -82 L40 -74 Q0 -86 -40 -74Z", 0x2FA870, 2.4f, .9f);
        brush.Eyes(0, -68, 11, 8, .2f);
        brush.Solid("M-4 -66 H4 L7 -54 Q0 -49 -7 -54Z", 0x6BC83A, 2);
        brush.Flat("M-15 -50 Q0 -44 15 -52 Q8 -41 -2 -41 Q-12 -42 -15 -50Z", 0x4A1A30);
        brush.Solid("M7 -49 l3 -8 l3 6Z", White, 1.2f);
    }

    private static void PaintLedger(Brush brush)
    {
        brush.Solid("M-28 -6 L0 0 L28 -6 V16 L0 23 L-28 16Z", 0xC2334D, 2.4f);
        brush.Solid("M-25 -10 Q-10 -13 0 -4 Q10 -13 25 -10 V11 Q10 8 0 17 Q-10 8 -25 11Z", 0xFFF6E0, 2, .3f);
        brush.Write("-40%", -12, 6, 9, 0xD8303E);
        brush.Line("M6 -2 L20 -4 M6 3 L20 1 M6 8 L16 6", 0x8A7A94, 1.8f);
    }
}
