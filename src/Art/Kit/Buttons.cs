namespace BrakmorTolvin.Art;

/// <summary>Glossy buttons that grow in width. A grey one cannot be pressed.</summary>
public static class Buttons
{
    public static Plate Raised(uint colour, float height) => Face("raised", colour, height, 0);

    /// <summary>Pressed down; whatever is written on the button moves along by Theme.Button.Press.</summary>
    public static Plate Pressed(uint colour, float height) => Face("pressed", colour, height, Theme.Button.Press);

    /// <summary>A soft light behind the one main button of a screen, or around a card that is ready. White, to be tinted.</summary>
    public static Plate Halo { get; } = Plate.Of("halo", 30, new(44, 44, 44, 44), (brush, width, height) =>
    {
        brush.Soft(Block(-6, -6, width + 12, height + 12, 30), White, 16, .6f);
        brush.Soft(Block(-2, -2, width + 4, height + 4, 26), White, 6, .25f);
    });

    private static Plate Face(string state, uint colour, float height, float sunk)
    {
        float radius = Theme.Button.RadiusOf(height);
        return Plate.Wide($"button.{state}.{height}.{colour:x}", radius + 5, height, Plate.Shadow, (brush, width, _) =>
        {
            Shape body = Block(0, sunk, width, height - sunk, radius);
            float bottom = height - Theme.Button.Lip + sunk;
            Shape face = Block(0, sunk, width, bottom - sunk, radius);
            brush.Shadow(body, 5 - sunk / 2, 4, .4f);
            brush.Flat(body, Dark(colour, .46f));
            brush.Fade(face, sunk, bottom, Light(colour, .3f), colour, Dark(colour, .06f));
            brush.Inside(face, () =>
            {
                Shape gloss = Block(4, sunk + 3, width - 8, (bottom - sunk) * .42f, radius * .8f);
                brush.Veil(gloss, new(0, sunk + 3), new(0, sunk + height * .45f), White, .42f, .1f);
                brush.Line(face, White, 3.4f, .5f);
            });
            brush.Line(body, Dark(colour, .8f), 2.6f);
        });
    }
}
