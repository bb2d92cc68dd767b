/*
 * Plays an ending in which a hole opens at a fixed point, draws in six people and twelve things,
 * and closes again. Behind holds the hole and the dots that spiral into it, People the crowd,
 * Front the flying things. They are tied together only by the shared time and by HoleX and HoleY,
 * at which both Pulled and Spiral aim, so a change to one start time must be checked against
 * HoleSize.
 */
namespace BrakmorTolvin.Art;

/// <summary>The laboratory has made a very small hole. It was small in the morning.</summary>
public sealed class BlackHole : Ending
{
    private const float HoleX = 372;
    private const float HoleY = 400;

    public override string Name => "hole";

    /// <summary>
    /// The hole is largest at this moment, and HoleSize counts its collapse from here.
    /// </summary>
    public override float Impact => 5;

    protected override (uint Top, uint Middle, uint Low) Sky => (0x1A1048, 0x5A2A90, 0xD86AB0);
    protected override uint Flash => 0x0C0418;
    protected override uint Scorched => 0x7A6AA8;

    protected override Joint Behind(int neighbours) => Joint.Group(
        Effects.Group(26, i => Lights.Dot(i % 2 == 0 ? 0xFFE8A0u : 0xC8A0FFu, time =>
            Spiral(time + i, Scatter.Between(i, 1.6f, 2.6f), 460, i, 7))),
        new Joint(null, time => Stance.Sized(HoleX, HoleY, HoleSize(time)),
            Lights.Glow(0, 0, 330, 0xB86AFF, .9f),
            Eye()));

    /// <summary>
    /// The six stand at x = 90 to 630, three on each side of the hole at 372, and face or lean
    /// according to their side.
    /// </summary>
    protected override Joint People() => Joint.Group(
        [.. Enumerable.Range(0, 6).Select(who => Swallowed(who, 90 + who * 108)), Extras.Waving(6, 420, this)]);

    protected override Joint Front(int neighbours) => Effects.Group(12, i =>
    {
        Icon[] things = [Icon.Coin, Icon.Shirt, Icon.Mug, Icon.Joystick, Icon.Gift, Icon.Dumbbell];
        Picture thing = Icons.Picture(things[i % things.Length], 56);
        float start = 2.2f + i * .2f;
        // The last thing starts at 4.4 seconds and is gone at 6.1, before the hole has closed at
        // 6.6.
        return new Joint(thing, time => Pulled(time, start, 40 + Scatter.Of(i * 3) * 640, 960, 1, i)).Between(start, start + 1.7f);
    });

    private Joint Swallowed(int who, float x)
    {
        // Starts fall between 2.4 and 3.3 seconds, so with a flight of 1.7 the last person is gone
        // by Impact.
        float start = 2.4f + Scatter.Of(who * 7) * .9f;
        return Joint.Group(
            Extras.Standing(who, x, x < HoleX ? 1 : -1).Between(0, Alarm),
            new Joint(null, time => time < start
                ? Stance.Sized(x + Wave(time, 30, 2), Ground + who % 3 * 13, 1.08f, (x < HoleX ? 8 : -8) * Ramp(time, Alarm, start))
                : Pulled(time, start, x, Ground, 1.08f, who),
                Extras.Actor(who, Mood.Scared, FolkGesture.Panic(who))).Between(Alarm, start + 1.7f));
    }

    /// <summary>
    /// Grows to .35, then to 1.45 at Impact, holds for .2 seconds and shrinks by the same 1.45 to
    /// nothing. The last factor must stay the sum of the first two.
    /// </summary>
    private float HoleSize(double time) =>
        Ramp(time, .3f, 1.2f) * .35f + Ramp(time, 1.5f, Impact) * 1.1f - Ramp(time, Impact + .2f, Impact + 1.6f) * 1.45f;

    /// <summary>Leaves the ground and circles into the hole.</summary>
    private static Stance Pulled(double time, float start, float x, float y, float size, int seed)
    {
        float way = Rush(time, start, start + 1.7f);
        // Squaring makes the pull gather speed: halfway through the time, only a quarter of the
        // distance is covered.
        float pull = way * way;
        (float sin, float cos) = MathF.SinCos(pull * 5 + seed % 2);
        float swing = Swell(way) * 150;
        return Stance.Sized(x + (HoleX - x) * pull + sin * swing, y + (HoleY - y) * pull + cos * swing * .5f,
            size * MathF.Min(1, way * 6) * (1 - pull * .92f), way * 560);
    }

    private static Stance Spiral(double time, float seconds, float reach, int seed, float size)
    {
        float way = Loop(time, seconds, Scatter.Of(seed * 3));
        (float sin, float cos) = MathF.SinCos(seed + way * 7);
        float distance = (1 - way) * reach;
        // Each loop jumps from the hole back to the rim, so the dot fades in over the first
        // quarter to hide the jump.
        return Stance.Sized(HoleX + cos * distance, HoleY + sin * distance * .8f, size * (1 - way * .6f), 0, MathF.Min(1, way * 4));
    }

    /// <summary>
    /// The swirls turn the same way at different speeds. The remainder is taken before the cast to
    /// float, so the angle stays exact at large times.
    /// </summary>
    internal static Joint Eye() => Joint.Group(
        new Joint(Swirl(), static time => new(0, 0, (float)(time * -90 % 360), 1, 1)),
        new Joint(Swirl(), static time => Stance.Sized(0, 0, .7f, (float)(time * -170 % 360))),
        new Joint(Hole(), Stance.Origin));

    private static Picture Hole() => Recipes.Picture("hole.eye", new(-110, -110, 110, 110), brush =>
    {
        brush.Halo(0, 0, 108, 0x12041E, 1);
        brush.Flat(Circle(0, 0, 74), 0x12041E);
        brush.Line(Circle(0, 0, 74), 0xFFB0F0, 6, .9f);
        brush.Line(Circle(0, 0, 80), 0xB86AFF, 4, .6f);
    }, 1.4f);

    private static Picture Swirl() => Recipes.Picture("hole.swirl", new(-220, -220, 220, 220), brush =>
    {
        for (int i = 0; i < 5; i++)
        {
            // Five arms, 72 degrees apart, fill the circle.
            brush.At(0, 0, () =>
            {
                brush.Soft("M60 0 C90 -90 190 -100 214 -20 C180 -70 110 -50 78 30Z", i % 2 == 0 ? 0xD86AFFu : 0xFF8AC0u, 5, .8f);
                brush.Line("M70 6 C100 -60 160 -80 200 -40", 0xFFE8FF, 4, .6f);
            }, 1, i * 72);
        }
    });
}
