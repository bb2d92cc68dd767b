using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>Makes the object and everything below it more transparent.</summary>
public sealed class FadeGroup : Component, IVisual, IFadable, IHitFilter
{
    public float Alpha { get; set; } = 1;

    /// <summary>What can't be seen can't be touched.</summary>
    public bool LetsThrough(Vector2 point) => Alpha > 0;

    public void Draw(DrawList list)
    {
        list.Fade(Math.Clamp(Alpha, 0, 1));
        if (Alpha <= 0)
        {
            list.SkipChildren();
        }
    }
}
