namespace BrakmorTolvin.Art;

/// <summary>
/// Where a piece of a figure is at one moment, in design units with y down and degrees clockwise, and how strongly its own picture shows.
/// </summary>
public readonly record struct Stance(float X, float Y, float Turn = 0, float ScaleX = 1, float ScaleY = 1, float Alpha = 1)
{
    public static Stance Origin => new(0, 0);

    /// <summary>The same for a scene object.</summary>
    public Placement Placement => new(new(X, Y), Turn, new(ScaleX, ScaleY));

    public static Stance Sized(float x, float y, float scale, float turn = 0, float alpha = 1) => new(x, y, turn, scale, scale, alpha);
}
