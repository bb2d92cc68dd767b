/*
 * Paints the room as one still picture, with light, floor and gold clipped to its rounded block.
 */
namespace BrakmorTolvin.Art;

/// <summary>The bright room of the piggy bank, 620 x 446 from 0, 0.</summary>
public static class PiggybankStage
{
    public const float Width = 620;
    public const float Height = 446;

    public static Picture Room { get; } = Recipes.Picture("piggy.stage", new(-2, -2, Width + 2, Height + 2), static brush =>
    {
        Shape room = Block(0, 0, Width, Height, 26);
        brush.Fade(room, 0, Height, 0x2F6FC0, 0x58B8E8, 0xA8E8E0);
        brush.Inside(room, () =>
        {
            brush.Halo(320, 230, 300, 0xFFF4D0, .65f);
            brush.Solid("M-20 372 Q310 336 640 372 V460 H-20Z", 0x8A6FD8, 3, .7f, .3f, 6);
            // A height of 34 at this scale gives three rows of bars, the 24 on the right two.
            Ingots.PaintHeap(brush, 72, 436, 56, 34, .8f);
            Ingots.PaintHeap(brush, 562, 440, 52, 24, .8f);
        });
        // Drawn outside the clip, so the frame keeps its full width.
        brush.Line(room, 0x2A1648, 3);
    });
}
