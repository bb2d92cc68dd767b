namespace BrakmorTolvin.Art;

/// <summary>The board at the bottom of the main screen, and what marks the worlds on it.</summary>
public static class DockPieces
{
    private const float Height = Theme.Page.Height - Theme.Page.DockTop;

    /// <summary>As wide as the window.</summary>
    public static Plate Board { get; } = new(
        Recipes.Picture("dock.board", new(0, -24, 8, Height), Paint), new(2, 0, 2, 0), new(0, 24, 0, 0));

    /// <summary>Around the world that the player is in.</summary>
    public static Picture WorldRing { get; } = Recipes.Picture("dock.ring", new(-26, -26, 26, 26), brush =>
        brush.Solid(Circle(0, 0, 23), Honey, 2.4f, .9f));

    /// <summary>Darkens a world that isn't reached yet.</summary>
    public static Picture WorldShade { get; } = Recipes.Picture("dock.shade", new(-18, -18, 18, 18), brush =>
        brush.Flat(Circle(0, 0, 16), 0x1A0C30, .62f));

    private static void Paint(Brush brush)
    {
        Shape board = $"M-60 0 H60 V{Height + 30} H-60Z";
        brush.Shadow(board, -5, 7, .5f);
        brush.Fade(board, 0, Height + 10, Light(Theme.Plum, .12f), Theme.Plum, Theme.DeepPlum);
        brush.Line(board, 0x180A2C, 3);
        brush.Inside(board, () => brush.At(0, 3.5f, () => brush.Line(board, 0xB79BFF, 2.6f, .6f)));
    }
}
