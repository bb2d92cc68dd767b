/*
 * Draws a button as two pictures around a common origin, which Figure stacks: a pulsing red glow,
 * the plate, then the cap. Since the cap is a joint of its own, it can move while the plate stays.
 */
namespace BrakmorTolvin.Art;

/// <summary>
/// The big red button on its hazard plate, 184 wide; 0, 0 is the middle of the plate. The cap is apart, so that it can be pressed.
/// </summary>
public static class RedButton
{
    public static readonly Picture Plate = Recipes.Picture("redbutton.plate", new(-98, -40, 98, 66), PaintPlate);
    public static readonly Picture Cap = Recipes.Picture("redbutton.cap", new(-68, -64, 68, 28), PaintCap);

    public static Joint Figure() => Joint.Group(
        Lights.Glow(0, -20, 150, 150, 0xFF3A30, time => .575f + Wave(time, 3, .125f)),
        new Joint(Plate, Stance.Origin),
        new Joint(Cap, Stance.Origin));

    private static void PaintPlate(Brush brush)
    {
        Shape plate = Oval(0, 10, 92, 40);
        Shape stripe = Quad(-8, 60, 12, 60, 40, -40, 20, -40);
        // The same oval as the plate but 10 lower, which shows as its thick edge.
        brush.Solid(Oval(0, 20, 92, 40), 0x6A6488, 3, .5f, .5f);
        brush.Solid(plate, Honey, 2.6f, .8f, .3f);
        brush.Inside(plate, () =>
        {
            // Stripes 20 wide at steps of 40 give equal bands of ink and honey. They overshoot the
            // plate and are clipped.
            for (int i = -5; i < 6; i++)
            {
                brush.At(i * 40, 0, () => brush.Flat(stripe, Theme.Ink));
            }
        });
        // The socket covers the stripes' middle and leaves them as a ring, 18 wide at the sides.
        brush.Solid(Oval(0, 6, 74, 31), 0x5A5478, 3, .7f, .5f);
    }

    private static void PaintCap(Brush brush)
    {
        brush.Solid("M-60 2 C-62 -4 -60 -34 -50 -44 C-30 -62 30 -62 50 -44 C60 -34 62 -4 60 2 C50 28 -50 28 -60 2Z", 0xF0222E, 3, .5f, .6f,
            8);
        brush.Fade(Oval(0, -34, 48, 19), -54, -14, 0xFF8A7A, 0xFF3D40);
        brush.Soft(Oval(-12, -41, 22, 7), White, 2, .75f);
        brush.Line("M-52 -18 Q-52 0 -38 8", 0xFFB0A0, 4, .6f);
    }
}
