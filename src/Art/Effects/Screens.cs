namespace BrakmorTolvin.Art;

/// <summary>Effects that take the whole window: a veil of one colour, and the shaking of the ground.</summary>
public static class Screens
{
    private const float Spare = 100;

    private static readonly Picture s_white = Recipes.Picture("white", new(0, 0, 8, 8), brush => brush.Flat(Block(-2, -2, 12, 12, 0), White));

    /// <summary>Covers everything as strongly as the moment says.</summary>
    public static Joint Veil(uint colour, Func<double, float> strength, int neighbours = 0)
    {
        float width = Theme.Page.Width * (neighbours * 2 + 1) + Spare * 2;
        float height = Theme.Page.Height + Spare * 2;
        return new(s_white, time => new(-Spare - neighbours * Theme.Page.Width, -Spare, 0, width / 8, height / 8, strength(time))) { Tint = colour };
    }

    /// <summary>Where a shaken picture is, some seconds after the blow; strength is in units.</summary>
    public static Stance Shake(double sinceBlow, float strength)
    {
        if (sinceBlow is < 0 or > 3)
        {
            return Stance.Origin;
        }
        float rest = strength * MathF.Exp((float)sinceBlow * -2.6f);
        return new(Wave(sinceBlow, 47, rest), Wave(sinceBlow, 61, rest * .8f, 1), Wave(sinceBlow, 37, rest * .03f));
    }
}
