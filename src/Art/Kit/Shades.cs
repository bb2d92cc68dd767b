namespace BrakmorTolvin.Art;

/// <summary>White pictures to tint and stretch: over the game while something lies on top of it, and where a list ends.</summary>
public static class Shades
{
    /// <summary>Even all over.</summary>
    public static Plate Even { get; } = Plate.Of("shade.even", 2, Plate.None, (brush, width, height) =>
        brush.Flat(Block(-2, -2, width + 4, height + 4, 0), White));

    /// <summary>Clear at its top and full at its bottom; 32 high.</summary>
    public static Plate Rising { get; } = new(
        Recipes.Picture("shade.rising", new(0, 0, 8, 32), brush =>
            brush.Veil(Block(-2, -2, 12, 36, 0), new(0, 0), new(0, 32), White, 0, 1)), new(2, 0, 2, 0), Plate.None);
}
