namespace BrakmorTolvin.Art;

/// <summary>The red button on its pedestal, under a glass cover that opens. 0, 0 is the middle of the pedestal's top.
/// From back to front lie the pedestal, the cap and the glass; Press and Open move the last two.</summary>
public static class BrakmorConsole
{
    /// <summary>Where it stands on the page, and the mascot beside it.</summary>
    public static readonly Stance Place = new(496, 560);
    public static readonly Stance MascotPlace = Stance.Sized(196, 806, 1.22f);

    /// <summary>At both sides of the pedestal, on the page.</summary>
    public static readonly Stance LeftSiren = new(314, 742);
    public static readonly Stance RightSiren = new(676, 742);

    /// <summary>For the word on the display.</summary>
    public static readonly Box Display = new(-66, 100, 66, 146);

    /// <summary>Around the button, for the tap target.</summary>
    public static readonly Box Touch = new(-110, -90, 110, 60);

    private const float ButtonSize = 1.12f;
    private const float HingeX = 132;
    private const float HingeY = 16;

    private static readonly Picture s_pedestal = Recipes.Picture("console.pedestal", new(-170, -40, 170, 250), PaintPedestal);
    private static readonly Picture s_glass = Recipes.Picture("console.glass", new(-142, -222, 142, 82), PaintGlass, 1.2f);

    /// <summary>Armed means that the next press counts.</summary>
    public static Joint Pedestal(bool armed) => Joint.Group(
        Lights.Shadow(0, 230, 190, 34, .7f),
        new Joint(s_pedestal, Stance.Origin),
        Lights.Glow(0, 123, 90, 44, armed ? 0xFF4A3Au : 0x58C8F0u, time => .5f + (armed ? Wave(time, 9, .3f) : Wave(time, 2, .1f))),
        Lights.Glow(-100, 112, 30, 0xFFC52E, armed ? 1 : .3f),
        Lights.Glow(100, 112, 30, 0x63FF63, armed ? .2f : .8f),
        new Joint(null, Stance.Sized(0, -6, ButtonSize),
            Lights.Glow(0, -20, 150, 150, 0xFF3A30, time => .5f + Wave(time, armed ? 9 : 3, .15f)),
            new Joint(RedButton.Plate, Stance.Origin)));

    public static Joint Cap() => new(RedButton.Cap, Stance.Sized(0, -6, ButtonSize));

    public static Joint Glass() => new(s_glass, Stance.Origin);

    /// <summary>The glass, some seconds after the first press: it swings to the right and bounces.</summary>
    public static Stance Open(double time)
    {
        float way = Ramp(time, 0, .45f);
        return AroundHinge(way * 66 + (time > .45 ? Wave(time - .45, 14, 5 * MathF.Exp(-5 * (float)(time - .45))) : 0));
    }

    /// <summary>The glass, some seconds after it was let go.</summary>
    public static Stance Close(double time) => AroundHinge(66 * (1 - MathF.Pow(Rush(time, 0, .35f), 2)));

    /// <summary>The cap, some seconds after a press.</summary>
    public static Stance Press(double time)
    {
        float depth = Ramp(time, 0, .07f) * (1 - Ramp(time, .3f, .6f));
        return new(0, depth * 15, 0, 1 + depth * .02f, 1 - depth * .24f);
    }

    private static Stance AroundHinge(float turn)
    {
        (float sin, float cos) = MathF.SinCos(turn * MathF.PI / 180);
        return new(HingeX - HingeX * cos + HingeY * sin, HingeY - HingeX * sin - HingeY * cos, turn);
    }

    private static void PaintPedestal(Brush brush)
    {
        brush.Solid("M-128 30 L-158 214 Q0 250 158 214 L128 30Z", 0x6A5FA0, 3.4f, .6f, .5f);
        brush.Solid("M-150 176 L-158 214 Q0 250 158 214 L150 176 Q0 210 -150 176Z", 0x4A4080, 3);
        brush.Solid(Oval(0, 24, 142, 52), 0x8A80C0, 3.4f, .8f, .3f);
        brush.Solid(Oval(0, 18, 126, 44), 0x5A5090, 3, .4f, .5f);
        brush.Solid(Block(-74, 92, 148, 62, 12), 0x2A2050, 3);
        brush.Fade(Block(-66, 100, 132, 46, 7), 100, 146, 0x6A1020, 0xA81C2A);
        brush.Solid(Circle(-100, 112, 12), 0xFFC52E, 3, .9f);
        brush.Solid(Circle(100, 112, 12), 0x63D943, 3, .9f);
    }

    private static void PaintGlass(Brush brush)
    {
        Shape glass = "M-124 14 C-132 -110 -96 -196 0 -196 C96 -196 132 -110 124 14 C100 54 -100 54 -124 14Z";
        brush.Glass(glass, 0, -60, 150, .48f);
        brush.Line(glass, White, 3.4f, .85f);
        brush.Line("M-100 -20 C-104 -96 -78 -150 -34 -168", White, 13, .72f);
        brush.Line("M-98 6 v4", White, 12, .6f);
        brush.Line("M102 -30 C102 -70 94 -104 78 -126", White, 6, .5f);
        brush.Solid("M-130 12 C-104 62 104 62 130 12 L130 24 C104 76 -104 76 -130 24Z", 0xD6DDF0, 2.8f, .9f);
        brush.Solid(Block(-17, -212, 34, 20, 9), 0xFFC52E, 2.8f, .9f);
        brush.Solid(Block(-19, 46, 38, 26, 8), 0xFFC52E, 2.8f, .9f);
        brush.Flat(Circle(0, 57, 4), 0x5A2B10);
    }
}
