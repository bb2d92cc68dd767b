/*
 * Supplies the machine in layers between which the capsules are drawn: Back, then the capsules at
 * the stances from Rest or Whirl, then Front with its glass. Handle is a picture of its own, so
 * that it can turn around Crank. The stances are worked out from ball number and time alone, so no
 * capsule has a state that must be carried from frame to frame. Whirl starts from Rest and returns
 * to it, which lets a caller switch between the two without a jump.
 */
namespace BrakmorTolvin.Art;

/// <summary>
/// The machine with the oddballs' capsules, 240 wide and 440 tall, in the parts that move by themselves. All are measured from the
/// middle of its foot.
/// </summary>
public static class CapsuleMachine
{
    /// <summary>
    /// Must match the rows in Rest: 4 + 5 + 5 + 6 + 6 = 26.
    /// </summary>
    public const int BallCount = 26;

    public static readonly SKPoint Crank = new(52, -146);

    /// <summary>Where a capsule comes out.</summary>
    public static readonly SKPoint Chute = new(0, -50);

    /// <summary>
    /// With the radius of 116 the globe spans y -418 to -186, so its foot dips behind the band that
    /// starts at -202.
    /// </summary>
    private const float GlobeY = -302;
    private const float GlobeRadius = 116;
    private const int Bulbs = 7;

    /// <summary>Behind the capsules.</summary>
    public static Joint Back { get; } = Joint.Group(
        Lights.Shadow(0, 2, 140, 20, .6f),
        Lights.Glow(0, GlobeY, 190, 190, 0xFF9AE0, static time => .3f + Wave(time, 2, .08f)),
        new Joint(Recipes.Picture("machine.back", new(-122, -424, 122, -180), static brush =>
            brush.Fade(Circle(0, GlobeY, GlobeRadius), -418, -190, 0x5A7AE0, 0x9AD8F8)), Stance.Origin));

    /// <summary>In front of them.</summary>
    public static Joint Front { get; } = Joint.Group(
        new Joint(Recipes.Picture("machine.front", new(-126, -470, 126, 10), PaintFront, 1.15f), Stance.Origin),
        Effects.Group(Bulbs, static i => Bulb(i)),
        Effects.Sparkles(new(-86, -400, 94, -220), 7));

    public static Picture Handle { get; } = Recipes.Picture("machine.crank", new(-30, -30, 30, 30), static brush =>
    {
        brush.Solid(Circle(0, 0, 27), 0xE8ECFA, 3, .8f);
        brush.Solid(Block(-25, -8, 50, 16, 8), Honey, 2.8f, .9f);
    }, 1.4f);

    /// <summary>How the n-th capsule lies in the heap.</summary>
    public static Stance Rest(int ball)
    {
        // Rows from the bottom of the globe up, each as wide as the glass there.
        (int row, int place, int count) = ball switch
        {
            < 4 => (0, ball, 4),
            < 9 => (1, ball - 4, 5),
            < 14 => (2, ball - 9, 5),
            < 20 => (3, ball - 14, 6),
            _ => (4, ball - 20, 6),
        };
        // Centres the row on 0: ball 0 is the first of four and gets (0 - 1.5) * 37 = -55.5, give
        // or take 3. The steps are smaller than a capsule's 48 across, so the heap looks dense.
        float x = (place - (count - 1) / 2f) * (count == 6 ? 34 : 37) + Scatter.Between(ball, -3, 3);
        // Balls further out lie higher, as the glass curves up there. In the lowest row 55.5 aside
        // lifts by about 12, in the others the effect is slight.
        float y = GlobeY + 88 - row * 31 - MathF.Abs(x) * (row == 0 ? .22f : .04f) + Scatter.Between(ball + 40, -3, 3);
        return new(x, y, Scatter.Between(ball + 9, -70, 70));
    }

    /// <summary>The same capsule some seconds after the handle was turned: it whirls about and settles again.</summary>
    public static Stance Whirl(int ball, double time, float seconds)
    {
        Stance rest = Rest(ball);
        // Rises in the first .25 seconds and falls in the last .45, so seconds should be at least
        // .7 for the whirl to reach full strength.
        float strength = Ramp(time, 0, .25f) * (1 - Ramp(time, seconds - .45f, seconds));
        // In radians. Even balls go round one way, odd ones the other, each with its own speed and
        // starting point.
        float angle = (float)time * Scatter.Between(ball, 5, 9) * (ball % 2 * 2 - 1) + Scatter.Of(ball) * MathF.Tau;
        // At most 88, and with the capsule's own 24 that makes 112, within the glass of 116.
        float radius = Scatter.Between(ball + 5, 20, 88);
        (float sin, float cos) = MathF.SinCos(angle);
        // At strength 0 all three values are those of Rest. The turn is scaled too, so it unwinds
        // while the capsule settles.
        return new(
            float.Lerp(rest.X, cos * radius, strength),
            float.Lerp(rest.Y, GlobeY + sin * radius, strength),
            rest.Turn + strength * angle * 90);
    }

    private static Joint Bulb(int i)
    {
        // Seven bulbs, from x -87 to 87, along the middle of the band.
        float x = -87 + i * 29;
        return Joint.Group(
            Lights.Dot(0xD98A12, _ => Stance.Sized(x, -188, 6)),
            Lights.Dot(0xFFFFE8, time => Stance.Sized(x, -188, 6, 0, IsLit(time) ? 1 : 0)),
            Lights.Glow(x, -188, 18, 18, 0xFFF0A0, time => IsLit(time) ? .8f : 0));

        // Changes three times a second. At .5 seconds the step is 1, so the odd bulbs are lit and
        // their neighbours dark.
        bool IsLit(double time) => (i + (int)(time * 3)) % 2 == 0;
    }

    private static void PaintFront(Brush brush)
    {
        brush.Solid(Block(-118, -30, 236, 34, 12), 0x6A3F9A, 3.2f);
        brush.Solid("M-96 -186 H96 L110 -22 H-110Z", 0xF0506A, 3.4f, .8f, .5f, 9);
        brush.Solid(Block(-42, -98, 84, 68, 18), Honey, 3);
        brush.Solid(Block(-32, -88, 64, 56, 13), 0x3A1E5A, 2.6f, 0, .5f);
        brush.Solid(Block(-82, -168, 56, 40, 9), 0x6A3F9A, 2.6f);
        brush.Line("M-54 -158 V-138", Theme.GoldOnDark, 6);
        brush.Solid(Block(-106, -202, 212, 28, 12), Honey, 3.2f, .9f);
        // The glass goes between the band and the red cap, which covers its top.
        PaintGlass(brush);
        brush.Solid("M-56 -402 Q0 -436 56 -402 Q60 -388 44 -390 Q0 -408 -44 -390 Q-60 -388 -56 -402Z", 0xF0506A, 3.2f, .9f);
        brush.Solid(Star(0, -434, 27, 13), 0xFFE05A, 3, .9f);
    }

    private static void PaintGlass(Brush brush)
    {
        Shape globe = Circle(0, GlobeY, GlobeRadius);
        // Leaves out the band, which is already painted and would otherwise be glazed over. The
        // block repeats the band's numbers in PaintFront, so change both together.
        brush.Inside(globe.Without(Block(-106, -202, 212, 28, 12)), () =>
        {
            brush.Glass(globe, 0, GlobeY, GlobeRadius, .55f);
            brush.Line(globe, 0x2A3A8A, 7);
            brush.Line(Circle(0, GlobeY, 111), White, 3, .7f);
            brush.Line("M-84 -308 C-84 -352 -62 -380 -30 -392", White, 13, .75f);
            brush.Line("M88 -276 Q84 -250 68 -232", White, 7, .5f);
        });
    }
}
