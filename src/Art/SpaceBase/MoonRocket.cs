/*
 * Supplies the rocket as layers that a scene stacks and places for itself: still pictures for its
 * solid pieces, and joints for fire, waiting steam and the cloud of a start. The joints take
 * place, size and strength from the time alone, so nothing is remembered between frames. Pane is
 * centred on its own 0, 0 and belongs at Window, over the round window that PaintHull draws there.
 * Window has to stay declared above Hull, because static initialisers run in that order and
 * PaintHull reads it.
 */
namespace BrakmorTolvin.Art;

/// <summary>The rocket that takes new oddballs down to their rooms, 430 tall, with its foot on 0, 0.</summary>
public static class MoonRocket
{
    /// <summary>Where it stands on the page.</summary>
    public const float X = 556;

    /// <summary>The middle of its window, and the size of an oddball in it.</summary>
    public static readonly Stance Window = Stance.Sized(0, -256, .52f);

    public static Picture Gantry { get; } = Recipes.Picture("rocket.gantry", new(-34, -410, 34, 10), static brush =>
    {
        Shape lattice = "M-24 0 V-400 M24 0 V-400 M-24 0 L24 -66 L-24 -133 L24 -200 L-24 -266 L24 -333 L-24 -400 H24";
        // The same path is stroked twice, 13 wide in the dark colour and then 7 wide in orange,
        // which leaves a dark rim of 3 on each side.
        brush.Line(lattice, 0x2A1648, 13);
        brush.Line(lattice, 0xFF9A4A, 7);
    });

    public static Picture Hull { get; } = Recipes.Picture("rocket.hull", new(-114, -434, 114, 4), PaintHull, 1.15f);

    /// <summary>Over whoever looks out.</summary>
    public static Picture Pane { get; } = Recipes.Picture("rocket.pane", new(-50, -50, 50, 50), static brush =>
    {
        Shape ring = Circle(0, 0, 43);
        brush.Glass(Circle(0, 0, 31), 0, 0, 31, .7f);
        brush.Line("M-20 -6 Q-18 -18 -6 -22", White, 5, .8f);
        brush.Solid(ring.Without(Circle(0, 0, 31)), Honey, 3.2f, .9f);
    }, 1.2f);

    /// <summary>Fire under the rocket; it points down from 0, 0.</summary>
    public static Joint Flame { get; } = Joint.Group(
        Lights.Glow(0, 40, 130, 150, 0xFFA040, static time => .8f + Wave(time, 37, .15f)),
        new Joint(
            Recipes.Picture("rocket.flame", new(-44, -6, 44, 170), static brush =>
            {
                brush.Fade("M-36 0 Q-46 70 0 164 Q46 70 36 0Z", 0, 164, 0xFFC52E, 0xFF7A2E, 0xF0506A);
                brush.Fade("M-20 0 Q-24 46 0 104 Q24 46 20 0Z", 0, 104, White, 0xFFE784);
            }),
            static time => new(0, 0, 0, 1 + Wave(time, 31, .08f), 1 + Wave(time, 43, .16f))));

    /// <summary>Little steam while it waits.</summary>
    public static Joint Steam { get; } = Effects.Group(10, static i => Lights.Puff(White, time =>
    {
        float life = Loop(time, 2.4f, i / 10f);
        float side = i % 2 * 2 - 1;
        // With life at .5 a puff is 70 out and 17 up, 2.2 in size and at strength .3; at 1 the
        // strength reaches 0.
        return Stance.Sized(side * (20 + life * 100), -6 - life * 22, 1.1f + life * 2.2f, 0, .6f * (1 - life));
    }));

    /// <summary>The cloud of a start, from time 0 on.</summary>
    public static Joint Cloud { get; } = Effects.Group(22, static i => Lights.Puff(White, time =>
    {
        // Puffs start .045 apart, so the last of the 22 starts at .945 and is done at 2.245.
        float start = i * .045f;
        float life = Rush(time, start, start + 1.3f);
        float side = i % 2 * 2 - 1;
        // Strength is 0 until the puff's own start; otherwise those still waiting would already
        // show at the foot.
        return Stance.Sized(side * (10 + life * Scatter.Between(i, 90, 230)), 4 - life * Scatter.Between(i + 3, 10, 60),
            2 + life * 4.5f, 0, time > start ? .85f * (1 - life) : 0);
    }));

    private static void PaintHull(Brush brush)
    {
        brush.Twice(() => brush.Solid("M50 -150 Q108 -112 104 -12 Q102 0 92 -8 L48 -54Z", 0xF0506A, 3.2f, .8f));
        brush.Solid("M-34 -50 H34 L44 -14 H-44Z", 0x6A5FA0, 3.2f);
        Shape hull = Symmetric("M-2 -428 C56 -368 84 -270 70 -140 Q66 -80 48 -44 H-2Z");
        brush.Solid(hull, 0xF4F4FF, 0, .6f, .5f, 12);
        brush.Inside(hull, () =>
        {
            brush.Flat("M-100 -440 H100 V-338 Q0 -312 -100 -338Z", 0xF0506A);
            brush.Flat("M-100 -106 Q0 -82 100 -106 V-84 Q0 -60 -100 -84Z", Honey);
        });
        // The bands above are flat colour laid over the shaded hull, so the shading is repeated
        // here. The outline comes after both, as the first Solid drew the hull with an outline of
        // 0.
        brush.Reshade(hull, 12);
        brush.Line(hull, Theme.Ink, 3.4f);
        brush.Solid(Circle(0, Window.Y, 40), 0x3A6AC8, 2.6f, .3f);
        brush.Line("M-26 -186 H26 M-26 -160 H26", 0xB9B4D8, 4);
        brush.Solid("M-9 -128 Q0 -138 9 -128 V-28 Q0 -14 -9 -28Z", 0xF0506A, 3);
    }
}
