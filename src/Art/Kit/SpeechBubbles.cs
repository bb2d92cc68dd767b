namespace BrakmorTolvin.Art;

/// <summary>What somebody says: a white bubble, and a tail to put on its edge.</summary>
public static class SpeechBubbles
{
    private const float Line = 3;

    public static Plate Bubble { get; } = Plate.Of("speechbubble", 30, new(14, 8, 14, 20), (brush, width, height) =>
    {
        Shape body = Block(0, 0, width, height, 26);
        brush.Shadow(body, 6, 5, .4f);
        brush.Flat(body, White);
        brush.Line(body, Theme.Ink, Line);
    });

    /// <summary>
    /// Starts at 0, 0 on the bubble's lower edge and points down to the left. Turn or mirror it for other edges and speakers.
    /// </summary>
    public static Picture Tail { get; } = Recipes.Picture("bubbletail", new(-34, -5, 22, 40), brush =>
    {
        brush.Flat("M-17 -4 L-17 0 L-27 32 L17 0 L17 -4Z", White);
        brush.Line("M-17 0 L-27 32 L17 0", Theme.Ink, Line);
    });
}
