/*
 * Builds one-off effects from small pictures moved by functions of time: a piece's place, scale
 * and turn are worked out afresh from the time and its index, so no state is kept between frames.
 * Explosion layers groups of clouds with chunks and glows, while Poof and Hit add glints and dots.
 * Before time 0 the pieces have scale or strength 0, so a blast can wait unseen in a scene.
 */
namespace BrakmorTolvin.Art;

/// <summary>Explosions and the like that happen once. They begin at time 0: use StartingAt for later ones.</summary>
public static class Blasts
{
    private const int PuffCount = 9;
    private const int ChunkCount = 10;

    private static readonly Picture s_cloud = Recipes.Picture("blast.cloud", new(-52, -52, 52, 52), brush =>
    {
        Shape cloud = Circle(0, 0, 30);
        for (int i = 0; i < 9; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 9);
            // Neighbouring lobes stand about 21 apart and have radii of at least 12, so they
            // overlap into one outline. The farthest edge is 31 + 17 = 48 from the centre, inside
            // the bounds of 52.
            cloud = cloud.With(Circle(cos * 31, sin * 31, Scatter.Between(i, 12, 17)));
        }
        brush.Solid(cloud, White, 3.4f, .3f, .55f, 9);
    });

    private static readonly Picture s_chunk = Recipes.Picture("blast.chunk", new(-14, -14, 14, 14), brush =>
        brush.Solid("M-10 -4 L-3 -11 L9 -7 L11 4 L2 11 L-9 7Z", White, 2.2f, .6f, .5f));

    private static readonly Picture s_star = Recipes.Picture("blast.star", new(-44, -44, 44, 44), brush =>
    {
        brush.Solid(Star(0, 0, 40, 22, 9), 0xFFD23F, 2.8f, .9f);
        brush.Flat(Star(0, 0, 25, 13, 9), White);
    }, 1.4f);

    /// <summary>A fireball that turns to smoke; about 120 wide.</summary>
    public static Joint Explosion(float x, float y, float size = 1, uint fire = 0xFF8A2E, uint smoke = 0x6A4468) =>
        new(null, Stance.Sized(x, y, size),
        Lights.Glow(0, 0, 200, 200, fire, time => Fading(time, .9f)),
        Effects.Group(PuffCount, i => Cloud(i, smoke, 1.7f, 1)),
        Effects.Group(PuffCount, i => Cloud(i + 20, fire, .9f, .82f)),
        Effects.Group(4, i => Cloud(i + 40, 0xFFF0A0, .5f, .6f)),
        Chunks(fire),
        Lights.Glow(0, 0, 120, 120, White, time => Fading(time, .35f)));

    /// <summary>Somebody is gone in a cloud of dust, with stars.</summary>
    public static Joint Poof(float size = 1, uint dust = 0xF4ECFF) => new(null, Stance.Sized(0, 0, size),
        Effects.Group(7, i => Cloud(i, dust, .7f, .42f)),
        Effects.Group(6, i => Lights.Glint(0xFFE14D, time =>
        {
            float flight = Rush(time, 0, .7f);
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 6 + .4f);
            // At flight 0 the formula gives the full scale of 1.3, so times before 0 need their
            // own case.
            return Stance.Sized(cos * (20 + flight * 56), sin * (16 + flight * 44) - 8, time < 0 ? 0 : 1.3f * (1 - flight), flight * 120);
        })));

    /// <summary>The mark of a tap that hurt; .45 seconds long.</summary>
    public static Joint Hit(float size = 1) => new(null, Stance.Sized(0, 0, size),
        new Joint(s_star, time =>
            Stance.Sized(0, 0, time < 0 ? 0 : .5f + Ramp(time, 0, .12f) * .6f, (float)time * 60, 1 - Rush(time, .2f, .45f))),
        Effects.Group(7, i => Lights.Dot(0xFFF0A0, time =>
        {
            float flight = Rush(time, 0, .45f);
            (float sin, float cos) = MathF.SinCos(i * .9f);
            return Stance.Sized(cos * (24 + flight * 44), sin * (24 + flight * 44), time < 0 ? 0 : 5 * (1 - flight));
        })));

    /// <summary>Pieces that fly up and fall.</summary>
    public static Joint Chunks(uint colour, int count = ChunkCount, float reach = 150) => Effects.Group(count, i =>
    {
        float across = Scatter.Between(i * 3 + 1, -1, 1) * reach;
        // Different multiples of i keep the height of a chunk from following its sideways reach.
        float up = Scatter.Between(i * 5 + 2, .7f, 1.5f) * reach;
        return new Joint(s_chunk, time =>
        {
            float flight = MathF.Max(0, (float)time) / 1.1f;
            float size = time is < 0 or > 1.5 ? 0 : Scatter.Between(i, .5f, 1.1f);
            // The height is a parabola, and negative y is up: it is 0 at flight 0, -.6 * up at
            // flight .5, and 0 again at flight 1, after 1.1 seconds. Then the chunk drops below
            // its start until 1.5 seconds. Odd and even chunks turn opposite ways.
            return Stance.Sized(across * flight, flight * (flight * 2 - 2) * up * 1.2f, size, flight * 400 * (i % 2 * 2 - 1));
        })
        { Tint = Mix(colour, 0x8A6A7A, .5f) };
    });

    /// <summary>
    /// Explosion shifts i by 20 and 40 so that its layers scatter differently. The pale core lasts
    /// .5 seconds, the fire .9 and the smoke 1.7, which turns the fireball to smoke.
    /// </summary>
    private static Joint Cloud(int i, uint colour, float seconds, float reach)
    {
        (float sin, float cos) = MathF.SinCos(i * 2.4f);
        float distance = Scatter.Between(i, .3f, 1) * 70 * reach;
        return new(s_cloud, time =>
        {
            float age = Rush(time, 0, seconds);
            // Fast at first, then slowing: at age .5 the cloud has already covered .75 of its
            // distance.
            float spread = 1 - (1 - age) * (1 - age);
            // Without the case for age 0, a waiting cloud would show at .35 of its reach.
            // Shrinking sets in once (1 - age) * 2.4 falls below 1, at an age of about .58.
            float size = age is 0 or 1 ? 0 : (.35f + spread * .8f) * reach * MathF.Min(1, (1 - age) * 2.4f);
            return Stance.Sized(cos * distance * spread, sin * distance * spread * .8f - age * 46 * reach, size, i * 40 + age * 50);
        })
        { Tint = colour };
    }

    /// <summary>
    /// The case before 0 keeps a glow dark until its blast, since the fade itself begins at full
    /// strength.
    /// </summary>
    private static float Fading(double time, float seconds) => time < 0 ? 0 : 1 - Rush(time, 0, seconds);
}
