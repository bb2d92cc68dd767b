namespace BrakmorTolvin.Engine;

/// <summary>Cuts everything below the object off at its rectangle.</summary>
public sealed class ClipRect : Component, IVisual
{
    public void Draw(DrawList list)
    {
        list.Clip(Object.Area().Transformed(Object.World));
        if (list.State.Clip.IsEmpty)
        {
            list.SkipChildren();
        }
    }
}
