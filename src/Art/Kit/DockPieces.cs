namespace BrakmorTolvin.Art;

/// <summary>The board at the bottom of the main screen. It has a hill for the red button in its middle and continues to both sides at any width.</summary>
public static class DockPieces
{
    private const float Height = Theme.Page.Height - Theme.Page.DockTop;
    private const float HillHeight = 26;

    /// <summary>The hill reaches this far from the middle; a side begins there.</summary>
    public const float HillReach = 90;

    /// <summary>From the hill to the window's edge.</summary>
    public static Plate Side { get; } = new(
        Recipes.Picture("dock.side", new(0, -24, 8, Height), brush => Paint(brush, $"M-60 0 H60 V{Height + 30} H-60Z")),
        new(2, 0, 2, 0), new(0, 24, 0, 0));

    /// <summary>0, 0 is the middle of the dock's top edge.</summary>
    public static Picture Hill { get; } = Recipes.Picture("dock.hill", new(-HillReach, -HillHeight - 24, HillReach, Height), brush =>
        Paint(brush, $"M-160 0 H-84 C-64 0 -60 {-HillHeight} 0 {-HillHeight} C60 {-HillHeight} 64 0 84 0 H160 V{Height + 30} H-160Z"));

    /// <summary>Around the world that the player is in.</summary>
    public static Picture WorldRing { get; } = Recipes.Picture("dock.ring", new(-26, -26, 26, 26), brush => brush.Solid(Circle(0, 0, 23), Honey, 2.4f, .9f));

    /// <summary>Darkens a world that isn't reached yet.</summary>
    public static Picture WorldShade { get; } = Recipes.Picture("dock.shade", new(-18, -18, 18, 18), brush => brush.Flat(Circle(0, 0, 16), 0x1A0C30, .62f));

    private static void Paint(Brush brush, Shape board)
    {
        brush.Shadow(board, -5, 7, .5f);
        brush.Fade(board, -HillHeight, Height + 10, Light(Theme.Plum, .12f), Theme.Plum, Theme.DeepPlum);
        brush.Line(board, 0x180A2C, 3);
        brush.Inside(board, () => brush.At(0, 3.5f, () => brush.Line(board, 0xB79BFF, 2.6f, .6f)));
    }
}
