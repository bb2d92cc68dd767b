namespace BrakmorTolvin.Art;

/// <summary>The workshop's robots have grown up. They only want to help, with everything, at once.</summary>
public sealed class RobotMarch : Ending
{
    public override string Name => "robots";

    protected override (uint Top, uint Middle, uint Low) Sky => (0x2A3A7A, 0x5A7AC0, 0xFFC8A0);
    protected override uint Flash => 0xFFD0D8;

    protected override Joint Behind(int neighbours) => Joint.Group(
        Marching(150, 3.4f, .2f, 836, 1),
        Marching(590, 3.6f, .5f, 836, 2),
        Marching(368, 5.6f, .9f, 850, 3),
        Beam(330, 21),
        Beam(432, -19));

    protected override Joint Front(int neighbours) => Joint.Group(
        Blasts.Explosion(230, Ground, 1.5f).StartingAt(Impact - .25f),
        Blasts.Explosion(530, Ground, 1.5f).StartingAt(Impact - .1f),
        Blasts.Explosion(380, Ground, 2.4f).StartingAt(Impact));

    /// <summary>Rises behind the hill step by step.</summary>
    private static Joint Marching(float x, float size, float start, float y, int phase) => new(null, time =>
    {
        float steps = Rush(time, start, start + 2.4f) * 4;
        float whole = MathF.Floor(steps);
        float way = (whole + Ramp(steps - whole, .3f, .9f)) / 4;
        float swing = way < 1 ? 1 : 0;
        return new(x, y + (1 - way) * 120 * size, Wave(way * 4, MathF.PI, 5 * swing, phase));
    }, Large(Robots.Giant(0, 0), size));

    /// <summary>Red light from an eye, which sweeps the hill.</summary>
    private Joint Beam(float x, float turn) => new(null, time => new(x, 432, turn + Wave(time, 3, 10)),
        Lights.Cone(0, 0, 190, 560, 0xFF3A4A, time => Ramp(time, Impact - 1.3f, Impact - 1.1f) * (1 - Ramp(time, Impact + .6f, Impact + .8f)) * (.9f + Wave(time, 40, .1f))),
        Lights.Glow(0, 0, 60, 60, 0xFF3A4A, time => Ramp(time, Impact - 1.5f, Impact - 1.2f) * (1 - Ramp(time, Impact + .6f, Impact + .8f))));
}
