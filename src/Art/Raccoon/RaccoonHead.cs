/*
 * Builds one head picture for a face and a stage. The order in Picture matters: ears and hair come
 * first so that the skull hides their roots, goggles and muzzle lie on the skull, and RaccoonFace
 * then adds the expression. Most shapes are written for the right side and mirrored, so an edit to
 * one changes both sides.
 */
namespace BrakmorTolvin.Art;

/// <summary>The raccoon's head without its expression: ears, hair, mask, goggles and muzzle.</summary>
internal static class RaccoonHead
{
    public static Picture Picture(Face face, RaccoonStage stage) =>
        Recipes.Picture($"raccoon.head.{face}.{stage.Resets}", new(-124, -138, 124, 78), brush =>
    {
        PaintEars(brush, stage);
        // The brain and its dome from RaccoonGrowth take the place of the hair.
        if (!stage.HasOpenBrain)
        {
            brush.Solid("M-36 -62 L-50 -100 L-25 -88 L-22 -124 L0 -94 L20 -130 L27 -92 L52 -108 L38 -62 Q0 -80 -36 -62Z", 0xF4F2FF, 3, .6f,
                .4f);
        }
        PaintSkull(brush, stage);
        PaintGoggles(brush);
        PaintMuzzle(brush);
        RaccoonFace.Paint(brush, face);
        if (stage.HasThirdEye)
        {
            // Painted after the face, so its dark rim lies over the inner end of the right brow.
            brush.Solid(Oval(0, -34, 15, 12), stage.DarkFur, 2.4f);
            brush.Eye(0, -34, 9.5f);
        }
    }, 1.4f);

    private static void PaintEars(Brush brush, RaccoonStage stage)
    {
        Shape ear = "M36 -58 C40 -96 62 -114 84 -104 C104 -94 102 -54 76 -30Z";
        Shape inner = "M56 -62 C58 -82 68 -94 80 -88 C90 -82 88 -60 74 -46Z";
        brush.Solid(ear.Mirrored(), stage.DarkFur, 3.2f);
        brush.Solid(ear, stage.DarkFur, 3.2f);
        brush.Solid(inner.Mirrored(), 0xF2A8BC, 0);
        brush.Solid(inner, 0xF2A8BC, 0);
    }

    private static void PaintSkull(Brush brush, RaccoonStage stage)
    {
        // The half starts at x -2, past the middle, so it overlaps its mirror image instead of
        // meeting it in a seam.
        Shape skull = Symmetric("M-2 -82 C44 -84 76 -58 79 -24 C88 -10 100 0 116 6 C106 12 100 14 94 15 C100 24 106 32 108 40 C94 40 86 40 78 42 C58 64 28 70 -2 70Z");
        brush.Solid(skull, stage.Fur, 0);
        // The pale fur runs out to x 130 while the skull ends at 116, so the mask has to be
        // clipped. The outline follows, or the mask would cover its inner half.
        brush.Inside(skull, () => PaintMask(brush, stage));
        brush.Line(skull, Dark(stage.Fur, .62f), 3.2f);
    }

    // Pale fur first and the dark mask over it, so that a pale brow and cheek remain.
    private static void PaintMask(Brush brush, RaccoonStage stage)
    {
        Shape pale = "M4 -26 C14 -50 58 -52 80 -26 C96 -8 112 0 130 4 V60 H40 L4 10Z";
        Shape mask = "M5 -2 C8 -30 42 -42 64 -24 C80 -10 92 6 104 16 C88 30 62 32 44 24 C28 18 8 16 5 -2Z";
        brush.Solid(pale, Raccoon.PaleFur, 0, .3f, .4f);
        brush.Solid(pale.Mirrored(), Raccoon.PaleFur, 0, .3f, .4f);
        brush.Solid(mask, stage.DarkFur, 0, .4f, .4f);
        brush.Solid(mask.Mirrored(), stage.DarkFur, 0, .4f, .4f);
        // Bridges the gap between the two mask halves, which start at x 5 and -5, so it must
        // follow them.
        brush.Solid("M-8 -44 Q0 -50 8 -44 L11 14 H-11Z", Mix(stage.DarkFur, stage.Fur, .35f), 0, .3f, .2f);
    }

    private static void PaintGoggles(Brush brush)
    {
        Shape strap = "M-74 -44 Q0 -74 74 -44";
        // The same curve twice, 17 and then 11 wide, leaves a dark border of 3 on either side. The
        // lenses then cover the strap's middle.
        brush.Line(strap, Raccoon.DarkLine, 17);
        brush.Line(strap, 0x6A5A90, 11);
        foreach (int x in (ReadOnlySpan<int>)[-27, 27])
        {
            brush.Solid(Oval(x, -64, 25, 21), 0xE09A35, 3);
            brush.Solid(Oval(x, -64, 17.5f, 14), 0x58D8E8, 2.4f, .9f, .5f);
            brush.Line($"M{x - 9} -66 q4 -8 11 -8", White, 4, .9f);
        }
    }

    private static void PaintMuzzle(Brush brush)
    {
        // Stays above the skull's lower edge, 66 against 70, so a strip of fur remains as the
        // chin.
        brush.Solid(Symmetric("M-2 4 C20 2 42 14 44 34 C44 56 22 66 -2 66Z"), Raccoon.PaleFur, 2.6f, .5f, .35f);
        brush.Solid("M-14 6 Q0 -4 14 6 Q16 16 0 22 Q-16 16 -14 6Z", 0x35244F, 2.4f, .7f);
        brush.Flat(Oval(-4, 6, 5, 2.6f), White, .8f);
        brush.Line("M-27 30 h-3 M-31 38 h-3 M27 30 h3 M31 38 h3", 0xB99AA8, 3.4f);
    }
}
