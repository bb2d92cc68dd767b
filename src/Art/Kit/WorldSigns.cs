namespace BrakmorTolvin.Art;

/// <summary>The board with a world's name, 42 high. Its ribbon ends reach 40 beyond it and hold the arrows to the neighbours.</summary>
public static class WorldSigns
{
    /// <summary>From the board's end to the middle of its arrow.</summary>
    public const float ArrowDistance = 17;

    public static Plate Sign(uint colour) =>
        Plate.Wide($"worldsign.{colour:x}", 24, 42, new(46, 4, 46, 14), (brush, width, height) => brush.At(width / 2, 0, () =>
    {
        float half = width / 2;
        brush.Twice(() => brush.Solid($"M{half + 40} 10 H{half - 10} V46 H{half + 40} L{half + 27} 28Z", Dark(colour, .2f), 2.4f));
        Shape board = Block(-half, 0, width, height, 14);
        brush.Shadow(board, 5, 5, .45f);
        brush.Solid(board, Light(colour, .12f), 2.8f, .8f, .45f, 4);
        brush.Solid(Circle(12 - half, 21, 4), 0xFFE0A0, 1.4f);
        brush.Solid(Circle(half - 12, 21, 4), 0xFFE0A0, 1.4f);
    }));
}
