/*
 * Lets three giant robots climb up behind the hill in steps, sweeps two red beams over it and ends
 * in three explosions. Marching and Beam return joints whose stances follow from the time alone.
 * The robots have fixed start times, while beams and blasts are counted back from Impact, on which
 * the largest blast falls.
 */
namespace BrakmorTolvin.Art;

/// <summary>The workshop's robots have grown up. They only want to help, with everything, at once.</summary>
public sealed class RobotMarch : Ending
{
    public override string Name => "robots";

    protected override (uint Top, uint Middle, uint Low) Sky => (0x2A3A7A, 0x5A7AC0, 0xFFC8A0);
    protected override uint Flash => 0xFFD0D8;

    protected override Joint Air(int neighbours) => Screens.Embers(neighbours);

    protected override Joint Behind(int neighbours) => Joint.Group(
        Marching(150, 3.4f, .2f, 836, 1),
        Marching(590, 3.6f, .5f, 836, 2),
        Marching(368, 5.6f, .9f, 850, 3));

    protected override Joint Front(int neighbours) => Joint.Group(
        Beam(314, 14),
        Beam(430, -14),
        Blasts.Explosion(230, Ground, 1.5f).StartingAt(Impact - .25f),
        Blasts.Explosion(530, Ground, 1.5f).StartingAt(Impact - .1f),
        Blasts.Explosion(380, Ground, 2.4f).StartingAt(Impact));

    /// <summary>Rises behind the hill step by step.</summary>
    private static Joint Marching(float x, float size, float start, float y, int phase) => new(null, time =>
    {
        float steps = Rush(time, start, start + 2.4f) * 4;
        float whole = MathF.Floor(steps);
        // Each step rests first and then rises. At steps 2.6, whole is 2 and the ramp is half
        // done, so way is about .63. At steps 4 the fraction is 0 and way is exactly 1.
        float way = (whole + Ramp(steps - whole, .3f, .9f)) / 4;
        // Ends the tilt on arrival; the phase would otherwise leave the robot leaning.
        float swing = way < 1 ? 1 : 0;
        // One step is half a wave, so the robot leans to the other side with each step.
        return new(x, y + (1 - way) * 120 * size, Wave(way * 4, MathF.PI, 5 * swing, phase));
    }, Large(Robots.Giant(0, 0), size));

    /// <summary>Red light from an eye, which sweeps the hill.</summary>
    private Joint Beam(float x, float turn) => new Joint(null, time => new(x, 448, turn + Wave(time, 3, 10)),
        new Joint(Ray(), time => new(0, 0, 0, 1 + Wave(time, 50, .15f), Ramp(time, Impact - 1.3f, Impact - 1.1f))),
        Lights.Glow(0, 0, 70, 0xFF3A4A)).Between(Impact - 1.3f, Impact + .2f);

    private static Picture Ray() => Recipes.Picture("robots.ray", new(-40, -10, 40, 440), brush =>
    {
        // The ray starts at y 0, so when Beam stretches its height from nothing it grows out of
        // the eye.
        brush.Soft(Quad(-12, 0, 12, 0, 26, 430, -26, 430), 0xFF2A40, 5, .75f);
        brush.Flat(Quad(-4, 0, 4, 0, 10, 428, -10, 428), 0xFFE0D8);
    });
}
