/*
 * Paints the expression on a head that is already there: RaccoonHead.Picture calls Paint after the
 * muzzle, and places are those of the head. Eyes and mouth are chosen by separate switches, so a
 * face can have its own eyes and share a mouth, as Happy does with the default.
 */
namespace BrakmorTolvin.Art;

/// <summary>The raccoon's expressions: eyes, brows and mouth.</summary>
internal static class RaccoonFace
{
    private const uint LipLine = 0x4A1428;
    private const uint Throat = 0x7A1830;
    private const float EyeX = 29;
    private const float EyeY = -8;

    public static void Paint(Brush brush, Face face)
    {
        PaintEyes(brush, face);
        PaintMouth(brush, face);
    }

    private static void PaintEyes(Brush brush, Face face)
    {
        switch (face)
        {
            case Face.Happy:
                // The control points lie above the ends, so the arcs bulge upward; Asleep puts
                // them below, so the lids sag.
                brush.Line("M-47 -1 Q-30 -23 -13 -1 M13 -1 Q30 -23 47 -1", Raccoon.PaleFur, 7.5f);
                break;
            case Face.Asleep:
                brush.Line("M-47 -11 Q-30 11 -13 -11 M13 -11 Q30 11 47 -11", Raccoon.PaleFur, 7.5f);
                break;
            case Face.Shocked:
                PaintOpenEye(brush, -EyeX, 19, 5);
                PaintOpenEye(brush, EyeX, 22, 5);
                break;
            default:
                // Grin and Sly come here. The eyes differ in size and pupil on purpose of the
                // look, 19 with 8.5 against 22 with 6.8, and the brows go on after the lids.
                PaintOpenEye(brush, -EyeX, 19, 8.5f);
                PaintOpenEye(brush, EyeX, 22, 6.8f);
                if (face == Face.Sly)
                {
                    PaintHalfLid(brush, -EyeX, 19);
                    PaintHalfLid(brush, EyeX, 22);
                }
                brush.Line("M-50 -34 Q-30 -36 -11 -24 M12 -32 Q32 -46 50 -34", Raccoon.DarkLine, 7);
                break;
        }
    }

    private static void PaintOpenEye(Brush brush, float x, float radius, float pupil)
    {
        // Pulls the pupil towards the nose: 29 becomes 24.36. The white glint is offset to the
        // left in both eyes, as if lit from one side.
        float look = x * .84f;
        brush.Solid(Oval(x, EyeY, radius, radius + 1), White, 2.8f, 0, .3f);
        brush.Flat(Oval(look, -4, pupil, pupil * 1.15f), Pupil);
        brush.Flat(Circle(look - pupil * .35f, -4 - pupil * .45f, pupil * .38f), White);
    }

    private static void PaintHalfLid(Brush brush, float x, float radius)
    {
        // Must stay the same oval as in PaintOpenEye, or the lid would not fit the eye.
        Shape eye = Oval(x, EyeY, radius, radius + 1);
        // The block ends at y -9 and cuts off the top of the pupil. It also covers the inner part
        // of the eye's outline, which is why that is drawn again below.
        brush.Inside(eye, () => brush.Flat(Block(x - 30, -40, 60, 31, 0), 0x8B80AC));
        brush.Line($"M{x - radius} -9 H{x + radius}", Raccoon.DarkLine, 4);
        brush.Line(eye, Raccoon.DarkLine, 2.6f);
    }

    private static void PaintMouth(Brush brush, Face face)
    {
        switch (face)
        {
            case Face.Shocked:
                brush.Solid(Oval(0, 45, 12, 14), Throat, 3, 0, .4f);
                break;
            case Face.Asleep:
                brush.Line("M-12 40 Q0 48 12 40", LipLine, 4);
                break;
            case Face.Sly:
                brush.Line("M-22 38 Q4 54 28 32", LipLine, 4.4f);
                brush.Solid("M10 44 l9 -5 l-1 11Z", White, 1.8f, 0, 0);
                break;
            case Face.Grin:
                PaintOpenMouth(brush, "M-36 22 Q0 36 36 20 L34 36 Q0 48 -34 38Z");
                break;
            default:
                // Three units shorter at the lower edge than the teeth of Grin.
                PaintOpenMouth(brush, "M-36 22 Q0 36 36 20 L34 33 Q0 45 -34 35Z");
                break;
        }
    }

    private static void PaintOpenMouth(Brush brush, Shape teeth)
    {
        Shape mouth = "M-31 28 Q0 40 31 26 Q28 60 2 60 Q-25 60 -31 28Z";
        brush.Flat(mouth, Throat);
        // Tongue and teeth reach beyond the mouth and are cut to it, and the gaps between the
        // teeth are cut to the teeth in turn. The lip line comes last to cover the cut edges.
        brush.Inside(mouth, () =>
        {
            brush.Flat(Oval(3, 60, 18, 12), 0xFF6B7D);
            brush.Flat(teeth, White);
            brush.Inside(teeth, () => brush.Line("M-22 26 V44 M-11 26 V46 M0 26 V48 M11 26 V46 M22 26 V44", 0xC9B7C9, 1.8f));
        });
        brush.Line(mouth, LipLine, 3);
    }
}
