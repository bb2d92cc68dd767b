namespace BrakmorTolvin.Art;

/// <summary>Green hills over deep earth, as seen from the side; y = 0 lies a little above the hills.</summary>
internal static class Hillside
{
    private const float PageWidth = Theme.Page.Width;

    public static Joint Soil(string page, int neighbours) =>
        Panorama.Repeated(Recipes.Picture($"{page}.soil", new(-1, 100, PageWidth + 1, 560), PaintSoil, 1, page), 0, neighbours);

    public static Joint Hills(string page, int neighbours, uint far = 0xD8805A, uint near = 0x8CC93F) =>
        Panorama.Repeated(Recipes.Picture($"{page}.hills.{near:x}", new(-1, 0, PageWidth + 1, 210), brush => PaintHills(brush, far, near), 1, page), 0, neighbours);

    private static void PaintSoil(Brush brush)
    {
        brush.Fade(Block(-20, 90, 760, 490, 0), 60, 560, 0xC06A32, 0x8A4436, 0x4A2048);
        for (int i = 0; i < 70; i++)
        {
            float size = Scatter.Between(i + 30, 5, 17);
            uint colour = Mix(0xB98A68, 0x6A2F3C, Scatter.Between(i, .3f, .8f));
            brush.Solid(Oval(Scatter.Of(i * 3) * 720, Scatter.Between(i * 5 + 2, 140, 560), size, size * .75f), colour, 1.6f);
        }
    }

    private static void PaintHills(Brush brush, uint far, uint near)
    {
        brush.Solid("M-20 90 Q150 0 340 50 T740 30 V150 H-20Z", far, 3, .4f, .3f, 6);
        brush.Solid("M-20 116 Q180 58 360 62 T740 116 V176 Q690 200 650 184 T560 184 T450 182 T340 184 T230 182 T120 188 T-20 184Z", near, 3, .9f, .3f, 7);
    }
}
