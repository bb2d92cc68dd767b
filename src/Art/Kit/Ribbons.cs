namespace BrakmorTolvin.Art;

/// <summary>Festive pieces for headlines: ribbons with folded ends, and toothed stickers.</summary>
public static class Ribbons
{
    /// <summary>The folded ends reach 50 beyond the ribbon at both sides.</summary>
    public static Plate Ribbon(uint colour, float height) =>
        Plate.Wide($"ribbon.{colour:x}.{height}", 30, height, new(54, 4, 54, 22), (brush, width, _) => brush.At(width / 2, 0, () =>
    {
        float half = width / 2;
        brush.Twice(() =>
        {
            brush.Solid($"M{half - 24} 14 H{half + 50} L{half + 30} {14 + height / 2} L{half + 50} {14 + height} H{half - 24}Z",
                Dark(colour, .2f), 2.8f);
            brush.Solid($"M{half - 24} {height} H{half} L{half - 24} {height + 14}Z", Dark(colour, .55f));
        });
        Shape front = Block(-half, 0, width, height, 8);
        brush.Shadow(front, 5, 4, .35f);
        brush.Solid(front, colour, 2.8f, .8f, .45f, 5);
    }));
}
