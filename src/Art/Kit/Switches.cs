namespace BrakmorTolvin.Art;

/// <summary>An on-off switch, 78 x 40: a knob that slides in a coloured well.</summary>
public static class Switches
{
    public const float Width = 78;
    public const float Height = 40;

    /// <summary>How far the knob's middle stays away from the well's ends.</summary>
    public const float KnobInset = 21;

    public static Plate On { get; } = Panels.Well(Theme.Green, Height / 2);
    public static Plate Off { get; } = Panels.Well(Theme.SwitchedOff, Height / 2);

    public static Picture Knob { get; } = Recipes.Picture("switchknob", new(-22, -22, 22, 26), brush =>
    {
        brush.Shadow(Circle(0, 0, 18), 3, 2, .4f);
        brush.Solid(Circle(0, 0, 18), White, 2.4f, .4f, .35f);
    });
}
