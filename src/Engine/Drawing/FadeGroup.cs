namespace BrakmorTolvin.Engine;

/// <summary>Makes the object and everything below it more transparent.</summary>
public sealed class FadeGroup : Component, IVisual, IFadable
{
    public float Alpha { get; set; } = 1;

    public void Draw(DrawList list)
    {
        list.Fade(Math.Clamp(Alpha, 0, 1));
        if (Alpha <= 0)
        {
            list.SkipChildren();
        }
    }
}
