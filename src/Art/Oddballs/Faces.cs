/*
 * Extends Brush with the face parts and footwear that the characters' Paint methods share. The eye
 * helpers take the point midway between the eyes and a gap of half their distance, so the same
 * numbers line up eyes, lids, brows and lashes. Y grows downward and the feet stand near 0. Calls
 * paint over what is already there, so lids must come after their eyes.
 */
namespace BrakmorTolvin.Art;

/// <summary>What most oddballs have in common: eyes, a mouth, red cheeks, something to stand on.</summary>
internal static class Faces
{
    /// <summary>Left and right.</summary>
    public static readonly int[] Sides = [-1, 1];

    /// <summary>
    /// Both eyes get the same look, unmirrored, so they glance in one direction.
    /// </summary>
    public static void Eyes(this Brush brush, float x, float y, float gap, float size, float look = 0)
    {
        brush.Eye(x - gap, y, size, look);
        brush.Eye(x + gap, y, size, look);
    }

    /// <summary>Upper lids that hang halfway down: tired, calm or smug.</summary>
    public static void HeavyLids(this Brush brush, float x, float y, float gap, float size, uint skin)
    {
        foreach (int side in Sides)
        {
            float middle = x + side * gap;
            // The clip ends at y, which leaves just the upper half of the oval visible as a lid.
            brush.Inside(Block(middle - size * 2, y - size * 2, size * 4, size * 2, 0), () =>
                brush.Solid(Oval(middle, y, size + .6f, size * 1.1f + .6f), skin, 1.6f, .5f, .2f));
            brush.Line($"M{middle - size - .6f} {y} H{middle + size + .6f}", Outline, 2.4f);
        }
    }

    /// <summary>Angry when the tilt is above 0, worried below it.</summary>
    public static void Brows(this Brush brush, float x, float y, float gap, float tilt, uint colour = Outline, float width = 3.4f) =>
        brush.Line($"M{x - gap - 6} {y - tilt} L{x - gap + 6} {y + tilt} M{x + gap + 6} {y - tilt} L{x + gap - 6} {y + tilt}",
            colour, width);

    /// <summary>Eyes closed with joy.</summary>
    public static void HappyEyes(this Brush brush, float x, float y, float gap, float size)
    {
        foreach (int side in Sides)
        {
            float middle = x + side * gap;
            // The curve peaks halfway between its ends and its control point: for size 10 the ends
            // lie at y + 3 and the top at y - 3.5.
            brush.Line($"M{middle - size} {y + size * .3f} Q{middle} {y - size} {middle + size} {y + size * .3f}", Outline, 3.4f);
        }
    }

    /// <summary>An open, happy mouth; y is its upper edge.</summary>
    public static void Smile(this Brush brush, float x, float y, float width)
    {
        // The width is half the mouth: 6 at y -60 spans -6 to 6 and reaches down to -60 + 6.6 =
        // -53.4.
        brush.Flat($"M{x - width} {y} Q{x} {y + width * .5f} {x + width} {y} Q{x + width * .6f} {y + width * 1.1f} {x} {y + width * 1.1f} "
            + $"Q{x - width * .6f} {y + width * 1.1f} {x - width} {y}Z", 0x6A1430);
        // The tongue ends at .85 + .2 = 1.05 widths, just inside the lower lip at 1.1.
        brush.Flat(Oval(x, y + width * .85f, width * .45f, width * .2f), 0xFF7A8A);
    }

    public static void Blush(this Brush brush, float x, float y, float gap)
    {
        brush.Flat(Oval(x - gap, y, 5, 3.2f), 0xFF5E7C, .55f);
        brush.Flat(Oval(x + gap, y, 5, 3.2f), 0xFF5E7C, .55f);
    }

    /// <summary>Three lashes at the outer corner of each eye.</summary>
    public static void Lashes(this Brush brush, float x, float y, float gap, float size)
    {
        foreach (int side in Sides)
        {
            float corner = x + side * (gap + size * .8f);
            // The relative strokes are multiplied by side, so they flare outward on both eyes.
            brush.Line($"M{corner} {y - size * .6f} l{side * 6} -3 M{corner - side * 2.5f} {y - size * .95f} l{side * 4} -6",
                Outline, 2.4f);
        }
    }

    /// <summary>
    /// Call this before painting the body, which then hides the tops of the legs.
    /// </summary>
    public static void Shoes(this Brush brush, uint colour, float gap = 12)
    {
        foreach (int side in Sides)
        {
            brush.Solid(Block(side * gap - 4, -16, 8, 13, 3), 0x5A4A78, 1.8f);
            brush.Solid(Oval(side * gap + side * 2, -3, 10, 6), colour, 2.2f);
        }
    }

    /// <summary>Rubber boots that turn outward.</summary>
    public static void Boots(this Brush brush, uint colour, float gap = 14)
    {
        foreach (int side in Sides)
        {
            float x = side * gap;
            // Every x offset carries side, so heel and toe swap places on the left boot.
            brush.Solid($"M{x - side * 8} -24 H{x + side * 7} V-8 Q{x + side * 15} -7 {x + side * 13} 2 H{x - side * 8}Z", colour, 2.4f, 1);
        }
    }
}
