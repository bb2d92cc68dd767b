/*
 * Brings in three saucers that hover, switch on their light, lift one person each and fly off
 * after Impact. Taken moves the people and Saucer the ships; the two never refer to each other and
 * meet only through matching positions and times. Ship builds the saucer itself from a painted
 * hull and blinking lights.
 */
namespace BrakmorTolvin.Art;

/// <summary>Visitors in flying saucers take who stands in their light, and then the ground as well.</summary>
public sealed class Saucers : Ending
{
    public override string Name => "saucers";

    protected override (uint Top, uint Middle, uint Low) Sky => (0x14104A, 0x3A3A9A, 0x9A7AE0);
    protected override uint Flash => 0xD8FFE8;
    protected override uint Scorched => 0x6A9A80;

    /// <summary>
    /// Each person taken shares x with a saucer in Front and starts .2 after its beamStart, as with
    /// 2.2 and 2 at x 170, so that the light is on first. Change such a pair together.
    /// </summary>
    protected override Joint People() => Joint.Group(
        Extras.Fleeing(0, 96, -1, this),
        Extras.Fleeing(4, 640, 1, this),
        Taken(1, 170, 2.2f),
        Taken(3, 360, 2.7f),
        Taken(5, 552, 2.4f),
        Extras.Waving(6, 452, this));

    protected override Joint Front(int neighbours) => Joint.Group(
        Saucer(170, 420, .85f, 2, 0xFF6FB5),
        Saucer(552, 470, .8f, 2.2f, 0xFFC52E),
        Saucer(360, 300, 1.6f, 2.5f, 0x58C8F0));

    /// <summary>Rises into the light, and waves good-bye.</summary>
    private Joint Taken(int who, float x, float start) => Joint.Group(
        Extras.Standing(who, x, 1).Between(0, Alarm),
        new Joint(null, time =>
        {
            // rise also multiplies sway and turn, so that the person leaves the ground without a
            // jump. The joint ends .05 before the climb does, when the size is close to 1.08 * .4
            // = .43.
            float rise = Ramp(time, start, start + 1.8f);
            return Stance.Sized(x + Wave(time, 4, 8) * rise, Ground - rise * 380, 1.08f * (1 - rise * .6f), Wave(time, 3, 30) * rise);
        }, Extras.Actor(who, Mood.Scared, FolkGesture.Panic(who))).Between(Alarm, start + 1.75f));

    /// <summary>
    /// The cone's measures are divided by size because the joint multiplies them again: at size 1.6
    /// the 330 becomes about 206 and is 330 again on the page, and the light still reaches Ground.
    /// </summary>
    private Joint Saucer(float x, float y, float size, float beamStart, uint colour) => new(null, time =>
    {
        float arrival = Ramp(time, .3f, 1.6f);
        // Starts once the light has gone out at Impact + .7. The sideways way uses the square, so
        // the saucer climbs first and then darts off.
        float departure = Rush(time, Impact + .8f, Impact + 1.7f);
        // x doubles as the phase of the waves, so that the three don't hover in step.
        return Stance.Sized(x + Wave(time, 1.7f, 9, x) + departure * departure * 900,
            y - (1 - arrival) * 700 + Wave(time, 2.3f, 7, x) - departure * 300, size, Wave(time, 1.9f, 4, x) + departure * 20);
    },
        Lights.Cone(0, 16, 330 / size, (Ground - y) / size, 0xA8FFD0, time =>
            Ramp(time, beamStart - .4f, beamStart) * (1 - Ramp(time, Impact + .4f, Impact + .7f)) * (.95f + Wave(time, 30, .05f))),
        Ship(colour));

    /// <summary>A saucer about 190 wide, with its pilot.</summary>
    internal static Joint Ship(uint colour)
    {
        // The colour is part of the name, which keeps hulls of different colours apart.
        Picture hull = Recipes.Picture($"saucer.{colour:x}", new(-104, -80, 104, 48), brush => PaintShip(brush, colour), 1.4f);
        return Joint.Group(
            Lights.Glow(0, 10, 130, 60, colour, .5f),
            new Joint(hull, Stance.Origin),
            Effects.Group(5, i => Lights.Glow(-68 + i * 34, 10 + (2 - Math.Abs(i - 2)) * 6, 20, 20, 0xFFF0A0, time =>
                Loop(time, .8f, i / 5f) < .5f ? .9f : .1f)));
    }

    private static void PaintShip(Brush brush, uint colour)
    {
        // The pilot comes first, then the glass over it, then the hull over the lower edge of
        // both.
        brush.Solid("M-14 -20 C-18 -52 18 -52 14 -20Z", 0x8FE04A, 2.4f, .8f);
        brush.Eye(-6, -34, 5.4f);
        brush.Eye(7, -34, 5.4f);
        brush.Line("M-6 -46 L-12 -58 M6 -46 L12 -58", 0x3A7A2A, 3);
        Shape dome = "M-44 -12 C-46 -82 46 -82 44 -12Z";
        brush.Glass(dome, 0, -24, 52, .6f);
        brush.Line(dome, White, 3, .85f);
        brush.Line("M-30 -24 Q-30 -52 -12 -60", White, 6, .7f);
        brush.Solid("M-30 26 Q0 44 30 26 L24 14 H-24Z", 0x5A5490, 3);
        brush.Solid("M-98 6 C-80 -26 80 -26 98 6 C80 36 -80 36 -98 6Z", colour, 3.4f, .9f, .5f, 7);
        brush.Solid(Oval(0, -10, 54, 12), Light(colour, .4f), 2.6f);
        for (int i = 0; i < 5; i++)
        {
            // Ship puts its glows at the same places (y 10, 16, 22, 16, 10); move both, or the
            // light leaves the lamps.
            brush.Solid(Circle(-68 + i * 34, 10 + (2 - Math.Abs(i - 2)) * 6, 7), 0xFFF0A0, 2.2f);
        }
    }
}
