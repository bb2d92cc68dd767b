namespace BrakmorTolvin.Art;

/// <summary>A glass tank that a friend fills with gold, 70 wide and 110 tall, with its foot on 0, 0.</summary>
public static class FriendTank
{
    public const float GoopHeight = 72;

    public static Picture Glass { get; } = Recipes.Picture("friendtank.glass", new(-40, -116, 40, 8), static brush =>
    {
        Shape glass = Block(-28, -98, 56, 88, 22);
        brush.Glass(glass, 0, -54, 52, .6f);
        brush.Line(glass, 0x2A3A8A, 3);
        brush.Line("M-17 -78 V-44", White, 6, .75f);
        brush.Solid(Block(-32, -108, 64, 18, 8), Honey, 2.8f, .9f);
        brush.Solid(Block(-34, -16, 68, 20, 7), 0x6A3F9A, 2.8f);
    }, 1.2f);

    /// <summary>Grows upward from 0, 0.</summary>
    public static Picture Goop { get; } = Recipes.Picture("friendtank.goop", new(-26, -GoopHeight - 2, 26, 2), static brush =>
    {
        Shape goop = Block(-24, -GoopHeight, 48, GoopHeight, 10);
        brush.Fade(goop, -GoopHeight, 0, 0xFFE784, 0xFFB52E, 0xE08A1E);
        brush.Line($"M-18 {3 - GoopHeight} H18", White, 4, .7f);
    });
}
