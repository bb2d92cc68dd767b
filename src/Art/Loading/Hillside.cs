/*
 * Paints soil and hills as two separate layers, each cut into page-wide halves that Panorama lines
 * up. Every half runs the same painter over the whole landscape, and only its bounds choose what
 * is kept. Soil belongs below Hills in the drawing order, since the hills hide its straight upper
 * edge at 100.
 */
namespace BrakmorTolvin.Art;

/// <summary>Green hills over deep earth, as seen from the side; y = 0 lies a little above the hills.</summary>
internal static class Hillside
{
    public static Joint Soil(string page, int neighbours) => Halves(page, "soil", 100, 560, PaintSoil, neighbours);

    public static Joint Hills(string page, int neighbours, uint far = 0xD8805A, uint near = 0x8CC93F) =>
        Halves(page, $"hills.{near:x}.", 0, 210, brush => PaintHills(brush, far, near), neighbours);

    private static Joint Halves(string page, string name, float top, float bottom, Action<Brush> paint, int neighbours) =>
        Panorama.Alternating(half =>
    {
        float left = half * Theme.Page.Width;
        // One unit more on both sides lets adjoining halves overlap, so no gap shows at the seam.
        return Recipes.Picture($"{page}.{name}{half}", new(left - 1, top, left + Theme.Page.Width + 1, bottom), paint, 1, page);
    }, neighbours);

    private static void PaintSoil(Brush brush)
    {
        // Reaches past the picture's bounds on all sides, which keeps the block's own edges out of
        // sight.
        brush.Fade(Block(-20, 90, Landscape.Width + 40, 490, 0), 60, 560, 0xC06A32, 0x8A4436, 0x4A2048);
        Landscape.Row(140, (i, x) =>
        {
            float size = Scatter.Between(i + 30, 5, 17);
            uint colour = Mix(0xB98A68, 0x6A2F3C, Scatter.Between(i, .3f, .8f));
            brush.Solid(Oval(x + Scatter.Of(i * 3) * 10, Scatter.Between(i * 5 + 2, 140, 560), size, size * .75f), colour, 1.6f);
        });
    }

    private static void PaintHills(Brush brush, uint far, uint near)
    {
        brush.Solid(Landscape.Band(x => 42 + Landscape.Roll(x, 3, 22, 1) + Landscape.Roll(x, 5, 8), _ => 150), far, 3, .4f, .3f, 6);
        // Painted second, as the near hills must cover the far band's flat bottom at 150; their
        // own lies around 182.
        brush.Solid(Landscape.Band(x => 84 + Landscape.Roll(x, 2, 24, MathF.PI / 2), x =>
            182 + Landscape.Roll(x, 12, 4) + Landscape.Roll(x, 5, 3)), near, 3, .9f, .3f, 7);
    }
}
