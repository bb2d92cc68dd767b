namespace BrakmorTolvin.Art;

/// <summary>Popup windows: a cream body, and a title bar with a pattern of stars on top of it.</summary>
public static class Windows
{
    private const float StarPitch = 44;
    private const int StarCount = 16;

    public static Plate Body { get; } = Panels.Card(Theme.Cream, Theme.Radius.Popup, 8, throwsShadow: true);

    public static Plate TitleBar(uint colour = Theme.TitleBar) =>
        Plate.Wide($"titlebar.{colour:x}", Theme.Radius.Popup + 4, Theme.Window.TitleHeight, new(2, 2, 2, 10), (brush, width, height) =>
        {
            const float radius = Theme.Radius.Popup;
            Shape bar = $"M0 {radius} Q0 0 {radius} 0 H{width - radius} Q{width} 0 {width} {radius} V{height} H0Z";
            brush.Veil(Block(0, height, width, 9, 0), new(0, height), new(0, height + 9), Theme.Ink, .35f, 0);
            brush.Fade(bar, 0, height, Light(colour, .2f), Dark(colour, .1f));
            brush.Inside(bar, () => brush.At(0, 2.5f, () => brush.Line(bar, White, 3.4f, .5f)));
            brush.Line(bar, 0x2A1648, 2.6f);
        });

    /// <summary>Lies on the title bar; a CroppedSprite shows StarsFor the bar's width.</summary>
    public static Picture TitleStars { get; } = Recipes.Picture("titlestars", new(0, 0, StarPitch * StarCount, Theme.Window.TitleHeight),
        brush =>
    {
        for (int i = 0; i < StarCount; i++)
        {
            brush.Flat(Star(StarPitch * (i + .5f), i % 2 * 40 + 20, 13, 6), White, .09f);
        }
    });

    /// <summary>The share of the stars that fit, none of them cut.</summary>
    public static float StarsFor(float width) => MathF.Min(1, MathF.Floor(width / StarPitch) / StarCount);
}
