namespace BrakmorTolvin.Art;

/// <summary>Effects that take the whole window: a veil of one colour, and the shaking of the ground.</summary>
public static class Screens
{
    private const float Spare = 100;

    private static readonly Picture s_white = Recipes.Picture("white", new(0, 0, 8, 8), brush =>
        brush.Flat(Block(-2, -2, 12, 12, 0), White));

    /// <summary>Covers everything as strongly as the moment says.</summary>
    public static Joint Veil(uint colour, Func<double, float> strength, int neighbours = 0)
    {
        float width = Theme.Page.Width * (neighbours * 2 + 1) + Spare * 2;
        float height = Theme.Page.Height + Spare * 2;

        // Only the middle third is seen: the outermost pixels of a picture fade, and here each is as wide as a room.
        return new(s_white, time =>
            new(-Spare - neighbours * Theme.Page.Width - width, -Spare - height, 0, width * 3 / 8, height * 3 / 8, strength(time)))
        {
            Tint = colour,
        };
    }

    /// <summary>Ash or dust that sinks through the whole window.</summary>
    public static Joint Dust(uint colour, int neighbours = 0, int countPerPage = 26) =>
        Drift(neighbours, countPerPage, (i, x) => Lights.Dot(colour, time =>
    {
        float fall = Loop(time, Scatter.Between(i, 3, 6), Scatter.Of(i * 7));
        return Stance.Sized(x + Wave(time, 1.3f, 24, i), fall * Theme.Page.Height, Scatter.Between(i + 5, 2, 5), 0, .8f * Swell(fall));
    }));

    /// <summary>Sparks that rise from everywhere.</summary>
    public static Joint Embers(int neighbours = 0, int countPerPage = 22) =>
        Drift(neighbours, countPerPage, (i, x) => Lights.Glow(Scatter.Between(i, 6, 13), 0xFFB04A, time =>
    {
        float rise = Loop(time, Scatter.Between(i + 3, 2, 4), Scatter.Of(i * 5));
        return (x + Wave(time, 2, 16, i), 1000 - rise * 900, Swell(rise));
    }));

    private static Joint Drift(int neighbours, int countPerPage, Func<int, float, Joint> piece)
    {
        float width = Theme.Page.Width * (neighbours * 2 + 1);
        return Effects.Group(countPerPage * (neighbours * 2 + 1), i =>
            piece(i, Scatter.Of(i * 3 + 1) * width - neighbours * Theme.Page.Width));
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
