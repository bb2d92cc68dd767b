/*
 * Builds a swaying flower from three pictures that are painted around their own pivots. Figure
 * places them, and its joints work out their stance from the time alone, so nothing is kept
 * between frames. All of them use the same Sway, which keeps stem, leaves and head in step.
 */
namespace BrakmorTolvin.Art;

/// <summary>The toothy flower. Its stem starts at 0, 0.</summary>
public static class Snapper
{
    private static readonly Picture s_stem = Recipes.Picture("snapper.stem", new(-20, -70, 20, 9), brush =>
        brush.Tube("M0 0 C-16 -20 14 -34 0 -60", 0x63C748, 7), 1.4f);
    private static readonly Picture s_leaf = Recipes.Picture("snapper.leaf", new(-16, -38, 16, 4), brush =>
        Furniture.PaintLeaf(brush, 0, 0, 0, 34, 0x74D24A), 1.4f);
    private static readonly Picture s_head = Recipes.Picture("snapper.head", new(-40, -40, 40, 40), PaintHead, 1.4f);

    public static Joint Figure()
    {
        // The head sits at y -60, where the stem's curve ends.
        return Joint.Group(
            new Joint(s_stem, time => new(0, 0, Sway(time) * .5f)),
            new Joint(s_leaf, time => new(-2, -4, -62 + Sway(time))),
            new Joint(s_leaf, time => new(2, -4, 64 - Sway(time))),
            new Joint(s_head, time => new(Sway(time) * .4f, -60, Sway(time), 1, 1 + Wave(time, 3, .02f))));

        static float Sway(double time) => Wave(time, 2, 4);
    }

    private static void PaintHead(Brush brush)
    {
        // Nine petals at 40 degrees each close the circle. They come first, so that the face
        // covers their inner ends.
        for (int i = 0; i < 9; i++)
        {
            uint petal = i % 2 == 0 ? 0xFF6FB5u : 0xFF9AD0u;
            brush.At(0, 0, () => brush.Solid(Oval(0, -24, 9, 12), petal), 1, i * 40 + 10);
        }
        brush.Solid(Circle(0, 0, 22), 0xB65FD8, 2.4f, .7f);
        brush.Eye(-8, -6, 6.2f);
        brush.Eye(7, -6, 6.2f);
        brush.Flat("M-13 5 Q0 9 13 4 Q9 17 -1 17 Q-10 16 -13 5Z", 0x5A1040);
        brush.Flat("M-10 6 l3 5 l3 -4 l3 5 l3 -5 l3 4 l3 -5", White);
    }
}
