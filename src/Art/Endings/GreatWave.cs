/*
 * Floods the hill in two steps. A distant sea rises in Behind until Impact, while in Front a
 * breaker crosses from right to left; at Impact the near water shoots up with duck and bubbles.
 * Breaker and flood overlap for .3 seconds, so one takes over while the other leaves. Both waters
 * come from Sea, which has its surface at y = 0 and is raised by its parent joint.
 */
namespace BrakmorTolvin.Art;

/// <summary>Somebody has pulled a plug. A wave rolls over the hill, and a rubber duck rides on it.</summary>
public sealed class GreatWave : Ending
{
    private const uint Water = 0x2AA8E0;

    public override string Name => "wave";

    protected override (uint Top, uint Middle, uint Low) Sky => (0x1A4A88, 0x3FA0C8, 0xC8F0E0);
    protected override uint Flash => 0xE8FCFF;
    protected override uint Scorched => 0x8AB0C8;
    protected override float Blow => 16;

    protected override Joint Air(int neighbours) => Joint.Group();

    protected override Joint Behind(int neighbours) => Joint.Group(
        Effects.Group(26 + neighbours * 26, i => Rain(i, neighbours)),
        new Joint(null, time => new(0, 800 - Ramp(time, .6f, Impact) * 190 + Wave(time, 2, 5)), Sea(neighbours, 0x1F7AB8)));

    protected override Joint Front(int neighbours)
    {
        // The breaker starts at 1080, where even its curl is off the page, and ends at -70. Each
        // neighbour moves the start out by 720 but leaves end and time alone, so the wave runs
        // faster. The duck is listed before Sea so that the water covers its belly.
        return Joint.Group(
            new Joint(null, time => Stance.Sized(1080 + neighbours * 720 - Rush(time, 2.4f, Impact + .3f) * (1150 + neighbours * 720),
                858 + Wave(time, 5, 6), 1.5f), Breaker(neighbours)).Between(2.4f, Impact + .3f),
            new Joint(null, time => new(0, 900 - Ramp(time, Impact, Impact + .2f) * 300 + Wave(time, 1.6f, 7)),
                new Joint(null, time => Stance.Sized(420 + Wave(time, .9f, 90), 4 + Wave(time, 2.1f, 7), 1.2f, Wave(time, 1.9f, 9)),
                    Duck()),
                Sea(neighbours, Water),
                Effects.Group(16, i => Lights.Bubble(time =>
                {
                    // Bubbles rise from 640 to 40 below the surface, and Swell fades them at both
                    // ends, so the restart is not seen.
                    float rise = Loop(time, 2.4f, Scatter.Of(i * 3));
                    return Stance.Sized(Scatter.Of(i) * 720 + Wave(time, 3, 8, i), 640 - rise * 600, Scatter.Between(i, .6f, 1.7f), 0,
                        Swell(rise));
                }))).Between(Impact, double.MaxValue));
    }

    private static Joint Rain(int i, int neighbours)
    {
        Picture drop = Recipes.Picture("wave.rain", new(-12, -40, 12, 40), brush => brush.Line("M6 -34 L-6 34", 0xE0F8FF, 3, .7f));
        float x = Scatter.Of(i * 3 + 1) * (720 * (neighbours * 2 + 1)) - neighbours * 720;
        // Both loops have the same length and phase, so a drop moves 160 left for 940 down, which
        // is about the slope of its painted streak, 12 to 68.
        return new(drop, time => new(x - Loop(time, .6f, Scatter.Of(i)) * 160, Loop(time, .6f, Scatter.Of(i)) * 940 - 60, 0, 1, 1, .6f));
    }

    /// <summary>Water down to the bottom of the window; y = 0 is its surface.</summary>
    private static Joint Sea(int neighbours, uint colour)
    {
        // A crest and a trough take 240 units, so three pairs fill a page of 720 and neighbouring
        // pages join without a step. A new curve has to keep that.
        Picture surface = Recipes.Picture($"wave.sea.{colour:x}", new(0, -24, 720, 60), brush =>
        {
            Shape line = "M-10 0 Q50 -22 110 0 T230 0 T350 0 T470 0 T590 0 T710 0 T830 0 V80 H-10Z";
            brush.Flat(line, colour, .6f);
            brush.Line("M-10 0 Q50 -22 110 0 T230 0 T350 0 T470 0 T590 0 T710 0 T830 0", White, 7, .85f);
            brush.Line("M-10 15 Q50 -7 110 15 T230 15 T350 15 T470 15 T590 15 T710 15 T830 15", Light(colour, .6f), 4, .6f);
        });
        // The depth begins at 60, where the surface picture ends, and with the same opacity of .6,
        // so the two join evenly. With the surface at 600 it reaches down to 1360, past the page's
        // 1280.
        Picture depth = Recipes.Picture($"wave.depth.{colour:x}", new(0, 0, 8, 700), brush =>
        {
            brush.Veil(Block(-2, 0, 12, 700, 0), new(0, 0), new(0, 700), colour, .6f, .6f);
            brush.Veil(Block(-2, 0, 12, 700, 0), new(0, 0), new(0, 600), 0x123A7A, 0, .8f);
        }, .5f);
        return Joint.Group(
            Panorama.Pages(neighbours, page => new(surface, new Stance(page * 720, 0))),
            Panorama.Stretched(depth, 60, neighbours));
    }

    /// <summary>The curling front of the wave, which comes from the right.</summary>
    private static Joint Breaker(int neighbours)
    {
        Picture front = Recipes.Picture("wave.breaker", new(-190, -330, 500, 68), brush =>
        {
            Shape wave = "M-60 60 C20 -20 10 -120 -60 -150 C-120 -170 -150 -130 -130 -100 C-190 -130 -180 -230 -90 -270 C20 -330 160 -280 230 -200 C330 -110 400 -128 490 -130 H560 V52 H-60Z";
            brush.Solid(wave, Water, 4, .8f, .4f, 9);
            brush.Inside(wave, () =>
            {
                brush.Line("M30 60 C80 -40 70 -150 -20 -200 M110 60 C150 -30 130 -150 50 -230 M210 60 C230 -20 220 -90 150 -190 M330 70 C330 20 320 -40 270 -110", 0x8AE0FF, 9, .75f);
                brush.Flat(Oval(160, 40, 200, 30), 0x1F7AB8, .3f);
            });
            PaintFoam(brush, -56, 15);
            foreach ((float x, float y, float size) in (ReadOnlySpan<(float, float, float)>)[(-132, -118, 26), (-156, -150, 24),
                (-160, -190, 26), (-138, -232, 28), (-96, -262, 30), (-46, -280, 27), (6, -288, 25), (60, -276, 22), (112, -258, 18)])
            {
                brush.Solid(Circle(x, y, size), 0xF4FDFF, 3, .3f, .3f);
            }
        }, 1.3f);
        // This tile repeats every 222 units, which is six foam ovals of 37, so the foam runs on
        // across the joins; six is even, so its up and down pattern fits too. The picture is 224
        // wide, which lets neighbours overlap by 2.
        Picture swell = Recipes.Picture("wave.swell", new(-1, -140, 223, 68), brush =>
        {
            Shape water = Quad(-20, -130, 240, -130, 240, 52, -20, 52);
            brush.Fade(water, -280, 52, Light(Water, .14f), Water, Dark(Water, .13f));
            brush.Line("M-20 -130 H240", Dark(Water, .62f), 4);
            PaintFoam(brush, -19, 8);
        });
        return Joint.Group(
            Effects.Group(neighbours * 5 + 1, i => new Joint(swell, new Stance(489 + i * 222, 0))),
            new Joint(front, time => new(0, 0, Wave(time, 6, .6f))),
            Effects.Group(14, i => Lights.Dot(White, time =>
            {
                // Drops fly left at an even speed while the squared term pulls them down by up to
                // 130. They shrink to nothing before the loop starts over, and the phases of i /
                // 14 keep the spray steady.
                float spray = Loop(time, .7f, i / 14f);
                return Stance.Sized(-150 + Scatter.Of(i) * 200 - spray * 90, -240 - Scatter.Of(i + 3) * 40 + spray * spray * 130,
                    9 * (1 - spray));
            })));
    }

    private static void PaintFoam(Brush brush, float left, int count)
    {
        for (int i = 0; i < count; i++)
        {
            brush.Solid(Oval(left + i * 37, 42 + i % 2 * 6, 27, 17), 0xF4FDFF, 3, .3f, .3f);
        }
    }

    /// <summary>
    /// The waterline is y = 0: the body reaches 34 below it, and the head lies wholly above.
    /// </summary>
    private static Joint Duck()
    {
        Picture duck = Recipes.Picture("wave.duck", new(-74, -104, 80, 40), brush =>
        {
            brush.Solid("M-66 -26 C-60 -10 -40 -20 -20 -26 C10 -34 52 -30 56 -4 C58 26 24 34 -8 34 C-44 34 -66 12 -66 -26Z", 0xFFD23F,
                3.4f, .9f);
            brush.Solid("M-34 -4 C-20 -18 16 -16 20 0 C14 18 -18 18 -34 -4Z", 0xFFB52E, 2.8f, .8f);
            brush.Solid(Circle(28, -58, 34), 0xFFD23F, 3.4f, .9f);
            brush.Solid("M52 -58 Q74 -66 76 -52 Q72 -40 50 -44Z", 0xFF7A2E, 2.8f, .9f);
            brush.Eye(36, -68, 9, .4f);
        }, 1.3f);
        return new(duck, Stance.Origin);
    }
}
