namespace BrakmorTolvin.Engine;

/// <summary>Room kept free at the four sides, in design units.</summary>
public readonly record struct Padding(float Left, float Top, float Right, float Bottom)
{
    public Padding(float all) : this(all, all, all, all) { }

    internal float Before(Axis axis) => axis == Axis.Horizontal ? Left : Top;

    internal float Sum(Axis axis) => axis == Axis.Horizontal ? Left + Right : Top + Bottom;
}
