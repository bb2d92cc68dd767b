/*
 * Pairs a sunk trough with a purple handle, both made with corners of 7.
 */
namespace BrakmorTolvin.Art;

/// <summary>A narrow bar beside a list, 14 wide.</summary>
public static class ScrollBars
{
    public const float Width = 14;

    public static Plate Track { get; } = Bars.Trough(Width, Theme.DarkSand);

    public static Plate Handle { get; } = Plate.Of("scrollhandle", Width / 2, new(2, 2, 2, 2), (brush, width, height) =>
    {
        Shape body = Block(0, 0, width, height, width / 2);
        brush.Across(body, 0, width, Light(Theme.Purple, .3f), Theme.Purple);
        // Runs from 7 to 11 in the smallest plate, 18 high: just the middle between the corners,
        // so it lengthens with the handle.
        brush.Line($"M{width * .36f} 7 V{height - 7}", White, 2.2f, .5f);
        brush.Line(body, 0x2A1648, 2.4f);
    });
}
