/*
 * Draws icons for options and for links out of the game, one static method each, on a brush that
 * the caller has already placed and scaled. Thin parts such as stems, waves and antennae are one
 * path stroked twice, wide and dark, then narrow and bright, so the difference in width becomes
 * the rim. The two strokes share a const string, which keeps them in line when the path changes.
 */
namespace BrakmorTolvin.Art;

/// <summary>What the player can switch and where the game can lead.</summary>
internal static class SettingIcons
{
    public static void PaintGear(Brush brush)
    {
        Shape gear = Circle(0, 0, 21);
        // Four bars through the centre make eight teeth, since each is 60 long and sticks out 9
        // units beyond the disc of radius 21 at both ends. The turns are 0, 45, 90 and 135
        // degrees. Joining them into one shape lets the outline follow the whole gear instead of
        // crossing it.
        for (int i = 0; i < 4; i++)
        {
            gear = gear.With(Block(-7, -30, 14, 60).Moved(SKMatrix.CreateRotationDegrees(i * 45)));
        }
        // The hole is cut after the loop; cut earlier, the bars would fill it again.
        brush.Solid(gear.Without(Circle(0, 0, 8.5f)), PaleSteel, 3);
    }

    public static void PaintMusic(Brush brush)
    {
        const string stems = "M-11 16 V-20 L18 -26 V10";
        brush.Line(stems, 0x6A1A60, 11);
        brush.Line(stems, 0xFF7AC0, 6);
        // The note heads come after the stems to cover their lower ends.
        brush.Solid(Oval(-17, 17, 10, 8), 0xFF7AC0, 3);
        brush.Solid(Oval(12, 11, 10, 8), 0xFF7AC0, 3);
    }

    public static void PaintSound(Brush brush)
    {
        const string waves = "M11 -9 Q17 0 11 9 M19 -17 Q30 0 19 17";
        brush.Solid("M-27 -10 H-15 L2 -24 V24 L-15 10 H-27Z", 0x4FB7FF, 3);
        brush.Line(waves, 0x1A3A7A, 8.5f);
        brush.Line(waves, 0xBDE8FF, 4);
    }

    public static void PaintBell(Brush brush)
    {
        // The clapper spans y 15 to 29 and the bell, painted next, ends at 19, so only the lower
        // part shows.
        brush.Solid(Circle(0, 22, 7), 0xD98A12, 2.8f);
        brush.Solid("M0 -28 C18 -28 18 -8 20 4 C21 11 27 12 27 19 H-27 C-27 12 -21 11 -20 4 C-18 -8 -18 -28 0 -28Z", Honey, 3);
    }

    public static void PaintFullScreen(Brush brush)
    {
        // The foot begins at 14, behind the screen that reaches 18, so the two meet without a gap.
        brush.Solid("M-6 14 H6 L10 28 H-10Z", PaleSteel, 2.6f);
        brush.Solid(Block(-29, -24, 58, 42, 7), 0x8F79E8, 3);
        brush.Solid(Block(-22, -17, 44, 28), 0x74E3E8, 2.2f);
        brush.Line("M-13 -3 V-10 H-6 M13 -3 V4 H6", 0x2A4A8A, 4);
    }

    public static void PaintLanguage(Brush brush)
    {
        brush.Solid(Circle(0, 0, 28), 0x3FA8F5, 3);
        brush.Line("M-27 0 H27 M0 -27 C-18 -14 -18 14 0 27 M0 -27 C18 -14 18 14 0 27 M-22 -14 H22 M-22 14 H22", White, 3.2f, .85f);
    }

    public static void PaintCloud(Brush brush)
    {
        brush.Solid("M-18 18 C-34 17 -33 -5 -17 -5 C-15 -24 13 -25 15 -7 C32 -9 34 17 18 18Z", 0xEAF4FF, 3);
        brush.Line("M0 10 V-6 M-6 0 L0 -7 L6 0", 0x4A7AD0, 4.4f);
    }

    public static void PaintFolder(Brush brush)
    {
        brush.Solid("M-28 -18 Q-28 -22 -24 -22 H-8 L-2 -15 H24 Q28 -15 28 -11 V20 H-28Z", 0xE8982A, 3);
        brush.Solid(Block(-29, -8, 58, 31, 5), Honey, 3);
    }

    public static void PaintShare(Brush brush)
    {
        const string links = "M-16 2 L15 -17 M-16 2 L15 19";
        brush.Line(links, 0x14602A, 11);
        brush.Line(links, 0xC8F5B0, 5.5f);
        // The dots cover the ends of the links and so must follow them.
        brush.Solid(Circle(-17, 1, 10.5f), 0x63D943, 3, .8f);
        brush.Solid(Circle(16, -18, 10.5f), 0x63D943, 3, .8f);
        brush.Solid(Circle(16, 19, 10.5f), 0x63D943, 3, .8f);
    }

    public static void PaintMail(Brush brush)
    {
        Shape envelope = Block(-29, -20, 58, 41, 7);
        brush.Solid(envelope, 0xFFF4DC, 3);
        brush.Line("M-26 18 L-7 1 M26 18 L7 1", 0xB08F70, 2.6f);
        // The flap's path runs out to x 31 and y -22, past the envelope's edge at 29 and -20.
        // Inside cuts it to the envelope, so the flap takes on the rounded corners.
        brush.Inside(envelope, () => brush.Solid("M-31 -22 H31 L4 5 Q0 8 -4 5Z", 0xFFE2A8, 2.8f));
        // The flap has just covered the upper edge, so the outline is drawn again on top, in a
        // darker shade of the paper. The seal must stay after this.
        brush.Line(envelope, Dark(0xFFF4DC, .62f), 3);
        brush.Solid(Circle(0, 3, 7), 0xF0506A, 2.4f, .8f);
    }

    public static void PaintVideo(Brush brush)
    {
        const string antennae = "M-9 -18 L-18 -30 M9 -18 L18 -30";
        brush.Line(antennae, Outline, 7);
        brush.Line(antennae, PaleSteel, 3);
        brush.Solid(Block(-29, -20, 58, 45, 12), 0xF0506A, 3);
        brush.Solid(Block(-21, -13, 42, 31, 7), 0x3A2A60, 2.4f, .2f);
        brush.Solid("M-7 -8 Q-7 -12 -3 -10 L12 0 Q15 2.500 12 5 L-3 14 Q-7 16 -7 12Z", White, 0, 0, .2f);
    }
}
